/*
 * Handles the windows that townspeople open and the trade done in them. Talk remembers whom the
 * hero speaks to, and Open remembers the kind of window and the vault behind it. Buy, Sell and
 * MoveVaultMoney then change things only while the matching window is the remembered one, so a
 * Talk has to come before them. Shop goods and vault contents go out through the same SendStore.
 * CloseWindow ends the visit and first empties the mix box.
 */
namespace Orvane.Practice;

partial class GameSession
{
    const int NONE = -1, SHOP = 0, VAULT = 2;

    /// <summary>The people who open a window of their own; all others have a shop.</summary>
    static readonly Dictionary<int, int> windows = new()
    {
        // type  window
        [226] = 7,
        [233] = 6,
        [237] = 4,
        [238] = 3,
        [People.VAULT_KEEPER] = VAULT,
        [256] = 9,
        [368] = 17,
        [369] = 18,
        [370] = 19,
        [375] = 21,
        [450] = 22,
        [452] = 23,
        [453] = 24,
        [478] = 32,
        [522] = 36,
        [540] = 35,
        [710] = 3,
        [711] = 3,
    };

    /// <summary>The window that is open at the client, and whose it is.</summary>
    int window = NONE, talkingTo;

    /// <summary>The vault that is open; the guild's is not one's own.</summary>
    Vault? vault;

    void Talk(Character hero, byte[] message)
    {
        if (server.World.Creatures.Find(one => one.Id == message.U16BE(3) && one is { IsMonster: false, IsThere: true } && one.Map == hero.Map) is not { } person || HoldsThings || trade is not null)
            return;
        // Stored before TalkOf and Open run, because Open reads it to choose the goods;
        // ListTalkQuests and OfferClassQuest use it later too.
        talkingTo = person.Type;
        if (!TalkOf(hero, person.Type))
            Open(hero, windows.GetValueOrDefault(person.Type, SHOP));
    }

    void Open(Character hero, int kind, Vault? guildVault = null)
    {
        window = kind;
        vault = guildVault ?? account!.Vault;
        Send(Packet.Short(4, 0x30).Byte(3, kind));
        if (kind == VAULT && guildVault is null)
            TellActiveVault();
        if (kind == SHOP)
            SendStore(Goods.Of(talkingTo, hero));
        else if (kind == VAULT)
            ShowVault(hero);
    }

    /// <summary>What lies in the open window.</summary>
    void SendStore(SortedDictionary<int, Item> things)
    {
        // A record is the slot in one byte and then the encoded item, whose form depends on the
        // client's layout, so the records are built first and the packet is sized from them.
        byte[] records = [.. things.SelectMany(pair => (byte[])[(byte)pair.Key, .. pair.Value.Encode(extended)])];
        Send(Packet.Long(6 + records.Length, 0x31).Byte(5, things.Count).Block(6, records));
    }

    void CloseWindow(Character hero, byte[] message)
    {
        EmptyMixBox(hero);
        window = NONE;
    }

    void Buy(Character hero, byte[] message)
    {
        // The var pattern matches whatever the price is and only names it; the comparison behind
        // it decides. Room is looked for last, when the hero can pay.
        if (window != SHOP || IsRefused() || !Goods.Of(talkingTo, hero).TryGetValue(message.U8(3), out var item) || ItemRules.BuyPrice(item.Classic()) is var price && hero.Money < price
            || FindRoom(hero, item) is not { } slot)
        {
            Send(Packet.Short(4, 0x32).Byte(3, REFUSED));
            return;
        }
        hero.Money -= price;
        hero.Items[slot] = item;
        Send(ItemAnswer(item, 0x32, (byte)slot));
        SendMoney(hero);
    }

    void Sell(Character hero, byte[] message)
    {
        int slot = message.U8(3);
        Item? item = null;
        // Remove stands last, so the item leaves the bag only when the other conditions hold, and
        // item is not null exactly when isSold is true.
        bool isSold = window == SHOP && Cells.Contains(Cells.Bag, slot) && !IsRefused() && hero.Items.Remove(slot, out item);
        if (isSold)
            hero.Money += ItemRules.SellPrice(item!.Classic());
        Send(Packet.Short(8, 0x33).Byte(3, isSold ? 1 : 0).Bytes32LE(4, hero.Money));
    }

    /// <summary>Worn things are made whole again, one or all. One can do it oneself.</summary>
    void Repair(Character hero, byte[] message)
    {
        const int ALL = 0xFF, PRICE = 500;
        int slot = message.U8(3);
        // A single slot may be any that holds a wearable thing, while ALL reaches only the worn
        // places. The array keeps the loop independent of changes that SetDurability makes.
        foreach (var (place, item) in hero.Items.Where(pair => (pair.Key == slot || slot == ALL && pair.Key < Equipment.PLACES) && pair.Value is { Stacks: false, Kind.Wearable: true }).ToArray())
        {
            int most = Math.Min(255, ItemRules.MostDurability(item.Classic()));
            // The price is per thing. With 1200 money and three damaged ones, two are mended and
            // the third is skipped with 200 left.
            if (item.Durability >= most || hero.Money < PRICE)
                continue;
            hero.Money -= PRICE;
            SetDurability(hero, place, most);
        }
        SendMoney(hero);
    }

    void ShowVault(Character hero)
    {
        SendStore(vault!.Items);
        SendVaultMoney(hero);
    }

    /// <summary>0 brings money to the vault, 1 takes it out.</summary>
    void MoveVaultMoney(Character hero, byte[] message)
    {
        // The sign carries the direction: taking out 300 gives -300, so the hero's test passes and
        // the vault must hold at least 300.
        long amount = message.U32LE(4), toVault = message.U8(3) == 0 ? amount : -amount;
        if (window == VAULT && vault is not null && vault != hero.Guild?.Vault && hero.Money >= toVault && vault.Money >= -toVault)
        {
            hero.Money -= toVault;
            vault.Money += toVault;
        }
        SendVaultMoney(hero);
    }

    void SendVaultMoney(Character hero) =>
        Send(Packet.Short(12, 0x81).Byte(3, 1).Bytes32LE(4, vault?.Money ?? 0).Bytes32LE(8, hero.Money));

    /// <summary>Each account has eight vaults; the keeper opens the one that was chosen last.</summary>
    void ChangeVault(Character hero, string text)
    {
        if (!int.TryParse(text, out int number) || number is < 1 or > Account.VAULTS)
            return;
        account!.ActiveVault = number - 1;
        if (window == VAULT)
        {
            vault = account.Vault;
            ShowVault(hero);
        }
        TellActiveVault();
    }

    void TellActiveVault() => SayAsServer($"Baúl {account!.ActiveVault + 1}/{Account.VAULTS}");
}
