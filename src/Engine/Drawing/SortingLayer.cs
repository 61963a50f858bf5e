namespace Vexa.Engine.Drawing;

/// <summary>The coarsest order of what one camera shows.</summary>
public enum SortingLayer { Default, UITop }
