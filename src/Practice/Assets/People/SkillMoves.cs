/*
 * Turns short lists of key stances into the frames of a skill's motion. Each entry of the table
 * gives a number of frames and the stances to be reached at given parts of the time, from 0 to 1.
 * Find has Motions.Once step through that time and asks At for the stance at each step, which
 * blends the two keys around it and smooths the blend with Ease. The usual stance is the silent
 * first key at 0 and, unless an entry sets a key at 1, the silent last one too. A number missing
 * from the table gives null, and PlayerClips then goes on to its general list.
 */
namespace Orvane.Practice;

/// <summary>How skills are fought and cast, by the numbers of the player's actions. Each begins and ends in the usual stance.</summary>
static class SkillMoves
{
    /// <summary>
    /// A stance with nothing set, which is also what a key has for each value it leaves out. So a
    /// limb that one key sets and the next omits travels back to its usual place by that next key:
    /// in move 256 the left leg is raised at 0.8 while the right one, not named there, is already
    /// back. The one instance serves all moves, and clips are made in parallel, so it must not be
    /// changed after it is built.
    /// </summary>
    static readonly Stance ready = new();

    // Frames, and what is reached at which part of the time.
    static readonly Dictionary<int, (int Frames, (float At, Stance Stance)[] Keys)> all = new()
    {
        // Knights: a cut from above, a lunge, a cut from below, a round blow, two quick ones.
        [61] = (10,
        [
            (0.35f, new() { Right = (165, 8, 50), Left = (150, -4, 70), Lean = -14, RightLeg = (-16, 4, 14), LeftLeg = (30, 4, 44), Jump = 16 }),
            (0.6f,  new() { Right = (48, -6, 8), Left = (44, -10, 34), Wrist = 66, Lean = 36, RightLeg = (-34, 6, 28), LeftLeg = (56, 6, 62) }),
            (0.8f,  new() { Right = (44, -6, 8), Left = (40, -10, 34), Wrist = 62, Lean = 32, RightLeg = (-30, 6, 28), LeftLeg = (52, 6, 58) }),
        ]),
        [62] = (10,
        [
            (0.35f, new() { Right = (-24, 14, 96), Left = (70, 6, 20), Wrist = 40, Twist = 46, RightLeg = (-14, 8, 36), LeftLeg = (24, 6, 34) }),
            (0.55f, new() { Right = (86, -4, 2), Left = (-24, 30, 20), Wrist = 84, Twist = -36, Lean = 22, RightLeg = (-46, 6, 6), LeftLeg = (68, 4, 62) }),
            (0.8f,  new() { Right = (82, -4, 6), Left = (-20, 30, 20), Wrist = 80, Twist = -32, Lean = 18, RightLeg = (-42, 6, 8), LeftLeg = (60, 4, 56) }),
        ]),
        [63] = (10,
        [
            (0.35f, new() { Right = (-26, 24, 10), Left = (40, 20, 50), Wrist = 50, Twist = 44, Lean = 30, RightLeg = (36, 10, 84), LeftLeg = (60, 8, 92) }),
            (0.6f,  new() { Right = (160, 10, 8), Left = (-10, 34, 30), Wrist = 60, Twist = -40, Lean = -16, RightLeg = (-12, 6, 24), LeftLeg = (10, 4, 12), Jump = 18 }),
            (0.8f,  new() { Right = (150, 14, 16), Left = (0, 30, 30), Wrist = 50, Twist = -30, Lean = -10, RightLeg = (-8, 6, 14), LeftLeg = (8, 4, 12) }),
        ]),
        [64] = (12,
        [
            (0.2f,  new() { Right = (70, 60, 20), Left = (60, 20, 60), Wrist = 80, Twist = 40, RightLeg = (10, 14, 34), LeftLeg = (20, 14, 34) }),
            (0.8f,  new() { Right = (78, 60, 4), Left = (60, 50, 20), Wrist = 86, Twist = -20, Lean = 8, RightLeg = (4, 20, 26), LeftLeg = (14, 20, 26), Turned = 360 }),
            (1,     new() { Turned = 360 }),
        ]),
        [65] = (12,
        [
            (0.2f,  new() { Right = (120, 50, 50), Left = (20, 20, 50), Twist = 40, LeftLeg = (14, 6, 20) }),
            (0.4f,  new() { Right = (44, -30, 8), Left = (0, 26, 40), Wrist = 66, Twist = -40, Lean = 16, RightLeg = (-20, 6, 16), LeftLeg = (34, 6, 36) }),
            (0.55f, new() { Right = (96, -40, 50), Left = (0, 26, 50), Wrist = 30, Twist = -44, Lean = 8, RightLeg = (-14, 6, 20), LeftLeg = (28, 6, 36) }),
            (0.75f, new() { Right = (50, 50, 6), Left = (20, 26, 50), Wrist = 70, Twist = 34, Lean = 16, RightLeg = (34, 6, 36), LeftLeg = (-20, 6, 16) }),
        ]),
        // A leap that drives the blade into the ground; strength from above; three ways to stab.
        [67] = (10,
        [
            (0.2f,  new() { Right = (30, 10, 70), Left = (30, 4, 70), Lean = 26, RightLeg = (52, 8, 92), LeftLeg = (52, 8, 92) }),
            (0.4f,  new() { Right = (168, 2, 40), Left = (162, -6, 50), Lean = -18, RightLeg = (10, 8, 80), LeftLeg = (50, 8, 90), Jump = 58 }),
            (0.6f,  new() { Right = (52, -8, 4), Left = (50, -10, 20), Wrist = 84, Lean = 44, RightLeg = (-4, 8, 84), LeftLeg = (84, 10, 96) }),
            (0.85f, new() { Right = (50, -8, 6), Left = (48, -10, 24), Wrist = 82, Lean = 40, RightLeg = (-4, 8, 80), LeftLeg = (80, 10, 92) }),
        ]),
        [68] = (12,
        [
            (0.3f,  new() { Right = (168, 10, 6), Left = (16, 36, 70), Wrist = 84, Lean = -14, RightLeg = (-10, 10, 10), LeftLeg = (10, 10, 10) }),
            (0.75f, new() { Right = (172, 6, 2), Left = (10, 44, 60), Wrist = 88, Lean = -18, RightLeg = (-10, 12, 10), LeftLeg = (10, 12, 10) }),
        ]),
        [71] = (10,
        [
            (0.35f, new() { Right = (70, 36, 110), Left = (86, 0, 40), Twist = 36, RightLeg = (-16, 8, 34), LeftLeg = (26, 6, 30) }),
            (0.6f,  new() { Right = (62, -6, 12), Left = (70, -16, 20), Wrist = 70, Twist = -30, Lean = 30, RightLeg = (-38, 6, 12), LeftLeg = (62, 4, 66) }),
            (0.8f,  new() { Right = (58, -6, 16), Left = (66, -16, 24), Wrist = 70, Twist = -26, Lean = 26, RightLeg = (-34, 6, 12), LeftLeg = (56, 4, 60) }),
        ]),
        [72] = (10,
        [
            (0.3f,  new() { Right = (10, 10, 112), Left = (56, -20, 70), Wrist = 50, Twist = 62, Lean = 10, RightLeg = (-4, 12, 60), LeftLeg = (44, 8, 62) }),
            (0.42f, new() { Right = (88, -10, 0), Left = (80, -20, 16), Wrist = 88, Twist = -40, Lean = 34, RightLeg = (-54, 6, 4), LeftLeg = (78, 4, 70) }),
            (0.75f, new() { Right = (86, -10, 2), Left = (78, -20, 18), Wrist = 86, Twist = -38, Lean = 32, RightLeg = (-52, 6, 4), LeftLeg = (74, 4, 68) }),
        ]),
        // Gladiators: a turn that ends in a stab, a crescent, a blow over the shoulder; storm and flames.
        [137] = (12,
        [
            (0.55f, new() { Right = (76, 56, 14), Left = (50, 40, 40), Wrist = 80, Twist = 30, RightLeg = (4, 14, 30), LeftLeg = (14, 14, 30), Turned = 360 }),
            (0.7f,  new() { Right = (88, -4, 2), Left = (-20, 30, 30), Wrist = 86, Twist = -34, Lean = 20, RightLeg = (-40, 6, 8), LeftLeg = (60, 4, 58), Turned = 360 }),
            (1,     new() { Turned = 360 }),
        ]),
        [138] = (10,
        [
            (0.35f, new() { Right = (92, 64, 40), Left = (60, 0, 60), Wrist = 40, Twist = 58, RightLeg = (-6, 12, 34), LeftLeg = (24, 8, 36) }),
            (0.6f,  new() { Right = (84, -44, 4), Left = (-10, 40, 30), Wrist = 84, Twist = -56, Lean = 14, RightLeg = (-34, 8, 14), LeftLeg = (48, 8, 50) }),
            (0.8f,  new() { Right = (78, -52, 10), Left = (-10, 40, 30), Wrist = 80, Twist = -60, Lean = 12, RightLeg = (-30, 8, 14), LeftLeg = (44, 8, 46) }),
        ]),
        [146] = (10,
        [
            (0.35f, new() { Right = (150, 40, 80), Left = (70, 10, 30), Twist = 46, Lean = -10, RightLeg = (-16, 8, 26), LeftLeg = (24, 6, 26) }),
            (0.6f,  new() { Right = (56, -30, 4), Left = (-30, 30, 20), Wrist = 70, Twist = -48, Lean = 26, RightLeg = (-36, 6, 10), LeftLeg = (54, 6, 56) }),
            (0.8f,  new() { Right = (40, -40, 10), Left = (-30, 30, 20), Wrist = 60, Twist = -50, Lean = 24, RightLeg = (-32, 6, 10), LeftLeg = (50, 6, 52) }),
        ]),
        [177] = (12,
        [
            (0.3f,  new() { Right = (100, 70, 20), Left = (100, 70, 20), Wrist = 80, Lean = -12, RightLeg = (-6, 14, 14), LeftLeg = (6, 14, 14) }),
            (0.55f, new() { Right = (172, 6, 4), Left = (172, 6, 10), Wrist = 88, Lean = -18, RightLeg = (-8, 12, 10), LeftLeg = (8, 12, 10), Jump = 8 }),
            (0.75f, new() { Right = (66, -4, 6), Left = (60, 0, 20), Wrist = 76, Lean = 28, RightLeg = (-24, 8, 30), LeftLeg = (46, 8, 56) }),
        ]),
        [184] = (14,
        [
            (0.35f, new() { Right = (172, 10, 4), Left = (160, 24, 20), Wrist = 88, Lean = -16, RightLeg = (-8, 14, 10), LeftLeg = (8, 14, 10), Jump = 10 }),
            (0.7f,  new() { Right = (166, 20, 4), Left = (150, 40, 20), Wrist = 88, Lean = -20, RightLeg = (-8, 16, 10), LeftLeg = (8, 16, 10), Turned = 360 }),
            (1,     new() { Turned = 360 }),
        ]),
        [185] = (14,
        [
            (0.25f, new() { Right = (160, 30, 50), Left = (40, 20, 50), Twist = 40, Lean = -8, LeftLeg = (18, 6, 24) }),
            (0.45f, new() { Right = (40, -30, 6), Left = (-10, 30, 40), Wrist = 66, Twist = -44, Lean = 24, RightLeg = (-28, 6, 12), LeftLeg = (46, 6, 48) }),
            (0.65f, new() { Right = (150, -10, 40), Left = (20, 30, 50), Wrist = 20, Twist = -20, Lean = -10, RightLeg = (-10, 6, 16), LeftLeg = (24, 6, 26), Jump = 10 }),
            (0.82f, new() { Right = (44, 10, 4), Left = (-20, 30, 30), Wrist = 70, Twist = 10, Lean = 34, RightLeg = (-34, 6, 24), LeftLeg = (58, 6, 62) }),
        ]),
        // Lords: a push of the sceptre, a call to friends, and a leap that shakes the ground; a rider shares that one, so it stays high.
        // The game shows the end of the call very slowly, so it is short.
        [81] = (10,
        [
            (0.35f, new() { Right = (30, 16, 116), Left = (74, 0, 20), Twist = 40, Lean = -6, RightLeg = (-12, 8, 28), LeftLeg = (18, 6, 22) }),
            (0.55f, new() { Right = (92, -6, 0), Left = (-24, 24, 40), Twist = -34, Lean = 14, RightLeg = (-32, 6, 8), LeftLeg = (44, 6, 46) }),
            (0.8f,  new() { Right = (90, -6, 2), Left = (-24, 24, 40), Twist = -32, Lean = 12, RightLeg = (-30, 6, 8), LeftLeg = (40, 6, 42) }),
        ]),
        [82] = (7,
        [
            (0.3f,  new() { Right = (60, 10, 100), Left = (60, 10, 100), Lean = 20, RightLeg = (10, 8, 30), LeftLeg = (16, 8, 30) }),
            (0.5f,  new() { Right = (150, 44, 10), Left = (150, 44, 10), Wrist = 70, Lean = -18, RightLeg = (-8, 12, 10), LeftLeg = (8, 12, 10) }),
            (0.85f, new() { Right = (154, 38, 8), Left = (154, 38, 8), Wrist = 74, Lean = -20, RightLeg = (-8, 12, 10), LeftLeg = (8, 12, 10) }),
        ]),
        [88] = (12,
        [
            (0.15f, new() { Right = (120, 16, 60), Left = (110, 16, 60), RightLeg = (40, 26, 60), LeftLeg = (40, 26, 60), Jump = 34 }),
            (0.45f, new() { Right = (166, 4, 30), Left = (160, 4, 40), Lean = -16, RightLeg = (54, 32, 64), LeftLeg = (54, 32, 64), Jump = 62 }),
            (0.7f,  new() { Right = (56, -4, 6), Left = (50, 0, 20), Wrist = 60, Lean = 34, RightLeg = (54, 32, 70), LeftLeg = (54, 32, 70), Jump = 30 }),
            (0.8f,  new() { Right = (44, -4, 6), Left = (40, 0, 20), Wrist = 60, Lean = 40, RightLeg = (60, 26, 100), LeftLeg = (60, 26, 100) }),
        ]),
        // Wizards: with the staff, with both hands, from the hip, a circle of ice, and fire out of the ground.
        [147] = (9,
        [
            (0.4f,  new() { Right = (60, 26, 110), Left = (40, 20, 60), Twist = 30, Lean = -8 }),
            (0.6f,  new() { Right = (94, -4, 4), Left = (-14, 26, 40), Twist = -24, Lean = 10, LeftLeg = (24, 6, 26), RightLeg = (-18, 6, 10) }),
            (0.8f,  new() { Right = (92, -4, 6), Left = (-14, 26, 40), Twist = -22, Lean = 8, LeftLeg = (22, 6, 24), RightLeg = (-16, 6, 10) }),
        ]),
        [148] = (9,
        [
            (0.4f,  new() { Right = (130, 20, 60), Left = (130, 20, 70), Lean = -14, Jump = 4 }),
            (0.6f,  new() { Right = (80, 4, 10), Left = (92, -4, 4), Twist = 16, Lean = 12, RightLeg = (24, 6, 26), LeftLeg = (-18, 6, 10) }),
            (0.8f,  new() { Right = (76, 4, 14), Left = (90, -4, 6), Twist = 14, Lean = 10, RightLeg = (22, 6, 24), LeftLeg = (-16, 6, 10) }),
        ]),
        [153] = (10,
        [
            (0.4f,  new() { Right = (0, 14, 100), Left = (50, -30, 90), Twist = 46, Lean = 8, RightLeg = (6, 10, 50), LeftLeg = (30, 10, 50) }),
            (0.6f,  new() { Right = (90, -10, 4), Left = (88, -12, 8), Twist = -8, Lean = 18, RightLeg = (-34, 6, 8), LeftLeg = (48, 6, 50) }),
            (0.85f, new() { Right = (90, -10, 4), Left = (88, -12, 8), Twist = -6, Lean = 16, RightLeg = (-32, 6, 8), LeftLeg = (46, 6, 48) }),
        ]),
        [154] = (12,
        [
            (0.3f,  new() { Right = (50, -20, 100), Left = (50, -20, 100), Lean = 14 }),
            (0.6f,  new() { Right = (90, 76, 4), Left = (90, 76, 4), Lean = -14, Jump = 10 }),
            (0.85f, new() { Right = (96, 70, 4), Left = (96, 70, 4), Lean = -12, Jump = 6 }),
        ]),
        [155] = (12,
        [
            (0.4f,  new() { Right = (166, 10, 20), Left = (166, 10, 20), Lean = -18, Jump = 6 }),
            (0.6f,  new() { Right = (50, 6, 4), Left = (50, 6, 4), Lean = 46, RightLeg = (10, 12, 96), LeftLeg = (80, 12, 100) }),
            (0.85f, new() { Right = (46, 10, 4), Left = (46, 10, 4), Lean = 44, RightLeg = (10, 12, 96), LeftLeg = (80, 12, 100) }),
        ]),
        // Summoners: a curse that is pointed at, lightning between the hands, an orb overhead, life drawn near, a call from below, rain.
        [157] = (11,
        [
            (0.4f,  new() { Right = (120, 36, 70), Left = (30, 40, 90), Twist = 24, Lean = -8 }),
            (0.65f, new() { Right = (86, -12, 0), Left = (20, 50, 100), Twist = -30, Lean = 8, LeftLeg = (16, 6, 18) }),
            (0.85f, new() { Right = (84, -12, 2), Left = (20, 50, 100), Twist = -28, Lean = 8, LeftLeg = (16, 6, 18) }),
        ]),
        [161] = (11,
        [
            (0.4f,  new() { Right = (66, -26, 80), Left = (66, -26, 80), Lean = 10, RightLeg = (4, 8, 20), LeftLeg = (10, 8, 20) }),
            (0.6f,  new() { Right = (92, 30, 4), Left = (92, 30, 4), Lean = -6, LeftLeg = (20, 6, 20), RightLeg = (-14, 6, 8) }),
            (0.85f, new() { Right = (92, 24, 4), Left = (92, 24, 4), Lean = -4, LeftLeg = (20, 6, 20), RightLeg = (-14, 6, 8) }),
        ]),
        [165] = (12,
        [
            (0.35f, new() { Right = (160, -6, 60), Left = (160, -6, 60), Lean = -14 }),
            (0.6f,  new() { Right = (166, 0, 40), Left = (166, 0, 40), Lean = -20, Jump = 8 }),
            (0.75f, new() { Right = (80, -6, 4), Left = (80, -6, 4), Lean = 22, LeftLeg = (34, 6, 36), RightLeg = (-24, 6, 10) }),
        ]),
        [169] = (12,
        [
            (0.3f,  new() { Right = (92, -4, 0), Left = (10, 30, 70), Twist = -30, Lean = 12, LeftLeg = (26, 6, 28), RightLeg = (-18, 6, 8) }),
            (0.8f,  new() { Right = (50, 6, 126), Left = (20, 40, 90), Twist = 26, Lean = -12, RightLeg = (-6, 8, 20) }),
        ]),
        [173] = (14,
        [
            (0.3f,  new() { Right = (44, 14, 6), Left = (44, 14, 6), Lean = 46, RightLeg = (6, 10, 92), LeftLeg = (84, 10, 96) }),
            (0.7f,  new() { Right = (150, 40, 8), Left = (150, 40, 8), Lean = -18, RightLeg = (-8, 10, 10), LeftLeg = (8, 10, 10) }),
            (0.85f, new() { Right = (156, 34, 8), Left = (156, 34, 8), Lean = -18, RightLeg = (-8, 10, 10), LeftLeg = (8, 10, 10) }),
        ]),
        [178] = (12,
        [
            (0.4f,  new() { Right = (52, -18, 100), Left = (52, -18, 100), Lean = 12 }),
            (0.75f, new() { Right = (70, 70, 20), Left = (70, 70, 20), Lean = -16, Jump = 8 }),
        ]),
        [186] = (12,
        [
            (0.45f, new() { Right = (168, 16, 8), Left = (168, 16, 8), Lean = -18 }),
            (0.75f, new() { Right = (56, 36, 6), Left = (56, 36, 6), Lean = 24, RightLeg = (-10, 8, 30), LeftLeg = (36, 8, 46) }),
        ]),
        [253] = (12,
        [
            (0.35f, new() { Right = (40, -14, 116), Left = (40, -14, 116), Lean = 18, RightLeg = (20, 8, 50), LeftLeg = (30, 8, 50) }),
            (0.75f, new() { Right = (110, 50, 16), Left = (110, 50, 16), Lean = -14 }),
        ]),
        // Fighters: a straight fist, a low kick, kicks in turns, a dark leap, a spinning kick, both palms; then fists and breath for themselves.
        [254] = (9,
        [
            (0.35f, new() { Right = (10, 10, 120), Left = (64, -6, 70), Twist = 40, RightLeg = (-10, 8, 34), LeftLeg = (24, 8, 34) }),
            (0.55f, new() { Right = (90, -6, 0), Left = (20, 6, 124), Twist = -44, Lean = 14, RightLeg = (-34, 6, 8), LeftLeg = (46, 6, 48) }),
            (0.75f, new() { Right = (86, -6, 6), Left = (20, 6, 124), Twist = -40, Lean = 12, RightLeg = (-32, 6, 8), LeftLeg = (42, 6, 44) }),
        ]),
        [255] = (10,
        [
            (0.35f, new() { Right = (50, 20, 90), Left = (50, 10, 100), Twist = 30, Lean = 16, RightLeg = (-10, 10, 70), LeftLeg = (60, 8, 100) }),
            (0.6f,  new() { Right = (10, 50, 40), Left = (60, 10, 90), Twist = -20, Lean = -10, RightLeg = (56, -8, 4), LeftLeg = (62, 14, 104), Turned = 30 }),
            (0.75f, new() { Right = (10, 50, 40), Left = (60, 10, 90), Twist = -24, Lean = -8, RightLeg = (54, -16, 6), LeftLeg = (60, 14, 102), Turned = 50 }),
        ]),
        [256] = (14,
        [
            (0.15f, new() { Right = (50, 16, 100), Left = (56, 10, 100), Lean = -6, RightLeg = (80, 4, 100) }),
            (0.3f,  new() { Right = (20, 40, 60), Left = (56, 10, 100), Lean = -24, RightLeg = (98, 4, 2), LeftLeg = (-6, 6, 8) }),
            (0.5f,  new() { Right = (56, 10, 100), Left = (50, 16, 100), Lean = -4, RightLeg = (20, 4, 40), LeftLeg = (50, 4, 90) }),
            (0.65f, new() { Right = (56, 10, 100), Left = (20, 40, 60), Lean = -26, RightLeg = (-6, 6, 8), LeftLeg = (104, 4, 2), Jump = 12 }),
            (0.8f,  new() { Right = (50, 10, 100), Left = (40, 20, 90), Lean = -8, LeftLeg = (70, 4, 90) }),
        ]),
        [257] = (12,
        [
            (0.25f, new() { Right = (-30, 20, 30), Left = (-30, 20, 30), Lean = 34, RightLeg = (54, 8, 100), LeftLeg = (60, 8, 100) }),
            (0.5f,  new() { Right = (-40, 40, 10), Left = (-40, 40, 10), Lean = 40, RightLeg = (-10, 6, 80), LeftLeg = (70, 6, 100), Jump = 60 }),
            (0.75f, new() { Right = (84, -10, 4), Left = (-30, 30, 20), Twist = -40, Lean = 34, RightLeg = (-30, 8, 40), LeftLeg = (76, 8, 86) }),
        ]),
        [259] = (10,
        [
            (0.15f, new() { Right = (50, 10, 100), Left = (50, 10, 100), Twist = 30, RightLeg = (30, 6, 70), LeftLeg = (10, 6, 30), Turned = 90 }),
            (0.4f,  new() { Right = (20, 60, 40), Left = (40, 40, 60), Lean = -24, RightLeg = (94, 20, 2), LeftLeg = (-4, 6, 14), Turned = 260, Jump = 14 }),
            (0.65f, new() { Right = (30, 50, 60), Left = (40, 30, 80), Lean = -14, RightLeg = (70, 16, 40), LeftLeg = (0, 6, 20), Turned = 360 }),
            (1,     new() { Turned = 360 }),
        ]),
        [260] = (12,
        [
            (0.45f, new() { Right = (-6, 10, 110), Left = (40, -30, 100), Twist = 50, Lean = 12, RightLeg = (10, 14, 74), LeftLeg = (46, 10, 76) }),
            (0.6f,  new() { Right = (92, -2, 0), Left = (92, -2, 0), Lean = 22, RightLeg = (-46, 6, 4), LeftLeg = (64, 6, 62) }),
            (0.85f, new() { Right = (90, -2, 4), Left = (90, -2, 4), Lean = 20, RightLeg = (-44, 6, 4), LeftLeg = (60, 6, 58) }),
        ]),
        [262] = (12,
        [
            (0.35f, new() { Right = (56, -34, 90), Left = (56, -34, 90), Lean = 18, RightLeg = (16, 10, 40), LeftLeg = (22, 10, 40) }),
            (0.65f, new() { Right = (-10, 36, 70), Left = (-10, 36, 70), Lean = -16, RightLeg = (0, 18, 20), LeftLeg = (6, 18, 20) }),
            (0.85f, new() { Right = (-6, 34, 76), Left = (-6, 34, 76), Lean = -14, RightLeg = (0, 18, 20), LeftLeg = (6, 18, 20) }),
        ]),
        [263] = (14,
        [
            (0.3f,  new() { Right = (80, 76, 10), Left = (80, 76, 10), Lean = -8, RightLeg = (4, 16, 16), LeftLeg = (8, 16, 16) }),
            (0.55f, new() { Right = (164, 4, 40), Left = (164, 4, 40), Lean = -14 }),
            (0.8f,  new() { Right = (40, -4, 96), Left = (40, -4, 96), Lean = 6, RightLeg = (10, 16, 36), LeftLeg = (16, 16, 36) }),
        ]),
    };

