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
        if (string.IsNullOrEmpty(userInfo.hash)) return;
        userInfo.hash = "";
        userInfo.isMatchingHash = false;
        userInfo.Save();
    }

    public void DeleteAllLeagueResultData() => DeleteLeagueSaveData();
}
