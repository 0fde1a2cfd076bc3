/// <summary>The bosses of both sides. No boss has parts until it is built.</summary>
public partial class BossBattleManager : SingleObject<BossBattleManager>
{
    public bool IsValidBoss(CharacterUnit unit) => false;

    /// <summary>A boss comes or goes, and the battle waits.</summary>
    public bool IsBossEvent() => false;

    /// <summary>Shows or hides the pictures of bosses; a plain unit's attack doesn't bring them back.</summary>
    public void Enable(bool enable, CharacterUnit by) { }

    public BossUnit GetBossUnit(BossBase.Camp camp) => null;
}
