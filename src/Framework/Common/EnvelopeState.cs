namespace Common;

/// <summary>What opening an envelope came to.</summary>
public enum EnvelopeState { Whole, TooShort, Forged }
