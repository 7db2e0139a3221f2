namespace Orvane;

partial class MobileHud
{
    /// <summary>The guided tour.</summary>
    public static partial class Guide
    {
        public static bool Enabled => false;
        public static bool Active => false;

        /// <summary>The HUD has a button for its help.</summary>
        public static bool ButtonOn => false;
        public static bool PanelOpen => false;

        public static void OpenMenu() { }
        public static void Watchdog() { }
        public static void Draw() { }
    }
}
