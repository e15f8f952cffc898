/*
 * Builds and fills a friend's card, which shows either his profile or, while he is locked, the
 * rank that opens him. Look lays out the template; Create makes a card from it, sets roleData and
 * only then calls Init, which reads everything from that data. Later heart changes reach the bar
 * through contactHeartSingal or through the coroutines for gifts and messages. The skill stars are
 * small components of their own, each working out from the level whether it is empty, half or
 * full.
 */
using SkiaSharp;
using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Look;
using SnowTown.Phone.Model;
using SnowTown.Presentation;
using SnowTown.Presentation.Texts;
using SnowTown.Shell.Map;

namespace SnowTown.Phone.Popup;

/// <summary>A friend's card: his face, what he likes, how well he dances, and his hearts.</summary>
public sealed class GameContactRoleItem : GameView
{
    public const string Template = "GameContactRoleItem";
    public const float Width = 380, Height = 574, ButtonHeight = -222, BarWidth = 290;
    const float BelowBar = -25;
    const int Bonus = 10;

    /// <summary>
    /// Init picks from these by the number behind the friend's name, so their order decides who
    /// gets which colour.
    /// </summary>
    static readonly SKColor[] Grounds =
        [Palette.Ice, Palette.Sky, Palette.Lilac, Palette.Yellow, Palette.Mint, Palette.Coral, Palette.Amber, Palette.Pink,
            Palette.Violet, Palette.Leaf];

    public ContactRoleData roleData = null!;
    public LivePicture m_AvatarImage = null!;
    public Label m_RoleNameAgeText = null!, m_RoleHobbyText = null!, m_LockText = null!;
    public GameContactRoleHeartCtrl? m_RoleHeartCtrl;
    public SceneObject m_Profile = null!, m_CallButton = null!, m_ProcressParent = null!, m_HeartTip = null!;
    SceneObject _newTag = null!, _locked = null!;
    Picture _ground = null!, _veil = null!;
    readonly List<Picture> _hobbies = [];
    GameContactRoleSkillCtrl? mSkillControl;
    bool mRoleLock;

    [Inject] public ContactHeartSingal contactHeartSingal { get; set; } = null!;

    /// <summary>Covers him while he isn't in the middle.</summary>
    public Button Waiting { get; private set; } = null!;

    [Template(Template)]
    static void Look(SceneObject root)
    {
        root.Sized(Width, Height);
        Ui.Card(root, Palette.Cream);
        root.Add<GameContactRoleItem>(card =>
        {
            card._ground = Ui.Picture(root, "Ground", Resources.Get<Sprite>("phone/ground"), 352, 264).At(0, 141);
            card.m_AvatarImage = root.Child("Face").Sized(352, 264).At(0, 141).Add<LivePicture>(face =>
            {
                (face.TakesTouches, face.Material) = (false, new Material(Shader.Find("Rounded")!));
                face.Material.Set("_Corner", 0.08f);
                // The same 352 by 264 as the size of the face; change both together.
                face.Material.Set("_Aspect", 352f / 264);
            });
            card.m_Profile = Ui.Layer(root, "Profile");
            card._locked = Ui.Layer(root, "Locked");
            card.LookProfile(card.m_Profile);
            Ui.Icon(card._locked, "Lock", "lock", 150).At(0, 140);
            card.m_LockText = Ui.Text(card._locked, "LockText", "", Ui.Heading with { Size = 32 }).Sized(330, 130).At(0, -90);
            card._newTag = Ui.Badge(root, "New").Object;
            card._veil = root.Child("Veil").Filling(-6, -6, -6, -6)
                .Add<Picture>(veil => veil.Sprite = Sprites.Card(Palette.Violet));
            // The button sits on the veil's own object, so it can be pressed only while Veil keeps
            // that object active.
            card.Waiting = card._veil.Object.Add<Button>();
        });
    }

    void LookProfile(SceneObject profile)
    {
        for (var i = 0; i < 2; i++)
        {
            var dish = Ui.Picture(profile, $"Hobby{i}", Sprites.Disc, 60, 60).At(96 + i * 62, 36);
            _hobbies.Add(Ui.Picture(dish.Object, "Icon", null, 44, 44));
        }
        m_RoleNameAgeText = Ui.Text(profile, "Name", "", Ui.Heading with { Size = 44 }).Sized(340, 56).At(0, -18);
        m_RoleHobbyText = Ui.Text(profile, "Hobbies", "", Ui.Body with { Size = 25 }, Palette.PlumSoft).Sized(350, 34).At(0, -58);
        var skill = profile.Child("Skill").Sized(240, 46).At(0, -96);
        for (var i = 0; i < 5; i++)
            GameContactRoleSkillItemCtrl.Make(skill, i);
        mSkillControl = skill.Add<GameContactRoleSkillCtrl>();
        m_RoleHeartCtrl = GameContactRoleHeartCtrl.Make(profile).At(10, -148);
        m_ProcressParent = m_RoleHeartCtrl.Object;
        // Init moves this star along the bar to the hearts he needs.
        m_HeartTip = Ui.Picture(m_ProcressParent, "Needed", Sprites.Icon("star"), 20, 20).Object;
        var call = Ui.Button<LumoUINormalButton>(profile, "CallButton", "Call", Palette.Leaf, "phone", button =>
            button.ButtonKey = "CallButton")
            .Sized(240, 74).At(0, ButtonHeight).Localized();
        m_CallButton = call.Object;
    }

