using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>An animal that belongs to a map. Its ambience moves it in ticks; between them it is seen on its way.</summary>
sealed class Animal
{
    /// <summary>Where a model looks, in degrees of its own space; others look towards 0. The configuration may correct it.</summary>
    static readonly Dictionary<string, float> forwards = new()
    {
        ["Fish01"] = -90, ["Fish04"] = -90, ["Fish05"] = -90, ["Fish06"] = -90, ["Fish07"] = -90, ["Fish08"] = -90, ["Fish09"] = -90,
        ["Bird01"] = -90, ["Bat01"] = -90, ["Rat01"] = -90, ["Monster32"] = -90, ["Bug02"] = 90,
    };

    readonly string name;
    readonly SceneObject holder;
    GamePoint before;
    Quaternion turn = Quaternion.Identity, turnBefore = Quaternion.Identity;
    int movedAt = -1;

    Animal(string name, SceneObject holder, SceneObject body, SmdAnimator animator) =>
        (this.name, this.holder, Body, Animator) = (name, holder, body, animator);

    /// <summary>Where it is after the last tick.</summary>
    public GamePoint Place { get; private set; }

    public SceneObject Body { get; }
    public SmdAnimator Animator { get; }
    public bool Alive => holder.Alive();
    public bool Visible { get => holder.Active; set => holder.Active = value; }
    public float Scale { get => holder.LocalScale.X; set => holder.LocalScale = new(value); }

    /// <summary>How much a climb shows in its way, and a curve in its lean. Both are 0 unless the configuration says more.</summary>
    public float Pitch => Setting("pitch", 0);
    public float Bank => Setting("bank", 0);

    /// <summary>Small animals keep away from where one arrives, and from where there is no ground.</summary>
    public static bool MayGo(GamePoint place)
    {
        int x = (int)(place.X / 100), y = (int)(place.Y / 100);
        return (uint)x < MapLoader.SIZE && (uint)y < MapLoader.SIZE && MapAttributes.At(x, y) is < MapAttributes.TW_NOGROUND and not MapAttributes.TW_SAFEZONE;
    }

    /// <summary>Swims, flies or runs on to a place, and looks in a direction. The lean is in degrees.</summary>
    public void MoveTo(GamePoint place, GamePoint direction, float lean = 0)
    {
        // It was out of sight, or is new: there is no way between.
        bool isOnItsWay = movedAt == Effects.Number - 1;
        (before, turnBefore) = (Place, turn);
        (Place, turn, movedAt) = (place, TurnOf(name, direction, lean), Effects.Number);
        if (!isOnItsWay)
            (before, turnBefore) = (Place, turn);
    }

    public void Tint(Color color) => EffectModels.Tint(Body, color);

    /// <summary>Away with it, before its ambience ends.</summary>
    public void Remove() => holder.Destroy();

    /// <summary>Once in each frame; false when it is gone.</summary>
    internal bool Draw()
    {
        if (!Alive)
            return false;
        float way = movedAt == Effects.Number ? Effects.Progress : 1;
        holder.Position = Vector3.Lerp(before.ToEngine(), Place.ToEngine(), way);
        holder.Rotation = Quaternion.Slerp(turnBefore, turn, way);
        return true;
    }

    internal static Animal? Make(string model, float speed, int clip, SceneObject home)
    {
        if (EffectModels.Load(model) is not { } body)
            return null;
        var holder = new SceneObject("Criatura_" + model, home);
        body.SetParent(holder);
        RynSpace.ApplyModelBasis(body, 1);
        var animator = EffectModels.Play(body, model, speed, loops: true, clip) ?? body.GetOrAdd<SmdAnimator>();
        return new(model[(model.LastIndexOf('/') + 1)..], holder, body, animator);
    }

    /// <summary>Turns a model of this name so that it looks in a direction, leaning to a side.</summary>
    internal static Quaternion TurnOf(string name, GamePoint direction, float lean)
    {
        var way = direction.Length < 0.0001f ? Vector3.UnitZ : direction.ToEngine().Normalised();
        float yaw = Setting(name, "forward", forwards.GetValueOrDefault(name)) - 90 + Setting(name, "yawOffset", 0);
        return Turn.Look(way) * Turn.About(Vector3.UnitZ, lean) * Turn.About(Vector3.UnitY, yaw);
    }

    float Setting(string key, float otherwise) => Setting(name, key, otherwise);

    static float Setting(string name, string key, float otherwise) => Section.Of("gfx").Part("creatures").Part(name).Number(key, otherwise);
}
