using Orvane.Engine;

namespace Orvane;

/// <summary>What events show, above the whole HUD, from back to front; then what others ask the player, the line that is written on a phone, and last the guided tour.</summary>
sealed class EventOverlay : Component
{
    static EventOverlay? instance;

    public static void Boot()
    {
        if (instance.Alive())
            return;
        var home = new SceneObject("[EventOverlay]");
        home.KeepAcrossScenes();
        instance = home.Add<EventOverlay>();
    }

    protected override void OnCreate() => GuiDepth = -500;

    protected override void OnGui()
    {
        if (GameHud.Instance is not { IsActive: true })
            return;
        bool wasDown = RynAudio.GuiBegin();
        var windows = HudWindows.Now;
        GameHud.Part(Matches.DrawMatch);
        GameHud.Part(ImperialFortress.DrawHud);
        GameHud.Part(Invasions.DrawInvasionChips);
        GameHud.Part(Banners.Draw);
        windows.Countdown.Run();
        windows.Invasion.Run();
        windows.Entry.Run();
        windows.Fortress.Run();
        windows.CastleEntry.Run();
        windows.Scores.Run();
        windows.Person.Run();
        windows.Messages.Run();
        // Nothing covers them, for most of them wait only for some seconds.
        GameHud.Part(Question.RunAll);
        GameHud.Part(ChatKeyboard.DrawBox);
        GameHud.Part(Guide.Draw);
        RynAudio.GuiEnd(wasDown);
    }
}
