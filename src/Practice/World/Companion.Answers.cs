namespace Orvane.Practice;

// How the companion answers what others ask of her.
partial class Companion
{
    const int OFFERED_MONEY = 50_000;

    void React(byte[] message)
    {
        switch (message.Code(), message.U8(3))
        {
            case (0x02, _):
                Talk(0x02, message.Text(3, 10), "¡Hola! Aquí estoy, junto a la fuente.");
                break;
            case (0x36, _):
                Say(0xC1, 0x04, 0x37, 1);
                break;
            case (0x37, 1):
                OfferJewel();
                break;
            case (0x3C, 1):
                Say(0xC1, 0x04, 0x3C, 1);
                break;
        }
    }

    /// <summary>She always finds another jewel.</summary>
    void OfferJewel()
    {
        const int JEWEL = 13;
        Hero.Items[JEWEL] = new(14, 13, Durability: 1);
        Say(Packet.Short(19, 0x24).Byte(4, JEWEL).Byte(17, 1).Bytes);
        Say(Packet.Short(8, 0x3A).Bytes32LE(4, OFFERED_MONEY).Bytes);
    }
}
