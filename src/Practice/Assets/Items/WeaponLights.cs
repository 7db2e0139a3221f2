using System.Globalization;
using System.Numerics;

namespace Orvane.Practice;

/// <summary>Bones on which the game lets lights sit, by the numbers that it knows. They move nothing.</summary>
static class WeaponLights
{
    /// <summary>
    /// For each file some groups of bones, each with its numbers and where they lie. After "@" comes the place of the first, then that of
    /// the last; the axes of the bones are those of the weapon, and after ">" their x points to its tip. "o" puts them on a ring around a
    /// shield. A place is a share of the weapon's reach from the hand: to its tip, to the side, to the front.
    /// </summary>
    static readonly Dictionary<string, string> places = Catalogue.Rows("""
        Sword20 : 2-8@.2..1
        Sword21 : 1@.1 2@.95
        Sword22 Sword32 : 1@1
        HDK_Sword2 : 4>.3 6@.75 7@.97 8@.08
        CW_Sword : 2@.4
        CW_Sword2 : 1@.1 2-4@.3..0.75,.3 5-6@.87,.45..1,.7
        Sword_27 : 1-5@.2..0.75,.35 6-7@.87,.55..1,.85 11@.08 12@.08,.9 13@.08,-.9
        Sword_28 : 1-7@.2..1
        Sword_29 : 2-7@.2..0.85 8@1 9@.1 10@.08,.9 11@.08,-.9

        Mace07 : 2-6@.92..0
        Mace08 Mace13 : 1@.89
        Mace09 : 1>.88
        Mace10 : 2>.89,.8 3>.89,-.8 4>1 5>.6
        Mace11 : 1>.6 2@.89
        Mace12 : 1@.4 2>.85
        CW_Mace : 1@.89 2@.55 3@.2
        Mace_17 : 1@-.2 8@.89,.9 9@.89,-.9 10@.7,.4 11@.7,-.4 12-23@0..0.75 24@.92
        Mace_18 : 3@.45 4@.89
        gamble_safter01 : 2@.89,.9 3@.89,-.9 4@.3 5@.6 6@.89

        Spear11 : 1-8@.4..1
        gamble_scyder01 : 3@1 4@.87,.9 5@.85

        Bow05 Bow06 : 2@.92,.95 6@-.92,.95
        Bow07 : 13-15@.35,.2..0.92,.95 16-18@-.35,.2..-.92,.95
        Bow18 : 5-6@.2,.1..0.5,.3 7-8@-.2,.1..-.5,.3 13-15@.65,.45..0.92,.95 16-18@-.65,.45..-.92,.95
        Bow20 : 2@.92,.95 6@-.92,.95 9@0
        HDK_Bow : 4@.5,.3 7@.92,.95 12@-.5,.3 15@-.92,.95
        CW_Bow : 10@.92,.95 16@-.92,.95 28@.5,.3 34@-.5,.3
        Bow_24 : 4-7@.1,.05..0.75,.6 24@.92,.95 28-31@-.1,.05..-.75,.6 42@-.92,.95
        gamblebow : 7@.92,.95 11@-.92,.95 22-25@.8,.7..0.2,.1 26-29@-.2,.1..-.8,.7
        CrossBow20 : 1-2@0,-.75,.5..0,-.55,1 3-4@0,-.75,-.5..0,-.55,-1 5@0,-.95

        Staff08 : 27-37@.92..0
        Staff12 : 5@.95,.8 6@.95,-.8 8@.93
        HDK_Staff : 1>.95 2@.5
        CW_Staff : 2@-.45 4@.6 5@.85,.9 6@.85,-.9 7@.8 8@1 9@.9 10@.8,.6 11@.8,-.6 12@.7 13@1.05
        Staff16 Staff17 Staff18 Staff19 Staff20 Staff21 : 1-4@.92..0
        Staff_31 : 2@-.5 3@1 4-7@0..0.75 8@.92 9@-.3
        Staff_32 : 2-4@.2..0.75 5@.93
        Staff_33 : 1@.93 2@.93,.8 3@.93,-.8
        gamble_wand : 1-7@-.4..0.8 8@.93
        gamble_stick : 1@.93 2@.7 3@.5

        Shield16 : 1@-.6,0,-.3
        Shield_18 : 1@0,0,.9 2@.5,0,.7 3@-.5,0,.7 4-10o.9
        Shield_19 : 1@0,0,.9
        Shield_21 : 1-9o.85
        crosssheild : 4-7o.45 8-13o.9
        """);

