/*
 * Sends out eight spirits in four directions a quarter turn apart: in each, a broad one with a
 * head model and a narrow one that is only a tail. Every Spirit steers itself. Tick moves it,
 * turns it towards home and hands the new place to the tail and the head, so that Draw only has
 * the tail to draw and End only the head to stop.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Dark spirits that swarm out from the caster and come back to him.</summary>
sealed class Spirits(Cast cast) : Effect
{
    public override bool Begin()
    {
        for (int i = 0; i < 4; i++)
        {
            Show(new Spirit(cast.Caster, i * 90, width: 80, hasHead: true));
            Show(new Spirit(cast.Caster, i * 90, width: 20, hasHead: false));
        }
        return false;
    }
}

/// <summary>One of them.</summary>
sealed class Spirit(Anchor home, float heading, float width, bool hasHead) : Effect(life: 50)
{
    const float SPEED = 70, MOST_TURN = 10, LOW = 100, HIGH = 400;

    static readonly Sheet shroud = new("JointSpirit01.jpg", SheetBlend.Darken);

    readonly CrossTail tail = new(shroud, 6);
    GamePoint place = home.Place + (0, 0, 100);
    Angles way = heading;
    float swayX, swayZ;
    /// <summary>
    /// Stays null for the narrow spirits, so Tick and End ask first.
    /// </summary>
    ModelEffect? head;

    public override bool Begin()
    {
        if (hasHead)
            head = Show(new ModelEffect("Skill/Laser01", ENDLESS) { Shines = 0, IsDark = true, Scale = 1.3f, Place = place, Angles = way });
        return true;
    }

    public override void Tick()
    {
        place += Turned(way, (0, -SPEED, 0));
        Steering();
        // Full until Left falls below 10, then a tenth less per tick: Left 5 gives 0.5. The head
        // takes the same colour.
        float strength = MathF.Min(Left * 0.1f, 1);
        tail.Color = new(strength, strength, strength);
        tail.Push(place, way, width);
        if (head is not null)
            (head.Place, head.Angles, head.Color) = (place, way, tail.Color);

        float dark = Whole(4, 8) * -0.01f;
        Light(place, new(dark, dark, dark), tiles: 4);
    }

    public override void Draw() => tail.Draw();

    public override void End() => head?.Stop();

    /// <summary>Home, but swaying, and never too near to the ground or too far above it.</summary>
    void Steering()
    {
        var goal = home.Place;
        way.Z = Steer.Turned(way.Z, place.HeadingTo(goal), MOST_TURN);
        way.X = Steer.Turned(way.X, 360 - RynSpace.CreateAngle(place.Z, place.Along(goal), goal.Z + 80, 0), MOST_TURN);

        // A random push that is damped after use, so the sway stays bounded: swayX below 3.2 / (1
        // - 0.6) = 8 and swayZ below 12.8 / (1 - 0.8) = 64.
        swayX += Whole(-16, 16) * 0.2f;
        swayZ += Whole(-16, 16) * 0.8f;
        way += (swayX, 0, swayZ);
        (swayX, swayZ) = (swayX * 0.6f, swayZ * 0.8f);

        // Outside LOW to HIGH the height wins over the way home: the pitch just worked out is
        // replaced by -5 below and 5 above, and swayX is cleared.
        float above = place.Z - OnGround(place + (0, 0, -LOW)).Z;
        if (above is >= LOW and <= HIGH)
            return;
        (swayX, way.X) = (0, above < LOW ? -5 : 5);
    }
}
