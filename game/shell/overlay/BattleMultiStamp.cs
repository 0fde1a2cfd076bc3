/// <summary>The stamps that the player can send in a shared battle, and the pause between two of them.</summary>
public sealed class BattleMultiStamp : Component
{
    /// <summary>Seconds until the next one can be sent.</summary>
    private const float multiStampInterval = 1.5f;

    public MultiStampController controller;

    private float wait;

    private static ExternalData ed => ExternalData.instance;

    /// <summary>Begins at the first page, with what the player's rank allows.</summary>
    public void Initialize() => controller.Initialize(ed.GetMultiStampDataList(ed.getPlayerRank));

    /// <summary>Not while a window of the battle is open.</summary>
    public void SetActive(bool isActive) => controller.SetTargetActive(isActive);

    public void Send(uint stampId)
    {
        if (wait > 0) return;
        wait = multiStampInterval;
        controller.SetTargetActiveColliderAll(false);
        CommonManager.instance.multiStampCallback?.Invoke(stampId);
    }

    public void ResetMultiStampInterval()
    {
        wait = 0;
        controller.SetTargetActiveColliderAll(true);
    }

    protected override void OnFrame()
    {
        if (wait <= 0) return;
        wait -= Time.unscaledDelta;
        if (wait <= 0) controller.SetTargetActiveColliderAll(true);
    }
}
