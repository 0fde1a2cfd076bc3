public static partial class GameUtility
{
    private const int LastMotionType = 9, LastBone = 9999, LastMotion = 99999, LastGimmickFolder = 9999, LastGimmickId = 999;

    /// <summary>Returns the number of a unit's motion, which consists of its type, its skeleton and its id.</summary>
    public static long GetUnitMotionId(MotionType motionType, int boneType, int id) =>
        Math.Clamp((int)motionType, 0, LastMotionType) * cMotionTypeOffset + Math.Clamp(boneType, 0, LastBone) * cBoneTypeOffset +
        Math.Clamp(id, 0, LastMotion) * cMotionOffset;

    /// <summary>Returns the number of a field effect's graphics: that of the folder, followed by the three digits of the effect.</summary>
    public static int GetGimmickEffectId(int folderId, int id) =>
        Math.Clamp(folderId, 0, LastGimmickFolder) * cGimmickFolderOffset + Math.Clamp(id, 0, LastGimmickId) * cGimmickIdOffset;
}
