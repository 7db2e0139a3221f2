namespace Orvane.Engine;

/// <summary>Which of some keys or buttons are held, and which of them went down or up in this frame.</summary>
sealed class Presses(int count)
{
    readonly bool[] held = new bool[count], pressed = new bool[count], released = new bool[count];

    public int Count => held.Length;

    public bool IsHeld(int index) => IsKnown(index) && held[index];
    public bool WasPressed(int index) => IsKnown(index) && pressed[index];
    public bool WasReleased(int index) => IsKnown(index) && released[index];
    public bool AnyPressed => Array.IndexOf(pressed, true) >= 0;

    public void BeginFrame()
    {
        Array.Clear(pressed);
        Array.Clear(released);
    }

    public void Press(int index)
    {
        if (IsKnown(index))
            held[index] = pressed[index] = true;
    }

    public void Release(int index)
    {
        if (!IsHeld(index))
            return;
        held[index] = false;
        released[index] = true;
    }

    bool IsKnown(int index) => (uint)index < (uint)held.Length;
}
