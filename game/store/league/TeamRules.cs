using static RTPvPChampSpecialRuleAsset;

namespace RTPvPChamp;

/// <summary>A rule for league teams. This base class allows all teams.</summary>
public partial class TeamRuleController
{
    public string lngId = "", name = "";
    public List<int> attrList = [];
    /// <summary>The number of units that the team has of each character.</summary>
    public OrderedDictionary<uint, uint> sameIdList = new();

    protected static IEnumerable<Unit> Team => ExternalData.instance.currentLeagueTeamCharaDatas.Where(chara => chara is { chara_id: not 0 })
        .Select(chara => ExternalData.instance.GetUnit(chara.chara_id, GameConfig.BattleMode.Normal));

    /// <summary>Whether the current team breaks the rule.</summary>
    public virtual bool IsViolate() => false;

    /// <summary>Whether a unit of the displayed team breaks the rule.</summary>
    public virtual bool IsViolateOnTeamBrigade(Unit unit) => false;

    /// <summary>Called before the units of a team are checked one by one.</summary>
    public virtual void CacheJudgeData() { }
}

/// <summary>Allows only units with certain attributes.</summary>
public class AttributeRegulation : TeamRuleController
{
    public AttributeRegulation(string attr, string lngId)
    {
        attrList = attr.Split(',').Select(static text => int.TryParse(text, out int number) ? number : 0).ToList();
        this.lngId = lngId;
        name = ExternalData.instance.GetLanguageData(lngId);
    }

    public override StateType stateType => StateType.Attr;

    public override bool IsViolate() => Team.Any(IsViolateOnTeamBrigade);

    public override bool IsViolateOnTeamBrigade(Unit unit) => unit != null && !attrList.Contains(unit.attr);
}

/// <summary>Allows each character only once, even if its units differ.</summary>
public class Name2Reguration : TeamRuleController
{
    public Name2Reguration(string lngId)
    {
        this.lngId = lngId;
        name = ExternalData.instance.GetLanguageData(lngId);
    }

    public override StateType stateType => StateType.Name2;

    public override bool IsViolate() => Team.GroupBy(unit => unit.sameId).Any(same => same.Count() > 1);

    public override bool IsViolateOnTeamBrigade(Unit unit) => unit != null && sameIdList.GetValueOrDefault((uint)unit.sameId) > 1;

    public override void CacheJudgeData() =>
        sameIdList = ResourceManager.Index(Team.GroupBy(unit => (uint)unit.sameId), same => same.Key, same => (uint)same.Count());
}

[Offered]
public partial class TeamRuleController
{
    public virtual StateType stateType => StateType.None;

    /// <summary>Whether a unit can't be selected, as one of several or alone.</summary>
    public virtual bool IsViolateOnSelectMultiUnit(Unit unit, Net.CharaData chara) => false;

    public virtual bool IsViolateOnSelectOneUnit(Unit unit) => false;
}
