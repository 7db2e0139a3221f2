using Orvane.Engine;

namespace Orvane;

/// <summary>The ribbon that a weapon leaves behind while the next skill clip shows these frames.</summary>
sealed class WeaponBlur : Effect
{
    public WeaponBlur(SceneObject? owner, float firstFrame, float lastFrame) : base(life: 1) { }

    public override void Tick() { }
}
