namespace Vexa.Game.Flow;

/// <summary>One state of a battle's course. It lives as long as the battle; only the current one is updated.</summary>
public interface IBattleProcedure
{
    /// <summary>The player still owes an answer: until then the fight stands, whatever the level wants.</summary>
    bool IsAsking => false;

    void OnInit() { }

    void OnEnter(GameProcedureDefine last);

    void OnLeave(GameProcedureDefine next) { }

    /// <summary>Each frame, with the battle seconds that it lasts.</summary>
    void OnUpdate(float dt) { }

    void OnDestroy() { }
}
