/*
 * Draws glowing eyes on certain living figures, and throws up particles and sound when one falls
 * or a trap strikes. Enter reads the settings, Tick gathers the skulls from time to time, and Draw
 * puts two lights on each of them. Crumble and Spring each answer a single event; they do nothing
 * while IsHere is false, and Spring holds back a trap that struck a moment ago.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Eyes that glow in the skulls of the dead, the dust to which they fall, and what one sees of traps.</summary>
sealed class DarkEyes : DungeonDressing
{
    const int LOOK_TICKS = 12, MOST_TRAPS = 64;
    const double TRAP_REST_SECONDS = 0.3;

    /// <summary>
    /// Patterns for the particles: each Emit below copies one and fills in what differs.
    /// </summary>
    static readonly Particle dust = new(Sheets.Mist, 45) { Grows = 0.02f, Fades = true };
    static readonly Particle bone = new(Sheets.Light, 24) { Scale = 0.07f, Falls = 0.8f, Fades = true };
    static readonly Particle ring = new(Sheets.Mist, 36) { Grows = 0.025f, Fades = true };
    static readonly Particle flame = new(Sheets.Fire, 24) { Motion = Motions.Flame };
    static readonly Particle spark = new(Sheets.Spark2, 18) { Scale = 1.1f, Falls = 0.9f, Spins = 20, Fades = true };

    readonly record struct Skull(NetEntity Owner, SceneObject Head, float Size);

    readonly List<Skull> skulls = [];
    /// <summary>
    /// Game time of each trap's last strike, in seconds.
    /// </summary>
    readonly Dictionary<NetEntity, double> struck = [];

    Section dead, traps;
    int[] types = [];
    float up, front, side, size, pulse;
    Color color;

    protected override void Enter()
    {
        (dead, traps) = (Settings.Part("skeletons"), Settings.Part("traps"));
        // An empty list also turns off the search in Tick and the dust in Crumble.
        types = dead.IsOn ? dead.Numbers("types", 14, 15, 16) : [];
        (up, front, side, size) = (dead.Number("eyeUp", 12), dead.Number("eyeFront", 11), dead.Number("eyeSide", 4), dead.Number("size", 14));
        (pulse, color) = (dead.Number("pulse", 0.25f), dead.Color("color", new(1, 0.12f, 0.05f)) * dead.Number("intensity", 1));
    }

    protected override void Leave()
    {
        skulls.Clear();
        struck.Clear();
    }

    public override void Tick()
    {
        if (types.Length > 0 && Effects.Number % LOOK_TICKS == 0)
            FindSkulls();
    }

    public override void Draw()
    {
        foreach (var skull in skulls)
        {
            // The list can be several ticks old, so owner and head may have gone or died since.
            if (!skull.Owner.Alive() || !skull.Head.Alive() || skull.Owner.IsDead)
                continue;
            var body = skull.Owner.Owner;
            GamePoint behind = GamePoint.Of(body.Forward), aside = GamePoint.Of(body.Right);
            // The eyes go against body.Forward, so the sign decides on which side of the head they
            // sit.
            var middle = GamePoint.Of(skull.Head) + (0, 0, up * skull.Size) - behind * (front * skull.Size);
            // With pulse at 0.25 this swings between 0.75 and 1. The position in the sine puts
            // figures at different places out of step.
            var shine = color * (1 - pulse * (0.5f * MathF.Sin(3 * Now + 0.01f * body.Position.X) + 0.5f));
            Sheets.Light.Face(middle + aside * (side * skull.Size), size * skull.Size, size * skull.Size, shine);
            Sheets.Light.Face(middle - aside * (side * skull.Size), size * skull.Size, size * skull.Size, shine);
        }
    }

    /// <summary>One of the dead falls apart.</summary>
    public void Crumble(NetEntity entity)
    {
        if (!IsHere || !dead.Is("dust", true) || !types.Contains(entity.TypeNumber))
            return;
        var place = GamePoint.Of(entity.Owner);
        Color grey = dead.Color("dustColor", new(0.42f, 0.38f, 0.32f)), white = dead.Color("boneColor", new(0.75f, 0.7f, 0.58f)) * 0.6f;
        // The fixed limits here and for the bones hold whatever the settings ask for.
        for (int i = 0; i < Math.Min((int)dead.Number("dustPuffs", 7), 16); i++)
        {
            var way = Heading(Real(0, MathF.Tau));
            Emit(dust with { Place = place + way * Real(10, 60) + (0, 0, Real(10, 90)), Speed = way * 0.8f + (0, 0, Real(0.3f, 0.9f)), Scale = Real(0.5f, 0.9f), Turn = Whole(360), Spins = Real(-2, 2), Color = grey });
        }
        for (int i = 0; i < Math.Min((int)dead.Number("bones", 12), 30); i++)
            Emit(bone with { Place = place + (Real(-20, 20), Real(-20, 20), Real(60, 150)), Speed = (Real(-3, 3), Real(-3, 3), Real(1, 5)), Color = white });
        // A volume of 0 skips the sound altogether.
        if (dead.Number("volume", 0.4f) is > 0 and var volume)
            Sound("Sound/eBreak", place, volume);
    }

    /// <summary>A trap strikes: spikes and blades throw sparks, the third kind fire.</summary>
    public void Spring(NetEntity trap)
    {
        // && binds before ||, so the time is compared just for a trap found in struck: a second
        // strike 0.2 seconds later is ignored, one after 0.4 seconds counts.
        if (!IsHere || !traps.IsOn || trap.TypeNumber is < 100 or > 102 || struck.TryGetValue(trap, out double last) && Clock.Game - last < TRAP_REST_SECONDS)
            return;
        // Keeps the table small. Emptying it forgets the rest times of other traps, and it must
        // come before the entry below, which would otherwise be lost.
        if (struck.Count >= MOST_TRAPS)
            struck.Clear();
        struck[trap] = Clock.Game;
        var ground = OnGround(GamePoint.Of(trap.Owner));
        Color grey = traps.Color("dustColor", new(0.36f, 0.32f, 0.27f));
        int puffs = Math.Min((int)traps.Number("dust", 8), 16);
        for (int i = 0; i < puffs; i++)
        {
            // Spread evenly round the trap, 45 degrees apart with 8 puffs, and shifted a little at
            // random. With 0 puffs the loop does not run, so nothing is divided by zero.
            var way = Heading(MathF.Tau * i / puffs + Real(-0.3f, 0.3f));
            Emit(ring with { Place = ground + way * 30 + (0, 0, 8), Speed = way * 2.2f + (0, 0, Real(0.4f, 1.2f)), Scale = Real(0.45f, 0.75f), Turn = Whole(360), Spins = Real(-2, 2), Color = grey });
        }
        bool burns = trap.TypeNumber == 102;
        if (burns)
            ThrowFlames(ground);
        else
            ThrowSparks(ground);
        Sound(burns ? "Sound/sFlame" : "Sound/aGrate", ground, traps.Number("volume", 0.6f));
    }

    void ThrowFlames(GamePoint ground)
    {
        for (int i = 0; i < (int)traps.Number("flames", 10); i++)
        {
            // One draw scales all three channels, so flames differ in brightness but not in hue.
            float shine = Whole(7, 11) * 0.1f;
            Emit(flame with { Place = ground + (Real(-35, 35), Real(-35, 35), Real(0, 30)), Speed = (0, 0, Real(1.5f, 3.5f)), Scale = Real(1.2f, 2), Turn = Whole(360), Color = new(shine, 0.6f * shine, 0.4f * shine) });
        }
        float flash = traps.Number("flash", 1);
        Light(ground + (0, 0, 60), new(flash, 0.5f * flash, 0.2f * flash), tiles: 4);
    }

    void ThrowSparks(GamePoint ground)
    {
        var color = traps.Color("sparkColor", new(1, 0.78f, 0.45f));
        for (int i = 0; i < (int)traps.Number("sparks", 14); i++)
            Emit(spark with { Place = ground + (Real(-15, 15), Real(-15, 15), Real(20, 90)), Speed = (Real(-6, 6), Real(-6, 6), Real(2, 7)), Turn = Whole(360), Color = color });
    }

    static GamePoint Heading(float radians) => (MathF.Cos(radians), MathF.Sin(radians), 0);

    void FindSkulls()
    {
        // Built anew on each search, so the dead and the departed drop out.
        skulls.Clear();
        foreach (var figure in Figures.All)
        {
            // A figure without that head bone gets no eyes. The size also stretches the distances
            // between eyes and bone in Draw.
            if (figure is NetEntity { IsDead: false } entity && entity.Alive() && types.Contains(entity.TypeNumber) && entity.Owner.FindBelow("Bip01 Head") is { } head)
                skulls.Add(new(entity, head, entity.TypeNumber switch { 16 => 1.2f, 15 => 1.1f, _ => 0.95f }));
        }
    }
}
