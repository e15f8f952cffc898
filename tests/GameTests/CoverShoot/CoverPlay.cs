/*
 * Gives the cover shoot tests their common steps as extension methods on the driven game, and the
 * folder where saved pictures are looked for.
 */
using System.IO;
using SnowTown.Playing;

namespace GameTests.CoverShoot;

/// <summary>How a child has her photographed.</summary>
static class CoverPlay
{
    public static string Album => Path.Combine(Files.Pictures, App.Name);

    /// <summary>When fingers count again.</summary>
    public static void TapWhenReady(this Player game, string button)
    {
        // Gives a change that the tap before set off time to begin, before the scene is asked for.
        game.Wait(0.2f);
        game.Until("scene CoverShoot", 30);
        game.Tap(button);
    }

    /// <summary>
    /// Returns once SureSelect is there, so a caller can choose among the photos at once.
    /// </summary>
    public static void TakeThreePhotos(this Player game, string design)
    {
        game.TapWhenReady(design);
        for (var photo = 0; photo < 3; photo++)
            game.TapWhenReady("TakePhoto");
        game.Until("object SureSelect", 10);
    }
}
