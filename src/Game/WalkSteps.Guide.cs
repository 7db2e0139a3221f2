namespace Orvane;

partial class WalkSteps
{
    /// <summary>A chapter of the help, by its button and its group, to the end. Each step gives a picture with its name.</summary>
    static async Task ReadChapter(string chapter, string group)
    {
        if (!Guide.IsPanelOpen)
            await Play("click mark \"help\"");
        await Play("wait 0.1");
        await Play($"click \"{group}\"");
        await Play("wait 0.1");
        await Play($"click \"{chapter}\"");
        // Windows open, and folded buttons slide out.
        await Play("wait 0.25");
        while (Guide.StepName is { } name)
        {
            await Play($"shot {name}.png");
            await Play($"click \"{Guide.TextOf(Guide.IsLastStep ? "ui.done" : "ui.next")}\"");
            await Play("wait 0.25");
        }
    }
}
