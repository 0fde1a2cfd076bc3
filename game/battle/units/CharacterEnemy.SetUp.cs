using AIPattern;
using Net;
using RTPvPChamp;

public partial class CharacterEnemy
{
    public override void SetUnitData(CharaData data, ClientRuleData[] rules, bool isSupport)
    {
        if (unitData != null) return;
        if (isArena)
        {
            (status.atkRate, status.defRate) = (Arena.arenaAtk * Percent, Arena.arenaDef * Percent);
            base.SetUnitData(data, rules, isSupport);
            return;
        }
        SetCharacter(data);
        DefaultAttackPreset();
        foreach (var id in aiSkillIds)
        {
            var known = ExternalData.instance.GetSkill(id);
            AddSkillParamInfo(known, UseAttackType.Skill);
            aiSkills.Add(known);
            aiSkillTexts.Add(ExternalData.instance.GetLanguageData(known.langNameID));
        }
        _order = GameUtility.OrderCreate(info.unit, aiSkills);
    }

    public override void SetAIList(AIPatternList list)
    {
        aiSkillIds.Clear();
        aiSkillIds.AddRange(list.FindSkillIds());
    }

    /// <summary>Applies the map's data about this enemy.</summary>
    public void WaveSetUp(WaveInfo entry)
    {
        (bossId, bossParts) = (entry.bossId, (BossBase.Parts)entry.bossParts);
        (defaultAI, rangeType) = ((AIType.Type)entry.aiType, (AIRange.Type)entry.rangeType);
        wave.info = entry.Clone();
    }

    public override void InterruptionSetUp()
    {
        base.InterruptionSetUp();
        WaveSetUp(wave.info);
        if (!isArena) aiController ??= info.pattern;
        ReadMind();
        UpdateTurnLabel();
        StartAddAction();
    }
}
