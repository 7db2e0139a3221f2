using System.Numerics;
using Orvane.Engine;

namespace Orvane;

partial class HealthBars
{
    const float FARTHEST = 3000, SMALL = 3 / 7f, USUAL_TOP = 200, ABOVE_PLAYERS = 300;
    const int SMALL_STEPS = 8, LARGE_STEPS = 20, MANY_TOPS = 800;
    const double PLAYERS_SHOWN = 10;

    readonly record struct Look(Color Frame, Color Track, Color Fill);

    static readonly Look health = new(new(0.2f, 0, 0), Color.FromBytes(50, 10, 0), Color.FromBytes(250, 10, 0));
    static readonly Look shield = new(new(0.2f, 0.17f, 0), Color.FromBytes(50, 42, 0), Color.FromBytes(255, 215, 0));

    /// <summary>How high models are above their places, by the figure's object.</summary>
    static readonly Dictionary<int, float> tops = [];
    static readonly List<Renderer> parts = [];

    static float Unit => MathF.Max(1, Screen.Height / 480f) * UiConfig.BarsScale;

    /// <summary>Above the figures, and large for the target.</summary>
    public static void Draw()
    {
        if (!Gui.Event.IsRepaint)
            return;
        if (On && Camera.Main is { } camera)
        {
            foreach (var figure in Figures.All)
                DrawFigure(camera, figure);
        }
        if (UiConfig.BarsTarget && GameManager.Instance?.CurrentTarget is NetEntity { IsMonster: true, IsDead: false } target)
            DrawTarget(target);
    }

    static void DrawFigure(Camera camera, GameEntity figure)
    {
        if (!figure.Alive() || figure.IsDead || figure.IsNpc)
            return;
        if (figure.IsHero)
        {
            DrawPlayer(camera, figure, Hero.MaxHp < 1 ? -1 : (float)Hero.Hp / Hero.MaxHp, Hero.MaxSd < 2 ? -1 : (float)Hero.Sd / Hero.MaxSd);
        }
        else if (!figure.IsMonster)
        {
            if (RecentOf(figure) is { } status)
                DrawPlayer(camera, figure, status.Health, status.Shield);
        }
        else if (UiConfig.BarsMonsters && PlaceAbove(camera, figure, TopOf(figure) + 45) is { } place)
        {
            DrawBar(place, Health(figure.ServerId), SMALL_STEPS, SMALL, health);
        }
    }

    /// <summary>Those of other players go after a while.</summary>
    static Status? RecentOf(GameEntity player) => Find(player.ServerId) is { } status && Clock.Unscaled - status.Since <= PLAYERS_SHOWN ? status : null;

    /// <summary>The player has a bar above his head now.</summary>
    internal static bool ShowsAbove(GameEntity player) => On && (player.IsHero || RecentOf(player) is not null);

    /// <summary>How high above its feet the numbers of a figure's hits begin to rise, so that its bar strikes none of them through.</summary>
    internal static float StartOfNumbers(GameEntity figure)
    {
        const float usual = 220, rise = 170, bar = 30;
        float place = figure.IsMonster && On && UiConfig.BarsMonsters ? TopOf(figure) + 45 : 0;
        return place > usual - bar && place < usual + rise ? place + bar : usual;
    }

    /// <summary>The middle of the upper edge of a player's bars. They leave room for his name, also on a small screen.</summary>
    internal static GuiPoint? PlaceOfBars(Camera camera, GameEntity player)
    {
        var place = PlaceAbove(camera, player, ABOVE_PLAYERS);
        return place is { } usual && PvpUI.TopOfName(camera, player) is { } name ? new(usual.X, MathF.Min(usual.Y, name.Y - 12 * Unit)) : place;
    }

    static void DrawPlayer(Camera camera, GameEntity figure, float healthPart, float shieldPart)
    {
        if (PlaceOfBars(camera, figure) is not { } place)
            return;
        DrawBar(place, healthPart, SMALL_STEPS, SMALL, health);
        if (shieldPart >= 0)
            DrawBar(place + new Vector2(0, 6 * Unit), shieldPart, SMALL_STEPS, SMALL, shield);
    }

    static void DrawTarget(NetEntity target)
    {
        if ((QuestTexts.MonsterName(target.TypeNumber) ?? target.DisplayName) is not { Length: > 0 } name)
            return;
        float unit = Unit;
        var style = Ui.Text(MathF.Round(9 * unit), new(1, 230 / 255f, 200 / 255f), TextAlign.MiddleCentre, bold: true);
        var size = style.SizeOf(name);
        var safe = Ui.SafeArea;
        // In the middle, unless the phone's HUD reaches so far.
        float middle = MathF.Max(safe.Centre.X, MobileHud.TopEnd + 50 * unit);
        var box = new Rect(middle - size.X / 2 - 4 * unit, safe.Y + 4 * unit, size.X + 8 * unit, size.Y + unit);
        Gui.Fill(box, new(100 / 255f, 0, 0, 0.85f));
        Gui.Label(box.Moved(1, 1), name, style with { TextColor = new(0, 0, 0, 0.85f) });
        Gui.Label(box, name, style);
        if (Health(target.ServerId) is > 0 and var part)
            DrawBar(new(middle, box.Bottom + 2 * unit), part, LARGE_STEPS, 1, health);
    }

    /// <summary>From the middle of its upper edge on. Whoever has any health left has at least one step of it; the unknown counts as full.</summary>
    static void DrawBar(GuiPoint top, float part, int steps, float scale, in Look look)
    {
        float s = Unit, u = scale * s, length = 80 * u, margin = 2 * u, width = length + 2 * u, x = top.X - width / 2;
        Gui.Fill(new(x + s, top.Y + s, width, 5 * s), new(0, 0, 0, 0.5f));
        Gui.Fill(new(x, top.Y, width, 5 * s), look.Frame);
        Gui.Fill(new(x + margin, top.Y + 2 * s, length - 2 * u, s), look.Track);
        int filled = part < 0 ? steps : part == 0 ? 0 : Math.Clamp((int)(part * steps), 1, steps);
        for (int i = 0; i < filled; i++)
            Gui.Fill(new(x + margin + i * length / steps, top.Y + 2 * s, length / steps - u, 2 * s), look.Fill);
    }

    /// <summary>Null for what is behind the camera or far away.</summary>
    internal static GuiPoint? PlaceAbove(Camera camera, GameEntity figure, float height)
    {
        var (point, depth) = camera.ToScreen(figure.Owner.Position + new Vector3(0, height, 0));
        return depth is > 0 and <= FARTHEST ? point.ToGui() : null;
    }

    /// <summary>Measured once for each figure.</summary>
    internal static float TopOf(GameEntity figure)
    {
        if (tops.TryGetValue(figure.Owner.Id, out float top))
            return top;
        parts.Clear();
        figure.Owner.GetAllBelow(parts);
        top = float.NegativeInfinity;
        foreach (var part in parts)
        {
            if (part.Enabled)
                top = MathF.Max(top, part.WorldBounds.Max.Y);
        }
        if (!float.IsFinite(top))
            return USUAL_TOP;
        if (tops.Count > MANY_TOPS)
            tops.Clear();
        return tops[figure.Owner.Id] = Math.Clamp(top - figure.Owner.Position.Y, 80, 1400);
    }

    static void ResetDrawing() => tops.Clear();
}
