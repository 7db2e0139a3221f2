/*
 * Builds three files of the game's texts from tables: the names of creatures and people, the words
 * of the quests, and the steps that say which words appear when. Make writes them, taking the
 * second from Words and the third from Progress, which packs its records with Step. The numbers of
 * the words are not kept in the tables but follow from position: five answers first, then three
 * texts for each task. Words and Progress both work them out, so they must walk the tasks in the
 * same order and count alike.
 */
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
        (17, "Minotauro de las criptas"), (19, "Draco del hielo"), (20, "Gólem de piedra"), (21, "Sabueso de fuego"), (22, "Espectro de la ventisca"), (24, "Lobo negro"),
        (46, "Araña del abismo"), (51, "Marinero ahogado"), (60, "Demonio de arena"), (62, "Esqueleto del desierto"),
        (131, "Puerta del castillo"), (132, "Estatua de cristal"), (144, "Espectro del templo"), (146, "Sabueso de las ruinas"), (147, "Limo carmesí"), (148, "Esqueleto de las ruinas"),
        (163, "Guerrero del caos"), (505, "Guardián óseo"), (506, "Araña de la fortaleza"), (507, "Minotauro de la fortaleza"),
        (305, "Lobo del bosque"), (314, "Ogro de la espesura"), (317, "Araña de seda"), (350, "Araña de las cloacas"), (352, "Custodio de los tanques"), (353, "Gólem de engranajes"), (355, "Espectro ahogado"), (356, "Centinela de latón"), (358, "Limo de cobre"),
        (404, "Doble armado"), (405, "Doble encapuchado"),
        (230, "Tomás el mercader"), (231, "Ramiro el viajero"), (242, "Lucía la sanadora"), (243, "Nuria la mercadera"), (248, "Mateo el errante"), (250, "Hugo el buhonero"),
        .. Boss.All.Select(boss => (boss.Type, boss.Name)), .. People.All.Select(person => (person.Type, person.Name)), .. Invaders.All.Select(group => (group.Type, group.Name)),
    ];

    /// <summary>Counted from 1, as the steps of the tasks name them.</summary>
    const int LISTEN = 1, HELP = 2, REFUSE = 3, NOT_YET = 4, DONE = 5, FIRST_TASK = 6;

    /// <summary>
    /// The position decides the number: index 0 is LISTEN, index 4 is DONE. Another answer here
    /// pushes the texts of the tasks back in Words, so FIRST_TASK must grow with it, or Progress
    /// points at the wrong texts.
    /// </summary>
    static readonly string[] answers = ["Claro, cuéntame.", "Te ayudaré.", "Ahora no puedo. (Refuse)", "Todavía no.", "Sí, ya está hecho."];

    /// <summary>By the number of the task: what it is about, what is to be done, and what one is asked later.</summary>
    static readonly Dictionary<int, (string Subject, string Summary, string Question)> tasks = new()
    {
        [1] = ("Arañas en el prado", "Las arañas azules se comen nuestras flores.;Ahuyenta a cinco de ellas al este de la plaza.", "¿Ya están a salvo las flores?"),
        [2] = ("Limos en el camino", "Tres limos verdes cierran el camino del este.;Haz que se vayan.", "¿Está libre el camino?"),
        [3] = ("Caballeros malditos", "Más allá de los limos vagan caballeros que olvidaron su juramento.;Vence a seis de ellos.", "¿Descansan por fin los caballeros?"),
        [4] = ("Los ogros del este", "Los ogros grises tiran piedras a las carretas, a ambos lados del camino.;Vence a seis de ellos.", "¿Pueden pasar las carretas?"),
        [5] = ("Minotauros", "Al norte del camino del este hay minotauros, y nadie se atreve a segar allí.;Vence a seis de ellos.", "¿Se puede segar el prado?"),
        [6] = ("Liches en el lago", "Donde el río deja el lago se reúnen liches ancianos. Desde Ziruride 2 no está lejos.;Vence a seis de ellos.", "¿Vuelven los pescadores al lago?"),
        [7] = ("Bajo las tumbas", "En la sala de columnas de Dungeon los esqueletos no descansan.;Viaja allí y vence a ocho de ellos.", "¿Hay silencio bajo las tumbas?"),
        [8] = ("Aullidos en el molino", "Los sabuesos óseos de Noria no dejan moler a nadie.;Viaja allí y vence a ocho de ellos.", "¿Gira otra vez el molino?"),
        [9] = ("Lobos en la nieve", "En Ruzuvo los lobos negros siguen a los viajeros por el camino.;Viaja allí y vence a ocho de ellos.", "¿Es seguro el camino de la nieve?"),
        [10] = ("El fondo del mar", "Las arañas del abismo han tejido sus redes ante el barco hundido de Rodeda.;Viaja allí y vence a diez de ellas.", "¿Se puede llegar al barco?"),
        [11] = ("Fuego en la arena", "Los sabuesos de fuego de Duruve queman las caravanas.;Viaja allí y vence a diez de ellos.", "¿Cruzan ya las caravanas?"),
        [12] = ("La ciudad hundida", "Entre las terrazas de Kalima cazan los sabuesos de las ruinas.;Viaja allí y vence a diez de ellos.", "¿Se puede pasear por las ruinas?"),
        [13] = ("El bosque de Zuri", "Los lobos del bosque de Zuri ya no temen a nadie.;Viaja allí y vence a diez de ellos.", "¿Temen los lobos de nuevo?"),
        [14] = ("Guardianes sin dueño", "Los guardianes óseos de la Fortaleza obedecen a un rey que murió.;Viaja allí y vence a ocho de ellos.", "¿Sabe ya la guardia que su rey murió?"),
        [15] = ("Entre las nubes", "En las islas de Ruvuvu aúllan los espectros de la ventisca.;Viaja allí y vence a doce de ellos.", "¿Se puede dormir en las islas?"),
        [16] = ("Agua de cobre", "El agua de Zeruvuz sabe a metal: son los limos de cobre.;Viaja allí y vence a doce de ellos.", "¿Está limpia el agua?"),
        [17] = ("Centinelas de latón", "En Zeruvuz Relics los centinelas de latón no dejan pasar a nadie.;Viaja allí y vence a doce de ellos.", "¿Está abierto el paso?"),
        [18] = ("Engranajes", "Detrás de los centinelas, los gólems de engranajes construyen otros gólems.;Vence a doce de ellos en Zeruvuz Relics.", "¿Están parados los engranajes?"),
        [19] = ("La Hidra", "En el fondo del mar de Rodeda vive la Hidra, y nadie le ha contado las cabezas.;Véncela una vez.", "¿Cuántas cabezas tenía?"),
        [20] = ("Kundun", "En las pasarelas del lago de Kalima se pasea la ilusión del rey de los abismos.;Véncela una vez.", "¿Era solo una ilusión?"),
        [21] = ("Los últimos custodios", "Solo los custodios de los tanques guardan aún los secretos de Zeruvuz Relics.;Vence a doce de ellos.", "¿Qué guardaban los tanques?"),
        [22] = ("La gran prueba", "Quien entra por Fortaleza 2 busca a los mejores. Tú lo eres.;Vence allí a ocho arañas de la fortaleza.", "¿Hay alguien mejor que tú?"),
        [30] = ("Bolsillos nuevos", "Con tela de liche anciano te coso un bolsillo más para tu inventario.;Vence a seis, donde el río deja el lago.", "¿Tienes la tela?"),
        [31] = ("Más bolsillos", "Para otro bolsillo necesito hilo fuerte. Los gólems de piedra de Ruzuvo lo llevan entre las grietas.;Vence a ocho de ellos.", "¿Tienes el hilo?"),
        [32] = ("Botones de hueso", "Otro bolsillo pide botones. Los esqueletos de las ruinas de Kalima tienen de sobra.;Vence a ocho de ellos.", "¿Tienes los botones?"),
        [33] = ("El último bolsillo", "El último bolsillo lo coso con seda de espectro ahogado, de Zeruvuz.;Vence a diez de ellos.", "¿Tienes la seda?"),
        [40] = ("Una carta entre espectros", "Un espectro de Dungeon guarda una Chaos Card, pero no dice cuál.;Vence a ocho de ellos.", "¿Apareció la carta?"),
        [41] = ("Una carta mojada", "Los marineros ahogados de Rodeda se juegan una Chaos Card.;Vence a ocho de ellos.", "¿Se ha secado la carta?"),
        [42] = ("Una carta de seda", "Las arañas de seda de Zuri han envuelto una Chaos Card.;Vence a ocho de ellas.", "¿Está entera la carta?"),
        [50] = ("Primer juramento", "Un héroe empieza por los caballeros que ya no lo son.;Vence a cuatro caballeros malditos al este del pueblo.", "¿Cumpliste tu juramento?"),
        [60] = ("Por Duprian", "Los ogros de la espesura de Zuri sirven a Vanert, o eso dicen.;Vence a seis de ellos.", "¿Sabe Zuri quiénes somos?"),
        [61] = ("Por Vanert", "Los ogros de la espesura de Zuri sirven a Duprian, o eso dicen.;Vence a seis de ellos.", "¿Sabe Zuri quiénes somos?"),
    };

    public static void Make(AssetFolder assets)
    {
        // Gives the number, a tab and the name in quotes. Nothing is escaped, so a name must hold
        // neither a quotation mark nor a line break.
        var lines = names.Select(entry => $"{entry.Type}\t\"{entry.Name}\"");
        // Latin-1 stores each character in one byte, so the ñ of "Araña" takes one here but two in
        // the UTF-8 of Words. A character that Latin-1 lacks would come out as a question mark.
        assets.Write("Local/Eng/NpcName_Eng.txt", Encoding.Latin1.GetBytes($"// Nombres del mundo de muestra\n{string.Join('\n', lines)}\nend\n"));
        assets.Write("Local/Eng/QuestWords_eng.bmd", Words());
        assets.Write("Local/QuestProgress.bmd", Progress());
    }

    /// <summary>
    /// Each text follows a header of six bytes, four for its number and two for its length. The
    /// file has neither a count in front nor a mark at its end; the lengths alone lead from one
    /// header to the next.
    /// </summary>
    static byte[] Words()
    {
        var file = new MemoryStream();
        // Task 1 gets 6, 7 and 8 for its subject, summary and question, task 2 gets 9 to 11. A
        // dictionary gives its Values in the same order as its Keys, which keeps this list in step
        // with Progress.
        string[] words = [.. answers, .. tasks.Values.SelectMany(task => (string[])[task.Subject, task.Summary, task.Question])];
        for (int i = 0; i < words.Length; i++)
        {
            var text = Encoding.UTF8.GetBytes(words[i]);
            var header = new byte[6];
            BinaryPrimitives.WriteInt32LittleEndian(header, i + 1);
            // Counts bytes, not characters: "Te ayudaré." has 11 characters but takes 12 bytes.
            // Two bytes hold at most 65,535, and the cast would cut a greater length.
            BinaryPrimitives.WriteUInt16LittleEndian(header.AsSpan(4), (ushort)text.Length);
            // Header and text are scrambled apart, so that a reader can unscramble the six bytes
            // first and learn from them how much text follows.
            file.Write(DataTable.Scramble(header));
            file.Write(DataTable.Scramble(text));
        }
        return file.ToArray();
    }

    static byte[] Progress()
    {
        var file = new MemoryStream();
        // Goes by the position of a task and not by its own number, because those numbers have
        // gaps. Task 30 is the 23rd entry, so its subject is 6 + 22 * 3 = 72.
        int subject = FIRST_TASK;
        foreach (int task in tasks.Keys)
        {
            int summary = subject + 1, question = subject + 2;
            // In the offer the summary fills two fields: it is what the speaker says, and also the
            // summary that both records of a task carry.
            file.Write(Step(task, Quest.OFFER, summary, LISTEN, subject, summary, HELP, REFUSE));
            // While the task runs the speaker asks the question instead, and NOT_YET serves both
            // as the player's line and as the first answer.
            file.Write(Step(task, Quest.RUNNING, question, NOT_YET, subject, summary, NOT_YET, DONE));
            // Must equal the number of texts that Words takes from each task. A fourth text there
            // needs a 4 here.
            subject += 3;
        }
        return file.ToArray();
    }

    /// <summary>
    /// Six of the parameters are numbers of texts and all are plain integers, so the compiler does
    /// not notice when two are swapped. The record has another order than the parameters: the
    /// answers lie before subject and summary.
    /// </summary>
    static byte[] Step(int task, int step, int speaker, int player, int subject, int summary, int firstAnswer, int secondAnswer)
    {
        var record = new byte[41];
        void Put32(int at, int value) => BinaryPrimitives.WriteInt32LittleEndian(record.AsSpan(at), value);

        // The shift binds tighter than the or: the task fills the upper 16 bits, the step the
        // lower ones, and in the file the step's two bytes come first. Task 2 gives 131,072 plus
        // the step, which must stay within 0 to 65,535 to keep out of the task's half.
        Put32(0, task << 16 | step);
        record[4] = 1;
        Put32(5, speaker);
        Put32(9, player);
        Put32(13, firstAnswer);
        Put32(17, secondAnswer);
        // Bytes 21 to 32 are skipped and stay zero, as in any new array. The summary ends with
        // byte 40, which fills the record exactly.
        Put32(33, subject);
        Put32(37, summary);
        return DataTable.Scramble(record);
    }
}
