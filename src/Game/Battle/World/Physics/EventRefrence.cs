namespace Vexa.Game.Battle;

/// <summary>A contact as one of the two layers sees it: its own body, the other one and that one's layer.</summary>
internal readonly record struct EventRefrence(int EntityA, int EntityB, int Layer)
{
    public override int GetHashCode() => (EntityA * 31 + EntityB) * 31 + Layer;
}
