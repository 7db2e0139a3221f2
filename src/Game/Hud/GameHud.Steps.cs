namespace Orvane;

// What the stores do in each frame, whichever windows are open: queues, watchdogs, questions to the server.
partial class GameHud
{
    protected override void OnUpdate()
    {
        ReadKeys();
        Part(Hero.Step);
        Part(BagItems.Step);
        Part(Jewels.Step);
        Part(StatPointQueue.Step);
        Part(BattlePass.Step);
        Part(RynHelper.Step);
        Part(PlayerCommands.Step);
        Part(Guilds.Step);
        Part(Quests.Step);
        Part(Trade.Step);
        Part(Matches.Step);
        Part(Bosses.Step);
    }
}
