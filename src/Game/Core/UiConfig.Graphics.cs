namespace Orvane;

partial class UiConfig
{
    public static bool BossFx { get; private set; }
    public static float GfxMrLiteLevel { get; private set; }

    // These stay as the last document that had them said.
    public static Section Item15 { get; private set; }
    public static Section ItemFx { get; private set; }
    public static Section WeaponFx { get; private set; }

    static void ReadGraphics(Section gfx)
    {
        CheckMaps(gfx);
        CheckMaps(gfx.Part("n2"));
        BossFx = gfx.Is("bossFx", true);
        GfxMrLiteLevel = gfx.Number("mrLiteLevel", GfxMrLiteLevel, 0, 9);
        Item15 = Latest("item15", Item15);
        ItemFx = Latest("itemFx", ItemFx);
        WeaponFx = Latest("weaponFx", WeaponFx);
    }

    static Section Latest(string name, Section before) => Section.Of("gfx") is var gfx && gfx[name] is Dictionary<string, object?> ? gfx.Part(name) : before;

    /// <summary>Tells when neither a list of maps nor "all" stands there. Who reads it takes what it usually is.</summary>
    static void CheckMaps(Section section)
    {
        if (section.Keys.Contains("maps") && section["maps"] is not List<object?> && !section.Text("maps", "").Equals("all", StringComparison.OrdinalIgnoreCase))
            section.Tell("maps", "se esperaba una lista de números o \"all\"");
    }
}
