/*
 * Holds one shared Sheet for each picture and way of blending, so that effects name a field
 * instead of opening the file themselves. Blend, cells and folder belong to the sheet, not to the
 * drawing call: a change here reaches every effect that uses the field, and a picture needed in
 * two blends has two fields. The fields are filled from top to bottom when the class is first
 * used, so one that refers to another must stand below it. File names stand as the files are
 * spelled, even where that looks wrong.
 */
namespace Orvane;

/// <summary>The pictures that several effects share. Look for the file's name; what only one effect uses is a sheet of its own.</summary>
static class Sheets
{
    // Glows.
    public static readonly Sheet Light = new("flare01.jpg");
    /// <summary>
    /// The same picture as Light, but darkening. Tinge wants such a pair: it draws the dark sheet
    /// in grey by the strength, then the light one in the colour, and draws nothing unless both are
    /// there. Change the picture of one and the other must follow, or the two shapes no longer
    /// cover each other.
    /// </summary>
    public static readonly Sheet LightDark = new("flare01.jpg", SheetBlend.Darken);
    public static readonly Sheet LightRed = new("flare01_red.jpg");
    public static readonly Sheet Glow = new("flare02.jpg");
    public static readonly Sheet Flare = new("Flare.jpg");
    public static readonly Sheet FlareBlue = new("flareBlue.jpg");
    public static readonly Sheet FlareRed = new("flareRed.jpg");
    public static readonly Sheet Flash = new("Flashing.jpg");
    public static readonly Sheet Energy = new("energy01.jpg");
    public static readonly Sheet Ball = new("PoundingBall.jpg");
    public static readonly Sheet Pins = new("pin_lights.jpg");
    public static readonly Sheet Marks = new("lightmarks.jpg");

    // Stars, sparks and hits.
    public static readonly Sheet Spark1 = new("Spark01.jpg");
    public static readonly Sheet Spark2 = new("Spark02.jpg");
    public static readonly Sheet Spark3 = new("Spark03.jpg");
    public static readonly Sheet Shiny1 = new("Shiny01.jpg");
    public static readonly Sheet Shiny2 = new("Shiny02.jpg");
    public static readonly Sheet Shiny3 = new("Shiny03.jpg");
    public static readonly Sheet Shiny4 = new("shiny04.jpg");
    public static readonly Sheet Shiny5 = new("shiny05.jpg");
    public static readonly Sheet Thunder = new("Thunder01.jpg");
    public static readonly Sheet Lightning = new("lightning2.jpg");
    /// <summary>
    /// Variants to pick from by index, 0 to 2. The readonly guards only the array, not its
    /// elements: writing to one would change it for every effect.
    /// </summary>
    public static readonly Sheet[] Mega = [new("lighting_mega01.jpg"), new("lighting_mega02.jpg"), new("lighting_mega03.jpg")];
    public static readonly Sheet Hit = new("Damage2.jpg");
    public static readonly Sheet HitPale = new("damage01mono.jpg");
    public static readonly Sheet Bump = new("sbumb.jpg");
    /// <summary>
    /// The folder is given where a picture does not lie in the one that Sheet takes by default;
    /// without it the name would be looked up in the wrong place.
    /// </summary>
    public static readonly Sheet Impact = new("Impack03.jpg", folder: "Object9");

    // Rings and waves.
    public static readonly Sheet Ring = new("ring.jpg");
    public static readonly Sheet Shockwave = new("Shockwave.jpg");
    public static readonly Sheet Burst = new("NSkill.jpg");

    // Smoke and clouds.
    public static readonly Sheet Smoke = new("smoke01.jpg");
    /// <summary>
    /// The dark twin of Smoke, for soot rather than haze: the ghosts of GhostNova trail it. Keep
    /// Smoke itself above Mist, which takes it as its Otherwise; moved below, Smoke would still be
    /// null when Mist is made.
    /// </summary>
    public static readonly Sheet SmokeDark = new("smoke01.jpg", SheetBlend.Darken);
    /// <summary>For what lies there alone or in a few layers: much brighter than smoke, of which a dozen puffs lie on each other.</summary>
    public static readonly Sheet Mist = new("mist01.jpg") { Side = 64, Otherwise = Smoke };
    /// <summary>
    /// A TGA can carry an alpha channel, which a JPEG cannot, and that is what blending by alpha
    /// needs. A JPEG in its place would have no transparent parts.
    /// </summary>
    public static readonly Sheet GroundSmoke = new("ground_smoke.tga", SheetBlend.Alpha);
    public static readonly Sheet Clouds = new("clouds.jpg");
    public static readonly Sheet Clouds2 = new("clouds2.jpg");

