using Orvane.Engine;

namespace Orvane;

enum HudIcon
{
    Sword, Helmet, Chest, Arch, Book, Helper, Banner, Party, Scroll, Cart, Scales, Vip, Command, Hourglass, Skull, Gear, Servers, Door, Diamonds,
    Play, Pause, Swap, Fist, Potion, ArrowRight, Cross, Helmets, Hand,
}

/// <summary>The icons of the phone's HUD: put together from simple shapes, and made once for each size and colour.</summary>
static partial class HudIcons
{
    /// <summary>Half the side of the square in which they are designed.</summary>
    const float DESIGN = 10;

    static readonly Dictionary<(HudIcon Icon, int Side, uint Tint), Texture> made = [];

    /// <summary>Fills the square around a centre. A tint is for the main parts; gold and dark ones keep their colour.</summary>
    public static void Draw(HudIcon icon, GuiPoint centre, float half, Color? tint = null)
    {
        if (!Gui.Event.IsRepaint)
            return;
        int side = HudShapes.SideFor(2 * half);
        var key = (icon, side, tint?.ToRgba() ?? 0);
        if (!made.TryGetValue(key, out var texture))
            made.Add(key, texture = Make(designs[(int)icon], side, tint));
        Gui.Picture(HudShapes.Square(centre, half), texture);
    }

    public static void Reset()
    {
        foreach (var texture in made.Values)
            texture.Destroy();
        made.Clear();
    }

    static Texture Make(Piece[] pieces, int side, Color? tint)
    {
        var texture = new Texture(side, side) { Name = "hud icon", Wrap = TextureWrap.Clamp };
        var colors = new Color[side * side];
        // Clear places have the colour of what is beside them, or edges would look dark.
        Array.Fill(colors, ColorOf(Role.Body, tint).WithAlpha(0));
        foreach (var piece in pieces)
            Paint(colors, side, piece, ColorOf(piece.Role, tint));
        for (int i = 0; i < colors.Length; i++)
            System.Buffers.Binary.BinaryPrimitives.WriteUInt32LittleEndian(texture.Pixels.AsSpan(4 * i), colors[i].ToRgba());
        texture.Changed();
        return texture;
    }

    static Color ColorOf(Role role, Color? tint) => role switch
    {
        Role.Body => tint ?? new(0.88f, 0.89f, 0.92f),
        Role.Shade => tint * 0.65f ?? new(0.55f, 0.57f, 0.62f),
        Role.Gold => new(0.95f, 0.76f, 0.32f),
        _ => new(0.06f, 0.07f, 0.09f),
    };

    /// <summary>Over what is there, only as far as the piece reaches.</summary>
    static void Paint(Color[] colors, int side, Piece piece, Color color)
    {
        float unit = side / (2 * DESIGN), reach = (MathF.Max(piece.Width, piece.Height) * 0.75f + 1) * unit;
        float middleX = side / 2f + piece.X * unit, middleY = side / 2f - piece.Y * unit;
        var (sin, cos) = MathF.SinCos(piece.Degrees * Maths.DegreesToRadians);
        for (int row = Math.Max(0, (int)(middleY - reach)); row < MathF.Min(side, middleY + reach); row++)
        {
            for (int column = Math.Max(0, (int)(middleX - reach)); column < MathF.Min(side, middleX + reach); column++)
            {
                // Designs count downwards, rows of a texture upwards.
                float x = (column + 0.5f - middleX) / unit, y = (middleY - row - 0.5f) / unit;
                float alpha = color.A * Maths.Clamp01(0.5f - unit * piece.DistanceTo(x * cos + y * sin, y * cos - x * sin));
                if (alpha <= 0)
                    continue;
                ref var under = ref colors[row * side + column];
                float sum = alpha + under.A * (1 - alpha);
                under = Color.Lerp(under, color, alpha / sum).WithAlpha(sum);
            }
        }
    }
}
