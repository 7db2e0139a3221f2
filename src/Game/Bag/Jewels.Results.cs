/*
 * Turns the server's answer to a sent jewel into a message, a sound and a log line. SendJewel
 * leaves behind the item as it was, the jewel's number and a deadline; OnItemUpgraded compares the
 * new item with that copy, and OnJewelFailed handles a refusal. Both set the deadline to -1, so
 * one request is reported once.
 */
using Orvane.Engine;

namespace Orvane;

// What became of an item shows by comparing it with what it was.
partial class Jewels
{
    public static void OnItemUpgraded(ReadOnlySpan<byte> packet)
    {
        // Shorter packets are dropped before anything is read: byte 4 goes to StoreItem.Read
        // beside the item's data, which begins at 5.
        if (packet.Length < 5 + StoreItem.LeastLength)
            return;
        var item = StoreItem.Read(packet, 5, packet[4]);
        Log.Info($"[Joya] F3 14 recibido: casilla {item.Slot}, {packet.Length} bytes");
        // The inventory takes the new item even when no request is pending, so this stands before
        // the check of deadline and slot.
        Hero.PutItem(item);
        // With a jewel sent at 100 the deadline is 105: an answer at 106, or one for another slot,
        // changes the item but announces no result.
        if (Clock.Game > improvedUntil || item.Slot != improved.Slot)
        {
            Log.Info($"[Joya] F3 14 casilla {item.Slot}: {item.Name} +{item.Level} (sin pedido pendiente)");
            return;
        }
        improvedUntil = -1;
        BagItems.OnImproved();
        ItemOptions.Opt before = ItemOptions.Read(improved), after = ItemOptions.Read(item);
        var (ok, text) = JewelResult(item, before, after);
        Status.Show(text);
        Chat.AddSystem(text);
        if (ok)
            RynAudio.Play(RynSoundTable.JEWEL01);
        Log.Info($"[Joya] Resultado {JewelShortName(improvedBy)}: {(ok ? "ÉXITO" : "FALLO")} {item.Name} +{improved.Level}->+{item.Level} opt {improved.OptionLevel}->{item.OptionLevel} "
            + $"harmony {before.HarmonyType}/{before.HarmonyLevel}->{after.HarmonyType}/{after.HarmonyLevel}");
    }

    static (bool Ok, string Text) JewelResult(in StoreItem item, in ItemOptions.Opt before, in ItemOptions.Opt after)
    {
        string name = item.Name;
        switch (improvedBy)
        {
            // Stands before the general case for Bless, which would call it a failure unless the
            // level had risen.
            case Bless when IsFenrir(item):
                return (true, name + " reparado.");
            // From +6 to +7 is a success; the same level or a lower one is a failure.
            case Bless or Soul:
                return item.Level > improved.Level ? (true, $"¡Éxito! {name} ahora +{item.Level}") : (false, $"Falló: {name} quedó +{item.Level}");
            case Life when item.OptionLevel > improved.OptionLevel:
                return (true, $"¡Éxito! {name} ahora tiene opción +{item.OptionValue}");
            case Life:
                // The option counts as lost only if there was one before and none is left.
                return (false, $"Falló: {name} " + (improved.OptionLevel >= 1 && item.OptionLevel == 0 ? "perdió la opción" : "quedó igual"));
            case Harmony:
                // Looking at the new item is enough, since HarmonyBlockReason turns away items
                // that already have such an option.
                return after.HarmonyType >= 1 ? (true, $"¡Éxito! {name} ganó una opción de Harmony") : (false, $"Falló: {name} quedó sin opción de Harmony");
            // The refine stones come here. Harmony level 3 to 4 is a success, 3 to 3 or to 0 a
            // failure.
            default:
                return after.HarmonyLevel > before.HarmonyLevel
                    ? (true, $"¡Éxito! Harmony de {name} subió a nivel {after.HarmonyLevel}")
                    : (false, $"Falló: Harmony de {name} quedó en nivel {after.HarmonyLevel}");
        }
    }

    /// <summary>The server refused the jewel that was sent last.</summary>
    public static void OnJewelFailed()
    {
        if (Clock.Game > improvedUntil)
            return;
        improvedUntil = -1;
        string name = Hero.Inventory.TryGetValue(improved.Slot, out var item) ? item.Name : "ese ítem", jewel = JewelShortName(improvedBy);
        // The refusal brings no reason along, so the text is chosen by the jewel that was sent.
        string reason = improvedBy switch
        {
            Life => $"{name} no admite opción o ya la tiene al máximo para su nivel.",
            Harmony => $"{name} no admite Jewel of Harmony.",
            LowerRefine or HigherRefine => $"La opción de Harmony de {name} ya no puede subir.",
            _ => $"{name} no se puede mejorar con {jewel}.",
        };
        Status.Show("No se aplicó (la joya no se gastó): " + reason);
        Log.Info($"[Joya] Rechazada por el servidor (26 FD): {jewel} -> casilla {improved.Slot}");
    }
}
