/*
 * Loads small SMD figures from a temporary map and checks what the loader, the animator and the
 * stretch guard make of them. Each test starts a game first, adds its files, and only then loads
 * by path. Clips are driven with hand-fed seconds, so the expected frames can be computed exactly.
 */
using System.Text;
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class ModelTests
{
    [Fact]
    public void Copies_share_a_mesh_and_left_out_parts_shift_the_others()
    {
        using var game = new RunningGame();
        using var files = new SmallMap();
        string path = files.Add("Item/Cosa.smd", "a.jpg", "hidden.jpg", "b.jpg", "c_H.jpg", "d_R.jpg");
        game.Expect("[TexFalta]");

        // blend and hidden are source indices counted over the parts as listed in the file; -1
        // picks none.
        SkinnedRenderer Load(int blend, int hidden) => SmdModelLoader.Load(path, ClientConfig.AssetsRoot, blend, hidden)!.GetBelow<SkinnedRenderer>()!;
        var whole = Load(-1, -1);
        Assert.Same(whole.Mesh, Load(-1, -1).Mesh);
        Assert.Equal([false, false, true], whole.Materials.Select(ItemGlow.IsAdditive));
        // hidden.jpg and c_H.jpg give no submesh and answer -1, so b.jpg (source 2) moves to 1 and
        // d_R.jpg (source 4) to 2. Source 5 is past the end and answers -1 too.
        Assert.Equal([0, -1, 1, -1, 2, -1], Enumerable.Range(0, 6).Select(source => SmdModelLoader.SubmeshOf(path, source, -1)));

        // Leaving out source 0 as well puts b.jpg at 0 and d_R.jpg at 1. Both glow: the first
        // because blend is 2, the second by its name.
        var part = Load(2, 0);
        Assert.NotSame(whole.Mesh, part.Mesh);
        Assert.Equal([true, true], part.Materials.Select(ItemGlow.IsAdditive));
        Assert.Equal([-1, -1, 0, -1, 1, -1], Enumerable.Range(0, 6).Select(source => SmdModelLoader.SubmeshOf(path, source, 0)));
        Assert.Equal(0, Load(-1, -2).Mesh!.SubMeshCount);
    }

    [Theory]
    // how far the root travels, seconds after which a loop of 11 frames begins again
    [InlineData(0, 0.44)]
    [InlineData(5, 0.4)]
    public void A_clip_runs_at_its_pace_and_a_travelling_loop_is_a_frame_shorter(int way, double loop)
    {
        using var game = new RunningGame();
        using var files = new SmallMap();
        string frames = string.Concat(Enumerable.Range(0, 11).Select(frame => $"time {frame}\n0 {way * frame / 10f} 0 {frame} 0 0 0\n"));
        string path = files.Add("Item/Cosa.smd", "a.jpg");
        files.Write("Item/anims/Cosa_1.smd", Encoding.UTF8.GetBytes($"nodes\n0 \"base\" -1\nend\nskeleton\n{frames}end\n"));
        game.Expect("[TexFalta]");

        var animator = SmdModelLoader.Load(path, ClientConfig.AssetsRoot)!.Add<SmdAnimator>();
        animator.AddClip("once", "Item/anims/Cosa_1.smd", 1, loop: false);
        animator.AddClip("round", "Item/anims/Cosa_1.smd", 1, loop: true);
        // Eleven frames have ten steps between them, and 10 / 25 a second is 0.4.
        Assert.Equal(0.4, animator.Duration("once"), 4);
        // The four steps from frame 2 to 6 run at half speed, 0.32 instead of 0.16 seconds, hence
        // 0.56 in all.
        animator.SetSlow("once", 2, 6, 0.5f);
        Assert.Equal(0.56, animator.Duration("once"), 4);

        animator.Play("once");
        game.Seconds(0.5);
        Assert.False(animator.IsFinished);
        game.Seconds(0.1);
        Assert.True(animator.IsFinished);
        // In the travelling case the file puts x at 5 in the last frame, yet the bone stays at x
        // 0; z is applied and ends at 10.
        Assert.Equal((0, 10), (animator.Owner.FindBelow("base")!.LocalPosition.X, animator.Owner.FindBelow("base")!.LocalPosition.Z));

        animator.Play("round");
        game.Frame(0.3);
        // The two frames add up to loop + 0.02 seconds, so the clip has begun again and stands
        // 0.02 * 25 = 0.5 frames in.
        game.Frame(loop - 0.28);
        Assert.Equal(0.5, animator.Frame, 2);
    }

    [Fact]
    public void A_part_whose_bone_was_carried_away_is_hidden_until_it_is_back()
    {
        using var game = new RunningGame();
        using var files = new SmallMap();
        var figure = SmdModelLoader.Load(files.Add("Item/Cosa.smd", "a.jpg"), ClientConfig.AssetsRoot)!;
        game.Expect("[TexFalta]", "[Estirado] Cosa/Cosa_Mesh (malla Cosa_Mesh_SmdMesh)");
        var renderer = figure.GetBelow<SkinnedRenderer>()!;
        var bone = figure.FindBelow("base")!;
        figure.Add<StretchGuard>();

        // The limit lies between 2999 and 3001, and the last step shows that hiding is undone once
        // the bone returns.
        foreach (var (distance, isShown) in ((float, bool)[])[(2999, true), (3001, false), (0, true)])
        {
            bone.LocalPosition = new(distance, 0, 0);
            game.Seconds(3);
            Assert.Equal(isShown, renderer.Enabled);
        }
    }
}
