namespace Vexa.Game.Battle.Screens;

/// <summary>The field is clear: a breath before what comes last.</summary>
public sealed partial class LandscapeInBattleClearView() : PassingTip(2);
