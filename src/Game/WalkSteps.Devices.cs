using System.Text.Json.Nodes;
using Orvane.Engine;

namespace Orvane;

// What the player can't do with mouse and keys in one step: remote settings, another device, the view.
partial class WalkSteps
{
    /// <summary>The remote settings that the game began with, and over them what the script has set so far.</summary>
    static JsonObject? settings;

    static void RegisterDevices()
    {
        Walkthrough.Add("phone N N", a => BecomePhone(a.Number(0), a.Number(1)));
        Walkthrough.Add("hud W", a => ChooseHud(a.Text(0)));
        Walkthrough.Add("camera zoom N", a => Look(camera => camera.ZoomScale(a.Number(0))));
        Walkthrough.Add("camera turn N", a => Look(camera => camera.RotationY += a.Number(0)));
        Walkthrough.Add("camera tilt N", a => Look(camera => camera.TiltBy(a.Number(0))));
        Walkthrough.Add("quality N", a => ChooseQuality((int)a.Number(0)));
        Walkthrough.Add("level N", a => ChooseLevel((int)a.Number(0)));
        Walkthrough.Add("frames N", a => SlowDown((int)a.Number(0)));
        Walkthrough.Add("hour N", a => StopClock(a.Number(0)));
    }

    static void ResetSettings() => settings = null;

    /// <summary>One value of the remote configuration, such as <c>ui.pcFrames false</c>.</summary>
    static Task Set(string path, string value)
    {
        settings ??= File.Exists(UiConfig.CachePath) ? JsonNode.Parse(File.ReadAllText(UiConfig.CachePath))!.AsObject() : [];
        var section = settings;
        string[] keys = path.Split('.');
        foreach (string key in keys[..^1])
        {
            if (section[key] is not JsonObject inner)
                section[key] = inner = [];
            section = inner;
        }
        section[keys[^1]] = value is "true" or "false" || float.TryParse(value, System.Globalization.CultureInfo.InvariantCulture, out _) ? JsonNode.Parse(value) : value;
        return UiConfig.ApplyText(settings.ToJsonString(), "guion") ? Wait.NextFrame() : throw new WalkthroughFailure("the configuration was refused.");
    }

    /// <summary>Dots an inch, and the notch at the left edge in pixels.</summary>
    static Task BecomePhone(float dpi, float notch)
    {
        Device.IsPhone = true;
        Device.Dpi = dpi;
        Device.SafeArea = new Rect(notch, 0, Screen.Width - notch, Screen.Height);
        Input.HasTouchscreen = true;
        return Wait.NextFrame();
    }

    /// <summary>The classic bar or the phone's HUD. Each script that enters the world says which one it means.</summary>
    static Task ChooseHud(string name)
    {
        GameSettings.SetHudMobile(IsPhoneHud(name) ?? throw new WalkthroughFailure("there are two: classic and phone."));
        return Wait.NextFrame();
    }

    /// <summary>Null for a name that neither of them has.</summary>
    public static bool? IsPhoneHud(string name) => name switch { "classic" => false, "phone" => true, _ => null };

    static Task Look(Action<CameraController> change)
    {
        change(Scenes.FindFirst<CameraController>() ?? throw new WalkthroughFailure("there is no camera that follows a hero."));
        return Wait.NextFrame();
    }

    /// <summary>0 to 2, as the player chooses "Remaster". It takes a frame until the map is built anew.</summary>
    static async Task ChooseLevel(int level)
    {
        GraphicsLevel.Choose(level);
        await Wait.NextFrame();
        await Wait.NextFrame();
    }

    /// <summary>So many frames a second, as on a machine that can't do more. An option for the frame rate ends it.</summary>
    static Task SlowDown(int framesPerSecond)
    {
        Screen.FramesPerSecond = framesPerSecond;
        return Wait.NextFrame();
    }

    /// <summary>The world's hour stands still from now on.</summary>
    static Task StopClock(float hour)
    {
        DayAndNight.Force(hour);
        return Wait.NextFrame();
    }

    /// <summary>0 to 2, as in the options.</summary>
    static Task ChooseQuality(int quality)
    {
        GameSettings.Set(quality, GameSettings.MusicVolume, GameSettings.SfxVolume, GameSettings.TouchScale, GameSettings.ShowNames,
            GameSettings.ShowItemNames, GameSettings.MusicLoop, GameSettings.Sound3D, GameSettings.RenderScaleOverride);
        return Wait.NextFrame();
    }
}
