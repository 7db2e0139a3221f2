namespace Orvane;

partial class QuestUI
{
    /// <summary>Asks the server for what is missing.</summary>
    public static void Step() { }
}
