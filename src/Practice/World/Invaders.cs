namespace Orvane.Practice;

/// <summary>A group of monsters that comes with an event, and leaves with it unless somebody was faster.</summary>
readonly record struct Invaders(int Event, string Name, int Map, int Type, int X, int Y, int Level, int Count, int Toughness, Item? Prize)
{
    // Events by the numbers with which the client asks for them.
    public const int HAPPY_HOUR = 7, WHITE_WIZARD = 8, GOLDEN = 9, SILVER = 10, RIDARU = 11, RED_DRAGON = 12;

    static readonly Item
        box = new(14, 11, Durability: 1), bless = new(14, 13, Durability: 1), soul = new(14, 14, Durability: 1), chaos = new(12, 15, Durability: 1), life = new(14, 16, Durability: 1);

    /// <summary>On each map as strong as those who live there. Their king comes from the list of great monsters.</summary>
    public static readonly Invaders[] All =
    [
        //  event         name                     map type x    y    level count toughness prize
        new(GOLDEN,       "Saqueador dorado",      0,  78,  174, 146, 18,   5,    1,        box),
        new(GOLDEN,       "Dragón dorado",         0,  79,  200, 150, 28,   2,    2,        box),
        new(GOLDEN,       "Titán dorado",          1,  53,  122, 50,  38,   3,    2,        box),
        new(GOLDEN,       "Soldado dorado",        2,  54,  140, 56,  66,   4,    2,        box),

        new(RED_DRAGON,   "Dragón rojo",           0,  44,  176, 108, 24,   2,    3,        bless),
        new(RED_DRAGON,   "Dragón rojo",           2,  44,  150, 92,  76,   3,    3,        soul),

        new(SILVER,       "Titán plateado",        0,  700, 170, 172, 30,   1,    5,        life),
        new(SILVER,       "Guardia plateado",      0,  701, 166, 164, 22,   4,    1,        chaos),
        new(SILVER,       "Lancero plateado",      2,  702, 140, 110, 74,   4,    1,        chaos),

        new(WHITE_WIZARD, "Mago blanco",           0,  135, 172, 74,  32,   1,    6,        bless),
        new(WHITE_WIZARD, "Guardia del mago",      0,  136, 166, 80,  24,   3,    1,        soul),
        new(WHITE_WIZARD, "Arquero del mago",      0,  137, 180, 82,  24,   3,    1,        soul),

        new(RIDARU,       "Ridaru",                0,  561, 90,  186, 36,   1,    8,        life),
        new(RIDARU,       "Guardián de Ridaru",    0,  364, 96,  178, 26,   4,    1,        chaos),
    ];

    /// <summary>What the server calls an invasion: the number and the words in which it tells of it, and what then flies over the maps.</summary>
    public static (int Number, string Title, int Sky) Of(int kind) => kind switch
    {
        GOLDEN => (1, "Golden Invasion", 3),
        RED_DRAGON => (2, "Red Dragon Invasion", 1),
        SILVER => (3, "Silver Invasion", 0),
        WHITE_WIZARD => (0, "White Wizard", 0),
        _ => (0, "Ridaru", 0),
    };
}
