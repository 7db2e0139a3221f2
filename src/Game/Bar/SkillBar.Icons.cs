using Orvane.Engine;

namespace Orvane;

// Skills have their pictures in five sheets, in cells of 20 x 28 pixels.
partial class SkillBar
{
    const int ICON_WIDE = 20, ICON_HIGH = 28, FIRST_MASTER = 300, MASTER_COLUMNS = 25, BUFF_USE = 4;

    /// <summary>The small picture of a skill, stretched over the rectangle. Without a skill there is none.</summary>
    public static void DrawSkillIcon(Rect area, int skill)
    {
        if (!Gui.Event.IsRepaint || skill < 1)
            return;
        var (sheet, x, y) = SkillIconCell(skill);
        if (ClassicBar.Picture(sheet) is { } picture)
            Gui.PicturePart(area, picture, ClassicBar.PixelsOf(picture, x, y, ICON_WIDE, ICON_HIGH));
    }

    /// <summary>The sheet of a skill's picture, and where the cell begins in pixels from its upper left.</summary>
    internal static (string Sheet, int X, int Y) SkillIconCell(int skill)
    {
        // Some look like the skill from which they come.
        skill = skill switch { 79 => 61, 210 => 16, 211 => 7, 212 => 6, 213 => 26, _ => skill };
        int icon = RynGameData.SkillIconNumber(skill);
        return skill switch
        {
            >= FIRST_MASTER => Cell("new_Master_Icon.jpg", icon % MASTER_COLUMNS, icon / MASTER_COLUMNS),
            76 => Cell("newui_command.jpg", 4, 0),
            >= 120 and <= 124 => Cell("newui_command.jpg", skill - 120, 0),
            >= 214 and <= 217 => Second(skill - 214, 3),
            218 => Second(10, 3),
            219 or 220 => Second(skill - 215, 3),
            221 or 222 => Second(skill - 213, 3),
            223 or 224 => Second(skill - 217, 3),
            225 => Second(11, 3),
            230 => Second(2, 3),
            >= 232 and <= 234 => Second(skill - 225, 2),
            >= 235 and <= 238 => Second(skill - 235, 8),
            _ when RynGameData.SkillUseType(skill) == BUFF_USE => Second(icon % 12, 4 + icon / 12),
            >= 260 => Cell("newui_skill3.jpg", (skill - 260) % 12, (skill - 260) / 12),
            >= 57 => Second((skill - 57) % 8, (skill - 57) / 8),
            _ => Cell("newui_skill.jpg", (skill - 1) % 8, (skill - 1) / 8),
        };

        static (string, int, int) Second(int column, int row) => Cell("newui_skill2.jpg", column, row);
        static (string, int, int) Cell(string sheet, int column, int row) => (sheet, column * ICON_WIDE, row * ICON_HIGH);
    }
}
