using System.Runtime.InteropServices;
using Orvane.Engine;

namespace Orvane;

/// <summary>Everybody in the world: the hero, and whom the server announced.</summary>
static class Figures
{
    static readonly List<GameEntity> all = [];

    /// <summary>In no order. Test with Alive(): some leave at the end of this frame. Make and remove nobody while walking over it.</summary>
    public static ReadOnlySpan<GameEntity> All => CollectionsMarshal.AsSpan(all);

    /// <summary>The figure with this id, the hero included; null for somebody out of view.</summary>
    public static GameEntity? Find(ushort id) =>
        Hero.Is(id) ? Hero.Figure : WorldEntityManager.Instance?.Get(id);

    /// <summary>The living or dead player of this name, the hero included; null for somebody out of view.</summary>
    public static GameEntity? FindPlayer(string name)
    {
        foreach (var figure in All)
        {
            if (figure.IsPlayer && figure.Alive() && figure.DisplayName == name && name.Length > 0)
                return figure;
        }
        return null;
    }

    internal static void Add(GameEntity figure) => all.Add(figure);
    internal static void Remove(GameEntity figure) => all.Remove(figure);
}
