namespace Orvane;

partial class Hero
{
    // The classic protocol cuts these values to 16 bits.
    static int FixMaxMp(int raw) => raw;
    static int FixMaxAg(int raw) => raw;
    static int UnwrapCur(int raw, int max, int previous, string what) => raw;
}
