namespace Orvane;

// What the stores do in each frame, whichever windows are open: queues, watchdogs, questions to the server.
partial class GameHud
{
    protected override void OnUpdate()
    {
        StepItemActions();
    }
}
