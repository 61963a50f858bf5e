namespace Vexa.Game.Lobby;

/// <summary>The lessons that a player has behind him.</summary>
public sealed class GuideData : IModuleData
{
    public List<int> CompletetGuideIdList { get; set; } = [];
}
