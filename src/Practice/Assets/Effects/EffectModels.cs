/*
 * Builds the effect models from a table and writes each as an SMD file, with a clip beside it if
 * it moves. Make first has EffectArt paint the skins, then walks the rows: it spreads the names of
 * a row, calls the row's shape once for each name with that name's place in the row, and saves the
 * result. Sculpt gives a shape an empty model with a single bone to fill. Apparitions finally adds
 * those models that do not fit the table.
 */
namespace Orvane.Practice;

/// <summary>
/// Writes the models that skills throw, raise and let glow. Flying ones point along -y. Textures named first come first in the
/// file: the game picks by their place which one it draws as light.
/// </summary>
static class EffectModels
{
    /// <summary>How a model moves by itself.</summary>
    enum Motion { None, Spin, Rise }

    /// <summary>
    /// The order of names matters, because a shape chooses its variant by the place of the name.
    /// EarthQuake01-08 reaches Quake as 0 to 7. Counting restarts with each row, so moving a name
    /// to another row, or putting one before it, can change its look.
    /// </summary>
    static readonly (string Folder, Action<Sculptor, int> Shape, Motion Motion, string Names)[] rows =
    [
        ("Skill", Missiles.Plain, Motion.None, "Arrow01"),
        ("Skill", Missiles.Steel, Motion.None, "ArrowSteel01 ArrowSaw01 ArrowBomb01 ArrowDouble01 LaceArrow Arrow_Spark"),
        ("Skill", Missiles.Light, Motion.None, "ArrowLaser01 ArrowThunder01 ArrowWing01 ArrowV01 ArrowNature01 ArrowImpact"),
        ("Skill", Missiles.Spear, Motion.None, "Javelin RidingSpear01"),
        ("Skill", Missiles.Rock, Motion.None, "Stone01-02 GroundStone GroundStone2"),
        ("Skill", Missiles.Ice, Motion.None, "Ice01-02 blizzard"),
        ("Skill", Missiles.Plate, Motion.None, "PierPart"),
        ("Skill", Missiles.FireBall, Motion.Spin, "Fire01"),
        ("Skill", Missiles.Comet, Motion.None, "Blast01"),

        ("Skill", GroundMarks.Quake, Motion.None, "EarthQuake01-08"),
        ("Effect", GroundMarks.Crack, Motion.None, "knight_plancrack_a knight_plancrack_b knight_plancrack_grand knight_plancrack_dragon"),
        ("Effect", GroundMarks.Pool, Motion.None, "nightwater01"),
        ("Skill", GroundMarks.Circle, Motion.Spin, "Circle01"),
        ("Effect", GroundMarks.Circle, Motion.None, "Suhwanzin2 Suhwanzin22 Suhwanzin222"),
        ("Effect", GroundMarks.Halo, Motion.None, "elshildring elshildring2"),
        ("Skill", GroundMarks.Wave, Motion.None, "m_waves"),
        ("Effect", GroundMarks.Wave, Motion.None, "shockwave01 shockwave_ground01"),

        ("Skill", Auras.Curtain, Motion.Spin, "Circle02 Aurora Poison01 Inferno01"),
        ("Skill", Auras.Tornado, Motion.Spin, "Storm01"),
        ("Effect", Auras.Tornado, Motion.Spin, "wind_foce magic_powerup"),
        ("Effect", Auras.Swirl, Motion.Spin, "multishot01-03 bladetonedo"),
        ("Effect", Auras.Swirl, Motion.Rise, "arrowsre02-06"),
        ("Skill", Auras.Crescent, Motion.None, "Magic02 SwordForce"),
        ("Skill", Auras.Burst, Motion.None, "flashing DarkLordSkill combo"),
        ("Skill", Auras.Cone, Motion.None, "m_Piercing airforce"),
        ("Skill", Auras.Flames, Motion.None, "darkfirescrem01-02"),

        ("Skill", Apparitions.Spirit, Motion.None, "Laser01 desair"),
        ("Effect", Apparitions.WolfHead, Motion.None, "wolf_head_effect"),
        ("Effect", Apparitions.Fist, Motion.None, "down_left_punch down_right_punch"),
    ];

    public static void Make(AssetFolder assets, int seed)
    {
        // EffectArt.Make does not call Skins, so the textures for these models depend on this
        // call.
        EffectArt.Skins(assets, seed);
        foreach (var (folder, shape, motion, names) in rows)
        {
            int number = 0;
            foreach (string name in Catalogue.Spread(names))
            {
                // The lambda captures number itself, not a copy. Sculpt runs it before returning,
                // so it still sees the value from before the increment below.
                var model = Sculpt(s => shape(s, number));
                assets.Write($"{folder}/{name}.smd", ModelFile.Model(model));
                // The clip is built on the skeleton of the model just made, so both share the same
                // bone. Models with Motion.None get no clip here.
                if (motion != Motion.None)
                    assets.Write($"{folder}/anims/{name}_1.smd", ModelFile.Clip(model.Skeleton, Frames(motion)));
                number++;
            }
        }
        Apparitions.Summons(assets);
        Apparitions.FlameStrike(assets);
        Apparitions.PhoenixWing(assets);
    }

    /// <summary>
    /// The bone must be called base, since Frames moves it by that name. The shape adds its
    /// geometry through the Sculptor, which works on the model returned here.
    /// </summary>
    public static Model Sculpt(Action<Sculptor> shape)
    {
        var skeleton = new Skeleton();
        skeleton.Add("base", null, default);
        var model = new Model(skeleton);
        shape(new Sculptor(model));
        return model;
    }

    /// <summary>
    /// Spin and Rise both make a full turn; Rise also climbs 60 units. At t = 0.5 that is 180
    /// degrees and, for Rise, 30 units. The turn ends where it began, but the climb does not, so a
    /// rising model drops back when its clip repeats.
    /// </summary>
    static List<Pose> Frames(Motion motion) => Motions.Loop(12, t => new Pose().Turn("base", 0, 0, t * 360).Shift("base", 0, 0, motion == Motion.Rise ? t * 60 : 0));
}
