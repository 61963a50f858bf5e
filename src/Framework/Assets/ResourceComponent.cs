/*
 * Creates the resource helper when the component loads and registers it with VexaResourcesLoader,
 * which until then logs an error and loads nothing.
 */
using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>Lets the launch scene say where resources come from.</summary>
public sealed class ResourceComponent : SceneSingleton<ResourceComponent>
{
    [Setting] public ResourceMode ResourceMode = ResourceMode.Package;
    [Setting] private string m_ResourceHelperTypeName = typeof(VexaAOT.DefaultResLoaderHelper).FullName!;
    [Setting] private ResLoaderHelperBase? m_CustomResourceHelper = null;

    protected override void OnLoad()
    {
        var helper = Helper.CreateHelper(m_ResourceHelperTypeName, m_CustomResourceHelper);
        // SetResourceHelper throws on a helper that does not exist, so leaving here turns that
        // into a logged error.
        if (!helper.Exists())
        {
            Log.Error("Can not create resource helper.");
            return;
        }
        VexaResourcesLoader.SetResourceHelper(helper);
        helper.Node.SetParent(Node);
    }
}
