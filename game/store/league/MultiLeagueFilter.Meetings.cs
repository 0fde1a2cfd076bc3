/// <summary>Prevents the player from meeting the same opponent again too soon.</summary>
public partial class MultiLeagueFilter
{
    public static bool IsOpponentPlayerMatchingTime(ulong playerId)
    {
        int met = GetOpponentPlayerMatchingTime(playerId);
        return met == int.MaxValue || -met >= ExternalData.instance.playerParamInfo.league.leagueMatchingOpponentTime_Release;
    }

    /// <summary>
    /// Returns when the opponent was last met, in seconds relative to now. The result is negative, or the highest number if they have never met.
    /// </summary>
    public static int GetOpponentPlayerMatchingTime(ulong playerId) =>
        ExternalData.instance.matchingOpponentPlayerList.TryGetValue(playerId, out int met) ? met - TimeUtility.GetNowTime() : int.MaxValue;

    public static void SetCPUMatchingTime(ulong playerId) => ExternalData.instance.matchingOpponentPlayerList[playerId] = TimeUtility.GetNowTime();
}
