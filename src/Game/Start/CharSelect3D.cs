/*
 * Runs the character selection scene and holds the state shared by its panels. OnSetUp loads the
 * map, places the camera and builds a stand for each list entry; Rebuild does this again at each
 * list update. OnUpdate then handles a press, the glow, the lighting and the class preview, in
 * that order. chars and the account's list are matched by index, and selected points into both,
 * with -1 for none. The static members route server answers to the live screen, while the two
 * callbacks given to Create report the choice and the wish to enter.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// The account's characters, each in its own gear on a stand of a map. One is chosen by a tap; panels create and delete.
/// </summary>
sealed partial class CharSelect3D : Component
{
    const int MOST_CHARACTERS = 5;
    const float STAND_HEIGHT = 163, PLATE_HEIGHT = 230, BOOST = 1.35f, CHOSEN_BOOST = 1.5525f, DESIGN_ASPECT = 1.4883721f;

    enum Panel { None, Create, Delete }

    // Across the ground in world units, and the classic heading in degrees.
    static readonly (float X, float Y, float Facing)[] SlotPos =
        [(8008, 18885, 115), (7986, 19145, 90), (8046, 19400, 75), (8133, 19645, 60), (8282, 19845, 35)];

    static CharSelect3D? current;
    /// <summary>
    /// Outlives the screen, so a text set while none exists is shown by the next one.
    /// </summary>
    static string message = "";

    readonly List<SceneObject> chars = [];
    int selected = -1;
    Camera? cam;
    /// <summary>
    /// Both callbacks do nothing until Create replaces them, so they can be called without a null
    /// check.
    /// </summary>
    Action<int> onSelect = _ => { };
    Action onConnect = () => { };
    /// <summary>
    /// What Relight last handled. -2 matches no selection, not even the -1 for none, so it forces a
    /// new pass.
    /// </summary>
    int litSel = -2, litCount = -1;
    Panel panel;

    static List<CharacterSlotInfo> Characters => GameStateManager.CharacterList;

    /// <summary>
    /// Checks both lists, because one can shrink before the other follows.
    /// </summary>
    bool HasSelection => selected >= 0 && selected < chars.Count && selected < Characters.Count;

    public static CharSelect3D Create(Action<int> onSelect, Action onConnect)
    {
        var screen = new SceneObject("[CharSelect3D]").Add<CharSelect3D>();
        screen.onSelect = onSelect;
        screen.onConnect = onConnect;
        return screen;
    }

    /// <summary>Shows a line above the buttons and closes any panel.</summary>
    public static void ShowMessage(string text)
    {
        message = text;
        if (current.Alive())
            current.panel = Panel.None;
    }

    internal static string NameOfStand(string character) => "Personaje_" + character;

    protected override void OnSetUp()
    {
        current = this;
        MapLoader.Load(MapNumbers.CHARACTERS);
        Air.Start = static () => MapLoader.OwnAir() with { Exposure = 2 };
        MapAttributes.Enter(0);

        cam = Camera.Main ?? Scenes.FindFirst<Camera>();
        if (cam is not null)
        {
            cam.Owner.Place(new(9758.93f, 675.5f, 18913.11f), Turn.Look(new(-0.96148f, -0.09585f, 0.25763f), new(-0.09258f, 0.99540f, 0.02481f)));
            cam.Near = 10;
            cam.Far = 30000;
            cam.Samples = Math.Max(1, GameSettings.Msaa);
            FitFov(cam);
        }
        // Subscribes and then builds once directly, for a list that has already arrived.
        GameStateManager.OnCharacterListUpdated += Rebuild;
        Rebuild();
    }

    protected override void OnUpdate()
    {
        // Fitted each frame, so a resized or turned screen is followed at once.
        if (cam is not null)
            FitFov(cam);
        // Presses count only without a panel and above the lowest 16 percent of the screen. The
        // message line starts 76 design units from the bottom, at most 76 / 480, about 0.158 of
        // the height, so a tap on it or on the buttons below selects nobody. A press that misses
        // keeps the selection.
        if (panel == Panel.None && cam is not null && PressedPoint() is { } point && point.Y >= 0.16f * Screen.Height && PickAt(point) is >= 0 and var index)
        {
            selected = index;
            onSelect(index);
        }
        UpdateGlow();
        if (litSel != selected || litCount != chars.Count)
            Relight();
        if (panel == Panel.Create)
            UpdatePreview();
        else
            DropPreviewModel();
    }

    protected override void OnDestroy()
    {
        // Without this the event would go on calling Rebuild on a destroyed screen.
        GameStateManager.OnCharacterListUpdated -= Rebuild;
        // A newer screen may have taken the place already and must keep it.
        if (current == this)
            current = null;
        ReleasePreview();
    }

    void Rebuild()
    {
        foreach (var character in chars)
            character.Destroy();
        chars.Clear();

        for (int i = 0; i < Characters.Count && i < MOST_CHARACTERS; i++)
        {
            var entry = Characters[i];
            // The place comes from the entry's slot, not from its position in the list; slots past
            // the fifth share the last place.
            var (x, y, facing) = SlotPos[Math.Min((int)entry.SlotIndex, SlotPos.Length - 1)];
            var stand = new SceneObject(NameOfStand(entry.Name));
            CharacterModelFactory.BuildPlayer("Visual", entry.Appearance ?? RynAppearance.Empty(entry.ServerClass), safeZone: true)?.SetParent(stand);
            stand.Place(new(x, STAND_HEIGHT, y), RynSpace.Yaw(facing));
            // PickAt's ray needs this body. It spans from the stand's origin to 200 units above
            // it.
            var body = stand.Add<CapsuleCollider>();
            (body.Centre, body.Radius, body.Height) = (new(0, 100, 0), 50, 200);
            RynLighting.ApplyAtPosition(stand, BOOST);
            chars.Add(stand);
        }
        if (selected >= chars.Count)
            selected = -1;
        // The new stands have only the normal light, so the next update must light the selected
        // one again, even if index and count are the same.
        litSel = -2;
    }

    void Relight()
    {
        litSel = selected;
        litCount = chars.Count;
        for (int i = 0; i < chars.Count; i++)
        {
            // The chosen one is moved three quarters of the way to white: a ground light of 0.4
            // becomes 0.85. Its boost is also 1.15 times the normal one.
            if (i == selected)
                RynLighting.Apply(chars[i], Color.Lerp(MapLoader.LightAt(chars[i].Position), Color.White, 0.75f), CHOSEN_BOOST);
            else
                RynLighting.ApplyAtPosition(chars[i], BOOST);
        }
    }

    /// <summary>40 degrees across, on screens as wide as the design or narrower.</summary>
    static void FitFov(Camera camera)
    {
        // Wider screens stop at the design's aspect, keep its vertical view of about 27.5 degrees
        // and see more at the sides. Narrower ones open up vertically: aspect 1 gives 40 degrees.
        // The floor of 0.01 avoids dividing by zero when the width is 0.
        float aspect = MathF.Min((float)Screen.Width / Screen.Height, DESIGN_ASPECT);
        camera.FieldOfView = 2 * MathF.Atan(MathF.Tan(20 * Maths.DegreesToRadians) / MathF.Max(aspect, 0.01f)) * Maths.RadiansToDegrees;
    }
}
