using Orvane.Engine;

namespace Orvane;

/// <summary>Covered in a cold shine; it raises dust when it walks.</summary>
sealed class DustyFeet(SceneObject model, string path) : Boss(model, path)
{
    public override void Dress() => ItemGlow.Apply(Thing, [2], Color.White);

    public override void Tick()
    {
        if (Clip == "walk" && OneIn(10))
            Puffs.Smoke(Ground + (0, 0, 30), new(0.4f, 0.4f, 0.4f), 0.8f, 30);
    }
}
