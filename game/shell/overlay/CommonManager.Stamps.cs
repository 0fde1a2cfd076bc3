using static TransitMode;

/// <summary>The stamps that players send each other in a battle.</summary>
public partial class CommonManager
{
    public BattleMultiStamp battleMultiStamp;

    /// <summary>Sends a stamp. Null unless the player is in a battle with others.</summary>
    public Action<uint> multiStampCallback { get; set; }

    public bool isOpenMultiStampMenu => mode == Common_MultiStamp;

    /// <summary>Turned off while a window of the battle is open, so that touches on the window don't reach the menu.</summary>
    public void SetActiveMultiStamp(bool isActive)
    {
        battleMultiStamp.SetActive(isActive);
        pageManager.multiStampMenuCloseTrigger.enabled = isActive;
    }

    public void ResetMultiStampInterval() => battleMultiStamp.ResetMultiStampInterval();
    public void OpenMultiStampMenu() => pageManager.TransitPage(Common_MultiStamp);
    public void CloseMultiStampMenu() => pageManager.TransitPage(Common_In);
}

public partial class CommonPageManager
{
    public Transform rootPageMultiStamp;
    /// <summary>The area beside the menu. A touch there closes the menu.</summary>
    public BoxCollider multiStampMenuCloseTrigger;

    public void OnClickCloseMultiStampMenu() => cm.CloseMultiStampMenu();

    private sealed class PageMultiStamp(CommonPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == Common_MultiStamp;

        public override void Start()
        {
            base.Start();
            backKey = static _ => cm.CloseMultiStampMenu();
            cm.battleMultiStamp.Initialize();
        }
    }
}
