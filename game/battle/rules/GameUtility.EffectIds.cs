public static partial class GameUtility
{
    private const int cGimmickFolderOffset = 1000, LastGimmickFolder = 9999, LastGimmickId = 999;

    /// <summary>The number of a gimmick's effect: the folder's, then the effect's three digits.</summary>
    public static int GetGimmickEffectId(int folderId, int id) =>
        Math.Clamp(folderId, 0, LastGimmickFolder) * cGimmickFolderOffset + Math.Clamp(id, 0, LastGimmickId);
}
