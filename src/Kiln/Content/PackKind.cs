/*
 * Ties each asset type to the name that stands for it in a pack and to the two functions that
 * write and read it. PackWriter gets the kind from the asset's type and stores its name; Pack
 * turns the name back into the kind when it opens, and later finds it by the type asked for. A
 * kind's two functions must treat the same fields in the same order, as BlobReader can't notice a
 * mismatch by itself.
 */
namespace Kiln;

/// <summary>A kind of asset that packs can hold, and how it lies there.</summary>
sealed record PackKind(string Name, Type Type, Action<BlobWriter, EngineObject> Write, Func<BlobReader, EngineObject> Read)
{
    /// <summary>
    /// The names are part of the file format: after a renaming, packs written before no longer
    /// open. The order counts too: who asks for any EngineObject under a path with both a mesh and
    /// a texture gets the mesh.
    /// </summary>
    static readonly PackKind[] All =
    [
        Make("mesh", PackedMesh.Write, PackedMesh.Read),
        Make("texture", WriteTexture, ReadTexture),
        Make("clip", WriteClip, ReadClip),
        Make("sound", WriteSound, ReadSound),
        Make("text", (blob, text) => blob.Array<byte>(text.Bytes), blob => new TextFile(blob.Array<byte>())),
        Make("material", WriteMaterial, ReadMaterial),
        Make("model", (blob, model) => PackedModel.Write(blob, model.Root), blob => new Model { Root = PackedModel.Read(blob) }),
    ];

    /// <summary>All kinds under the names by which the game wants them.</summary>
    public static IEnumerable<Type> AskedFor => All.Select(static kind =>
        kind.Type == typeof(Model) ? typeof(ObjectTemplate) : kind.Type == typeof(MaterialRecipe) ? typeof(Material) : kind.Type);

    /// <summary>
    /// Derived types count as their base, so Music is found as a sound. A base type such as
    /// EngineObject itself finds nothing.
    /// </summary>
    public static PackKind? Find(Type type) => All.FirstOrDefault(k => k.Type.IsAssignableFrom(type));

    public static PackKind Of(Type type) => Find(type) ?? throw new ArgumentException($"A pack can't hold a {type.Name}");

    /// <summary>
    /// Called for each entry while a pack opens, so one unknown kind makes the whole pack fail, not
    /// just that asset.
    /// </summary>
    public static PackKind Named(string name) =>
        All.FirstOrDefault(k => k.Name == name) ?? throw new ArgumentException($"Unknown kind '{name}' in a pack");

    /// <summary>
    /// Kinds are keys in the dictionaries of packs; as each is made once, in All, identity is
    /// enough and the delegates needn't be compared.
    /// </summary>
    public bool Equals(PackKind? other) => ReferenceEquals(this, other);
    public override int GetHashCode() => Name.GetHashCode();

    /// <summary>
    /// The cast holds because PackWriter picks the kind by the asset's own type.
    /// </summary>
    static PackKind Make<T>(string name, Action<BlobWriter, T> write, Func<BlobReader, T> read) where T : EngineObject =>
        new(name, typeof(T), (blob, asset) => write(blob, (T)asset), read);

    /// <summary>
    /// Only names are stored; shader and picture are looked up in MaterialRecipe.Make, so a missing
    /// one shows there and not while reading.
    /// </summary>
    static void WriteMaterial(BlobWriter blob, MaterialRecipe recipe)
    {
        blob.Facts.Write(recipe.Shader);
        blob.Facts.Write(recipe.Picture);
        blob.Facts.Write(recipe.CastsShadow);
    }

    static MaterialRecipe ReadMaterial(BlobReader blob) =>
        new(blob.Facts.ReadString(), blob.Facts.ReadString()) { CastsShadow = blob.Facts.ReadBoolean() };

    static void WriteTexture(BlobWriter blob, Texture texture)
    {
        blob.Facts.Write(texture.Width);
        blob.Facts.Write(texture.Height);
        blob.Facts.Write(texture.Repeat);
        blob.Facts.Write(texture.Smaller);
        blob.Squeezed<Rgba>(texture.Pixels());
    }

    static Texture ReadTexture(BlobReader blob)
    {
        // The size must come first: the pixels of the new texture decide how many bytes are
        // unpacked into them.
        var texture = new Texture(blob.Facts.ReadInt32(), blob.Facts.ReadInt32())
        {
            Repeat = blob.Facts.ReadBoolean(),
            Smaller = blob.Facts.ReadBoolean(),
        };
        blob.Squeezed(texture.Pixels());
        return texture;
    }