    /// <summary>The game counts some lights from the first bone, in its own axes: where it must lie in these weapons, and whether its x points to the tip.</summary>
    static readonly Dictionary<string, (Vector3 Place, bool ToTip)> roots = new()
    {
        ["HDK_Sword"] = (new(0, 0, 10), false),
        ["Saint"] = (new(0, -107, 0), false),
        ["HDK_Mace"] = (new(0, -27, 0), false),
        ["Staff11"] = (new(40, -65, 0), true),
        ["HDK_Staff"] = (new(0, 39, 0), false),
    };

    /// <summary>Towards the tip and behind the hand: other shafts for weapons whose lights lie elsewhere than their ends.</summary>
    static readonly Dictionary<string, (float Ahead, float Behind)> longer = new()
    {
        ["Mace06"] = (78, 0),
        ["HDK_Mace"] = (18, 52),
        ["Staff05"] = (-24, 0),
        ["Staff06"] = (26, 0),
        ["Staff07"] = (23, 0),
        ["Staff10"] = (-10, 34),
        ["Staff11"] = (34, 26),
    };

    static readonly Quaternion toTip = Turns.Degrees(0, 0, -90);

    /// <summary>Gives a weapon the shaft that its lights need.</summary>
    public static void Lengthen(Model model, string file)
    {
        if (!longer.TryGetValue(file, out var by))
            return;
        foreach (var (_, corners) in model.Meshes)
        {
            for (int i = 0; i < corners.Count; i++)
                corners[i] = corners[i] with { Place = corners[i].Place + new Vector3(0, corners[i].Place.Y > 0 ? by.Behind : -by.Ahead, 0) };
        }
    }

    public static void Add(Model model, string file)
    {
        if (roots.TryGetValue(file, out var root))
            model.Skeleton.Move(0, root.Place, root.ToTip ? toTip : Quaternion.Identity);
        if (!places.TryGetValue(file, out string? groups))
            return;
        var corners = model.Meshes.SelectMany(mesh => mesh.Corners).ToList();
        var reach = new Vector3(corners.Max(corner => MathF.Abs(corner.Place.X)), corners.Min(corner => corner.Place.Y), corners.Max(corner => MathF.Abs(corner.Place.Z)));
        var lights = groups.Split(' ').SelectMany(group => Group(group, reach)).OrderBy(light => light.Number);
        foreach (var (number, place, axes) in lights)
        {
            model.Skeleton.SkipTo(number);
            model.Skeleton.Add($"luz {number}", "base", place, axes);
        }
    }

    static IEnumerable<(int Number, Vector3 Place, Quaternion Axes)> Group(string group, Vector3 reach)
    {
        int sign = group.IndexOfAny(['@', '>', 'o']);
        int[] numbers = Array.ConvertAll(group[..sign].Split('-'), int.Parse);
        string[] ends = group[(sign + 1)..].Split("..");
        for (int number = numbers[0]; number <= numbers[^1]; number++)
        {
            float share = numbers[0] == numbers[^1] ? 0 : (number - numbers[0]) / (float)(numbers[^1] - numbers[0]);
            var place = group[sign] == 'o' ? Around(Number(ends[0]), number - numbers[0], numbers[^1] - numbers[0] + 1) : Vector3.Lerp(Place(ends[0]), Place(ends[^1]), share);
            yield return (number, place * reach, group[sign] == '>' ? toTip : Quaternion.Identity);
        }
    }

    static Vector3 Place(string text)
    {
        float[] shares = Array.ConvertAll(text.Split(','), Number);
        return new(shares.ElementAtOrDefault(2), shares[0], shares.ElementAtOrDefault(1));
    }

    static Vector3 Around(float radius, int number, int count)
    {
        var (sine, cosine) = MathF.SinCos(number * MathF.Tau / count);
        return new(0.6f, radius * cosine, radius * sine);
    }

    static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
