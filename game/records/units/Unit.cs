/// <summary>
/// The master record of a character. The records belong to the store, so copy a record before you change it. The other files contain what follows from the
/// data: parameters by level, kinds, recipes.
/// </summary>
public partial class Unit
{
    public const int expRound = 1;

    public bool enabled = true;
    public uint id;
    /// <summary>Units with the same value and the same second name count as the same character.</summary>
    public uint sameId;
    public int imageId, cardImageId;
    /// <summary>The icon of each grade. The first 0 ends the list.</summary>
    public int iconImageId, iconImageId_2, iconImageId_3, iconImageId_4, iconImageId_5;
    public int cutInImageId, gashaBgImageId;
    /// <summary>The entry in the album; 0 means that the unit isn't listed.</summary>
    public uint albumId;
    public string nameJP = "_", langId = "_", name2 = "_", langId2 = "_";
    public int attr, attr2;
    public int type, type2;
    /// <summary>A <see cref="GameConfig.CharaType"/>.</summary>
    public int type3;
    public int growthCharaType;
    public int rare, cost, sex;
    /// <summary>The level range after each limit break.</summary>
    public List<RangeUnitParamData> paramDatas = [];

    public int start_chakura = 1, chakuraMax = 1, chakuraGaugeMax = 3;
    public ushort exLimitMax;
    public uint aiid;
    public uint price;
    public uint mixExp;
    public uint dropId, dropUnitLevelMin = 1, dropUnitLevelMax = 1, dropSkillLevel = 1, dropAbilityLevel;
    /// <summary>What a unit gains when it is trained with this one.</summary>
    public uint dropPlus_s, dropPlus_a, dropPlus_d, dropPlus_sp;
    public uint dropLuck;

    public uint skillId, skillIdPvP, sSkillId, sSkillIdPvP, fieldSkillId, fieldSkillIdPvP, buddySkillId;
    public uint circleNormalId;
    public uint autoSkillId;
    public int boneId = 1, standBoneId, standbySkillId, standbySSkillId, attackBoneId;
    public int chainRate = 50;
    public string criId = "";
    public string[] criIds;
    public string attackVoice1 = "", attackVoice2 = "", skillVoice = "", sSkillVoice = "";
    public string mountEffect = "";

    public uint evoId, sozaiId0, sozaiId1, sozaiId2, sozaiId3, sozaiId4;
    public string detailTextLangId = "_";
    public uint evo2Id, sozai2Id0, sozai2Id1, sozai2Id2, sozai2Id3, sozai2Id4;
    public uint boostSkillId, boostSkillIdPvP, boostSSkillId, boostSSkillIdPvP, boostFieldSkillId, boostBuddySkillId;
    public uint charaMoveType;
    public uint detailBgImageId;
    public uint degId, sozai3Id0, sozai3Id1, sozai3Id2, sozai3Id3, sozai3Id4;

    public uint abilityStartLevel;
    /// <summary>The first 0 ends each list.</summary>
    public uint[] abilityID = new uint[10], charaTypes = new uint[5], connectSkills = new uint[5];
    public uint charaNameId;
    public int trendPoint, appendTrendPoint;

    public uint sSkillId_2, sSkillIdPvP_2;
    public string criId_2 = "", sSkillVoice_2 = "";
    public uint boostSSkillId_2, boostSSkillIdPvP_2;
    public uint gashaBgImageId_2, standbySSkillId_2;

    public static class ID
    {
        private const uint LastReleased = 499999;

        public static bool IsTestUnit(uint id) => id > LastReleased;
    }
}
