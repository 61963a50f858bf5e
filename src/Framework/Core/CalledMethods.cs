/*
 * Walks the IL bytes of a method from one instruction to the next and yields the target of each
 * instruction whose operand names a method. Of finds the operand's kind in operands, and SizeOf
 * tells how many bytes to skip to land on the next opcode.
 */
using System.Reflection;
using System.Reflection.Emit;

namespace Vexa.Framework;

/// <summary>Reads out of a method's code which others it calls.</summary>
internal static class CalledMethods
{
    private const int Prefix = 0xFE;

    /// <summary>
    /// Keys are unsigned, so that a two-byte opcode such as 0xFE01, negative as a short, matches
    /// the number that Of puts together.
    /// </summary>
    private static readonly Dictionary<int, OperandType> operands = typeof(OpCodes).GetFields(BindingFlags.Public | BindingFlags.Static)
        .Select(static field => (OpCode)field.GetValue(null)!).ToDictionary(static code => (int)(ushort)code.Value, static code => code.OperandType);

    /// <summary>All of them, with the types that they have there in place of generic parameters.</summary>
    public static IEnumerable<MethodBase> Of(MethodBase method)
    {
        if (method.GetMethodBody()?.GetILAsByteArray() is not { } code)
            yield break;
        var types = method.DeclaringType!.GetGenericArguments();
        var own = method.IsGenericMethod ? method.GetGenericArguments() : [];
        for (var at = 0; at < code.Length;)
        {
            var instruction = code[at] == Prefix ? Prefix << 8 | code[at + 1] : code[at];
            at += instruction > byte.MaxValue ? 2 : 1;
            var operand = operands[instruction];
            if (operand == OperandType.InlineMethod)
                yield return method.Module.ResolveMethod(BitConverter.ToInt32(code, at), types, own)!;
            at += SizeOf(operand, code.AsSpan(at));
        }
    }

    /// <summary>
    /// A switch holds a count and then four bytes for each target, so three targets take 16 bytes.
    /// </summary>
    private static int SizeOf(OperandType operand, ReadOnlySpan<byte> rest) => operand switch
    {
        OperandType.InlineNone => 0,
        OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
        OperandType.InlineVar => 2,
        OperandType.InlineI8 or OperandType.InlineR => 8,
        OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(rest),
        _ => 4,
    };
}
