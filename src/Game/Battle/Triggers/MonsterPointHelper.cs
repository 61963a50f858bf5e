namespace Vexa.Game.Battle;

/// <summary>Where on a map monsters appear, wave by wave.</summary>
public sealed class MonsterPointHelper : Component
{
    [Setting] public List<WaveData> waves { get; set; } = [];

    /// <summary>The wave that is being edited.</summary>
    [Setting] public int currentWaveIndex { get; set; }

    /// <summary>Only one wave, drawn at random, brings the animals that are there from the start.</summary>
    [Setting] public bool neutralIsRandomOneCreate { get; set; }

    public WaveData CurrentWave
    {
        get
        {
            if (waves.Count == 0)
                waves.Add(new WaveData { waveName = "Wave 1" });
            return waves[currentWaveIndex];
        }
    }

    public void AddMonsterPoint(Vector2 position) => CurrentWave.monsterPoints.Add(new MonsterPoint
    {
        pointName = $"{CurrentWave.monsterPoints.Count + 1}", monsterName = "普通怪", position = position, // not shown
    });

    public void RemoveMonsterPoint(int index)
    {
        if (index >= 0 && index < CurrentWave.monsterPoints.Count)
            CurrentWave.monsterPoints.RemoveAt(index);
    }

    public void AddWave() => waves.Add(new WaveData { waveName = $"Wave {waves.Count + 1}" });

    public void RemoveWave(int index)
    {
        if (index < 0 || index >= waves.Count)
            return;
        waves.RemoveAt(index);
        currentWaveIndex = Math.Clamp(currentWaveIndex, 0, Math.Max(0, waves.Count - 1));
    }
}

/// <summary>The spawn points of one wave.</summary>
public sealed class WaveData
{
    [Setting] public string waveName { get; set; } = "";

    [Setting] public List<MonsterPoint> monsterPoints { get; set; } = [];
}

/// <summary>A place and who appears there.</summary>
public sealed class MonsterPoint
{
    [Setting] public string pointName { get; set; } = "";

    /// <summary>A name out of the map's monster groups; for an animal that is there from the start, its art.</summary>
    [Setting] public string monsterName { get; set; } = "";

    /// <summary>Looks to the other side.</summary>
    [Setting] public bool faceXforward { get; set; }

    [Setting] public Vector2 position { get; set; }

    [Setting] public float scale { get; set; } = 1;
}
