namespace Vexa.Game.Battle;

/// <summary>A line of a dialogue, and where its two answers lead.</summary>
public sealed class ChatInfo
{
    [Setting] public int id { get; set; }

    /// <summary>What is said.</summary>
    [Setting] public string contrent { get; set; } = "";

    [Setting] public bool haveOk { get; set; }
    [Setting] public bool haveConcel { get; set; }
    [Setting] public string okString { get; set; } = "";
    [Setting] public string concelString { get; set; } = "";

    /// <summary>The lines that follow.</summary>
    [Setting] public int okGoId { get; set; }
    [Setting] public int concelGoId { get; set; }

    /// <summary>The answers that end it.</summary>
    [Setting] public bool okToFinish { get; set; }
    [Setting] public bool concelToFinish { get; set; }

    /// <summary>What the answers do.</summary>
    [Setting] public string okDoParams { get; set; } = "";
    [Setting] public string okDoParams2 { get; set; } = "";
    [Setting] public string cancelDoParams { get; set; } = "";
    [Setting] public string cancelDoParams2 { get; set; } = "";

    [Setting] public string headIcon { get; set; } = "";
    [Setting] public string npcName { get; set; } = "";

    /// <summary>Seconds after which it closes by itself; -1 leaves it open.</summary>
    [Setting] public float autoClose { get; set; } = -1;
}
