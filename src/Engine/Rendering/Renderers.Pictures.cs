/*
 * Runs a material pass over a whole picture and keeps render targets for reuse between frames.
 * RentTarget takes a fitting target out of the pool or makes one, and ReturnTarget puts it back
 * stamped with the current frame. ForgetOldTargets, called at the end of DrawFrame, destroys those
 * left unused too long. Blit draws with lastView, which Draw sets for each camera it really draws.
 */
namespace Orvane.Engine;

partial class Renderers
{
    const int KEPT_FRAMES = 60;

    static readonly List<(RenderTexture Target, int Frame)> pool = [];

    static Material CopyMaterial => copyMaterial ??= new(Shader.Find("Copy"));
    static Material? copyMaterial;

    /// <summary>Copies a picture through one pass of a material; null as target is the screen.</summary>
    public static void Blit(Texture source, RenderTexture? target, Material? material = null, int pass = 0)
    {
        if (!Graphics.IsReady)
            return;
        var look = (material ?? CopyMaterial).Look;
        look.Refresh();
        if (!look.IsDrawn)
            return;

        GlobalValues.Bind(neutral: false);
        FrameStream.Ensure(1 << 14);
        // Both writes come before Send; viewAt then tells Bind where this view lies.
        look.Write();
        int viewAt = lastView.Write();
        FrameStream.Send();
        DrawView.Bind(viewAt);
        Begin(target);
        look.DrawScreen(pass, source);
        target?.Finish();
    }

    /// <summary>A target from the pool; give it back within the frame.</summary>
    public static RenderTexture RentTarget(int width, int height, int samples = 1, bool isWide = false)
    {
        for (int i = 0; i < pool.Count; i++)
        {
            var target = pool[i].Target;
            if (target.Width != width || target.Height != height || target.Samples != samples || target.IsWide != isWide)
                continue;
            pool.RemoveAt(i);
            return target;
        }
        return new(width, height, samples, isWide) { Wrap = TextureWrap.Clamp };
    }

    public static void ReturnTarget(RenderTexture target) => pool.Add((target, FrameStream.Frame));

    static void ForgetOldTargets()
    {
        for (int i = pool.Count - 1; i >= 0; i--)
        {
            // With 60 frames kept, a target returned in frame 100 survives frame 160 and goes in
            // 161.
            if (pool[i].Frame >= FrameStream.Frame - KEPT_FRAMES)
                continue;
            pool[i].Target.Destroy();
            pool.RemoveAt(i);
        }
    }
}
