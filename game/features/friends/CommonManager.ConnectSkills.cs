public partial class CommonManager
{
    /// <summary>Returns whether a unit in the third place of a front row would activate one of its bonds there.</summary>
    public static bool IsConnectSkillNoticed(Unit[] vanguards, uint charaId) => vanguards.Length > 2 &&
        ed.GetUnit(charaId, GameConfig.BattleMode.Normal).connectSkills.Any(skill => skill != 0 && ed.ConnectSkillMatch(skill, vanguards[..2]).Length > 0);
}
