/*
 * Rolls dry bushes downwind past the player. Tick only decides when another is due and lets
 * SendOne place it upwind; all movement happens in Draw, through Roll, once a frame. A ball rolls
 * until it is blocked, too far or too old, then is marked caught, shrinks where it lies, and Draw
 * destroys it once its Size reaches 0. ClearGround must be measured in Enter, as IsBlocked asks it
 * for the free space around a tile.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Dry bushes that the wind rolls over the sand until they are caught by something.</summary>
sealed class Tumbleweeds : Ambience
{
    /// <summary>
    /// Holder is moved, turned and scaled; Body hangs in it, lowered by the radius, so that the
    /// bush turns about its middle and not its foot.
    /// </summary>
    sealed class Ball(SceneObject holder, SceneObject body, GamePoint place, float radius)
    {
        public readonly SceneObject Holder = holder, Body = body;
        public readonly float Radius = radius;
        public GamePoint Place = place;
        /// <summary>
        /// Size starts just above 0, because Draw takes 0 or less as the sign to remove the ball.
        /// </summary>
        public float Phase = Real(0, 6), Spin = Real(0, 360), Age, Size = 0.01f;
        public bool IsCaught;
    }

    const int MOST = 20;

    readonly List<Ball> balls = [];
    float nextAt;

    protected override Section Wish => DesertDecor.Wanted.IsOn ? Section.On("decor", "tumble") : Section.None;

    protected override void Enter() => ClearGround.Measure();

    protected override void Leave()
    {
        balls.Clear();
        nextAt = 0;
    }

    /// <summary>How hard it blows, 0 to 1.</summary>
    static float Blow => Maths.Clamp01(MathF.Max(Wind.Gust, PassingStorm.Strength));

    public override void Tick()
    {
        float most = GraphicsLevel.Here >= 2 ? Settings.Number("max", 4) : Settings.Number("maxMedium", 2);
        if (Blow > 0.25f)
            most += (int)Settings.Number("stormExtra", 3);
        // The product is cut to a whole number: 4 plus 3 in a storm, thinned by 0.5, gives 3.5 and
        // so 3 balls.
        if (balls.Count < (int)Maths.Clamp(most * View.Thinning, 0, MOST) && Now >= nextAt)
            SendOne();
    }

    // They roll in each frame, or one would see them jerk.
    public override void Draw()
    {
        const float LONGEST_STEP = 0.2f;
        // The cap keeps a long frame from carrying a ball far in one step, perhaps past an
        // obstacle. At Blow 1 the usual speed of 260 becomes 650.
        float seconds = MathF.Min(Clock.StepF, LONGEST_STEP), speed = Settings.Number("speed", 260) * (1 + Blow * Settings.Number("stormMul", 1.5f));
        var wind = Wind.Way;
        for (int i = balls.Count - 1; i >= 0; i--)
        {
            var ball = balls[i];
            Roll(ball, wind, speed, seconds);
            if (ball.Size > 0)
                continue;
            ball.Holder.Destroy();
            balls.RemoveAt(i);
            // Pushes the next one back, so that a lost bush is not replaced at once.
            nextAt = MathF.Max(nextAt, Now + Real(1.5f, 4));
        }
    }

    void Roll(Ball ball, GamePoint wind, float speed, float seconds)
    {
        const float OLD = 90, GROWS_IN = 0.8f, USUAL_SPEED = 260;
        ball.Age += seconds;
        ball.Phase += seconds;
        if (ball.IsCaught)
        {
            // The lower bound of 0.1 prevents division by zero when fade is set to 0.
            ball.Size -= seconds / MathF.Max(Settings.Number("fade", 0.7f), 0.1f);
        }
        else
        {
            // The pace swings between 0.55 and 1.15 of the speed, differently for each ball
            // through its Phase and Spin.
            float turn = ball.Spin * Maths.DegreesToRadians, way = seconds * speed * (0.85f + 0.3f * MathF.Sin(0.9f * ball.Phase + turn));
            var next = ball.Place + (wind + new GamePoint(-wind.Y, wind.X, 0) * (0.28f * MathF.Sin(0.6f * ball.Phase))) * way;
            // The next place is tested before it is taken, so a caught ball stays on the last free
            // spot.
            if (IsBlocked(next, Settings.Number("hitDist", 70)) || next.Along(View.Focus) > Settings.Number("range", 3000) * View.Reach + 600 || ball.Age > OLD)
                ball.IsCaught = true;
            else
                ball.Place = next;
            ball.Size = MathF.Min(ball.Size + seconds / GROWS_IN, 1);
            // Arc divided by radius is the angle: 40 units on a radius of 40 turn it by 1 radian,
            // about 57 degrees.
            ball.Spin += way / MathF.Max(ball.Radius, 20) / Maths.DegreesToRadians;
        }

        // The absolute sine makes hops that touch the ground between them; below the usual speed
        // they get lower.
        float bounce = MathF.Abs(MathF.Sin(3.1f * ball.Phase)) * Settings.Number("bounce", 28) * Maths.Clamp01(speed / USUAL_SPEED);
        ball.Holder.Position = (DesertSand.Ground(ball.Place) + (0, 0, ball.Radius + bounce)).ToEngine();
        // The axis is level and at right angles to the wind, so the bush rolls the way it is
        // blown.
        ball.Holder.Rotation = Turn.About(Vector3.Cross(Vector3.UnitY, wind.ToEngine()), ball.Spin);
        // In its last frame Size may be 0 or less, which must not reach the scale.
        ball.Holder.LocalScale = new(MathF.Max(ball.Size, 0.001f));
        RynLighting.Apply(ball.Body, MapLoader.LightAt(ball.Holder.Position), 1);
    }

    /// <summary>It comes from where nobody looks: far against the wind.</summary>
    void SendOne()
    {
        const int TRIES = 8;
        const float FREE = 140;
        nextAt = Now + Real(0.8f, 2.5f);
        var wind = Wind.Way;
        for (int i = 0; i < TRIES; i++)
        {
            // At most about 2750 * Reach from the focus, hence inside Roll's default limit, or the
            // ball would be caught at once.
            var place = View.Focus - wind * (Real(1300, 2300) * View.Reach) + new GamePoint(-wind.Y, wind.X, 0) * (Real(-1500, 1500) * View.Reach);
            if (IsBlocked(place, FREE))
                continue;
            bool isLarge = Chance(0.6f);
            // Without a model it gives up before a holder is made; nextAt is already set, so the
            // next try waits.
            if (EffectModels.Load(DesertDecor.ModelOf(isLarge ? "arbusto_a" : "arbusto_b")) is not { } body)
                return;
            float scale = Real(0.8f, 1.15f), radius = scale * (isLarge ? 40 : 30);
            var holder = new SceneObject("Tumbleweed", Home);
            body.SetParent(holder);
            EffectModels.Place(body, (0, 0, -radius), 0, scale);
            balls.Add(new(holder, body, place, radius));
            return;
        }
    }

    static bool IsBlocked(GamePoint place, float distance)
    {
        const int FIRST = 2, LAST = 253, FORBIDDEN = 1 | 4 | 8 | 16;
        int x = (int)(place.X / 100), y = (int)(place.Y / 100);
        // The bounds come first, so the map is asked only for tiles from 2 to 253.
        return x is < FIRST or > LAST || y is < FIRST or > LAST || (MapAttributes.At(x, y) & FORBIDDEN) != 0 || ClearGround.At(x, y) < distance;
    }
}
