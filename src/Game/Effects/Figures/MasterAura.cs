/*
 * Draws the lasting aura of a player whose master count is known. Light checks the figure and
 * hands it to Surround, which shows an aura unless the figure has one; Begin and Tick read the
 * count from MasterResets, and Draw turns it into a MasterRank that sets sizes, colours and
 * extras. Because Tick reads the count anew, a changed one shows without a new aura, and a missing
 * one ends it.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Sigils and rings under whoever was reborn as a master, later also sparks, columns of light and a crown: the more often, the more.</summary>
sealed class MasterAura(SceneObject figure, string name, bool isHero) : ThingEffect(figure)
{
    const float SEEN_WITHIN = 2500;

    int count;

    /// <summary>The server says from which step of the automatic quality on others keep only what lies on the ground.</summary>
    static bool ShowsLittle => AutoQuality.Step >= UiConfig.GfxMrLiteLevel;

    /// <summary>Those whose count is known have one.</summary>
    public static void Light(GameEntity figure)
    {
        if (figure.IsPlayer && figure.DisplayName is { } name && MasterResets.Known.ContainsKey(name))
            Surround(figure.Owner, name, figure.IsHero);
    }

    public static void Surround(SceneObject figure, string name, bool isHero)
    {
        // A second aura on the same figure would lay its light over the first, so repeated calls
        // have to change nothing.
        bool isThere = false;
        Each<MasterAura>(aura => isThere |= aura.Thing == figure);
        if (!isThere)
            Show(new MasterAura(figure, name, isHero));
    }

    /// <summary>
    /// MasterRank.Of turns 0 into the first rank, so a count of 0 has to be kept from drawing here.
    /// </summary>
    protected internal override bool IsDrawn => base.IsDrawn && count > 0 && Place.Distance(View.Eye) <= SEEN_WITHIN;

    public override bool Begin()
    {
        // Fills the count before the first drawing.
        Tick();
        return !IsOver;
    }

    /// <summary>The server may tell another count at any time, or none any more.</summary>
    public override void Tick()
    {
        count = MasterResets.Known.GetValueOrDefault(name);
        if (count == 0)
            Stop();
    }

    public override void Draw()
    {
        var rank = MasterRank.Of(count);
        var place = Place;
        // The light swings between Light * (1 - 2 * Pulse) and Light: 0.55 with a pulse of 0.1
        // gives 0.44 to 0.55.
        float light = rank.Light * (1 - rank.Pulse + rank.Pulse * MathF.Sin(Now * 3)), turn = -Now * rank.Spin;
        Color first = rank.First * light, second = rank.Second * light;
        Sheets.MagicGround2.Mark(place, rank.Glow * 100, second * 0.45f, 0.5f * turn);
        Sheets.MagicGround1.Mark(place, rank.Ring * 100, second * 0.9f, -0.7f * turn);
        Sheets.Sigil.Mark(place, rank.Sigil * 100, first, turn);
        Sheets.Sigil.Mark(place, rank.OtherSigil * 100, second * 0.9f, -1.3f * turn);
        if (!isHero && ShowsLittle)
            return;
        DrawColumns(place, rank);
        DrawOrbiters(place, rank);
        if (rank.HasCrown)
            DrawCrown(place + (0, 0, 300));
    }

    static void DrawColumns(GamePoint place, MasterRank rank)
    {
        const int LIGHTS = 10;
        for (int i = 0; i < rank.Columns * LIGHTS; i++)
        {
            // The remainder places a light on its column, from 0 at the foot to 1 at the top, and
            // the whole division below picks the column: 13 is a third of the way up the second.
            // Without columns the loop doesn't run, so nothing is divided by 0.
            float up = i % LIGHTS / (LIGHTS - 1f);
            var way = Around(Now * 3 + MathF.Tau * (i / LIGHTS) / rank.Columns + 2.4f * MathF.PI * up, 65 + 12 * MathF.Sin(MathF.PI * up));
            Sheets.Light.Glow(place + way + (0, 0, 30 + rank.Height * up), 1.3f, new Color(1, 0.78f, 0.35f) * (0.7f * (1 - 0.7f * up)));
        }
    }

    static void DrawOrbiters(GamePoint place, MasterRank rank)
    {
        const float TOP = 220;
        float radius = MathF.Max(rank.Sigil, rank.Glow) * 35;
        for (int i = 0; i < rank.Orbiters; i++)
        {
            // Each orbiter is 37 ahead of the one before and drops back to the ground at 220. By
            // then its light has sunk from 0.8 to 0.07, which makes the jump hard to see.
            float height = (Now * 120 + 37 * i) % TOP;
            var way = Around(Now * 2 + MathF.Tau * i / rank.Orbiters, radius);
            Sheets.Shiny1.Glow(place + way + (0, 0, height), 0.55f, rank.First * (0.8f * (1 - height / 240)));
        }
    }

    static void DrawCrown(GamePoint place)
    {
        for (int i = 0; i < 10; i++)
            Sheets.Shiny1.Glow(place + Around(Now * 1.5f + MathF.Tau * i / 10, 50), 0.8f, new(0.9f, 0.78f, 0.5f));
        var gold = new Color(1, 0.8f, 0.45f) * (0.35f + 0.08f * MathF.Sin(Now * 3));
        Sheets.Light.Glow(place, 3, gold);
        Sheets.Shiny1.Glow(place, 2.4f, gold, Now * 50);
    }

    static GamePoint Around(float angle, float radius)
    {
        // The angle is in radians, unlike the turns given to Mark, which are in degrees.
        var (sine, cosine) = MathF.SinCos(angle);
        return new(radius * cosine, radius * sine, 0);
    }
}
