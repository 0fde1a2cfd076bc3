using Net;

public partial class ExternalData
{
    private const ulong LastComputerPlayer = 10000000000;

    /// <summary>Whether the player is a computer player. These have the lowest ids.</summary>
    public static bool IsCPUData(ulong playerId) => playerId <= LastComputerPlayer;

    /// <summary>
    /// Whether screens show a player as a computer player. With isCamouflage, this is true for all players until this one has left the academy.
    /// </summary>
    public bool IsCPUDataStatus(ulong playerId, bool isCamouflage) =>
        (isCamouflage ? !isCompleteLeagueTutorialBattle : isCpuPlayer(playerId, true)) || isS10CPUPlayer(playerId) || isCPULimitedPlayer(playerId);

    /// <summary>Returns a computer opponent of the player's region. An unknown one is replaced by an opponent with a single weak unit.</summary>
    public RTPvPChampCPUData GetLeagueCPUData(ulong playerId) => ComputerPlayers.Find(player => player.id == playerId) ?? NewComputerPlayer();

    private static RTPvPChampCPUData NewComputerPlayer() => new() { rank = 5, id = 4, chara_id = [10013, 0, 0, 0, 0, 0], chara_level = [1, 0, 0, 0, 0, 0] };

    /// <summary>Returns the number of limit breaks that a unit needs to reach its level.</summary>
    public ushort GetExLimitCountFromLevel(CharaUnitData chara)
    {
        var unit = GetUnit(chara.chara_id, GameConfig.BattleMode.Normal);
        var start = unit.GetMaxLevel(0);
        if (!unit.IsExLimitEnabled() || chara.chara_level <= start) return 0;
        var levelsOfBreak = Math.Max((unit.GetMaxLevel() - start) / unit.exLimitMax, 1);
        return (ushort)((chara.chara_level - start - 1) / levelsOfBreak + 1);
    }
}
