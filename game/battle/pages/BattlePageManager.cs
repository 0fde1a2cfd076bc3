using System.Collections;
using static TransitMode;

/// <summary>The pages over a battle: its menu, the questions that it asks, and the ways out.</summary>
public partial class BattlePageManager : ManagerPageBase
{
    public Transform rootPageBattleMain, rootPageBattleMenu, rootPageBattleContinue, rootPageBattleContinueConfirm, rootPageBattleContinueConfirm_Rookie,
        rootPageBattleGiveUp, rootPageBattleCharaDetail, rootPageBattleBossBoost, rootPageDefeatAllTeamsContirm;
    /// <summary>What stands above the field; the arena has neither.</summary>
    public SceneObject stageInfoObject, optionMenuObject;
    public UISprite menuSign;
    public Transform optionMenuRoot, optionAutoRoot, optionSpeedRoot;

    public override bool keepsStampMenu => true;

    private static GameManager battle => GameManager.instance;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneBattle);
        if (ed.battleMode is GameConfig.BattleMode.League or GameConfig.BattleMode.Multi) menuSign.spriteName = "battle_menu"; // nobody can hold it up
        if (ed.battleMode != GameConfig.BattleMode.League) return;
        ChageToLeagueUI();
        ChangeLayoutMenuByLeague();
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        if (ed.battleMode == GameConfig.BattleMode.PvP) CloseUpButtons();
        AddPages();
        OpenScene(Battle_Main);
    }

    private void CloseUpButtons()
    {
        stageInfoObject.SetActive(false);
        optionMenuObject.SetActive(false);
        (optionSpeedRoot.localPosition, optionAutoRoot.localPosition) = (optionAutoRoot.localPosition, optionMenuRoot.localPosition);
    }

    /// <summary>Pages begin in this order: the battle goes on with the first, and a window after it holds it up again.</summary>
    private void AddPages()
    {
        pages.AddPage(new PageBattleMain(this, rootPageBattleMain));
        pages.AddPage(new PageBattleMenu(this, rootPageBattleMenu));
        pages.AddPage(new PageBattleContinue(this, rootPageBattleContinue, Battle_Continue, "system_408", dataPageBattleContinue));
        pages.AddPage(new PageBattleContinue(this, rootPageBattleContinueConfirm, Battle_ContinueConfirm, "system_580", dataPageBattleContinueConfirm));
        pages.AddPage(new PageBattleGiveUp(this, rootPageBattleGiveUp));
        pages.AddPage(new PageBattleCharaDetail(this, rootPageBattleCharaDetail));
        AddPurchasePages();
        pages.AddPage(new PageBattleContinue(this, rootPageBattleContinueConfirm_Rookie, Battle_Continue_RookieConflict, "system_1206",
            dataPageBattleContinueConfirm_Rookie));
        pages.AddPage(pageOtherMenuSetting = new PageOtherMenuSetting(this));
        pages.AddPage(pageBattleBossBoost = new PageBattleBossBoost(this, rootPageBattleBossBoost));
        pages.AddPage(new PageDefeatAllTeamsConfirm(this, rootPageDefeatAllTeamsContirm));
    }

    /// <summary>The next map begins.</summary>
    public void StartBattleMainMode() => sm.Go(Battle_Main);

    /// <summary>The battle itself. It goes on unless a window lies over it.</summary>
    private sealed class PageBattleMain(BattlePageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) =>
            mode is >= Battle_Main and <= Battle_CharaDetail or >= Battle_OtherMenu_Setting and <= Battle_Withdrawal;

        public override void Start()
        {
            base.Start();
            battle.SetGamePause(false);
        }
    }

    /// <summary>A window for which the battle waits.</summary>
    private abstract class PageWindow(BattlePageManager manager, Transform root) : PageBase(manager, root)
    {
        protected readonly BattlePageManager manager = manager;

        public override void Start()
        {
            base.Start();
            battle.SetGamePause(true);
            if (CommonManager.isInstance) cm.SetActiveMultiStamp(false);
        }

        public override void End()
        {
            base.End();
            if (CommonManager.isInstance) cm.SetActiveMultiStamp(true);
        }
    }

    /// <summary>A unit's details. The battle goes on below them, but takes no touches.</summary>
    private sealed class PageBattleCharaDetail : PageBase
    {
        public PageBattleCharaDetail(BattlePageManager manager, Transform root) : base(manager, root) => ed.isBattleCharaDetail = false;

        public override bool isOnTransitMode(TransitMode mode) => mode == Battle_CharaDetail;

        public override void Start()
        {
            base.Start();
            ed.isBattleCharaDetail = true;
        }

        public override void End()
        {
            base.End();
            ed.isBattleCharaDetail = false;
        }
    }
}
