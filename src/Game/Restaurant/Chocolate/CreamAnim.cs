/*
 * Reveals a cream over AnimTime seconds, 1.1 unless set. OnStart takes the material and the
 * glints, hides the cream, then runs ShowCreamAnim, which lowers _Cutoff from 1 to 0 while the
 * glints travel from _startposy to _endposy.
 */
using SnowTown.Kit.Sounds;

namespace SnowTown.Restaurant.Chocolate;

/// <summary>Cream is piped: it appears along its rope, and glints where it comes out.</summary>
public sealed class CreamAnim : SceneComponent
{
    Material targetMaterial = null!;
    SceneObject? creameffct;

    /// <summary>Between which heights it glints.</summary>
    public float _startposy { get; set; }
    public float _endposy { get; set; }
    public float AnimTime { get; set; } = 1.1f;

    protected override void OnStart()
    {
        targetMaterial = Object.Get<MeshRenderer>(Search.Below)!.Own();
        targetMaterial.Set("_Piped", 1f);
        creameffct = Object.Get<Particles>(Search.Below)?.Object;
        UpdateMaterialCutoff(1);
        Run(ShowCreamAnim());
    }

    /// <summary>1: nothing of it is seen.</summary>
    public void UpdateMaterialCutoff(float value) => targetMaterial.Set("_Cutoff", value);

    public IEnumerator ShowCreamAnim()
    {
        if (creameffct != null)
        {
            // The heights go to Z, since ChocolateTemplates turns the model by 90 degrees about X,
            // which lays its Y along Z.
            creameffct.Transform.LocalPosition = creameffct.Transform.LocalPosition with { Z = _startposy };
            Tween.MoveAxis(creameffct, Axis.Z, _endposy, AnimTime);
        }
        Tween.Value(Object, 1, 0, AnimTime, UpdateMaterialCutoff).With(Ease.InOutSine);
        LumoAudio.PlaySound(LumoAudioID.Button_Click_17);
        // As long as both tweens, so the glints go out when they have arrived.
        yield return Wait.Seconds(AnimTime);
        creameffct?.ActiveSelf = false;
    }
}
