using static Orvane.Effect;

namespace Orvane;

partial class ObjectLooks
{
    static void ShowFirstMaps(PlacedThing thing) { }
}