    public static GameContactRoleItem Create(ContactRoleData data, Transform parent)
    {
        var card = LumoLoad.Instantiate<GameContactRoleItem>(Template, parent)!;
        card.roleData = data;
        card.Object.Name = $"{data.name}";
        card.Init();
        return card;
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(contactHeartSingal, UpdateHeart);
    }

    public void RefreshUI() => Init();

    public void Init()
    {
        // The lock is read afresh on each Init, so a card whose friend has just been unlocked
        // changes over with RefreshUI.
        mRoleLock = GameContactData.Instance.RoleLock(roleData);
        // Name number 1 gives (1 + 9) % 10 = 0, the first colour, and 11 comes round to it again.
        // Adding 9 instead of taking 1 away keeps the index valid for number 0, which gets the
        // last colour.
        _ground.Color = Grounds[((int)roleData.name + 9) % Grounds.Length].Tint(0.45f).ToColor();
        m_AvatarImage.Object.ActiveSelf = m_Profile.ActiveSelf = !mRoleLock;
        _locked.ActiveSelf = mRoleLock;
        _newTag.ActiveSelf = false;
        m_LockText.Text = GameLocalization.Format("txt_contact_unlock", RankText.Of(roleData.unLockRank));
        // A locked card stops here: its profile is hidden and its heart bar gets no value until an
        // Init after the unlocking.
        if (mRoleLock)
            return;
        m_RoleNameAgeText.Text = roleData.name.ShownName();
        m_RoleHobbyText.Text = string.Join(", ", roleData.Hobby.Select(hobby => GameLocalization.Get(hobby.HobbyLanguage())));
        // Stops at the shorter list: of three hobbies two get an icon, though the text above names
        // all three.
        for (var i = 0; i < _hobbies.Count && i < roleData.Hobby.Count; i++)
            _hobbies[i].Sprite = Sprites.Icon(roleData.Hobby[i].HobbyIcon());
        mSkillControl?.Init(roleData.skill);
        m_RoleHeartCtrl?.Init(GameContactData.Instance.GetHeart(roleData));
        // Turns the needed hearts into a place on a bar centred on zero: 60 gives 0.6 * 290 - 145
        // = 29. Anything over 100 stays at the right end, 145.
        m_HeartTip.At(MathF.Min(roleData.minNecessaryRelationship / 100f, 1) * BarWidth - BarWidth / 2, BelowBar);
    }

    /// <summary>0: in the middle.</summary>
    public void Veil(float share)
    {
        _veil.Color = new(1, 1, 1, share * 0.5f);
        // The veil reaches half opacity at share 1. Up to 0.15 it is switched off altogether, so a
        // card that is nearly in the middle can already be touched.
        _veil.Object.ActiveSelf = share > 0.15f;
    }

    /// <summary>He has come to the middle: his face grows, and what he likes hops.</summary>
    public void Arrive()
    {
        Pop(m_AvatarImage.Object, 1.08f, 0.05f);
        // The icon's parent is the round dish behind it, so both hop together; the second follows
        // the first by 0.14 seconds.
        for (var i = 0; i < _hobbies.Count; i++)
            Pop(_hobbies[i].Transform.Parent!.Object, 1.3f, 0.3f + i * 0.14f);
    }

    static void Pop(SceneObject thing, float to, float after) =>
        Tween.Scale(thing, new(to), 0.12f).After(after).Unscaled().With(Ease.OutCubic)
            .Then(() => Tween.Scale(thing, Vector3.One, 0.25f).Unscaled().With(Ease.OutBack));

    void UpdateHeart(ContactRoleData boy)
    {
        // The signal carries one friend but reaches the other cards too, so each card answers only
        // to its own name.
        if (boy.name == roleData.name)
            m_RoleHeartCtrl?.UpdateHeartNew(GameContactData.Instance.GetHeart(boy));
    }

