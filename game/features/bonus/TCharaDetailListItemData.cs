using static ExternalData;
using static GameConfig;

/// <summary>A gain of a bonus unit in a stage: a factor, or a skill that replaces its own.</summary>
public sealed record TCharaDetailListItemData(TokkouType tokkouType, int key, int value, Unit unit, StageCategory stageCategory)
{
    /// <summary>The order in which gains are listed.</summary>
    private static readonly (TokkouType type, int key)[] sortOrder =
    [
        (TokkouType.Status, (int)StatusTokkouType.Skill), (TokkouType.Status, (int)StatusTokkouType.SSkill), (TokkouType.Status, (int)StatusTokkouType.SSkill2),
        (TokkouType.Reward, (int)RewardTokkouType.TavolenCoin), (TokkouType.Reward, (int)RewardTokkouType.LeagueCoin),
        (TokkouType.Reward, (int)RewardTokkouType.TrialCoin),
        (TokkouType.Point, (int)PointTokkouType.PVPPoint), (TokkouType.Point, (int)PointTokkouType.TitlePoint),
        (TokkouType.Point, (int)PointTokkouType.rankPoint),
        (TokkouType.Status, (int)StatusTokkouType.Hp), (TokkouType.Status, (int)StatusTokkouType.Atk), (TokkouType.Status, (int)StatusTokkouType.Spd),
        .. Enumerable.Range((int)StatusTokkouType.CSkill1, 5).Select(static key => (TokkouType.Status, key)),
        (TokkouType.Status, (int)StatusTokkouType.FSKill), (TokkouType.Status, (int)StatusTokkouType.BSKill),
        (TokkouType.Reward, (int)RewardTokkouType.RareMap),
    ];

    public bool isSkill => tokkouType == TokkouType.Status && key >= (int)StatusTokkouType.Skill;

    public float factor => value / tokkouValueRate;

    /// <summary>Returns the gains that have an effect on the unit.</summary>
    public static List<TCharaDetailListItemData> Find(TokkouInfoWithDate tokkouInfo) => [.. sortOrder.Select(gain => new TCharaDetailListItemData(
        gain.type, gain.key, ValueOf(tokkouInfo.param, gain.type, gain.key), tokkouInfo.unit, tokkouInfo.stageCategory)).Where(static gain => gain.counts)];

    private static int ValueOf(TokkouParam param, TokkouType type, int key) => type switch
    {
        TokkouType.Status => param.GetStatusTokkouParam(type, (StatusTokkouType)key),
        TokkouType.Reward => param.GetRewardTokkouParam(type, (RewardTokkouType)key),
        _ => param.GetPointTokkouParam(type, (PointTokkouType)key),
    };

    /// <summary>A better skill has no effect on a unit that already has it, or that doesn't have that kind of skill.</summary>
    private bool counts => !isSkill ? value > tokkouValueRate : value != 0 && value != SelectSkillId() && (StatusTokkouType)key switch
    {
        StatusTokkouType.SSkill => unit.sSkillId != 0,
        StatusTokkouType.SSkill2 => unit.sSkillId_2 != 0,
        >= StatusTokkouType.CSkill1 => unit.connectSkills[key - (int)StatusTokkouType.CSkill1] != 0,
        _ => true,
    };

    /// <summary>Returns the title and the description of the unit's own skill.</summary>
    public (string title, string text) Usual() => Describe(SelectSkillId());

    private uint SelectSkillId()
    {
        var league = stageCategory == StageCategory.RTPvPChamp ? ExternalData.instance.GetUnitLeagueUnit(unit.id) : null;
        return (StatusTokkouType)key switch
        {
            StatusTokkouType.Skill => league?.l_skillId ?? unit.skillId,
            StatusTokkouType.SSkill => league?.l_sSkillId ?? unit.sSkillId,
            StatusTokkouType.SSkill2 => league?.l_sSkillId_2 ?? unit.sSkillId_2,
            StatusTokkouType.FSKill => unit.fieldSkillId,
            StatusTokkouType.BSKill => unit.buddySkillId,
            _ => (league?.l_connectSkills ?? unit.connectSkills)[key - (int)StatusTokkouType.CSkill1],
        };
    }

    public (string title, string text) Raised() => Describe((uint)value);

    private (string title, string text) Describe(uint id)
    {
        var store = ExternalData.instance;
        switch ((StatusTokkouType)key)
        {
            case StatusTokkouType.FSKill: return (store.GetLanguageData("common_name_169"), store.GetFieldSkillInfoText(id));
            case StatusTokkouType.BSKill: return (store.GetLanguageData("common_name_172"), store.GetBuddySkillInfoText(id));
            case >= StatusTokkouType.CSkill1:
                return store.GetConnectSkillData(id) is { } bond ? (store.GetLanguageData(bond.nameLangId), store.GetConnectSkillEffectString(id)) : ("", "");
            default:
                return id == 0 ? ("", "") : (store.GetLanguageData(store.GetSkill(id).langNameID), store.GetSkillInfoText(id));
        }
    }
}
