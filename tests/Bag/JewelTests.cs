/*
 * Applies jewels to items and checks three stages: the refusal or question before anything is
 * sent, the request, and the server's answer. With the pointer's path, Use picks the jewel, a tap
 * on an item picks the target, and ConfirmJewel agrees to the question; TryApply goes straight to
 * the request. One jewel at a time may wait for its result.
 */
namespace Orvane.Tests;

public sealed class JewelTests
{
    /// <summary>
    /// A limit is the level that a jewel can reach: 13 is refused on an item that is already +6,
    /// while 14 still works at +7 and stops at +9. Refusals appear as status, questions in
    /// JewelQuestion.
    /// </summary>
    [Theory]
    // jewel, item: group, number, level; what the player reads, or is asked
    [InlineData(13, 0, 3, 6, "Jewel of Bless sube hasta +6. Para seguir usa Jewel of Soul (hasta +9).", false)]
    [InlineData(14, 0, 3, 7, "Jewel of Soul en Item 0/3 +7\nÉxito: 50 % (75 % si el ítem tiene Luck)\nSi sale bien: queda +8\nSi falla: VUELVE A +0\nLa joya se gasta en los dos casos.", true)]
    [InlineData(14, 0, 3, 9, "Jewel of Soul sube hasta +9. Desde +9 se sigue en la Chaos Machine.", false)]
    [InlineData(43, 0, 3, 0, "Primero ponle una opción con Jewel of Harmony.", false)]
    [InlineData(13, 13, 37, 0, "¿Reparar Item 13/37 con Jewel of Bless?", true)]
    [InlineData(13, 14, 3, 0, "Las joyas se aplican a armas, armaduras, escudos y alas.", false)]
    public void A_jewel_is_refused_or_asked_about(int jewel, int group, int number, int level, string text, bool isQuestion)
    {
        using var server = new QuietServer();
        QuietServer.Give(12, 14, jewel);
        QuietServer.Give(20, group, number, level);
        BagItems.Use(12);
        BagItems.OnItemTapped(Hero.Inventory[20], Storage.Bag);
        Assert.Equal(text, isQuestion ? Jewels.JewelQuestion?.Text : Status.Last);
        Assert.Empty(server.Heard());
        if (!isQuestion)
            return;

        // Another thing lies there by now: the jewel is not for it.
        Hero.PutItem(QuietServer.Item(20, 0, 5));
        // The question was about the item that lay there before. Agreeing now must not spend the
        // jewel on its successor.
        Jewels.ConfirmJewel();
        Assert.Empty(server.Heard());
    }

    [Fact]
    public void The_result_shows_in_the_item()
    {
        using var server = new QuietServer();
        QuietServer.Give(12, 14, 13);
        QuietServer.Give(20, 0, 3, level: 5);
        Jewels.TryApply(12, 20);
        Assert.Equal(["C306260C1400"], server.Heard());
        Jewels.TryApply(12, 20);
        Assert.Equal("Espera el resultado de la joya anterior.", Status.Last);
        // The answer names slot 14, or 20, and brings the item's new bytes; 30 is 6 * 8, so +6.
        server.Says("C1 11 F3 14 14 03 30 14 00 00 00 00 FF FF FF FF FF");
        Assert.Equal(("¡Éxito! Item 0/3 ahora +6", 6), (Status.Last, Hero.Inventory[20].Level));

        QuietServer.Give(30, 0, 3, level: 2);
        Jewels.TryApply(12, 30);
        // A refusal names no slot. The text takes item and jewel from the request that is waiting.
        server.Says("C1 09 26 FD 00 00 00 00 00");
        Assert.Equal("No se aplicó (la joya no se gastó): Item 0/3 no se puede mejorar con Jewel of Bless.", Status.Last);

        // The refusal of a box is not the jewel's.
        QuietServer.Give(40, 14, 11);
        // Two requests now wait, and the refusal goes to the older one, the box. The jewel keeps
        // waiting, so the success after it still finds its request.
        BagItems.Use(40);
        Jewels.TryApply(12, 30);
        server.Says("C1 09 26 FD 00 00 00 00 00");
        Assert.Equal("No se pudo usar Item 14/11 ahora.", Status.Last);
        server.Says("C1 11 F3 14 1E 03 18 14 00 00 00 00 FF FF FF FF FF");
        Assert.Equal("¡Éxito! Item 0/3 ahora +3", Status.Last);
        // An empty cell gives -1, and so does 210.
        Assert.Equal((30, -1, -1), (Jewels.ItemSlotAtCell(30), Jewels.ItemSlotAtCell(31), Jewels.ItemSlotAtCell(210)));
    }
}
