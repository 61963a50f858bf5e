namespace GameConfig.Enum;

/// <summary>Kinds of event.</summary>
public enum ActiveType
{
    LimitedCardDraw = 0,
}
