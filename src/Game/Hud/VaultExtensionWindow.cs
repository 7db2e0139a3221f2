namespace Orvane;

/// <summary>The second half of the vault.</summary>
sealed partial class VaultExtensionWindow() : GameWindow("vaultext")
{
    protected override float OffsetUnit => ItemWindows.Unit;
}
