using Orvane.Engine;

namespace Orvane;

/// <summary>A figure of the world, the hero included: who it is, where it stands, and what everybody can do with it.</summary>
abstract class GameEntity : Component
{
    /// <summary>The server's number for it; -1 when it has none yet.</summary>
    public virtual int ServerId { get; set; } = -1;
    /// <summary>A player's own name. Monsters and NPCs are called as their kind; its number, as in "#253", is left to those without a name.</summary>
    public virtual string? DisplayName { get => (IsPlayer ? null : QuestTexts.MonsterName(TypeNumber)) ?? field; set; }
    public bool IsMonster { get; set; }
    public bool IsNpc { get; set; }
    /// <summary>The server's number for its kind; -1 for players in their own shape.</summary>
    public int TypeNumber { get; set; } = -1;
    public virtual bool IsHero => false;
    public bool IsPlayer => !IsMonster && !IsNpc;

    public int TileX { get; protected set; }
    public int TileY { get; protected set; }
    /// <summary>Where it looks, in degrees on the ground.</summary>
    public float RynAngle { get; protected set; }
    public bool IsDead { get; protected set; }

    public SmdAnimator? Animator { get; set; }
    /// <summary>What it wears; monsters have none.</summary>
    public EquipmentVisual? Equipment { get; set; }
    /// <summary>The monster's number for its sounds; -1 is silent.</summary>
    public int SoundModel { get; set; } = -1;
    /// <summary>The clips in which it stands and walks, by what is seen of its gear: some maps dress all alike.</summary>
    public string StopKey => Equipment is { } worn ? CharacterModelFactory.StopKey(worn.Appearance, worn.OnBack) : "stop";
    public string WalkKey => Equipment is { } worn ? CharacterModelFactory.WalkKey(worn.Appearance, worn.OnBack) : "walk";
    /// <summary>Where <see cref="HeadStack"/> shows its name and its bars.</summary>
    public HeadPlace Head { get; set; }
    /// <summary>The same for the sign of its shop.</summary>
    public HeadPlace Sign { get; set; }

    /// <summary>Stands on the tile from now on, without a walk.</summary>
    public abstract void PlaceAt(int x, int y);

    /// <summary>Lost life or shield, or was missed.</summary>
    public abstract void TakeHit(int damage, int shield, int kind);

    public abstract void Die();

    /// <summary>Wears something else from now on.</summary>
    public abstract void SetAppearance(RynAppearance appearance);

    protected override void OnEnable() => Figures.Add(this);
    protected override void OnDisable() => Figures.Remove(this);
}
