using Orvane.Engine;

namespace Orvane;

/// <summary>How pets behave.</summary>
static partial class PetBrain
{
    /// <summary>The dark raven of this owner attacks; false when there is none.</summary>
    public static bool RavenAttack(SceneObject owner, SceneObject target, int attackType) => false;
}
