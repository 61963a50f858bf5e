/*
 * Passes a name straight to Material.Find and keeps no state, so starting and recovering do
 * nothing.
 */
using Vexa.Engine.Drawing;

namespace CManager;

/// <summary>Finds the engine's materials by name.</summary>
public sealed class ShaderManager : Singleton<ShaderManager>
{
    public override void InitManager() => RecoverManager();

    public override void RecoverManager() { }

    public Material? GetShader(string shaderName) => Material.Find(shaderName);
}
