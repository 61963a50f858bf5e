namespace Vexa.Engine;

/// <summary>Marks what many objects share and nobody changes: copies of a node keep pointing to the same one.</summary>
public interface IAsset;
