using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Living pictures of bosses for their window: a few places, each with the model of one monster, which moves on a stage far from the world.</summary>
static class BossPictures
{
    public const int PLACES = 4;

    const int MOST_MODELS = 6, STAGE_PLACES = 16;
    const int SMALLEST_SIDE = 64, LARGEST_SIDE = 720, TOLERANCE = 8;
    const float STAGE_GAP = 5000, FIELD_OF_VIEW = 30;
    const double LIGHT_PAUSE = 0.5;

    /// <summary>So many pictures measure the monster, which moves; then its frame stays.</summary>
    const int MEASURED_PICTURES = 20;

    static readonly Vector3 stageCorner = new(70000, -60000, 70000);
    /// <summary>From the monster to the camera: a little from above and from one side.</summary>
    static readonly Vector3 toCamera = new(-0.56104237f, 0.2079117f, 0.80125165f);
    static readonly Color ground = new(0.031f, 0.063f, 0.122f), light = new(0.92f, 0.92f, 0.92f);

    static readonly PictureStage stage = new("[BossPreviewCam]");
    static readonly Dictionary<int, Model> models = [];
    static readonly Picture[] pictures = [.. Enumerable.Range(0, PLACES).Select(static _ => new Picture())];
    static int built;

    /// <summary>A monster on the stage. Without a home its model could not be built; that is not tried again for now.</summary>
    sealed class Model
    {
        public SceneObject? Home;
        public Bounds Bounds = Bounds.Empty;
        public int Measured;
        public double UsedAt, LitAt = -1;
    }

    sealed class Picture
    {
        public RenderTexture? Texture;
        public int Frame = -1, Monster = -1;
    }

    /// <summary>The picture of a monster, in pixels; null until there is something to see.</summary>
    public static Texture? Get(int place, int monster, float width, float height)
    {
        if (monster <= 0 || place is < 0 or >= PLACES || Find(monster) is not { } model)
            return null;
        var picture = pictures[place];
        Fit(picture, Side(width), Side(height));
        if (Gui.Event.IsRepaint && picture.Frame != Clock.Frame)
        {
            picture.Frame = Clock.Frame;
            if (Draw(model, picture.Texture!))
                picture.Monster = monster;
        }
        return picture.Monster == monster ? picture.Texture : null;
    }

    public static void ReleaseAll()
    {
        foreach (var model in models.Values)
            model.Home?.Destroy();
        models.Clear();
        foreach (var picture in pictures)
        {
            picture.Texture?.Destroy();
            (picture.Texture, picture.Frame, picture.Monster) = (null, -1, -1);
        }
    }

    static int Side(float pixels) => Math.Clamp(Maths.Round(pixels), SMALLEST_SIDE, LARGEST_SIDE);

    /// <summary>Small changes of a window that is being stretched need no new texture.</summary>
    static void Fit(Picture picture, int width, int height)
    {
        if (picture.Texture is { } old && Math.Abs(old.Width - width) <= TOLERANCE && Math.Abs(old.Height - height) <= TOLERANCE)
            return;
        picture.Texture?.Destroy();
        (picture.Texture, picture.Frame, picture.Monster) = (new(width, height) { Name = "boss", Wrap = TextureWrap.Clamp }, -1, -1);
    }

    static Model? Find(int monster)
    {
        if (!models.TryGetValue(monster, out var model))
        {
            MakeRoom();
            models[monster] = model = new();
            model.Home = Build(monster);
        }
        model.UsedAt = Clock.Unscaled;
        return model.Home.Alive() ? model : null;
    }

    static void MakeRoom()
    {
        while (models.Count >= MOST_MODELS)
        {
            var (monster, oldest) = models.MinBy(static entry => entry.Value.UsedAt);
            oldest.Home?.Destroy();
            models.Remove(monster);
        }
    }

    static SceneObject? Build(int monster)
    {
        if (CharacterModelFactory.BuildMonster(monster, "BossPreview", safeZone: false) is not { } model)
        {
            Log.Warning($"[Bosses2] sin modelo para {monster}");
            return null;
        }
        var home = new SceneObject($"[BossPreview {monster}]") { Position = stageCorner + new Vector3(STAGE_GAP * (built++ % STAGE_PLACES), 0, 0) };
        model.SetParent(home);
        home.Rotation = RynSpace.Yaw(180);
        Log.Info($"[Bosses2] modelo {monster} armado ({ModelOrigin.Of(model)})");
        return home;
    }

    /// <summary>False while the model has nothing to show.</summary>
    static bool Draw(Model model, RenderTexture picture)
    {
        var home = model.Home!;
        if (Clock.Unscaled - model.LitAt >= LIGHT_PAUSE || model.LitAt < 0)
        {
            model.LitAt = Clock.Unscaled;
            RynLighting.Apply(home, light, boost: 1);
        }
        if (model.Measured < MEASURED_PICTURES && PictureStage.BoundsOf(home) is { IsEmpty: false } seen)
        {
            model.Bounds = model.Bounds.Union(seen);
            model.Measured++;
        }
        if (model.Bounds.IsEmpty)
            return false;
        Aim(model.Bounds, (float)picture.Width / picture.Height);
        stage.Draw(home, picture);
        return true;
    }

    static void Aim(Bounds bounds, float aspect)
    {
        const float margin = 1.25f, nearest = 50;
        var half = bounds.HalfSize;
        float slope = MathF.Tan(FIELD_OF_VIEW / 2 * Maths.DegreesToRadians), radius = half.Length();
        float reach = MathF.Max(half.Y, MathF.Max(half.X, half.Z) / aspect);
        float distance = MathF.Max(MathF.Max(nearest, margin * reach / slope), DistanceFor(half, slope, aspect));
        stage.LookAt(bounds.Centre + toCamera * distance, bounds.Centre);
        var camera = stage.Camera;
        (camera.FieldOfView, camera.ClearColor) = (FIELD_OF_VIEW, ground);
        (camera.Near, camera.Far) = (MathF.Max(1, distance - 2 * radius), distance + 3 * radius + 100);
    }

    /// <summary>From there all corners of the box are in the picture, also the near ones of a broad monster.</summary>
    static float DistanceFor(Vector3 half, float slope, float aspect)
    {
        var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, toCamera));
        var up = Vector3.Cross(toCamera, right);
        float distance = 0;
        for (int i = 0; i < 8; i++)
        {
            var corner = half * new Vector3((i & 1) * 2 - 1, (i & 2) - 1, (i & 4) / 2 - 1);
            float reach = MathF.Max(MathF.Abs(Vector3.Dot(corner, up)), MathF.Abs(Vector3.Dot(corner, right)) / aspect);
            distance = MathF.Max(distance, reach / slope + Vector3.Dot(corner, toCamera));
        }
        return distance;
    }
}
