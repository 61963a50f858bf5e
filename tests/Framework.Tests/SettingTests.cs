/*
 * Tests named settings, which are kept as texts and converted when read. SettingComponent and
 * SettingManager are the entrances, and a helper behind them does the storing: the default one can
 * write itself to a stream, and the one based on preferences survives a restart but cannot list
 * its names. The tests compare stored texts with converted values, and make sure that a damaged
 * file or record neither changes other values nor gets lost.
 */
using System.Globalization;
using VexaAOT;

namespace Vexa.Framework.Tests;

public sealed class SettingTests : GameFixture
{
    private readonly SettingComponent settings;

    /// <summary>
    /// Assigned here and not at the field, because field initialisers run before the base
    /// constructor, when the fixture has not yet set up the game.
    /// </summary>
    public SettingTests() => settings = SettingComponent.Instance;

    private sealed class Progress
    {
        /// <summary>
        /// A public field, so stored objects have to include fields and not just properties.
        /// </summary>
        public int Chapter = 1;
    }

    [Fact]
    public void Values_are_texts_that_read_alike_in_every_culture()
    {
        var culture = CultureInfo.CurrentCulture;
        // German writes a decimal comma and Swedish may use another minus sign; the stored texts
        // must show neither.
        CultureInfo.CurrentCulture = new CultureInfo("de-DE");
        settings.SetFloat("volume", 0.5f);
        settings.SetBool("x", true);
        CultureInfo.CurrentCulture = new CultureInfo("sv-SE");
        settings.SetInt("debt", -5);
        Assert.Equal(("0.5", 0.5f, "-5", -5), (settings.GetString("volume"), settings.GetFloat("volume"), settings.GetString("debt"), settings.GetInt("debt")));
        CultureInfo.CurrentCulture = culture;
        // A bool is stored as "1" and can therefore be read as an int. A stored 1.5 read as an int
        // loses its fraction and gives 1, while text that is no number throws.
        Assert.Equal((1, "1"), (settings.GetInt("x"), settings.GetString("x")));
        settings.SetFloat("x", 1.5f);
        Assert.Equal(1, settings.GetInt("x"));
        settings.SetString("x", "abc");
        Assert.Throws<FormatException>(() => settings.GetInt("x"));
    }

    /// <summary>
    /// A given default is returned silently. Without one the type's own default comes back and a
    /// line is written for each of the four calls. An empty name or a null type is an error by the
    /// caller and throws.
    /// </summary>
    [Fact]
    public void What_is_missing_is_the_default_and_only_asking_without_one_is_worth_a_line()
    {
        Assert.Equal((7, true, 0.5f, "d"), (settings.GetInt("x", 7), settings.GetBool("x", true), settings.GetFloat("x", 0.5f), settings.GetString("x", "d")));
        Assert.Empty(Complaints);
        Assert.Equal((0, false, 0f, null), (settings.GetInt("x"), settings.GetBool("x"), settings.GetFloat("x"), settings.GetString("x")));
        Assert.Equal(4, Complaints.Count(line => line == "Setting 'x' is not exist."));
        Assert.Equal("Setting name is invalid.", Assert.Throws<FrameworkException>(() => settings.GetInt("")).Message);
        Assert.Equal("Object type is invalid.", Assert.Throws<FrameworkException>(() => settings.GetObject((Type)null!, "x")).Message);
    }

    [Fact]
    public void Names_come_in_the_order_of_their_signs()
    {
        foreach (var name in (string[])["b", "B", "_a"])
            settings.SetInt(name, 1);
        // The order goes by character code and not by language rules: B is 66, the underscore 95
        // and b 98.
        Assert.Equal(["B", "_a", "b"], settings.GetAllSettingNames());
        settings.RemoveSetting("b");
        settings.ReLoad();
        Assert.Equal(2, settings.Count);
    }

    [Fact]
    public void Settings_in_the_preferences_outlive_the_run_but_cannot_be_listed()
    {
        SettingManager.Instance.SetSettingHelper(Scene.Add("Prefs").Add<PrefsSettingHelper>());
        settings.SetBool("x", true);
        settings.SetObject("road", new Progress { Chapter = 9 });
        Assert.Equal((1, 0.5f, null), (settings.GetInt("x"), settings.GetFloat("y", 0.5f), settings.GetString("y")));
        Restart();
        // Restart discards the scene and the managers with it, so the helper has to be installed
        // again before the stored values can be read.
        SettingManager.Instance.SetSettingHelper(Scene.Add("Prefs").Add<PrefsSettingHelper>());
        Assert.Equal(9, SettingManager.Instance.GetObject<Progress>("road")!.Chapter);
        Assert.Empty(SettingManager.Instance.GetAllSettingNames());
        Assert.Equal("GetAllSettingNames is not supported.", Assert.Single(Complaints));
        SettingManager.Instance.RemoveAllSettings();
        Assert.False(SettingManager.Instance.HasSetting("x"));
    }

    [Fact]
    public void A_settings_file_comes_back_and_a_broken_one_changes_nothing()
    {
        var helper = Scene.Find<DefaultSettingHelper>()!;
        settings.SetInt("b", 7);
        settings.SetString("a", "");
        var file = new MemoryStream();
        helper.Serialize(file);
        var bytes = file.ToArray();
        // After the three header bytes comes the number of settings, 2, then name and value in
        // turn, each with its length in front. "a" has an empty value of length 0, and it comes
        // first although "b" was set before it.
        Assert.Equal([.. "TEG"u8, 2, 1, (byte)'a', 0, 1, (byte)'b', 1, (byte)'7'], bytes);
        settings.SetInt("b", 8);
        // One byte is missing at the end, so "a" can still be read in full. That "b" stays 8
        // afterwards shows that nothing is taken over until the whole stream has been read.
        Assert.Throws<EndOfStreamException>(() => helper.Deserialize(new MemoryStream(bytes[..^1])));
        Assert.Equal(
            "Header is invalid, need 'TEG', current 'TEX'.", Assert.Throws<FrameworkException>(() => helper.Deserialize(new MemoryStream([.. "TEX"u8]))).Message);
        Assert.Equal(8, settings.GetInt("b"));
        helper.Deserialize(new MemoryStream(bytes));
        Assert.Equal((2, 7), (settings.Count, settings.GetInt("b")));
    }

    [Fact]
    public void A_record_that_no_longer_parses_is_kept_before_the_default_takes_its_place()
    {
        var fresh = new Progress();
        settings.SetObject("ModuleData_Road", new Progress { Chapter = 9 });
        Assert.Equal(9, settings.GetObject("ModuleData_Road", fresh)!.Chapter);
        // The closing brace is missing, so the text cannot be parsed as the stored object.
        settings.SetString("ModuleData_Road", "{\"Chapter\":9");
        Assert.Same(fresh, settings.GetObject("ModuleData_Road", fresh));
        settings.SetObject("ModuleData_Road", fresh);
        // The raw text was saved to its own file when reading failed. Without that, the SetObject
        // above would have overwritten the player's only copy with the default.
        var kept = Assert.Single(Directory.GetFiles(DataFolder + "/Unreadable"));
        Assert.StartsWith("ModuleData_Road.", Path.GetFileName(kept));
        Assert.Equal("{\"Chapter\":9", File.ReadAllText(kept));
        Assert.StartsWith("--[[SettingManager]]-- GetObject Failed settingName : ModuleData_Road", Assert.Single(Complaints));
        Assert.Same(fresh, settings.GetObject("missing", fresh));
    }
}
