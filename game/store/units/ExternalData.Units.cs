using Net;
using static GameConfig;
using static ResourceManager;

/// <summary>The master records of units, enemies and bosses.</summary>
public partial class ExternalData
{
    private const int AbilityUp = (int)CharaType.AbilityUp;

    /// <summary>Returned if a unit is unknown. Its id is 0.</summary>
    public static readonly Unit DummyUnit = new();

    /// <summary>All units that were loaded since the last download started: players' units, enemies, and the units of the first battle.</summary>
    [SurvivesReset] public OrderedDictionary<uint, Unit> units = new();
    /// <summary>The units that players can own, those that can fight in teams, and one for each entry of the album.</summary>
    [SurvivesReset] public OrderedDictionary<uint, Unit> gameUnits = new(), teamUnits = new(), albumUnits = new();
    [SurvivesReset] public List<uint> abilityUpUnits = [];
    /// <summary>The units of the first battle, which are removed after it.</summary>
    [SurvivesReset] public List<uint> inAppGameUnitIds = [];
    /// <summary>The changes to units in the league, sorted by id.</summary>
    [SurvivesReset] public OrderedDictionary<uint, UnitLeagueData> unitLeagueDataList = new();
    [SurvivesReset] public List<UnitTypeData> unitTypeDataList = [];
    [SurvivesReset] public OrderedDictionary<int, BossList> bosses = new();

    public void SetUnitList(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, table => new UnitTables(ReadUnits(table)), FileUnits, finished);

    public void SetEnemyUnitList(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, ReadIndex, enemies => AddUnits(enemies), finished);

    public void SetInAppGameUnitList(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, ReadIndex, loaded => inAppGameUnitIds = inAppGameUnitIds.Union(AddUnits(loaded)).ToList(), finished);

    public void SetUnitLeagueDataList(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadLeagueUnit, units => unitLeagueDataList = Index(units.OrderBy(unit => unit.id), unit => unit.id), finished);

    public void SetUnitTypeList(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadUnitTypeDataList, types => unitTypeDataList = types, finished);

    public void SetEvoAbilityTree(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadEvoAbilityTree, tree => rm.evoAbilityTree = tree, finished);

    public void SetBossList(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadBossList, list => bosses = Index(list, boss => boss.bossId), finished);

    public void SetTrimmingCardData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadCardTrimmingData, cards => rm.cardTrimmingDatas = cards, finished);

    public void SetUIEffectData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadEffects, effects => rm.nguiEffects[effects.type] = effects.list.ToDictionary(static effect => effect.name), finished);

    public void SetTtPData(DataAsset asset, Action<bool> finished = null) => Load(
        asset, LoadTtPDatas,
        effects => rm.ttpDatas = Index(effects.GroupBy(effect => effect.CardImageId), card => card.Key, card => card.ToList()), finished);

    public bool IsExistUnit(uint unitId) => units.ContainsKey(unitId);

    public UnitLeagueData GetUnitLeagueUnit(uint unitId) => unitLeagueDataList.GetValueOrDefault(unitId);

    /// <summary>Returns the unit with its values for a kind of battle. If it is unknown, returns <see cref="DummyUnit"/>.</summary>
    public Unit GetUnit(uint unitId, BattleMode mode)
    {
        if (!units.TryGetValue(unitId, out var unit)) return DummyUnit;
        return mode == BattleMode.League ? unit.GetLeagueUnit(GetUnitLeagueUnit(unitId)) : unit;
    }

    public Unit GetUnit(uint unitId, StageCategory category) => GetUnit(unitId, StageKind.Of(category).mode);

    /// <summary>Returns the icons of all known units.</summary>
    public IEnumerable<int> GetIconImageIds(CharaData[] charas) =>
        charas.Where(chara => chara != null && IsExistUnit(chara.chara_id)).Select(chara => units[chara.chara_id].iconImageId);

    public UnitTypeData GetUnitTypeDataList(uint typeId) => unitTypeDataList.Find(type => type.id == typeId);

    public uint[] GetUnitTypeIdList() => unitTypeDataList.Select(type => type.id).ToArray();

    public List<UnitTypeData> getUnitTypeList => unitTypeDataList.OrderBy(type => type.id).ToList();

    private static List<Unit> ReadUnits(DataAsset asset) =>
        LoadUnit(asset).Where(unit => unit.enabled).Select(unit => unit.CloneInitialize()).ToList();

    private static OrderedDictionary<uint, Unit> ReadIndex(DataAsset asset) => Index(ReadUnits(asset), unit => unit.id);

    /// <summary>Adds the units whose ids are still free, and returns these ids.</summary>
    private List<uint> AddUnits(OrderedDictionary<uint, Unit> loaded) =>
        loaded.Where(unit => units.TryAdd(unit.Key, unit.Value)).Select(unit => unit.Key).ToList();

    private void FileUnits(UnitTables tables)
    {
        AddUnits(tables.game);
        (gameUnits, teamUnits, albumUnits, abilityUpUnits) = (tables.game, tables.team, tables.album, tables.abilityUp);
    }

    /// <summary>The units in several indexes. They are created on the worker thread, since thousands of units take a while.</summary>
    private sealed class UnitTables
    {
        public readonly OrderedDictionary<uint, Unit> game, team, album;
        public readonly List<uint> abilityUp;

        public UnitTables(List<Unit> units)
        {
            var listed = units.Where(unit => unit.albumId != 0).ToList();
            game = Index(units, unit => unit.id);
            team = Index(listed.Where(unit => unit.type3 == 0), unit => unit.id);
            album = Index(listed.GroupBy(unit => unit.albumId), album => album.Key, album => album.MinBy(unit => unit.id));
            abilityUp = units.Where(unit => unit.type3 == AbilityUp).Select(unit => unit.id).ToList();
        }
    }
}
