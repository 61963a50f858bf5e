namespace Vexa.Game.Battle.Services;

/// <summary>Lays out numbers of single glyphs and lets them fly up from the field.</summary>
public sealed class TextService : ServiceBase
{
    /// <summary>Glyphs 0 to 9 are the digits; the marks for thousands, millions and billions follow.</summary>
    private const int rankStartIndex = 9;
    private const int rankLen = 3;
    private const int rankDivisor = 1000;
    private const int rankValueMax = 9999;

    private const int FirstSlots = 4;
    private const float Rise = 0.5f;
    private const float SecondsToRise = 0.4f;

    private readonly Dictionary<(int Glyphs, float Value), TextInfo[]> cached = [];

    private static GameBattleManager Battle => GameBattleManager.Instance;

    /// <summary>The glyphs of a number from its right end, centred; nothing for zero and below.</summary>
    public TextInfo[] Calculate(float value, int index)
    {
        if (cached.TryGetValue((index, value), out var known))
            return known;
        var (rank, shown) = (rankStartIndex, value);
        for (; rank < rankStartIndex + rankLen && shown > rankValueMax; rank++)
            shown = MathF.Floor(shown / rankDivisor);

        var (glyphs, width) = (new List<TextInfo>(), 0f);
        if (rank > rankStartIndex)
            CalSpriteTextPos(glyphs, index, rank, ref width);
        for (var left = MathF.Floor(shown); left > 0; left = MathF.Floor(left / 10))
            CalSpriteTextPos(glyphs, index, (int)(left % 10), ref width);
        return cached[(index, value)] = [.. glyphs.Select(glyph => glyph with { posX = glyph.posX - width / 2 })];
    }

    /// <summary>Shows a number that rises from a place.</summary>
    public void CalAddMoveText(float value, Vector2 position, int index)
    {
        var glyphs = Calculate(value, index);
        var (entity, parts) = (Battle.theEcsWorld.NewEntity(), Battle.EcsCache);
        parts.TransformCache.Add(entity).position = position;
        ref var text = ref parts.TextCache.Add(entity);
        if (text.children is not { } children || children.Length < glyphs.Length)
            text.children = children = new int[Math.Max(FirstSlots, glyphs.Length)];
        (text.life, text.count) = (0, glyphs.Length);
        for (var i = 0; i < glyphs.Length; i++)
        {
            children[i] = Battle.CreateInstanceSprite(new Vector2(glyphs[i].posX, 0), index, glyphs[i].num);
            Battle.SetParent(entity, children[i], syncTransform: true);
        }
        ref var move = ref parts.MoveToCache.Add(entity);
        (move.from, move.to, move.duration) = (position, position + new Vector2(0, Rise), SecondsToRise);
    }

    public override void OnDestroy() => cached.Clear();

    private static void CalSpriteTextPos(List<TextInfo> glyphs, int index, int glyph, ref float width)
    {
        var size = GetSpriteTextSizeX(index, glyph);
        glyphs.Add(new TextInfo(glyph, width - size / 2));
        width -= size;
    }

    private static float GetSpriteTextSizeX(int index, int glyph) =>
        SpriteFrameManager.Instance.GetFrameConent(index).GetSpriteUVInfo(glyph, 0)?.size.X ?? 0;

    /// <summary>A glyph, and its middle from the middle of the text.</summary>
    public readonly record struct TextInfo(int num, float posX);
}
