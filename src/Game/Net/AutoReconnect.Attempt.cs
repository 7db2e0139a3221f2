/*
 * Carries one attempt to get back into the world, and is shared by the reconnection and the change
 * of server. TryOnce opens the connection, Enter logs in and finds the character by name, and
 * Select enters the world with it. Each wait for the server is a task source in a static field,
 * which the packet callbacks complete. After the waits StillInGame compares the attempt's number
 * with the current run, so that a cancelled attempt backs out without touching its successor.
 */
using Orvane.Engine;

namespace Orvane;

partial class AutoReconnect
{
    const int BACK = 1, AGAIN = 0, HOPELESS = -1, NO_ANSWER = -100;

    /// <summary>Connect, login, character list, character: 1 is back in the world, 0 may be tried again, -1 is hopeless.</summary>
    static async Task<int> TryOnce(string name, int mine)
    {
        if (NetworkManager.Instance is not { } network)
            return HOPELESS;

        network.ConnectServerMode = false;
        var connecting = network.Connect(ServerListClient.GameUrl);
        // Taken before the connection is awaited, so that a socket opened by somebody else during
        // the attempt shows as a different number at the end.
        int socket = network.SocketNumber;
        if (!await connecting)
        {
            if (StillInGame(mine))
                Log.Warning("[NET] Reconexión: no conecta.");
            return AGAIN;
        }

        await Wait.Seconds(0.4);
        int result = StillInGame(mine) ? await Enter(network, name, mine) : AGAIN;

        // Somebody else may have opened a new socket meanwhile.
        if (result != BACK && network.SocketNumber == socket)
            network.Disconnect();
        return result;
    }

    static async Task<int> Enter(NetworkManager network, string name, int mine)
    {
        int code = await LogIn(network);
        if (!StillInGame(mine))
            return AGAIN;
        if (code != 1)
        {
            Log.Warning($"[NET] Reconexión: login respondió {code}.");
            // Codes 0 and 2 end the whole series of attempts. Any other, NO_ANSWER after 8 silent
            // seconds included, leaves room for another try.
            return code is 0 or 2 ? HOPELESS : AGAIN;
        }

        // Set up before the request goes out, so that even an immediate answer finds it. The local
        // keeps the task within reach when DropWaits clears the field.
        var list = listTcs = new(TaskCreationOptions.RunContinuationsAsynchronously);
        await network.SendRequestCharacterList();
        if (!await Wait.For(list.Task, 8) || !StillInGame(mine))
            return AGAIN;

        int index = GameStateManager.CharacterList.FindIndex(entry => entry.Name == name);
        if (index < 0)
        {
            Log.Warning("[NET] Reconexión: " + name + " ya no está en la cuenta.");
            return HOPELESS;
        }
        return await Select(network, GameStateManager.CharacterList[index], mine);
    }

    static async Task<int> LogIn(NetworkManager network)
    {
        var answer = loginTcs = new(TaskCreationOptions.RunContinuationsAsynchronously);
        await network.SendLoginRequest(Account, password);
        int code = await Wait.For(answer.Task, 8) ? await answer.Task : NO_ANSWER;
        // Cleared only while it is still this attempt's own: a newer login may have put its source
        // here during the wait.
        if (loginTcs == answer)
            loginTcs = null;
        return code;
    }

    static async Task<int> Select(NetworkManager network, CharacterSlotInfo character, int mine)
    {
        Hero.Choose(character);
        // The old world is emptied before the character is requested, so that nothing the new
        // session announces is wiped with it.
        LeaveWorldObjects();
        WorldEntityManager.Instance?.ClearAll();
        Guilds.ResetOwn();

        var info = infoTcs = new(TaskCreationOptions.RunContinuationsAsynchronously);
        await network.SendSelectCharacter(character.Name);
        if (!await Wait.For(info.Task, 10) || !StillInGame(mine))
            return AGAIN;
        Party.RequestList();
        return BACK;
    }

    /// <summary>What the old session announced is void.</summary>
    static void LeaveWorldObjects()
    {
        Dealings.EndDealings();
        GroundItems.Clear();
        Guilds.ClearScope();
        Party.Forget();
        Duels.Forget();
    }
}
