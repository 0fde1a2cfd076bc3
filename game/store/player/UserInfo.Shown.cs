public partial class UserInfo
{
    public bool isBeginnerAchievement, isBeginnerPanelMission, isSawCanChallengeLeagueDialog, isApplicationReview;
    public List<int> playDescriptionNo = [];
    [SurvivesReset] public List<int> playNewsNo = [];
    public List<PlayHelpNumbers> playHelpNo = [];
    public OrderedDictionary<string, int> playDescriptionCounterList = new(), playNewsCounterList = new();
    public OrderedDictionary<string, DateTime> playDescriptionDateList = new(), playEndTokkouNoticeList = new();
    public OrderedDictionary<string, DateTime> alertGemLimitedDate = new(), alertGashaTicketDate = new();
}

/// <summary>The help articles that the player has seen, by topic.</summary>
public class PlayHelpNumbers
{
    public int key;
    public List<int> value = [];

    public PlayHelpNumbers() { }

    public PlayHelpNumbers(int key, int value)
    {
        this.key = key;
        this.value = [value];
    }
}
