using Orvane.Engine;

namespace Orvane;

partial class WalkSteps
{
    static void RegisterEntering()
    {
        Walkthrough.Add("enter \"T\"", a => Enter(a.Text(0), "orvane"));
        Walkthrough.Add("enter \"T\" of \"T\"", a => Enter(a.Text(0), a.Text(1)));
        Walkthrough.Add("click if shown \"T\"", a => ClickIfShown(a.Text(0)));
    }

    /// <summary>From the program's start into the world, with a character of an account whose password is its name.</summary>
    static async Task Enter(string hero, string account)
    {
        // Without a list of servers the form comes at once.
        await Play("wait text \"Entrar\" 60");
        if (!Walkthrough.IsShown("Contraseña"))
        {
            await Play("click \"Entrar\"");
            await Play("wait text \"Contraseña\" 30");
        }
        if (Walkthrough.IsShown("Cuenta"))
        {
            await Play("click \"Cuenta\"");
            await Play($"type \"{account}\"");
        }
        await Play("click \"Contraseña\"");
        await Play($"type \"{account}\"");
        await Play("click \"Entrar\"");
        await Play("wait scene CharSelectScene 30");
        await Walkthrough.WaitFor(() => Scenes.Find(CharSelect3D.NameOfStand(hero)) is not null, 30, () => "nobody here is called so.");
        await Play("wait 0.2");
        await Play($"click character \"{hero}\"");
        // Some heroes own nothing, but all are told so.
        int changes = Hero.InventoryChanges;
        await Play($"click \"Entrar con {hero}\"");
        await Play("wait scene GameScene 60");
        await Walkthrough.WaitFor(() => Hero.Figure is not null && Hero.InventoryChanges != changes, 30, () => "the hero has no things yet.");
        await Play("wait 1");
    }

    /// <summary>What only some devices ask: one script runs on all of them.</summary>
    static Task ClickIfShown(string text) => Walkthrough.IsShown(text) ? Play($"click \"{text}\"") : Task.CompletedTask;

    static Task Play(string step) => Walkthrough.Play(step);
}
