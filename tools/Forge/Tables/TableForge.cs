/*
 * Bakes each authored table into a file holding one JSON array with a record per line. Mistakes
 * are gathered first and thrown together, so no table is written while one remains.
 */
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Vexa.Forge;

/// <summary>Writes the full, strict table files that the game reads.</summary>
public static class TableForge
{
    public const string Folder = "Text/ConfigJson/GroupA";
    private static readonly JsonWriterOptions Readable = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static void Bake(string content, string output)
    {
        var authored = new AuthoredContent(content);
        if (authored.Mistakes.Count > 0)
            throw new ContentException(string.Join("\n", authored.Mistakes.Distinct()));
        foreach (var table in authored.Tables)
            BakedFile.Write(Path.Combine(output, Folder, $"{table.Name.ToLowerInvariant()}.txt"), Write(table.Rows));
    }

    private static string Write(IEnumerable<AuthoredRow> rows)
    {
        var text = new MemoryStream();
        using var json = new Utf8JsonWriter(text, Readable);
        var lines = rows.Select(row =>
        {
            // All rows share one buffer and writer. Without the reset, the writer would refuse a
            // second top-level value.
            text.SetLength(0);
            json.Reset();
            RowWriter.Write(json, row.Record);
            json.Flush();
            return Encoding.UTF8.GetString(text.GetBuffer(), 0, (int)text.Length);
        });
        return $"[{string.Join(",\n", lines)}]\n";
    }
}
