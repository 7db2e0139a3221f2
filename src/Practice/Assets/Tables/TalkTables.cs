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
        (230, "Tomás el mercader"), (231, "Ramiro el viajero"), (242, "Lucía la sanadora"), (243, "Nuria la mercadera"), (248, "Mateo el errante"), (250, "Hugo el buhonero"),
        .. People.All.Select(person => (person.Type, person.Name)), .. Invaders.All.Select(group => (group.Type, group.Name)).Distinct(),
    ];

    /// <summary>Counted from 1, as the steps of the tasks name them.</summary>
    const int LISTEN = 1, HELP = 2, REFUSE = 3, NOT_YET = 4, DONE = 5, FIRST_TASK = 6;

    static readonly string[] answers = ["Claro, cuéntame.", "Te ayudaré.", "Ahora no puedo. (Refuse)", "Todavía no.", "Sí, ya está hecho."];

    /// <summary>By the number of the task: what it is about, what is to be done, and what one is asked later.</summary>
    static readonly (string Subject, string Summary, string Question)[] tasks =
    [
        ("Arañas en el prado", "Las arañas azules se comen nuestras flores.;Ahuyenta a cinco de ellas al este de la plaza.", "¿Ya están a salvo las flores?"),
        ("Limos en el camino", "Tres limos verdes cierran el camino del este.;Haz que se vayan.", "¿Está libre el camino?"),
        ("Caballeros malditos", "Más allá de los limos vagan caballeros que olvidaron su juramento.;Vence a seis de ellos.", "¿Descansan por fin los caballeros?"),
        ("Los ogros del este", "Los ogros grises tiran piedras a las carretas, a ambos lados del camino.;Vence a seis de ellos.", "¿Pueden pasar las carretas?"),
        ("Minotauros", "Al norte del camino del este hay minotauros, y nadie se atreve a segar allí.;Vence a seis de ellos.", "¿Se puede segar el prado?"),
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
        string[] words = [.. answers, .. tasks.SelectMany(task => (string[])[task.Subject, task.Summary, task.Question])];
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
        for (int i = 0; i < tasks.Length; i++)
        {
            int subject = FIRST_TASK + 3 * i, summary = subject + 1, question = subject + 2;
            file.Write(Step(i + 1, Quest.OFFER, summary, LISTEN, subject, summary, HELP, REFUSE));
            file.Write(Step(i + 1, Quest.RUNNING, question, NOT_YET, subject, summary, NOT_YET, DONE));
        }
        return file.ToArray();
    }

    static byte[] Step(int task, int step, int speaker, int player, int subject, int summary, int firstAnswer, int secondAnswer)
    {
        var record = new byte[41];
        void Put32(int at, int value) => BinaryPrimitives.WriteInt32LittleEndian(record.AsSpan(at), value);

        Put32(0, task << 16 | step);
        record[4] = 1;
        Put32(5, speaker);
        Put32(9, player);
        Put32(13, firstAnswer);
        Put32(17, secondAnswer);
        Put32(33, subject);
        Put32(37, summary);
        return DataTable.Scramble(record);
    }
}
