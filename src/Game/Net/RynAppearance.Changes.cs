namespace Orvane;

partial struct RynAppearance
{
    /// <summary>Takes over one changed piece from a packet.</summary>
    public void ApplyItemChange(ReadOnlySpan<byte> item, int at)
    {
        bool isThere = item[at] != 0xFF || item[at + 5] != 0xFF;
        int excBits = item[at + 3] & 0x3F;
        SetEquipItem(item[at + 1] >> 4, isThere ? item[at + 5] >> 4 : -1, item[at] | (item[at + 3] & 0x80) << 1, -1,
            isThere && excBits != 0, isThere && (item[at + 4] & 3) != 0, excBits, isThere ? item[at + 1] & 15 : 0);
    }

    /// <summary>Wears an item whose true level is known.</summary>
    public void PutOn(int slot, in StoreItem item) =>
        SetEquipItem(slot, item.Group, item.Number, item.Level, item.Excellent, item.Ancient, item.ExcBits, -1);

    public void TakeOff(int slot) => SetEquipItem(slot, -1, 0, 0, false, false, 0, -1);

    /// <summary>Sets one piece; a group below 0 takes it off. Either the true level or the glow is known, the other is -1.</summary>
    public void SetEquipItem(int slot, int group, int number, int level, bool excellent, bool ancient, int excBits, int glow)
    {
        int code = group < 0 ? -1 : new ItemCode(group, number);
        if (slot is >= 0 and < 7 && (level >= 0 || glow >= 0) && Levels is not null && slot < Levels.Length)
            SetLevel(slot, code >= 0, level, excellent, ancient, glow);

        switch (slot)
        {
            case 0: Weapon0 = code; break;
            case 1:
                Weapon1 = code;
                DarkRaven = false;
                CarryRaven(RAVEN);
                break;
            case 2: Helm = code; break;
            case 3: Armor = code; break;
            case 4: Pants = code; break;
            case 5: Gloves = code; break;
            case 6: Boots = code; break;
            case 7: Wing = code; break;
            case 8:
                (Mount, FenrirColor, Helper, Pet) = (MountNone, 0, -1, -1);
                if (group == 13)
                    TakePet(number, (excBits & 4) != 0 ? 4 : (excBits & 2) != 0 ? 2 : excBits & 1);
                break;
        }
    }

    /// <summary>What an item of group 13 in the pet's slot becomes: a helper, a mount or a pet.</summary>
    internal void TakePet(int number, int fenrirColor)
    {
        switch (number)
        {
            case 0 or 1: Helper = number; break;
            case 2 or 3 or 4: Mount = number - 1; break;
            case 37: (Mount, FenrirColor) = (MountFenrir, fenrirColor); break;
            case 64 or 65 or 67 or 80 or 106 or 123: Pet = number; break;
        }
    }

    void SetLevel(int slot, bool isThere, int level, bool excellent, bool ancient, int glow)
    {
        // New arrays: copies of this look share the old ones.
        Levels = [.. Levels];
        RealLevels = RealLevels is null ? [-1, -1, -1, -1, -1, -1, -1] : [.. RealLevels];
        Levels[slot] = !isThere ? 0 : glow >= 0 ? Math.Min(glow, 7) : Math.Clamp((level - 1) / 2, 0, 7);
        RealLevels[slot] = glow >= 0 ? -1 : isThere ? Math.Clamp(level, 0, 15) : 0;

        int bit = SlotBit(slot);
        bool wasAncient = (AncMask & bit) != 0;
        ExcMask = isThere && excellent ? ExcMask | bit : ExcMask & ~bit;
        AncMask = isThere && ancient ? AncMask | bit : AncMask & ~bit;
        if (wasAncient && (AncMask & bit) == 0)
            FullAncient = false;
    }
}
