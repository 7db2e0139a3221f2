namespace Orvane;

// What the stores do in each frame, whichever windows are open: queues, watchdogs, questions to the server.
partial class GameHud
{
    protected override void OnUpdate()
    {
        ReadKeys();
        Part(Hero.Step);
        Part(StepItemActions);
        Part(StepJewels);
        Part(CharWindow.Step);
        Part(PaseUI.Step);
        Part(RynHelper.Step);
        Part(CommandUI.Step);
        Part(GuildUI.Step);
        Part(QuestUI.Step);
        Part(TradeUI.Step);
        Part(EventUI.Step);
        Part(QelUI.StepBosses);
    }
}
