namespace Vexa.Framework;

/// <summary>What the start consists of; the bar gives each its share.</summary>
public enum LoadTaskType { Lanunch = 0, CheckVersion = 1, Download = 2, UnPack = 3, Complete = 4 }
