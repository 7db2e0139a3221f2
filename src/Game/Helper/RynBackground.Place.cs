/*
 * Tells a returning player whether the hero was killed or moved while the server hunted with it.
 * BeginHandOver calls KeepPlace to store name, map, tile and time as one text in the preferences,
 * which outlives the process. EndHandOver drops that record when the command was not sent or was
 * refused. Otherwise CheckOffSnap uses it up at the next entry and shows a message if the place
 * differs.
 */
using System.Globalization;
using Orvane.Engine;

namespace Orvane;

// Where the hero stood when the server took over: who comes back elsewhere has died or was moved.
partial class RynBackground
{
    const string PLACE = "bg.offsnap";
    const int SAME_PLACE = 15;

    static readonly TimeSpan longestHunt = TimeSpan.FromHours(25);

    /// <summary>At each entry: tells the player when the hero is no longer where it was left.</summary>
    public static void CheckOffSnap(int map, int x, int y)
    {
        string stored = Preferences.GetText(PLACE);
        if (stored.Length == 0)
            return;
        // Deleted before it is read, so a record is judged once, even if it is damaged or belongs
        // to another character.
        ForgetPlace();
        if (Read(stored) is not { } old)
            return;

        // The larger of the two axes counts, not their sum: from (120,80) to (130,95) gives
        // max(10, 15) = 15, which is still the same place, while 16 is reported.
        int distance = Math.Max(Math.Abs(old.X - x), Math.Abs(old.Y - y));
        bool isSame = old.Map == map && distance <= SAME_PLACE;
        Log.Info($"[Fondo] entrada tras Offlevel: antes mapa {old.Map} ({old.X},{old.Y}), ahora mapa {map} ({x},{y}), distancia {distance}{(isSame ? " (mismo lugar)" : " -> MURIÓ o lo movieron (aviso)")}.");
        if (isSame)
            return;
        Messages.Show(old.Map == map
            ? $"Tu personaje murió mientras cazaba en Offlevel (lo mataron monstruos u otro jugador) y el servidor lo dejó en la zona segura de {MapNames.Of(map)}. Tras morir, el Offlevel ya no sigue cazando.\n\nVuelve a tu lugar de caza ({old.X},{old.Y}) y activa el RYN Helper."
            : $"Tu personaje ya no está donde lo dejaste ({MapNames.Of(old.Map)} {old.X},{old.Y}): murió o fue movido mientras estaba en Offlevel y ahora está en {MapNames.Of(map)}.\n\nVuelve a tu lugar de caza y activa el RYN Helper.");
    }

    static void KeepPlace()
    {
        // Without a figure or a name nothing is written, and an earlier record stays.
        if (Hero.Figure is not { } hero || Hero.Name is not { Length: > 0 } name)
            return;
        // Read expects exactly this order of fields, so change both together.
        Preferences.Set(PLACE, string.Create(CultureInfo.InvariantCulture, $"{name}|{MapAttributes.CurrentMap}|{hero.TileX}|{hero.TileY}|{DateTime.UtcNow.Ticks}"));
        Preferences.Save();
    }

    static void ForgetPlace()
    {
        Preferences.Delete(PLACE);
        Preferences.Save();
    }

    /// <summary>Null for what is damaged, too old, or another character's.</summary>
    static (int Map, int X, int Y)? Read(string stored)
    {
        string[] parts = stored.Split('|');
        if (parts.Length < 5 || parts[0] != Hero.Name
            || !TryRead(parts[1], out int map) || !TryRead(parts[2], out int x) || !TryRead(parts[3], out int y)
            || !long.TryParse(parts[4], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out long ticks))
            return null;
        double age = DateTime.UtcNow.Ticks - (double)ticks;
        // A negative age means that the clock was set back, and such a record is rejected like one
        // older than 25 hours.
        return age >= 0 && age <= longestHunt.Ticks ? (map, x, y) : null;

        static bool TryRead(string text, out int number) => int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out number);
    }
}
