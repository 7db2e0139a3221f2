namespace Orvane;

partial class UiConfig
{
    /// <summary>Maps with finer ground and post-processing; -1 stands for all.</summary>
    public static int[] GfxMaps { get; private set; } = [];

    public static bool GfxDetail { get; private set; }
    public static float GfxDetailStrength { get; private set; }
    public static float GfxDetailTile { get; private set; }
    public static float GfxDetailNear { get; private set; }
    public static float GfxDetailFar { get; private set; }

    public static bool GfxPost { get; private set; }
    public static float GfxSharpen { get; private set; }
    public static float GfxContrast { get; private set; }
    public static float GfxSaturation { get; private set; }
    public static float GfxBloom { get; private set; }
    public static float GfxBloomThreshold { get; private set; }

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
        GfxMaps = gfx.Maps("maps", [3]);

        var detail = gfx.Part("detail");
        GfxDetail = detail.Switch("on", gfx.Switch("detail", true));
        GfxDetailStrength = detail.Number("strength", 0.45f, 0, 1);
        GfxDetailTile = detail.Number("tile", 0.35f, 0.02f, 40);
        GfxDetailNear = detail.Number("near", 1600, 0, 10000);
        GfxDetailFar = detail.Number("far", 3000, 1, 20000);

        var post = gfx.Part("post");
        GfxPost = post.Switch("on", gfx.Switch("post", true));
        GfxSharpen = post.Number("sharpen", 0.6f, 0, 1);
        GfxContrast = post.Number("contrast", 1.06f, 0.5f, 1.5f);
        GfxSaturation = post.Number("saturation", 1.1f, 0, 2);
        GfxBloom = post.Number("bloom", 0.35f, 0, 2);
        GfxBloomThreshold = post.Number("threshold", 0.75f, 0, 0.99f);

        ReadN2(gfx.Part("n2"));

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
