using Orvane.Engine;

namespace Orvane;

/// <summary>The cash shop: its catalogue, the account's money, and what the server answers.</summary>
static class CashShop
{
    const double RESULT_SECONDS = 6;

    /// <summary>The folder that the server wants.</summary>
    static string? catalogueVersion;
    static double resultUntil;
    static bool awaitsResult;

    /// <summary>Null until the shop has been opened.</summary>
    public static ShopCatalogue? Catalogue { get; private set; }

    public static double BoughtMoney { get; private set; }
    public static double EarnedMoney { get; private set; }
    public static double Mileage { get; private set; }
    public static double Balance => BoughtMoney + EarnedMoney;

    /// <summary>What waits for the player in the shop's storage; its things themselves are not listed.</summary>
    public static (int Total, int Page, int Pages) Stored { get; private set; } = (0, 1, 1);
    public static bool ShowsGifts { get; private set; }

    /// <summary>How the last purchase ended; empty after a while.</summary>
    public static string PurchaseResult { get => Clock.Game < resultUntil ? field : ""; private set; } = "";

    /// <summary>False, with a word to the player, when the catalogue cannot be read.</summary>
    public static bool Open()
    {
        if (!LoadCatalogue())
        {
            Status.Show("La tienda no está disponible ahora.");
            return false;
        }
        NetworkManager.TrySend(Request.Of(0xD2, 0x02, 0));
        RequestBalance();
        RequestStorage(gifts: false);
        return true;
    }

    public static void Close() => NetworkManager.TrySend(Request.Of(0xD2, 0x02, 1));

    public static void RequestBalance() => NetworkManager.TrySend(Request.Of(0xD2, 0x01));

    /// <summary>Its first page.</summary>
    public static void RequestStorage(bool gifts)
    {
        ShowsGifts = gifts;
        NetworkManager.TrySend(Request.Of(0xD2, 0x05, 1, 0, 0, 0).Byte(gifts ? 'G' : 'S'));
    }

    /// <summary>The item is a code, or a level and options in its place. False when nothing was bought: without a line, or while the last purchase waits for its answer.</summary>
    public static bool Buy(int package, int category, int item, int currency, byte options)
    {
        if (!Payment.Send(Request.Of(0xD2, 0x03).Int((uint)package).Int((uint)category).Int(0).Short(item).Int((uint)currency).Byte(options), new Reply(0xD2, 0x03)))
            return false;
        awaitsResult = true;
        Log.Info($"[IGS] compra paquete {package} categoría {category} itemIndex 0x{(ushort)item:X4} coin {currency} flag 0x{options:X2}");
        return true;
    }

    /// <summary>What was answered while the line was broken is lost: all that concerns money is asked anew.</summary>
    public static void OnReconnected()
    {
        if (HudWindows.Now.CashShop.IsOpen)
            NetworkManager.TrySend(Request.Of(0xD2, 0x02, 0));
        RequestBalance();
        RequestStorage(ShowsGifts);
        Vip.RequestStatus();
        if (!awaitsResult)
            return;
        awaitsResult = false;
        const string lost = "La conexión se cortó durante tu última compra. Mira tu saldo antes de volver a comprar.";
        Messages.Show(lost);
        Chat.AddChat("", lost, whisper: false);
    }

    public static void OnCashShop(ReadOnlySpan<byte> packet)
    {
        switch (packet.Length < 4 ? 0 : packet[3])
        {
            case 0x01 when packet.Length >= 45:
                (BoughtMoney, EarnedMoney, Mileage) = (BitConverter.ToDouble(packet[13..]), BitConverter.ToDouble(packet[21..]), BitConverter.ToDouble(packet[37..]));
                break;
            case 0x02 when packet.Length >= 5 && packet[4] == 0 && HudWindows.Now.CashShop.IsOpen:
                HudWindows.Now.CashShop.IsOpen = false;
                Status.Show("La tienda no está disponible ahora.");
                break;
            case 0x03 when packet.Length >= 5:
                awaitsResult = false;
                TellResult((sbyte)packet[4]);
                break;
            case 0x06 when packet.Length >= 12:
                Stored = (packet.U16LE(4), packet.U16LE(8), packet.U16LE(10));
                break;
            case 0x0C when packet.Length >= 10:
                TakeVersion($"{packet.U16LE(4):000}.{packet.U16LE(6):0000}.{packet.U16LE(8):000}");
                break;
        }
    }

    /// <summary>Whoever looks at the goods sees the new prices at once.</summary>
    static void TakeVersion(string version)
    {
        Log.Info("[IGS] versión de script del servidor: " + version);
        if (version == catalogueVersion)
            return;
        (catalogueVersion, Catalogue) = (version, null);
        var window = HudWindows.Now.CashShop;
        if (!window.IsOpen || LoadCatalogue())
            return;
        window.Close();
        Status.Show("La tienda no está disponible ahora.");
    }

    static void TellResult(int result)
    {
        PurchaseResult = result switch
        {
            0  => "Compra realizada.",
            1  => "No tienes Quarn o puntos suficientes.",
            2  => "No tienes espacio.",
            3  => "Agotado.",
            4  => "No disponible ahora.",
            5  => "Ya no está disponible.",
            -1 => "Error de base de datos.",
            -2 => "Falló el acceso a la base de datos.",
            _  => $"No se pudo comprar (código {result}).",
        };
        resultUntil = Clock.Game + RESULT_SECONDS;
        Status.Show(PurchaseResult);
        if (result == 0)
            RequestBalance();
    }

    /// <summary>Only what was read completely is kept; the next opening tries again.</summary>
    static bool LoadCatalogue()
    {
        if (Catalogue is not null)
            return true;
        string root = Path.Combine(CharacterModelFactory.ConvertedAssetsRoot, "Local", "InGameShopScript");
        try
        {
            if (FindCatalogue(root) is not { } folder)
            {
                Log.Warning("[IGS] falta ConvertedAssets/Local/InGameShopScript");
                Catalogue = new();
                return true;
            }
            Catalogue = ShopCatalogue.Read(folder);
            Log.Info($"[IGS] catálogo {Path.GetFileName(folder)}: {Catalogue.CategoryCount} categorías, {Catalogue.Packages.Count} productos");
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"[IGS] no se pudo leer el catálogo: {error.Message}");
            return false;
        }
    }

    /// <summary>The version that the server wants, else the newest one.</summary>
    static string? FindCatalogue(string root)
    {
        if (!Directory.Exists(root))
            return null;
        if (catalogueVersion is not null && Path.Combine(root, catalogueVersion) is var wanted && Directory.Exists(wanted))
            return wanted;
        return Directory.GetDirectories(root).Max(StringComparer.Ordinal);
    }

    static void ResetShop()
    {
        (Catalogue, catalogueVersion) = (null, null);
        ForgetHeroShop();
    }

    static void ForgetHeroShop()
    {
        (BoughtMoney, EarnedMoney, Mileage, Stored, ShowsGifts) = (0, 0, 0, (0, 1, 1), false);
        (PurchaseResult, resultUntil, awaitsResult) = ("", 0, false);
    }
}
