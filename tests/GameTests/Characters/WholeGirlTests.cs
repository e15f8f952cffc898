/*
 * Dresses the girl, sends her through a list of scenes and back to the map, and looks for two
 * kinds of fault: body parts that can't be seen in a scene, and a set of visible meshes that
 * differs after the return. Holes examines the active figures in a scene, and Seen sums up her
 * meshes as text. Faults are gathered over the whole tour and asserted once at the end, so one run
 * names them together.
 */
using SnowTown.Characters.Faces;
using SnowTown.Characters.Roles;
using SnowTown.Kernel.Contexts;
using SnowTown.Playing;

namespace GameTests.Characters;

/// <summary>Scenes hide what is in their way, and lend her clothes of their own.</summary>
public sealed class WholeGirlTests
{
    static readonly string[]
        Places =
        [
            "DressUp", "MakeUp", "HairSalon", "SkiEquipment", "Restaurant", "Spa", "Clinic", "CoverShoot", "Party", "Jump",
            "FreeStypeSkiing",
        ],
        WithHat =
        [
            "top_004_001", "bottom_005_001", "shoes_010_001", "hair_003_001", "scarfs_001_001", "hat_001_001", "goggles_001_001",
            "gloves_001_001",
        ],
        WithHelmet =
        [
            "top_010_001", "shoes_002_001", "hair_002_001", "earmuffs_001_001", "helmet_001_001", "goggles_002_001",
            "gloves_003_001",
        ];

    public static TheoryData<Quality, string[]> Outfits => new()
    {
        { Quality.High, WithHat }, { Quality.High, WithHelmet }, { Quality.Low, WithHat }, { Quality.Low, WithHelmet },
    };

    [Theory]
    [MemberData(nameof(Outfits))]
    public void WhateverSheWearsSheIsWholeEverywhereAndLeavesAsSheCame(Quality quality, string[] clothes)
    {
        using var game = Player.Start(new() { Scene = "Map" });
        Screen.Quality = quality;
        var girl = LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!;
        girl.Object.ActiveSelf = true;
        girl.Dress.AddDressItem(clothes);
        LumoRoot.GetInstance<ShapingRoleData>()!.FitHair(girl);
        // Read after the clothes are on and the hair is fitted, since this is what she must look
        // like after every visit.
        var (faults, own) = (new List<string>(), Seen(girl));
        Assert.All(clothes, item => Assert.True(girl.Dress.ItemIsDressed(item), item));

        foreach (var place in Places)
        {
            game.Enter(place);
            game.Until($"scene {place}", 30);
            game.Wait(8);   // on the slope she is seen from behind by then
            // Listed beforehand, because Holes.In adds a camera object below a figure and destroys
            // it again.
            foreach (var who in SceneObject.FindAll<LumoRoleEntity>().Where(who => who.Object.Active).ToList())
                faults.AddRange(Holes.In(who).Select(hole => $"{place}: {who.Object.Name} has no {hole}"));
            // The comparison waits until she is back on the map, so clothes lent by the scene
            // count only if she keeps them.
            game.Enter("Map");
            game.Until("scene Map", 30);
            if (Seen(girl) is var now && now != own)
                faults.Add($"{place}: she came in {own} and left in {now}");
        }
        Assert.Empty(faults);
    }

    /// <summary>
    /// Inactive objects are searched too and then judged by their own switch, so a hidden parent
    /// doesn't change the result. Sorting makes the order of parts irrelevant.
    /// </summary>
    static string Seen(LumoRoleEntity girl) => string.Join(" ",
        girl.Object.GetAll<SkinnedRenderer>(Search.Below | Search.Inactive).Where(part => part.Object.ActiveSelf)
            .Select(part => part.Mesh!.Name).Order());
}