    /// <summary>
    /// Seconds; what lasts longer is music, wind or a crowd. Short sounds lie there plain, as they must begin at once.
    /// </summary>
    const float Long = 5;

    static void WriteSound(BlobWriter blob, AudioClip sound)
    {
        blob.Facts.Write(sound.Channels);
        blob.Facts.Write(sound.Rate);
        blob.Facts.Write(sound.Spread);
        // Tells the reader which of two layouts follows: 4.9 seconds lie there as plain samples,
        // exactly 5 already as packets.
        blob.Facts.Write(sound.Seconds >= Long);
        if (sound.Seconds < Long)
        {
            blob.Array<short>(sound.Samples);
            return;
        }
        // Music brings its packets along, so they are neither unpacked nor packed a second time.
        var packed = sound is Music music ? music.Packed : PackedMusic.Pack(sound.Samples);
        blob.Facts.Write(packed.Skipped);
        blob.Facts.Write(packed.Length);
        blob.Array<byte>(packed.Packets);
    }

    static AudioClip ReadSound(BlobReader blob)
    {
        // Read for long sounds too, to move past them, though Music sets its own channels and
        // rate.
        var (channels, rate, spread) = (blob.Facts.ReadInt32(), blob.Facts.ReadInt32(), blob.Facts.ReadSingle());
        if (!blob.Facts.ReadBoolean())
            return new AudioClip(blob.Array<short>(), channels, rate) { Spread = spread };
        var (skipped, length) = (blob.Facts.ReadInt32(), blob.Facts.ReadInt32());
        // Outside scripted runs this starts the unpacking and returns before it is done.
        return new Music(new(blob.Array<byte>(), skipped, length));
    }

    static void WriteClip(BlobWriter blob, AnimationClip clip)
    {
        blob.Facts.Write(clip.ClipName);
        blob.Facts.Write(clip.Seconds);
        // Enums go in as numbers, here and for the track's property, so renumbering them changes
        // what existing packs mean.
        blob.Facts.Write((int)clip.Wrap);
        blob.Facts.Write(clip.Life);
        blob.Facts.Write(clip.Glides);
        blob.List(clip.Tracks, track =>
        {
            blob.Facts.Write(track.Path);
            blob.Facts.Write((int)track.Property);
            blob.Array<Curve.Key>([.. track.Curve.Keys]);
        });
        // Rotations and positions carry their own counts, so they may differ in length.
        blob.List(clip.Bones, track =>
        {
            blob.Facts.Write(track.Bone);
            blob.Array<Quaternion>(track.Rotations);
            blob.Array<Vector3>(track.Positions);
        });
        // Sorted by name, so that the same faces give the same bytes whatever order they were
        // added in.
        blob.List(clip.Face.OrderBy(f => f.Key, StringComparer.Ordinal).ToArray(), face =>
        {
            blob.Facts.Write(face.Key);
            blob.Array<float>(face.Value);
        });
        blob.List(clip.Events, e =>
        {
            blob.Facts.Write(e.Second);
            blob.Facts.Write(e.Call);
        });
    }

    static AnimationClip ReadClip(BlobReader blob)
    {
        // Arguments and initializers run in the order they are written, which must stay that of
        // WriteClip; moving Life above Wrap would swap their bytes.
        var clip = new AnimationClip(blob.Facts.ReadString(), blob.Facts.ReadSingle())
        {
            Wrap = (Wrap)blob.Facts.ReadInt32(),
            Life = blob.Facts.ReadSingle(),
            Glides = blob.Facts.ReadBoolean(),
        };
        // Tracks, bones, face and events must keep this order as well, or a count would be taken
        // from another list's facts and arrays cut at the wrong place.
        clip.Tracks.AddRange(blob.List(() =>
            new PropertyTrack(blob.Facts.ReadString(), (Property)blob.Facts.ReadInt32(), new Curve(blob.Array<Curve.Key>()))));
        clip.Bones = blob.List(() => new BoneTrack(blob.Facts.ReadString(), blob.Array<Quaternion>(), blob.Array<Vector3>()));
        foreach (var (name, weights) in blob.List(() => (blob.Facts.ReadString(), blob.Array<float>())))
            clip.Face[name] = weights;
        clip.Events.AddRange(blob.List(() => new ClipEvent(blob.Facts.ReadSingle(), blob.Facts.ReadString())));
        return clip;
    }
}
