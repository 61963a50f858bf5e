using System.Text;

namespace Vexa.Engine;

/// <summary>A file whose content is nobody's business but the reader's.</summary>
public sealed class TextAsset(string name, ReadOnlyMemory<byte> bytes) : IAsset
{
    public string Name { get; } = name;

    public ReadOnlyMemory<byte> Bytes { get; } = bytes;

    public string Text => Encoding.UTF8.GetString(Bytes.Span);

    public override string ToString() => Text;
}
