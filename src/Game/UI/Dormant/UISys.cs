/*
 * Creates the interface's controllers by reflection at start and has each register its events
 * once.
 */
namespace Vexa.Game.UI;

/// <summary>Holds one controller of each class. The game starts it when it has controllers.</summary>
public sealed class UISys : BaseLogicSys<UISys>
{
    private readonly Dictionary<Type, UIControllerBase> controllers = [];

    public static UIManager Mgr => UIManager.Instance;

    public override bool OnInit()
    {
        foreach (var type in typeof(UISys).Assembly.GetTypes())
        {
            // Only direct subclasses count, and each needs a parameterless constructor; a class
            // derived from another controller has to be added by hand.
            if (type is { IsAbstract: false } && type.BaseType == typeof(UIControllerBase))
                AddController((UIControllerBase)Activator.CreateInstance(type)!);
        }
        return true;
    }

    public void AddController<T>() where T : UIControllerBase, new() => AddController(new T());

    public void AddController(UIControllerBase controller)
    {
        // Registration follows a successful add, so a duplicate never listens to events.
        if (controllers.TryAdd(controller.GetType(), controller))
            controller.RegisterUIEvent();
        else
            Log.Error("repeat controller type: {0}", controller.GetType().Name);
    }
}
