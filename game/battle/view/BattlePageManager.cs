/// <summary>The pages over a battle: its menu, and what follows its end. Has none until it is built.</summary>
public partial class BattlePageManager : ManagerPageBase
{
    public void StartBattleMainMode() { }

    /// <summary>After a defeat: again, or out?</summary>
    public void ContinueBattle() { }

    // Each tells the server and leaves.
    public void ClearBattleExit() { }

    public void FailedBattleExit() { }

    public void GiveUpBattleExit() { }

    public void OpenCharaDetail(Net.CharaData data, CharacterUnit unit, Skill skill, Skill secret, Skill limited) { }

    public void CloseCharaDetail() { }
}
