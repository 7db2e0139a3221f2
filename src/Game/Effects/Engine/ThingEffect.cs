using Orvane.Engine;

namespace Orvane;

/// <summary>Belongs to a figure or a thing, lives as long as it, and rests while it is hidden.</summary>
abstract class ThingEffect(SceneObject thing) : Effect
{
    public SceneObject Thing { get; } = thing;
    public GamePoint Place => GamePoint.Of(Thing);

    protected internal override bool IsEarly => true;
    protected internal override bool OutlivesMaps => Thing.Alive();

    protected internal override bool Ticks
    {
        get
        {
            if (!Thing.Alive())
                Stop();
            return !IsOver && Thing.ActiveInHierarchy;
        }
    }

    protected internal override bool IsDrawn => Thing.Alive() && Thing.ActiveInHierarchy;
}

/// <summary>Shows on a piece of equipment or a whole character, near the focus only. It is made anew whenever the equipment is.</summary>
abstract class WornEffect(EquipmentVisual wearer, SceneObject thing) : ThingEffect(thing)
{
    const float TICKS_WITHIN = 2600, SEEN_WITHIN = 4000;

    public EquipmentVisual Wearer { get; } = wearer;

    /// <summary>The way to what lies behind the wearer's back, 1 long.</summary>
    public GamePoint Behind => (GamePoint.Of(Wearer.Owner.ToWorld(new(0, 1, 0))) - GamePoint.Of(Wearer.Owner)).Direction();

    protected internal override bool Ticks
    {
        get
        {
            if (!Wearer.Alive())
                Stop();
            return base.Ticks && Wearer.Owner.ActiveInHierarchy && Place.Along(View.Focus) <= TICKS_WITHIN;
        }
    }

    protected internal override bool IsDrawn =>
        Wearer.Alive() && Wearer.Owner.ActiveInHierarchy && base.IsDrawn && Place.Distance(View.Eye) <= SEEN_WITHIN;
}

/// <summary>Belongs to an object of the map, and rests out of sight.</summary>
abstract class PlacedEffect(GamePoint place) : Effect
{
    public GamePoint Place { get; protected set; } = place;

    /// <summary>How far from the camera it is drawn.</summary>
    protected virtual float SeenWithin => 4000;

    protected internal override bool IsEarly => true;
    protected internal override bool Ticks => Place.Along(View.Focus) <= View.Far;
    protected internal override bool IsDrawn => Place.Distance(View.Eye) <= SeenWithin;
}
