/*
 * Runs the login from a press to the server's answer. OnLoginClicked checks the input, saves it,
 * has ReachGameServer open a connection, sends the request and then waits on answer. OnRefused
 * completes that wait with a message, and the destruction of the controller completes it with an
 * empty one. ServerSelectUI sits on the same object and shares StartUi.Stage, which decides which
 * of the two draws its panel.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The login scene's second stage: account and password, and the way to the game server.</summary>
sealed partial class LoginSceneController : Component
{
    const string ACCOUNT = "login.account", PASSWORD = "login.password";

    const int WRONG_PASSWORD = 0, UNKNOWN_ACCOUNT = 2;
    const double ANSWER_LIMIT = 8;

    string account = "", password = "", status = "";
    TaskCompletionSource<string>? answer;

    /// <summary>A login press is under way.</summary>
    public static bool IsPressing { get; private set; }

    /// <summary>The server let nobody in.</summary>
    public static void OnRefused(int code) => Scenes.FindFirst<LoginSceneController>()?.answer?.TrySetResult(code is WRONG_PASSWORD or UNKNOWN_ACCOUNT
        ? "La cuenta o la contraseña no es correcta."
        : "El servidor no te deja entrar ahora. Inténtalo de nuevo en un momento.");

    protected override void OnCreate()
    {
        // The flag is static and outlives the scene, so a new controller must not inherit a press.
        IsPressing = false;
        Owner.GetOrAdd<ServerSelectUI>();
    }

    protected override void OnSetUp() => LoadRemembered();

    /// <summary>
    /// Releases a login that still waits, so that it ends without a message instead of running into
    /// the time limit.
    /// </summary>
    protected override void OnDestroy() => answer?.TrySetResult("");

    protected override void OnGui()
    {
        if (StartUi.Stage != 1)
            return;
        bool wasDown = RynAudio.GuiBegin();
        DrawForm(StartUi.Login());
        RynAudio.GuiEnd(wasDown);
    }

    async Task OnLoginClicked()
    {
        status = "";
        if (string.IsNullOrWhiteSpace(account) || string.IsNullOrWhiteSpace(password))
        {
            status = "Ingresa cuenta y contraseña";
            return;
        }

        IsPressing = true;
        try
        {
            // Saved before the connection is tried, so the input survives a failed login.
            SaveRemembered();
            if (!await ReachGameServer())
                return;
            account = account.Trim();
            // Created before the request is sent, so a quick answer finds it. The option keeps the
            // rest of this method from running inside the caller of TrySetResult.
            answer = new(TaskCreationOptions.RunContinuationsAsynchronously);
            await NetworkManager.Instance!.SendLoginRequest(account, password);
            status = await Wait.For(answer.Task, ANSWER_LIMIT) ? await answer.Task : "El servidor no responde.";
        }
        finally
        {
            // Runs on each way out, including early returns and exceptions; otherwise the buttons
            // would stay locked.
            IsPressing = false;
        }
    }

    /// <summary>False, with the reason on the form, when no game server can be reached.</summary>
    async Task<bool> ReachGameServer()
    {
        if (NetworkManager.Instance is not { } network)
            return false;
        if (ServerListClient.GameConnected)
            return true;

        if (ServerListClient.Servers.Count == 0)
        {
            // Whatever socket is open now belongs to the server list: it must never see a password.
            network.ConnectServerMode = false;
            if (!await network.Connect())
            {
                status = "No se pudo conectar al servidor.";
                return false;
            }
        }
        else
        {
            // Prefers the server used last and falls back to the first in the list, which is not
            // empty here.
            var server = ServerListClient.Servers.Find(entry => entry.Id == ServerListClient.LastServer) ?? ServerListClient.Servers[0];
            if (!await ServerListClient.SelectAsync(server))
            {
                status = ServerListClient.Status;
                return false;
            }
        }
        // Only a fresh connection gets this pause; one that was already open has returned above.
        await Wait.Seconds(0.3);
        return true;
    }
}
