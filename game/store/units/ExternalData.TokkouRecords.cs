using static ResourceManager;

/// <summary>Bonus units: campaigns that make certain units worth more in certain stages.</summary>
public partial class ExternalData
{
    /// <summary>Corrections are stored in thousandths.</summary>
    public const float tokkouValueRate = 1000;

    [SurvivesReset] public List<SpecialAttackData> specialAttackDataList = [];
    /// <summary>The bonus units of the displayed stage.</summary>
    public List<TokkouInfoWithDate> tokkouCharaInStage = [];
    /// <summary>All bonus units with their stages.</summary>
    public List<TokkouCharaWithStage> tokkouStageInChara = [];
    /// <summary>The bonus units that the selected draw can give.</summary>
    public List<TokkouCharaWithStage> gashaTokkouCharas = [];
    private TokkouStageWithDate cacheIsExistTokkou;

    public void SetSpecialAttackData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadSetSpecialAttackDataList, campaigns => specialAttackDataList = campaigns, finished);

    public bool IsValidTokkouValue(float _correction) => _correction > 1;

    /// <summary>Applies a correction to a value. Corrections never reduce it.</summary>
    public void GetTokkouValue(uint _correction, uint _preValue, out uint value, out float rate)
    {
        (value, rate) = (_preValue, 1);
        if (_correction <= tokkouValueRate) return;
        rate = _correction / tokkouValueRate;
        value = (uint)MathF.Ceiling((float)((double)_correction * _preValue / tokkouValueRate));
    }

    /// <summary>A stage with bonus units. The id 0 stands for all stages of its kind.</summary>
    public class TokkouStageData(int id, int publicId, string stageName, int imageId)
    {
        public int id = id, publicId = publicId;
        public string stageName = stageName;
        public int imageId = imageId;

        public TokkouStageData() : this(0, 0, null, 0) { }

        public bool IsSelectAllStage() => id == 0;
    }

    /// <summary>A stage in which a certain unit is a bonus unit.</summary>
    public partial class TokkouStageInChara(
        DateTime endDate, TokkouParam param, GameConfig.StageCategory stageCategory, TokkouStageData tokkouStageData)
    {
        public DateTime endDate = endDate;
        public TokkouParam param = param;
        public GameConfig.StageCategory stageCategory = stageCategory;
        public TokkouStageData tokkouStageData = tokkouStageData;
    }

    /// <summary>A bonus unit with its bonuses from one campaign.</summary>
    public partial class TokkouInfoWithDate(
        Unit unit, TokkouParam param, DateTime endDate, TokkouStageData tokkouStageData, GameConfig.StageCategory stageCategory)
    {
        public Unit unit = unit;
        public TokkouParam param = param;
        public DateTime endDate = endDate;
        public TokkouStageData tokkouStageData = tokkouStageData;
        public GameConfig.StageCategory stageCategory = stageCategory;

        public TokkouInfoWithDate(
            Unit unit, SpecialAttackInputParam param, DateTime endDate, TokkouStageData stage, GameConfig.StageCategory category)
            : this(unit, new TokkouParam(param), endDate, stage, category) { }
    }

    /// <summary>A campaign and its end.</summary>
    public class TokkouStageWithDate(SpecialAttackData sad, DateTime endDate)
    {
        public SpecialAttackData sad = sad;
        public DateTime endDate = endDate;
    }

    /// <summary>The time that determines the bonuses in a league battle. The host sends it, so that both players have the same ones.</summary>
    public class TokkouStartTime(DateTime startTime)
    {
        public DateTime startTime = startTime;

        public TokkouStartTime() : this(default) { }
    }
}
