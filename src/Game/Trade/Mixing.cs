using Orvane.Engine;

namespace Orvane;

/// <summary>What the player asks of a mix box, and how it ended.</summary>
static class Mixing
{
    /// <summary>What the last mix came to, or why there is none.</summary>
    public static string Result { get; private set; } = "";

    public static void Open(int type, int npc)
    {
        MixRecipes.SetMixType(type, npc);
        Dealings.ClearStore();
        Dealings.ShowGoods(Dealings.CHAOS_MACHINE);
        Result = "";
        MixRecipes.RequestCrywolfBenefit();
        Log.Info($"[NPC] Ventana de mezcla tipo {type} (NPC {npc}): {MixRecipes.MixTitle}");
    }

    /// <summary>Tells the player why the box can't be mixed, and gives false; true lets the window ask once more. -1 is no socket.</summary>
    public static bool MayMix(MixRecipes.Result result, int socket)
    {
        if (BagItems.MustWait())
            return false;
        string reason = MixRecipes.CheckBeforeMix(result);
        if (reason.Length == 0 && MixRecipes.IsSocketSlotMix && socket < 0)
            reason = MixRecipes.MixType == 12 ? "Elige la ranura (socket) donde montar la esfera." : "Elige la ranura (socket) de la esfera a quitar.";
        if (reason.Length == 0)
            return true;
        Result = reason;
        Status.Show(reason);
        return false;
    }

    /// <summary>Mixes what lies in the box.</summary>
    public static void Request(MixRecipes.Result result, int socket)
    {
        byte[] packet = MixRecipes.MixPacket(socket);
        if (BagItems.MustWait() || !Payment.Send(packet, new Reply(0x86)))
            return;
        Result = "Mezclando...";
        RynAudio.Play(RynSoundTable.MIX01);
        Log.Info($"[Chaos] ChaosMachineMixRequest {BitConverter.ToString(packet)} — {result.DisplayName}, {result.Rate}% (+{result.Plus}), {result.Zen} zen (servidor: {result.Server?.Num.ToString(Cultures.Player) ?? "-"}).");
    }

    /// <summary>Only a message: box, bag and money come in packets of their own.</summary>
    public static void OnCraftResult(ReadOnlySpan<byte> packet)
    {
        const int OK = 1;
        if (packet.Length < 4)
            return;
        int code = packet[3];
        string made = "";
        if (code == OK && packet.Length >= 4 + StoreItem.LeastLength)
        {
            var item = StoreItem.Read(packet, 4, 0);
            made = item.Name + (item.Level >= 1 && item.Group != 14 ? $" +{item.Level}" : "");
        }
        Result = code switch
        {
            0 => "La mezcla falló.",
            OK => made.Length == 0 ? "Mezcla exitosa." : "Mezcla exitosa: " + made,
            2 => "No tienes zen suficiente.",
            3 => "Demasiados ítems.",
            4 => "Nivel de personaje muy bajo.",
            6 => "Faltan ítems para la mezcla.",
            7 => "Combinación de ítems incorrecta.",
            8 => "Nivel de ítem inválido.",
            9 => "Tu clase no puede hacer esta mezcla.",
            _ => $"Resultado {code}.",
        };
        Status.Show(Result);
        Log.Info($"[Chaos] Resultado {code}: {Result}");
    }

    static void ResetMix() => Result = "";
}
