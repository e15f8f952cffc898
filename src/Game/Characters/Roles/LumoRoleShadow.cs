/*
 * Lays a flat spot under a target and moves it late in each frame. Size, strength and render queue
 * sit in detectable values whose callbacks write to the transform or material, but only while the
 * component is enabled. Place and angles are written anew each frame, so changes made to them
 * directly on the transform don't last.
 */
using SnowTown.Kit.Values;

namespace SnowTown.Characters.Roles;

/// <summary>A soft dark spot on the ground that stays below somebody, however high she jumps.</summary>
public sealed class LumoRoleShadow : SceneComponent
{
    const float SmallestChange = 0.0001f;

    public LumoOptionalFloatProperty followFreezeY = new(0.01f);
    public string strengthProperty = "_Color";

    /// <summary>
    /// ShadowSpot makes the spot 0.048 metres wide at size 1, so 11 gives about 0.53 metres.
    /// </summary>
    readonly LumoDetectableVector3Value _size = new(new(11, 1, 11), SmallestChange);
    readonly LumoDetectableFloatValue _strength = new(0.3f, SmallestChange);
    readonly LumoDetectableIntValue _renderQueue = new(3001);

    /// <summary>None: the parent.</summary>
    public Transform? FollowTarget { get; set; }
    public Vector3 FollowOffset { get; set; }

    /// <summary>Places are the parent's, so the spot stays on the ground that somebody is carried on.</summary>
    public bool FollowInLocalSpace { get; set; } = true;
    public Vector3 ShadowAngles { get; set; }
    public bool ShadowAnglesInLocalSpace { get; set; } = true;

    /// <summary>
    /// Set while disabled, it is only stored, and reaches the transform in OnEnabled.
    /// </summary>
    public Vector3 ShadowSize { get => _size.Value; set => _size.Value = value; }

    /// <summary>0 to 1.</summary>
    public float ShadowStrength { get => _strength.Value; set => _strength.Value = value; }
    public int ShadowRenderQueue { get => _renderQueue.Value; set => _renderQueue.Value = value; }

    /// <summary>This shadow's own.</summary>
    public Material? ShadowMaterial => field ??= Object.Get<Renderer>()?.Own();

    /// <summary>The height at which the shadow lies; 0 when it follows.</summary>
    public float FollowFreezeY => followFreezeY.Value;

    /// <summary>
    /// The height is in the parent's space or in the world's, whichever OnLateFrame places the spot
    /// in.
    /// </summary>
    public void EnableFollowFreezeY(float freezePos)
    {
        followFreezeY.Used = true;
        followFreezeY.Value = freezePos;
    }

    public void DisableFollowFreezeY() => followFreezeY.Used = false;

    protected override void OnEnabled()
    {
        // The present values are applied by hand first, because changes made while disabled had no
        // callback to report to.
        ApplySize(ShadowSize);
        ApplyStrength(ShadowStrength);
        ApplyRenderQueue(ShadowRenderQueue);
        (_size.onValueChanged, _strength.onValueChanged, _renderQueue.onValueChanged) =
            (ApplySize, ApplyStrength, ApplyRenderQueue);
    }

    protected override void OnDisabled() =>
        (_size.onValueChanged, _strength.onValueChanged, _renderQueue.onValueChanged) = (null, null, null);

    void ApplySize(Vector3 size) => Transform.LocalScale = size;

    void ApplyStrength(float strength)
    {
        // Only W changes, so the material's own colour stays. A strength of 1.4 is written as 1,
        // though ShadowStrength still returns 1.4.
        if (ShadowMaterial?.Has(strengthProperty) == true)
            ShadowMaterial.Set(strengthProperty,
                ShadowMaterial.GetVector(strengthProperty) with { W = Math.Clamp(strength, 0, 1) });
    }

    void ApplyRenderQueue(int queue)
    {
        if (ShadowMaterial != null)
            ShadowMaterial.Queue = queue;
    }

    protected override void OnLateFrame()
    {
        // The parent is stored as the target, so after a move to another parent the old one is
        // still followed until FollowTarget is set again.
        if ((FollowTarget ??= Transform.Parent) is not { } target)
            return;
        // With a frozen height of 0.01 and no offset, a target at (0, 0.9, 0.2) in the parent's
        // space puts the spot at (0, 0.01, 0.2): it follows sideways but not up. Without a parent,
        // world places are used.
        if (FollowInLocalSpace && Transform.Parent is { } parent)
            Transform.LocalPosition = OnGround(
                FollowOffset + (target == parent ? Vector3.Zero : parent.ToLocal(target.Position)));
        else
            Transform.Position = OnGround(FollowOffset + target.Position);
        if (ShadowAnglesInLocalSpace)
            Transform.LocalAngles = ShadowAngles;
        else
            Transform.Angles = ShadowAngles;
    }

    /// <summary>
    /// Replaces Y after the offset was added, so FollowOffset.Y has no effect while the height is
    /// frozen.
    /// </summary>
    Vector3 OnGround(Vector3 place) => followFreezeY.Used ? place with { Y = followFreezeY.Value } : place;
}
