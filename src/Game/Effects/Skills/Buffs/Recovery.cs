/*
 * Begin sets off the whole show around an anchor at once: ten wisps, a spinning decal, three
 * shrinking discs, two lights and a sound. After that each Wisp runs by itself, reading the
 * anchor's place anew in every tick, so the weave moves along with it.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Wisps that weave around somebody, over shrinking discs.</summary>
sealed class Recovery(Anchor on) : Effect
{
    public override bool Begin()
    {
        var place = on.Place;
        for (int i = 0; i < 10; i++)
            Show(new Wisp(on, i + Whole(1000)));
        Show(new Decal(Sheets.Lightning, place, 70, Color.White, life: 60) { Follows = on.Thing, Spins = 1, FadesOut = 10 });
        foreach (int spins in (ReadOnlySpan<int>)[10, 5, 15])
            Show(new Decal(Sheets.Twilight, place, 800, new(0.3f, 0.2f, 0.1f), life: 80) { Grows = -10, Spins = spins, Turn = Whole(360) });
        for (int i = 0; i < 2; i++)
            Emit(new(Sheets.Light, 20) { Place = place + Around(30, 20, 170), Scale = 2, Color = new(0.9f, 0.6f, 0.3f), Fades = true });
        Sound(836, place);
        return false;
    }

    /// <summary>Wanders over a ball that grows around somebody.</summary>
    sealed class Wisp(Anchor on, int number) : Effect(Whole(30, 40))
    {
        const float LARGEST = 150;

        static readonly Color color = new(0.7f, 0.7f, 1);

        readonly Trail trail = new(Sheets.Flare, width: 30, color, most: 15);

        public override bool Begin() => Show(trail) is not null;

        public override void Tick()
        {
            // Odd numbers run forwards through the path and even ones backwards; the offset starts
            // each wisp elsewhere on it.
            float time = Now * 25 * (number % 2 == 0 ? -1 : 1) + number * 53.731f;
            // Radius is 0 while Left is 30 or more, 120 at 24, and held at 150 from 22 down.
            float radius = MathF.Min(15 * MathF.Max(40 - 4 * Left / 3f, 0), LARGEST);
            trail.Push(on.Place + OrbitTrail.Wander(time) * radius);
            if (Left < 10)
                trail.Color = color * (Left / 10f);
        }

        public override void End() => trail.Release();
    }
}
