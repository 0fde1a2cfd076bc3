/// <summary>The stamps that the player can send in a battle with other players, and the pause between two stamps.</summary>
public sealed class BattleMultiStamp : Component
{
    /// <summary>Seconds until the next stamp can be sent.</summary>
    private const float multiStampInterval = 1.5f;

    public MultiStampController controller;

    private float wait;

    private static ExternalData ed => ExternalData.instance;

    /// <summary>Opens the first page, with the stamps that the player's rank allows.</summary>
    public void Initialize() => controller.Initialize(ed.GetMultiStampDataList(ed.getPlayerRank));

    /// <summary>Turned off while a window of the battle is open.</summary>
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
