/*
 * Tries out RunningGame, the host in which the game runs without a window or real time. A test
 * opens its own host, moves the game on with frames, a pause or a condition to wait for, and then
 * compares clocks, messages and log lines. Game time comes from the frames that are asked for, so
 * results in seconds can be checked closely. The last test turns to the host's other duty, which
 * is to throw UnexpectedLogLine for trouble that no test has announced.
 */
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Tests;

public class TestHostTests
{
    [Fact]
    public void A_player_logs_in_without_window_and_without_real_time()
    {
        using var game = new RunningGame("StartScene", "update=off\nproxy=ws://practice/ws");
        game.PlayOn(new PracticeServer());
        game.LogIn("orvane");
        game.Until(() => game.Shows("Amaya"));
        // Four leading bytes are compared and the slice pattern leaves the rest open, so the
        // message may be of any greater length.
        Assert.Contains(game.Sent, message => message is [0xC3, 60, 0xF1, 0x01, ..]);
    }

    [Fact]
    public void Clocks_stand_while_other_threads_work()
    {
        using var game = new RunningGame();
        double start = Clock.RealNow;
        var work = Chain();
        // Three jobs in a row are done after two frames, so a frame has to wait for the workers
        // and run what follows them. This one lasts 0 seconds, hence the clock moves by the next
        // one alone, 1/30.
        game.Frame(0);
        game.Frame();
        Assert.True(work.IsCompleted);
        Assert.Equal(1 / 30.0, Clock.RealNow - start, 6);

        var retry = Worker.Run(async () =>
        {
            await Worker.Sleep(5);
            return Clock.RealNow;
        });
        // The sleep counts in game time. The 0.2 seconds of slack are six frames of 1/30.
        Assert.InRange(game.Finish(retry) - start, 5, 5.2);

        static async Task Chain()
        {
            for (int i = 0; i < 3; i++)
                await Worker.Run(() => Thread.SpinWait(1_000_000));
        }
    }

    [Fact]
    public void A_pause_stops_the_main_thread_but_neither_tickers_nor_the_line()
    {
        using var game = new RunningGame();
        FarEnd? server = null;
        game.Server = end =>
        {
            server = end;
            end.Accept();
        };
        var socket = new WebSocketClient("ws://server/");
        socket.Connect();
        // The ticker below uses server without a check, so the connection must have reached the
        // handler before it starts.
        game.Frames(2);

        int ticks = 0, updates = 0;
        using var ticker = new Ticker(1, () =>
        {
            ticks++;
            server!.Send([1]);
        });
        new SceneObject("witness").Add<Witness>().During = () => updates++;
        game.Pause(10);
        // Ten ticks send ten messages, which arrive during the pause, while the main thread gets
        // through a single update.
        Assert.Equal((10, 1, 10), (ticks, updates, socket.Received.Count));
        Assert.Equal([true, false], Witness.Pauses);
        game.Frame();
        // The frame after the pause doesn't pass on the ten seconds; its step is cut to the
        // longest one.
        Assert.Equal(Clock.LONGEST_STEP, Clock.Step, 6);
    }

    [Fact]
    public void What_goes_wrong_unnoticed_fails_the_test()
    {
        Assert.Throws<UnexpectedLogLine>(() =>
        {
            using var game = new RunningGame();
            Log.Warning("oh");
            game.Frame();
        });
        Assert.Throws<UnexpectedLogLine>(() =>
        {
            using var game = new RunningGame();
            // Announcing "[NET]" must not excuse the exception that is logged afterwards under the
            // same name.
            game.Expect("[NET]");
            Log.Warning("[NET] oh");
            game.Frame();
            Log.Exception(new InvalidDataException("oh"), "NET");
            game.Frame();
        });
        // A timer may hold the failed task for a while, as the thread does on which it failed, and so may the game's own state.
        foreach (var hold in (ReadOnlySpan<Action<Task>>)[_ => { }, task => _ = new Timer(static _ => { }, task, 300, Timeout.Infinite), task => Effects.Shown = _ => GC.KeepAlive(task)])
        {
            foreach (var fail in (ReadOnlySpan<Func<Task>>)[FailElsewhere, FailHere])
            {
                Assert.Throws<UnexpectedLogLine>(() =>
                {
                    using var game = new RunningGame();
                    Forget(hold, fail);
                    game.Frames(2);
                });
            }
        }
        using var next = new RunningGame();
        next.Expect("oh");
        Log.Warning("oh");
        next.Frame();

        // The task is handed to hold and dropped, so the calling lambda has no local that refers
        // to it and nobody observes its failure.
        static void Forget(Action<Task> hold, Func<Task> fail) => hold(fail());
        static Task FailElsewhere() => Worker.Run(() => throw new InvalidDataException("nobody awaits this"));
        static async Task FailHere()
        {
            await Wait.NextFrame();
            throw new InvalidDataException("nobody awaits this");
        }
    }

    sealed class Witness : Component
    {
        public static List<bool> Pauses { get; } = [];
        public Action During { get; set; } = () => { };

        /// <summary>
        /// The list is static, so it is emptied here to hold the pauses of this witness alone.
        /// </summary>
        protected internal override void OnCreate() => Pauses.Clear();
        protected internal override void OnUpdate() => During();
        protected internal override void OnPause(bool paused) => Pauses.Add(paused);
    }
}
