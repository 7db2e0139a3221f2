/*
 * Keeps the layout settings of the on-screen controls: bar, right column, touch buttons, pickup
 * button, health of targets aside, portrait and joystick. ReadHud fills them all in one pass,
 * taking some from the section itself and the rest from its named parts. The values are
 * independent of each other except the bar's left edge, which is corrected after its width is
 * known. Before ReadHud has run they are 0 or false.
 */
namespace Orvane;

// Sizes that end in Dp are density-independent pixels, those that end in Pct parts of the screen between 0 and 1.
partial class UiConfig
{
    /// <summary>
    /// Set before BarXPct is corrected, as the room left for the bar depends on it.
    /// </summary>
    public static float BarWidthPct { get; private set; }
    public static float BarXPct { get; private set; }
    public static float BarHeightScale { get; private set; }
    public static float NumFontDp { get; private set; }
    public static float NumFontMinDp { get; private set; }
    public static float MinTouchDp { get; private set; }

    public static float WindowScale { get; private set; }

    public static float ColWidth { get; private set; }
    public static float ColHeight { get; private set; }
    public static float ColGap { get; private set; }
    public static float ColFont { get; private set; }
    public static float ColTopPct { get; private set; }

    public static float TouchScale { get; private set; }
    public static bool HudClock { get; private set; }
    public static bool HudMobile { get; private set; }
    public static float HudScale { get; private set; }
    public static float HudAlpha { get; private set; }
    /// <summary>
    /// A number and not a switch, like HudSkills: 1 is the default and 0.4 the lowest value, so 0
    /// is outside the range.
    /// </summary>
    public static float HudButtons { get; private set; }
    public static float HudSkills { get; private set; }

    public static float PickupSize { get; private set; }
    public static float PickupDx { get; private set; }
    public static float PickupDy { get; private set; }
    public static bool PickupShow { get; private set; }
    /// <summary>
    /// Read from "hold", while PickupHoldMode comes from "holdMode". The two have opposite
    /// defaults, false and true.
    /// </summary>
    public static bool PickupHold { get; private set; }
    public static bool PickupHoldMode { get; private set; }

    public static bool BarsMonsters { get; private set; }
    public static bool BarsTarget { get; private set; }
    public static float BarsScale { get; private set; }

    public static float PortraitDist { get; private set; }
    public static float PortraitUp { get; private set; }
    public static float PortraitFov { get; private set; }
    public static float PortraitSize { get; private set; }
    public static float PortraitFps { get; private set; }
    public static float PortraitNear { get; private set; }
    public static bool PortraitEquip { get; private set; }

    public static float StickRadius { get; private set; }
    public static float StickX { get; private set; }
    public static float StickY { get; private set; }
    /// <summary>
    /// A second height beside StickY, with its own key and default, 100 against 115. Changing one
    /// leaves the other as it is.
    /// </summary>
    public static float StickYOverBar { get; private set; }

    public static float AtkRadius { get; private set; }
    public static float AtkDx { get; private set; }
    public static float AtkDy { get; private set; }

    public static float SkillRadius { get; private set; }
    public static float SkillDx { get; private set; }
    public static float SkillDy { get; private set; }

    static void ReadHud(Section hud)
    {
        var bar = hud.Part("bar");
        // After the key come the default, the lowest and the highest value. A default changed here
        // should stay within the two bounds.
        BarWidthPct = bar.Number("widthPct", 0.55f, 0.25f, 1);
        BarXPct = bar.Number("xPct", 0.2f, 0, 0.75f);
        BarHeightScale = bar.Number("heightScale", 1, 0.5f, 2);
        NumFontDp = bar.Number("numFontDp", 9, 5, 20);
        NumFontMinDp = bar.Number("numFontMinDp", 6.5f, 4, 20);
        MinTouchDp = bar.Number("minTouchDp", 40, 20, 80);
        // Keeps the bar's right end on the screen. With a width of 0.55, an x of 0.75 becomes
        // 0.45; the default 0.2 stays, as 0.2 + 0.55 is below 1. Both values must have been read
        // before this step.
        BarXPct = Math.Min(BarXPct, 1 - BarWidthPct);

        // Read from the section itself, so "windowScale" belongs beside "bar" and not inside it.
        WindowScale = hud.Number("windowScale", 1, 0.5f, 2);

        var rightColumn = hud.Part("rightColumn");
        ColWidth = rightColumn.Number("width", 46, 20, 120);
        ColHeight = rightColumn.Number("height", 15, 8, 60);
        ColGap = rightColumn.Number("gap", 1.5f, 0, 20);
        ColFont = rightColumn.Number("fontSize", 7, 3, 30);
        ColTopPct = rightColumn.Number("topPct", 0.42f, 0, 0.9f);

        TouchScale = hud.Number("touchScale", 1, 0.5f, 2);
        HudClock = hud.Is("clock", true);
        HudMobile = hud.Is("mobile", true);
        // This "scale" stands in the section itself. The one in the "bars" part is another
        // setting, with 3 instead of 2 as its upper bound.
        HudScale = hud.Number("scale", 1, 0.5f, 2);
        HudAlpha = hud.Number("alpha", 0.6f, 0, 1);
        HudButtons = hud.Number("buttons", 1, 0.4f, 2);
        HudSkills = hud.Number("skills", 1, 0.4f, 2);

        var pickup = hud.Part("pickup");
        PickupSize = pickup.Number("size", 1.15f, 0.5f, 3);
        // Both offsets may be negative and are 0 by default, so the button can be moved either way
        // from its usual place.
        PickupDx = pickup.Number("dx", 0, -600, 600);
        PickupDy = pickup.Number("dy", 0, -600, 600);
        PickupShow = pickup.Is("show", true);
        PickupHold = pickup.Is("hold", false);
        PickupHoldMode = pickup.Is("holdMode", true);

        var bars = hud.Part("bars");
        BarsMonsters = bars.Is("monsters", true);
        BarsTarget = bars.Is("target", true);
        BarsScale = bars.Number("scale", 1, 0.5f, 3);

        var portrait = hud.Part("portrait");
        PortraitDist = portrait.Number("dist", 150, 30, 300);
        // The default is itself negative, and the range is lopsided: 40 down but 60 up.
        PortraitUp = portrait.Number("up", -12, -40, 60);
        PortraitFov = portrait.Number("fov", 46, 10, 80);
        PortraitSize = portrait.Number("size", 1.4f, 0.5f, 2.5f);
        // Zero is both the default and the lowest value, so code that divides by the rate must
        // treat it apart.
        PortraitFps = portrait.Number("fps", 0, 0, 60);
        PortraitNear = portrait.Number("near", 30, 0, 200);
        PortraitEquip = portrait.Is("equip", true);

        var joystick = hud.Part("joystick");
        StickRadius = joystick.Number("radius", 70, 30, 200);
        StickX = joystick.Number("x", 130, 40, 600);
        StickY = joystick.Number("y", 115, 40, 600);
        StickYOverBar = joystick.Number("yOverBar", 100, 40, 600);

        var attack = hud.Part("attack");
        AtkRadius = attack.Number("radius", 46, 15, 150);
        // The range starts at 20, so unlike the pickup offsets this one can neither be 0 nor
        // change sides. The same holds for the skill's dx.
        AtkDx = attack.Number("dx", 75, 20, 600);
        AtkDy = attack.Number("dy", 58, 0, 600);

        var skill = hud.Part("skill");
        SkillRadius = skill.Number("radius", 32, 10, 150);
        SkillDx = skill.Number("dx", 170, 20, 800);
        SkillDy = skill.Number("dy", 40, 0, 600);
    }
}
