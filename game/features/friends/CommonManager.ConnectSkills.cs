public partial class CommonManager
{
    /// <summary>Whether a unit that takes the third place of a front row wakes one of its skills for joined attacks there.</summary>
    public static bool IsConnectSkillNoticed(Unit[] vanguards, uint charaId) => vanguards.Length > 2 &&
        ed.GetUnit(charaId, GameConfig.BattleMode.Normal).connectSkills.Any(skill => skill != 0 && ed.ConnectSkillMatch(skill, vanguards[..2]).Length > 0);
}
