using Orvane.Engine;

namespace Orvane;

// A phone only lets the game live on in the background while a service of it runs.
partial class RynBackground
{
    const double STOP_DELAY = 5;

    static IKeepAlive? service;
    static bool isServiceOn;
    static double unwantedSince = -1;

    /// <summary>The device's own way to stay alive.</summary>
    public static IKeepAlive Service { get => service ??= new DesktopKeepAlive(); set => service = value; }

    /// <summary>Each frame: the service runs while a character plays, and a change of character does not stop it.</summary>
    static void KeepService()
    {
        if (!InGame || !UiConfig.BgService || AutoReconnect.OfflineQuit)
        {
            if (!isServiceOn)
                return;
            if (unwantedSince < 0)
                unwantedSince = Clock.RealNow;
            else if (Clock.RealNow - unwantedSince > STOP_DELAY)
                StopService("fuera del juego");
            return;
        }
        unwantedSince = -1;
        if (isServiceOn)
            return;
        isServiceOn = true;
        string name = Hero.Name;
        string answer = Service.Start("Orvane sigue conectado", name.Length > 0 ? name + " sigue en el juego. Toca para volver." : "Tu personaje sigue en el juego.");
        Log.Info($"[Fondo] servicio iniciado ({answer}), exención de batería {(Service.IsIgnoringBattery ? "SÍ" : "no")}.");
        AskForPermissions();
    }

    static void StopService(string why)
    {
        if (!isServiceOn)
            return;
        isServiceOn = false;
        unwantedSince = -1;
        Log.Info($"[Fondo] servicio detenido ({why}): {Service.Stop()}.");
    }

    /// <summary>Any thread may call it.</summary>
    static void Notify(string title, string text)
    {
        Log.Info($"[Fondo] notificación: {title} - {text}");
        Service.Notify(title, text);
    }

    static void ResetService() => (service, isServiceOn, unwantedSince) = (null, false, -1);
}
