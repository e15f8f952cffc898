/*
 * Runs the last part of the visit, in which she gets a style and a dye. MakeItems opens a kind: it
 * first sets up camera, shower, painting and pose through Prepare, then gives the buttons for the
 * wheel. A chosen button comes back through Choose, which puts on a style, starts a pour, or keeps
 * the dye for painting by hand; RecordPaintColorIndex then takes note of the strokes. Styles and
 * both ways of dyeing end in StarScore. Show has to come after the first style is on her head.
 */
using SnowTown.Characters.Faces;
using SnowTown.Characters.Looks;
using SnowTown.Kit.Sounds;
using SnowTown.Shell.Stars;
using SnowTown.Styling;

namespace SnowTown.HairSalon.Colours;

/// <summary>Another kind of styles or dyes is wanted.</summary>
public sealed class HairSalonCategoryClick : Signal<HairSalonCategoryButton>;

/// <summary>Ten styles, and 21 dyes to pour or to paint. What she chooses she wears everywhere.</summary>
public sealed class HairSalonUIControl : StylingList<HairSalonCategoryButton>
{
    const int Styles = 10, Stars = 5, Points = 18;
    /// <summary>
    /// The dye starts to run 0.15 seconds after the click and takes 0.6 more, so it is hers after
    /// about 0.75 seconds.
    /// </summary>
    const float PourSeconds = 0.15f, RunSeconds = 0.6f;

    static readonly HairsalonCategory[] Categories =
        [HairsalonCategory.HairDress, HairsalonCategory.HairColorAuto, HairsalonCategory.HairColor];

    readonly HairSalonCategoryClick _clicked = new();
    /// <summary>
    /// Holds HairDress and HairColorAuto at most, since StarScore gets no other key; painting by
    /// hand counts as HairColorAuto.
    /// </summary>
    readonly HashSet<HairsalonCategory> userItemList = [];
    readonly Dictionary<HairsalonCategory, HairSalonChoiceButton> _selected = [];
    /// <summary>
    /// Starts at 1 because the scene puts style 1 on her before this list is shown.
    /// </summary>
    int m_HairIndex = 1;
    Routine? autoColorCor;

    [Inject] public HairSalonSwitchAnimationSignal switchAnimation { get; set; } = null!;
    [Inject] public GenerateStarSingal generateStarSingal { get; set; } = null!;
    [Inject] public ShapingRoleData shapingRoleData { get; set; } = null!;

    public HairSalonRoleControl m_RoleControl { get; set; } = null!;
    public HairPaintColorControl m_PaintColorControl { get; set; } = null!;

    /// <summary>Hangs above her while dye is poured.</summary>
    public DyeShower m_ColorShower { get; set; } = null!;

    /// <summary>The camera: true for painting by hand.</summary>
    public Action<bool> ComesNear { get; set; } = _ => { };

    public HairPaintGuide m_PaintGuide { get; set; } = null!;
    public ColorPlate m_ColorPlate { get; set; } = null!;

    /// <summary>The dye on the hand; null: none yet.</summary>
    public HairPaintingData? PaintData { get; private set; }

    /// <summary>Null as long as she has no part in it yet, or has chosen already.</summary>
    public SceneObject? SomethingNew =>
        userItemList.Count > 0 ? null : Wheel.Items.Take(3).LastOrDefault(item => !item.Get<HairSalonChoiceButton>()!.IsMarked);

    protected override Signal<HairSalonCategoryButton> KindClicked => _clicked;

    /// <summary>The steps are done.</summary>
    public void Show()
    {
        (m_RoleControl.Role.Animation.SceneAnimData as HairSalonAnimationData)?.SetPoseEnable(false);
        m_PaintColorControl.Init();
        FillBar();
    }

    protected override IEnumerable<HairSalonCategoryButton> MakeKinds(Transform bar) => Categories.Select(category =>
    {
        var button = HairSalonCategoryButton.Create(category, bar);
        button.onCategoryClick = _clicked.Dispatch;
        return button;
    });

    protected override IEnumerable<SceneObject> MakeItems(HairSalonCategoryButton kind, Transform wheel)
    {
        Prepare(kind.category);
        _selected.Remove(kind.category);
        // The lines above run at once, but Select is lazy: buttons are made, and the chosen one
        // marked, only while the caller goes through the result. Both kinds of dye take their
        // order from HairColor. With no PaintData yet the comparison with null is false, so no dye
        // is marked.
        return kind.category == HairsalonCategory.HairDress
            ? Enumerable.Range(1, Styles)
            .Select(style => Listed(kind.category, HairSalonItemButton.Create(style, wheel), style == m_HairIndex))
            : HairsalonCategory.HairColor.GetSortArray()!.Select((dye, i) =>
            Listed(kind.category, CreateDye(kind.category, dye, i + 1, wheel),
                dye == (kind.category == HairsalonCategory.HairColor ? PaintData?.index : shapingRoleData.PouredDye)));
    }

