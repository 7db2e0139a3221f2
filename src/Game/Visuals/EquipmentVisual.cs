using Orvane.Engine;

namespace Orvane;

/// <summary>What a character wears on its model: weapons, wings, ornaments.</summary>
sealed partial class EquipmentVisual : Component
{
    public RynAppearance Appearance { get; set; }

    /// <summary>In towns the weapons hang on the back.</summary>
    public bool OnBack { get; private set; }

    public void Refresh(bool onBack) => OnBack = onBack;
}
