/*
 * Checks which clips a character plays, in which order and for how long. The constructor creates a
 * temporary dancer, gives her the dress-up controller and notes the name of every started clip in
 * _played. Waits are computed from clip lengths with a small margin, so they stay right if a clip
 * changes. What follows a finished clip comes from a list, from the scene's idle data, or is
 * nothing at all.
 */
using SnowTown.Characters.Motion;
using SnowTown.Characters.Roles;
using SnowTown.Kernel.Contexts;
using SnowTown.Playing;

namespace GameTests.Characters;

public sealed class AnimationTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "Workbench" });
    readonly QWCharacterAnimation _girl;
    readonly List<string> _played = [];

    public AnimationTests()
    {
        _game.Until("scene Workbench");
        _girl = LumoRoot.GetInstance<LumoRoleControl>()!.CreateTempRole("Ava", "Dancer", null)!.Animation;
        _girl.SetAnimatorController("dressup_animator");
        _girl.m_OnPlayAnimation = data => _played.Add(data.AnimName);
    }

    public void Dispose() => _game.Dispose();

    static QWAnimationData Clip(string name, WrapMode wrap = WrapMode.Once) => new(name, "", wrap);

    float Length(string name) => _girl.GetAnimationClip(name)!.Seconds;

    [Fact]
    public void AListPlaysToItsEndAndThenTheSceneSaysWhatComes()
    {
        var idle = new QWSceneAnimationData();
        idle.SetStanbyData(Clip("du_standby", WrapMode.Loop));
        _girl.SetAnimationData(idle);
        _girl.PlayList([Clip("du_jacket"), Clip("du_pants")]);
        // Stops 0.1 seconds before the jacket clip ends, when the trousers clip must not have
        // begun. The next wait ends 0.1 seconds after the trousers clip, when standby has just
        // taken over.
        _game.Wait(Length("du_jacket") - 0.1f);
        Assert.Equal(["du_jacket"], _played);
        _game.Wait(Length("du_pants") + 0.2f);
        Assert.Equal(["du_jacket", "du_pants", "du_standby"], _played);
        Assert.True(_girl.animator.IsIn("du_standby"));
        // A loop is reported when it starts and not at each round, so the count stays at 3.
        _game.Wait(Length("du_standby") * 2);
        Assert.Equal(3, _played.Count);
    }

    /// <summary>What the last scene wanted from her isn't asked of her in the next one, whose clips are others.</summary>
    [Fact]
    public void WhoLeavesASceneForgetsItsWishes()
    {
        var idle = new QWSceneAnimationData();
        idle.SetStanbyData(Clip("du_standby"));
        _girl.SetAnimationData(idle);
        _girl.PlayList([Clip("du_jacket"), Clip("du_pants")]);
        // The trousers clip and the standby are still due here. If either survived, a du_ clip
        // would be asked of a controller that is made for the face.
        _girl.CleanAnimatorController();
        _girl.SetAnimatorController("Makeup_animator_old");
        _girl.Play("face_standby");
        _game.Wait(Length("face_standby") + 0.1f);
        Assert.Equal(["du_jacket", "face_standby"], _played);
        Assert.Empty(_game.Journal.Errors);
    }

    [Fact]
    public void ANewClipEndsTheListAndAHeldPoseNeverEnds()
    {
        _girl.PlayList([Clip("du_jacket"), Clip("du_pants")]);
        // Playing a single clip drops the rest of the list, so du_pants doesn't come. ClampForever
        // keeps the last pose, and the clip is still current 3 seconds after its end.
        _girl.Play(Clip("du_head", WrapMode.ClampForever));
        _game.Wait(Length("du_head") + 3);
        Assert.Equal(["du_jacket", "du_head"], _played);
        Assert.Equal("du_head", _girl.CurrAnimData?.AnimName);
    }

    [Fact]
    public void AStartInTheMiddleAndDoubleSpeedMakeItShorter()
    {
        // Half the clip is left and runs at double speed, so it takes a quarter of its length: a
        // clip of 2 seconds ends after 0.5. The checks lie 0.05 seconds before and after that
        // moment.
        _girl.animator.Speed = 2;
        _girl.Play(new QWAnimationData("du_jacket", "", WrapMode.Once) { normalizedTime = 0.5f });
        _game.Wait(Length("du_jacket") / 4 - 0.05f);
        Assert.NotNull(_girl.CurrAnimData);
        _game.Wait(0.1f);
        Assert.Null(_girl.CurrAnimData);
    }

    [Fact]
    public void WhileHerFaceIsLookedAtSheWaitsTwiceAndThenDoesSomethingNew()
    {
        var idle = new MakeupAnimationData();
        var last = "";
        // The third pose must differ from the one a round earlier; sixty rounds give a repetition
        // many chances to show.
        for (var i = 0; i < 60; i++)
        {
            Assert.Equal("face_standby", idle.GetNextAnimData().AnimName);
            Assert.Equal("face_standby", idle.GetNextAnimData().AnimName);
            var pose = idle.GetNextAnimData().AnimName;
            Assert.NotEqual("face_standby", pose);
            Assert.NotEqual(last, pose);
            last = pose;
        }
        idle.SetEnableSwitch(false);
        // Five calls go past the third one, where a new pose would otherwise come.
        Assert.All(Enumerable.Range(0, 5), _ => Assert.Equal("face_standby", idle.GetNextAnimData().AnimName));
    }

    [Fact]
    public void HerMouthOpensForAsLongAsSheSpeaks()
    {
        var head = _girl.Object.GetAll<SkinnedRenderer>(Search.Below).First(renderer => renderer.Object.Name == "head");
        // The shape is addressed by its index, which is looked up by name so that the order of
        // shapes in the mesh doesn't matter.
        var laugh = Array.FindIndex(head.Mesh!.Shapes, shape => shape.Name.Equals("laugh", StringComparison.OrdinalIgnoreCase));
        _girl.Play(new QWAnimationData("du_standby", "voice/player@du_top", WrapMode.Once));
        // Shortly after the start the voice holds the mouth open; 1.65 seconds in, it has closed
        // again.
        _game.Wait(0.15f);
        Assert.InRange(head.GetShape(laugh), 40, 100);
        _game.Wait(1.5f);
        Assert.InRange(head.GetShape(laugh), 0, 20);   // only a smile
    }
}
