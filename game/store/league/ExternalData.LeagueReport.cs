using static UserInfo;

/// <summary>The result of a league battle. It is stored on the device until it has been reported to the server.</summary>
public partial class ExternalData
{
    public OpponentPlayerData opponentPlayerData
    {
        get => userInfo.opponentPlayerData;
        set
        {
            userInfo.opponentPlayerData = value;
            userInfo.Save();
        }
    }

    public const string OwnMatch = "match";

    private static IDisposable ownMatch;

    /// <summary>
    /// Marks the league battle as played in this window. Returns false if another window on this device plays one, which is not to be reported as broken off.
    /// </summary>
    public static bool ClaimMatch() => (ownMatch ??= Folders.Claim(OwnMatch)) != null;

    public bool isLeagueResultData => opponentPlayerData.leagueResultType != 0;

    public void SetLeagueResultData(uint type, uint giveup, uint turn, uint combo)
    {
        var result = userInfo.opponentPlayerData;
        (result.leagueResultType, result.giveupType, result.turn, result.combo) = (type, giveup, turn, combo);
        userInfo.isMatchingHash |= isLeagueResultData;
        userInfo.Save();
    }

    public void DeleteLeagueResultData()
    {
        var result = userInfo.opponentPlayerData;
        (result.leagueResultType, result.giveupType, result.turn, result.combo) = (0, 0, 0, 0);
        DeleteLeagueSaveData();
    }

    /// <summary>Called when no result is due any more.</summary>
    public void DeleteLeagueSaveData()
    {
        ownMatch?.Dispose();
        ownMatch = null;
        if (string.IsNullOrEmpty(userInfo.hash)) return;
        userInfo.hash = "";
        userInfo.isMatchingHash = false;
        userInfo.Save();
    }

    public void DeleteAllLeagueResultData() => DeleteLeagueSaveData();
}
