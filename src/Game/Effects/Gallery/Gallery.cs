/*
 * Sets up a scene in which effects are looked at one by one. Settings registers it, and when the
 * scene starts, Build makes the stage, picks the exhibits by name and hands both either to a
 * Gallery or, without a window, to GalleryStrips. The Gallery then leafs through them with the
 * keys, clearing the stage at each change.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Shows one effect after the other, on a stage of its own.</summary>
sealed class Gallery : Component
{
    const float LINE = 30;

    Exhibit[] exhibits = [];
    GalleryStage stage = null!;
    int current;

    /// <summary>Shows all whose names contain the word, in a window to leaf through; without a window as strips of pictures.</summary>
    public static AppSettings Settings(string word)
    {
        GameStart.RegisterScenes();
        // Build runs when the scene is started, not here, so the stage is made only after the
        // engine is up.
        Scenes.Register("Effects", () => Build(word));
        var settings = new AppSettings { Title = "Orvane", FirstScene = "Effects", BeforeFirstScene = GameStart.BeforeFirstScene, AfterFirstScene = GameStart.AfterFirstScene };
        return CommandLine.IsHeadless ? settings with { Width = GalleryStrips.WIDTH, Height = GalleryStrips.HEIGHT } : settings;
    }

    static void Build(string word)
    {
        var stage = new GalleryStage();
        // Upper and lower case count as the same. The whole list has to be made first, because the
        // names of skills are known only after a trial.
        var exhibits = Array.FindAll(Exhibit.All(stage), exhibit => exhibit.Name.Contains(word, StringComparison.OrdinalIgnoreCase));
        if (exhibits.Length == 0)
            Console.Error.WriteLine($"Ningún efecto se llama así: \"{word}\".");

        var home = new SceneObject("Gallery");
        if (CommandLine.IsHeadless)
            home.Add<GalleryStrips>().Show(stage, exhibits, CommandLine.Shots);
        else
            (home.Add<Gallery>().exhibits, home.Get<Gallery>()!.stage) = (exhibits, stage);
    }

    /// <summary>
    /// Relies on Build having filled the fields by now; with no exhibits Show returns at once.
    /// </summary>
    protected override void OnSetUp() => Show(0);

    protected override void OnUpdate()
    {
        if (Input.WasPressed(Key.Right) || Input.WasPressed(Key.Down))
            Show(current + 1);
        else if (Input.WasPressed(Key.Left) || Input.WasPressed(Key.Up))
            Show(current - 1);
        else if (Input.WasPressed(Key.Space))
            exhibits[current].Show(stage);
    }

    protected override void OnGui()
    {
        if (exhibits.Length == 0)
            return;
        string title = $"{exhibits[current].Name}   ({current + 1} / {exhibits.Length})";
        Gui.Label(new(0, 6, Screen.Width, LINE), title, Gui.Skin.Label with { Size = 18, Align = TextAlign.MiddleCentre });
        Gui.Label(new(0, Screen.Height - LINE, Screen.Width, LINE), "Flechas: otro efecto   Espacio: repetir", Gui.Skin.Label with { Align = TextAlign.MiddleCentre });
    }

    void Show(int number)
    {
        if (exhibits.Length == 0)
            return;
        // The added length keeps the remainder from being negative: of 12 exhibits, going back
        // from 0 gives (-1 + 12) % 12 = 11, and going on from 11 gives 0.
        current = (number + exhibits.Length) % exhibits.Length;
        stage.Clear();
        exhibits[current].Show(stage);
    }
}
