namespace Vexa.Game.Battle.Services;

/// <summary>One of the battle's services. It lives as long as the battle, and what it saves is resumed with it.</summary>
public abstract class ServiceBase
{
    /// <summary>Nothing saved is known yet.</summary>
    public virtual void OnInit() { }

    /// <summary>Goes on from what it saved.</summary>
    public virtual void OnLoad(string text) { }

    /// <summary>A fresh battle begins.</summary>
    public virtual void OnNew() { }

    /// <summary>The world stands and the fight begins.</summary>
    public virtual void OnStart() { }

    /// <summary>Its state as a text; an empty one when there is nothing to save.</summary>
    public virtual string OnSave() => "";

    public virtual void OnDestroy() { }
}
