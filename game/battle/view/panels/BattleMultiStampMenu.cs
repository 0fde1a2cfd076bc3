/// <summary>Opens the stamps that players send each other. Who fights alone doesn't see it.</summary>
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
            gm.OnUpdateUnderPause(isOpen = cm.isOpenMultiStampMenu, cm.ResetMultiStampInterval); // the stamps lie over the plates
        stampButton.isEnabled = !gm.isOpenMenuWindow && !gm.IsGameOver;
        if ((!isShared || gm.IsGameOver) && cm.isOpenMultiStampMenu) cm.CloseMultiStampMenu(); // nobody would see them
    }

    protected override void OnStart() => sign.Show(1);

    public void OnClickStamps() => cm.OpenMultiStampMenu();
}
