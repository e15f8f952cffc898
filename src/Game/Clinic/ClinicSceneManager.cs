using SnowTown.Characters.Motion;
using SnowTown.Characters.Roles;
using SnowTown.Clinic.Bones;
using SnowTown.Clinic.Spots;
using SnowTown.Clinic.Tools;
using SnowTown.Kit;
using SnowTown.Kit.Cameras;
using SnowTown.Kit.Sounds;
using SnowTown.Records;
using SnowTown.Shell;

namespace SnowTown.Clinic;

/// <summary>
/// A feverish girl sits on the bed. Each tool helps her, and she answers it; after the last one she jumps for joy.
/// </summary>
public sealed class ClinicSceneManager : GameGenericSceneBase
{
    const float FadesASecond = 0.5f, ColdAfter = 1.5f, ListensAfter = 1;
    const float Curious = 0.45f, BeforeHer = 1.9f;   // metres from the eye
    const float Glance = 0.5f;   // seconds that a helping hand rests at its goal
    const float ComesNearer = 1.4f, Waits = 0.9f, StepsBack = 0.6f, TakesHerBear = 2;

    public static readonly Vector3 Place = new(0.335f, 0.324f, 0);   // on the bed, seen from the chair's parent
    static readonly Vector3 RoundIceBag = new(0, 0.26f, 0.04f);   // not before her eyes
    static readonly Vector3 BehindBoth = new(0, 0.9f, -0.6f);   // seen from him; so no heart hides a face
    static readonly QWAnimationData Hug = new("clinic_hug", "", WrapMode.Once);

    ClinicAnimationData animationData = null!;
    Material? faceMaterial, headMaterial;
    Routine? mCharaterAnim;
    bool isWin;

    [Inject] public LumoClinicData clinicData { get; set; } = null!;
    [Inject] public ClinicResetAnim resetAnim { get; set; } = null!;
    [Inject] public ClinicPlayAnim clinicPlayAnimSignal { get; set; } = null!;
    [Inject] public ClinicItemDragSingal itemDragSignal { get; set; } = null!;
    [Inject] public ClinicPlayWinAnim clinicPlayWinAnim { get; set; } = null!;
    [Inject] public ClinicItemComplete clinicItemComplete { get; set; } = null!;

    public SceneObject chairObj { get; set; } = null!;
    public ObjectTemplate m_IceBag { get; set; } = null!;
    public ObjectTemplate m_TakeMedicine { get; set; } = null!;
    public Particles m_IceBagParticle { get; set; } = null!;
    public Particles heartPar { get; set; } = null!;
    public SceneObject itemPanel { get; set; } = null!;
    ToolColumn Tools => itemPanel.Get<ToolColumn>()!;

    public GlidingCamera Eye { get; set; } = null!;
    public ClinicBear Bear { get; set; } = null!;
    public InsideView Inside { get; set; } = null!;

    public LumoRoleEntity clinicModel { get; private set; } = null!;

    /// <summary>Where the player's finger is, between her and the viewer.</summary>
    SceneObject _finger = null!;

    public override LumoRoleEntity Winner => clinicModel;

