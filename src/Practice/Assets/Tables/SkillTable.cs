/*
 * Holds the skills of the sample world and packs them into a table in which the position of a
 * record is the skill's number. Write goes through all 700 numbers, looks each one up in All and
 * lets Fill lay out those that exist; the rest stay empty but keep their place. Each record is
 * scrambled by DataTable before it joins the file. ItemTable also reads All while it builds its
 * scrolls and orbs, so the figures here reach beyond this one file.
 */
using System.Buffers.Binary;
using System.Text;

namespace Orvane.Practice;

/// <summary>What a skill costs and does. The use type tells the game's skill lists apart: 3 and 4 are master skills.</summary>
public readonly record struct SkillKind(int Number, string Name, int Damage, int Mana, int Distance, byte UseType = 0, int Needs = 0, byte Rank = 0)
{
    /// <summary>
    /// Numbers wrap round at this count: skill 330 keeps 330, while 519 becomes 69. Two skills 450
    /// apart would share an icon.
    /// </summary>
    const int ICONS = 450;

    /// <summary>Its place in the sheet of master skills, which holds no more.</summary>
    internal int IconNumber => Number % ICONS;
}

/// <summary>The skills of the sample world, and their file "skill_eng.bmd".</summary>
public static class SkillTable
{
    /// <summary>
    /// Numbers run from 0 to 699; a skill in All with a higher number would be left out of the file
    /// without any error.
    /// </summary>
    const int RECORDS = 700, RECORD = 108;

    /// <summary>
    /// Numbers have to be unique, as lookups take the first match. For items that teach a skill,
    /// damage also drives price and requirements, and mana can set the energy. The needed skill is
    /// the ordinary one that a master skill improves, not the node before it in the tree: 330 has
    /// 41 here but needs 328 in MasterTable. Ranks of master skills stand in both tables and have
    /// to be changed together.
    /// </summary>
    public static IReadOnlyList<SkillKind> All { get; } =
    [
        // number, name            damage mana distance (use type, needed skill, rank)
        new(1,   "Nube venenosa",       12,  42,  6),
        new(2,   "Roca ardiente",      21,  12,  6),
        new(3,   "Rayo",                17,  15,  6),
        new(4,   "Bola de fuego",       8,   3,   6),
        new(5,   "Llamarada",           25,  50,  6),
        new(6,   "Salto mágico",        0,   30,  6),
        new(7,   "Escarcha",            10,  38,  6),
        new(8,   "Torbellino",          40,  60,  6),
        new(9,   "Espíritus errantes",  45,  90,  7),
        new(10,  "Círculo de fuego",    120, 160, 0),
        new(11,  "Golpe de energía",    3,   1,   6),
        new(12,  "Destello azul",       80,  140, 6),
        new(13,  "Cometa azul",         70,  90,  6),
        new(14,  "Anillo infernal",     100, 200, 0),
        new(15,  "Salto compartido",    0,   90,  6),
        new(16,  "Escudo de alma",      0,   70,  6),
        new(17,  "Chispa",              3,   1,   6),
        new(18,  "Defensa",             0,   30,  0),
        new(19,  "Tajo descendente",    0,   9,   1),
        new(20,  "Estocada",            0,   9,   1),
        new(21,  "Gancho",              0,   8,   1),
        new(22,  "Golpe giratorio",     0,   9,   1),
        new(23,  "Corte veloz",         0,   10,  1),
        new(24,  "Disparo triple",      0,   5,   4),
        new(26,  "Curación",            0,   20,  6),
        new(27,  "Gran defensa",        0,   30,  6),
        new(28,  "Gran ataque",         0,   40,  6),
        new(30,  "Llamar duende",       0,   40,  0),
        new(31,  "Llamar lobo",         0,   60,  0),
        new(32,  "Llamar araña",        0,   90,  0),
        new(33,  "Llamar oso",          0,   110, 0),
        new(34,  "Llamar murciélago",   0,   160, 0),
        new(35,  "Llamar gólem",        0,   200, 0),
        new(36,  "Llamar draco",        0,   250, 0),
        new(38,  "Podredumbre",         95,  110, 6),
        new(39,  "Ventisca",            80,  120, 6),
        new(40,  "Nova",                0,   180, 6),
        new(41,  "Remolino de acero",   0,   10,  2),
        new(42,  "Furia de la tierra",  60,  20,  3),
        new(43,  "Lanza mortal",        70,  15,  4),
        new(44,  "Filo creciente",      70,  20,  4),
        new(45,  "Tres jabalinas",      70,  40,  6),
        new(46,  "Flecha en picado",    75,  20,  6),
        new(47,  "Empalar",             15,  8,   1),
        new(48,  "Vigor",               0,   22,  0),
        new(51,  "Flecha de hielo",     105, 10,  8),
        new(52,  "Flecha penetrante",   70,  7,   8),
        new(55,  "Tajo de fuego",       80,  15,  2),
        new(56,  "Tajo de poder",       0,   15,  5),
        new(57,  "Espiral de acero",    75,  20,  5),
        new(58,  "Soltar la nova",      0,   0,   6),
        new(59,  "Golpe encadenado",    0,   0,   2),
        new(60,  "Onda de fuerza",      10,  10,  4),
        new(61,  "Estallido de fuego",  100, 25,  6),
        new(62,  "Temblor",             150, 50,  0),
        new(63,  "Llamar al grupo",     0,   250, 0),
        new(64,  "Ímpetu",              0,   75,  0),
        new(65,  "Chispa eléctrica",    250, 200, 10),
        new(66,  "Onda mayor",          20,  15,  4),
        new(67,  "Aturdir",             0,   70,  2),
        new(68,  "Despertar",           0,   25,  0),
        new(69,  "Manantial de maná",   0,   35,  0),
        new(70,  "Manto invisible",     0,   80,  0),
        new(76,  "Tormenta de plasma",  60,  50,  6),
        new(77,  "Flecha infinita",     0,   50,  0),
        new(78,  "Grito de fuego",      130, 45,  6),
        new(120, "Cuervo: descansar",   0,   0,   0),
        new(121, "Cuervo: cazar",       0,   0,   0),
        new(122, "Cuervo: acompañar",   0,   0,   0),
        new(123, "Cuervo: a mi presa",  0,   0,   0),
        new(214, "Drenar vida",         35,  50,  6),
        new(215, "Cadena de rayos",     70,  85,  6),
        new(216, "Orbe eléctrico",      90,  115, 6),
        new(217, "Piel de espinas",     0,   80,  5),
        new(218, "Furia ciega",         0,   100, 5),
        new(219, "Sueño",               0,   20,  6),
        new(220, "Ceguera",             0,   25,  6),
        new(221, "Flaqueza",            0,   50,  6),
        new(222, "Coraza rota",         0,   50,  6),
        new(223, "Draco ardiente",      150, 90,  3),
        new(224, "Espectro blanco",     185, 115, 3),
        new(225, "Coloso",              235, 120, 3),
        new(230, "Lluvia de fuego",     95,  115, 6),
        new(232, "Aluvión de espadas",  90,  20,  3),
        new(233, "Saber antiguo",       0,   200, 0),
        new(234, "Reponerse",           0,   40,  6),
        new(235, "Salva de flechas",    40,  10,  6),
        new(236, "Espada en llamas",    140, 30,  3),
        new(237, "Anillo de rayos",     140, 50,  6),
        new(238, "Nova espectral",      110, 60,  4),
        new(260, "Puño certero",        0,   9,   1),
        new(261, "Patada baja",         0,   9,   1),
        new(262, "Patadas en cadena",   80,  15,  1),
        new(263, "Salto sombrío",       100, 20,  4),
        new(264, "Golpe del dragón",    120, 30,  4),
        new(265, "Patada del viento",   80,  15,  1),
        new(266, "Puños afilados",      0,   100, 0),
        new(267, "Aliento vital",       0,   50,  0),
        new(268, "Guardia firme",       0,   50,  0),
        new(269, "Carga cortante",      100, 20,  5),
        new(270, "Línea de fuego",      140, 50,  6),
        new(300, "Durabilidad maestra", 0,   0,   0, 3, 0, 1),
        new(301, "Defensa maestra",     0,   0,   0, 3, 0, 1),
        new(304, "Vida maestra",        0,   0,   0, 3, 0, 2),
        new(305, "Aliento maestro",     0,   0,   0, 3, 0, 2),
        new(328, "Tajo maestro",        20,  12,  1, 4, 19, 1),
        new(330, "Remolino maestro",    20,  13,  2, 4, 41, 2),
        new(378, "Llamarada maestra",   45,  55,  6, 4, 5, 2),
        new(379, "Rayo maestro",        37,  18,  6, 4, 3, 1),
        new(413, "Curación maestra",    0,   24,  6, 4, 26, 1),
        new(414, "Triple maestro",      20,  7,   6, 4, 24, 1),
        new(416, "Flecha maestra",      90,  9,   8, 4, 52, 2),
        new(417, "Defensa mayor",       0,   34,  6, 4, 27, 2),
        new(519, "Chispa mayor",        280, 220, 10, 4, 65, 2),
    ];

