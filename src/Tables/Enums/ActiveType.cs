namespace GameConfig.Enum;

public enum ActiveType
{
    LimitedCardDraw = 0,
}
