/*
 * Fills the floor with guests. CreateNPC runs a coroutine that makes a girl and a boy for each
 * place, dresses them at random once they are ready, and joins them as a couple. When all stand
 * there, PlayNPCAnimation gives them one dance after another and GuestsCame is called. Once the
 * player's own couple leads, that loop ends and the other half of the class moves the guests
 * through PlayGuests.
 */
using SnowTown.Characters.Motion;
using SnowTown.Characters.Outfits;
using SnowTown.Characters.Roles;
using SnowTown.Phone.Model;

namespace SnowTown.Party.Dancers;

/// <summary>The four couples around her: made while the scene loads, and never the same.</summary>
public sealed partial class DanceCharacterController
{
    const int Colors = 4, BoysColors = 10;

    static readonly Vector3[] Places = [new(2, 0, 0), new(-2, 0, 0), new(2, 0, 2), new(-2, 0, -2)];

    [Inject] public LumoAssetControl assetControl { get; set; } = null!;

    /// <summary>All guests are there.</summary>
    public Action GuestsCame { get; set; } = () => { };

    public void CreateNPC() => Run(CreateNPCIE());

    IEnumerator CreateNPCIE()
    {
        // One figure at a time, with a frame's pause after each, so that the loading is spread
        // out. Both of a couple get the same place.
        foreach (var place in Places)
        {
            var girl = CreateGuest(gameGlobalData.GetRoleConfigID(gameGlobalData.GetRoleId()), "lumo", place);
            // Clothes and animator are put on only after the figure is ready.
            while (!girl.IsReady)
                yield return Wait.EndOfFrame;
            m_GrilEntities.Add(DressGirl(girl));
            yield return Wait.EndOfFrame;
            var friend = CreateGuest("NPC", "Boy", place);
            while (!friend.IsReady)
                yield return Wait.EndOfFrame;
            m_BoyEntities.Add(DressBoy(friend));
            yield return Wait.EndOfFrame;
            // The last entries of both lists are the two just made, so girl and boy must be added
            // in step.
            _guests.Add(Join(m_GrilEntities[^1], m_BoyEntities[^1]));
        }
        StartPlayNPCAnimation();
        GuestsCame();
    }

    LumoRoleEntity CreateGuest(string id, string name, Vector3 place)
    {
        var guest = roleControl.CreateTempRole(id, name, null)!;
        guest.Transform.LocalPosition = place;
        guest.Object.ActiveSelf = true;
        return guest;
    }

    QWCharacterAnimation DressGirl(LumoRoleEntity girl)
    {
        girl.Animation.SetAnimatorController("Girl_DanceAnimator");
        girl.Dress.IsInCrowd = true;
        foreach (var (part, models) in new[] { ("top", 14), ("shoes", 8), ("bottom", 10) })
            girl.Dress.AddDressItem(AnyOf(part, models));
        girl.Dress.AddDressItem($"hair_{Any(10):D3}_001");
        shapingRoleData.SetSkinColor(girl, Any(7), false);
        return girl.Animation;
    }

    QWCharacterAnimation DressBoy(LumoRoleEntity guest)
    {
        guest.Animation.SetAnimatorController("Boy_DanceAnimator");
        guest.Dress.IsInCrowd = true;
        foreach (var (part, count) in new[] { ("bottom", 5), ("shoes", 5), ("top", 5), ("eyes", 10), ("hair", 10) })
            guest.Dress.AddDressItem($"boy_{part}_{Any(count):D3}");
        // One number serves hands, body and head, so that the skin matches. The same number, read
        // as a ContactRoleName, picks the character whose looks he takes on; without such an entry
        // he keeps his own.
        var color = Any(BoysColors);
        foreach (var part in new[] { "hand", "body", "head" })
            guest.Dress.AddDressItem($"boy_{part}_{color:D3}");
        if (assetControl.ConfigHolder?.GetRoleHolder($"{(ContactRoleName)color}") is { } like)
            guest.Appearance.BeLike(like);
        return guest.Animation;
    }

    /// <summary>Not every piece comes in every colour.</summary>
    string AnyOf(string part, int models)
    {
        string id;
        // Draws ids such as top_003_002 until one is in the config. The config must therefore be
        // loaded and hold at least one piece within these numbers, or the loop finds no end.
        do
            id = $"{part}_{Any(models):D3}_{Any(Colors):D3}";
        while (assetControl.ConfigHolder?.ItemHolderDic.ContainsKey(id) != true);
        return id;
    }

    /// <summary>
    /// Next leaves out its upper bound, hence the 1 added: Any(4) gives 1 to 4, as the ids count
    /// from 001.
    /// </summary>
    static int Any(int count) => Chance.Shared.Next(1, count + 1);

    // ---- what they dance ----

    public void StartPlayNPCAnimation() => Run(PlayNPCAnimation());

    /// <summary>Until she leads; then they follow her.</summary>
    IEnumerator PlayNPCAnimation()
    {
        // Looked at only between dances, so the guests finish the current one before this loop
        // lets go of them.
        while (!_leads)
        {
            PlayGuests(GetNPCAnimationName()!);
            yield return Song.NextDance();
        }
    }

    void PlayGuests(string clip)
    {
        foreach (var couple in _guests)
            couple.Play(clip);
    }
}
