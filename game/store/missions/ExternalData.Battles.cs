using Net;
using static GameConfig;

/// <summary>The battle that is prepared or played, and what it has brought.</summary>
public partial class ExternalData
{
    public BattleMode battleMode = BattleMode.Normal;
    /// <summary>The enemies of an interrupted battle, which come back with it.</summary>
    public uint[] interruptedEnemySets;
    public Bundle missionAssetBundle;
    public MissionStoryData missionStoryData = new();
    public MultiPlayerListData multi_player_list = new();

    public MissionResultData missionResultData = new();
    public SRoadResultData sroadResultData = new();
    public OrderedDictionary<uint, DroppedCompleteData> currentDroppedCompleteDatas = new();
    public List<DropCompleteEventData> currentDropLuckRewards = [], currentDropCompleteRewards = [];
    public LimitedTavolenDropData limitedTavolenDropDatas = new();
    /// <summary>Drops of limited gems that wait to be shown.</summary>
    public Queue<LimitedTavolenDropData> limitedTavolenDataQueue = new();
    public List<EventInfoData> battleSkipDropCompleteRewards = [];
}
