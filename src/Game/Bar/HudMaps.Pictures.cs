/*
 * Paints the inside of the small and the large map. DrawMapContents lays down the ground picture,
 * then dots for figures, names on the large map only, the party and last the hero, so that later
 * marks cover earlier ones. The ground is computed once for each loaded map from its light and
 * attributes and kept in mapPictures until ResetMapPictures. OnMap turns tiles into screen points
 * and must agree with the margin and the row order of that picture.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// What both maps show: the ground by its light and its walls, and who stands where.
partial class HudMaps
{
    const float MARGIN = 2;

    static readonly Color npcColor = new(0.133f, 0.773f, 0.369f), playerColor = new(0.35f, 0.66f, 0.9f), partyColor = new(0.2f, 0.85f, 1), heroColor = new(1, 0, 0);
    static readonly Color npcName = new(0.86f, 1, 0.88f);

    /// <summary>Whom one looks for first: the guard, who has tasks, the vault, smiths and merchants.</summary>
    static readonly int[] firstOnMap = [249, 240, 251, 246, 253, 254, 255, 242, 243, 244, 245, 248, 250, 568];

    static readonly Vector3 safeTint = new(0.3f, 0.6f, 1);

    /// <summary>By map, kept for the whole run.</summary>
    static readonly Dictionary<int, Texture> mapPictures = [];

    /// <summary>
    /// Areas of the names placed so far in the present drawing; IsTaken tests new ones against
    /// them.
    /// </summary>
    static readonly List<Rect> namesOnMap = [];

    /// <summary>Which map had its turn: one without a picture is tried again when it is loaded anew.</summary>
    static int triedMap = -1;

    static void DrawMapContents(Rect area, PlayerController hero, bool isBig)
    {
        // Neither map takes input here, so the ground picture too is first made during a repaint.
        if (!Gui.Event.IsRepaint)
            return;
        int map = MapAttributes.CurrentMap;
        Gui.Fill(area, new(0, 0, 0, isBig ? 0.55f : 0.6f));
        Gui.Color = Color.White.WithAlpha(isBig ? 0.8f : 1);
        Gui.Picture(new(area.X + MARGIN, area.Y + MARGIN, area.Width - 2 * MARGIN, area.Height - 2 * MARGIN), MapPicture(map));
        // Without this the picture's transparency would carry over to what is drawn next.
        Gui.Color = Color.White;

        float radius = 1.5f * Ui.Scale;
        DrawFigures(area, radius);
        if (isBig)
            DrawNames(area, map, radius);
        foreach (var member in Party.Members)
        {
            if (IsShown(member, map))
                Dot(OnMap(area, member.X, member.Y), 2.6f * radius, partyColor);
        }
        // Largest and last, so the hero stays visible in a crowd. At a scale of 2 the radius is 3,
        // and the dots are 6 pixels wide for figures, 7.8 for the party and 8.4 for the hero.
        Dot(OnMap(area, hero.TileX, hero.TileY), 2.8f * radius, heroColor);
    }

    static void DrawFigures(Rect area, float radius)
    {
        foreach (var figure in Figures.All)
        {
            if (figure.Alive() && !figure.IsMonster && !figure.IsHero)
                Dot(OnMap(area, figure.TileX, figure.TileY), 2 * radius, figure.IsNpc ? npcColor : playerColor);
        }
    }

    /// <summary>Those of the party first: where there is no room, the later ones are left out.</summary>
    static void DrawNames(Rect area, int map, float radius)
    {
        namesOnMap.Clear();
        foreach (var member in Party.Members)
        {
            // The distance is half the width of the party's dot, 2.6 / 2, so the name starts at
            // its edge. For an NPC, half of 2 gives the plain radius.
            if (IsShown(member, map))
                NameOnMap(OnMap(area, member.X, member.Y), 1.3f * radius, member.Name, partyColor);
        }
        // One turn for each place in firstOnMap and a last one for the rest: type 240 stands at
        // index 1 and is named in turn 1, an unlisted type in turn 14. Early turns get the free
        // room.
        for (int turn = 0; turn <= firstOnMap.Length; turn++)
        {
            foreach (var figure in Figures.All)
            {
                if (!figure.Alive() || !figure.IsNpc || (Array.IndexOf(firstOnMap, figure.TypeNumber) is >= 0 and var place ? place : firstOnMap.Length) != turn)
                    continue;
                NameOnMap(OnMap(area, figure.TileX, figure.TileY), radius, figure.DisplayName, npcName);
            }
        }
    }

    /// <summary>The hero has a mark of his own.</summary>
    static bool IsShown(Party.Member member, int map) => member.Map == map && member.Name != Hero.Name;

    /// <summary>Tiles count from the lower left.</summary>
    static GuiPoint OnMap(Rect area, int x, int y) =>
        new(area.X + MARGIN + (area.Width - 2 * MARGIN) * x / MapLoader.SIZE, area.Y + MARGIN + (area.Height - 2 * MARGIN) * (1 - (float)y / MapLoader.SIZE));

    static void Dot(GuiPoint place, float side, Color color) => Gui.Fill(new(place.X - side / 2, place.Y - side / 2, side, side), color);

    /// <summary>Below its dot, or beside or above it. Where it would cover another name it is left out: a crowd stays readable.</summary>
    static void NameOnMap(GuiPoint place, float away, string? name, Color color)
    {
        // The text is centred in a box that is first laid over the dot and then moved away from
        // it.
        var style = Ui.Text(MathF.Max(9, 5.5f * Ui.Scale), color, TextAlign.TopCentre);
        var size = style.SizeOf(name);
        var middle = new Rect(place.X - size.X / 2, place.Y - size.Y / 2, size.X, size.Y);
        // For a name of 40 x 10 and a distance of 3, up is 8 and across 25. Moved down by 8, the
        // box begins 3 below the dot's centre.
        float across = size.X / 2 + away + 2, up = size.Y / 2 + away;
        // Tried in this order: below, right, left, above, then the four corners. The first free
        // place is taken and noted for later names; if all eight are taken, nothing is drawn.
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(0, up), (across, 0), (-across, 0), (0, -up), (across, up), (-across, up), (across, -up), (-across, -up)])
        {
            var area = middle.Moved(x, y);
            if (IsTaken(area))
                continue;
            namesOnMap.Add(area);
            Gui.Fill(area.Inset(-1), Color.Black.WithAlpha(0.6f));
            Gui.Label(area, name, style);
            return;
        }
    }

    static bool IsTaken(Rect area)
    {
        foreach (var name in namesOnMap)
        {
            if (name.Overlaps(area))
                return true;
        }
        return false;
    }

    /// <summary>
    /// The picture for a map, or null as long as that map has not been painted. Painting reads what
    /// MapLoader holds at the moment, so the result is stored under the loaded map, which need not
    /// be the one asked for.
    /// </summary>
    static Texture? MapPicture(int map)
    {
        int loaded = MapLoader.LoadedMap;
        if (loaded >= 0 && loaded != triedMap)
        {
            // Noted before painting, so that a failure there is not repeated on each repaint.
            triedMap = loaded;
            if (!mapPictures.ContainsKey(loaded))
                mapPictures.Add(loaded, PaintMap());
        }
        return mapPictures.GetValueOrDefault(map);
    }

    static Texture PaintMap()
    {
        var picture = new Texture(MapLoader.SIZE, MapLoader.SIZE) { Name = "map", Wrap = TextureWrap.Clamp, Filter = TextureFilter.Linear };
        var light = MapLoader.Light;
        for (int cell = 0; cell < MapLoader.CELLS; cell++)
        {
            // Cells run row by row, so cell = y * SIZE + x. The pixels keep that order, at four
            // bytes each.
            int x = cell % MapLoader.SIZE, y = cell / MapLoader.SIZE;
            // Cells without ground keep the pixels of the new texture.
            if ((MapAttributes.At(x, y) & MapAttributes.TW_NOGROUND) != 0)
                continue;
            // Without light data the ground is an even grey of 0.5. Blocked cells fall to 0.175,
            // while a safe zone moves 35 percent towards the tint, to about (0.43, 0.54, 0.68). A
            // blocked cell inside a safe zone is only darkened.
            var color = light is not null ? light[cell].AsVector3() : new(0.5f);
            if (!MapAttributes.IsWalkable(x, y))
                color *= 0.35f;
            else if (MapAttributes.IsSafeZone(x, y))
                color = Vector3.Lerp(color, safeTint, 0.35f);
            BitConverter.TryWriteBytes(picture.Pixels.AsSpan(4 * cell), new Color(color.X, color.Y, color.Z, 0.85f).ToRgba());
        }
        picture.Changed();
        return picture;
    }

    static void ResetMapPictures()
    {
        // Textures are destroyed while the dictionary still knows them. Setting triedMap back lets
        // the map that is loaded now be painted again.
        foreach (var picture in mapPictures.Values)
            picture.Destroy();
        mapPictures.Clear();
        triedMap = -1;
    }
}
