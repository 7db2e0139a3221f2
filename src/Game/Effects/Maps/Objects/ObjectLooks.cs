using Orvane.Engine;

namespace Orvane;

/// <summary>What burns, shines and flows on the objects of the maps.</summary>
static partial class ObjectLooks
{
    public static void Dress(PlacedThing thing) => Effects.ShowOn(thing, static thing =>
    {
        ShowOtherMaps(thing);
        ShowFirstMaps(thing);
        return true;
    });
}
