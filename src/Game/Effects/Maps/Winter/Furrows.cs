/*
 * Draws a ribbon on the ground behind each flying walker, made of four-cornered pieces. Follow
 * adds a piece once the walker is a step away from the end of its ribbon, which a Flight
 * remembers. Age wears the pieces down and forgets the flights of those who landed or are gone,
 * while their pieces live on. Draw lays the painted picture over the pieces, oldest first.
 */
using Orvane.Engine;
using static Orvane.Effect;

namespace Orvane;

/// <summary>The snow is ploughed up behind those who fly low over it. Settings are those of the trail.</summary>
sealed class Furrows
{
    /// <summary>From the older edge to the newer one; v runs along the picture.</summary>
    record struct Piece(GamePoint LeftBefore, GamePoint RightBefore, GamePoint Left, GamePoint Right, float FromV, float ToV, float Life, float FullLife);

    /// <summary>Where somebody's furrow ends so far.</summary>
    sealed class Flight(Walkers.Walker walker)
    {
        public readonly Walkers.Walker Walker = walker;
        public GamePoint Middle = walker.Place;
        /// <summary>
        /// Null until the first piece is laid, and again after a jump.
        /// </summary>
        public (GamePoint Left, GamePoint Right)? Edge;
        public float V;
    }

    const int SIDE = 64;
    const float ABOVE = 2;

    static readonly Sheet ploughed = new("winter_trail", Paint, SheetBlend.Darken);
    static readonly Particle spray = new(Sheets.Smoke, 30) { Grows = 0.025f, Spins = 1, Color = new(0.26f, 0.28f, 0.31f), Fades = true };

    readonly List<Piece> pieces = [];
    readonly List<Flight> flights = [];

    public int Count => pieces.Count;

    public void Follow(Walkers.Walker walker, Section settings)
    {
        var flight = Find(walker);
        // After a jump the ribbon starts anew at the landing place, so no piece spans the gap.
        if (walker.HasJumped)
            (flight.Middle, flight.Edge) = (walker.Place, null);
        float way = flight.Middle.Along(walker.Place), wide = settings.Number("width", 26);
        // Middle stays put on a short way, so small moves add up to a step. The bound of 1 also
        // keeps the division by way below from being one by zero.
        if (way < MathF.Max(settings.Number("step", 22), 1))
            return;

        var ahead = (walker.Place - flight.Middle).WithZ(0) / way;
        // A quarter turn of ahead: for (0, 1) it is (-1, 0), the left side.
        GamePoint aside = new GamePoint(-ahead.Y, ahead.X, 0) * wide;
        // Starting from the last edge lets pieces meet without a gap, even in a bend; a first
        // piece makes its own from the old middle.
        var before = flight.Edge ?? (OnSoil(flight.Middle + aside), OnSoil(flight.Middle - aside));
        var (left, right) = (OnSoil(walker.Place + aside), OnSoil(walker.Place - aside));
        int most = Math.Max((int)(settings.Number("max", 420) * View.Thinning), 40);
        // New pieces go to the end, so the front holds the oldest; this leaves room for just one
        // more.
        if (pieces.Count >= most)
            pieces.RemoveRange(0, pieces.Count - most + 1);
        // v grows by 1 for each full width of the furrow: 22 units at a half width of 26 add 0.42,
        // which keeps the square picture in proportion. Flight keeps only the fraction.
        float life = MathF.Max(settings.Number("life", 16), 0.1f), next = flight.V + way / (2 * wide);
        pieces.Add(new(before.Left, before.Right, left, right, flight.V, next, life, life));
        (flight.Middle, flight.Edge, flight.V) = (walker.Place, (left, right), next % 1);

        if (Chance(View.Thinning * 0.5f * settings.Number("spray", 1)))
            Emit(spray with
            {
                Place = OnSoil(walker.Place + aside * Real(-1, 1)) + (0, 0, 6), Speed = Wind.Now * 0.9f - ahead * 1.5f + (0, 0, 0.8f + 0.08f * Whole(10)),
                Scale = 0.45f + 0.08f * Whole(5), Turn = Whole(360),
            });
    }

    public void Age(float by)
    {
        // Closes the gaps in one pass and keeps the order on which Follow relies. Piece is a
        // struct, so the aged copy has to be written back.
        int kept = 0;
        for (int i = 0; i < pieces.Count; i++)
        {
            var piece = pieces[i];
            piece.Life -= by;
            if (piece.Life > 0)
                pieces[kept++] = piece;
        }
        pieces.RemoveRange(kept, pieces.Count - kept);
        // Whoever lands begins a new one.
        flights.RemoveAll(static flight => !flight.Walker.Flies || !flight.Walker.Figure.Alive());
    }

    public void Draw(Color color)
    {
        foreach (var piece in pieces)
        {
            // Full shade until about 71 percent of the life is left, then an even fade; of 16
            // seconds, the last 11.4 fade.
            var shade = (color * Maths.Clamp01(piece.Life / piece.FullLife * 1.4f)).WithAlpha(1);
            ploughed.Quad(new(piece.LeftBefore, 0, piece.FromV, shade), new(piece.RightBefore, 1, piece.FromV, shade), new(piece.Right, 1, piece.ToV, shade), new(piece.Left, 0, piece.ToV, shade));
        }
    }

    public void Clear()
    {
        pieces.Clear();
        flights.Clear();
    }

    Flight Find(Walkers.Walker walker)
    {
        foreach (var flight in flights)
        {
            if (flight.Walker == walker)
                return flight;
        }
        var made = new Flight(walker);
        flights.Add(made);
        return made;
    }

    /// <summary>
    /// Lies 2 above the ground so that the two surfaces don't coincide; where no height is known,
    /// the place's own Z serves.
    /// </summary>
    static GamePoint OnSoil(GamePoint place) => place.WithZ((MapLoader.TryHeightAt(place.X, place.Y, out float height) ? height : place.Z) + ABOVE);

    /// <summary>Deepest in the middle, with waves that run along it.</summary>
    static Texture Paint()
    {
        // This is exp(-3.2), the value of the bell curve at both sides. Taking it off and
        // rescaling makes the depth exactly 0 there and 1 in the middle, before the waves.
        const float AT_THE_EDGE = 0.0407622f;
        var picture = new Texture(SIDE, SIDE, mipmaps: true) { Name = "winter_trail" };
        for (int i = 0; i < SIDE * SIDE; i++)
        {
            float u = (i % SIDE + 0.5f) / SIDE, v = (i / SIDE + 0.5f) / SIDE, aside = 2 * u - 1;
            float deep = (MathF.Exp(-3.2f * aside * aside) - AT_THE_EDGE) / (1 - AT_THE_EDGE);
            // The inner sine makes two whole waves along v, so the ripples meet where the picture
            // repeats.
            deep *= (0.82f + 0.18f * MathF.Sin(1.3f * MathF.Sin(v * MathF.Tau * 2) + 19 * aside)) * (0.88f + 0.24f * PaintedNoise.Clouds(u, v, 10, 1));
            picture.Pixels.AsSpan(i * 4, 3).Fill((byte)(Maths.Clamp01(deep) * 255));
            picture.Pixels[i * 4 + 3] = 255;
        }
        return picture;
    }
}
