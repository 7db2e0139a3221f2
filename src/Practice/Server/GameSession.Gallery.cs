using System.Globalization;

namespace Orvane.Practice;

partial class GameSession
{
    /// <summary>Nobody in the world has these ids.</summary>
    const int FIRST_FIGURE = 0x3000;

    const int COLUMNS = 9, FRONT = 1, BACK = 5;

    int figures;

    /// <summary>Clears the gallery and fills it with a room of people, each from the front and from behind, or with creatures from a type on.</summary>
    internal void ShowGallery(string room)
    {
        if (Hero is not { } hero)
            return;
        for (int i = 0; i < figures; i++)
            Send(Leaves(FIRST_FIGURE + i));
        figures = 0;

        if (int.TryParse(room, NumberStyles.None, CultureInfo.InvariantCulture, out int first))
        {
            for (int i = 0; i < 3 * COLUMNS; i++)
            {
                var (x, y) = Stand(hero, i % COLUMNS, i / COLUMNS);
                Send(CreatureList([new(first + i, x, y, FRONT) { Id = FIRST_FIGURE + figures++ }]));
            }
            return;
        }

        var people = Gallery.Find(room) ?? throw new FormatException($"Rooms are: {Gallery.Rooms}");
        foreach (int direction in new[] { FRONT, BACK })
        {
            for (int i = 0; i < people.Length; i++)
            {
                (people[i].X, people[i].Y) = Stand(hero, i, direction == FRONT ? 0 : 1);
                people[i].Direction = direction;
                Send(PlayerEnters(FIRST_FIGURE + figures++, people[i]));
                if (people[i].MasterResets > 0)
                    Send(MasterResetsOf([people[i]]));
            }
        }
    }

    /// <summary>Two rows behind the hero and one before, as the camera sees it.</summary>
    static (int X, int Y) Stand(Character hero, int column, int row) =>
        (hero.X + 2 * (column - COLUMNS / 2), hero.Y + row switch { 0 => 5, 1 => 2, _ => -2 });
}
