using Orvane.Engine;

namespace Orvane;

// The settings travel whole, in both directions.
partial class RynHelper
{
    public static void OnConfig(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < HelperSettings.LEAST_LENGTH)
            return;
        Cfg = HelperSettings.Deserialize(packet);
        RestoreAfterOfflevel();
        Log.Info($"[Helper] configuración recibida: rango {Cfg.HuntingRange}, skill {Cfg.BasicSkill}/{Cfg.Skill1.Number}/{Cfg.Skill2.Number}, poción {Cfg.AutoPotion} {Cfg.PotionThreshold}%");
    }

    /// <summary>The server keeps what the player has set up.</summary>
    public static void Save()
    {
        if (!NetworkManager.TrySend(Cfg.Serialize()))
            return;
        // What was saved now is what the player wants, also after a hunt on the server.
        ForgetOfflevelPotions();
        Status.Show("Configuración del RYN Helper guardada.");
        Log.Info("[Helper] RynHelperSaveDataRequest (C2 AE, 257 bytes)");
    }

    /// <summary>Back to the usual settings; the server learns of it with the next save.</summary>
    public static void UseDefaults() => Cfg = new();
}
