/*
 * Checks how LocalizationMgr picks a language, formats numbers, looks up texts by their Chinese
 * form and affects the shape of shared characters. The constructor activates the tables before a
 * test touches the manager. Tests about the machine's language restart the host with it first and
 * activate the manager afterwards, while the others switch with ChangeLanguage.
 */
using GameConfig;
using Vexa.Engine;
using Vexa.Engine.Text;
using Vexa.Game.UI;

namespace Vexa.Game.Tests.UI;

/// <summary>Which language the game speaks, and what it says where a text is missing.</summary>
public sealed class LocalizationTests : UIFixture
{
    public LocalizationTests() => TableManager.Instance.Active();

    /// <summary>
    /// A stored name that is no known language, like Klingon, falls back to the machine's French,
    /// but a stored Unknown gives English. A machine language the game lacks, like Japanese, gives
    /// English too.
    /// </summary>
    [Theory]
    [InlineData("fr-FR", "", DeviceLanguage.French)]
    [InlineData("ja-JP", "", DeviceLanguage.English)]
    [InlineData("zh-CN", "", DeviceLanguage.ChineseSimplified)]
    [InlineData("zh-Hant-TW", "", DeviceLanguage.ChineseTraditional)]
    [InlineData("fr-FR", "German", DeviceLanguage.German)]
    [InlineData("fr-FR", "Klingon", DeviceLanguage.French)]
    [InlineData("fr-FR", "Unknown", DeviceLanguage.English)]
    [InlineData("fr-FR", "Chinese", DeviceLanguage.Chinese)]
    public void A_stored_choice_wins_over_the_machine(string machine, string stored, DeviceLanguage expected)
    {
        Restart(machine);
        // Stored after the restart but before Active, which has to find the choice when it settles
        // the language.
        if (stored.Length > 0)
            Host.Preferences.Set(LocalizationMgr.LANGUAGE_KEY, stored);
        LocalizationMgr.Instance.Active();
        // Exactly one entry of the list may equal the current language, so none or two matches
        // fail as well.
        Assert.Equal([expected], LocalizationMgr.Instance.LanguageArray.Where(LocalizationMgr.Instance.Equals));
    }

    [Theory]
    [InlineData("en", "38,767 0.5 26% $4.99")]
    [InlineData("de", "38.767 0,5 26 % 4,99 $")]
    [InlineData("fr", "38\u00A0767 0,5 26 % 4,99 $")]
    [InlineData("zh-CN", "38,767 0.5 26% $4.99")]
    public void Numbers_are_written_as_the_language_does(string machine, string expected)
    {
        Restart(machine);
        LocalizationMgr.Instance.Active();

        // Interpolation formats with the current culture, so this passes only if Active has set
        // it. The dollar sign stays in German and French, and only its place and the separators
        // change.
        Assert.Equal(expected, $"{38767:N0} {0.5:0.##} {0.26:0%} {4.99f:C}");
    }

    [Fact]
    public void Texts_are_found_by_their_chinese_form()
    {
        var texts = LocalizationMgr.Instance;
        texts.Active();
        texts.ChangeLanguage(DeviceLanguage.English);
        Assert.Equal("Common", texts.GetText("普通"));
        Assert.Equal("简体中文", texts.GetText("简体中文", DeviceLanguage.Chinese, TextSheet.UI));
        Assert.Equal("Deutsch", texts.GetText("简体中文", DeviceLanguage.German, TextSheet.UI));
        // A missing text comes back as its own key, and only the out value tells it from a real
        // hit.
        Assert.Equal("没有的", texts.GetText("没有的", out var isFound));
        Assert.False(isFound);
        Assert.Equal("", texts.GetText(null));
        Assert.Equal("3/2.5", texts.GetTextFormatFloatArgs("{0}/{1}", [3, 2.5f]));
        Assert.Throws<FormatException>(() => texts.GetTextFormatFloatArgs("{0}", []));

        var node = Host.Scene.Add(new Engine.UI.Panel("Text"));
        // The text is set first because LocalzationText translates what the label holds and is
        // gone by the time of the checks below.
        node.Add<Label>().Text = "普通";
        node.Add<LocalzationText>();
        Assert.Equal("Common", node.Get<Label>()!.Text);
        Assert.False(node.Get<LocalzationText>().Exists());
    }

    [Fact]
    public void Shared_characters_have_the_strokes_that_readers_know()
    {
        var simplified = GlyphOfBone(DeviceLanguage.ChineseSimplified);

        Assert.NotEqual(simplified, GlyphOfBone(DeviceLanguage.ChineseTraditional));
        Assert.Equal(simplified, GlyphOfBone(DeviceLanguage.English));
    }

    /// <summary>
    /// Lays out one character that the languages share and returns its glyph number. The language
    /// is changed before a new layout is made, so nothing laid out for the previous language is
    /// reused.
    /// </summary>
    private static ushort GlyphOfBone(DeviceLanguage language)
    {
        LocalizationMgr.Instance.ChangeLanguage(language);
        var layout = new TextLayout();
        layout.Set("骨", new TextStyle(Label.UsualSize), default);
        return layout.Glyphs[0].Id;
    }
}
