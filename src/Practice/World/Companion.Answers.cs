namespace Orvane.Practice;

// How the companion answers what others ask of her.
partial class Companion
{
    void React(byte[] message)
    {
        switch (message.Code(), message.U8(3))
        {
            case (0x00, _):
                AnswerLine(message.Text(3, 10), message.Text(13, 90));
                break;
            case (0x02, _):
                Talk(0x02, message.Text(3, 10), "¡Hola! Aquí estoy, junto a la fuente.");
                break;
            case (0x36, _):
                Say(0xC1, 0x04, 0x37, 1);
                break;
            case (0x38 or 0x39 or 0x3B, _):
                Bid();
                break;
            case (0x3C, 1):
                Say(0xC1, 0x04, 0x3C, 1);
                break;
            case (0x3D, _):
                TakeHome();
                break;
            case (0x40, _):
                Say(0xC1, 0x06, 0x41, 1, message[3], message[4]);
                break;
            case (0x50, _):
                Say(0xC1, 0x06, 0x51, 1, message[3], message[4]);
                break;
            case (0xAA, 0x02):
                Say(Packet.Short(17, 0xAA, 0x02).Byte(4, 1).Bytes16BE(5, message.U16BE(4)).Bytes);
                break;
            case (0xC2, _):
                Say(Packet.Short(14, 0xC2, 0x01).Text(4, message.Text(3, 10), 10).Bytes);
                break;
        }
    }

    /// <summary>She greets back where she was greeted: a first character says on which channel.</summary>
    void AnswerLine(string speaker, string text)
    {
        if (speaker == Hero.Name || !text.Contains("hola", StringComparison.OrdinalIgnoreCase))
            return;
        string channel = text[0] is '~' or '@' or '$' ? text[..1] : speaker == "[POST]" ? "/post " : "";
        Speak($"{channel}¡Buenas, {(speaker == "[POST]" ? "amigos" : speaker)}!");
    }

    /// <summary>She gives what a merchant would: a jewel to whoever offers its price, and the rest in money.</summary>
    void Bid()
    {
        const int BAG = 0, OFFER = 1, PLACE = 13;
        Item jewel = new(14, 13, Durability: 1);
        long worth = Session.OfferedWorth, price = ItemRules.BuyPrice(jewel.Classic());
        bool givesJewel = worth >= price;
        if (givesJewel && !Session.HoldsThings)
        {
            // She always finds another one.
            Hero.Items[PLACE] = jewel;
            Say(Packet.Short(19, 0x24).Byte(3, BAG).Byte(4, PLACE).Byte(17, OFFER).Bytes);
        }
        else if (!givesJewel && Session.HoldsThings)
        {
            Say(Packet.Short(19, 0x24).Byte(3, OFFER).Byte(17, BAG).Byte(18, PLACE).Bytes);
        }
        Say(Packet.Short(8, 0x3A).Bytes32LE(4, Math.Min(Hero.Money, givesJewel ? worth - price : worth)).Bytes);
    }

    /// <summary>What she has got in trades doesn't fill her bag.</summary>
    void TakeHome()
    {
        const int OWN = 15;
        foreach (int slot in Hero.Items.Keys.Where(slot => slot >= OWN && Cells.Contains(Cells.Bag, slot)).ToArray())
            Hero.Items.Remove(slot);
    }
}
