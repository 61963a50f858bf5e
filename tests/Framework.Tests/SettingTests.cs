using System.Globalization;

namespace Vexa.Framework.Tests;

public sealed class SettingTests : GameFixture
{
    private readonly SettingComponent settings;

    public SettingTests() => settings = SettingComponent.Instance;

    private sealed class Progress
    {
        public int Chapter = 1;
    }

    [Fact]
    public void Values_are_texts_that_read_alike_in_every_culture()
    {
        var culture = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new CultureInfo("de-DE");
        settings.SetFloat("volume", 0.5f);
        settings.SetBool("x", true);
        CultureInfo.CurrentCulture = new CultureInfo("sv-SE");
        settings.SetInt("debt", -5);
        Assert.Equal(("0.5", 0.5f, "-5", -5), (settings.GetString("volume"), settings.GetFloat("volume"), settings.GetString("debt"), settings.GetInt("debt")));
        CultureInfo.CurrentCulture = culture;
        Assert.Equal((1, "1"), (settings.GetInt("x"), settings.GetString("x")));
        settings.SetString("x", "abc");
        Assert.Throws<FormatException>(() => settings.GetInt("x"));
    }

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
        Assert.Equal(["B", "_a", "b"], settings.GetAllSettingNames());
        settings.RemoveSetting("b");
        settings.ReLoad();
        Assert.Equal(2, settings.Count);
    }

    [Fact]
    public void A_record_that_no_longer_parses_is_kept_before_the_default_takes_its_place()
    {
        var fresh = new Progress();
        settings.SetObject("ModuleData_Road", new Progress { Chapter = 9 });
        Assert.Equal(9, settings.GetObject("ModuleData_Road", fresh)!.Chapter);
        settings.SetString("ModuleData_Road", "{\"Chapter\":9");
        Assert.Same(fresh, settings.GetObject("ModuleData_Road", fresh));
        settings.SetObject("ModuleData_Road", fresh);
        var kept = Assert.Single(Directory.GetFiles(DataFolder + "/Unreadable"));
        Assert.StartsWith("ModuleData_Road.", Path.GetFileName(kept));
        Assert.Equal("{\"Chapter\":9", File.ReadAllText(kept));
        Assert.StartsWith("--[[SettingManager]]-- GetObject Failed settingName : ModuleData_Road", Assert.Single(Complaints));
        Assert.Same(fresh, settings.GetObject("missing", fresh));
    }
}