    // Flames.
    public static readonly Sheet Fire = new("Fire01.jpg") { Cells = SheetCells.Four };
    public static readonly Sheet Fire2 = new("Fire02.jpg");
    public static readonly Sheet Flame = new("Flame01.jpg");
    public static readonly Sheet Blaze = new("fantaF.jpg");
    public static readonly Sheet BlazeBack = new("fantaB.jpg");
    public static readonly Sheet[] Wisps = [new("firehik01.jpg"), new("firehik02.jpg"), new("firehik03.jpg")];
    public static readonly Sheet[] WispsPale = [new("firehik_mono01.jpg"), new("firehik_mono02.jpg"), new("firehik_mono03.jpg")];
    public static readonly Sheet Lava = new("Lava.jpg");

    // Pictures that run through cells.
    public static readonly Sheet Explosion = new("Explotion01.jpg") { Cells = SheetCells.Sixteen };
    /// <summary>
    /// Cells has to match how the picture is divided, here nine frames and in Explosion sixteen; a
    /// wrong count would cut across the frames.
    /// </summary>
    public static readonly Sheet Drop = new("drop01.jpg", folder: "Object8") { Cells = SheetCells.Nine };
    /// <summary>
    /// Here each frame is a file of its own instead of a cell. The order is that of the file
    /// numbers, shifted by one: index 0 is 0001 and the last, index 6, is 0007.
    /// </summary>
    public static readonly Sheet[] Crackers =
    [
        new("firecracker0001.jpg"), new("firecracker0002.jpg"), new("firecracker0003.jpg"), new("firecracker0004.jpg"),
        new("firecracker0005.jpg"), new("firecracker0006.jpg"), new("firecracker0007.jpg"),
    ];

    // Streaks, for ribbons.
    public static readonly Sheet EnergyStreak = new("JointEnergy01.jpg");
    public static readonly Sheet LaserStreak = new("JointLaser01.jpg");
    public static readonly Sheet SpiritStreak = new("JointSpirit01.jpg");
    public static readonly Sheet ThunderStreak = new("JointThunder01.jpg");
    public static readonly Sheet BlurRed = new("motion_blur_r.jpg");
    public static readonly Sheet BlurPale = new("motion_mono.jpg");
    public static readonly Sheet Sword = new("SwordEff.jpg");
    public static readonly Sheet SwordPale = new("SwordEff_mono.jpg");
    public static readonly Sheet Ghost = new("gostmark01.jpg");
    /// <summary>
    /// GhostNova opens this same file again with a darkening blend for its ghosts, so a change made
    /// here does not reach them.
    /// </summary>
    public static readonly Sheet GhostLines = new("2line_gost.jpg", folder: "Skill");
    public static readonly Sheet GroundWind = new("ground_wind.jpg");

    // What lies on the ground.
    public static readonly Sheet MagicCircle = new("Magic_Circle1.jpg");
    public static readonly Sheet MagicGround1 = new("Magic_Ground1.jpg");
    public static readonly Sheet MagicGround2 = new("Magic_Ground2.jpg");
    public static readonly Sheet Rune = new("mzine_typer2.jpg") { Side = 64 };
    public static readonly Sheet Sigil = new("gmmzine.jpg", folder: "Skill");
    public static readonly Sheet Crack = new("cra_04.jpg");
    public static readonly Sheet Twilight = new("twlighthik01.jpg", folder: "Skill");

    // Water and feathers.
    public static readonly Sheet Water1 = new("waterFall1.jpg");
    public static readonly Sheet Water2 = new("waterFall2.jpg");
    public static readonly Sheet Water3 = new("waterFall3.jpg");
    public static readonly Sheet Water5 = new("WATERFALL5.jpg");
    public static readonly Sheet Feather = new("wing_hetachi2.jpg", folder: "Skill");

    // Painted by the program.
    public static readonly Sheet MarkShade = new("mark_shade", Orvane.MarkShade.Paint, SheetBlend.Limit);
    /// <summary>
    /// Paint is handed over as a method, not called here. It makes deep parts of the print bright,
    /// and the darkening blend turns that brightness into shadow; with an adding blend the print
    /// would glow. The class needs its namespace in front, since the bare name means this field.
    /// </summary>
    public static readonly Sheet SnowStep = new("winter_step", Orvane.SnowStep.Paint, SheetBlend.Darken);
}
