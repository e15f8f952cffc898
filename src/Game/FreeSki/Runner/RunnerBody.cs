using SnowTown.Characters.Equipment;
using SnowTown.Characters.Motion;
using SnowTown.Characters.Roles;

namespace SnowTown.FreeSki.Runner;

/// <summary>How much room she takes, standing, ducked and on the snowmobile.</summary>
readonly record struct Figure(float Radius, float Height)
{
    public static readonly Figure Upright = new(0.3f, 1.2f), Ducked = new(0.3f, 0.6f), Riding = new(0.7f, 1.4f);
}

/// <summary>The girl as the course feels her: she takes room, stands on the ground and touches things. And her motions.</summary>
sealed class RunnerBody
{
    const float DistanceGroundMin = 0.12f;   // she stands so high above the ground: her skis are in between
    const float GroundFelt = 0.02f;          // beyond that

    /// <summary>So much of her antlers, or she would carry every bar away with them.</summary>
    const float CrestBends = 0.6f;

    const float CheerGap = 6, HeadTurns = 0.25f;   // seconds

    readonly LumoRoleEntity m_CurRole;
    readonly CapsuleMover roleControl;
    readonly ColliderTrigger characterColliderTrigger;
    float _cheersAgain;
    Tween _headTurns;

    public RunnerBody(LumoRoleEntity role, Action<SceneObject, ColliderTrigger> touches)
    {
        m_CurRole = role;
        roleControl = role.Object.Add<CapsuleMover>();
        Take(Figure.Upright);
        characterColliderTrigger = role.Object.Add<ColliderTrigger>();
        characterColliderTrigger.onEnter = touches;
    }

    public bool IsGrounded { get; private set; }

    /// <summary>Her last move ended on something solid.</summary>
    public bool IsHeld => roleControl.Grounded;

    /// <summary>Off: nothing stops her, and she touches nothing.</summary>
    public bool Collides { set => roleControl.Collides = value; }

    /// <summary>What is seen of her; it swings in her lane without the runner.</summary>
    public SceneObject Picture => m_CurRole.Animation.Object;
    public Transform Head => m_CurRole.Dress.GetBone("Bip001 Head")!;
    public Transform Spine => m_CurRole.Dress.GetBone("Bip001 Spine")!;

    /// <summary>Takes everything off her again that the course has needed.</summary>
    public void Free()
    {
        Take(Figure.Upright);
        LookAhead();
        roleControl.Destroy();
        characterColliderTrigger.Destroy();
    }

    public void Take(Figure figure)
    {
        roleControl.Center = new(0, figure.Height / 2 - DistanceGroundMin, 0);
        (roleControl.Radius, roleControl.Height) = (figure.Radius, figure.Height);
        Crest.On(m_CurRole)?.Press(figure == Figure.Ducked ? CrestBends : 0);
    }

    public void Move(Vector3 by) => roleControl.Move(by);

    /// <summary>While she comes down from a flight nothing holds her up, so the ground is looked for from above.</summary>
    public void CheckGround()
    {
        var place = roleControl.Transform.Position;
        IsGrounded = IsHeld || place.Y < DistanceGroundMin + GroundFelt
            && Physics.Ray(new(place + Vector3.UnitY, -Vector3.UnitY), out var hit, 1 + DistanceGroundMin + GroundFelt)
            && !hit.Collider.IsTrigger;
    }

    // ---- motions ----

    public void Play(QWAnimationData? motion) => m_CurRole.Animation.Play(motion);
    public bool IsIn(string motion) => m_CurRole.Animation.animator.IsIn(motion);
    public float LengthOf(QWAnimationData motion) => m_CurRole.Animation.GetAnimatinClipLength(motion);

    /// <summary>She cheers only now and then: jumps come one after the other.</summary>
    public void PlayJump(QWAnimationData motion)
    {
        var cheers = Clock.Now >= _cheersAgain;
        if (cheers)
            _cheersAgain = Clock.Now + CheerGap;
        m_CurRole.Animation.SetSoundEnable(cheers);
        Play(motion);
        m_CurRole.Animation.SetSoundEnable(true);
    }

    /// <summary>Towards whoever watches, or ahead again.</summary>
    public void TurnHead(float attention)
    {
        _headTurns.Cancel();
        if (Picture.Get<LivingFigure>() is { } figure)
            _headTurns = Tween.Value(figure.Object, figure.Attention, attention, HeadTurns, share => figure.Attention = share)
                .With(Ease.InOutSine);
    }

    /// <summary>Whoever leaves in the middle of it mustn't go on staring.</summary>
    void LookAhead()
    {
        _headTurns.Cancel();
        if (Picture.Get<LivingFigure>() is { } figure)
            figure.Attention = 0;
    }
}
