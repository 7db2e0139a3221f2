using System.Numerics;

namespace Orvane;

/// <summary>Numbers and short texts that rise from a figure.</summary>
static partial class DamagePopup
{
    public static void Spawn(Vector3 position, string text, int kind, bool onLocalPlayer, int key) { }
}
