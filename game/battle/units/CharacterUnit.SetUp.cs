using Net;
using RTPvPChamp;

/// <summary>Makes a unit of what the player or the map brings. Its techniques are missing until it is built.</summary>
public partial class CharacterUnit
{
    public virtual void SetUnitData(CharaData data, ClientRuleData[] rules, bool isSupport)
    {
        _isSupport = isSupport;
        SetCharacter(data);
        DefaultAttackPreset();
    }

    /// <summary>Its abilities and its normal attack.</summary>
    protected void DefaultAttackPreset()
    {
        gm = GameManager.instance;
        _attackInfo.owner = this;
        _attackInfo.compute.SetOwner(this);
        _attackInfo.compute.SetScriptDetail("attack:x1");
        _attackInfo.circle = ExternalData.instance.GetCircleData(info.unit.circleNormalId).Clone();
    }

    /// <summary>Adds a technique; its place among them.</summary>
    protected int AddSkillParamInfo(Skill skill, UseAttackType type)
    {
        _skillsInfo.Add(new(this, skill, type));
        return _skillsInfo.Count - 1;
    }

    public void SetBattleGauge(GameManager.BuddyUnit buddy, UnitBattleGuage gauge, UnitBattleGuageFrame frame)
    {
        status.currentBuddy = buddy;
        (battleGauge, battleGaugeFrame) = (gauge, frame);
    }
}
