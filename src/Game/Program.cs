using Orvane.Engine;

namespace Orvane;

static class Program
{
    static int Main(string[] arguments)
    {
        if (CommandLine.Read(arguments, out string problem) is not { } line)
            return Refuse(problem);
        if (line.Answer is { } answer)
        {
            Console.WriteLine(answer);
            return 0;
        }
        WalkSteps.Register();
        if (line.Script is { } script && Walkthrough.Load(script) is { } mistake)
            return Refuse(mistake);

        Device.IsPhone = line.Phone;
        Shader.AddFrom(typeof(Program).Assembly);
        Scenes.Register("Demo", Demo.Build);
        GameStart.RegisterScenes();
        int result = App.Run(new AppSettings
        {
            Title = "Orvane",
            FirstScene = line.Demo ? "Demo" : "StartScene",
            Headless = line.Headless,
            Width = line.Width,
            Height = line.Height,
            DataFolder = line.Data,
            BeforeFirstScene = GameStart.BeforeFirstScene,
            AfterFirstScene = () =>
            {
                GameStart.AfterFirstScene();
                if (line.Script is not null)
                    Walkthrough.Start(line.Shots, line.Resume);
                else if (line.Shot is { } picture)
                    _ = TakeShot(picture, line.Wait);
            },
        });
        return result != 0 || line.Script is null || Walkthrough.Held ? result : 1;
    }

    static async Task TakeShot(string picture, float afterSeconds)
    {
        await Wait.Seconds(afterSeconds);
        await Screenshot.Take(picture);
        App.Quit();
    }

    static int Refuse(string reason)
    {
        Console.Error.WriteLine(reason);
        return 2;
    }
}
