using System.Numerics;

namespace Orvane.Practice;

/// <summary>
/// Gives the weapons on which the game lets single parts shine the parts and bones that it expects, by their numbers in the file.
/// </summary>
static class GreatWeapons
{
    /// <summary>
    /// For each file the parts in their order. Letters name materials: Blade, Gold, gRip, Wood, geM, Cloth, Paper, cresT, and "*" all that is
    /// left. "+" is a shell of light around that material, and "~" a weapon that is drawn as light as a whole.
    /// </summary>
    static readonly Dictionary<string, string> parts = Catalogue.Rows("""
        Sword06 Sword11 Sword14 Sword15 CW_Sword2 Mace05 Mace07 gamble_safter01 Spear01 Spear11 : * +b
        Sword20 HDK_Sword Mace09 Saint HDK_Mace : b *
        Sword21 : * g m b
        Sword22 : b g *
        HDK_Sword2 : b g m *
        Sword_27 : * +b b +m +g +b
        Sword_28 Mace12 : * b
        Sword_29 : * b m
        Sword32 : +b g +b *
        Mace06 : +b *
        Mace08 Mace11 : * b +b
        Mace10 : b g *
        Mace13 : * b r g
        Mace_17 : * +b b
        gamble_scyder01 : +b +c *
        Bow07 CrossBow06 CrossBow07 CrossBow17 Staff07 Staff09 : ~
        Bow19 CrossBow20 HDK_Bow : w *
        Bow20 : * w g +w +g
        CW_Bow : * +w g
        Staff01 Staff06 : * m +m
        Staff08 Staff10 CW_Staff : * +m
        Staff11 : g *
        Staff12 : m g +m *
        HDK_Staff : m *
        Staff19 Staff20 Staff_31 : * m
        Staff_32 : g m *
        Staff_33 : g w m c *
        Shield12 Shield13 Shield14 Shield15 Shield_19 : * +t
        Shield16 : * +t t
        Shield17 : * t +t g
        Shield_18 : * t g
        Shield_20 crosssheild : * +t +g
        Shield_21 : * t
        """);

    const string MATERIALS = "bgrwmcpt";

    const float SHELL = 1.7f;

    public static Model Refine(Model plain, string file, int theme)
    {
        WeaponLights.Lengthen(plain, file);
        WeaponLights.Add(plain, file);
        if (!parts.TryGetValue(file, out string? order))
            return plain;

        var corners = plain.Meshes.SelectMany(mesh => mesh.Corners).ToList();
        var model = new Model(plain.Skeleton);
        string[] wanted = order.Split(' ');
        for (int i = 0; i < wanted.Length; i++)
        {
            var (texture, own) = wanted[i] switch
            {
                "~" => (ItemArt.Ghostly(theme), corners),
                "*" => (ItemArt.Copy(theme, i), [.. corners.Where(corner => !wanted.Contains($"{Material(corner)}"))]),
                ['+', var material] => (ItemArt.Shell(theme, i), Shell(corners, material)),
                [var material, ..] => (ItemArt.Copy(theme, i), [.. corners.Where(corner => Material(corner) == material)]),
                _ => throw new FormatException(order),
            };
            // A part without a triangle would take the numbers from those after it.
            model.Mesh(texture).AddRange(own.Count > 0 ? own : corners[..3].Select(corner => corner with { Place = corner.Place * 0.1f }));
        }
        return model;
    }

    /// <summary>All corners of a triangle lie inside one material's cell.</summary>
    static char Material(Corner corner) => MATERIALS[Math.Clamp((int)(corner.Uv.X * 4), 0, 3) + (corner.Uv.Y < 0.5f ? 4 : 0)];

    /// <summary>The same surface a little farther out, under the whole of its picture.</summary>
    static List<Corner> Shell(List<Corner> corners, char material) => [.. corners.Where(corner => Material(corner) == material).Select(corner => corner with
    {
        Place = corner.Place + corner.Normal * SHELL,
        Uv = new(corner.Uv.X * 4 % 1, corner.Uv.Y * 2 % 1),
    })];
}
