namespace Orvane.Practice;

/// <summary>What the chaos machine and its like make of things.</summary>
partial class GameSession
{
    const int FAILED = 0, MADE = 1, POOR = 2, TOO_MUCH = 3, WRONG = 7;
    const int ADD_SPHERE = 0x2C, REMOVE_SPHERE = 0x2D, MACHINE = 3;

    /// <summary>By the storage that a mix window uses: the kind of mix, and whose it is.</summary>
    static readonly Dictionary<int, (int Type, int Npc)> mixes = new()
    {
        [MACHINE] = (0, 238), [5] = (4, 226), [6] = (7, 368), [7] = (5, 369), [8] = (6, 370), [9] = (8, 375),
        [10] = (9, 450), [11] = (10, 452), [12] = (11, 452), [13] = (12, 453), [14] = (13, 453),
    };

    readonly SortedDictionary<int, Item> mixBox = [];
    int mixStorage = MACHINE;

    /// <summary>The windows from which a mix box opens; some ask first what shall be mixed.</summary>
    bool IsMixOpen => window is MACHINE or 7 or 17 or 18 or 19 or 21 or 22 or 23 or 24;

    SortedDictionary<int, Item> MixBox(int storage)
    {
        mixStorage = storage;
        return mixBox;
    }

    void Mix(Character hero, byte[] message)
    {
        if (!IsMixOpen)
            return;
        var (type, npc) = mixes[mixStorage];
        if (talkingTo is 710 or 711)
            npc = talkingTo;
        var mixture = mixBox.Count == 0 || IsRefused() ? default : ItemRules.Mix(type, npc, mixBox.Values.Select(item => item.Classic()));
        if (mixture.Recipe == 0 || hero.Money < mixture.Price)
        {
            Send(Packet.Short(4, 0x86).Byte(3, mixture.Recipe == 0 ? WRONG : POOR));
            return;
        }

        Item? made = server.Happens(mixture.Percent)
            ? Recipes.Make(npc, mixture.Recipe, mixBox.Values, message.Sub() is ADD_SPHERE or REMOVE_SPHERE ? message.U8(4) : 0, server.Dice)
            : null;
        if (made is not null && !Fits(hero, [made]))
        {
            SayAsServer("Haz espacio en tu inventario antes de combinar.");
            Send(Packet.Short(4, 0x86).Byte(3, TOO_MUCH));
            return;
        }
        hero.Money -= mixture.Price;
        mixBox.Clear();
        if (made is not null)
            mixBox[0] = made;
        Send(made is null ? Packet.Short(4, 0x86).Byte(3, FAILED) : ItemAnswer(made, 0x86, MADE));
        SendStore(mixBox);
        SendMoney(hero);
    }

    /// <summary>What was left in the box goes back into the bag, where its room was kept.</summary>
    void EmptyMixBox(Character hero)
    {
        if (mixBox.Count == 0)
            return;
        foreach (var item in LargestFirst(mixBox.Values))
            GiveBack(hero, item);
        mixBox.Clear();
        Send(Inventory(hero));
    }

    void GiveBack(Character hero, Item item)
    {
        if (Cells.FindRoom(Cells.Bag[..(1 + hero.Pages)], hero.Items, item) is { } slot)
            hero.Items[slot] = item;
        else
            FindItem(item);
    }

    /// <summary>No castle is held here, so nothing is added to the chances.</summary>
    void TellMixBenefit(Character hero, byte[] message) => Send(Packet.Short(5, 0xBD, 0x09));
}
