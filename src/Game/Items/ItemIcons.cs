using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Pictures of items, drawn from their models when they are first needed and kept for the whole run.</summary>
static partial class ItemIcons
{
    /// <summary>Missing: there is no model, so write the name. Waiting: it appears within the next frames.</summary>
    public enum State { Missing, Waiting, Ready }

    enum Look { Plain, Excellent, Ancient }

    /// <summary>What one kept picture shows. The model is the item's own code, or that of another one that stands for it.</summary>
    readonly record struct Icon(int Item, int Model, int Level, Look Look, bool IsBig, int Size)
    {
        /// <summary>How far it glows: 0, or 7 to 15.</summary>
        public int Glow => Item == ItemGlow.JewelOfLuckModel || GlowOf(Model, Level) is not (>= 7 and var glow) ? 0 : Math.Min(glow, 15);

        /// <summary>Equal for all items that look the same.</summary>
        public long Key => (((((long)Item << 14 | (uint)Model) << 4 | (uint)Glow) << 4 | (uint)(Item == ORB ? Level : 0)) << 2 | (uint)Look) << 4 | (uint)(IsBig ? 8 : 0) | (uint)Size;
    }

    /// <summary>Each level of this item has a model or a pose of its own.</summary>
    const int ORB = 7180;

    const int MOST_A_FRAME = 6, LONGEST_SIDE = 512;
    const double MOST_SECONDS = 0.004;
    /// <summary>So much finer than the screen, for smooth edges.</summary>
    const float FINER = 1.3f;

    /// <summary>The sizes in which icons are kept: pixels for each cell of the bag.</summary>
    static readonly int[] cellSizes = [32, 48, 64, 96, 128, 192];

    static readonly Dictionary<long, Texture?> icons = [];
    static readonly List<Icon> wanted = [];
    static Artist? artist;

    /// <summary>
    /// Draws an item into a rectangle, as large as it fits, and tells whether it could. In a bag, items keep their sizes
    /// towards each other; a big one fills its frame, as in the places of worn things.
    /// </summary>
    public static State Draw(Rect area, in StoreItem item, bool big = false)
    {
        int code = item.Code, level = Math.Clamp(item.Level, 0, 15);
        var icon = new Icon(code, PcType(item.Group, item.Number, level), level, Look.Plain, big, SizeFor(area, item));
        var state = Find(icon, out var picture);
        if (state == State.Missing || !Gui.Event.IsRepaint)
            return state;

        if (code is ItemGlow.JewelOfLuckModel or ItemGlow.TalismanModel)
            DrawLuckHalo(area, talisman: code == ItemGlow.TalismanModel);
        Gui.Picture(area, picture, PictureFit.KeepAspect);

        bool isExcellent = item.Excellent && !ItemGlow.IsWingOrCape(code);
        if (isExcellent || item.Ancient)
            DrawShine(area, icon with { Look = isExcellent ? Look.Excellent : Look.Ancient });
        return state;
    }

    public static void Reset()
    {
        foreach (var picture in icons.Values)
            picture?.Destroy();
        icons.Clear();
        wanted.Clear();
    }

    /// <summary>The same picture in full splendour comes and goes over the plain one.</summary>
    static void DrawShine(Rect area, in Icon icon)
    {
        if (Find(icon, out var picture) != State.Ready)
            return;
        double now = Clock.RealNow;
        float strength = icon.Look == Look.Excellent
            ? (float)Math.Sin(2 * now) * 0.5f + 0.5f
            : Maths.Clamp01(((float)Math.Sin(now) * 0.5f + 0.4f) / 0.9f);
        var color = Gui.Color;
        Gui.Color = (icon.IsBig ? color : Color.White).WithAlpha(color.A * strength);
        Gui.Picture(area, picture, PictureFit.KeepAspect);
        Gui.Color = color;
    }

    static State Find(in Icon icon, out Texture? picture)
    {
        long key = icon.Key;
        if (icons.TryGetValue(key, out picture))
            return picture is null ? State.Missing : State.Ready;
        if (Gui.Event.IsRepaint)
            Want(icon);
        // Meanwhile another size does, or all would blink when a window is stretched.
        for (int size = 0; size < cellSizes.Length; size++)
        {
            if (icons.TryGetValue(key - icon.Size + size, out picture) && picture is not null)
                return State.Ready;
        }
        return State.Waiting;
    }

    /// <summary>Has it drawn before the next frame: in the middle of the GUI's own drawing it would have to wait for all of that.</summary>
    static void Want(in Icon icon)
    {
        if (!artist.Alive())
        {
            var owner = new SceneObject("[ItemIcons]");
            owner.KeepAcrossScenes();
            artist = owner.Add<Artist>();
        }
        if (wanted.Count < MOST_A_FRAME && !wanted.Contains(icon))
            wanted.Add(icon);
    }

    /// <summary>Draws a few icons a frame, so that a full bag opens without a hitch.</summary>
    sealed class Artist : Component
    {
        protected override void OnUpdate()
        {
            double spent = 0;
            foreach (var icon in wanted)
            {
                // Whatever happens, it is tried only once.
                if (!icons.TryAdd(icon.Key, null))
                    continue;
                // Drawing isn't counted: it may wait for the graphics card, as the next frame would.
                double start = Clock.RealNow;
                var model = Build(icon);
                spent += Clock.RealNow - start;
                icons[icon.Key] = model is null ? null : Photograph(model, icon);
                if (spent > MOST_SECONDS)
                    break;
            }
            wanted.Clear();
        }
    }

    static int SizeFor(Rect area, in StoreItem item)
    {
        var (width, height) = RynGameData.ItemSize(item.Group, item.Number);
        float scale = new Vector2(Gui.Matrix.M11, Gui.Matrix.M12).Length();
        float wanted = MathF.Min(area.Width / width, area.Height / height) * scale * FINER;
        int size = 0;
        while (size < cellSizes.Length - 1 && cellSizes[size] < wanted && cellSizes[size + 1] * Math.Max(width, height) <= LONGEST_SIDE)
            size++;
        return size;
    }
}
