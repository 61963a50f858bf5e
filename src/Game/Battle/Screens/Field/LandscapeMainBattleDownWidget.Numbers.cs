using Vexa.Engine.UI;

namespace Vexa.Game.Battle.Screens;

public partial class LandscapeMainBattleDownWidget
{
    /// <summary>A number covers this much of the field for so long.</summary>
    private const float NumberWidth = 0.85f;
    private const float NumberHeight = 0.32f;
    private const double SecondsToRead = 0.35;

    /// <summary>Where a number goes when others are still being read.</summary>
    private static readonly Vector2[] besides = [Vector2.Zero, new(0.9f, 0.15f), new(-0.9f, 0.15f), new(0.1f, 0.5f), new(-0.8f, 0.6f), new(0.95f, 0.65f), new(0.3f, -0.35f)];

    private readonly (Vector2 Place, double Time)[] lastNumbers = new (Vector2, double)[12];
    private int newest;

    private void OnFlyText(string text, Vector2 place, string sample)
    {
        if (GameRun.Host.Drawing is { IsOn: true, Seen: var seen } && !seen.Contains(place))
            return;
        var now = Node.Clock.Now;
        place += new Vector2(0, TextHeight);
        if (FreePlace(place, now) is { } free)
            place = free;
        else if (sample != ResPathDefine.OwnLoss && sample != ResPathDefine.GetCureTextResPath())
            return;
        newest = (newest + 1) % lastNumbers.Length;
        lastNumbers[newest] = (place, now);
        m_rect_FlyWordParent.Find(sample)?.Get<NumberPopup>()?.Show(text, place);
    }

    /// <summary>None where so many are hit that nobody could read another number; only what happens to the hero himself shows then.</summary>
    private Vector2? FreePlace(Vector2 place, double now)
    {
        foreach (var aside in besides)
        {
            if (IsFree(place + aside, now))
                return place + aside;
        }
        return null;
    }

    private bool IsFree(Vector2 place, double now)
    {
        if (HidesHero(place))
            return false;
        foreach (var (taken, time) in lastNumbers)
        {
            var apart = Vector2.Abs(place - taken);
            if (time > 0 && now - time < SecondsToRead && apart.X < NumberWidth && apart.Y < NumberHeight)
                return false;
        }
        return true;
    }

    /// <summary>A number that rises past his face would keep him from being found in a crowd.</summary>
    private static bool HidesHero(Vector2 place)
    {
        var above = place - Services.HeroService.HeroPosition;
        return MathF.Abs(above.X) < NumberWidth && above.Y > -NumberHeight && above.Y < HeroHeight;
    }
}
