using Orvane.Engine;

namespace Orvane;

/// <summary>An object of the loaded map, also one without a model. Model is the path of its file.</summary>
sealed record PlacedThing(int Map, string Name, int Type, GamePoint Place, Angles Angles, float Scale, SceneObject? Instance, string Model)
{
    /// <summary>All of them, in the order of the map's file.</summary>
    public static List<PlacedThing> All { get; } = [];

    /// <summary>What ambiences hang on them: it makes way for the hero with them.</summary>
    public static List<PlacedThing> Added { get; } = [];

    ModelBones? bones;

    /// <summary>What is shown in its place.</summary>
    public SceneObject? StandIn { get; set; }

    /// <summary>What one sees of it.</summary>
    public SceneObject? Shown => StandIn.Alive() ? StandIn : Instance;

    /// <summary>How much of it is seen, 0 to 1: what would hide the hero makes way for him. What hangs on it goes along.
    /// Only its light stays, or he would stand in the dark.</summary>
    public float Seen { get; set; } = 1;

    /// <summary>Null without a model.</summary>
    public ModelBones? Bones => Instance is null ? null : bones ??= new(Instance, Model);
}
