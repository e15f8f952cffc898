/*
 * Shows changes of gear as flights between the shop's places and the girl. Begin hides in the
 * stock what she came in with, and has to run after ShopStock.Fill, which makes the entries it
 * looks up. From then on pairs arrive through Hands.Changing, while a click on an item compares
 * her helmet with _helmet, the last one handled here. ShopStock moves the shop's things; the
 * coroutines here hide, show and shape what she wears.
 */
using SnowTown.Characters.Equipment;
using SnowTown.Characters.Outfits;
using SnowTown.Characters.Roles;
using SnowTown.Kit;
using SnowTown.Kit.Sounds;
using SnowTown.Presentation;

namespace SnowTown.SkiShop;

/// <summary>
/// Brings her what she has chosen: pairs jump out of the rack into her hands, helmets from the shelf onto her head.
/// </summary>
public sealed class GearDelivery : GameView
{
    const float DropSeconds = 0.25f, PullSeconds = 0.2f, OverEyes = 0.5f;
    const string Leaves = "sound_effect/ski_leaves", Caught = "sound_effect/ski_caught";

    string? _helmet;   // as the shop names it

    [Inject] public LumoRoleControl roleControl { get; set; } = null!;
    [Inject] public LumoSkiEquipItemBtnClickSignal itemBtnClickSignal { get; set; } = null!;

    LumoRoleEntity Girl => roleControl.CurRole!;
    ShopStock Stock => field ??= Object.Get<ShopStock>()!;
    GameSkisAndPolesNewControl Hands => field ??= Object.Get<GameSkisAndPolesNewControl>()!;

    /// <summary>What she came in with is missing in the shop.</summary>
    public void Begin()
    {
        foreach (var held in Hands.Held)
            Stock.Miss(held);
        _helmet = HelmetOf(Girl);
        if (_helmet != null)
            Stock.Miss(_helmet);
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(itemBtnClickSignal, button =>
        {
            BringHelmet();
            if (Girl.Dress.GetDressItem(button.m_DressItemData.id) is { } worn)
                LookThrough(worn.ItemRenderers);
        });
        Hands.Changing += BringPair;
    }

    protected override void RemoveListeners()
    {
        Hands.Changing -= BringPair;
        base.RemoveListeners();
    }

    void BringPair(string old, string chosen)
    {
        var foot = Hands.FootOf(chosen);
        Stock.FlyHome(old, foot);
        Stock.FlyToHer(chosen, foot, GameSkisAndPolesNewControl.Seconds);
        LumoAudio.PlaySound(Leaves);
        // The catch is heard when the flight ends, as both take the same Seconds.
        Run(LumoWait.WaitForTime(GameSkisAndPolesNewControl.Seconds, () => LumoAudio.PlaySound(Caught)));
    }

    /// <summary>
    /// Cuts the last part off the id, so a_b_c gives a_b, the key in the stock. The id must hold an
    /// underscore, or the range throws.
    /// </summary>
    static string? HelmetOf(LumoRoleEntity girl) =>
        girl.Dress.GetDressIdsByCategory("helmet") is [var id, ..] ? id[..id.LastIndexOf('_')] : null;

    void BringHelmet()
    {
        var worn = HelmetOf(Girl);
        // Clicks on other gear end here, and so do helmets that differ only in the cut-off part.
        if (worn == _helmet)
            return;
        var head = Girl.Dress.GetBone("Bip001 Head")!.Position;
        if (_helmet != null)
            Stock.FlyHome(_helmet, head);
        // Remembered before the flight starts, so that a click during it compares with the new
        // helmet.
        _helmet = worn;
        if (worn != null)
            Run(Drop(worn, Girl.Dress.GetDressItemsByCategory("helmet")[0], head));
    }

    /// <summary>New goggles are pulled over her eyes for a moment.</summary>
    void LookThrough(List<SkinnedRenderer> worn)
    {
        // Only a mesh with the shape "over eyes" reacts; for others FindIndex gives -1.
        foreach (var renderer in worn)
            if (Array.FindIndex(renderer.Mesh!.Shapes, shape => shape.Name == "over eyes") is >= 0 and var down)
                Run(PullDown(renderer, down));
    }

    static IEnumerator PullDown(SkinnedRenderer goggles, int shape)
    {
        void Pull(float from, float to) =>
            Tween.Value(goggles.Object, from, to, PullSeconds, weight => goggles.SetShape(shape, weight)).With(Ease.InOutSine);
        try
        {
            Pull(0, 100);
            // Pull returns at once, so this wait covers the 0.2 s of pulling and 0.5 s over her
            // eyes.
            yield return Wait.Seconds(PullSeconds + OverEyes);
            Pull(100, 0);
            yield return Wait.Seconds(PullSeconds);
        }
        finally
        {
            goggles.SetShape(shape, 0);
        }
    }

    /// <summary>
    /// Ears and antlers are pressed in as it lands, and pop out again. Whatever happens meanwhile, she leaves with it on.
    /// </summary>
    IEnumerator Drop(string helmet, LumoDressItemModelSet worn, Vector3 head)
    {
        // Hers stays hidden while the shop's helmet flies, or there would be two.
        worn.IsActive = false;
        try
        {
            Stock.FlyToHer(helmet, head, DropSeconds);
            yield return Wait.Seconds(DropSeconds);
        }
        finally
        {
            worn.IsActive = true;
        }
        if (Crest.On(Girl) is { } crest)
            yield return crest.PopOut();
    }
}
