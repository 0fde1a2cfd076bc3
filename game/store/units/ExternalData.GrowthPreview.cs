using Net;
using static GameConfig;

/// <summary>The selected unit as it will be after a change. The result on the server may be better.</summary>
public partial class ExternalData
{
    public CharaData GetCharaDataAfterMix()
    {
        var chara = selectCharaData.Clone();
        var master = GetMaster(chara.chara_id);
        (chara.chara_level, chara.chara_exp) = GetAfterCharaLevel(chara, master, getMixAddExp);
        long s = 0, a = 0, d = 0, sp = 0, luck = 0;
        foreach (var own in SelectedOwn)
        {
            (s, a, d, sp) = (s + own.plus_s, a + own.plus_a, d + own.plus_d, sp + own.plus_sp);
            if (IsSameCharacter(GetMaster(own.chara_id), master)) luck += own.luck;
        }
        foreach (var entry in SelectedMaterials)
        {
            var food = GetMaster(entry.chara_id);
            (s, a, d, sp) = (s + food.dropPlus_s * entry.num, a + food.dropPlus_a * entry.num, d + food.dropPlus_d * entry.num,
                sp + food.dropPlus_sp * entry.num);
            luck += playerParamInfo.m_luckUpItem.GetLuckUpItemValue(entry.chara_id) * entry.num;
        }
        chara.plus_s = Raise(chara.plus_s, s, Cap(rarePlusSValues, master));
        chara.plus_a = Raise(chara.plus_a, a, Cap(rarePlusAValues, master));
        chara.plus_d = Raise(chara.plus_d, d, Cap(rarePlusDValues, master));
        chara.plus_sp = Raise(chara.plus_sp, sp, Cap(rarePlusSPValues, master));
        chara.luck = Raise(chara.luck, luck, Cap(rareLuckValues, master));
        chara.ability_count = Raise(chara.ability_count, GetAbilityLevelUpCount(master, selectMaterialCharaList), (uint)master.abilityCount);
        return chara;

        // Values that are already higher than the limit aren't reduced.
        static uint Raise(uint value, long more, uint most) => Math.Max(value, (uint)Math.Min(value + more, most));
    }

    /// <summary>Returns the level after adding experience, and the remaining experience for the next level.</summary>
    public static (uint level, uint exp) GetAfterCharaLevel(CharaData chara, Unit master, uint addExp)
    {
        uint most = master.GetMaxLevel(chara), level = chara.chara_level;
        long exp = (long)chara.chara_exp + addExp;
        for (; level < most && exp >= master.GetExp(level); level++) exp -= master.GetExp(level);
        return (level, level >= most ? 0 : (uint)exp);
    }

    /// <summary>Returns the unit in its new form, or with its higher limit. Only a normal evolution resets the level to 1.</summary>
    public CharaData GetCharaDataAfterChange(EvolveType type)
    {
        var chara = selectCharaData.Clone();
        var master = GetMaster(chara.chara_id);
        if (type == EvolveType.Exlimit) chara.exlimit_count++;
        else
        {
            chara.chara_id = (uint)(type switch { EvolveType.Evolve => master.evoId, EvolveType.Glimmax => master.evo2Id, _ => master.degId });
            chara.chara_level = type == EvolveType.Evolve ? 1 : Math.Min(chara.chara_level, GetMaster(chara.chara_id).GetMaxLevel(chara));
        }
        return chara;
    }
}
