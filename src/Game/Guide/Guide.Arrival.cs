using Orvane.Engine;

namespace Orvane;

// Whoever arrives in the world for the first time gets the tour.
partial class Guide
{
    /// <summary>Unscaled; below 0 outside of the world.</summary>
    static double arrivedAt = -1;

    /// <summary>For this stay in the world.</summary>
    static bool isDecided;

    static void OfferTour()
    {
        if (GameStateManager.Instance is not { State: GameState.InGame } || Hero.Figure is not { } hero || Hero.MaxHp < 1)
        {
            (arrivedAt, isDecided) = (-1, false);
            return;
        }
        if (isDecided || IsActive)
            return;
        if (arrivedAt < 0)
            arrivedAt = Clock.Unscaled;
        if (Clock.Unscaled - arrivedAt < MathF.Max(1, Section.Of("help").Amount("delay", 4)) || IsPlayerBusy)
            return;
        // Nobody reads while monsters bite.
        if (!MapAttributes.IsSafeZone(hero.TileX, hero.TileY))
            return;

        isDecided = true;
        if (!IsEnabled || !IsAllowed("tour") || !MobileHud.On)
            return;
        string key = "help.tour." + AutoReconnect.AccountKey;
        int version = (int)MathF.Max(1, MathF.Round(Section.Of("help").Amount("tourVersion", 1)));
        if (Preferences.GetInt(key) >= version)
            return;
        // Before it plays: who skips it is not asked again.
        Preferences.Set(key, version);
        Preferences.Save();
        Play(tour);
    }

    static bool IsPlayerBusy => News.Showing || RynBackground.Busy || MobileHud.IsMenuOpen || Chat.Typing
        || HudWindows.Now is var windows && (windows.Options.IsOpen || windows.Servers.IsOpen || windows.Deal.IsOpen);
}
