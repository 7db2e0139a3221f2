using System.Globalization;

namespace Orvane.Practice;

/// <summary>What happens to the hero without its doing.</summary>
partial class GameSession
{
    const double DEATH_SECONDS = 3;

    /// <summary>A client takes a line for dead after 8 seconds without a message, so one is always sent in time.</summary>
    const double REST_SECONDS = 4;

    double restsAt;
    double? wakesAt;
    int uses;

    internal void Suffer(int damage)
    {
        if (Hero is not { Health: > 0 } hero)
            return;
        hero.Health = Math.Max(0, hero.Health - damage);
        restsAt = server.Now + REST_SECONDS;
        Tell(player => player.Hit(id, damage, 250 * hero.Health / hero.MostHealth), toSelf: true);
        SendBars(hero);
        if (hero.Health > 0)
            return;
        Tell(_ => Killed(id, killer: 0), toSelf: true);
        SayAsServer("Has muerto. Vuelves al pueblo.");
        blows.Clear();
        wakesAt = server.Now + DEATH_SECONDS;
    }

    internal void SufferFrom(Creature monster)
    {
        Tell(_ => Packet.Short(9, 0x18).Bytes16BE(3, monster.Id).Byte(5, monster.Direction).Byte(6, ATTACK).Bytes16BE(7, id), toSelf: true);
        Later(SWING, () =>
        {
            if (monster.IsThere)
                SufferBlow(monster);
        });
    }

    void SufferBlow(Creature monster)
    {
        if (Hero is not { } hero)
            return;
        // Helm, armour, trousers, gloves and boots take the blows in turn.
        Wear(hero, 2 + server.Dice.Next(5));
        Suffer(Softened(hero, damage: monster.Level, monster.Level));
    }

    /// <summary>A monster does as it is told.</summary>
    internal void Meet(Creature monster, string deed)
    {
        if (deed == "strike")
            SufferFrom(monster);
        else if (deed == "die" && monster.IsMonster)
            Kill(Hero!, monster);
        else if (deed != "die")
            Tell(_ => Packet.Short(9, 0x19).Bytes16BE(3, int.Parse(deed, CultureInfo.InvariantCulture)).Bytes16BE(5, monster.Id).Bytes16BE(7, id), toSelf: true);
    }

    /// <summary>Gear suffers from every fortieth use. What is worn out stays, but it must be repaired.</summary>
    void Wear(Character hero, int place)
    {
        const int USES = 40;
        if (hero.Wears(place) is not { Durability: > 0, Kind.TwoHands: false } item || ++uses % USES != 0)
            return;
        hero.Items[place] = item with { Durability = item.Durability - 1 };
        Send(Packet.Short(5, 0x2A).Byte(3, place).Byte(4, item.Durability - 1));
    }

    /// <summary>A little comes back by itself, unless somebody struck the hero just now.</summary>
    void Rest(Character hero)
    {
        restsAt = server.Now + REST_SECONDS;
        if (hero.Health > 0)
        {
            hero.Health = Math.Min(hero.MostHealth, hero.Health + hero.MostHealth / 50 + 1);
            hero.Mana = Math.Min(hero.MostMana, hero.Mana + hero.MostMana / 25 + 1);
            hero.Shield = Math.Min(hero.MostShield, hero.Shield + hero.MostShield / 50 + 1);
        }
        SendBars(hero);
    }

    /// <summary>The dead wake where everybody begins.</summary>
    void Wake(Character hero)
    {
        wakesAt = null;
        // From another map one first has to travel.
        bool isAway = hero.Map != 0;
        if (isAway)
            MoveTo(0, World.START_X, World.START_Y);
        (hero.X, hero.Y) = (World.START_X, World.START_Y);
        hero.Restore();
        var news = Packet.Short(extended ? 36 : 28, 0xF3, 0x04).Byte(4, hero.X).Byte(5, hero.Y).Byte(6, hero.Map);
        Send(extended
            ? news.Bytes32LE(8, hero.Health).Bytes32LE(12, hero.Mana).Bytes32LE(16, hero.Shield).Bytes32LE(20, hero.Stamina).Bytes64BE(24, hero.Experience).Bytes32LE(32, hero.Money)
            : news.Bytes16LE(8, hero.Health).Bytes16LE(10, hero.Mana).Bytes16LE(12, hero.Shield).Bytes16LE(14, hero.Stamina).Bytes64BE(16, hero.Experience).Bytes32LE(24, hero.Money));
        SendBars(hero);
        if (!isAway)
            ShowSurroundings(hero);
    }

    /// <summary>Raises what fills the bars, and fills them.</summary>
    internal void Bless(int amount)
    {
        if (Hero is not { } hero)
            return;
        hero.Blessing = amount;
        hero.Restore();
        SendMaxima(hero);
        SendBars(hero);
    }

    /// <summary>What the bars can hold.</summary>
    void SendMaxima(Character hero)
    {
        Send(extended
            ? Packet.Short(24, 0x26).Byte(3, 0xFE).Bytes32LE(4, hero.MostHealth).Bytes32LE(8, hero.MostShield).Bytes32LE(12, hero.MostMana).Bytes32LE(16, hero.MostStamina)
            : Packet.Short(9, 0x26).Byte(3, 0xFE).Bytes16BE(4, hero.MostHealth).Bytes16BE(7, hero.MostShield));
        if (!extended)
            Send(Packet.Short(8, 0x27).Byte(3, 0xFE).Bytes16BE(4, hero.MostMana).Bytes16BE(6, hero.MostStamina));
    }

    internal void FindItem(Item item)
    {
        if (Hero is not { } hero)
            return;
        // Several things lie side by side.
        int x = hero.X + 1, y = hero.Y + 1;
        while (server.World.Drops.Values.Any(other => (other.Map, other.X, other.Y) == (hero.Map, x, y)))
            x++;
        var drop = server.World.Add(hero.Map, x, y, item);
        Tell(player => player.Dropped(drop, isFresh: true), toSelf: true);
    }

    internal void FillBag()
    {
        while (Hero is { } hero && Receive(hero, new(13, 8, Durability: 50)))
        {
        }
    }
}
