using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>The hero's face as it moves in the world, for the round frame of the phone's HUD.</summary>
static class MobilePortrait
{
    const int SIDE = 176, SAMPLES = 4;
    const float USUAL_RATE = 15, HIGHEST_RATE = 60;
    const string HEAD = "Bip01 Head", EQUIPMENT = "Equip_";

    static readonly PictureStage stage = new("[PortraitCam]");
    static readonly List<Renderer> hidden = [];
    static RenderTexture? picture;
    static SceneObject? head;
    static double next;

    /// <summary>To be called in every GUI event, which keeps it alive. Null until there is something to show.</summary>
    public static Texture? Get()
    {
        if (Gui.Event.IsRepaint && Hero.Figure is { } hero)
            Refresh(hero);
        return picture;
    }

    public static void Reset()
    {
        picture?.Destroy();
        (picture, head, next) = (null, null, 0);
    }

    static void Refresh(PlayerController hero)
    {
        // A new hero, or a new model after a change of clothes, is shown at once.
        if (head is not null && (!head.Alive() || head.GetAbove<PlayerController>() != hero))
            (head, next) = (null, 0);
        if (Clock.Unscaled < next)
            return;
        double pause = 1 / (UiConfig.PortraitFps > 0 ? MathF.Min(UiConfig.PortraitFps, HIGHEST_RATE) : USUAL_RATE);
        next = next + pause > Clock.Unscaled ? next + pause : Clock.Unscaled + pause;

        // Pets and weapons may have heads of their own.
        head ??= hero.Owner.FindBelow(HEAD, except: EQUIPMENT);
        if (head is not null)
            Draw(hero.Owner, head);
    }

    static void Draw(SceneObject hero, SceneObject head)
    {
        // Figures look against their object's forward axis.
        var ahead = -hero.Forward with { Y = 0 };
        ahead = ahead.LengthSquared() < 0.0001f ? -Vector3.UnitZ : Vector3.Normalize(ahead);
        var middle = head.Position + Vector3.UnitY * UiConfig.PortraitUp;
        stage.LookAt(middle + ahead * UiConfig.PortraitDist, middle);
        (stage.Camera.FieldOfView, stage.Camera.Near) = (UiConfig.PortraitFov, MathF.Max(1, UiConfig.PortraitDist - UiConfig.PortraitNear));
        stage.Camera.Samples = SAMPLES;

        if (!UiConfig.PortraitEquip)
            HideEquipment(hero);
        stage.Draw(hero, picture ??= new(SIDE, SIDE) { Name = "portrait", Wrap = TextureWrap.Clamp });
        foreach (var renderer in hidden)
            renderer.Enabled = true;
        hidden.Clear();
    }

    static void HideEquipment(SceneObject hero)
    {
        hero.GetAllBelow(hidden);
        hidden.RemoveAll(static renderer => !renderer.Enabled || !IsEquipment(renderer.Owner));
        foreach (var renderer in hidden)
            renderer.Enabled = false;
    }

    static bool IsEquipment(SceneObject? at)
    {
        while (at is not null && !at.Name.StartsWith(EQUIPMENT, StringComparison.Ordinal))
            at = at.Parent;
        return at is not null;
    }
}
