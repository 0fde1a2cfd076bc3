/// <summary>Who was met lately isn't met again at once.</summary>
public partial class MultiLeagueFilter
{
    public static bool IsOpponentPlayerMatchingTime(ulong playerId) =>
        !ExternalData.instance.matchingOpponentPlayerList.TryGetValue(playerId, out int met) ||
        TimeUtility.GetNowTime() - met >= ExternalData.instance.playerParamInfo.league.leagueMatchingOpponentTime_Release;

    public static void SetCPUMatchingTime(ulong playerId) => ExternalData.instance.matchingOpponentPlayerList[playerId] = TimeUtility.GetNowTime();
}
