namespace Vexa.Game.Battle;

/// <summary>How often an attribute has to be worked out.</summary>
public enum AttrWork
{
    None,

    /// <summary>Only after a change in its set, which is all that its formulas read.</summary>
    OnChange,

    /// <summary>Every frame, since a function may read anything.</summary>
    Always,
}
