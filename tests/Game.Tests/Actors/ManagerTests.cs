/*
 * Checks four separate things: the level-up window, the greying of pictures, the points of a curve
 * and the trails that belong to animations. Only the first rests on the player's profile and the
 * windows; the others build their own nodes or points.
 */
using System.Numerics;
using CManager;
using CTools;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Engine.UI;
using Vexa.Game.Actors;
using Vexa.Game.Battle;
using Vexa.Game.Lobby;
using Vexa.Game.Player;
using Vexa.Game.Tests.Player;
using Vexa.Game.UI;

namespace Vexa.Game.Tests.Actors;

/// <summary>The small managers round the stage, and the shapes that its effects draw.</summary>
public sealed class ManagerTests : PlayerFixture
{
    [Fact]
    public void A_new_level_is_celebrated_once_and_paid_no_second_time()
    {
        UnlockSystemManager.Instance.InitManager();
        Profile.Exp.Add(10_000, ChangeReason.Normal);
        // Taken after the experience is added and before the first notice, so anything that the
        // window pays on opening or closing would change the sum.
        var before = Profile.GoldCoin.Value + Profile.Diamonds.Value;
        // The first notice brings the window up, and the second finds nothing new to celebrate.
        for (var i = 0; i < 2; i++)
        {
            NotifyManager.Instance.Notify(EventEnum.E.ACTION_NOTIF_EVENT);
            Play(1);
            Assert.Equal(i == 0, UIManager.Instance.GetWindow<LandscapeLevelUpView>() is not null);
            UIManager.Instance.CloseWindow<LandscapeLevelUpView>();
        }
        Assert.Equal(before, Profile.GoldCoin.Value + Profile.Diamonds.Value);
    }

    [Fact]
    public void A_grey_picture_gets_its_colours_back()
    {
        var image = new Node().Add<Image>();
        GrayManager.Instance.InitManager();
        GrayManager.Instance.SetGray(image, true);
        Assert.Same(Material.Grey, image.Material);
        GrayManager.Instance.SetGray(image, false);
        Assert.Null(image.Material);
    }

    [Fact]
    public void A_curve_ends_at_its_end()
    {
        var curve = BezierUtils.GetBeizerList(Vector2.Zero, new Vector2(2, 4), new Vector2(4, 0), 2);
        // Two steps give the points at one half and at the end; the start is left out. Halfway,
        // half of the middle point (2, 4) and a quarter of the end (4, 0) make (2, 2).
        Assert.Equal([new Vector2(2, 2), new Vector2(4, 0)], curve);
        Assert.Empty(BezierUtils.GetBeizerList(Vector2.Zero, Vector2.One, Vector2.One, 0));
    }

    [Fact]
    public void Trails_follow_the_animation()
    {
        var node = new Node();
        var (slash, stab) = (node.Add<Trail>(), node.Add<Trail>());
        var trails = node.Add<SkeletonTrailRendererExpand>();
        trails.allTrailList = [new() { animName = "attack1", trailObjList = [slash] }, new() { animName = "attack2", trailObjList = [stab] }];
        trails.ChangeAnim("attack2");
        Assert.Equal((false, true), (slash.On, stab.On));
        // No entry bears this name, so every trail goes off.
        trails.ChangeAnim("run");
        Assert.Equal((false, false), (slash.On, stab.On));
    }
}
