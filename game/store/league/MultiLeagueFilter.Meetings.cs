/// <summary>Who was met lately isn't met again at once.</summary>
public partial class MultiLeagueFilter
{
    public static bool IsOpponentPlayerMatchingTime(ulong playerId)
    {
        int met = GetOpponentPlayerMatchingTime(playerId);
        return met == int.MaxValue || -met >= ExternalData.instance.playerParamInfo.league.leagueMatchingOpponentTime_Release;
    }

    /// <summary>Seconds from now to when he was met, and so below 0. The highest number for a stranger.</summary>
    public static int GetOpponentPlayerMatchingTime(ulong playerId) =>
        ExternalData.instance.matchingOpponentPlayerList.TryGetValue(playerId, out int met) ? met - TimeUtility.GetNowTime() : int.MaxValue;

    public static void SetCPUMatchingTime(ulong playerId) => ExternalData.instance.matchingOpponentPlayerList[playerId] = TimeUtility.GetNowTime();
}
