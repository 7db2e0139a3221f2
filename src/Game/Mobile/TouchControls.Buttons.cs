using Orvane.Engine;

namespace Orvane;

// Where the controls are, and what the six round buttons do.
partial class TouchControls
{
    /// <summary>A round control in screen pixels. The rim belongs to it.</summary>
    public readonly record struct Circle(ScreenPoint Centre, float Radius)
    {
        public bool Contains(ScreenPoint point) => (point - Centre).Length() <= Radius;
    }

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
    public static Circle SkillCircle => MobileHud.On ? MobileHud.None : FromCorner(UiConfig.SkillDx, UiConfig.SkillDy, UiConfig.SkillRadius);
    public static Circle NextSkillCircle => MobileHud.On ? MobileHud.None : FromCorner(170, 105, 20);
    public static Circle MoveCircle => MobileHud.On ? MobileHud.None : FromCorner(255, 140, 24);
    public static Circle HpCircle => MobileHud.On ? MobileHud.HpIn : FromCorner(255, 26, 24);
    public static Circle MpCircle => MobileHud.On ? MobileHud.MpIn : FromCorner(255, 82, 24);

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

    static bool IsOverButton(ScreenPoint point) => AreShown &&
        (AttackCircle.Contains(point) || SkillCircle.Contains(point) || NextSkillCircle.Contains(point) || MoveCircle.Contains(point)
        || HpCircle.Contains(point) || MpCircle.Contains(point) || MobileHud.IsOver(point));

    static bool PressButton(ScreenPoint point)
    {
        if (AttackCircle.Contains(point))
        {
            AttackNearest(basic: false);
        }
        else if (SkillCircle.Contains(point))
        {
            if (SkillBar.SelectedSkill < 0 && Hero.Skills.Count > 0)
                SkillBar.SelectSkill(0);
            AttackNearest(basic: false);
        }
        else if (NextSkillCircle.Contains(point))
        {
            CycleSkill();
        }
        else if (MoveCircle.Contains(point))
        {
            HudWindows.Now.Warp.Toggle();
        }
        else if (HpCircle.Contains(point))
        {
            PotionKeys.Use(0);
        }
        else if (MpCircle.Contains(point))
        {
            PotionKeys.Use(1);
        }
        else
        {
            return false;
        }
        return true;
    }
}
