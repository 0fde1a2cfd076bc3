/// <summary>Opens the stamps that players send each other. Hidden if the player fights alone.</summary>
public sealed class BattleMultiStampMenu : Component
{
    public UIButton stampButton;
    public MultiStampItem sign;

    private bool isOpen;

    private static ExternalData ed => ExternalData.instance;
    private static CommonManager cm => CommonManager.instance;
    private static GameManager gm => GameManager.instance;

    protected override void OnFrame()
    {
        if (gm == null || !CommonManager.isInstance) return;
        bool isShared = gm.battleMode == GameConfig.BattleMode.Multi && ed.GetMultiStampDataList(ed.getPlayerRank).Count > 0;
        stampButton.sceneObject.SetActive(isShared && !cm.isOpenMultiStampMenu);
        if (isOpen != cm.isOpenMultiStampMenu)
            gm.OnUpdateUnderPause(isOpen = cm.isOpenMultiStampMenu, cm.ResetMultiStampInterval); // the stamps cover the plates
        stampButton.isEnabled = !gm.isOpenMenuWindow && !gm.IsGameOver;
        if ((!isShared || gm.IsGameOver) && cm.isOpenMultiStampMenu) cm.CloseMultiStampMenu(); // no other player would see the stamps
    }

    protected override void OnStart() => sign.Show(1);

    public void OnClickOpenMultiStampMenu() => cm.OpenMultiStampMenu();
}
