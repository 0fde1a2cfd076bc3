using BattleScript;
using Net;

/// <summary>The parts of a unit's figure, and which units get a special effect.</summary>
public static partial class GameUtility
{
    private const int StandMotion = 1, MoveMotion = 2, HitMotion = 3, ChainMotion = 4, MountMotion = 10;

    public static UnitSpriteCreate.OrderInfo OrderCreate(Unit unitData, IEnumerable<Skill> skillsData)
    {
        var skills = skillsData.ToList();
        var effects = skills.SelectMany(skill => new Param(skill.script)).ToList();
        return new()
        {
            mock_id = unitData.boneId, sprite_id = unitData.imageId, cutin_id = unitData.cutInImageId,
            stand_id = Motion(MotionType.Normal, StandMotion), move_id = Motion(MotionType.Normal, MoveMotion),
            hit_id = Motion(MotionType.Normal, HitMotion), chain_id = Motion(MotionType.Normal, ChainMotion),
            mount_id = Motion(MotionType.Normal, MountMotion), attack_id = Motion(MotionType.Attack, unitData.attackBoneId),
            stand_exId = Motion(MotionType.Stand, unitData.standBoneId), stand_sExId = Motion(MotionType.Stand, unitData.standbySkillId),
            stand_ssExId = Motion(MotionType.Stand, unitData.standbySSkillId),
            stand_ssExId_2 = Motion(MotionType.Stand, (int)unitData.standbySSkillId_2),
            ex_ids = skills.ConvertAll(skill => Motion(MotionType.Spell, skill.skillBoneId)),
            ex_efs = skills.ConvertAll(skill => (uint)skill.skillBoneId),
            useFake = effects.Exists(effect => effect.getExCounter >= 1),
            gimmickIds = effects.Select(effect => effect.gimmickId).Where(id => id >= 0).ToList(),
        };

        long Motion(MotionType type, int id) => GetUnitMotionId(type, unitData.boneId, id);
    }

    /// <summary>Whether the unit has reached its last evolution, the highest level and all abilities.</summary>
    public static bool isRareChara(Unit unitData, CharaData charaData) =>
        unitData.rare > 5 && IsLastOfLine(unitData) && charaData.ability_count >= unitData.abilityCount && charaData.chara_level >= unitData.GetMaxLevel();

    /// <summary>Whether nothing about the unit can be improved any more.</summary>
    public static bool isPlusLimit(Unit unitData, CharaData charaData) =>
        IsLastOfLine(unitData) && unitData.isAllMaxStatus(charaData) && unitData.isMaxSecondaryStatus(charaData) &&
        charaData.plus_d >= GameConfig.rarePlusDValues[unitData.rare];

    private static bool IsLastOfLine(Unit unitData) => unitData.rare == ExternalData.instance.GetMaxEvoRareValue(unitData.id);
}
