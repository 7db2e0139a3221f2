/*
 * Builds the sheets of skill pictures, each a grid of cells of 20 by 28 pixels. Make first
 * collects icons by sheet name, placing ordinary skills with Cell and master skills by their icon
 * number. Only then does it draw, since a sheet is painted in one go from its finished list. The
 * sheet of skills not yet learned has no list of its own and repeats the master sheet in pale
 * colours. The icons are data in rows and masters, and Draw turns each into a picture.
 */
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>What a skill's small picture shows: a sign in a colour, perhaps turned, or several of them.</summary>
readonly record struct SkillIcon(int Skill, Action<SKCanvas, SKColor> Sign, SKColor Colour, float Turn = 0, int Count = 1);

/// <summary>Puts the pictures of all skills into the sheets and cells where the game looks for them.</summary>
static partial class SkillIcons
{
    /// <summary>
    /// A cell in pixels: sheets go straight to Picture.Draw, without the doubling of Sprite.
    /// MASTERS is the first number treated as a master skill. 25 columns take 500 of the master
    /// sheet's 512 pixels.
    /// </summary>
    const int WIDE = 20, HIGH = 28, MASTERS = 300, MASTER_COLUMNS = 25;

    /// <summary>
    /// These must stay above rows and masters in this same file. Static fields are set in the order
    /// of the text, and an array built earlier would copy empty colours.
    /// </summary>
    static readonly SKColor
        fire = new(255, 136, 40), ember = new(224, 54, 30), frost = new(130, 214, 255), sky = new(84, 146, 255), storm = new(250, 232, 120),
        venom = new(130, 214, 70), leaf = new(90, 200, 120), blood = new(236, 60, 76), rose = new(255, 140, 170), steel = new(206, 214, 230),
        gold = new(255, 204, 92), earth = new(196, 144, 92), violet = new(178, 110, 250), ghost = new(190, 200, 255);

    /// <summary>
    /// Order matters when a number occurs twice: the master lookup takes the first entry, while on
    /// the sheet the later one is drawn on top. A number without an entry leaves its cell bare.
    /// </summary>
    static readonly SkillIcon[] rows =
    [
        // Magic.
        new(1, Skull, venom), new(2, Rock, earth, Count: 3), new(3, Bolt, storm), new(4, Comet, fire), new(5, Flame, ember), new(6, Portal, violet),
        new(7, Snow, frost), new(8, Whirl, ghost), new(9, Skull, sky), new(10, Portal, fire), new(11, Wave, sky), new(12, Beam, sky),
        new(13, Comet, ember), new(14, Snow, ghost, 30), new(15, Portal, leaf, Count: 2), new(16, Shield, sky), new(17, Star, storm),
        new(38, Drop, venom), new(39, Snow, frost, Count: 3), new(40, Star, ghost), new(58, Star, gold, 36), new(233, Book, violet),
        new(234, Heart, gold), new(237, Bolt, sky, Count: 2), new(238, Skull, violet),

        // Blades.
        new(18, Shield, steel), new(19, Blade, steel, 180), new(20, Blade, steel, 90), new(21, Blade, steel, 20), new(22, Whirl, steel),
        new(23, Blade, steel, 45), new(41, Blade, gold, 0, 4), new(42, Crack, earth), new(43, Spear, blood, 30), new(44, Crescent, gold),
        new(47, Spear, steel, 90), new(48, Heart, blood), new(55, Blade, fire, 45, 2), new(56, Wave, gold), new(57, Whirl, gold),
        new(59, Blade, ember, 45, 3), new(232, Blade, sky, 180, 3), new(236, Blade, ember, 20), new(269, Crescent, sky),

        // Bows, blessings and creatures.
        new(24, Arrow, leaf, 0, 3), new(26, Heart, leaf), new(27, Shield, leaf), new(28, Blade, leaf), new(30, Paw, leaf), new(31, Paw, steel),
        new(32, Paw, violet), new(33, Paw, earth), new(34, Paw, blood), new(35, Rock, steel), new(36, Claw, ember), new(45, Spear, leaf, 20, 3),
        new(46, Arrow, storm, 150), new(51, Arrow, frost, 45), new(52, Arrow, gold, 45), new(77, Arrow, ghost, 0, 2), new(235, Arrow, fire, 0, 5),

        // Lords and their animals.
        new(60, Wave, violet), new(61, Flame, fire), new(62, Hoof, earth), new(63, Horn, gold), new(64, Star, blood), new(65, Bolt, violet),
        new(66, Wave, violet, 0, 2), new(67, Star, gold, 0, 3), new(68, Eye, gold), new(69, Drop, sky), new(70, Eye, ghost), new(76, Bolt, storm, 0, 3),
        new(78, Flame, ember, 0, 3), new(120, Wing, steel), new(121, Wing, blood), new(122, Wing, gold), new(123, Wing, sky),

        // Curses and calls.
        new(214, Heart, violet), new(215, Bolt, frost, 0, 2), new(216, Bolt, sky, 30), new(217, Thorns, leaf), new(218, Skull, blood), new(219, Crescent, ghost, 60),
        new(220, Eye, violet), new(221, Blade, venom, 180), new(222, Crack, steel), new(223, Claw, fire), new(224, Skull, ghost), new(225, Fist, earth),
        new(230, Comet, fire, 0, 3),

        // Fists.
        new(260, Fist, gold), new(261, Foot, earth), new(262, Foot, gold, 0, 2), new(263, Foot, violet), new(264, Claw, blood), new(265, Whirl, leaf),
        new(266, Fist, blood), new(267, Heart, rose), new(268, Shield, gold), new(270, Flame, fire, 0, 2),
    ];

