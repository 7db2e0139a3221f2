/*
 * Decides whether an outfit is a full shining set and, if so, shows an aura that grows with its
 * level. Wear asks LevelOf, and the constructor looks up the bones that this level and set need; a
 * part whose bones are null is left out. Level 9 has only the lights on the arms, from 10 on Tick
 * adds boot sparks and flares, and at 15 Draw adds eyes that pulse. The particles move by
 * themselves through MoveFlare and MoveBootSpark once they are thrown.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Lights on the arms of whoever wears a full set, sparks from the boots, and flares that circle upwards.</summary>
sealed class FullSetAura : WornEffect
{
    const int LEAST_LEVEL = 9, LEVEL_OF_SPARKS = 10, HIGHEST_LEVEL = 15;

    static readonly string[] lightBones = ["knife_gdf", "Bip01 R Forearm", "Bip01 R UpperArm", "hand_bofdgne01", "Bip01 L Forearm", "Bip01 L UpperArm"];

    static readonly Particle bootSpark = new(Sheets.Crack, 12) { Speed = (0, 0, 2), Grows = -0.008f, Falls = -0.08f, Motion = MoveBootSpark };
    static readonly Particle flare = new(Sheets.Flare, 60) { Grows = -0.002f, Motion = MoveFlare };

    readonly SceneObject?[] lights;
    readonly SceneObject? head, hip;
    readonly Color color;
    readonly Color? sparks;
    readonly int level;

    FullSetAura(EquipmentVisual wearer, int boots, int level) : base(wearer, wearer.Owner)
    {
        this.level = level;
        lights = Array.ConvertAll(lightBones, bone => EquipmentVisual.FindBone(wearer.Owner, bone));
        head = level >= HIGHEST_LEVEL ? EquipmentVisual.FindBone(wearer.Owner, "Bip01 Head") : null;
        color = (ItemGlow.ColorFor(boots) * 0.5f).WithAlpha(1);
        sparks = SparksOf(new ItemCode(boots).Number);
        hip = sparks is null ? null : EquipmentVisual.FindBone(wearer.Owner, "Bip01");
    }

    public static void Wear(Outfit outfit)
    {
        if (LevelOf(outfit.Look) is >= LEAST_LEVEL and var level)
            Show(new FullSetAura(outfit.Wearer, outfit.Look.Boots, level));
    }

    /// <summary>The lowest level of a set whose pieces belong together and all shine; -1 for anything else.</summary>
    public static int LevelOf(RynAppearance look)
    {
        if (look.Levels is null)
            return -1;
        var heroClass = CharacterModelFactory.BaseClass(look.ServerClass);
        ReadOnlySpan<int> pieces = [look.Helm, look.Armor, look.Pants, look.Gloves, look.Boots];
        // The boots name the set, since they are a piece that no class goes without here.
        int set = new ItemCode(look.Boots).Number, lowest = int.MaxValue;
        for (int i = 0; i < pieces.Length; i++)
        {
            // Some have no such piece.
            if (i == 0 && heroClass == HeroClass.Gladiator || i == 3 && heroClass == HeroClass.Fighter)
                continue;
            // Levels are counted from the helm at 2 to the boots at 6, hence i + 2. Pieces at 11,
            // 12, 11, 13 and 11 give 11; a single piece at 8 gives -1.
            int level = look.ItemLevel(i + 2);
            if (pieces[i] < 0 || new ItemCode(pieces[i]).Number != set || level < LEAST_LEVEL)
                return -1;
            lowest = Math.Min(lowest, level);
        }
        return lowest;
    }

    public override void Tick()
    {
        if (level < LEVEL_OF_SPARKS)
            return;
        // The sparks come more often with the level: one in 4 ticks at 10, one in 2 at 12. Max
        // keeps the number at 1 for 14 and 15, where it would be 0 or less.
        if (hip.Alive() && sparks is { } light && OneIn(Math.Max(14 - level, 1)))
        {
            int aside = level < 13 ? 18 : 20;
            ThrowBootSpark(GamePoint.Of(hip.ToWorld(new(0, -aside, 50))), light);
            ThrowBootSpark(GamePoint.Of(hip.ToWorld(new(0, 0, 70))), light);
            ThrowBootSpark(GamePoint.Of(hip.ToWorld(new(0, aside, 50))), light);
        }
        if (OneIn(20))
            RaiseFlares();
    }

    public override void Draw()
    {
        // Models need not have all of these bones; those not found are null and passed over.
        foreach (var bone in lights)
        {
            if (bone.Alive())
                Sheets.Light.Glow(GamePoint.Of(bone), 1.3f, color);
        }
        if (!head.Alive())
            return;
        float wave = MathF.Sin(Now * 2);
        foreach (int side in (ReadOnlySpan<int>)[3, -3])
        {
            var eye = GamePoint.Of(head.ToWorld(new(13, 10, side)));
            if (wave > 0)
                Sheets.Shiny5.Glow(eye, 0.5f * wave, new(0.2f, 0.4f, 0.8f));
            // The pins shine while the wave is above about -0.38, so they appear before the blue
            // shine, which needs more than 0, and stay after it. Their scale reaches 1.8.
            if (1.3f * wave + 0.5f is > 0 and var scale)
                Sheets.Pins.Glow(eye, scale, new(0.1f, 0.15f, 1), side > 0 ? 100 : 80);
        }
    }

    void RaiseFlares()
    {
        // Level 10 takes the last line here and below, just as 13 and above do.
        int trails = level switch
        {
            11 => OneIn(8) ? 1 : 0,
            _ => OneIn(6) ? 2 : 0,
        };
        for (int i = 0; i < trails; i++)
            RaiseTrail();
        // At 11 a single flare stands in whenever there is no trail, and at 12 in a third of those
        // cases; otherwise it is thrown for apart from the trails.
        bool isSingle = level switch
        {
            11 => trails == 0,
            12 => trails == 0 && OneIn(3),
            _ => OneIn(4),
        };
        if (isSingle)
            Raise(Whole(-150, 150), 60);
    }

    /// <summary>Five flares that follow each other.</summary>
    void RaiseTrail()
    {
        int first = Whole(-150, 150);
        for (int i = 0; i < 5; i++)
            Raise(first + 3 * i, 60 - i);
    }

    /// <summary>
    /// Lift carries the phase for MoveFlare. The start is at phase + life on the circle, so each
    /// later place follows from Lift and the life that is left.
    /// </summary>
    void Raise(int phase, int life) => Emit(flare with
    {
        Place = Place + OnCircle(phase + life), Life = life, Lift = phase, Speed = (0, 0, Whole(100) * 0.04f + 1), Scale = Whole(6) * 0.01f + 0.19f, Turn = Whole(360),
    });

    /// <summary>
    /// The phase is in tenths of a radian, so a life of 60 ticks makes 6 radians, almost one full
    /// circle.
    /// </summary>
    static GamePoint OnCircle(float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * 0.1f);
        return new(40 * sine, -40 * cosine, 0);
    }

    /// <summary>Circles its beginning while it rises.</summary>
    static void MoveFlare(ref Particle one)
    {
        float phase = one.Lift + one.Life;
        // Adds only the step between two neighbouring points of the circle, so the rise from Speed
        // is kept. The circle stays where the flare began, even if the wearer walks on.
        one.Place += OnCircle(phase) - OnCircle(phase + 1);
        if (one.Life <= 20)
            one.Color = (one.Color * 0.90909094f).WithAlpha(1);
    }

    static void ThrowBootSpark(GamePoint place, Color light) => Emit(bootSpark with
    {
        Place = place + Around(10, -20, 20) + Around(10, -20, 20), Scale = Whole(3, 6) * 0.18f, Turn = Whole(360), Color = light,
    });

    static void MoveBootSpark(ref Particle one)
    {
        (one.Speed.X, one.Speed.Y) = (Whole(-10, 10) * 0.1f, Whole(-10, 10) * 0.1f);
        // Fades slowly at first and by about a tenth at each call once life is below 10.
        one.Color = (one.Color * (one.Life >= 10 ? 0.98039216f : 0.89126557f)).WithAlpha(1);
    }

    /// <summary>By the number of the set; null for boots without sparks.</summary>
    static Color? SparksOf(int set) => set switch
    {
        29 => new(0.65f, 0.3f, 0.1f),
        30 => new(0.1f, 0.1f, 0.9f),
        31 => new(0, 0.32f, 0.24f),
        32 => new(0.5f, 0.24f, 0.8f),
        33 => new(0.6f, 0.4f, 0),
        43 => new(0.6f, 0.3f, 0.4f),
        _ => null,
    };
}