    /// <summary>
    /// The result is 700 * 108 = 75,600 bytes, however many skills All holds.
    /// </summary>
    internal static byte[] Write()
    {
        var file = new MemoryStream();
        // Goes by number and not through All, so the order of the list doesn't matter and gaps
        // such as 25 or 29 still get their record.
        for (int number = 0; number < RECORDS; number++)
        {
            var record = new byte[RECORD];
            // SkillKind is a struct, so a number without a skill yields a default value rather
            // than null.
            var skill = All.FirstOrDefault(one => one.Number == number);
            // The name tells a real skill from that default: it is null only there, while damage,
            // mana and distance may be 0 for real skills too.
            if (skill.Name != null)
                Fill(record, skill);
            // Empty records pass through here as well, so that every record in the file is
            // scrambled alike. As 108 is a multiple of 3, the key would fall the same way over the
            // file as a whole.
            file.Write(DataTable.Scramble(record));
        }
        return file.ToArray();
    }

    /// <summary>
    /// Expects a new record full of zeros, since it writes only the fields it knows and leaves the
    /// bytes between them alone.
    /// </summary>
    static void Fill(byte[] record, SkillKind skill)
    {
        // Keeps the low 16 bits only, so damage, mana, distance and numbers have to lie within 0
        // to 65,535.
        void Put16(int at, int value) => BinaryPrimitives.WriteUInt16LittleEndian(record.AsSpan(at), (ushort)value);

        // Latin-1 gives one byte for each character, accented Spanish letters included. Nothing
        // cuts the name here: it has to stay within 51 characters to keep a zero before the damage
        // at 52. The longest now, "Durabilidad maestra", has 19.
        Encoding.Latin1.GetBytes(skill.Name).CopyTo(record, 0);
        Put16(52, skill.Damage);
        Put16(54, skill.Mana);
        Put16(60, skill.Distance);
        // Ordinary skills leave this at 0, as well as the needed skill and the rank below; only
        // the master skills from 300 up set them.
        record[75] = skill.UseType;
        Put16(76, skill.Needs);
        record[91] = skill.Rank;
        // Written for ordinary skills too, where it equals the number, as those all lie below 450.
        Put16(92, skill.IconNumber);
    }
}
