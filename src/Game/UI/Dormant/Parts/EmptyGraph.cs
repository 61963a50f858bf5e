using Vexa.Engine.UI;

namespace Vexa.Game.UI;

/// <summary>Shows nothing and catches pointers over its whole rectangle.</summary>
public sealed class EmptyGraph : Graphic;
