using System.Collections;
using static TransitMode;

/// <summary>The pages over a battle: its menu, its questions, and the ways to leave it.</summary>
public partial class BattlePageManager : ManagerPageBase
{
    public Transform rootPageBattleMain, rootPageBattleMenu, rootPageBattleContinue, rootPageBattleContinueConfirm, rootPageBattleContinueConfirm_Rookie,
        rootPageBattleGiveUp, rootPageBattleCharaDetail, rootPageBattleBossBoost, rootPageDefeatAllTeamsContirm;
    /// <summary>Shown above the field, except in the arena.</summary>
    public SceneObject stageInfoObject, optionMenuObject;
    public UISprite menuSign;
    public Transform optionMenuRoot, optionAutoRoot, optionSpeedRoot;

    public override bool keepsStampMenu => true;

    private static GameManager battle => GameManager.instance;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneBattle);
        if (ed.battleMode is GameConfig.BattleMode.League or GameConfig.BattleMode.Multi) menuSign.spriteName = "battle_menu"; // these battles can't be paused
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

    /// <summary>Pages start in this order: the first one continues the battle, and a window after it stops the battle again.</summary>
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
        pages.AddPage(pageDefeatAllTeamsConfirm = new(this, rootPageDefeatAllTeamsContirm));
    }

    /// <summary>Called when the next map begins.</summary>
    public void StartBattleMainMode() => sm.Go(Battle_Main);

    /// <summary>The battle itself. It continues unless a window is open over it.</summary>
    private sealed class PageBattleMain(BattlePageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) =>
            mode is >= Battle_Main and <= Battle_CharaDetail or >= Battle_OtherMenu_Setting and <= Battle_Withdrawal;

        public override void Start()
        {
            base.Start();
            battle.SetGamePause(false);
        }

        /// <summary>The menu and its windows may open just before a turn or a boss is announced, when the battle can't be paused yet.</summary>
        public override void Update()
        {
            base.Update();
            if (mpb.transitMode is Battle_Menu or Battle_GiveUpConfirm or Battle_OtherMenu_Setting && !battle.updatePause) battle.SetGamePause(true);
        }
    }

    /// <summary>A window that stops the battle.</summary>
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

    /// <summary>A unit's details. The battle continues below them, but ignores touches.</summary>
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
