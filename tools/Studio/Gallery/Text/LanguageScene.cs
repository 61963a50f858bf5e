/*
 * Writes a table with a row for each entry of Languages: the sentence on the left, then its button
 * text twice, once outlined and once plain. Page supplies the sheet and the labels, and Build only
 * works out the places.
 */
using Vexa.Engine;
using Vexa.Engine.Text;

namespace Vexa.Studio;

/// <summary>The same words in every language of the game, as running text and on a button.</summary>
internal sealed class LanguageScene : IGalleryScene
{
    /// <summary>
    /// The last entry mixes scripts and writing directions in one line. Eleven rows reach down to
    /// 12 + 10 * 63.5 + 56 = 703 on the sheet, which matters when adding another.
    /// </summary>
    private static readonly (string Text, string Button)[] Languages =
    [
        ("Your hero reached level 12! Gather 2,500 gold.", "Start battle"),
        ("Ton héros a atteint le niveau 12 ! Où est l'or ?", "Combattre"),
        ("¡Tu héroe alcanzó el nivel 12! ¿Listo, campeón?", "Luchar"),
        ("Dein Held hat Stufe 12 erreicht! Größe zählt.", "Kämpfen"),
        ("Seu herói chegou ao nível 12! Missões à vista.", "Começar"),
        ("Pahlawanmu mencapai level 12! Kumpulkan emas.", "Mulai"),
        ("Твой герой достиг уровня 12! Собери ещё золото.", "В бой"),
        ("وصل بطلك إلى المستوى 12! اجمع 2,500 قطعة ذهبية.", "ابدأ المعركة"),
        ("你的英雄升到了12级！收集2,500枚金币，获得【魔卡】。", "开始战斗"),
        ("你的英雄升到了12級！收集2,500枚金幣，獲得【魔卡】。", "開始戰鬥"),
        ("混排 Mixed: Герой «Vexa» — بطل 传说Ⅲ阶 +5%", "Vexa 开始!"),
    ];

    public string Name => "languages";

    public void Build(Scene scene)
    {
        var page = new Page(scene);
        for (var i = 0; i < Languages.Length; i++)
        {
            var (text, button) = Languages[i];
            var y = 12 + i * 63.5f;
            // A long sentence may shrink from 28 to 20 to fit the 728 that the margins leave.
            Page.Write(page.Area(24, y, 760, 56), text, 28).LeastSize = 20;
            // The two buttons swap their backgrounds from row to row, so both styles are seen on
            // both colours.
            Page.Outline(Page.Write(page.Area(800, y, 300, 56, i % 2 == 0 ? Page.Amber : Page.Teal), button, 32, TextAlign.Centre, 4), 3);
            var plain = Page.Write(page.Area(1116, y, 300, 56, i % 2 == 0 ? Page.Teal : Page.Amber), button, 28, TextAlign.Centre, 4);
            plain.Colour = Page.Plum;
        }
    }
}
