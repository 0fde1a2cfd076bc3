using RTPvPChamp;
using SeasonType = RTPvPChampSeasonData.SeasonType;

/// <summary>Applies the special rules of a season to teams and units, and disables what is closed for maintenance.</summary>
public partial class ExternalData
{
    public List<TeamRuleController> teamSpecialRuleList = [];

    /// <summary>Returns null if there are no ids.</summary>
    public ClientRuleData[] GetLeagueSpecialRuleData(List<uint> ids) =>
        ids == null ? null : specialRuleDatas?.Where(data => ids.Contains(data.rule.ruleId)).ToArray();

    public string GetLinkSpecialRuleString()
    {
        var rules = selectedSeasonType is SeasonType.Prelim or SeasonType.Final ? GetCurrentSpecialRuleStrings() : [];
        return rules.Count > 0 ? LinkSpecialRuleString(rules) : GetLanguageData("common_name_604");
    }

    /// <summary>Loads the rules of the selected season. Rules about types are left out, since they only count in battle.</summary>
    public void SetCurrentSpecialRules()
    {
        teamSpecialRuleList = [];
        foreach (var data in GetLeagueSpecialRuleData(GetCurrentSpecialRuleIds()) ?? [])
        {
            var rule = data.rule;
            if (rule.state == (uint)RTPvPChampSpecialRuleAsset.StateType.Attr) teamSpecialRuleList.Add(new AttributeRegulation(rule.stateValue, rule.langID));
            if (rule.state == (uint)RTPvPChampSpecialRuleAsset.StateType.Name2) teamSpecialRuleList.Add(new Name2Reguration(rule.langID));
        }
    }

    public bool IsViolateSpecialRules() => teamSpecialRuleList.Exists(rule => rule.IsViolate());

    /// <summary>Returns what the rules add to a unit with this luck.</summary>
    public void GetStatusUpValueForSPRule(Unit unit, int luck, out int speed, out int attackRise)
    {
        var rules = new BattleRuleController();
        rules.Set(unit, luck, GetLeagueSpecialRuleData(GetCurrentSpecialRuleIds()));
        (attackRise, speed) = (rules.GetAtkRise(), rules.GetSpeed());
    }

    /// <summary>Highlights a value that the rules have raised.</summary>
    public void SetStatusUpLabel(UILabel label, bool isRaised)
    {
        label.usesGradient = isRaised;
        label.gradientTop = isRaised ? new(1, 83 / 255f, 83 / 255f) : Color.white;
        label.gradientBottom = isRaised ? new(1, 241 / 255f, 114 / 255f) : Color.white;
    }

    // ---- maintenance --------------------------------------------------------------------------------------------

    public bool IsLeagueMaintenanceOnlyUseTeam() => mainteFunctionStatusCodeList.Contains(StatusCode.ServiceUnavailableRtpvp2Portion);

    public bool IsOnLeagueMaintenancePage() => (TransitMode)transitParamTo is TransitMode.League_Top or TransitMode.League_TopNotAchieved
        or TransitMode.League_TopNotAchievedDescription or TransitMode.League_TopAchievementBeginner or TransitMode.League_TopLocked
        or TransitMode.League_TopUnlock;

    /// <summary>Disables all buttons in the closed areas.</summary>
    public void MaintenanceFunc(SceneObject[] closed) => SetOpen(closed, false);

    public void NotMaintenanceFunc(SceneObject[] open) => SetOpen(open, true);

    private static void SetOpen(SceneObject[] roots, bool isOpen)
    {
        foreach (var button in (roots ?? []).SelectMany(static root => root.GetAllBelow<UIButton>(true))) button.isEnabled = isOpen;
    }
}

[Offered]
public partial class ExternalData
{
    public bool IsLeagueMaintenanceAll() => mainteFunctionStatusCodeList.Contains(StatusCode.ServiceUnavailableRtpvp2);
    public bool IsLeagueMaintenance() => IsLeagueMaintenanceOnlyUseTeam() || IsLeagueMaintenanceAll();
}