    /// <summary>He would like more hearts.</summary>
    public void ShowHeartTip()
    {
        // Once he has the hearts he needs there is nothing to ask for, and the bar stays still.
        if (roleData.relationship >= roleData.minNecessaryRelationship)
            return;
        Tween.Scale(m_ProcressParent, new(1.05f, 1.1f, 1), 0.3f).Repeat(8, backAndForth: true);
        Tween.Fade(m_RoleHeartCtrl!.m_HeartProcressImage.Object, 0.5f, 0.3f).Repeat(8, backAndForth: true);
    }

    public void OnInteractive()
    {
        // Only the first contact with an unlocked friend goes on to save; hadActivity turns later
        // calls away.
        if (roleData.hadActivity || mRoleLock)
            return;
        _newTag.ActiveSelf = false;
        roleData.hadActivity = true;
        GameContactData.Instance.Save();
    }

    public void OnCardUnLock() => Ui.Confetti(Object, count: 40);

    /// <summary>
    /// Only shows the gift's effect: roleData.relationship must already hold the new hearts. Touch
    /// stays off during the shower and returns as the bar begins to count, so let the coroutine run
    /// to its end.
    /// </summary>
    public IEnumerator OnReciveGift(ContactGiftData gift)
    {
        LumoMainController.Instance!.TouchEnable = false;
        yield return m_RoleHeartCtrl!.UpdateHeart(roleData.relationship);
        LumoMainController.Instance.TouchEnable = true;
    }

    /// <summary>Once a day talking to him brings hearts. A longer wait comes from a clock that was wrong.</summary>
    public IEnumerator OnReceiveMessages()
    {
        var (now, tomorrow) = (GameContactData.Now.Ticks, GameContactData.Now.AddDays(1).Ticks);
        // The stored time is when the next bonus falls due, not when he last wrote. Talking on
        // Monday at noon stores Tuesday noon; on Tuesday at eleven that still lies ahead and
        // nothing is given, at one o'clock it is past and he gets his ten hearts.
        if (roleData.lastSendMessageTime >= now && roleData.lastSendMessageTime <= tomorrow)
            yield break;
        roleData.lastSendMessageTime = tomorrow;
        GameContactData.Instance.AddHeart(roleData, Bonus);
        // Reads the relationship after AddHeart, so the order of these two steps matters.
        yield return m_RoleHeartCtrl!.UpdateHeart(roleData.relationship);
    }
}

/// <summary>Five stars for ten steps.</summary>
public sealed class GameContactRoleSkillCtrl : SceneComponent
{
    GameContactRoleSkillItemCtrl[]? mContrls;

    public void Init(float pSkillLevel)
    {
        // Gathered on the first Init and kept, inactive stars included; stars added to the row
        // later would not be found.
        mContrls ??= [.. Object.GetAll<GameContactRoleSkillItemCtrl>(Search.Below | Search.Inactive)];
        foreach (var star in mContrls)
            star.Init(pSkillLevel);
    }
}

/// <summary>
/// Draws one star of the row by switching between three pictures in the same place, of which the
/// empty one stays visible beneath.
/// </summary>
public sealed class GameContactRoleSkillItemCtrl : SceneComponent
{
    const float Size = 42;

    public SceneObject m_Empty = null!, m_Half = null!, m_Full = null!;
    /// <summary>
    /// Skill steps that one star stands for.
    /// </summary>
    public float mSkillIndexSpacing = 2;

    public static void Make(SceneObject row, int index)
    {
        // Index 2 is the middle of five, so the stars stand at -92.4, -46.2, 0, 46.2 and 92.4.
        var star = row.Child($"Star{index}").Sized(Size, Size).At((index - 2) * Size * 1.1f, 0);
        star.Add<GameContactRoleSkillItemCtrl>(control =>
        {
            control.m_Empty = Ui.Picture(star, "Empty", Sprites.Ghost("star"), Size, Size).Object;
            // The half star is the whole picture, filled only to 0.5 of its width.
            control.m_Half = Ui.Picture(star, "Half", Sprites.Icon("star"), Size, Size).Object;
            (control.m_Half.Get<Picture>()!.Fill, control.m_Half.Get<Picture>()!.FillAmount) = (Fill.Horizontal, 0.5f);
            control.m_Full = Ui.Picture(star, "Full", Sprites.Icon("star"), Size, Size).Object;
        });
    }

    public void Init(float level)
    {
        // The star's place among its siblings is its number, so the row must hold nothing but
        // stars, in order.
        var index = Transform.SiblingIndex;
        m_Full.ActiveSelf = level >= mSkillIndexSpacing * (index + 1);
        // At level 5 the first two stars are full (2 and 4 reached), the third is half because 5
        // lies between 4 and 6, and the rest are empty. At level 4 the third is empty, since the
        // comparison is strict.
        m_Half.ActiveSelf = !m_Full.ActiveSelf && level > mSkillIndexSpacing * index;
    }
}
