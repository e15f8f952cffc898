/*
 * Draws a contact sheet for each of six kinds of make-up, with every pattern of that kind on a
 * girl. Draw picks the face layer, the clip and the framing; Photograph dresses a doll, puts the
 * pattern on her head and takes the picture. The patterns are fetched by name from the resources,
 * so those written by MakeupFamily must be there first.
 */
using System.IO;
using SnowTown.Art.Making;
using SnowTown.Art.Wardrobe;
using SnowTown.Art.Wardrobe.Sheets;

namespace SnowTown.Art.Makeup;

/// <summary>Every thing worn by a girl, to be judged by eye.</summary>
static class MakeupSheets
{
    /// <summary>What is looked at, in metres above the ground, and how large the picture is.</summary>
    readonly record struct Frame(float Middle, float Height, int Columns, int Size);

    static readonly Frame Face = new(1.05f, 0.46f, 5, 300), Lips = new(0.985f, 0.16f, 8, 180), Eyes = new(1.08f, 0.30f, 5, 300);

    public static void Draw(string folder)
    {
        // The counts must not exceed those in MakeupFamily, which decide how many textures exist.
        // Shadow is shown with a closed eye.
        Sheet("eyeshadow", 16, "_LayerTex2", "face_close_eye", Eyes);
        Sheet("eyeline", 10, "_LayerTex2", "face_hi", Eyes);
        Sheet("lipstick", 16, "_LayerTex1", "face_standby", Lips);
        Sheet("lipgloss", 16, "_LayerTex1", "face_standby", Lips);
        Sheet("cheek", 10, "_LayerTex1", "face_hi", Face);
        Sheet("painting", 10, "_LayerTex1", "face_hi", Face);

        // File numbers start at 1: i = 0 is eyeshadow_001. The four girls take turns, so a pattern
        // always meets the same one. ToList takes the pictures while the darkroom is still in use.
        void Sheet(string kind, int count, string layer, string clip, Frame frame) =>
            ContactSheet.Save(Path.Combine(folder, $"makeup {kind}.png"), frame.Columns,
                Darkroom.Use(() => Enumerable.Range(0, count).Select(i =>
                (Collection.All[i].Name, Photograph(Girl.All[i % 4], clip, frame, layer, $"texture/{kind}/{kind}_{i + 1:D3}")))
                    .ToList()));
    }

    static Texture Photograph(Girl girl, string clip, Frame frame, string layer, string picture)
    {
        using var studio = new Studio();
        var figure = studio.Add();
        new Doll(figure, Appearance.Of(girl, girl.Outfit)).Play(clip);
        figure.GetAll<SkinnedRenderer>(Search.Below).First(part => part.Object.Name == "head").Materials[0]
            .Set(layer, Resources.Get<Texture>(picture));
        // Lets the clip move on before the picture, which would otherwise catch its start.
        for (var i = 0; i < 54; i++)
            Engine.Step();
        // Slightly from the side and above. A height of 0.46 m at 1.8 m gives about 14.6 degrees.
        studio.Look(new(0.12f, frame.Middle + 0.02f, 1.8f), new(0, frame.Middle, 0),
            2 * float.RadiansToDegrees(MathF.Atan(frame.Height / 2 / 1.8f)));
        return studio.Photograph(frame.Size, frame.Size);
    }
}
