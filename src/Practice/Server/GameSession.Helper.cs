/*
 * Switches the hunting helper on and off, charges for it, and answers the wish to go on offline.
 * SwitchHelper sets isHelped and the first due time in paysAt; PayHelper has to be called again
 * and again, and charges once that time has passed. LevelOffline only reads isHelped.
 */
namespace Orvane.Practice;

/// <summary>The helper that hunts alone.</summary>
partial class GameSession
{
    const int RECORD = 261, PRICE_A_MINUTE = 500;

    bool isHelped;
    double paysAt;

    void StoreHelper(Character hero, byte[] message)
    {
        // A record of any other length is ignored and the stored one stays.
        if (message.Length == RECORD)
            hero.Helper = message;
    }

    void SwitchHelper(Character hero, byte[] message)
    {
        bool starts = message.U8(4) == 0;
        if (starts && isHelped)
        {
            SayAsServer("RYN Helper is already running");
            return;
        }
        isHelped = starts;
        paysAt = server.Now + 60;
        SendHelperState(0);
    }

    void SendHelperState(int price) => Send(Packet.Short(13, 0xBF, 0x51).Byte(4, price > 0 ? 1 : 0).Bytes32LE(8, price).Byte(12, isHelped ? 0 : 1));

    /// <summary>The helper is paid by the minute, and stops with its hero's money or life.</summary>
    void PayHelper(Character hero)
    {
        if (!isHelped || server.Now < paysAt)
            return;
        paysAt = server.Now + 60;
        // Decided before paying, so money can't fall below zero: 500 buys another minute, 499 ends
        // the help.
        isHelped = hero.Money >= PRICE_A_MINUTE && hero.Health > 0;
        if (isHelped)
        {
            hero.Money -= PRICE_A_MINUTE;
            SendMoney(hero);
        }
        SendHelperState(PRICE_A_MINUTE);
    }

    /// <summary>The server goes on hunting without the client; commands decide whether it does.</summary>
    void LevelOffline(Character hero, string text)
    {
        string answer = server.Troubles.OfflineAnswer switch
        {
            "refuse" => "Could not start offline leveling",
            "active" => "offline leveling is already active",
            _ when !isHelped => "RYN Helper must be running to start offline leveling",
            _ when hero.Health <= 0 => "You must be alive to start offline leveling",
            _ => "Offline leveling started. You can close the game.",
        };
        if (server.Troubles.OfflineAnswer == "silent")
            return;
        SayAsServer(answer);
        // The capital letter matters: only the success text starts with "Offline", while "offline
        // leveling is already active" must leave the connection open.
        if (answer.StartsWith("Offline", StringComparison.Ordinal))
            connection.Close();
    }
}
