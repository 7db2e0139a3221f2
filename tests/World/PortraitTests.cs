/*
 * Calls MobilePortrait.Get on every OnGui and counts how often the portrait's camera really draws,
 * through the Camera.AboutToCull event.
 */
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class PortraitTests
{
    sealed class Frame : Component
    {
        protected internal override void OnGui() => MobilePortrait.Get();
    }

    [Theory]
    [InlineData("{}", 15)]
    [InlineData("""{"hud": {"portrait": {"fps": 5, "equip": false}}}""", 5)]
    public void The_portrait_is_drawn_some_times_a_second_and_at_once_for_a_new_model(string settings, int times)
    {
        using var game = new RunningGame("GameScene");
        UiConfig.ApplyText(settings, "prueba");
        var hero = Hero.Figure!.Owner;
        var head = new SceneObject("Bip01 Head", new("Body", hero));
        var sword = new SceneObject("Equip_Weapon", hero).Add<MeshRenderer>();
        // A second object with the head's name hangs under the weapon, beside the real one under
        // Body.
        new SceneObject("Bip01 Head", sword.Owner);
        int drawn = 0;
        Action<Camera> count = camera => drawn += camera.Name == "[PortraitCam]" ? 1 : 0;
        Camera.AboutToCull += count;
        try
        {
            new SceneObject("Frame").Add<Frame>();
            game.Seconds(2);
            // At 15 a second, two seconds give about 30, so 27 to 31 pass.
            Assert.InRange(drawn, times * 2 - 3, times * 2 + 1);
            Assert.True(sword.Enabled);

            head.Parent!.DestroyNow();
            new SceneObject("Bip01 Head", new("Body", hero));
            // Counting restarts here, so the single frame must draw exactly once without waiting
            // its turn.
            drawn = 0;
            game.Frame();
            Assert.Equal(1, drawn);
        }
        finally
        {
            // The event is static and would otherwise keep this handler after the test.
            Camera.AboutToCull -= count;
        }
    }
}
