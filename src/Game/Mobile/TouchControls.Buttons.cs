using Orvane.Engine;

namespace Orvane;

// Where the controls are, and what the six round buttons do.
partial class TouchControls
{
    /// <summary>A round control in screen pixels. The rim belongs to it.</summary>
    public readonly record struct Circle(ScreenPoint Centre, float Radius)
    {
        /// <summary>From the rim, and below 0 inside.</summary>
        public float DistanceTo(ScreenPoint point) => (point - Centre).Length() - Radius;
    }

    /// <summary>Fingers are wide: a press so far beside a rim, about 2 mm, still means the button.</summary>
    internal static float FingerReach => 12 * MathF.Max(1, Screen.Dpi / 160);

    public static float Scale => MathF.Max(1, Screen.Height / 720f) * GameSettings.TouchScale * UiConfig.TouchScale;
    public static float StickRadius => MobileHud.On ? MobileHud.StickR : UiConfig.StickRadius * Scale;
    /// <summary>A finger finds the stick from some way off. A mouse needs what lies there for clicks.</summary>
    public static float StickTouchArea => Input.HasTouchscreen ? 2.1f * StickRadius + 12 * Scale : StickRadius;

    /// <summary>The classic look needs them only for fingers.</summary>
    static bool AreShown => MobileHud.On || Input.HasTouchscreen;

    public static ScreenPoint StickHome
    {
        get
        {
            if (MobileHud.On)
                return MobileHud.StickHomeIn;
            ClassicBar.Compute();
            float x = UiConfig.StickX * Scale;
            bool isBesideBar = ClassicBar.BarX0 > x + 1.3f * StickRadius + 8;
            return new(x, isBesideBar ? UiConfig.StickY * Scale : ClassicBar.BarHeight + UiConfig.StickYOverBar * Scale);
        }
    }

    /// <summary>Above these heights the screen is free for others.</summary>
    public static float LeftClusterTopPx => StickHome.Y + 1.3f * StickRadius;
    public static float RightClusterTopPx => AttackCircle.Centre.Y + AttackCircle.Radius;

    public static Circle AttackCircle => MobileHud.On ? MobileHud.AttackIn : FromCorner(UiConfig.AtkDx, UiConfig.AtkDy, UiConfig.AtkRadius);
    public static Circle SkillCircle => FromCorner(UiConfig.SkillDx, UiConfig.SkillDy, UiConfig.SkillRadius);
    public static Circle NextSkillCircle => MobileHud.On ? MobileHud.None : FromCorner(170, 105, 20);
    public static Circle MoveCircle => FromCorner(255, 140, 24);
    public static Circle HpCircle => FromCorner(255, 26, 24);
    public static Circle MpCircle => FromCorner(255, 82, 24);

    static float Base
    {
        get
        {
            ClassicBar.Compute();
            return Screen.Width - 281 * Scale > ClassicBar.BarRight + 4 ? 10 * Scale : ClassicBar.BarHeight + 8 * Scale;
        }
    }

    static Circle FromCorner(float dx, float dy, float radius)
    {
        float scale = Scale;
        return new(new(Screen.Width - dx * scale, Base + dy * scale), radius * scale);
    }

    static bool IsOverButton(ScreenPoint point, bool byFinger) =>
        MobileHud.On ? MobileHud.IsOver(point, byFinger) : AreShown && ButtonAt(point, byFinger) is not null;

    /// <summary>The nearest of the classic look's six. A mouse has to hit it, a finger only nearly.</summary>
    static Circle? ButtonAt(ScreenPoint point, bool byFinger)
    {
        Circle? found = null;
        float nearest = byFinger ? FingerReach : 0;
        foreach (var button in (ReadOnlySpan<Circle>)[AttackCircle, SkillCircle, NextSkillCircle, MoveCircle, HpCircle, MpCircle])
        {
            if (button.DistanceTo(point) is var distance && distance <= nearest)
                (found, nearest) = (button, distance);
        }
        return found;
    }

    static bool PressButton(ScreenPoint point, bool byFinger)
    {
        if (ButtonAt(point, byFinger) is not { } button)
            return false;
        if (button == AttackCircle)
        {
            AttackNearest(basic: false);
        }
        else if (button == SkillCircle)
        {
            if (SkillBar.SelectedSkill < 0 && Hero.Skills.Count > 0)
                SkillBar.SelectSkill(0);
            AttackNearest(basic: false);
        }
        else if (button == NextSkillCircle)
        {
            CycleSkill();
        }
        else if (button == MoveCircle)
        {
            HudWindows.Now.Warp.Toggle();
        }
        else
        {
            PotionKeys.Use(button == HpCircle ? 0 : 1);
        }
        return true;
    }
}
