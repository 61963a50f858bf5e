/*
 * Holds the choices as a dictionary of strings, read whole from a JSON file by the constructor and
 * kept in memory from then on. Setting and deleting change only the dictionary and mark it as
 * changed; Save writes it out, and does nothing without that mark. Numbers are stored as
 * culture-independent text, so one file reads the same under any system language.
 */
using System.Globalization;
using System.Text.Json;

namespace Vexa.Engine;

/// <summary>The player's choices on this machine: texts and numbers by key, on disk at the end of the step.</summary>
public sealed class Preferences
{
    private readonly string path;
    private readonly Dictionary<string, string> values;
    private bool hasChanged;
    private bool hasFailed;

    /// <summary>Reads what was stored; a file that cannot be read is kept beside the new one.</summary>
    public Preferences(string path)
    {
        this.path = path;
        values = Load(path);
    }

    public string GetText(string key, string absent = "") => values.GetValueOrDefault(key) ?? absent;

    /// <summary>
    /// An absent key gives an empty text, which fails to parse just as a stored "1.5" does here, so
    /// both end in the fallback.
    /// </summary>
    public int GetInt(string key, int absent = 0) =>
        int.TryParse(GetText(key), CultureInfo.InvariantCulture, out var value) ? value : absent;

    public float GetFloat(string key, float absent = 0) =>
        float.TryParse(GetText(key), CultureInfo.InvariantCulture, out var value) ? value : absent;

    public void Set(string key, string value)
    {
        // Setting a value that is already there leaves the mark alone and so costs no write.
        if (values.TryGetValue(key, out var known) && known == value)
            return;
        values[key] = value;
        hasChanged = true;
    }

    public void Set(string key, int value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    public void Set(string key, float value) => Set(key, value.ToString("R", CultureInfo.InvariantCulture));

    public bool Has(string key) => values.ContainsKey(key);

    /// <summary>
    /// The |= keeps an earlier unsaved change marked when this key was not there.
    /// </summary>
    public void Delete(string key) => hasChanged |= values.Remove(key);

    public void DeleteAll()
    {
        hasChanged |= values.Count > 0;
        values.Clear();
    }

    /// <summary>Writes changes to disk. What cannot be written is tried again with every save, and logged once.</summary>
    public void Save()
    {
        if (!hasChanged)
            return;
        try
        {
            SafeFile.WriteText(path, JsonSerializer.Serialize(values));
            // Reached only after the write succeeded: a failure leaves hasChanged set for the next
            // try, and a success lets a later failure be logged again.
            hasChanged = hasFailed = false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            if (!hasFailed)
                EngineLog.Error($"The preferences could not be written: {error.Message}");
            hasFailed = true;
        }
    }

    private static Dictionary<string, string> Load(string path)
    {
        if (!File.Exists(path))
            return [];
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(path)) ?? [];
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException)
        {
            EngineLog.Error($"The preferences could not be read and start afresh: {error.Message}");
            // Moved before any Save can replace it; an older file kept aside is overwritten.
            KeepAside(path);
            return [];
        }
    }

    private static void KeepAside(string path)
    {
        try
        {
            File.Move(path, path + ".unreadable", overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            EngineLog.Error($"{path} could not be kept: {error.Message}");
        }
    }
}
