/*
 * Packs assets with PackWriter into a file and reads them back with Pack, checking that each kind
 * keeps its data. Packed lets Saved write the file and opens the result; the tests then ask the
 * pack by path and type and compare with what they put in. Long music need not come back exactly,
 * so its noise is measured instead. Every test instance has a temporary folder of its own, deleted
 * in Dispose.
 */
using System.IO;

namespace KilnTests.Content;

/// <summary>What the content maker packs, the game reads back.</summary>
public sealed class PackTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    /// <summary>Only then music is there as soon as somebody reads it.</summary>
    public PackTests() => Engine.Start(new() { IsScripted = true });

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void AMeshComesBackWhole()
    {
        var bone = new SkinBone("Bip01 Head", Matrix4x4.CreateTranslation(1, 2, 3));
        var mesh = new Mesh
        {
            Figure = [new FigureVertex { Place = Vector3.UnitX, Part = 7 }, default, default],
            Indices = [0, 2, 1],
            Parts = [new MeshPart("face", 0, 3)],
            Skin = [bone],
            Shapes = [new BlendShape("smile", [1], [Vector3.UnitY], [Vector3.Zero])],
            Looks = [new FigureLook(Surface.Hair, Color.Hex(0x123456)) { Gloss = 0.5f }],
            Bounds = new Box(-Vector3.One, Vector3.One),
        };
        // The path is packed and read with different capitals on purpose: looking up a path
        // ignores case.
        var read = (Mesh)Packed(("Figures/Head", mesh)).Read("figures/HEAD", typeof(Mesh))!;

        Assert.Equal(mesh.Figure, read.Figure);
        Assert.Equal(mesh.Indices, read.Indices);
        Assert.Equal(mesh.Parts, read.Parts);
        Assert.Equal(mesh.Looks, read.Looks);
        Assert.Equal(mesh.Bounds, read.Bounds);
        Assert.Equal(bone, Assert.Single(read.Skin));
        Assert.Equal(Vector3.UnitY, Assert.Single(read.Shapes).Places[0]);
    }

    [Fact]
    public void ClipsSoundsAndTextsComeBackWhole()
    {
        var clip = new AnimationClip("wave", 1.5f)
        {
            Wrap = Wrap.Loop,
            Glides = true,
            Bones = [new BoneTrack("Bip01 R Hand", [Quaternion.Identity], [])],
        };
        clip.Face["smile"] = [0, 1];
        clip.Track("Door", Property.AngleY, Curve.Smooth(0, 90, 1)).At(0.5f, "Clap");
        // Three assets share the path a, so the type is part of the key; a path or type that isn't
        // there gives null.
        var pack = Packed(("a", clip), ("a", new AudioClip([1, -2, 3], 1, 22050)), ("a", new TextFile("snow"u8.ToArray())));

        var readClip = (AnimationClip)pack.Read("a", typeof(AnimationClip))!;
        Assert.Equal((1.5f, Wrap.Loop, true, 1f), (readClip.Seconds, readClip.Wrap, readClip.Glides, readClip.Face["smile"][1]));
        Assert.Equal(90, Assert.Single(readClip.Tracks).Curve.At(1));
        Assert.Equal("Bip01 R Hand", Assert.Single(readClip.Bones).Bone);
        Assert.Equal(new ClipEvent(0.5f, "Clap"), Assert.Single(readClip.Events));
        Assert.Equal([1, -2, 3], ((AudioClip)pack.Read("a", typeof(AudioClip))!).Samples);
        Assert.Equal("snow", ((TextFile)pack.Read("a", typeof(TextFile))!).Text);
        Assert.Null(pack.Read("a", typeof(Mesh)));
        Assert.Null(pack.Read("b", typeof(AudioClip)));
    }

    /// <summary>Two tones that don't fit into the loop by chance: wrongly cut, its seam would click.</summary>
    [Fact]
    public void PackedMusicKeepsItsPlaceToTheSampleAndLoopsWithoutASeam()
    {
        const int length = 21 * AudioClip.UsualRate + 77;
        var samples = new short[length * 2];
        // i / 2 is a whole division and counts the frames, while i % 2 tells the two channels
        // apart. Each tone makes a whole number of turns in length frames, so the source itself
        // loops without a step. The peaks add up to 15000 at most, well inside a short.
        for (var i = 0; i < samples.Length; i++)
            samples[i] = (short)(9000 * Math.Sin(i / 2 * Math.Tau * 4621 / length) + 6000
                * Math.Sin(i / 2 * Math.Tau * (i % 2 == 0 ? 21007 : 13001) / length));
        var read = (AudioClip)Packed(("song", new AudioClip(samples))).Read("song", typeof(AudioClip))!;

        Assert.Equal(samples.Length, read.Samples.Length);
        // At most one byte for five samples; raw, they would take two bytes each, so the file must
        // shrink to a tenth or less.
        Assert.InRange(new FileInfo(Directory.GetFiles(_folder)[0]).Length, 1, samples.Length / 5);
        Assert.InRange(Noise(0, samples.Length), 0, 0.05);
        // The first and last 960 samples, 480 of each channel, are measured alone, because a bad
        // seam would vanish in the average over 21 seconds.
        Assert.InRange(Noise(0, 960), 0, 0.1);
        Assert.InRange(Noise(samples.Length - 960, samples.Length), 0, 0.1);

        // The root of the error's energy divided by the signal's: 0 is an exact copy, and 0.05
        // means an error a twentieth as strong as the music.
        double Noise(int from, int to) => Math.Sqrt(
            Enumerable.Range(from, to - from)
                .Sum(i => Math.Pow(read.Samples[i] - samples[i], 2)) / Enumerable.Range(from, to - from)
                .Sum(i => Math.Pow(samples[i], 2)));
    }

    [Fact]
    public void ATextureKeepsEveryPixel()
    {
        var texture = new Texture(3, 2) { Repeat = true };
        // Red differs in each pixel and alpha changes between 250 and 251, so a swapped pixel or a
        // rounded alpha shows.
        for (var i = 0; i < 6; i++)
            texture.Pixels()[i] = new Rgba((byte)i, 20, 30, (byte)(250 + i % 2));
        var read = (Texture)Packed(("sky", texture)).Read("sky", typeof(Texture))!;

        Assert.Equal((3, 2, true, false), (read.Width, read.Height, read.Repeat, read.Smaller));
        Assert.Equal(texture.Pixels().ToArray(), read.Pixels().ToArray());
    }

    [Fact]
    public void AModelKeepsItsTree()
    {
        var tree = new ModelNode("tree") { Mesh = "Meshes/tree", Copies = [new Copy(Matrix4x4.Identity, Color.White)] };
        var model = new Model
        {
            Root = new ModelNode("wood")
            {
                Children =
            { tree, new ModelNode("bench") { Position = Vector3.UnitZ } }
            }
        };

        var root = ((Model)Packed(("wood", model)).Read("wood", typeof(Model))!).Root;
        Assert.Equal(["tree", "bench"], root.Children.Select(c => c.Name));
        Assert.Equal("Meshes/tree", root.Children[0].Mesh);
        Assert.Single(root.Children[0].Copies);
        Assert.Equal(Vector3.UnitZ, root.Children[1].Position);
    }

    [Fact]
    public void TheOrderOfAddingChangesNoByte()
    {
        var (a, b) = (new TextFile([1, 2, 3]), new TextFile([4]));
        Assert.Equal(File.ReadAllBytes(Saved(("a", a), ("b", b))), File.ReadAllBytes(Saved(("b", b), ("a", a))));
    }

    Pack Packed(params (string, EngineObject)[] assets) => Pack.Open(Saved(assets));

    string Saved(params (string Path, EngineObject Asset)[] assets)
    {
        var writer = new PackWriter();
        foreach (var (path, asset) in assets)
            writer.Add(path, asset);
        // Named after the number of files already there, 0.pack and then 1.pack, so a second save
        // in a test doesn't overwrite the first.
        var file = Path.Combine(_folder, $"{Directory.GetFiles(_folder).Length}.pack");
        writer.Save(file);
        return file;
    }
}
