/*
 * Makes objects follow the bones of a figure and destroys itself after LiftTime seconds. Setting
 * Flower looks up the named bones, and each late frame then moves the objects to them, once the
 * animation has posed the figure. FootEffect builds on this and plays an object's particles when
 * its height passes down through the ground.
 */
using SnowTown.Foundation.Extensions;

namespace SnowTown.Party.Dancers;

/// <summary>Keeps things on somebody's bones for a while.</summary>
public class ContestEffect : SceneComponent
{
    public float LiftTime = 5;
    public bool flowCharacter = true;

    /// <summary>Off: they stay on the ground.</summary>
    public bool flowY = true;
    public string[] flowerBoneName = [];
    public Transform?[] flowerBone = [];
    public Transform[] flowerObject = [];
    public Vector3 offSetPos;

    Transform? _flower;

    public Transform Flower
    {
        set
        {
            _flower = value;
            InitFlowerBone();
        }
    }

    /// <summary>The list of names ends at the first empty one.</summary>
    protected virtual void InitFlowerBone()
    {
        flowerBone = new Transform?[flowerBoneName.Length];
        for (var i = 0; i < flowerBone.Length && flowerBoneName[i] != ""; i++)
            flowerBone[i] = _flower?.FindNode(flowerBoneName[i], true);
    }

    protected override void OnStart() => Run(End());

    IEnumerator End()
    {
        yield return Wait.Seconds(LiftTime);
        Object.Destroy();
    }

    protected override void OnLateFrame()
    {
        if (!flowCharacter)
            return;
        // Counts only bones that can be used, so a missing one leaves no gap: with bones a, none,
        // c the first two objects go to a and c. Objects left over stay where they are.
        var next = 0;
        foreach (var bone in flowerBone)
            if (bone is { Object.IsDestroyed: false } && next < flowerObject.Length)
                flowerObject[next++].Position = (flowY ? bone.Position : bone.Position with { Y = 0 }) + offSetPos;
    }
}

/// <summary>A puff each time a foot comes down.</summary>
public sealed class FootEffect : ContestEffect
{
    public float GroundPosY;

    float[] recordLastFlowerPosY = [];

    protected override void OnStart()
    {
        base.OnStart();
        // Keeps the puffs silent until a foot has really come down.
        foreach (var puff in Object.GetAll<Particles>(Search.Below | Search.Inactive))
            puff.Stop();
        recordLastFlowerPosY = new float[flowerObject.Length];
    }

    protected override void OnLateFrame()
    {
        // The base class moves the objects first, so the heights below belong to this frame.
        base.OnLateFrame();
        for (var i = 0; i < recordLastFlowerPosY.Length; i++)
        {
            var height = flowerObject[i].Position.Y;
            // Plays only on the way down: with the ground at 0, going from 0.1 to 0 gives a puff,
            // and resting at 0 gives none.
            if (recordLastFlowerPosY[i] > GroundPosY && height <= GroundPosY)
                flowerObject[i].Object.Get<Particles>()?.Play();
            recordLastFlowerPosY[i] = height;
        }
    }
}
