namespace Orvane.Practice;

static class Program
{
    static async Task<int> Main(string[] arguments)
    {
        switch (arguments)
        {
            case ["play", var game, .. var switches]:
                return await Play.Run(game, switches);
            default:
                Console.Error.WriteLine("Orvane.Practice play GAME.dll [SWITCHES]   the game in the practice world");
                return 2;
        }
    }
}
