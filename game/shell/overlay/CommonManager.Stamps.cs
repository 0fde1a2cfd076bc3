using static TransitMode;

/// <summary>The stamps that players send each other in a battle.</summary>
public partial class CommonManager
{
    public BattleMultiStamp battleMultiStamp;

    /// <summary>Sends a stamp. The battle sets it while it can be shared.</summary>
    public Action<uint> multiStampCallback { get; set; }

    public bool isOpenMultiStampMenu => mode == Common_MultiStamp;

    /// <summary>Not while a window of the battle is open, whose touches aren't the menu's.</summary>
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
    /// <summary>All that is beside the sheet.</summary>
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
