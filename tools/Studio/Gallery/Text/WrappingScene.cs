/*
 * Fills a grid of nine areas, with a text for each row and an alignment for each column, and
 * beside it a column of ever narrower boxes whose labels must shrink or wrap.
 */
using Vexa.Engine;
using Vexa.Engine.Text;

namespace Vexa.Studio;

/// <summary>Line breaks, alignment both ways, and texts that shrink until they fit.</summary>
internal sealed class WrappingScene : IGalleryScene
{
    private static readonly string[] Texts =
    [
        "Some cards form a <color=#FF9F38>combo</color>. Activate them all to wake its powerful effect, again and again.",
        "有些卡牌能和其他卡牌构成<color=#FF9F38>卡牌组合</color>，激活这些卡牌会同时激活“卡牌组合”的强大效果。",
        "بعض البطاقات تشكل <color=#FF9F38>مجموعة</color>. فعّلها كلها (5/5) لتوقظ تأثيرها القوي +20% مع Vexa.",
    ];

    public string Name => "wrapping";

    public void Build(Scene scene)
    {
        var page = new Page(scene);
        for (var column = 0; column < 3; column++)
        {
            for (var row = 0; row < 3; row++)
            {
                // The column number is cast to both enums, so their values 0 to 2 decide what is
                // shown, and only three pairs of alignments appear.
                var label = Page.Write(page.Area(24 + column * 352, 24 + row * 226, 336, 214), Texts[row], 24, (TextAlign)column);
                (label.Wraps, label.Place) = (true, (TextPlace)column);
            }
        }
        for (var i = 0; i < 6; i++)
        {
            // Goes from 336 down to 96, of which the margins leave 80.
            var width = 336 - i * 48;
            var label = Page.Write(page.Area(1080, 24 + i * 113, width, 101, Page.Amber), i % 2 == 0 ? "Upgrade now" : "立即升级装备", 40, TextAlign.Centre, 8);
            label.LeastSize = 20;
            // Only the two narrowest boxes, 144 and 96 wide, may break lines; the others have
            // shrinking alone, down to 20.
            label.Wraps = i > 3;
            Page.Outline(label, 3);
        }
    }
}
