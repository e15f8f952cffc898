/*
 * Signs Mach-O programs in memory and reads back the hashes by which their signatures are known.
 * Sign finds the needed commands with ReadCommands, lets MakeRoom add one if there is no signature
 * yet, has Announce write the new sizes into the program, and then appends an index, the directory
 * of hashes, the requirements and an empty certificate part. SignatureHashes goes the other way,
 * from the command to the directory, for each processor's part of a file. The program's own
 * numbers are little endian; those of the signature and of the table for many processors are big
 * endian.
 */
using System.Buffers.Binary;
using System.IO;
using System.Security.Cryptography;
using System.Text;

namespace SnowTown.Seal;

/// <summary>
/// A program or library as macOS runs it, and the signature at its end: a directory of hashes, one for each page of the
/// program and one for each thing beside it that belongs to it.
/// </summary>
public static class MachProgram
{
    const uint ManyProcessors = 0xcafebabe, OneProcessor = 0xfeedfacf;
    const uint SegmentCommand = 0x19, SignatureCommand = 0x1d;
    const uint Signature = 0xfade0cc0, HashDirectory = 0xfade0c02, Requirements = 0xfade0c01, Certificates = 0xfade0b01;
    const uint RequirementsPlace = 2, CertificatesPlace = 0x10000;
    /// <summary>
    /// All in bytes. DirectoryHeader must match the 22 numbers of 4 bytes that PutDirectory writes
    /// before the name, since the name's place is taken from it.
    /// </summary>
    const int Header = 32, SignatureCommandSize = 16, PageSize = 4096, HashSize = 32, DirectoryHeader = 88;

