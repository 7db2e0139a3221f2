using Orvane.Engine;

namespace Orvane;

/// <summary>A desktop stops no program that is out of sight, so there is nothing to keep. Only the looks of a phone are tried here.</summary>
sealed class DesktopKeepAlive : IKeepAlive
{
    const string NOTHING_TO_DO = "escritorio";

    public bool IsRunning { get; private set; }
    public bool IsIgnoringBattery => !Device.IsPhone;

    public string Start(string title, string text)
    {
        IsRunning = true;
        return NOTHING_TO_DO;
    }

    public string Stop()
    {
        IsRunning = false;
        return NOTHING_TO_DO;
    }

    public string RequestIgnoreBattery() => NOTHING_TO_DO;
    public string RequestNotifications() => NOTHING_TO_DO;
    public string OpenAutostart() => NOTHING_TO_DO;
    public string OpenAppDetails() => NOTHING_TO_DO;

    public void Notify(string title, string text) => App.AskForAttention();
    public void CancelNotice() { }
}
