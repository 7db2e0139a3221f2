using Orvane.Engine;

namespace Orvane;

/// <summary>
/// A model that is shown for a while: it flies, grows, turns and fades as its fields say, in each tick. What else it does is in
/// <see cref="Fly"/>. Without its file it never begins.
/// </summary>
class ModelEffect(string model, int life) : Effect(life)
{
    /// <summary>Stands for all source meshes in <see cref="Shines"/>.</summary>
    public const int ALL = -2;

    const int MOST_COUNTED = 36;

    static int counted;

    GamePoint offset;
    bool isCounted;

    /// <summary>False while so many counted models are shown that further ones should be left out.</summary>
    public static bool HasRoom => counted <= MOST_COUNTED;

    /// <summary>The model itself, once it has begun.</summary>
    public SceneObject? Thing { get; private set; }

    // How it is made.

    /// <summary>The source mesh that adds its light; others are solid.</summary>
    public int Shines = SmdModelLoader.NONE;
    /// <summary>All of it only adds light.</summary>
    public bool IsLight;
    /// <summary>It darkens what lies behind.</summary>
    public bool IsDark;
    /// <summary>The alpha of its colour says how much it covers.</summary>
    public bool IsClear;
    /// <summary>It is one of those that <see cref="HasRoom"/> counts.</summary>
    public bool Counts;
    /// <summary>The speed of its clip; 0 without.</summary>
    public float Plays;
    public bool Loops;
    /// <summary>A picture that it wears in place of its own: "Effect/magic_b.jpg".</summary>
    public string? Wears;
    /// <summary>How many picture widths its picture wanders in a second.</summary>
    public float Scrolls;

    // Where it is.

    /// <summary>Goes with somebody, at the distance that it has at first; without a place of its own right there.</summary>
    public Anchor On;
    /// <summary>Hangs on a bone: it goes and turns with it, and ends with it.</summary>
    public SceneObject? HangsOn;
    public GamePoint Place;
    public Angles Angles;
    public float Scale = 1;
    public Color Color = Color.White;

    // What changes in each tick.

    public GamePoint Speed;
    /// <summary>Factors of colour and scale.</summary>
    public float Dims = 1, Swells = 1;
    /// <summary>Added to the scale, and to the heading.</summary>
    public float Grows, Spins;
    /// <summary>For how many ticks it grows bright at first, and dark in the end.</summary>
    public int FadesIn, FadesOut;

    /// <summary>Runs in each tick once it has moved. Ends with <see cref="Effect.Stop"/>.</summary>
    protected virtual void Fly() { }

    public override bool Begin()
    {
        if (EffectModels.Load(model, Shines) is not { } thing)
            return false;
        Thing = thing;
        thing.Name = "fx_" + model;
        if (IsLight)
            EffectModels.MakeLight(thing);
        if (IsDark)
            EffectModels.MakeDark(thing);
        if (IsClear)
            EffectModels.MakeClear(thing);
        if (Plays > 0)
            EffectModels.Play(thing, model, Plays, Loops);
        if (Wears is not null)
            EffectModels.Dress(thing, Wears);
        if (Scrolls != 0)
            EffectModels.Scroll(thing, Scrolls);
        if (Counts)
            counted++;
        isCounted = Counts;

        if (On != default)
            offset = Place == default ? default : Place - On.Place;
        if (HangsOn is not null)
            thing.SetParent(HangsOn);
        Show();
        return true;
    }

    public sealed override void Tick()
    {
        if (!Thing.Alive())
        {
            Stop();
            return;
        }
        Color *= Dims;
        Scale = Scale * Swells + Grows;
        Angles.Z += Spins;
        Place += Speed;
        if (On != default)
            Place = On.Place + (offset += Speed);
        Fly();
        Show();
    }

    public override void End() => Drop();

    /// <summary>Takes the model away, also when the effect never began.</summary>
    internal void Drop()
    {
        if (isCounted)
            counted--;
        isCounted = false;
        if (Thing.Alive())
            Thing.Destroy();
    }

    void Show()
    {
        if (HangsOn is null)
            EffectModels.Place(Thing!, Place, Angles, Scale);
        else
            Thing!.LocalScale = new(Scale);

        float strength = 1;
        if (FadesIn > 0)
            strength = Maths.Clamp01((float)Age / FadesIn);
        if (FadesOut > 0)
            strength = MathF.Min(strength, Maths.Clamp01((float)Left / FadesOut));
        EffectModels.Tint(Thing!, Color * strength);
    }
}
