/*
 * Answers the character screen: lists an account's characters, creates and deletes them, and sends
 * one into the world. HandleCharacters picks the step by the message's sub code and passes on to
 * the world handler what is left over while a hero is present. The account's character list is the
 * shared state; Create and Delete change it, and CharacterList turns it into a packet.
 */
namespace Orvane.Practice;

partial class GameSession
{
    /// <summary>Classes that must be earned, with their bit in the account's flags.</summary>
    static readonly Dictionary<int, int> unlockBits = new() { [12] = 4, [16] = 2, [20] = 1, [24] = 8 };

    void HandleCharacters(Account account, int sub, byte[] message)
    {
        switch (sub)
        {
            case 0x00:
                QuitParty();
                LeaveWorld();
                Send(CharacterList(account));
                Send(Packet.Short(5, 0xDE, 0x00).Byte(4, account.Unlocked));
                break;
            case 0x01:
                Create(account, message.Text(4, 10), message.U8(14) >> 2);
                break;
            case 0x02:
                Delete(account, message.Text(4, 10), message.Text(14, 10));
                break;
            // A name that the account doesn't own fails this guard and falls through to the
            // default branch, so nobody enters with it.
            case 0x03 when account.Characters.Find(one => one.Name == message.Text(4, 10)) is { } chosen:
                EnterWorld(chosen);
                break;
            default:
                if (Hero is { } hero)
                    HandleWorld(hero, message);
                break;
        }
    }

    Packet CharacterList(Account account)
    {
        int appearance = extended ? Appearance.EXTENDED_LENGTH : Appearance.CLASSIC_LENGTH;
        // The appearance is framed by 15 bytes before it and the guild role after it; its length
        // depends on what the client understands.
        int entry = 16 + appearance;
        var list = Packet.Short(8 + entry * account.Characters.Count, 0xF3, 0x00)
            .Byte(4, account.Unlocked)
            .Byte(6, account.Characters.Count)
            .Byte(7, account.HasLargeVault ? 1 : 0);
        int at = 8;
        foreach (var character in account.Characters)
        {
            list.Byte(at, character.Slot)
                .Text(at + 1, character.Name, 10)
                .Bytes16LE(at + 12, character.Level)
                .Byte(at + 14, character.ControlCode)
                .Block(at + 15, Appearance.Encode(character, extended))
                .Byte(at + 15 + appearance, character.GuildRole);
            at += entry;
        }
        return list;
    }

    void Create(Account account, string name, int characterClass)
    {
        var answer = Packet.Short(19, 0xF3, 0x01);
        // Classes missing from the table are free to all. Class 12 needs bit 4, so flags of 6
        // allow it and flags of 3 don't.
        bool isUnlocked = !unlockBits.TryGetValue(characterClass, out int bit) || (account.Unlocked & bit) != 0;
        if (isUnlocked && name.Length >= 4 && name.All(char.IsAsciiLetterOrDigit) && account.Characters.Count < Account.MOST_CHARACTERS && !server.Accounts.IsNameTaken(name))
        {
            // Takes the lowest gap: with slots 0 and 2 in use it gives 1. The count check above
            // guarantees that one is free.
            int slot = Enumerable.Range(0, Account.MOST_CHARACTERS).First(free => account.Characters.All(one => one.Slot != free));
            account.Characters.Add(Newcomer.Make(name, characterClass, slot));
            answer.Byte(4, 1).Text(5, name, 10).Byte(15, slot).Bytes16LE(16, 1).Byte(18, characterClass << 3);
        }
        Send(answer);
    }

    /// <summary>Answers 1 when deleted, 2 for a wrong code, 0 when there is no such character.</summary>
    void Delete(Account account, string name, string code)
    {
        var character = account.Characters.Find(one => one.Name == name);
        int result = character is null ? 0 : !account.Password.Matches(code) ? 2 : 1;
        if (result == 1)
        {
            // Guild and party hold the character too, so it must leave them as well as the
            // account.
            account.Characters.Remove(character!);
            character!.Guild?.Remove(character);
            character.Party?.Remove(character);
        }
        Send(Packet.Short(5, 0xF3, 0x02).Byte(4, result));
    }

    void StoreKeys(Character hero, byte[] message)
    {
        if (message.Length >= 34)
            hero.Keys = message[4..34];
    }
}
