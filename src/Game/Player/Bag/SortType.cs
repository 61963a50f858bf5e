namespace Vexa.Game.Player;

/// <summary>What equipment can be sorted by; the best comes first.</summary>
public enum SortType
{
    /// <summary>S grade before the ordinary.</summary>
    EquipmetnS = 0,
    Quality = 1,
    Level = 2,
    BackPackType = 3,
    ID = 4,

    /// <summary>What can be forged now.</summary>
    Synthesisable = 5,
}