    /// <summary>
    /// Pictures for painting are numbered by dye, those for pouring by place: dye 7 in third place
    /// gives hair_button_color_007 or Hair salon_color_auto_003.
    /// </summary>
    HairSalonColorButton CreateDye(HairsalonCategory category, int dye, int position, Transform wheel) =>
        HairSalonColorButton.Create(
        category == HairsalonCategory.HairColor
            ? $"hair_button_color_{dye:D3}"
            : $"Hair salon_color_auto_{position:D3}", dye,
        m_RoleControl.ColorBelow(HairColorData.Instance.GetPaintData(dye)!), wheel);

    SceneObject Listed(HairsalonCategory category, HairSalonChoiceButton button, bool isChosen)
    {
        button.Chosen = chosen => Choose(category, chosen);
        if (isChosen)
            Select(category, button);
        return button.Object;
    }

    void Prepare(HairsalonCategory category)
    {
        var byHand = category == HairsalonCategory.HairColor;
        m_PaintColorControl.Enabled = byHand;
        ComesNear(byHand);
        if (byHand)
            m_RoleControl.PrepareForFingers();
        m_PaintGuide.HideGuide();
        m_ColorShower.Show(down: category == HairsalonCategory.HairColorAuto);
        // By hand she gets the looping clip without a switch to others, so she holds still under
        // the finger. The role control lets that clip through even while she admires herself; the
        // other one is dropped then.
        switchAnimation.Dispatch(byHand
            ? HairSalonData.Instance.CA_Salon_Standby01
            : HairSalonData.Instance.CA_Salon_Standby01_Noloop, !byHand);
    }

    void Select(HairsalonCategory category, HairSalonChoiceButton button)
    {
        // The last button may have gone with an earlier filling of the wheel, so it is touched
        // only if it still exists.
        if (_selected.GetValueOrDefault(category) is { IsDestroyed: false } last)
            last.SetSelected(false);
        button.SetSelected(true);
        _selected[category] = button;
    }

    void Choose(HairsalonCategory category, HairSalonChoiceButton button)
    {
        Select(category, button);
        if (button is not HairSalonColorButton dye)
        {
            OnStyleButtonClick(button.texture_index);
            return;
        }
        m_ColorPlate.Take(dye.PaintData);
        if (category == HairsalonCategory.HairColor)
        {
            PaintData = dye.PaintData;
            m_PaintGuide.PlayGuide();
        }
        else
        {
            // A new choice ends the pour that is still running. That one then never reaches Wash
            // or SetHairColor, so only the last dye is kept.
            autoColorCor?.Stop();
            autoColorCor = Run(HairAutoColor(dye));
        }
    }

    void OnStyleButtonClick(int style)
    {
        m_HairIndex = style;
        var data = HairSalonData.Instance;
        // An even chance of either clip, but the role control ignores both while one of them is
        // playing.
        switchAnimation.Dispatch(Chance.Shared.Next(0, 2) == 0 ? data.CA_Salon_Look : data.CA_Salon_Mirror01, true);
        m_RoleControl.SetHair(style);
        m_RoleControl.PlayFinishedEffect();
        // Comes after SetHair, because the painting has to start again on the hair she wears now.
        m_PaintColorControl.Init();
        StarScore(HairsalonCategory.HairDress);
    }

    /// <summary>The shower dips, and the dye runs down behind the water.</summary>
    IEnumerator HairAutoColor(HairSalonColorButton dye)
    {
        m_ColorShower.Pour(Color.Hex(Convert.ToUInt32(HairColorData.Instance.ParticleColors[dye.texture_index - 1], 16)));
        LumoAudio.PlaySound("sound_effect/hair_01_shampoo");
        yield return Wait.Seconds(PourSeconds);
        // The share runs from 0 to just below 1: after 0.3 of 0.6 seconds it is 0.5. Flow is not
        // called with 1; Wash follows the last step.
        for (var time = 0f; time < RunSeconds; time += Clock.Delta)
        {
            m_PaintColorControl.Flow(dye.PaintData, time / RunSeconds);
            yield return null;
        }
        m_PaintColorControl.Wash();
        // Stored only after the whole run, by texture_index, which counts from 1 as the lookup in
        // ParticleColors shows.
        shapingRoleData.SetHairColor(m_RoleControl.Role, dye.texture_index, isCurrentRole: true);
        m_RoleControl.PlayFinishedEffect();
        switchAnimation.Dispatch(HairSalonData.Instance.CA_Salon_Mirror01, true);
        StarScore(HairsalonCategory.HairColorAuto);
    }

    /// <summary>A stroke by hand has changed her hair.</summary>
    public void RecordPaintColorIndex()
    {
        // PaintData must be set, so a dye has to be chosen by hand before a stroke is recorded.
        shapingRoleData.SavePaintedHair(m_RoleControl.Role, PaintData!.index);
        StarScore(HairsalonCategory.HairColorAuto);
    }

    /// <summary>Once a visit for a style, and once for a dye of either kind.</summary>
    void StarScore(HairsalonCategory key)
    {
        // Add is true only for a key that is new, so a second style or dye brings no more stars.
        if (userItemList.Add(key))
            generateStarSingal.Dispatch(Stars, Points);
    }
}
