/*
 * Builds a small world for looking at effects: flat paving, a caster, a target, a camera and the
 * runner of the effects. Exhibits change it through Play, Hold, WearSet, Wear and Invite, and
 * Clear brings back both figures and the wide view. Dressing replaces the caster's scene object,
 * so Caster has to be read anew after each of these calls and not kept. Places are given as
 * GamePoint, whose third number is the height, while the camera's offsets are in engine axes,
 * where the second is.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>A paved place in the evening, with somebody who casts and somebody whom it meets.</summary>
sealed class GalleryStage
{
    const int TILES = 64;
    /// <summary>
    /// A tile is 100 units wide, so the ground measures 6400 and its middle is at 64 * 50 = 3200.
    /// The two figures stand 330 apart, at 3035 and 3365.
    /// </summary>
    const float MIDDLE = TILES * 50, AWAY = 330;

    /// <summary>So dark is the world here, that lights are seen.</summary>
    const float EXPOSURE = 0.5f;

    /// <summary>
    /// The class that Play dressed the caster for; -1 matches none, so the next Play dresses him
    /// anew.
    /// </summary>
    HeroClass shownClass = (HeroClass)(-1);
    SceneObject? guest;

    public GalleryStage()
    {
        Air.Start = static () => new() { Fog = new(0.04f, 0.05f, 0.08f), Exposure = EXPOSURE };
        AddGround();
        Target = Stand(CharacterModelFactory.BuildMonster(2, "Monster", safeZone: false), To, To.HeadingTo(From));
        Caster = StandDressed(RynAppearance.Empty(4));

        Camera = new SceneObject("Camera").Add<Camera>();
        Camera.FieldOfView = 40;
        (Camera.Near, Camera.Far) = (10, 6000);
        EffectsRunner.Start().Focus = From.ToEngine();
        // Comes last, because it needs both figures and the camera.
        Clear();
    }

    public Camera Camera { get; }
    public SceneObject Caster { get; private set; }
    public SceneObject Target { get; }

    public static GamePoint From => new(MIDDLE - AWAY / 2, MIDDLE, 0);
    public static GamePoint To => new(MIDDLE + AWAY / 2, MIDDLE, 0);

    /// <summary>A cast of the caster at the target, or on himself.</summary>
    public Cast CastOf(int skill, bool onSelf = false) =>
        new(skill, From.HeadingTo(To), From, onSelf ? From : To, Caster, onSelf ? Caster : Target);

    /// <summary>Dresses the caster for a skill, and lets him move as its casters do.</summary>
    public void Play(int skill)
    {
        // LookFor has one look for each class, so comparing the class is enough to know whether
        // the clothes still fit. With two looks for one class it would not be.
        var look = LookFor(skill, out var heroClass);
        if (shownClass != heroClass)
            Dress(look, heroClass);
        // Looked up after Dress, which may have put a new figure here. The restart lets a repeated
        // skill move again from the beginning.
        if (Caster.GetBelow<SmdAnimator>() is { } animator)
            animator.Play(CharacterModelFactory.SkillClip(animator, skill, look), restart: true);
    }

    /// <summary>Lets the caster hold a weapon, seen from near by.</summary>
    public void Hold(int item)
    {
        var look = RynAppearance.Empty(4) with { RealLevels = [9, 9, 9, 9, 9, 9, 9] };
        // Groups 4 and 6 go to the second hand: 2071 is 4 * 512 + 23 and becomes Weapon1, while
        // 1040 is 2 * 512 + 16 and becomes Weapon0.
        Wear(new ItemCode(item).Group is 4 or 6 ? look with { Weapon1 = item } : look with { Weapon0 = item });
    }

    /// <summary>Lets the caster wear all pieces of a set, and a sword, at a level.</summary>
    public void WearSet(int set, int level)
    {
        // Set 29 gives the helm 7 * 512 + 29 = 3613 and the boots 11 * 512 + 29 = 5661. Levels
        // gets a coarser step than RealLevels, in whole numbers: 9 and 10 both become 4, and 15
        // becomes 7.
        int Piece(int group) => group * 512 + set;
        Wear(RynAppearance.Empty(4) with
        {
            Weapon0 = 3, Helm = Piece(7), Armor = Piece(8), Pants = Piece(9), Gloves = Piece(10), Boots = Piece(11), RealLevels = [.. Enumerable.Repeat(level, 7)],
            Levels = [.. Enumerable.Repeat((level - 1) / 2, 7)],
        });
    }

    /// <summary>Dresses the caster, seen from near by; wings are seen from behind.</summary>
    public void Wear(RynAppearance look)
    {
        // This look belongs to no skill, so -1 makes the next Play change it.
        Dress(look, (HeroClass)(-1));
        Look(From + (20, 0, 90), look.Wing < 0 ? new(40, 90, -330) : new(-400, 90, -60));
    }

    /// <summary>A monster has the stage to itself.</summary>
    public NetEntity Invite(int monster)
    {
        // Has to come before the figures are hidden and the camera is turned, since it undoes
        // both; it also removes an earlier guest.
        Clear();
        Caster.Active = Target.Active = false;
        var middle = (From + To) / 2;
        guest = Stand(CharacterModelFactory.BuildMonster(monster, "Monster", safeZone: false), middle, 0);
        Look(middle + (0, 0, 190), new(-180, 450, -900));
        var figure = guest.Add<NetEntity>();
        (figure.TypeNumber, figure.IsMonster, figure.Animator) = (monster, true, guest.GetBelow<SmdAnimator>());
        return figure;
    }

    /// <summary>Empties the stage and shows all of it.</summary>
    public void Clear()
    {
        // The dead go by themselves after a while.
        if (guest.Alive())
            guest.DestroyNow();
        // Undoes what Invite hid. The caster keeps the clothes he has on.
        Caster.Active = Target.Active = true;
        MasterResets.Know("Hero", 0);
        Effects.Clear();
        Look((From + To) / 2 + (0, 0, 90), new(-90, 420, -640));
    }

    void Dress(RynAppearance look, HeroClass heroClass)
    {
        shownClass = heroClass;
        Caster.DestroyNow();
        Caster = StandDressed(look);
    }

    /// <summary>
    /// Puts the camera at the offset from the point and turns it along the opposite of that offset,
    /// so the point is in the middle of the view.
    /// </summary>
    void Look(GamePoint at, Vector3 from)
    {
        Camera.Owner.Position = at.ToEngine() + from;
        Camera.Owner.Rotation = Turn.Look(-from);
    }

    /// <summary>
    /// Skills that no line names, such as 25, get the wizard. The class and the server's number for
    /// it must be changed together; -1 leaves a hand empty.
    /// </summary>
    static RynAppearance LookFor(int skill, out HeroClass heroClass)
    {
        (heroClass, int serverClass, int weapon, int other) = skill switch
        {
            >= 19 and <= 23 or 41 or 42 or 43 or 44 or 47 or 48 or 59 or (>= 67 and <= 70) or 232 => (HeroClass.Knight, 4, 5, -1),
            24 or (>= 26 and <= 36) or 45 or 46 or 51 or 52 or 57 or 77 or 234 or 235 => (HeroClass.Elf, 8, -1, 2051),
            55 or 56 or 236 or 237 => (HeroClass.Gladiator, 12, 6, -1),
            (>= 60 and <= 66) or 78 or 238 or 519 => (HeroClass.Lord, 16, 1032, -1),
            (>= 214 and <= 230) => (HeroClass.Summoner, 20, 2570, -1),
            (>= 260 and <= 270) => (HeroClass.Fighter, 24, -1, -1),
            _ => (HeroClass.Wizard, 0, 2565, -1),
        };
        return RynAppearance.Empty(serverClass) with { Weapon0 = weapon, Weapon1 = other };
    }

    static SceneObject StandDressed(RynAppearance look) =>
        Stand(CharacterModelFactory.BuildPlayer("Hero", look, safeZone: false), From, From.HeadingTo(To));

    /// <summary>
    /// The holder is made even if there is no model, so Caster and Target are never null, only
    /// without a body.
    /// </summary>
    static SceneObject Stand(SceneObject? figure, GamePoint place, float heading)
    {
        var holder = new SceneObject("Figure") { Position = place.ToEngine(), Rotation = RynSpace.Yaw(heading) };
        figure?.SetParent(holder);
        return holder;
    }

    static void AddGround()
    {
        var ground = new SceneObject("Ground") { Layer = Layers.Find("Ground") };
        var collider = ground.Add<HeightGridCollider>();
        collider.Columns = collider.Rows = TILES;
        // 64 tiles have 65 corners along each side, hence 65 * 65 heights, all 0 for flat ground.
        collider.Heights = new float[(TILES + 1) * (TILES + 1)];

        // A corner for each tile: lamps light corners, not the middle of a large face.
        const int CORNERS = TILES + 1;
        var mesh = new Mesh { Name = "ground", Vertices = new Vector3[CORNERS * CORNERS], Uv = new Vector2[CORNERS * CORNERS] };
        for (int i = 0; i < mesh.Vertices.Length; i++)
        {
            int x = i % CORNERS, z = i / CORNERS;
            (mesh.Vertices[i], mesh.Uv[i]) = (new(x * 100, 0, z * 100), new(x / 2f, z / 2f));
        }
        var triangles = new List<int>(TILES * TILES * 6);
        for (int i = 0; i < TILES * TILES; i++)
        {
            // The corner a is the tile's first and b lies one row further. Tile 65 is the second
            // in the second row: a = 65 + 1 = 66, b = 131. Both triangles share the edge from a to
            // b + 1 and run round the same way, so they face the same side.
            int a = i / TILES * CORNERS + i % TILES, b = a + CORNERS;
            triangles.AddRange([a, b, b + 1, a, b + 1, a + 1]);
        }
        mesh.SetTriangles([.. triangles]);
        mesh.RecalculateBounds();

        var renderer = ground.Add<MeshRenderer>();
        renderer.Mesh = mesh;
        renderer.Material = new(Shader.Find("RynMobile/Terrain")) { MainTexture = PaintPaving() };
    }

    /// <summary>Slabs in rows, each a little lighter or darker than the next.</summary>
    static Texture PaintPaving()
    {
        const int SIDE = 128, SLAB = 32, JOINT = 2;
        var picture = new Texture(SIDE, SIDE, mipmaps: true) { Filter = TextureFilter.Trilinear };
        for (int i = 0; i < SIDE * SIDE; i++)
        {
            // Every other row is moved by half a slab, 16 pixels, so that the joints do not line
            // up.
            int y = i / SIDE, row = y / SLAB, x = i % SIDE + row % 2 * SLAB / 2;
            bool isJoint = x % SLAB < JOINT || y % SLAB < JOINT;
            // In moved rows x reaches 143, so the slab number can be 4; the remainder makes it 0
            // again, and the pattern goes on without a seam where the picture repeats. Slabs get
            // 138 to 162: slab 1 of row 0 gives 7 % 4 * 8 = 24, so 162.
            int light = isJoint ? 96 : 138 + (x / SLAB % 4 * 7 + row * 5) % 4 * 8;
            picture.Pixels[i * 4] = (byte)light;
            picture.Pixels[i * 4 + 1] = (byte)(light * 0.95f);
            picture.Pixels[i * 4 + 2] = (byte)(light * 0.86f);
            picture.Pixels[i * 4 + 3] = 255;
        }
        return picture;
    }
}
