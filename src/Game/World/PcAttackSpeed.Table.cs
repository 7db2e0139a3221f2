/*
 * Holds the pace of each player action that counts as an attack. ActionSpeed adds the bonus of the
 * kind to the base, and IsAttackAction only asks whether the action is listed, so a new number
 * here changes both answers.
 */
using System.Collections.Frozen;

namespace Orvane;

partial class PcAttackSpeed
{
    /// <summary>What makes an action faster: attack speed or magic speed, more or less of it.</summary>
    enum K { None, As1, Ms1, Ms2, Rage }

    /// <summary>
    /// The rows are spread out to one entry per action; a number listed twice would throw when the
    /// class is first used. With real speeds and attack speed 100, action 38 runs at 0.6 + 0.4 =
    /// 1.0.
    /// </summary>
    static readonly FrozenDictionary<int, (float Base, K Kind)> Paces = new (float Base, K Kind, int[] Actions)[]
    {
        // base  kind    player actions
        (0.6f,  K.As1,  [38]),
        (0.25f, K.As1,  [39, 40, 41, 42, 43, 44, 45, 46, 47, 48, 49, 54, 55, 56, 57, 71, 80, 84, 90, 93, 96, 99, 100, 145]),
        (0.3f,  K.As1,  [50, 51, 52, 53, 58, 59, 60, 61, 63, 68, 69, 70, 98, 101, 130, 131, 132, 133, 134, 135, 137]),
        (0.27f, K.As1,  [62]),
        (0.24f, K.As1,  [64, 65]),
        (0.2f,  K.As1,  [82, 92, 138]),
        (0.4f,  K.As1,  [136]),
        (0.25f, K.Ms1,  [150]),
        (0.55f, K.Ms1,  [183]),
        (0.5f,  K.Ms2,  [72, 154]),
        (0.4f,  K.Ms2,  [85, 95, 152, 164]),
        (0.3f,  K.Ms2,  [86, 151, 155, 156, 157, 158, 159]),
        (0.37f, K.Ms2,  [97]),
        (0.29f, K.Ms2,  [146, 147, 148, 149]),
        (0.6f,  K.Ms2,  [153]),
        (0.25f, K.Ms2,  [160, 165, 166, 167, 168, 169, 170, 171]),
        (0.15f, K.Ms2,  [161, 162, 163]),
        (0.69f, K.Ms2,  [184]),
        (0.35f, K.Ms2,  [185]),
        (0.4f,  K.Rage, [253, 254, 255, 258]),
        (0.3f,  K.Rage, [256, 257, 259]),
        (0.25f, K.Rage, [288]),
    }.SelectMany(row => row.Actions.Select(action => (action, row))).ToFrozenDictionary(pair => pair.action, pair => (pair.row.Base, pair.row.Kind));
}
