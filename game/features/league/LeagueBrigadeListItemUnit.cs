using Net;

/// <summary>A place in a league team, with the unit's values in league battles.</summary>
public sealed class LeagueBrigadeListItemUnit : LocationListItemUnit
{
    public UILabel speedValue;
    public SceneObject violateSprite;

    protected override GameConfig.BattleMode mode => GameConfig.BattleMode.League;

    /// <summary>The season's rules may raise the values of some units.</summary>
    protected override void ShowValues(CharaData chara, SpecialAttackInputParam gains)
    {
        base.ShowValues(chara, gains);
        ed.GetStatusUpValueForSPRule(unit, (int)chara.luck, out int speed, out int attack);
        AttackValue.text = $"{unit.GetAtkWithPlusAndAbility(chara.chara_level, chara, gains: gains) + attack:#,0}";
        speedValue.text = $"{unit.GetAgiWithPlusAndAbility(chara.chara_level, chara, gains: gains) + speed:#,0}";
        ed.SetStatusUpLabel(AttackValue, attack > 0 || gains?.attackRate > ExternalData.tokkouValueRate);
        ed.SetStatusUpLabel(speedValue, speed > 0 || gains?.speedRate > ExternalData.tokkouValueRate);
    }

    protected override void ResetState()
    {
        base.ResetState();
        speedValue.text = "-";
        ed.SetStatusUpLabel(speedValue, false);
    }

    private bool isViolateSpecialRule => unit != null && ed.teamSpecialRuleList.Exists(rule => rule.IsViolateOnTeamBrigade(unit));

    public void StartViolateSprite() => violateSprite.SetActive(isViolateSpecialRule);

    public void EndViolateSprite() => violateSprite.SetActive(false);
}
