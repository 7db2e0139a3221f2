using System.Text.Json.Serialization;

namespace Orvane.Practice;

/// <summary>A learned skill: its place in the list, its number and its level.</summary>
readonly record struct Skill(int Index, int Number, int Level = 0);

/// <summary>A player's character. What can be set is kept from one evening to the next.</summary>
sealed class Character
{
    public required string Name { get; init; }
    /// <summary>0, 4, 8 … 24.</summary>
    public required int Class { get; init; }
    /// <summary>Its place among the account's characters.</summary>
    public int Slot { get; set; }
    public int Level { get; set; } = 1;
    public int MasterLevel { get; set; }
    public int MasterPoints { get; set; }
    /// <summary>Beyond what its master level took.</summary>
    public long MasterGain { get; set; }
    /// <summary>The levels of its master skills.</summary>
    public Dictionary<int, int> MasterSkills { get; init; } = [];
    /// <summary>The first reset of the tree is free.</summary>
    public bool HasResetTree { get; set; }
    public int Resets { get; set; }
    public int MasterResets { get; set; }
    public int Points { get; set; }
    public Stats Stats { get; set; }
    public long Money { get; set; } = 10_000;
    public long Experience { get; set; }
    public int ControlCode { get; init; }
    /// <summary>See <see cref="Guild"/>; 255 is none.</summary>
    public int GuildRole { get; set; } = Guild.NONE;
    [JsonIgnore]
    public Guild? Guild { get; set; }
    [JsonIgnore]
    public Party? Party { get; set; }
    public HashSet<string> Friends { get; init; } = [];
    /// <summary>Which of the two gens it joined, 1 or 2, and what it did for them.</summary>
    public int Gens { get; set; }
    public int Contribution { get; set; }
    /// <summary>Below 3 a hero, 3 like everybody, above a murderer.</summary>
    public int State { get; set; } = 3;

    public int Map { get; set; }
    public int X { get; set; } = World.START_X;
    public int Y { get; set; } = World.START_Y;
    /// <summary>0 to 7, in steps of 45 degrees.</summary>
    public int Direction { get; set; } = 1;

    public int Health { get; set; }
    public int Mana { get; set; }
    public int Shield { get; set; }
    public int Stamina { get; set; }

    /// <summary>By slot: 0 to 11 is worn, the bag begins at 12.</summary>
    public SortedDictionary<int, Item> Items { get; init; } = [];
    public List<Skill> Skills { get; init; } = [];
    /// <summary>How many further pages the bag has, 0 to 4.</summary>
    public int Pages { get; set; }

    /// <summary>Prizes of the battle pass that it has: the goal, and whether it was the one for VIP accounts.</summary>
    public HashSet<(int Goal, bool Vip)> Claimed { get; init; } = [];
    /// <summary>What collectors have registered for it.</summary>
    public int Renas { get; set; }
    public int Coins { get; set; }
    /// <summary>The settings of its helper, as the client stored them.</summary>
    public byte[]? Helper { get; set; }

    /// <summary>The own shop sells what lies in its part of the bag. Clients forget the prices with the connection.</summary>
    [JsonIgnore]
    public Dictionary<int, uint> Prices { get; } = [];
    public string ShopTitle { get; set; } = "";
    [JsonIgnore]
    public bool IsShopOpen { get; set; }

    /// <summary>By the quest's group.</summary>
    public Dictionary<int, QuestState> Quests { get; init; } = [];
    public QuestState[] ClassQuests { get; init; } = [.. Quest.OfClasses.Select(_ => new QuestState())];

    public QuestState QuestOf(Quest quest) => Quests.TryGetValue(quest.Group, out var state) ? state : Quests[quest.Group] = new();

    /// <summary>What the client stored about its keys: ten skills, four potions. Empty places are all ones.</summary>
    public byte[] Keys { get; set; } = [.. Enumerable.Repeat((byte)0xFF, 26), 0, 0, 0, 0];

    /// <summary>Added to health, mana and shield, so that they need more than 16 bits.</summary>
    public int Blessing { get; set; }

    public int MostHealth => 60 + Stats.Vitality * 3 + Level * 2 + Blessing;
    public int MostMana => 20 + Stats.Energy * 2 + Level + Blessing;
    public int MostShield => 20 + Blessing + (Stats.Strength + Stats.Agility + Stats.Vitality + Stats.Energy) + Level * Level / 30;
    public int MostStamina => (Stats.Strength + Stats.Agility + Stats.Vitality + Stats.Energy) / 4;

    public long NextExperience => ExperienceFor(Level);

    /// <summary>What this level takes alone.</summary>
    public int NextStep => (int)(NextExperience - ExperienceFor(Level - 1));

    /// <summary>All the experience that the next level takes.</summary>
    public static long ExperienceFor(long level) =>
        10 * level * level * (level + 9) + (level > 255 ? (1000 * level - 246_000) * (level - 255) * (level - 255) : 0);

    public const int MOST_LEVEL = 400;

    /// <summary>Master levels go on where normal ones end, at half the experience.</summary>
    public static long MasterExperienceFor(int masterLevel) => (ExperienceFor(masterLevel + MOST_LEVEL) - ExperienceFor(MOST_LEVEL)) / 2;

    public Item? Wears(int slot) => Items.GetValueOrDefault(slot);

    /// <summary>Back to full health, as after entering or a level.</summary>
    public void Restore()
    {
        Health = MostHealth;
        Mana = MostMana;
        Shield = MostShield;
        Stamina = MostStamina;
    }
}

readonly record struct Stats(int Strength, int Agility, int Vitality, int Energy, int Command = 0)
{
    /// <summary>What a new character of each class begins with, by class / 4.</summary>
    static readonly Stats[] start =
    [
        new(18, 18, 15, 30),
        new(28, 20, 25, 10),
        new(22, 25, 20, 15),
        new(26, 26, 26, 26),
        new(26, 20, 20, 15, 25),
        new(21, 21, 18, 23),
        new(32, 27, 25, 20),
    ];

    public static Stats ForNew(int characterClass) => start[Math.Clamp(characterClass / 4, 0, start.Length - 1)];
}
