using Orvane.Engine;

namespace Orvane;

/// <summary>How a torch, a brazier or a lamp of the configuration burns.</summary>
sealed record FlameLook
{
    public float Flicker, Speed, Intensity, Tiles, Halo, HaloScale;
    public Color Color;
    /// <summary>Chances in each tick.</summary>
    public float Fire, Smoke, Embers;
    /// <summary>How far flames stray from their middle, and how large they are.</summary>
    public int Width;
    public float Size;
    /// <summary>Stands on the floor and crackles.</summary>
    public bool IsBrazier;

    public static FlameLook Torch(Section settings) => new()
    {
        Flicker = settings.Number("flicker", 0.3f), Speed = settings.Number("speed", 8), Color = settings.Color("color", new(1, 0.57f, 0.22f)),
        Intensity = settings.Number("intensity", 0.75f), Tiles = settings.Number("range", 3.5f), Fire = settings.Number("fire", 0.5f),
        Halo = HaloOf(settings, 0.35f), HaloScale = settings.Number("haloScale", 1.6f), Width = 6, Size = 0.6f,
    };

    public static FlameLook Brazier(Section settings) => new()
    {
        Flicker = settings.Number("flicker", 0.3f), Speed = settings.Number("speed", 8), Color = settings.Color("color", new(1, 0.48f, 0.16f)),
        Intensity = settings.Number("intensity", 1), Tiles = settings.Number("range", 5), Fire = settings.Number("fire", 0.9f),
        Smoke = settings.Number("smoke", 0.25f), Embers = settings.Number("embers", 0.3f),
        Halo = HaloOf(settings, 0.45f), HaloScale = settings.Number("haloScale", 2.6f), Width = 25, Size = 1.1f, IsBrazier = true,
    };

    /// <summary>A stronger flame that is told so has no larger halo.</summary>
    static float HaloOf(Section settings, float usual) => settings.Number("halo", usual) / MathF.Max(settings.Number("intensity", 1), 0.01f);

    /// <summary>How brightly it burns in this moment.</summary>
    public float Strength(float phase) =>
        1 - Flicker * (Effect.Real(0, 1) * 0.2f + (MathF.Sin(Effect.Now * Speed + phase) * 0.3f + 0.5f + MathF.Sin(Effect.Now * Speed * 2.3f + phase * 1.7f) * 0.2f) * 0.8f);
}

/// <summary>A torch on a wall or a brazier on the floor: its model, its fire, and the light around it.</summary>
sealed class DungeonFlame(GamePoint foot, GamePoint flame, FlameLook look, float phase, float visible) : PlacedEffect(foot)
{
    static readonly Particle fire = new(Sheets.Fire, 24) { Motion = Motions.Flame };
    static readonly Particle smoke = new(Sheets.Smoke, 60) { Scale = 0.6f, Grows = 0.02f, Spins = 1.2f, Color = new(0.16f, 0.14f, 0.13f), Fades = true };
    static readonly Particle ember = new(Sheets.Light, 40) { Scale = 0.1f, Color = new(1, 0.5f, 0.15f), Fades = true };

    Color halo;
    float haloSize;

    /// <summary>Hidden while it is out of sight; null without its file.</summary>
    public SceneObject? Model { get; init; }

    public bool IsBrazier => look.IsBrazier;

    public bool IsNear { get; private set; }

    protected internal override bool Ticks => IsNear;
    protected internal override bool IsDrawn => IsNear && halo.R + halo.G + halo.B > 0;

    /// <summary>To be called now and then: most torches of a dungeon are far away.</summary>
    public void LookAround()
    {
        bool isNear = Place.Along(View.Focus) < MathF.Max(visible, View.Far);
        if (isNear == IsNear)
            return;
        IsNear = isNear;
        if (Model.Alive())
            Model.Active = isNear;
    }

    public override void Tick()
    {
        float strength = look.Strength(phase);
        var color = look.Color * (strength * look.Intensity);
        Light(flame, color, look.Tiles);
        (halo, haloSize) = (color * look.Halo, (strength * 0.1f + 0.9f) * look.HaloScale);

        if (Chance(look.Fire))
        {
            float shine = Whole(6, 11) * 0.1f;
            Emit(fire with
            {
                Place = flame + (Real(-look.Width, look.Width), Real(-look.Width, look.Width), Real(-4, 6)), Speed = (0, 0, Real(0.4f, 1.2f)),
                Scale = Whole(128, 192) * 0.01f * look.Size, Turn = Whole(360), Color = new(shine, 0.6f * shine, 0.4f * shine),
            });
        }
        if (Chance(look.Smoke))
            Emit(smoke with { Place = flame + (Real(-20, 20), Real(-20, 20), 30), Speed = (Real(-0.3f, 0.3f), Real(-0.3f, 0.3f), 1.6f), Turn = Whole(360) });
        if (Chance(look.Embers))
            Emit(ember with { Place = flame + (Real(-30, 30), Real(-30, 30), 0), Speed = (Real(-0.6f, 0.6f), Real(-0.6f, 0.6f), Real(2, 3.5f)) });
    }

    public override void Draw() => Sheets.Light.Glow(flame, haloSize, halo);
}
