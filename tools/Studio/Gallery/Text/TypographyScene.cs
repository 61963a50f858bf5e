/*
 * Sets three columns of samples above three wide ones. Each loop changes its property by the row
 * number, so neighbours can be compared: the size in the first, the outline's width in the second,
 * colour, outline and shadow in the third.
 */
using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Engine.Text;

namespace Vexa.Studio;

/// <summary>Sizes, outlines, shadows and tags.</summary>
internal sealed class TypographyScene : IGalleryScene
{
    private static readonly float[] Sizes = [20, 22, 28, 36, 44, 64];

    public string Name => "typography";

    public void Build(Scene scene)
    {
        var page = new Page(scene);
        for (var i = 0; i < Sizes.Length; i++)
            Page.Write(page.Area(24, 24 + i * 92, 680, 84), $"{Sizes[i]} Reward 奖励 جائزة", Sizes[i]);
        // Widths go from 0 to 6 in steps of 1.5; the first row shows the text without an outline.
        for (var i = 0; i < 5; i++)
        {
            var label = Page.Write(page.Area(728, 24 + i * 92, 336, 84, Page.Amber), $"Outline {i * 1.5f}", 40, TextAlign.Centre);
            Page.Outline(label, i * 1.5f);
        }
        for (var i = 0; i < 5; i++)
        {
            var label = Page.Write(page.Area(1080, 24 + i * 92, 336, 84), "传说 Epic", 52, TextAlign.Centre);
            label.Colour = Colour.Parse(i % 2 == 0 ? "#FFE14D" : "#FF9F38");
            // The shadow drops by 2 more in each row, from 0 to 8. The last two rows have no
            // outline, which shows the shadow alone.
            Page.Outline(label, i < 3 ? 4 : 0);
            (label.Shadow, label.ShadowOffset) = (Page.Plum, new Vector2(0, -2 * i));
        }
        // After the inner colour closes, the outer one has to come back. Values stand with and
        // without quotes.
        Page.Write(page.Area(728, 484, 688, 84),
            "<size=56>32</size> hits! <color=#FF774F>Fire <color=\"#62FFEB\">ice</color> fire</color> (<color=#60FF4C>+5%</color>)", 28);
        // With markup off, the tags appear as plain characters.
        Page.Write(page.Area(24, 584, 680, 112), "<color=#FF774F>typed by a player</color>", 28).Markup = false;
        Page.Write(page.Area(728, 584, 688, 112), "★ ● → × ∞ ♥ ✓ • … ￥ € Ⅲ【魔卡】", 36);
    }
}
