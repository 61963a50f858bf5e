namespace Vexa.Game.Lobby;

/// <summary>Turns curves that a designer draws into rows of numbers, and works out what monsters need against them.</summary>
public sealed class NumberCal : Component
{
    /// <summary>What players have.</summary>
    private const int Player = 1;

    /// <summary>What monsters have, and what is left when both have met.</summary>
    private const int Monster = 2, Rest = 3;

    [Setting] public List<NumberCalData> playerAttr { get; private set; } = [];
    [Setting] public List<NumberCalData> monsterAttr { get; private set; } = [];

    [field: NotCopied]
    public NumberCalData? finishData { get; private set; }

    /// <summary>Takes the samples of one curve.</summary>
    public static void GenerateArray(NumberCalData data)
    {
        if (data.step < 1)
        {
            EngineLog.Warning("Divisions must be greater than zero.");
            return;
        }
        var values = new float[data.step];
        for (var i = 0; i < values.Length; i++)
        {
            var part = values.Length > 1 ? i / (values.Length - 1f) : 0;
            values[i] = float.Lerp(data.minValue, data.maxValue, Math.Clamp(data.curve.At(part), 0, 1));
        }
        data.generatedFloatArray = data.isIntType ? [] : values;
        data.generatedIntArray = data.isIntType ? [.. values.Select(static value => (int)MathF.Round(value))] : [];
    }

    /// <summary>Takes all samples, and from them the curve that monsters have to follow.</summary>
    public void GenerateAllArrays()
    {
        playerAttr.ForEach(GenerateArray);
        monsterAttr.ForEach(GenerateArray);
        if (GetAttrByData(playerAttr, Player) is not { } players || GetAttrByData(monsterAttr, Monster) is not { } monsters
            || GetAttrByData(monsterAttr, Rest) is not { } rest)
            return;
        float[] result = [.. players.generatedFloatArray.Zip(monsters.generatedFloatArray, rest.generatedFloatArray)
            .Select(static values => values.Third - (values.First - values.Second))];
        if (result.Length == 0)
            return;
        finishData = new NumberCalData
        {
            curve = new Curve([.. result.Select((value, i) => new CurveKey(i, value, SlopeAfter(i - 1), SlopeAfter(i)))]),
            minValue = result[0], maxValue = result[^1], step = result.Length,
        };

        float SlopeAfter(int i) => i < 0 || i == result.Length - 1 ? 0 : result[i + 1] - result[i];
    }

    /// <summary>The first curve of a kind.</summary>
    public static NumberCalData? GetAttrByData(List<NumberCalData> curves, int attrType) => curves.Find(curve => curve.attrType == attrType);
}

/// <summary>A curve between two values, and the numbers along it.</summary>
public sealed class NumberCalData
{
    [Setting] public string name { get; set; } = "";
    [Setting] public int attrType { get; set; } = 1;
    [Setting] public float minValue { get; set; }
    [Setting] public float maxValue { get; set; } = 1;

    /// <summary>How many numbers.</summary>
    [Setting] public int step { get; set; } = 10;

    [Setting] public bool isIntType { get; set; }
    [Setting] public Curve curve { get; set; } = Curve.Straight();

    public float[] generatedFloatArray { get; internal set; } = [];
    public int[] generatedIntArray { get; internal set; } = [];
}
