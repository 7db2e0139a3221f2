namespace Orvane.Engine;

/// <summary>
/// The programs of a shader, one for each pass. Software goes both ways at each "if" and waits for every texture on them: there a
/// shader has programs of its own for each set of switches, without what they leave out. A graphics card has one for all.
/// </summary>
sealed class ShaderVariant(float[] switches)
{
    int context = -1;

    internal float[] Switches => switches;
    internal uint[] Programs { get; private set; } = [];

    /// <summary>False until they are made for the present context.</summary>
    internal bool IsMade => context == Graphics.ContextNumber;

    internal void Keep(uint[] programs) => (Programs, context) = (programs, Graphics.ContextNumber);
}
