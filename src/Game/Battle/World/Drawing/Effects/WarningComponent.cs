using Vexa.Engine.Drawing;

namespace Vexa.Game.Battle;

/// <summary>A marker that fills until the blow falls, in the colour of the side that it comes from.</summary>
public sealed class WarningComponent : Component
{
    [NotCopied] private Node? mOutLineObj;
    [NotCopied] private Vector2 mSrcScale;
    [NotCopied] private SpriteView[]? pictures;

    [Setting] public Colour FriendyColor { get; set; } = Colour.Parse("#46D9FF");

    [Setting] public Colour EnemyColor { get; set; } = Colour.Parse("#FF5A4F");

    /// <summary>It has colours of its own, and moves by the first clip of its animator instead of filling.</summary>
    [Setting] public bool UserTween { get; set; }

    /// <summary>Whether the blow falls on the hero.</summary>
    public bool IsEnemys { get; private set; }

    public bool IsRound { get; private set; }

    public void Set(WarningType type, CharacterCamp camp)
    {
        (IsEnemys, IsRound) = (camp != CharacterCamp.HERO, type is not (WarningType.RANGE_SQUARE or WarningType.DIRECTION or WarningType.FACE_DIR));
        if (UserTween)
        {
            Node.GetBelow<Animator>()?.Play();
            return;
        }
        mOutLineObj = Node.Find("OutLine") ?? Node.Find("Mark/OutLine");
        // Strips fill along their length, all others from their middle.
        mSrcScale = IsRound ? Vector2.Zero : Vector2.UnitY;
        var colour = camp == CharacterCamp.HERO ? FriendyColor : EnemyColor;
        foreach (var picture in pictures ??= [.. Node.GetAll<SpriteView>()])
            picture.Colour = colour with { A = picture.Colour.A };
        UpdateOutLine(0);
    }

    public void UpdateOutLine(float t)
    {
        if (mOutLineObj.Exists())
            mOutLineObj.Scale = Vector2.Lerp(mSrcScale, Vector2.One, Math.Clamp(t, 0, 1));
    }
}