    LivingFigure Life => clinicModel.Animation.animator.Object.Get<LivingFigure>()!;

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(resetAnim, ResetAnimation);
        Listen(clinicPlayAnimSignal, PlayItemAnim);
        Listen(clinicPlayWinAnim, PlayWinAnimation);
        Listen(clinicItemComplete, ItemComplete);
        Screen.Resized += ShowBoth;
    }

    protected override void RemoveListeners()
    {
        Screen.Resized -= ShowBoth;
        base.RemoveListeners();
    }

    // ---- she comes in ----

    protected override void initCharacter()
    {
        base.initCharacter();
        _finger = Object.Child("Finger");
        var (id, name) = gameGlobalData.MainRoleNames[0];
        clinicModel = roleControl.CreateTempRole(gameGlobalData.GetRoleConfigID(id), name, chairObj.Transform.Parent)!;
        clinicModel.Dress.AddDressItem(CurRole.Dress.GetDressIdsByCategory("hair"));
        clinicModel.Dress.AddDressItem(["hospital_dress_001", "body_all"]);
        clinicModel.Dress.AddDressItem("shoes_006_001");   // her slippers
        shapingRoleData.SetRoleData(clinicModel, GameRoleID.Lumo, isBasicInfo: false);
        clinicModel.Transform.LocalPosition = Place;
        animationData = new();
        clinicModel.Animation.SetAnimationData(animationData);
        clinicModel.Animation.SetAnimatorController("Clinic_animator");
        clinicModel.Animation.SetAutoSwithEnable(true);
        clinicModel.Animation.Play(clinicData.ClinicStandBy);
        Bear.Friend = clinicModel;
        Inside.Fill(clinicModel, Bear);
        PaintFever();
        Run(PlaceWounds());
    }

    void PaintFever()
    {
        faceMaterial = LumoLoad.InstantiateOrCreateAssets<Material>("face_red");
        headMaterial = LumoLoad.InstantiateOrCreateAssets<Material>("head_red");
        if (faceMaterial == null || headMaterial == null)
            return;
        var head = clinicModel.Dress.GetDressItemsByCategory("head")[0].ItemRenderers[0];
        head.Materials.Add(faceMaterial);
        head.Materials.Add(headMaterial);
    }

    IEnumerator PlaceWounds()
    {
        while (clinicModel.Dress.DressIsLoading)
            yield return null;
        foreach (var wound in SceneObject.FindAll<ClinicWoundPosView>())
            wound.SetPosition(clinicModel);
    }

    /// <summary>First the bear is seen, and then who he worries about.</summary>
    protected override void PlayStart()
    {
        base.PlayStart();
        Run(LumoWait.WaitForTime(Waits, () =>
        {
            Eye.Show(ClinicView.Both, ComesNearer);
            Tools.Slide(comes: true);
        }));
    }

    /// <summary>Her and the bear, whatever the window has become.</summary>
    void ShowBoth()
    {
        if (Tools.IsThere)
            Eye.Show(ClinicView.Both);
    }

    // ---- tools ----

    /// <summary>Still while a tool comes near her; else as she likes.</summary>
    void ResetAnimation(bool standby)
    {
        if (isWin)
            return;
        animationData.SetPoseEnable(!standby);
        Watch(standby);
        if (standby)
            clinicModel.Animation.Play(animationData.GetNextAnimData());
    }

    /// <summary>Both look at what comes there.</summary>
    void Watch(bool watches)
    {
        Bear.Watched = Life.LookAt = watches ? _finger.Transform : null;
        Life.Attention = watches ? Curious : 0;
    }

    protected override void OnFrame() => _finger.Transform.Position = Camera.Main!.ToWorld(Pointers.Point, BeforeHer);

    void PlayItemAnim(GameClinicItemId id)
    {
        Watch(false);
        var clip = clinicData.GetItemAnim(id);
        if (id.IsRubbed() && mCharaterAnim is { Running: true } && clinicModel.Animation.CurrAnimData == clip)
            return;   // she is asked again with each move of the finger
        mCharaterAnim?.Stop();
        mCharaterAnim = Run(Answer(id, clip));
        Bear.Answer(id);
    }

    /// <summary>
    /// No other tool can be taken meanwhile; however this ends, they can again. After the X-ray the bones see to that.
    /// </summary>
    IEnumerator Answer(GameClinicItemId id, QWAnimationData? clip)
    {
        if (!id.IsRubbed())
            itemDragSignal.Dispatch(false);
        Begin(id);
        if (clip == null)
            yield break;
        try
        {
            if (id == GameClinicItemId.Stethoscope)
                yield return Wait.Seconds(ListensAfter);
            clinicModel.Animation.Play(clip);
            yield return Wait.Seconds(clinicModel.Animation.GetAnimatinClipLength(clip));
        }
        finally
        {
            if (!id.IsRubbed() && !IsDestroyed)
                itemDragSignal.Dispatch(true);
        }
    }

    void Begin(GameClinicItemId id)
    {
        if (id == GameClinicItemId.IceBag)
        {
            LumoLoad.Instantiate(m_IceBag, clinicModel.Transform, LumoLoad.TransStayOption.Local);
            LumoLoad.SetParent(m_IceBagParticle, clinicModel.Body.GetBone(LumoRoleBoneID.Head));
            m_IceBagParticle.Transform.LocalPosition = RoundIceBag;
            Run(MaterialColorFade(headMaterial));
        }
        if (id == GameClinicItemId.Pill)
        {
            LumoAudio.PlaySound("sound_effect/girl_medicine");
            LumoLoad.Instantiate(m_TakeMedicine, clinicModel.Transform);
            Run(MaterialColorFade(faceMaterial));
        }
    }

    /// <summary>The fever goes; from her forehead only once it is cold.</summary>
    IEnumerator MaterialColorFade(Material? material)
    {
        if (material == null)
            yield break;
        if (material.Name.Contains("head", StringComparison.OrdinalIgnoreCase))
        {
            yield return Wait.Seconds(ColdAfter);
            LumoAudio.PlaySound("sound_effect/hospital_16_icebag");
            m_IceBagParticle.Play();
        }
        for (var alpha = material.GetVector("_Color").W; alpha > 0; alpha -= FadesASecond * Clock.Delta)
        {
            material.Set("_Color", Color.White.WithAlpha(alpha));
            yield return null;
        }
        material.Set("_Color", Color.White.WithAlpha(0));
        m_IceBagParticle.Stop();
    }

    /// <summary>
    /// For a child that doesn't know what to do: from a piece of bone to its place, or from the first tool without a tick to her.
    /// </summary>
    public (Vector3[] Places, float Stays)? WayOfNextTool()
    {
        if (SceneObject.FindFirst<ClinicPieceDragItemView>() is { } piece)
            return ([piece.Transform.Position, piece.Goal], Glance);
        var tool = SceneObject.FindAll<ClinicItemView>().Where(tool => !tool.IsComplete && tool.CanDraged)
            .MinBy(tool => tool.ItemID);
        if (tool == null)
            return null;
        var spot = tool.m_DragTrans.Object.Get<StethoscopeDragControl>()?.Break ?? SceneObject.FindAll<ClinicSickItemView>()
            .FirstOrDefault(spot => spot.itemId == tool.ItemID);
        spot?.FollowWound();   // a bone's place sleeps until the frame is taken
        return ([tool.Transform.Position, spot?.Transform.Position ?? Vector3.Zero],
            tool.ItemID.IsRubbed() ? 1f / tool.speed + Glance : Glance);
    }

    /// <summary>She feels better, and the next tool in the list is the one to look at.</summary>
    void ItemComplete()
    {
        animationData.Recover(clinicData.completeCount);
        var list = itemPanel.Get<TestScale>()!;
        if (SceneObject.FindAll<ClinicItemView>().Where(tool => !clinicData.GetClinicItemState(tool.ItemID))
            .MinBy(tool => tool.ItemID) is { } next)
            list.MiddlePosition.Transform.Position = next.Transform.Position;
        list.UpdateP();
    }

    // ---- all well ----

    void PlayWinAnimation()
    {
        isWin = true;
        mCharaterAnim?.Stop();
        var always = new QWSceneAnimationData();
        always.SetStanbyData(Hug);
        clinicModel.Animation.SetAnimationData(always);
        clinicModel.Animation.Play(clinicData.ClinicWin);
        Eye.Show(ClinicView.Leap, StepsBack);
        Tools.Slide(comes: false);
        Run(LumoWait.WaitForTime(TakesHerBear, () =>
        {
            Bear.GoToHerArms();
            heartPar.Transform.SetParent(Bear.Transform);
            heartPar.Transform.LocalPosition = BehindBoth;
        }));
        Run(LumoWait.WaitForTime(TakesHerBear + ClinicBear.Hop, () => heartPar.Play()));
    }

    protected override void OnUnRegister()
    {
        clinicData.Clean();
        base.OnUnRegister();
    }
}
