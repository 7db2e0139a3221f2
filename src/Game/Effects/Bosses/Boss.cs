using Orvane.Engine;

namespace Orvane;

/// <summary>
/// What burns, smokes and shines on a great monster, and what its blows leave behind. It begins once the model belongs to somebody in
/// the world: those that are built ahead or for pictures have the look only.
/// </summary>
abstract class Boss(SceneObject model, string path) : ThingEffect(model)
{
    const float SEEN_WITHIN = 4000, BETWEEN_BLOWS = 0.3f;

    ModelBones? bones;
    SmdAnimator? animator;
    float lastBlow = float.MinValue;

    public GameEntity? Figure => field ??= Thing.GetAbove<GameEntity>();

    protected string Path => path;
    protected ModelBones Bones => bones ??= new(Thing, path);
    protected GamePoint Ground => OnGround(Place);

    /// <summary>The clip that runs, and how far it is.</summary>
    protected string Clip => Animator?.CurrentKey ?? "";
    protected float Frame => Animator?.Frame ?? 0;
    protected bool IsStriking => Clip is "attack" or "attack2" && Frame > 2;

    SmdAnimator? Animator => animator ??= Thing.GetBelow<SmdAnimator>(includeInactive: true);

    protected internal override bool IsEarly => false;
    protected internal override bool Ticks => base.Ticks && UiConfig.BossFx && Figure is not null;
    protected internal override bool IsDrawn => base.IsDrawn && UiConfig.BossFx && Figure is not null && Place.Distance(View.Eye) <= SEEN_WITHIN;

    /// <summary>Changes the model itself, once.</summary>
    public virtual void Dress() { }

    /// <summary>The server may tell of one blow twice.</summary>
    public void Strike(string clip)
    {
        if (Now - lastBlow < BETWEEN_BLOWS)
            return;
        lastBlow = Now;
        OnStrike(clip);
    }

    protected virtual void OnStrike(string clip) { }

    /// <summary>Something that a blow does some ticks later, if the boss is still there: with its place and heading.</summary>
    protected void Later(int ticks, Action<GamePoint, float> act)
    {
        float heading = Figure?.RynAngle ?? 0;
        After(ticks, () =>
        {
            if (Thing.Alive())
                act(Place, heading);
        });
    }

    /// <summary>A light on a bone; the place is one of the bone's own space.</summary>
    protected void Glow(Sheet sheet, int bone, float scale, Color color, float turn = 0, float x = 0, float y = 0)
    {
        if (Bones.Has(bone))
            sheet.Glow(Bones.At(bone, x, y), scale, color.WithAlpha(1), turn);
    }
}
