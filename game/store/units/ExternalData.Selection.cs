using Net;
using static GameConfig;

/// <summary>The units and teams that the player is editing.</summary>
public partial class ExternalData
{
    public enum UnitListCategory { Non, Chara, Material }

    public enum EvolveTypeTransitIndex { Top, Confirm, Detail }

    private MixResultData mixResult;

    public bool selectCharaExpress;
    /// <summary>The unit that is being trained.</summary>
    public ulong selectBaseCharaNo;
    public uint selectDetailCharaId;
    public ulong selectDetailCharaNo;
    public TransitMode skillViewerMode;
    public Unit skillViewerUnitData;
    public bool isViewSSkillAfterEvo;
    /// <summary>The kind of battle for which a unit's details are shown.</summary>
    public BattleMode paramMode = BattleMode.Normal;
    public UnitListCategory unitListCategory = UnitListCategory.Chara;
    public EvolveType cacheEvolveType;
    public InfiniteScrollItemBase.SFState sortFilterState = new();

    /// <summary>The teams before the player changed them.</summary>
    public OrderedDictionary<string, CharaTeamMissionData> charaTeamMissionTemp;
    public OrderedDictionary<string, CharaTeamPvPData> charaTeamPvPTemp;
    public OrderedDictionary<string, CharaTeamLeagueData> charaTeamLeagueTemp;
    public List<TowerTeamData> charaTeamTowerTemp;
    public List<ulong> currentUseUnits = [];
    public int currentCost { get; set; }

    /// <summary>The unit that was trained last, before and after the training.</summary>
    public MixResultData mixResultData
    {
        get => mixResult ??= new();
        set => mixResult = value;
    }

    public void ResetMixResultData() => mixResult = new();
}

[Offered]
public partial class ExternalData
{
    public int totalCost { get; set; }
    public int usedCost { get; set; }
}
