namespace Vexa.Game.Lobby;

/// <summary>A single challenge's poster, as older pages hang it. The number is the challenge's row.</summary>
public abstract class PosterWidget(int challenge) : UIWindowWidget
{
    protected override void OnCreate()
    {
        base.OnCreate();
        var player = GameDataManager.Instance;
        PaintWith(
            () => WidgetOn<LandscapeDefenceChallengeWidget>(Node.Children[0]).OnEnter(TableManager.Instance.Config.TbActivityChallenge[challenge]),
            player.ChallengeModule, player.DaliyChallengeModule);
    }
}