    /// <summary>Null for other motions.</summary>
    public static List<Pose>? Find(int number) => all.TryGetValue(number, out var move) ? Motions.Once(move.Frames, t => At(move.Keys, t).Pose) : null;

    /// <summary>
    /// Expects the keys in rising order, the first above 0 and none above 1. A first key at 0 would
    /// make the first frame divide 0 by 0, which gives NaN instead of an error. Two keys at the
    /// same time do no such harm: the earlier one answers up to that moment, and the later one only
    /// becomes the start of the next stretch, which shows as a sudden change of stance.
    /// </summary>
    static Stance At((float At, Stance Stance)[] keys, float t)
    {
        // The stance that the current stretch starts from and the time at which it starts. Both
        // move on together, since the share below is measured from that time; a new stance with an
        // old time would start its blend partway through.
        var (from, since) = (ready, 0f);
        // Walks through the keys until one lies at or after t. An example is move 61, whose ten
        // frames stand at i / 9: frame 4 has t = 0.444, passes the key at 0.35 and stops at the
        // one at 0.6. Its share is 0.094 / 0.25 = 0.38, which Ease lowers to 0.32, so the blade
        // has come about a third of the way down.
        foreach (var (at, stance) in keys)
        {
            // The equal sign is needed for moves with a key at 1. Their last frame has t = 1
            // exactly and is answered here with a share of 1; with a plain less-than it would fall
            // through to the line after the loop and divide 0 by 0. Frames seldom hit a key's time
            // exactly: in move 61 the key at 0.35 falls between frame 3 (0.333) and frame 4
            // (0.444), so the clip comes close to that stance without quite showing it. More
            // frames bring it nearer.
            if (t <= at)
                return Stance.Between(from, stance, Ease((t - since) / (at - since)));
            (from, since) = (stance, at);
        }
        // Reached only after the last key, for the way back to the usual stance. In move 61 that
        // takes from 0.8 to 1: frame 8 has a share of 0.44, eased to 0.42, and frame 9 has
        // arrived. A full turn must not go this way, because the blend would spin the figure
        // backwards from 360. That is why moves such as 64 and 137 end with a key at 1 that keeps
        // the turn and leaves everything else as usual. Move 255 turns by only 50 and does swing
        // back here.
        return Stance.Between(from, ready, Ease((t - since) / (1 - since)));
    }

    /// <summary>
    /// Starts and ends without speed: 0.25 becomes 0.16, 0.5 stays and 0.75 becomes 0.84. The body
    /// therefore comes to rest for a moment at every key, and two keys that are nearly alike, such
    /// as those at 0.6 and 0.8 in move 61, read as a blow that is held. Nothing is clamped here; a
    /// share outside 0 to 1 would bend the wrong way (1.5 gives 0), so the order of the keys is
    /// what keeps it in range.
    /// </summary>
    static float Ease(float share) => share * share * (3 - 2 * share);
}
