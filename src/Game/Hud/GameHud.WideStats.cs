namespace Orvane;

partial class GameHud
{
    // The classic protocol cuts these values to 16 bits.
    public static int FixMaxMp(int raw) => raw;
    public static int FixMaxAg(int raw) => raw;
    public static int UnwrapCur(int raw, int max, int previous, string what) => raw;
}
