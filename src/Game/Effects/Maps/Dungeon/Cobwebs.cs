using Orvane.Engine;

namespace Orvane;

/// <summary>Cobwebs in corners, over ways, between pillars and on old bones. Their loose ends sway.</summary>
sealed class Cobwebs : DungeonDressing
{
    const int LOOK_TICKS = 10;

    static readonly Sheet sheet = new("cobweb.jpg", folder: "Object2");

    readonly List<Cobweb> webs = [];
    readonly List<int> near = [];
    float visible, sway, flames, least;

    public int Count => webs.Count;

    /// <summary>Their places are still being worked out.</summary>
    public bool IsSpinning { get; private set; }

    protected override Section Wish => base.Wish.IsOn ? Section.On("dungeon", "cobwebs") : Section.None;

    protected override void Enter()
    {
        (visible, sway, flames, least) = (Settings.Number("visible", 1800), Settings.Number("sway", 1), Settings.Number("lightBoost", 1.2f), Settings.Number("floor", 0));
        if (DungeonTiles.Here is not { } tiles)
            return;
        var spinner = new CobwebSpinner(tiles, new WallTops(PlacedThing.All), Settings, [.. PlacedThing.All]);
        IsSpinning = true;
        Prepare(spinner.Spin, Hang);
    }

    void Hang(List<Cobweb> spun)
    {
        float brightness = Settings.Number("brightness", 0.55f);
        foreach (var web in spun)
            webs.Add(web with { Light = MapLoader.LightAt(web.Middle.ToEngine()) * brightness });
        IsSpinning = false;
    }

    protected override void Leave()
    {
        webs.Clear();
        near.Clear();
        IsSpinning = false;
    }

    /// <summary>Which webs are near, and what the torches add to their light, changes slowly.</summary>
    public override void Tick()
    {
        if (Effects.Number % LOOK_TICKS != 0)
            return;
        near.Clear();
        for (int i = 0; i < webs.Count; i++)
        {
            var web = webs[i];
            if (web.Middle.Along(View.Focus) > visible)
                continue;
            var torches = Lamps.At(web.Middle);
            float alpha = web.Alpha * (IsBeforeHero(web.Middle) ? 0.2f : 1);
            webs[i] = web with { Shine = new(Channel(web.Light.R, torches.R) * alpha, Channel(web.Light.G, torches.G) * alpha, Channel(web.Light.B, torches.B) * alpha) };
            near.Add(i);
        }
    }

    public override void Draw()
    {
        foreach (int i in near)
        {
            var web = webs[i];
            GamePoint way = web.Loose == 0 ? default : (5 * sway * MathF.Sin(1.3f * Now + web.Phase), 5 * sway * MathF.Cos(1.1f * Now + 0.7f * web.Phase), 0);
            SheetCorner At(in WebCorner corner, int bit) => new((web.Loose & bit) != 0 ? corner.Place + way : corner.Place, corner.U, corner.V, web.Shine);
            sheet.Quad(At(web.A, 1), At(web.B, 2), At(web.C, 4), At(web.D, 8));
        }
    }

    /// <summary>Beside a torch it would burn out.</summary>
    float Channel(float light, float torches) => MathF.Max(MathF.Min(light + torches * flames, 1), least);

    /// <summary>Whether one looks through it at the hero.</summary>
    static bool IsBeforeHero(GamePoint web)
    {
        const float ASIDE = 260;
        var way = View.Eye - View.Focus;
        var from = web - View.Focus;
        float along = (from.X * way.X + from.Y * way.Y + from.Z * way.Z) / MathF.Max(way.Length * way.Length, 1);
        return along is > 0.02f and < 1 && (from - way * along).Length < ASIDE;
    }
}

/// <summary>A corner of a cobweb, and of its picture.</summary>
readonly record struct WebCorner(GamePoint Place, float U, float V);

/// <summary>Four corners; those whose bit is set in Loose sway: 1, 2, 4, 8.</summary>
readonly record struct Cobweb(WebCorner A, WebCorner B, WebCorner C, WebCorner D, float Alpha, int Loose, float Phase)
{
    public GamePoint Middle { get; } = (A.Place + B.Place + C.Place + D.Place) / 4;

    /// <summary>What the ground's light gives it, and what it has with the torches.</summary>
    public Color Light { get; init; }
    public Color Shine { get; init; }
}
