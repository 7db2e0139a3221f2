/*
 * Chooses the effects for placed objects on maps 0 to 3. ShowFirstMaps matches map, name and type
 * together and hands the offsets or bones to Burn and Shine. These show one MapFire per offset or
 * one BoneGlow per bone. An object that matches no case gets nothing here.
 */
using Orvane.Engine;
using static Orvane.Effect;

namespace Orvane;

partial class ObjectLooks
{
    /// <summary>
    /// Not white, so BoneGlow lets it flicker; the white of type 39 stays steady.
    /// </summary>
    static readonly Color blue = new(0.4f, 0.7f, 1);

    static void ShowFirstMaps(PlacedThing thing)
    {
        switch (thing.Map, thing.Name, thing.Type)
        {
            // The first town knows its objects by their models.
            case (0, "FireLight01", _): Burn(thing, (0, 0, 200)); break;
            case (0, "FireLight02", _): Burn(thing, (0, -30, 60)); break;
            case (0, "Bonfire01", _): Burn(thing, (0, 0, 60)); break;
            // A bare default would be taken as an empty span, and Burn would light no fire.
            case (0, "Light01", _): Burn(thing, default(GamePoint)); break;
            case (0, "Light02", _): Show(new MapSmoke(thing)); break;
            case (0, "Light03", _): Show(new MapSmoke(thing, isDark: true)); break;
            // MapFire turns these offsets with the object, so both fires keep their places on it
            // at any angle.
            case (0, "Bridge01", _): Burn(thing, (90, -200, 30), (90, 200, 30)); break;
            case (0, "DoungeonGate01", _): Burn(thing, (-150, -150, 140), (150, -150, 140)); break;
            case (0, "Waterspout01", _) when thing.Instance is not null: Show(new Fountain(thing)); break;

            case (1, _, 41): Burn(thing, (0, -30, 240)); break;
            case (1, _, 42): Burn(thing, (0, 0, 190)); break;

            case (2, _, 30):
                Show(new MapBlaze(thing, (0, 0, 160)));
                Show(new ChimneySmoke(thing.Place + (0, 0, 160)));
                break;
            case (2, _, 66): Burn(thing, (0, 0, 50)); break;

            case (3, _, 1): Shine(thing, 0.5f, blue, 2, 4, 6); break;
            case (3, _, 9): Shine(thing, 1.5f, blue, 1); break;
            case (3, _, 17): Shine(thing, 1, blue, 4, 7, 10, 13); break;
            case (3, _, 35): Shine(thing, 1.5f, blue, 3); break;
            case (3, _, 39): Shine(thing, 1, Color.White, 61, 62, 63, 64, 65); break;
        }
    }

    static void Burn(PlacedThing thing, params ReadOnlySpan<GamePoint> offsets)
    {
        foreach (var offset in offsets)
            Show(new MapFire(thing, offset));
    }

    /// <summary>
    /// BoneGlow.Begin returns false for a bone the model lacks.
    /// </summary>
    static void Shine(PlacedThing thing, float scale, Color color, params ReadOnlySpan<int> bones)
    {
        foreach (int bone in bones)
            Show(new BoneGlow(thing, bone, scale, color));
    }
}
