/*
 * Pairs a name with an action that shows something on a gallery stage, and builds the list of all
 * such pairs. All puts the skills first, then the weapons that glow by item number, then the list
 * written out by hand. Making the list needs a working stage, because OfSkill casts each skill
 * there once to learn its name. Callers clear the stage before they go on to another exhibit,
 * since an action such as that of a blast only adds to what is there.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Something to look at in the gallery. Skills and weapons are there by themselves; other things need a line here.</summary>
sealed record Exhibit(string Name, Action<GalleryStage> Show)
{
    /// <summary>
    /// Nothing here is shown until the action of an entry runs. Item numbers are a group times 512
    /// plus a number within it: 4097 is 8 * 512 + 1, an armour, and wing 36 becomes 6144 + 36 =
    /// 6180, in group 12.
    /// </summary>
    static readonly Exhibit[] others =
    [
        new("Blast fuego", _ => Blast.Hit(GalleryStage.To, Element.Fire)),
        new("Blast hielo", _ => Blast.Hit(GalleryStage.To, Element.Ice)),
        new("Blast veneno", _ => Blast.Hit(GalleryStage.To, Element.Poison)),
        new("Blast relámpago", _ => Blast.Hit(GalleryStage.To, Element.Lightning)),
        new("Blast.Burst", _ => Blast.Burst(GalleryStage.To, Color.White, Color.White, stones: 6)),
        new("Bolt", _ => Effect.Show(new Bolt(GalleryStage.From + (0, 0, 120), GalleryStage.To + (0, 0, 60), 30, 50, new(0.6f, 0.7f, 1)))),
        new("SparkBolt", _ => Effect.Show(new SparkBolt(GalleryStage.From + (0, 0, 120), GalleryStage.To + (0, 0, 60), 30, 9, new(1, 0.35f, 0.55f)))),
        new("Decal", stage => Effect.Show(Decal.Circle(new(stage.Caster, GalleryStage.From), new(0.4f, 0.6f, 1)))),
        new("FallingRock", _ => Effect.Show(new FallingRock("Skill/Stone01", GalleryStage.To, 2, burns: true))),
        new("GroundCrack", ShowCracks),
        new("OrbitTrail", ShowOrbits),
        new("Puffs", _ => Puffs.Column(GalleryStage.From, new(0.8f, 0.9f, 1), 6, 50)),
        new("Whirlwind", stage => Effect.Show(new Whirlwind(new(stage.Caster, GalleryStage.From), new(1, 0.5f, 0.2f)))),
        .. new[] { 9, 10, 11, 12, 13, 15 }.Select(level => new Exhibit($"FullSetAura +{level}", stage => stage.WearSet(29, level))),
        new("AncientSpiral", stage => stage.Wear(RynAppearance.Empty(4) with { Armor = 4097, FullAncient = true })),
        .. new[] { 36, 37, 38, 39, 43 }.Select(wing => new Exhibit($"WingGlow {wing}", stage => stage.Wear(RynAppearance.Empty(4) with { Wing = 6144 + wing }))),
        .. new[] { 1, 5, 9, 13, 17, 20 }.Select(count => new Exhibit($"MasterAura {count}", stage => ShowMaster(stage, count))),
        new("MasterCelebration 1", stage => Effect.Show(new MasterCelebration("", 1) { Figure = stage.Caster })),
        new("MasterCelebration 20", stage => Effect.Show(new MasterCelebration("", 20) { Figure = stage.Caster })),
        new("PhoenixWing", stage => stage.Hold(35)),
        new("FrostStars", stage => stage.Hold(1040)),
        new("TeleportSparks", _ => Effect.Show(new TeleportSparks(GalleryStage.From))),
        new("ArrivalCircle", stage => Effect.Show(new ArrivalCircle(new(stage.Caster, GalleryStage.From)))),
        .. new[] { 53, 58, 59, 63, 161, 295, 309, 349, 459, 561 }.SelectMany(OfBoss),
        new("Boss 295 attack2", stage => ShowSecondBlow(stage, 295)),
        new("Fireworks", _ => Effect.Show(new Fireworks(GalleryStage.From))),
    ];

    public static Exhibit[] All(GalleryStage stage) =>
    [
        .. SkillLooks.Skills.Select(skill => OfSkill(stage, skill)),
        .. WeaponGlowLooks.All.Keys.Order().Select(item => new Exhibit($"weapon {item} {ItemModelTable.FileOf(item)}", stage => stage.Hold(item))),
        .. others,
    ];

    /// <summary>A skill is called by its number and by the effects that it shows in half a second.</summary>
    static Exhibit OfSkill(GalleryStage stage, int skill)
    {
        const int TICKS = 14;
        var names = new List<string>();
        // Listens before the cast, or the effects that the cast itself shows would be missing from
        // the name.
        Effects.Shown = effect => names.Add(effect.GetType().Name);
        Cast(stage, skill);
        for (int i = 0; i < TICKS; i++)
            Effects.Tick(GalleryStage.From);
        Effects.Shown = null;
        // Leftovers of this skill could show more effects during the next trial, and those would
        // get into the wrong name.
        stage.Clear();
        // Keeps the first three different type names in the order they were shown, so a search by
        // the name of a fourth does not find the skill.
        return new($"{skill} {string.Join(' ', names.Distinct().Take(3))}", stage =>
        {
            // Play may put a new figure in the caster's place, and Cast hands the present caster
            // on, so Play has to come first.
            stage.Play(skill);
            Cast(stage, skill);
        });
    }

    static Exhibit[] OfBoss(int monster) =>
    [
        new($"Boss {monster}", stage => stage.Invite(monster)),
        new($"Boss {monster} attack", stage => stage.Invite(monster).PlayAction("attack")),
        new($"Boss {monster} die", stage => stage.Invite(monster).Die()),
    ];

    /// <summary>
    /// Both calls go to the same figure. Each Invite makes a new one, so a repeat starts again from
    /// the first blow.
    /// </summary>
    static void ShowSecondBlow(GalleryStage stage, int monster)
    {
        var figure = stage.Invite(monster);
        figure.PlayAction("attack");
        figure.PlayAction("attack");
    }

    static void Cast(GalleryStage stage, int skill)
    {
        if (SkillLooks.IsForSelf(skill))
            SkillLooks.Bless(stage.CastOf(skill, onSelf: true));
        else
            SkillLooks.Spread(stage.CastOf(skill));
    }

    /// <summary>
    /// The count is made known under the same name that the aura is given. GalleryStage.Clear sets
    /// it back to 0.
    /// </summary>
    static void ShowMaster(GalleryStage stage, int count)
    {
        MasterResets.Know("Hero", count);
        MasterAura.Surround(stage.Caster, "Hero", isHero: true);
    }

    static void ShowCracks(GalleryStage stage)
    {
        // Laid out in rows of four: i = 5, which is crack 7, lies in column 1 and row 1, at 100
        // and 40 from the caster.
        int[] numbers = [1, 2, 3, 4, 5, 7, 8];
        for (int i = 0; i < numbers.Length; i++)
            Effect.Show(new GroundCrack(numbers[i], GalleryStage.From + (i % 4 * 130 - 30, i / 4 * 160 - 120, 3), 0, 1, 40));
    }

    static void ShowOrbits(GalleryStage stage)
    {
        for (int i = 0; i < 5; i++)
            Effect.Show(new OrbitTrail(new(stage.Caster, GalleryStage.From), Sheets.FlareBlue, Color.White, 30, 700 + i));
    }
}
