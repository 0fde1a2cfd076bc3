using Net;
using static GameConfig;

/// <summary>The battle that is being prepared or played, and its results.</summary>
public partial class ExternalData
{
    public BattleMode battleMode = BattleMode.Normal;
    /// <summary>The enemies of an interrupted battle, which are restored with it.</summary>
    public uint[] interruptedEnemySets;
    public Bundle missionAssetBundle;
    public MissionStoryData missionStoryData = new();
    public MultiPlayerListData multi_player_list = new();

    public MissionResultData missionResultData = new();
    public SRoadResultData sroadResultData = new();
    public OrderedDictionary<uint, DroppedCompleteData> currentDroppedCompleteDatas = new();
    public List<DropCompleteEventData> currentDropLuckRewards = [], currentDropCompleteRewards = [];
    public LimitedTavolenDropData limitedTavolenDropDatas = new();
    /// <summary>Drops of event tokens that are still to be shown.</summary>
    public Queue<LimitedTavolenDropData> limitedTavolenDataQueue = new();
    public List<EventInfoData> battleSkipDropCompleteRewards = [];
}
