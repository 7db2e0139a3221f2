namespace Orvane;

partial class EventUI
{
    public static void OnScore(ReadOnlySpan<byte> packet) { }
    /// <summary>Remembers the last money gained: some result windows show it.</summary>
    public static void NoteZenGain(long amount) { }
}
