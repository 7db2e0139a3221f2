namespace Orvane;

partial class MobileHud
{
    partial class Guide
    {
        public static void Draw() { }
    }
}
