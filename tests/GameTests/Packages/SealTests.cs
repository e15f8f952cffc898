/*
 * Builds a tiny app folder, closes it with AppSeal and reads the signature back byte by byte.
 * SmallProgram writes just enough of a Mach-O file to be signed, and Add puts it and the other
 * files under Contents. The test then recomputes each hash from the files as they lie on disk
 * after sealing, so it has to read them after Close and not before.
 */
using System.Buffers.Binary;
using System.IO;
using System.Security.Cryptography;
using System.Text;
using SnowTown.Seal;

namespace GameTests.Packages;

public class SealTests
{
    /// <summary>
    /// End is 12188, which leaves the third page 100 bytes short and so covers the hashing of a
    /// partial page.
    /// </summary>
    const int End = 3 * Page - 100, Page = 4096;   // where a signature lies in the small program below

    [Fact]
    public void ASealHoldsForTheProgramItsDescriptionAndAllFiles()
    {
        var app = Directory.CreateTempSubdirectory("seal-");
        try
        {
            var (program, list) = (Add("MacOS/Snow", SmallProgram()), "_CodeSignature/CodeResources");
            var description = Add("Info.plist", """
                <plist><dict><key>CFBundleExecutable</key><string>Snow</string><key>CFBundleIdentifier</key><string>town.snow</string></dict></plist>
                """u8);
            var library = Add("MacOS/libice.dylib", SmallProgram(isSigned: false));
            Add("Resources/content/snow & ice.txt", "cold"u8);
            AppSeal.Close(app.FullName);

            var signed = File.ReadAllBytes(program);
            // The signature command starts at 104 + 72 = 176 and holds the signature's size 12
            // bytes in; End plus that size must be the whole file.
            Assert.Equal(signed.Length, End + Little(signed, 104 + 72 + 12));   // as the program itself says
            // The first index entry of the signature holds, 16 bytes in, the offset of the code
            // directory, counted from End.
            var directory = signed.AsSpan(End)[Big(signed, End + 16)..];
            var hashes = Big(directory, 16);
            // The pages start at 0, 4096 and 8192; the last is cut to 12188 - 8192 = 3996 bytes,
            // so the signature does not hash itself.
            for (var page = 0; page < 3; page++)
                Assert.Equal(SHA256.HashData(signed.AsSpan(page * Page, Math.Min(Page, End - page * Page))),
                    directory.Slice(hashes + page * 32, 32));
            // Hashes of things outside the program lie before the page hashes, counted backwards:
            // the description one place of 32 bytes back, the file list three.
            Assert.Equal(SHA256.HashData(File.ReadAllBytes(description)), directory.Slice(hashes - 32, 32));
            var files = File.ReadAllText(Path.Combine(app.FullName, "Contents", list));
            Assert.Equal(SHA256.HashData(Encoding.UTF8.GetBytes(files)), directory.Slice(hashes - 96, 32));
            Assert.Contains("Resources/content/snow &amp; ice.txt", files);
            Assert.Contains(Convert.ToBase64String(SHA256.HashData("cold"u8)), files);
            // The main program can't be listed, because its signature already contains the hash of
            // this list. The "<" ends the key, so only the exact name would match.
            Assert.DoesNotContain("MacOS/Snow<", files);
            // Nested code is listed by the hash of its own signature, so the library must have
            // been signed before the list was written.
            Assert.Contains($"cdhash H\"{Convert.ToHexStringLower(MachProgram.SignatureHashes(File.ReadAllBytes(library))[0])}\"", files);
        }
        finally
        {
            app.Delete(recursive: true);
        }

        string Add(string name, ReadOnlySpan<byte> content)
        {
            var path = Path.Combine(app.FullName, "Contents", name);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllBytes(path, content);
            return path;
        }
    }

    /// <summary>Nothing but a text, a last segment and perhaps an old signature.</summary>
    static byte[] SmallProgram(bool isSigned = true)
    {
        var program = new byte[End + 50];
        Put(0, 0xfeedfacf);
        Put(16, isSigned ? 3u : 2);
        // Sizes of the commands together: 72 + 72 = 144, and 16 more with a signature.
        Put(20, isSigned ? 160u : 144);
        Command(32, 0x19, 72, "__TEXT");
        Command(104, 0x19, 72, "__LINKEDIT");
        Put(104 + 40, Page);   // where it begins
        if (isSigned)
        {
            Command(104 + 72, 0x1d, 16, "");
            Put(104 + 72 + 8, End);
        }
        return program;

        void Put(int place, uint number) => BinaryPrimitives.WriteUInt32LittleEndian(program.AsSpan(place), number);

        void Command(int place, uint kind, uint size, string name)
        {
            Put(place, kind);
            Put(place + 4, size);
            Encoding.ASCII.GetBytes(name, program.AsSpan(place + 8));
        }
    }

    static int Little(ReadOnlySpan<byte> bytes, int place) => BinaryPrimitives.ReadInt32LittleEndian(bytes[place..]);
    static int Big(ReadOnlySpan<byte> bytes, int place) => BinaryPrimitives.ReadInt32BigEndian(bytes[place..]);
}
