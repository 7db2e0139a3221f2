namespace Orvane.Practice;

/// <summary>What a character visibly wears, as the client gets it: one block in lists and when somebody comes into view.</summary>
static class Appearance
{
    public const int CLASSIC_LENGTH = 18;
    public const int EXTENDED_LENGTH = 27;

    /// <summary>The equipment slots that are dressed: two weapons, helm, armour, pants, gloves, boots.</summary>
    const int PIECES = 7;
    const int WINGS = 7;
    const int PET = 8;

    /// <summary>One bit for each piece, for "is excellent" and "belongs to an ancient set".</summary>
    static readonly int[] pieceBits = [4, 2, 0x80, 0x40, 0x20, 0x10, 0x08];

    public static byte[] Encode(Character character, bool extended) => extended ? Extended(character) : Classic(character);

    /// <summary>All five pieces belong to one ancient set.</summary>
    public static bool HasWholeAncientSet(Character character)
    {
        const int HELM = 2;
        for (int slot = HELM; slot < PIECES; slot++)
        {
            if (character.Wears(slot) is not { Ancient: > 0 } piece || piece.Number != character.Wears(HELM)?.Number)
                return false;
        }
        return true;
    }

    static byte[] Classic(Character character)
    {
        var block = new byte[CLASSIC_LENGTH];
        block[0] = (byte)(character.Class << 3);
        var e = block.AsSpan(1);

        // Weapons are named by the low 12 bits of their type, armour by its number within the group.
        int first = character.Wears(0)?.Type ?? 0xFFF, second = character.Wears(1)?.Type ?? 0xFFF;
        int Number(int slot) => character.Wears(slot)?.Number ?? 0x1FF;
        int helm = Number(2), armour = Number(3), pants = Number(4), gloves = Number(5), boots = Number(6);
        var (wingKind, wing, cape) = Wing(character.Wears(WINGS));

        e[0] = (byte)first;
        e[1] = (byte)second;
        e[2] = (byte)((helm & 15) << 4 | armour & 15);
        e[3] = (byte)((pants & 15) << 4 | gloves & 15);
        e[4] = (byte)((boots & 15) << 4 | wingKind << 2 | 3);
        e[8] = (byte)((helm >> 4 & 1) << 7 | (armour >> 4 & 1) << 6 | (pants >> 4 & 1) << 5 | (gloves >> 4 & 1) << 4 | (boots >> 4 & 1) << 3 | wing);
        e[11] = (byte)(first >> 8 << 4);
        e[12] = (byte)(second >> 8 << 4 | helm >> 5);
        e[13] = (byte)(armour >> 5 << 4 | pants >> 5);
        e[14] = (byte)(gloves >> 5 << 4 | boots >> 5);

        int levels = 0;
        for (int slot = 0; slot < PIECES; slot++)
        {
            if (character.Wears(slot) is not { } piece)
                continue;
            levels |= Glow(piece) << 3 * slot;
            e[9] |= (byte)(piece.Excellent > 0 ? pieceBits[slot] : 0);
            e[10] |= (byte)(piece.Ancient > 0 ? pieceBits[slot] : 0);
        }
        e[10] |= (byte)(HasWholeAncientSet(character) ? 1 : 0);
        e[5] = (byte)(levels >> 16);
        e[6] = (byte)(levels >> 8);
        e[7] = (byte)levels;
        e[16] = (byte)(cape << 5);
        if (character.Wears(PET) is { Group: 13 } pet)
            Lead(e, pet);
        return block;
    }

    static byte[] Extended(Character character)
    {
        var block = new byte[EXTENDED_LENGTH];
        block[0] = (byte)character.Class;
        block[1] = (byte)(HasWholeAncientSet(character) ? 0x10 : 0);
        for (int slot = 0; slot <= WINGS; slot++)
        {
            int at = 2 + 3 * slot;
            var piece = character.Wears(slot);
            block[at] = piece is null ? (byte)0xFF : (byte)(piece.Group << 4 | piece.Number >> 8);
            block[at + 1] = piece is null ? (byte)0xFF : (byte)piece.Number;
            if (piece is not null && slot < PIECES)
                block[at + 2] = (byte)(Glow(piece) << 4 | (piece.Excellent > 0 ? 8 : 0) | (piece.Ancient > 0 ? 4 : 0));
        }
        if (character.Wears(PET) is { } pet)
        {
            block[25] = (byte)(pet.Group << 4 | FenrirColour(pet) << 1);
            block[26] = (byte)pet.Number;
        }
        return block;
    }

    /// <summary>Levels are shown in eight steps of brightness.</summary>
    public static int Glow(Item piece) => Math.Clamp((piece.Level - 1) / 2, 0, 7);

    /// <summary>Wings are named by their generation and a count inside it, some capes by a further number.</summary>
    static (int Kind, int Index, int Cape) Wing(Item? wings) => wings switch
    {
        { Group: 12, Number: 41 } => (1, 4, 0),
        { Group: 13, Number: 30 } => (2, 5, 0),
        { Group: 12, Number: 42 } => (2, 6, 0),
        { Group: 12, Number: 49 } => (2, 7, 0),
        { Group: 12, Number: 43 } => (3, 6, 0),
        { Group: 12, Number: 50 } => (3, 7, 0),
        { Group: 12, Number: <= 2 } => (1, wings.Number + 1, 0),
        { Group: 12, Number: >= 3 and <= 6 } => (2, wings.Number - 2, 0),
        { Group: 12, Number: >= 36 and <= 40 } => (3, wings.Number - 35, 0),
        { Group: 12, Number: >= 130 and <= 135 } => (3, 0, wings.Number - 129),
        _ => (0, 0, 0),
    };

    /// <summary>Each kind of mount and pet has its own bits.</summary>
    static void Lead(Span<byte> e, Item pet)
    {
        switch (pet.Number)
        {
            case <= 2:
                e[4] = (byte)(e[4] & ~3 | pet.Number);
                break;
            case 3:
                e[9] |= 1;
                break;
            case 4:
                e[11] |= 1;
                break;
            case 37:
                e[11] |= 4;
                e[15] |= (byte)FenrirColour(pet);
                e[16] |= (byte)(FenrirColour(pet) == 3 ? 1 : 0);
                break;
            default:
                e[15] |= (byte)(pet.Number switch { 64 => 0x20, 65 => 0x40, 123 => 0x60, 67 => 0x80, 106 => 0xA0, 80 => 0xE0, _ => 0 });
                break;
        }
    }

    /// <summary>0 red, 1 black, 2 blue, 3 gold: its excellent options show.</summary>
    static int FenrirColour(Item pet) => pet is { Group: 13, Number: 37 } ? Math.Min(pet.Excellent, 3) : 0;
}
