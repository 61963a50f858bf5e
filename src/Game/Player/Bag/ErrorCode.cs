namespace Vexa.Game.Player;

/// <summary>How a change of the equipment ended.</summary>
public enum ErrorCode
{
    Success = 0,
    Equipment_Get_Has_Same_UID = 10001,

    /// <summary>A piece to be used up is not there.</summary>
    Equipment_Consume_Has_Not_UID = 10002,
    Equipment_InfoDic_Has_Not_UID = 10003,

    /// <summary>Nothing is worn there.</summary>
    Equipment_TakeOff_Has_Not_Pos = 10004,
    Equipment_Wear_Has_Same_Pos = 10005,
    Equipment_Dirty_Has_Same_UID = 10006,

    /// <summary>The quality doesn't allow that level.</summary>
    Equipment_Upgrade_Beyond_Limit = 10007,

    /// <summary>Too few drawings.</summary>
    Equipment_Upgrade_Material_Limit = 10008,
    Equipment_Upgrade_GoldCoin_Limit = 10009,

    /// <summary>There is no level to take back.</summary>
    Equipment_Degraded_Level_Limit = 10010,

    /// <summary>Pieces of that quality can't be taken apart.</summary>
    Equipment_Disassemble_Quality_Limit = 10011,
    Equipment_Synthetic_Material_Limit = 10012,

    /// <summary>The hero can't handle that weapon.</summary>
    Job_Limit = 10013,
    DZ_Faild = 10014,
}
