/*
 * Bursts once at a place: Begin shows sixteen streaks with random tilt, heading and pace, and a
 * Flash that then swells by itself if there is room for a model.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>A flash with rays on all sides.</summary>
sealed class Combo(GamePoint place) : Effect
{
    public override bool Begin()
    {
        var middle = place + (0, 0, 50);
        if (ModelEffect.HasRoom)
            Show(new Flash(middle));
        for (int i = 0; i < 16; i++)
        {
            var ray = new Trail(Sheets.Light, Whole(70, 111), new(0.1f, 0.5f, 1), most: 30);
            Show(new Streak(ray, middle, life: 4) { Step = Turned((Whole(41) - 30, 0, Whole(360)), (0, -10 * Whole(10, 21), 0)) });
        }
        Sound(148, place);
        Light(place, new(0.3f, 0.6f, 1), tiles: 3);
        return false;
    }

    /// <summary>Swells faster and faster while its light dies.</summary>
    sealed class Flash : ModelEffect
    {
        public Flash(GamePoint place) : base("Skill/combo", life: 20) =>
            (Shines, IsLight, Counts, Place, Scale, Grows, Dims) = (ALL, true, true, place, 0.9f, 0.1f, 1 / 1.4f);

        /// <summary>
        /// Grows itself gains 0.1 a tick, so Scale climbs in ever larger steps; once Left is 3 or
        /// less, Grows is 0 and the size holds.
        /// </summary>
        protected override void Fly() => Grows = Left + 1 > 4 ? Grows + 0.1f : 0;
    }
}
