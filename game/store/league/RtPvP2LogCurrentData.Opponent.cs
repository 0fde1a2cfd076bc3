namespace Net;

public partial class RtPvP2LogCurrentData
{
    /// <summary>The opponent with the units of that battle. For computer players, the values that the log lacks are taken from the table.</summary>
    public RtPvP2PlayerInfoData getOpponentInfo
    {
        get
        {
            var opponent = ExternalData.GetConvertRtPvPPlayerInfo(opponent_info);
            if (ExternalData.IsCPUData(player_id))
                AddComputerValues(opponent.charas_list, ExternalData.instance.GetLeagueCPUData(player_id));
            return opponent;
        }
    }

    private static void AddComputerValues(List<CharaData> units, RTPvPChampCPUData player)
    {
        foreach (var (place, unit) in units.Index())
        {
            unit.exlimit_count = ExternalData.instance.GetExLimitCountFromLevel(unit);
            unit.plus_s = player.chara_hp[place];
            unit.plus_a = player.chara_atk[place];
            unit.plus_sp = player.chara_sp[place];
            unit.ability_count = player.ability_count[place];
        }
    }
}
