using System.Globalization;
using System.Text;

namespace SnowTown.Characters.Faces;

/// <summary>What may be a name: up to twelve letters of any language, and what stands between them.</summary>
public static class GirlsName
{
    public const int Longest = 12;

    /// <summary>
    /// What was typed, in capitals, without all that isn't a name. A blank may stand at its end while she goes on typing.
    /// </summary>
    public static string Clean(string typed)
    {
        var name = new StringBuilder();
        foreach (var letter in typed.Normalize().EnumerateRunes())
            if (Belongs(letter, name) && name.Length + letter.Utf16SequenceLength <= Longest)
                name.Append(letter);
        return name.ToString().ToUpperInvariant();
    }

    static bool Belongs(Rune letter, StringBuilder before) => Rune.GetUnicodeCategory(letter) switch
    {
        UnicodeCategory.UppercaseLetter or UnicodeCategory.LowercaseLetter or UnicodeCategory.TitlecaseLetter
            or UnicodeCategory.OtherLetter or UnicodeCategory.ModifierLetter or UnicodeCategory.DecimalDigitNumber => true,
        UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark => before.Length > 0,
        _ => letter.Value is ' ' or '-' or '\'' && before.Length > 0 && before[^1] != letter.Value,
    };
}
