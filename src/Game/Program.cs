using Orvane.Engine;

namespace Orvane;

static class Program
{
    static int Main(string[] arguments)
    {
        if (arguments is ["--version"])
        {
            Console.WriteLine("Orvane " + App.Version);
            return 0;
        }
        Scenes.Register("Demo", Demo.Build);
        GameStart.RegisterScenes();
        return App.Run(new AppSettings { Title = "Orvane", FirstScene = "Demo", Headless = arguments.Contains("--headless") });
    }
}
