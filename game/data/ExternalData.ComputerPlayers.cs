using Net;

public partial class ExternalData
{
    private const ulong LastComputerPlayer = 10000000000;

    /// <summary>Computer players have the lowest ids.</summary>
    public static bool IsCPUData(ulong playerId) => playerId <= LastComputerPlayer;

    /// <summary>The limit breaks that a unit must have had to reach its level.</summary>
    public ushort GetExLimitCountFromLevel(CharaUnitData chara)
    {
        var unit = GetUnit(chara.chara_id, GameConfig.BattleMode.Normal);
        var start = unit.GetMaxLevel(0);
        if (!unit.IsExLimitEnabled() || chara.chara_level <= start) return 0;
        var levelsOfBreak = Math.Max((unit.GetMaxLevel() - start) / unit.exLimitMax, 1);
        return (ushort)((chara.chara_level - start - 1) / levelsOfBreak + 1);
    }
}
