namespace Vexa.Engine;

/// <summary>Tells an author what is wrong in a template, one line a mistake, with file and line.</summary>
public sealed class TemplateException(IReadOnlyList<string> mistakes) : Exception(string.Join("\n", mistakes))
{
    public IReadOnlyList<string> Mistakes { get; } = mistakes;
}
