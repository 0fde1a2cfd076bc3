public static partial class GameUtility
{
    private const int LastMotionType = 9, LastBone = 9999, LastMotion = 99999, LastGimmickFolder = 9999, LastGimmickId = 999;

    /// <summary>The number of a figure's motion: what kind, of which skeleton, and which one.</summary>
    public static long GetUnitMotionId(MotionType motionType, int boneType, int id) =>
        Math.Clamp((int)motionType, 0, LastMotionType) * cMotionTypeOffset + Math.Clamp(boneType, 0, LastBone) * cBoneTypeOffset +
        Math.Clamp(id, 0, LastMotion) * cMotionOffset;

    /// <summary>The number of a field effect: the folder's, then the effect's three digits.</summary>
    public static int GetGimmickEffectId(int folderId, int id) =>
        Math.Clamp(folderId, 0, LastGimmickFolder) * cGimmickFolderOffset + Math.Clamp(id, 0, LastGimmickId) * cGimmickIdOffset;
}
