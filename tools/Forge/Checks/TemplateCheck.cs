/*
 * Unfolds each template and looks up the label texts of its nodes in LocalzationCommon, telling of
 * those it does not have.
 */
using System.Xml.Linq;
using GameConfig;
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>Finds words in windows that nobody has translated.</summary>
internal static class TemplateCheck
{
    public static void Run(Inspection on, string content)
    {
        var texts = on.Content[nameof(Tables.LocalzationCommon)];
        var templates = TemplateForge.Open(content);
        foreach (var node in TemplateForge.PathsIn(content).SelectMany(path => templates.Unfold(path).DescendantsAndSelf()))
        {
            // Only a node with both a _LocalzationText and a label text that is not empty is
            // looked up; other labels may say anything.
            if (node.Element("_LocalzationText") is null || node.Element("_Label")?.Attribute("text") is not { Value.Length: > 0 } text)
                continue;
            if (!texts.Has(text.Value))
                on.Found.Add($"Templates/{TemplateText.PlaceOf(node)}: nobody has written the text \"{text.Value}\"; add it to Text/EN.json.");
        }
    }
}
