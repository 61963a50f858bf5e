namespace Vexa.Framework;

/// <summary>Kinds of audio; each has its own channels and volume.</summary>
public enum AudioType { Sound = 0, Music = 1, Voice = 2, Max = 3 }