    /// <summary>By these the system knows a program, one for each kind of processor.</summary>
    public static byte[][] SignatureHashes(byte[] file)
    {
        if (BinaryPrimitives.ReadUInt32BigEndian(file) != ManyProcessors)
            return [SignatureHash(file)];
        var hashes = new byte[BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(4))][];
        for (var i = 0; i < hashes.Length; i++)
        {
            // The table begins after 8 bytes and has 20 for each processor, so the second entry
            // lies at 28. Its start and length are at 8 and 12 within the entry.
            var part = file.AsSpan(8 + i * 20);
            var (start, length) = (BinaryPrimitives.ReadInt32BigEndian(part[8..]),
                BinaryPrimitives.ReadInt32BigEndian(part[12..]));
            hashes[i] = SignatureHash(file.AsSpan(start, length));
        }
        return hashes;
    }

    /// <summary>
    /// A file for many processors counts as signed without a look inside. It has to be sorted out
    /// first, because ReadCommands throws on it.
    /// </summary>
    public static bool IsSigned(byte[] file) =>
        BinaryPrimitives.ReadUInt32BigEndian(file) == ManyProcessors || ReadCommands(file).Signature != 0;

    /// <summary>
    /// With a new signature. That of an app's own program holds for the app's description and its list of files too.
    /// </summary>
    public static byte[] Sign(byte[] program, string identifier, byte[]? description = null, byte[]? files = null)
    {
        var (linkEdit, place, textSize) = ReadCommands(program);
        // Commands begin at 32, so 0 can't be a real place and serves as the mark for none.
        if (place == 0)
            (program, place) = MakeRoom(program);
        // The signature's data starts here, and what follows is dropped: an old signature is
        // replaced, not kept. After MakeRoom this is the whole padded length.
        var end = BinaryPrimitives.ReadInt32LittleEndian(program.AsSpan(place + 8));
        var name = Encoding.UTF8.GetBytes(identifier + '\0');
        byte[] requirements = Blob(Requirements, [0, 0, 0, 0]), certificates = Blob(Certificates, []);
        // The order matters: these hashes are counted backwards from the first page's hash, so the
        // description is number 1, the requirements 2 and the list of files 3.
        byte[][] beside = [HashOf(files), HashOf(requirements), HashOf(description)];

        const int index = 12 + 3 * 8;   // where each of the three parts lies
        // A program of 10,000 bytes has 3 pages; with a name of 6 bytes, its closing zero
        // included, the directory takes 88 + 6 + (3 + 3) * 32 = 286 bytes. The whole signature is
        // then 36 + 286 + 12 + 8 = 342.
        var directory = DirectoryHeader + name.Length + (beside.Length + PagesIn(end)) * HashSize;
        var size = index + directory + requirements.Length + certificates.Length;
        var signed = program.AsSpan(0, end).ToArray();
        Announce(signed, linkEdit, place, size);   // before its pages are hashed

        var output = new MemoryStream(end + size);
        output.Write(signed);
        Put(output, Signature, (uint)size, 3);
        // Pairs of a part's kind and its distance from the signature's start. The directory comes
        // first, where SignatureHash looks for it.
        Put(output, 0, index, RequirementsPlace, (uint)(index + directory));
        Put(output, CertificatesPlace, (uint)(index + directory + requirements.Length));
        PutDirectory(output, directory, signed, textSize, name, beside);
        output.Write(requirements);
        output.Write(certificates);
        return output.ToArray();
    }

    /// <summary>The program itself tells how long its signature is, and that its last segment reaches to the end of it.</summary>
    static void Announce(Span<byte> program, int linkEdit, int place, int size)
    {
        BinaryPrimitives.WriteInt32LittleEndian(program[(place + 12)..], size);
        var segment = program[linkEdit..];
        // The segment must end where the signature does. If it starts at 49,152 and the signed
        // file has 50,600 bytes, its length is 1,448, and its size in memory is rounded up to
        // 16,384.
        var length = program.Length + size - BinaryPrimitives.ReadInt64LittleEndian(segment[40..]);
        const int memoryPage = 0x4000;
        BinaryPrimitives.WriteInt64LittleEndian(segment[48..], length);
        BinaryPrimitives.WriteInt64LittleEndian(segment[32..], (length + memoryPage - 1) / memoryPage * memoryPage);
    }

    static void PutDirectory(Stream output, int size, ReadOnlySpan<byte> program, long textSize, byte[] name, byte[][] beside)
    {
        const uint version = 0x20400, withoutCertificate = 2, sha256 = 2, pageBits = 12, executable = 2;
        var isExecutable = BinaryPrimitives.ReadUInt32LittleEndian(program[12..]) == executable;
        // Points past the hashes of the things beside the program, at the first page's hash.
        var hashes = DirectoryHeader + name.Length + beside.Length * HashSize;
        Put(output, HashDirectory, (uint)size, version, withoutCertificate, (uint)hashes, DirectoryHeader);
        Put(output, (uint)beside.Length, (uint)PagesIn(program.Length), (uint)program.Length,
            HashSize << 24 | sha256 << 16 | pageBits);
        // Numbers of 64 bits go out as two halves, the high one first, hence the zero before the
        // text's size and the one before the last flag.
        Put(output, 0, 0, 0, 0, 0, 0, 0, 0, 0, (uint)textSize, 0, isExecutable ? 1u : 0);
        output.Write(name);
        foreach (var hash in beside)
            output.Write(hash);
        // The last page is hashed at its true length, without filling: 10,000 bytes give 4096,
        // 4096 and 1808. The number of rounds must agree with PagesIn, which sized the directory.
        for (var page = 0; page < program.Length; page += PageSize)
            output.Write(SHA256.HashData(program.Slice(page, Math.Min(PageSize, program.Length - page))));
    }

    static int PagesIn(int length) => (length + PageSize - 1) / PageSize;

    /// <summary>Adds the command that names a signature, in the gap that linkers leave behind the others.</summary>
    static (byte[] Program, int Place) MakeRoom(byte[] program)
    {
        var size = BinaryPrimitives.ReadInt32LittleEndian(program.AsSpan(20));
        var place = Header + size;
        // Anything but zeros here may already be the program's content, which the new command
        // would overwrite.
        if (program.AsSpan(place, SignatureCommandSize).ContainsAnyExcept((byte)0))
            throw new InvalidDataException("The program has no room for a signature");
        // Rounds up to a multiple of 16, where the signature will start: 1001 becomes 1008, and
        // 1008 stays. The added zeros are part of the program and are hashed with it.
        var longer = new byte[(program.Length + 15) & ~15];
        program.CopyTo(longer, 0);
        // The count of commands and their total size must grow together, or readers won't reach
        // the new one.
        BinaryPrimitives.WriteInt32LittleEndian(longer.AsSpan(16),
            BinaryPrimitives.ReadInt32LittleEndian(program.AsSpan(16)) + 1);
        BinaryPrimitives.WriteInt32LittleEndian(longer.AsSpan(20), size + SignatureCommandSize);
        BinaryPrimitives.WriteUInt32LittleEndian(longer.AsSpan(place), SignatureCommand);
        BinaryPrimitives.WriteInt32LittleEndian(longer.AsSpan(place + 4), SignatureCommandSize);
        // The length of the signature, 4 bytes further on, stays 0 until Announce fills it in.
        BinaryPrimitives.WriteInt32LittleEndian(longer.AsSpan(place + 8), longer.Length);
        return (longer, place);
    }

    /// <summary>What isn't there has a hash of zeros.</summary>
    static byte[] HashOf(byte[]? thing) => thing == null ? new byte[HashSize] : SHA256.HashData(thing);

    /// <summary>
    /// Needs a program that is signed already. The hash covers the directory alone, at the length
    /// it states at 4, and is cut to 20 bytes; as the directory holds the page hashes, it still
    /// changes with the program.
    /// </summary>
    static byte[] SignatureHash(ReadOnlySpan<byte> program)
    {
        var signature = program[BinaryPrimitives.ReadInt32LittleEndian(program[(ReadCommands(program).Signature + 8)..])..];
        // At 16 is the place of the index's first part, after 12 bytes of head and 4 for its kind.
        var directory = signature[BinaryPrimitives.ReadInt32BigEndian(signature[16..])..];
        return SHA256.HashData(directory[..BinaryPrimitives.ReadInt32BigEndian(directory[4..])])[..20];
    }

    /// <summary>
    /// Where the commands for the last segment and the signature lie (0: there is none), and how large the text is.
    /// </summary>
    static (int LinkEdit, int Signature, long TextSize) ReadCommands(ReadOnlySpan<byte> program)
    {
        if (BinaryPrimitives.ReadUInt32LittleEndian(program) != OneProcessor)
            throw new InvalidDataException("This is no program for macOS");
        var (linkEdit, signature, textSize) = (0, 0, 0L);
        var place = Header;
        for (var left = BinaryPrimitives.ReadInt32LittleEndian(program[16..]); left > 0; left--)
        {
            var command = program[place..];
            var kind = BinaryPrimitives.ReadUInt32LittleEndian(command);
            // A segment's name starts at 8. The zero after __TEXT keeps longer names that begin
            // alike from matching.
            if (kind == SignatureCommand)
                signature = place;
            else if (kind == SegmentCommand && command[8..].StartsWith("__LINKEDIT"u8))
                linkEdit = place;
            else if (kind == SegmentCommand && command[8..].StartsWith("__TEXT\0"u8))
                textSize = BinaryPrimitives.ReadInt64LittleEndian(command[48..]);
            // Commands differ in length, and each gives its own at 4.
            place += BinaryPrimitives.ReadInt32LittleEndian(command[4..]);
        }
        return (linkEdit, signature, textSize);
    }

    /// <summary>
    /// The stated size includes the 8 bytes of kind and size, so an empty blob says 8.
    /// </summary>
    static byte[] Blob(uint kind, byte[] content)
    {
        var blob = new MemoryStream();
        Put(blob, kind, (uint)(8 + content.Length));
        blob.Write(content);
        return blob.ToArray();
    }

    static void Put(Stream output, params ReadOnlySpan<uint> numbers)
    {
        Span<byte> bytes = stackalloc byte[4];
        foreach (var number in numbers)
        {
            BinaryPrimitives.WriteUInt32BigEndian(bytes, number);
            output.Write(bytes);
        }
    }
}
