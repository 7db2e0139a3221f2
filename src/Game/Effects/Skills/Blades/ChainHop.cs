using Orvane.Engine;

namespace Orvane;

/// <summary>Lightning from one victim to the next.</summary>
sealed class ChainHop(Anchor from, Anchor to) : Effect(life: 20)
{
    static readonly Color blue = new(0.4f, 0.4f, 1);

    /// <summary>A bolt from each object to the next; missing ones are passed over.</summary>
    public static void Along(List<SceneObject?> chain)
    {
        for (int i = 1; i < chain.Count; i++)
        {
            if (chain[i - 1].Alive() && chain[i].Alive() && chain[i - 1] != chain[i])
                Show(new ChainHop(new(chain[i - 1], GamePoint.Of(chain[i - 1]!)), new(chain[i], GamePoint.Of(chain[i]!))));
        }
    }

    public override void Tick()
    {
        GamePoint start = from.Place + (0, 0, 80), end = to.Place + (0, 0, 80);
        Show(new Bolt(start, end, life: 2, width: 50, blue));
        Show(new Bolt(start, end, life: 2, width: 10, blue));
        if (Age == 5)
            TwinLightning.Glow(end, 10);
        Light(end, new(0.24f, 0.24f, 0.8f), tiles: 2);
    }
}
