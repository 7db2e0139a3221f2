namespace Orvane;

partial class UiConfig
{
    public static bool BossFx { get; private set; }
    public static float GfxMrLiteLevel { get; private set; }

    // Kept as parsed: <see cref="Section"/> reads the first, and other readers take the values that they know with Num.
    public static Dictionary<string, object?>? Gfx { get; private set; }
    public static Dictionary<string, object?>? N3 { get; private set; }
    public static Dictionary<string, object?>? Hd { get; private set; }
    public static Dictionary<string, object?>? Perf { get; private set; }
    public static Dictionary<string, object?>? Creatures { get; private set; }
    public static Dictionary<string, object?>? Item15 { get; private set; }
    public static Dictionary<string, object?>? ItemFx { get; private set; }
    public static Dictionary<string, object?>? WeaponFx { get; private set; }
    public static Dictionary<string, object?>? Ds { get; private set; }
    public static Dictionary<string, object?>? Navidad { get; private set; }
    public static Dictionary<string, object?>? Ring { get; private set; }
    public static Dictionary<string, object?>? Cc { get; private set; }
    public static Dictionary<string, object?>? Ig { get; private set; }

    static void ReadGraphics(ConfigSection gfx)
    {
        gfx.CheckMaps("maps");
        gfx.Part("n2").CheckMaps("maps");
        BossFx = gfx.Switch("bossFx", true);
        N3 = gfx.Whole("n3");
        Hd = gfx.Whole("hd");
        Perf = gfx.Whole("perf");
        Creatures = gfx.Whole("creatures");
        Ds = gfx.Whole("ds");
        Navidad = gfx.Whole("navidad");
        Ring = gfx.Whole("ring");
        Cc = gfx.Whole("cc");
        Ig = gfx.Whole("ig");

        // These stay as the last document that had them said.
        Item15 = gfx.Whole("item15") ?? Item15;
        ItemFx = gfx.Whole("itemFx") ?? ItemFx;
        WeaponFx = gfx.Whole("weaponFx") ?? WeaponFx;
        GfxMrLiteLevel = gfx.Number("mrLiteLevel", GfxMrLiteLevel, 0, 9);
    }
}
