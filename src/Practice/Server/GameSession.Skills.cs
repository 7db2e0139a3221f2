namespace Orvane.Practice;

partial class GameSession
{
    const int HEALING = 26;
    const double BUFF_SECONDS = 120;

    /// <summary>What skills leave on somebody for a while, by the skill.</summary>
    static readonly Dictionary<int, int> lasting = new()
    {
        // skill effect
        [28] = 1, [420] = 1, [422] = 1,
        [27] = 2, [417] = 2, [423] = 2,
        [16] = 4, [403] = 4, [404] = 4,
        [64] = 5, [511] = 5, [515] = 5, [517] = 5,
        [77] = 6, [441] = 6,
        [48] = 8, [356] = 8, [360] = 8,
        [217] = 71,
        [218] = 81, [469] = 81,
        [233] = 82, [380] = 82, [383] = 82,
        [266] = 129,
        [267] = 130, [573] = 130,
        [268] = 131, [569] = 131, [572] = 131,
    };

    /// <summary>When each effect on the hero ends, and how strong it is.</summary>
    readonly Dictionary<int, (double Until, int Strength)> effects = [];

    /// <summary>The skill of a cast over an area whose hits are still to come.</summary>
    int? paidArea;

    void CastAtTarget(Character hero, byte[] message)
    {
        int skill = message.U16BE(3), target = message.U16BE(5);
        if (!Pay(hero, skill))
            return;
        Tell(_ => Packet.Short(9, 0x19).Bytes16BE(3, skill).Bytes16BE(5, id).Bytes16BE(7, target), toSelf: true);
        var receiver = server.Players.FirstOrDefault(player => player.id == target && player.Hero?.Map == hero.Map);
        if (receiver is null)
            StrikeLater(hero, skill, target, SkillDamage(hero, skill));
        else if (skill == HEALING)
            receiver.Heal(hero.Stats.Energy / 5 + 20);
        else if (lasting.TryGetValue(skill, out int effect))
            receiver.Feel(effect, strength: hero.Stats.Energy / 8 + 5);
    }

    void CastOverArea(Character hero, byte[] message)
    {
        paidArea = Pay(hero, message.U16BE(3)) ? message.U16BE(3) : null;
        if (paidArea is not null)
            Tell(_ => Packet.Short(10, 0x1E).Bytes16BE(3, message.U16BE(3)).Bytes16BE(5, id).Byte(7, message.U8(5)).Byte(8, message.U8(6)).Byte(9, message.U8(7)), toSelf: true);
    }

    /// <summary>Follows a cast over an area. Without one that was paid nobody is hit.</summary>
    void HitByArea(Character hero, byte[] message)
    {
        if (message.U16BE(3) != paidArea)
            return;
        paidArea = null;
        for (int i = 0; i < message.U8(8); i++)
            StrikeLater(hero, message.U16BE(3), message.U16BE(9 + 3 * i), SkillDamage(hero, message.U16BE(3)));
    }

    /// <summary>Nothing is answered to somebody who has not the mana for it.</summary>
    bool Pay(Character hero, int skill)
    {
        int mana = SkillTable.All.FirstOrDefault(one => one.Number == skill).Mana;
        if (hero.Mana < mana || hero.Health <= 0)
            return false;
        hero.Mana -= mana;
        if (mana > 0)
            SendBars(hero);
        return true;
    }

    void Heal(int amount)
    {
        if (Hero is not { Health: > 0 } hero)
            return;
        hero.Health = Math.Min(hero.MostHealth, hero.Health + amount);
        SendBars(hero);
    }

    /// <summary>An effect begins, or lasts longer.</summary>
    void Feel(int effect, int strength)
    {
        bool isNew = !effects.ContainsKey(effect);
        effects[effect] = (server.Now + BUFF_SECONDS, strength);
        if (isNew)
            Tell(_ => Effect(effect, isOn: true), toSelf: true);
    }

    Packet Effect(int effect, bool isOn) => Packet.Short(7, 0x07).Byte(3, isOn ? 1 : 0).Bytes16BE(4, id).Byte(6, effect);

    void EndEffects()
    {
        foreach (int effect in effects.Where(pair => pair.Value.Until <= server.Now).Select(pair => pair.Key).ToArray())
        {
            effects.Remove(effect);
            Tell(_ => Effect(effect, isOn: false), toSelf: true);
        }
    }

    /// <summary>The hero knows all that its class can learn.</summary>
    internal void LearnAll()
    {
        if (Hero is not { } hero)
            return;
        hero.Skills.Clear();
        hero.Skills.AddRange(ClassSkills.Of(hero.Class));
        Send(Skills(hero));
    }
}
