/*
 * Brings a method's instructions into a form that can be compared between builds. Read walks
 * through the bytes, SizeOf tells how far to step, and Named turns each token for a text, type or
 * member into its name, after which the token is blanked. CodeHash hashes both results and follows
 * the members to further code.
 */
using System.Buffers.Binary;
using System.Reflection;
using System.Reflection.Emit;
using System.Text.RegularExpressions;

namespace SnowTown.Art.Making;

/// <summary>The instructions of a method, and in their order the texts, types and members that they name.</summary>
sealed partial record CompiledMethod(byte[] Instructions, IReadOnlyList<(string Text, MemberInfo? Member)> Names)
{
    const byte LongCode = 0xFE;

    /// <summary>
    /// Two-byte codes have their prefix in the high byte of Value, such as 0xFE01, which is why
    /// Read takes them as big-endian.
    /// </summary>
    static readonly Dictionary<short, OpCode> Codes = typeof(OpCodes).GetFields(BindingFlags.Public | BindingFlags.Static)
        .Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => code.Value);

    public static CompiledMethod Read(MethodBase method)
    {
        // Abstract and other methods without a body give no instructions and no names.
        var instructions = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        var names = new List<(string, MemberInfo?)>();
        for (var at = 0; at < instructions.Length;)
        {
            var code = instructions[at] == LongCode
                ? Codes[BinaryPrimitives.ReadInt16BigEndian(instructions.AsSpan(at))]
                : Codes[instructions[at]];
            at += code.Size;
            // A view of the same array, so clearing it below changes the instructions that are
            // returned.
            var rest = instructions.AsSpan(at);
            if (Named(method, code.OperandType, rest) is { } name)
            {
                names.Add(name);
                rest[..sizeof(int)].Clear();   // its number changes with every other name in the program
            }
            at += SizeOf(code.OperandType, rest);
        }
        return new(instructions, names);
    }

    static (string, MemberInfo?)? Named(MethodBase method, OperandType operand, ReadOnlySpan<byte> at)
    {
        if (operand == OperandType.InlineString)
            return (method.Module.ResolveString(BinaryPrimitives.ReadInt32LittleEndian(at)), null);
        if (operand is not (OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineType
            or OperandType.InlineTok))
            return null;
        // A token may mention type parameters, which can only be resolved with the arguments at
        // hand. Constructors don't support GetGenericArguments, hence the question before it.
        var member = method.Module.ResolveMember(BinaryPrimitives.ReadInt32LittleEndian(at),
            method.DeclaringType?.GetGenericArguments(), method.IsGenericMethod ? method.GetGenericArguments() : null)!;
        return (NameOf(member), member);
    }

    /// <summary>
    /// For example, g__Half|9_1 becomes g__Half|_.
    /// </summary>
    public static string NameOf(MemberInfo member) => Numbers().Replace($"{member.DeclaringType} {member}", "");

    /// <summary>With which the compiler tells apart what has no name in the source. They change too easily.</summary>
    [GeneratedRegex(@"(?<=__[\w|]*)\d+")]
    private static partial Regex Numbers();

    /// <summary>
    /// Must be right for each kind, or Read would take operands for codes from there on. A switch
    /// holds a count and that many targets: three make 16 bytes.
    /// </summary>
    static int SizeOf(OperandType operand, ReadOnlySpan<byte> at) => operand switch
    {
        OperandType.InlineNone => 0,
        OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
        OperandType.InlineVar => 2,
        OperandType.InlineI8 or OperandType.InlineR => 8,
        OperandType.InlineSwitch => 4 + 4 * BinaryPrimitives.ReadInt32LittleEndian(at),
        _ => 4,
    };
}
