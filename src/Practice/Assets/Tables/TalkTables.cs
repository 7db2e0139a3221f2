using System.Buffers.Binary;
using System.Text;

namespace Orvane.Practice;

/// <summary>Names of creatures and people, and the texts of a few quests.</summary>
static class TalkTables
{
    /// <summary>By the numbers with which the server announces them.</summary>
    static readonly (int Type, string Name)[] names =
    [
        (0, "Minotauro"), (1, "Caballero maldito"), (2, "Limo verde"), (3, "Araña azul"), (4, "Minotauro bravo"), (5, "Guardia maldito"), (6, "Liche"), (7, "Ogro gris"),
        (8, "Minotauro negro"), (9, "Liche anciano"), (10, "Esqueleto armado"), (11, "Espectro"), (12, "Sabueso óseo"), (13, "Demonio rojo"), (14, "Esqueleto"), (15, "Arquero óseo"), (16, "Capitán óseo"),
        (305, "Lobo del bosque"), (314, "Ogro de la espesura"), (317, "Araña de seda"), (350, "Araña de las cloacas"), (352, "Custodio de los tanques"), (353, "Gólem de engranajes"), (355, "Espectro ahogado"), (356, "Centinela de latón"), (358, "Limo de cobre"),
        (230, "Tomás el mercader"), (231, "Ramiro el viajero"), (242, "Lucía la sanadora"), (243, "Nuria la mercadera"), (248, "Mateo el errante"), (249, "Guardia del pueblo"), (250, "Hugo el buhonero"),
        .. People.All.Select(person => (person.Type, person.Name)),
    ];

    static readonly string[] words =
    [
        "¡Bienvenido al pueblo! ¿Tienes un momento?", "Claro, cuéntame.", "Te ayudaré.", "Ahora no puedo. (Refuse)", "Limos en el prado",
        "Los limos se comen nuestras flores.;Ahuyenta a cinco de ellos al este de la plaza.", "¿Ya están a salvo las flores?", "Todavía no.", "Sí, todas.", "¡Gracias! Vuelve cuando quieras.",
        "Toros en el camino", "Tres toros violetas cierran el camino del este.;Haz que se vayan.", "¿Está libre el camino?",
    ];

    /// <summary>Texts by their places in the list above, counted from 1: speaker, player, subject, summary, answers.</summary>
    static readonly (int Group, int Number, int Npc, int Player, int Subject, int Summary, int[] Answers)[] steps =
    [
        (1, 1, 1, 2, 5, 6, [3, 4]),
        (1, 2, 7, 8, 5, 6, [8, 9]),
        (1, 3, 10, 0, 5, 6, [2]),
        (2, 1, 1, 2, 11, 12, [3, 4]),
        (2, 2, 13, 8, 11, 12, [8, 9]),
    ];

    public static void Make(AssetFolder assets)
    {
        var lines = names.Select(entry => $"{entry.Type}\t\"{entry.Name}\"");
        assets.Write("Local/Eng/NpcName_Eng.txt", Encoding.Latin1.GetBytes($"// Nombres del mundo de muestra\n{string.Join('\n', lines)}\nend\n"));
        assets.Write("Local/Eng/QuestWords_eng.bmd", Words());
        assets.Write("Local/QuestProgress.bmd", Progress());
    }

    static byte[] Words()
    {
        var file = new MemoryStream();
        for (int i = 0; i < words.Length; i++)
        {
            var text = Encoding.UTF8.GetBytes(words[i]);
            var header = new byte[6];
            BinaryPrimitives.WriteInt32LittleEndian(header, i + 1);
            BinaryPrimitives.WriteUInt16LittleEndian(header.AsSpan(4), (ushort)text.Length);
            file.Write(DataTable.Scramble(header));
            file.Write(DataTable.Scramble(text));
        }
        return file.ToArray();
    }

    static byte[] Progress()
    {
        var file = new MemoryStream();
        foreach (var step in steps)
        {
            var record = new byte[41];
            void Put32(int at, int value) => BinaryPrimitives.WriteInt32LittleEndian(record.AsSpan(at), value);

            Put32(0, step.Group << 16 | step.Number);
            record[4] = 1;
            Put32(5, step.Npc);
            Put32(9, step.Player);
            for (int i = 0; i < step.Answers.Length; i++)
                Put32(13 + i * 4, step.Answers[i]);
            Put32(33, step.Subject);
            Put32(37, step.Summary);
            file.Write(DataTable.Scramble(record));
        }
        return file.ToArray();
    }
}
