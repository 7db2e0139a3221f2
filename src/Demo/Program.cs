using Orvane.Demo;
using Orvane.Engine;

// The smallest program on this engine: a scene with a name, and the command line that starts it.
return CommandLine.Run(args, () =>
{
    Scenes.Register("Demo", World.Build);
    return new AppSettings { Title = "Orvane: demostración", FirstScene = "Demo" };
});
