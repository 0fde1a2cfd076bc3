using static SpriteUserSettingManager;

/// <summary>The effects of a boss's part on the boss's picture.</summary>
public partial class CharacterUnit
{
    private static readonly Color BossHitColor = new(0.5f, 0, 0, 0.8f);

    private static BossUnit Boss => BossBattleManager.instance.GetBossUnit(BossBase.Camp.Foe);

    /// <summary>Lets its figure follow another one.</summary>
    public void LinkController(SpriteController carrier)
    {
        if (controller != null) controller.parentLink = carrier;
    }

    private void BossAnimation(BossData data) => Boss?.PlaySyncAnim(data.startLabel, data.endLabel, controller);

    private void BossDamage()
    {
        Boss?.Flash(BossHitColor, 15);
        Boss?.SafeShakeRight(10, 3, 20);
    }
}
