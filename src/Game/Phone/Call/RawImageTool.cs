/*
 * Puts one figure at a time before a camera and shows that camera's texture in a popup. Both
 * create methods begin with a Clear, so a new figure replaces the last, and Clear runs once more
 * when the view is unregistered.
 */
using SnowTown.Characters.Roles;
using SnowTown.Kit;
using SnowTown.Phone.Model;
using SnowTown.Presentation;

namespace SnowTown.Phone.Call;

/// <summary>Shows the girl, or the friend whom she has called, alive in a picture of a popup.</summary>
public sealed class RawImageTool : GameView
{
    public LivePicture m_GirlRawImage = null!, m_BoyRawImage = null!;

    GameContactCallCamera? mCallCamera;
    BorrowedGirl? _girl;

    [Inject] public LumoRoleControl roleControl { get; set; } = null!;

    /// <summary>Of whoever stands there now; lips follow it.</summary>
    public AudioSource? Voice { get; private set; }

    public void CreateAvaterGirl()
    {
        CreateCameraRoot();
        m_GirlRawImage.Texture = GameContactCallCamera.Open(mCallCamera!.girlCamera);
        var girl = roleControl.CurRole!;
        // She is the game's own current role, so she is borrowed here and given back in Clear.
        _girl = new(girl);
        _girl.StandBefore(mCallCamera!.girlCamera, new(0.15f, -0.825f, 1.53f), new(0, 180, 0), "ContactAnimGirl");
        girl.Animation.Play("girl_say");
        Voice = girl.SpeakTo(mCallCamera.girlCamera);
    }

    public void CreateAvaterBoy()
    {
        CreateCameraRoot();
        m_BoyRawImage.Texture = GameContactCallCamera.Open(mCallCamera!.boyCamera);
        // A friend must be chosen in the contact data before this is called, as his name decides
        // who is created.
        var boy = roleControl.CreateBoy(GameContactData.Instance.curRoleData!.name, "Boy");
        boy.StandBefore(mCallCamera!.boyCamera, new(-0.08f, -0.95f, 1.4f), new(0, -90, 0));
        boy.Animation.SetAnimatorController("ContactAnimBoy");
        Voice = boy.SpeakTo(mCallCamera.boyCamera);
    }

    void CreateCameraRoot()
    {
        // Clearing first gives the girl back and removes the old camera before its field is
        // overwritten.
        Clear();
        mCallCamera = LumoLoad.Instantiate<GameContactCallCamera>("ContactRoleCamera")!;
    }

    public void Clear()
    {
        // The girl leaves before the camera she was placed at is destroyed. With the fields
        // emptied, a second call does no harm.
        _girl?.GiveBack();
        _girl = null;
        (m_GirlRawImage.Texture, m_BoyRawImage.Texture, Voice) = (null, null, null);
        mCallCamera?.Object.Destroy();   // the boy goes with it
        mCallCamera = null;
    }

    protected override void OnUnRegister()
    {
        Clear();
        base.OnUnRegister();
    }
}
