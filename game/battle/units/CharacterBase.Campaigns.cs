using static GameConfig;
using static SpecialAttackInputParam;

/// <summary>Some campaigns make their characters stronger in their stages.</summary>
public abstract partial class CharacterBase
{
    private void SetCampaignParameter()
    {
        if (this is not CharacterUnit unit || _isSupport || !IsCampaignStage(unit)) return;
        tokkouParam = GameManager.instance == null ? null : GameManager.instance.GetTokkouChara(chara_id);
        if (tokkouParam == null) return;
        info.unit = info.unit.Clone();
        RaiseValues(tokkouParam);
        ReplaceSkills(tokkouParam);
    }

    private static bool IsCampaignStage(CharacterUnit unit) => (StageCategory?)ExternalData.instance.userInfo.selectMissionData?.category switch
    {
        StageCategory.League or null => false,
        StageCategory.RTPvPChamp => unit.isDefender || (unit.isAttacker && !UIManager.instance.isStartMatchingCpu),
        <= StageCategory.SideStoryHard and >= StageCategory.Story => !unit.isEnemy,
        _ => false,
    };

    private void RaiseValues(SpecialAttackInputParam gains)
    {
        var more = Raise(info.baseHp, gains.hpRate) - info.baseHp;
        maxHp += more;
        hp += more;
        info.baseHp += more;
        info.power = Raise(info.power, gains.attackRate);
        info.spd = Raise(info.spd, gains.speedRate);
    }

    private void ReplaceSkills(SpecialAttackInputParam gains)
    {
        var (store, unit) = (ExternalData.instance, info.unit);
        if (gains.skillId != 0) info.skill = store.GetSkill((uint)gains.skillId);
        if (gains.sskillId != 0 && info.secret.id != 0) info.secret = store.GetSkill((uint)gains.sskillId);
        if (gains.getBattleLimitedId != 0 && info.limited.id != 0) info.limited = store.GetSkill((uint)gains.getBattleLimitedId);
        if (gains.fieldSkillID != 0) unit.fieldSkillId = (uint)gains.fieldSkillID;
        if (gains.buddySkillID != 0) unit.buddySkillId = (uint)gains.buddySkillID;
        for (var i = Math.Min(unit.connectSkills.Length, gains.connectSkillIds.Length) - 1; i >= 0; i--)
        {
            if (unit.connectSkills[i] != 0 && gains.connectSkillIds[i] != 0) unit.connectSkills[i] = (uint)gains.connectSkillIds[i];
        }
    }
}
