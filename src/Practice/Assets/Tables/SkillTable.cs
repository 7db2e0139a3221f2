using System.Buffers.Binary;
using System.Text;

namespace Orvane.Practice;

/// <summary>What a skill costs and does. The use type tells the game's skill lists apart: 3 and 4 are master skills.</summary>
public readonly record struct SkillKind(int Number, string Name, int Damage, int Mana, int Distance, byte UseType = 0, int Needs = 0, byte Rank = 0);

/// <summary>The skills of the sample world, and their file "skill_eng.bmd".</summary>
public static class SkillTable
{
    const int RECORDS = 700, RECORD = 108;

    public static IReadOnlyList<SkillKind> All { get; } =
    [
        // number  name                    damage mana distance
        new(1,   "Nube venenosa",          12,  42, 6),
        new(2,   "Lluvia de rocas",        21,  12, 6),
        new(3,   "Rayo",                   17,  15, 6),
        new(4,   "Bola de fuego",          8,   3,  6),
        new(5,   "Llamarada",              25,  50, 6),
        new(6,   "Salto mágico",           0,   30, 6),
        new(7,   "Escarcha",               10,  38, 6),
        new(8,   "Torbellino",             40,  60, 6),
        new(9,   "Espíritus errantes",     45,  90, 7),
        new(10,  "Círculo de fuego",       120, 160, 0),
        new(11,  "Golpe de energía",       3,   1,  6),
        new(12,  "Destello azul",          80,  140, 6),
        new(13,  "Meteoro",                70,  90, 6),
        new(14,  "Aurora helada",          100, 200, 0),
        new(16,  "Escudo de alma",         0,   70, 6),
        new(17,  "Chispa",                 3,   1,  6),
        new(18,  "Defensa",                0,   30, 0),
        new(19,  "Tajo descendente",       0,   9,  3),
        new(20,  "Estocada",               0,   9,  3),
        new(21,  "Gancho",                 0,   8,  3),
        new(22,  "Golpe giratorio",        0,   9,  3),
        new(23,  "Corte veloz",            0,   10, 3),
        new(24,  "Disparo triple",         0,   5,  6),
        new(26,  "Curación",               0,   20, 6),
        new(27,  "Gran defensa",           0,   30, 6),
        new(28,  "Gran ataque",            0,   40, 6),
        new(30,  "Llamar duende",          0,   40, 0),
        new(41,  "Remolino de acero",      0,   10, 2),
        new(42,  "Furia de la tierra",     60,  20, 3),
        new(43,  "Lanza mortal",           70,  15, 4),
        new(47,  "Empalar",                15,  8,  3),
        new(48,  "Vigor",                  0,   22, 0),
        new(51,  "Flecha de hielo",        105, 10, 8),
        new(52,  "Flecha penetrante",      70,  7,  8),
        new(55,  "Tajo de fuego",          80,  15, 2),
        new(56,  "Tajo de poder",          0,   15, 5),
        new(60,  "Onda de fuerza",         10,  10, 4),
        new(61,  "Estallido de fuego",     100, 25, 6),
        new(62,  "Temblor",                150, 50, 0),
        new(65,  "Chispa eléctrica",       250, 200, 10),
        new(214, "Drenar vida",            35,  50, 6),
        new(215, "Cadena de rayos",        70,  85, 6),
        new(260, "Puño certero",           0,   9,  2),
        new(261, "Patada baja",            0,   9,  2),
        new(300, "Durabilidad maestra",    0,   0,  0, 3, 0, 1),
        new(330, "Tajo maestro",           20,  12, 3, 4, 19, 2),
    ];

    internal static byte[] Write()
    {
        var file = new MemoryStream();
        for (int number = 0; number < RECORDS; number++)
        {
            var record = new byte[RECORD];
            var skill = All.FirstOrDefault(one => one.Number == number);
            if (skill.Name != null)
                Fill(record, skill);
            file.Write(DataTable.Scramble(record));
        }
        return file.ToArray();
    }

    static void Fill(byte[] record, SkillKind skill)
    {
        void Put16(int at, int value) => BinaryPrimitives.WriteUInt16LittleEndian(record.AsSpan(at), (ushort)value);

        Encoding.Latin1.GetBytes(skill.Name).CopyTo(record, 0);
        Put16(52, skill.Damage);
        Put16(54, skill.Mana);
        Put16(60, skill.Distance);
        record[75] = skill.UseType;
        Put16(76, skill.Needs);
        record[91] = skill.Rank;
        Put16(92, skill.Number);
    }
}
