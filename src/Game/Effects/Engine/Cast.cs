using Orvane.Engine;

namespace Orvane;

/// <summary>
/// A skill as it is cast. By is who casts it, At whom it is meant for, both perhaps unknown; From and To are where these stood then.
/// </summary>
readonly record struct Cast(int Skill, float Heading, GamePoint From, GamePoint To, SceneObject? By = null, SceneObject? At = null)
{
    public Anchor Caster => new(By, From);
    public Anchor Target => new(At, To);

    /// <summary>For what flies to the target; the caster's own heading when both stand together.</summary>
    public float HeadingToTarget => From.Distance(To) > 10 ? Caster.Place.HeadingTo(To) : Heading;

    /// <summary>Where the casting hand is now, roughly.</summary>
    public GamePoint Hand => Caster.Place + Effect.Turned(Heading, (-20, -60, 110));
}

/// <summary>Something that an effect belongs to, and the place that counts once it is gone.</summary>
readonly record struct Anchor(SceneObject? Thing, GamePoint Otherwise)
{
    /// <summary>Where it is now.</summary>
    public GamePoint Place => Thing.Alive() ? GamePoint.Of(Thing) : Otherwise;

    /// <summary>A place of its own space, as the bones of a model have one.</summary>
    public GamePoint At(float x, float y, float z) => Thing.Alive() ? GamePoint.Of(Thing.ToWorld(new(x, y, z))) : Otherwise;

    /// <summary>A bone of the figure, not of its equipment. Without it the other place counts, by itself that of the figure.</summary>
    public Anchor Bone(string name, GamePoint? otherwise = null) =>
        new(Thing.Alive() ? EquipmentVisual.FindBone(Thing, name) : null, otherwise ?? Place);

    /// <summary>All bones whose names begin so. Slow: keep them.</summary>
    public SceneObject[] Bones(string prefix)
    {
        var found = new List<SceneObject>();
        if (Thing.Alive())
            Collect(Thing);
        return [.. found];

        void Collect(SceneObject at)
        {
            foreach (var child in at)
            {
                if (child.Name.StartsWith("Equip_", StringComparison.Ordinal))
                    continue;
                if (child.Name.StartsWith(prefix, StringComparison.Ordinal))
                    found.Add(child);
                Collect(child);
            }
        }
    }
}
