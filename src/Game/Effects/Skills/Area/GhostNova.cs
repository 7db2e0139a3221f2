/*
 * Shows five glints and eight dark ghosts at the caster, then leaves the ghosts to themselves.
 * Each Ghost steers, moves and feeds its smoke and CrossTail in Tick, while Draw only draws the
 * tail.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Glints around the caster, and ghosts that fly off. The hero's own cast ends in a bomb at the target.</summary>
sealed class GhostNova(Cast cast) : Effect
{
    static readonly Particle glint = new(Sheets.Shiny5, 15) { Scale = 2, Grows = 0.1f, Spins = 8, Color = new(0.5f, 0.5f, 0.5f), Fades = true };

    public override bool Begin()
    {
        for (int i = 0; i < 5; i++)
            Emit(glint with { Place = cast.From + Around(30, 60, 140), Turn = Whole(360) });
        for (int i = 0; i < 8; i++)
            Show(new Ghost(cast.From + (Whole(-119, 121), 0, Whole(49, 109)), cast.Heading));
        // Only the hero's cast sets off the bomb here, and only with a target more than 10 away;
        // anybody else's shows just glints and ghosts.
        bool isHero = cast.By.Alive() && cast.By == Hero.Figure?.Owner;
        if (isHero && cast.From.Distance(cast.To) > 10)
            Blast.Bomb(cast.To);
        return false;
    }

    sealed class Ghost(GamePoint place, float heading) : Effect(OneIn(2) ? 68 : 76)
    {
        static readonly Sheet shroud = new("2line_gost.jpg", SheetBlend.Darken, "Skill");
        static readonly Particle smoke = new(Sheets.SmokeDark, 40) { Grows = 0.05f, Color = new(0.15f, 0.15f, 0.15f), Fades = true };

        readonly CrossTail tail = new(shroud, 26) { Color = new(0.26f, 0.26f, 0.26f) };
        readonly float speed = Whole(40, 60), width = Whole(12, 55);
        Angles way = heading;
        ModelEffect? head;

        public override bool Begin()
        {
            // About one ghost in three has no head and is only tail and smoke. The head is
            // endless, so End has to stop it, or it would stay behind.
            if (!OneIn(3))
                head = Show(new ModelEffect("Skill/desair", ENDLESS) { IsDark = true, Scale = 1.4f, Place = place, Angles = way });
            return true;
        }

        public override void Tick()
        {
            // Eight ticks one way, 80 degrees in all, then eight back. The two lives, 68 and 76,
            // differ by half of that cycle, so some ghosts start by turning left and others right.
            way.Z += Left % 16 < 8 ? 10 : -10;
            place += Turned(way, (0, -speed, 0));
            Emit(smoke with { Place = place, Scale = Whole(64, 128) * 0.01f, Turn = Whole(360) });
            tail.Push(place, way, width);
            if (head is not null)
                (head.Place, head.Angles) = (place, way);
        }

        public override void Draw() => tail.Draw();

        public override void End() => head?.Stop();
    }
}