    /// <summary>Master skills of their own; the others show the skill that they improve.</summary>
    static readonly SkillIcon[] masters = [new(300, Shield, steel), new(301, Shield, gold), new(304, Heart, blood), new(305, Drop, leaf)];

    public static void Make(AssetFolder assets)
    {
        var sheets = new Dictionary<string, List<(int Left, int Top, SkillIcon Icon, bool IsMaster)>>();
        // Cell turns the number into pixels. Skill 23 goes to column 22 % 8 = 6 and row 22 / 8 = 2
        // of the first sheet, so to 120, 56. Its special numbers must come before the broad
        // ranges, as the first matching arm wins.
        foreach (var icon in rows)
            Put(Cell(icon.Skill), icon, isMaster: false);
        foreach (var skill in SkillTable.All.Where(skill => skill.Number >= MASTERS))
        {
            // Follows the required skills down to the first number below 300, the ordinary skill
            // that this one builds on. Each master skill on the way must be in the table, or First
            // throws, and the chain must not lead back to itself.
            int root = skill.Needs;
            while (root >= MASTERS)
                root = SkillTable.All.First(one => one.Number == root).Needs;
            // Entries in rows are searched first, so a picture for the root wins over one in
            // masters for the skill's own number.
            var icon = rows.Concat(masters).FirstOrDefault(one => one.Skill == skill.Number || one.Skill == root);
            // Icon number 27 stands in column 2 of row 1, at 40, 28. The sheet has room for 18
            // full rows, so for numbers up to 449.
            int number = skill.IconNumber;
            // SkillIcon is a struct, so a failed search gives an empty value, not null, and its
            // missing Sign reveals it. The star takes its place; the empty value also has Count 0
            // and would draw nothing.
            Put(("new_Master_Icon.jpg", number % MASTER_COLUMNS * WIDE, number / MASTER_COLUMNS * HIGH), icon.Sign == null ? new(0, Star, gold) : icon, isMaster: true);
        }

        // Sizes are whole cells here: 8 by 7, 12 by 9, 12 by 4 and 5 by 1. A cell beyond them
        // would fall outside the picture.
        Sheet("newui_skill.jpg", 160, 196, 1);
        Sheet("newui_skill2.jpg", 240, 252, 1);
        Sheet("newui_skill3.jpg", 240, 112, 1);
        Sheet("newui_command.jpg", 100, 28, 1);
        Sheet("new_Master_Icon.jpg", 512, 512, 1);
        // What is not yet learned.
        Sheet("new_Master_non_Icon.jpg", 512, 512, 0.15f, "new_Master_Icon.jpg");

        void Put((string Sheet, int Left, int Top) cell, SkillIcon icon, bool isMaster)
        {
            // The new list goes into the dictionary and into icons at once, so the Add below
            // reaches it in both cases.
            if (!sheets.TryGetValue(cell.Sheet, out var icons))
                sheets.Add(cell.Sheet, icons = []);
            icons.Add((cell.Left, cell.Top, icon, isMaster));
        }

        // Reads the list under source when one is given, else under its own name. A name that
        // nothing was put under throws, so the calls to Put have to come first.
        void Sheet(string name, int width, int height, float saturation, string? source = null) => InterfaceArt.Save(assets, name, Picture.Draw(width, height, canvas =>
        {
            canvas.Clear(new(14, 15, 22));
            foreach (var (left, top, icon, isMaster) in sheets[source ?? name])
            {
                canvas.Save();
                canvas.Translate(left, top);
                // Keeps turned signs and shadows from spilling into the neighbouring cells;
                // Restore lifts the clip along with the shift.
                canvas.ClipRect(new(0, 0, WIDE, HIGH));
                // The icon is copied with its new colour, so the stored one stays bright for other
                // sheets. Only master skills get a frame colour.
                Draw(canvas, icon with { Colour = Pale(icon.Colour, saturation) }, isMaster ? Pale(gold, saturation) : null);
                canvas.Restore();
            }
        }));
    }

    /// <summary>Where the game cuts out the picture of a skill.</summary>
    static (string Sheet, int Left, int Top) Cell(int skill) => skill switch
    {
        76 => ("newui_command.jpg", 4 * WIDE, 0),
        >= 120 and <= 124 => ("newui_command.jpg", (skill - 120) * WIDE, 0),
        >= 214 and <= 217 => Second(skill - 214, 3),
        218 => Second(10, 3),
        219 or 220 => Second(skill - 215, 3),
        221 or 222 => Second(skill - 213, 3),
        223 or 224 => Second(skill - 217, 3),
        225 => Second(11, 3),
        230 => Second(2, 3),
        >= 232 and <= 234 => Second(skill - 225, 2),
        >= 235 and <= 238 => Second(skill - 235, 8),
        >= 260 => ("newui_skill3.jpg", (skill - 260) % 12 * WIDE, (skill - 260) / 12 * HIGH),
        >= 57 => Second((skill - 57) % 8, (skill - 57) / 8),
        _ => ("newui_skill.jpg", (skill - 1) % 8 * WIDE, (skill - 1) / 8 * HIGH),
    };

    /// <summary>
    /// Column and row count from 0; the sheet is 240 wide, so columns run to 11.
    /// </summary>
    static (string Sheet, int Left, int Top) Second(int column, int row) => ("newui_skill2.jpg", column * WIDE, row * HIGH);

    /// <summary>
    /// With saturation 1 the colour stays as it is. Anything less also dims it to 60 percent: gold,
    /// at about 64 percent saturation and full brightness, becomes a greyish tone of about 10 and
    /// 60 percent.
    /// </summary>
    static SKColor Pale(SKColor colour, float saturation)
    {
        colour.ToHsv(out float hue, out float strength, out float light);
        return SKColor.FromHsv(hue, strength * saturation, saturation < 1 ? light * 0.6f : light);
    }
}
