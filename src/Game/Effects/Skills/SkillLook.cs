using System.Collections.Frozen;
using Orvane.Engine;

namespace Orvane;

/// <summary>What a skill shows, and how many ticks after the cast. With a frame, when the caster's clip has come to it.</summary>
readonly record struct SkillLook(int Skill, int Ticks, Action<Cast> Show)
{
    public float Frame { get; init; }

    public int TicksFor(Cast cast)
    {
        if (Frame == 0)
            return Ticks;
        if (!cast.By.Alive() || cast.By.GetBelow<EquipmentVisual>() is not { } visual)
            return Frame >= 5 ? 13 : 7;
        var (action, speed) = CharacterModelFactory.SkillAction(cast.Skill, visual.Appearance);
        return CharacterModelFactory.TicksToFrame(action, speed, Frame, visual.Appearance.ServerClass);
    }
}

// How the tables are asked.
partial class SkillLooks
{
    static readonly FrozenDictionary<int, SkillLook[]> aimed = ByNumber(Aimed), overArea = ByNumber(OverArea), onSelf = ByNumber(OnSelf);

    /// <summary>The skills that show something of their own.</summary>
    public static IEnumerable<int> Skills => aimed.Keys.Union(overArea.Keys).Union(onSelf.Keys).Order();

    /// <summary>Shown on oneself only.</summary>
    public static bool IsForSelf(int skill) => onSelf.ContainsKey(skill) && !aimed.ContainsKey(skill);

    /// <summary>At somebody; without a row nothing is seen.</summary>
    public static void Aim(Cast cast) => Run(aimed, cast);

    /// <summary>Over an area; without a row of either kind a burst of light.</summary>
    public static void Spread(Cast cast)
    {
        if (!Run(overArea, cast) && !Run(aimed, cast))
            ShowBurst(cast);
    }

    /// <summary>On oneself, or on whoever receives a blessing; without a row a column of light.</summary>
    public static void Bless(Cast cast)
    {
        if (!Run(onSelf, cast))
            Puffs.Column(cast.From, new(0.8f, 0.9f, 1), 6, 50);
    }

    static FrozenDictionary<int, SkillLook[]> ByNumber(SkillLook[] table) =>
        table.GroupBy(look => look.Skill).ToFrozenDictionary(looks => looks.Key, looks => looks.ToArray());

    static bool Run(FrozenDictionary<int, SkillLook[]> table, Cast cast)
    {
        if (!table.TryGetValue(cast.Skill, out var looks))
            return false;
        foreach (var look in looks)
        {
            int ticks = look.TicksFor(cast);
            if (ticks > 0)
                Effect.After(ticks, () => look.Show(cast));
            else
                Effects.Guard(look, look => { look.Show(cast); return true; });
        }
        return true;
    }

    static void ShowBurst(Cast cast)
    {
        for (int i = 0; i < 16; i++)
        {
            Effect.Emit(new(Sheets.Light, 16)
            {
                Place = cast.To + (0, 0, 60), Speed = Effect.Around(10, 2, 12), Scale = 1.5f, Color = new(0.8f, 0.8f, 1), Fades = true,
            });
        }
    }
}
