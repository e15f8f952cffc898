/*
 * Gives an opponent a random suit from the shop's categories and then makes her hair fit what is
 * on her head.
 */
using SnowTown.Characters.Roles;
using SnowTown.Characters.Wardrobe;
using SnowTown.Kit.Holders;

namespace SnowTown.SkiJump.Videos;

/// <summary>Dresses an opponent by chance, in what there is for jumpers.</summary>
static class OpponentOutfit
{
    const string Shop = "common", HairUnderHat = "hair_hat";

    static readonly string[] Categories =
        ["hair", "accessories", "top", "bottom", "shoes", "gloves", "goggles", HairUnderHat, "hat", "helmet"];

    public static List<LumoRoleDressItemHolder> Skis(LumoRoleEntity girl) =>
        girl.Dress.GetDressSceneHolder(Shop)!.GetItemHolders("skis") ?? [];

    public static void PutOn(LumoRoleEntity girl)
    {
        var dress = girl.Dress;
        var things = dress.GetDressSceneHolder(Shop)!;
        dress.AddDressItem(things.GetRandomSuitItemIds(Categories));
        // The suit is drawn from hat and hair_hat alike, so either may come without the other.
        // Without a hat, the hair made for under one is taken off again.
        if (dress.GetDressItemsByCoverLayer(LumoDressCoverLayer.Head_Hat).Count == 0)
        {
            dress.RemoveDressItem(dress.GetDressItemIdsByCoverLayer(LumoDressCoverLayer.Head_Hair_Hat));
            return;
        }
        // With a hat, her ordinary hair is switched off rather than removed, and she gets hair for
        // under the hat if the suit brought none.
        dress.SetDressItemsActiveByCoverLayer(LumoDressCoverLayer.Head_Hair, false);
        if (dress.GetDressItemsByCoverLayer(LumoDressCoverLayer.Head_Hair_Hat).Count == 0)
            dress.AddDressItem(things.GetRandomItemHolder(HairUnderHat)!.id);
    }
}
