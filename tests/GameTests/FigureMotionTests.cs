/*
 * Plays the shipped animation clips on a player figure in a scripted engine and measures her bones
 * while frames pass. The constructor starts the engine and makes the figure. Tests call Play to
 * install a graph of clips, then _girl.Play to choose one of its states, and Engine.Step to move
 * on by one frame. Only the waist test skips the playing and reads the rotations stored in the
 * clips. xUnit makes a new instance for each test, so figure and graph aren't shared between
 * tests.
 */
using System.IO;

namespace SnowTown;

public sealed class FigureMotionTests : IDisposable
{
    readonly StateMachine _girl;

    public FigureMotionTests()
    {
        Engine.Start(new() { IsScripted = true });
        var girl = Resources.Get<ObjectTemplate>("role/player/common/models/player")!.Create();
        girl.Add<LivingFigure>();
        _girl = girl.Add<StateMachine>();
    }

    public void Dispose()
    {
        Engine.Stop();
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// Reading this property opens the pack again, and the query runs lazily, so tests that index
    /// the list or go through it twice copy it into an array first.
    /// </summary>
    static IEnumerable<string> AllClips =>
        Pack.Open(Path.Combine(Files.Shipped, "clips.pack")).Entries.Where(entry => entry.Type == typeof(AnimationClip))
            .Select(entry => entry.Path);

    /// <summary>
    /// Replaces the whole graph, so clips from an earlier call are gone. Each state bears the path
    /// of its clip, which is why that path can be handed to _girl.Play.
    /// </summary>
    void Play(params string[] clips)
    {
        var graph = new StateGraph();
        foreach (var clip in clips)
        {
            graph.Clips[clip] = Resources.Get<AnimationClip>(clip)!;
            graph.State(clip, clip);
        }
        _girl.Graph = graph;
    }

    Vector3 Bone(string name) => _girl.Transform.Find(name)!.Position;

    [Fact]
    public void NoClipTearsHerApart()
    {
        string[] clips = [.. AllClips];
        Play(clips);
        // The clips follow one another on the same figure with no reset in between, so the first
        // frames of a clip are also measured right after the last pose of the one before.
        foreach (var clip in clips)
        {
            _girl.Play(clip);
            for (var i = 0; i < 50; i++)
            {
                Engine.Step();
                foreach (var side in (string[])["L", "R"])
                {
                    // The tolerance allows 0.20 to 0.32 between hip and knee.
                    Assert.Equal(0.26f, Vector3.Distance(Bone($"Bip001 {side} Thigh"), Bone($"Bip001 {side} Calf")), 0.06f);
                    // The lower bound catches bones that fall together in one point, the upper one
                    // a limb that is torn off.
                    Assert.InRange(Vector3.Distance(Bone($"Bip001 {side} Hand"), Bone("Bip001 Spine2")), 0.01f, 0.5f);
                    Assert.InRange(Vector3.Distance(Bone($"Hair {side}1"), Bone("Bip001 Head")), 0.01f, 0.4f);
                    // The middle between elbow and hand stands for the forearm, since both ends
                    // can lie outside the body while the arm passes through it.
                    var forearm = (Bone($"Bip001 {side} Forearm") + Bone($"Bip001 {side} Hand")) / 2;
                    Assert.True(Vector3.Distance(forearm, Bone("Bip001 Spine1")) > 0.06f, $"In {clip} an arm runs through her");
                }
            }
        }
    }

    /// <summary>Also when she spins: the chest goes with the hips.</summary>
    [Fact]
    public void NoClipWringsHerWaist()
    {
        const float most = 45;   // degrees between two neighbours of the spine
        // W is the cosine of half the angle: 0.924 means 45 degrees, and 0.9 about 52, which is
        // reported. The sign is dropped because a quaternion and its negative are the same
        // rotation, and the clamp keeps a W rounded to just above 1 from giving NaN.
        var wrung = from path in AllClips
                    from bone in Resources.Get<AnimationClip>(path)!.Bones
                    where bone.Bone.StartsWith("Bip001 Spine")
                    let turn = bone.Rotations.Max(rotation =>
                        2 * MathF.Acos(Math.Clamp(MathF.Abs(rotation.W), 0, 1)) * 180 / MathF.PI)
                    where turn > most
                    select $"{path}: {bone.Bone} {turn:0}";
        Assert.Empty(wrung);
    }

    [Fact]
    public void HerChestGoesRoundWithHerHips()
    {
        const float Widest = 80;   // degrees

        foreach (var clip in AllClips)
        {
            Play(clip);
            _girl.Play(clip);
            for (var frame = 0; frame < 300; frame++)
            {
                Engine.Step();
                // The chest as seen from the hips. If both have turned by 180 degrees the product
                // is the identity, so a spin of the whole body counts as 0.
                var turned = Quaternion.Inverse(_girl.Transform.Find("Bip001 Pelvis")!.Rotation)
                    * _girl.Transform.Find("Bip001 Spine2")!.Rotation;
                var degrees = float.RadiansToDegrees(2 * MathF.Acos(MathF.Min(1, MathF.Abs(turned.W))));
                Assert.True(degrees < Widest, $"{clip} wrings her out by {degrees:0} degrees after {frame} frames");
            }
        }
    }

    [Fact]
    public void WhoStandsMovesButHerFeetDont()
    {
        Play("clip/du_standby");
        Engine.Step();
        // The places are noted after one step, once the clip has posed her. Later frames are
        // compared with these and not with their predecessor, so a slow slide of the foot adds up
        // and is noticed.
        var (ball, hips, moved) = (Bone("Bip001 L Toe0"), Bone("Bip001 Pelvis"), 0f);
        for (var i = 0; i < 300; i++)
        {
            Engine.Step();
            Assert.Equal(0, Vector3.Distance(ball, Bone("Bip001 L Toe0")), 0.002f);
            moved = MathF.Max(moved, Vector3.Distance(hips, Bone("Bip001 Pelvis")));
        }
        // A frozen figure would pass the check of the foot, so her hips must have strayed at least
        // once.
        Assert.True(moved > 0.005f);
    }

    [Fact]
    public void NoChangeOfClipMakesHerJump()
    {
        const float Jump = 0.12f;   // metres that a hand or foot gains or loses within one frame

        string[] clips = [.. AllClips];
        Play(clips);
        Transform[] ends = [.. ((string[])["L Hand", "R Hand", "L Foot", "R Foot", "Head"])
            .Select(name => _girl.Transform.Find("Bip001 " + name)!)];
        var (places, speeds) = (new Vector3[ends.Length], new Vector3[ends.Length]);
        var clip = "";
        for (var change = 0; change < 250; change++)
        {
            // a somersault ends in the snow
            clip = clip == "clip/jump_tumble" ? "clip/jump_landing_fail_1" : clips[Chance.Shared.Next(0, clips.Length)];
            _girl.Play(clip);
            // The random length breaks clips off at different points, not just at their ends.
            for (var frame = Chance.Shared.Next(15, 80); frame > 0; frame--)
            {
                Engine.Step();
                for (var i = 0; i < ends.Length; i++)
                {
                    // Speed is a vector per frame. A hand that goes 0.05 forward and then 0.08
                    // back changes by 0.13 and fails.
                    var speed = ends[i].Position - places[i];
                    // Places and speeds begin as zeros, so the first clip only fills them; its
                    // first step would look like a leap from the origin.
                    if (change > 0)
                        Assert.True(Vector3.Distance(speed, speeds[i]) < Jump, $"{ends[i].Object.Name} jumps when {clip} begins");
                    (places[i], speeds[i]) = (ends[i].Position, speed);
                }
            }
        }
    }

    [Fact]
    public void ACrowdInMotionAllocatesNothing()
    {
        Play("clip/walk");
        // These frames let one-time work such as compiling and growing buffers happen before the
        // count begins.
        for (var i = 0; i < 200; i++)
            Engine.Step();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 200; i++)
            Engine.Step();
        // 200 bytes over 200 frames leave no room for even one small object per frame.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 200);
    }
}
