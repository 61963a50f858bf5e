/*
 * Gives scene code one place to reach the settings, while the values stay in the helper held by
 * SettingManager. OnLoad makes or takes that helper and hands it to the manager, and OnStarted
 * then loads through it. The other members forward to the manager, so argument checks and error
 * handling happen there. No setting is cached here.
 */
using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>The player's whole save as named values: this is where all code reads and writes it.</summary>
public sealed class SettingComponent : SceneSingleton<SettingComponent>
{
    /// <summary>
    /// While this holds a name, Helper.CreateHelper looks the class up by it and ignores
    /// m_CustomSettingHelper; the custom one counts only when the name is null or empty.
    /// </summary>
    [Setting] private string m_SettingHelperTypeName = "VexaAOT.DefaultSettingHelper";
    [Setting] private SettingHelperBase? m_CustomSettingHelper = null;

    public int Count => Manager.Count;

    private static SettingManager Manager => SettingManager.Instance;

    /// <summary>Asks the helper to load again; what is there stays.</summary>
    public void ReLoad()
    {
        // False is a normal answer: DefaultSettingHelper returns it on every call, so this is
        // logged as information and not as an error.
        if (!Manager.Load())
            Log.Info("没有在本地磁盘读取到数据，可能存储在了服务器.");
    }

    /// <summary>
    /// The manager's success flag is dropped here, as it is in RemoveSetting; code that needs it
    /// has to ask SettingManager.
    /// </summary>
    public void Save() => Manager.Save();
    public string[] GetAllSettingNames() => Manager.GetAllSettingNames();
    public void GetAllSettingNames(List<string> results) => Manager.GetAllSettingNames(results);
    public bool HasSetting(string settingName) => Manager.HasSetting(settingName);
    public void RemoveSetting(string settingName) => Manager.RemoveSetting(settingName);
    public void RemoveAllSettings() => Manager.RemoveAllSettings();
    public bool GetBool(string settingName) => Manager.GetBool(settingName);
    public bool GetBool(string settingName, bool defaultValue) => Manager.GetBool(settingName, defaultValue);
    public void SetBool(string settingName, bool value) => Manager.SetBool(settingName, value);
    public int GetInt(string settingName) => Manager.GetInt(settingName);
    public int GetInt(string settingName, int defaultValue) => Manager.GetInt(settingName, defaultValue);
    public void SetInt(string settingName, int value) => Manager.SetInt(settingName, value);
    public float GetFloat(string settingName) => Manager.GetFloat(settingName);
    public float GetFloat(string settingName, float defaultValue) => Manager.GetFloat(settingName, defaultValue);
    public void SetFloat(string settingName, float value) => Manager.SetFloat(settingName, value);
    public string? GetString(string settingName) => Manager.GetString(settingName);
    public string? GetString(string settingName, string? defaultValue) => Manager.GetString(settingName, defaultValue);
    public void SetString(string settingName, string? value) => Manager.SetString(settingName, value);
    public T? GetObject<T>(string settingName) => Manager.GetObject<T>(settingName);
    public object? GetObject(Type objectType, string settingName) => Manager.GetObject(objectType, settingName);
    public T? GetObject<T>(string settingName, T? defaultObj) => Manager.GetObject(settingName, defaultObj);
    public object? GetObject(Type objectType, string settingName, object? defaultObj) => Manager.GetObject(objectType, settingName, defaultObj);
    public void SetObject<T>(string settingName, T obj) => Manager.SetObject(settingName, obj);
    public void SetObject(string settingName, object? obj) => Manager.SetObject(settingName, obj);

    protected override void OnLoad()
    {
        var helper = Helper.CreateHelper(m_SettingHelperTypeName, m_CustomSettingHelper);
        // On failure the manager keeps the helper it already had, which may be a
        // PrefsSettingHelper found in the scene. If it has none, the later calls throw a
        // FrameworkException.
        if (!helper.Exists())
        {
            Log.Error("Can not create setting helper.");
            return;
        }
        // Puts the helper's node below this one, so it belongs to this part of the scene tree.
        helper.Node.SetParent(Node);
        Manager.SetSettingHelper(helper);
    }

    /// <summary>
    /// Needs the helper from OnLoad; with none in the manager, Load throws.
    /// </summary>
    protected override void OnStarted() => ReLoad();
}
