using static TransitMode;

/// <summary>The tower's windows between two fights.</summary>
public partial class BattlePageManager
{
    [Serializable]
    public class DataPageBattleBossBoost
    {
        public UILabel bossBoostDetailLabel;
    }

    public DataPageBattleBossBoost dataPageBattleBossBoost = new();

    private PageBattleBossBoost pageBattleBossBoost;
    private PageDefeatAllTeamsConfirm pageDefeatAllTeamsConfirm;

    /// <summary>Shows the boost that a defeated boss gives. Without a boost, the window stays closed.</summary>
    public void OpenBossBoostWindow(BossBoost _bossBoost) => pageBattleBossBoost.Open(_bossBoost);

    /// <summary>Whether the window was requested but hasn't opened yet.</summary>
    public bool IsOpenBossBoostWindow => pageBattleBossBoost.isOpen;

    public void OpenDefeatAllTeamsConfirmWindow() => pageDefeatAllTeamsConfirm.Open();

    public bool IsOpenDefeatAllTeamsConfirmWindow => pageDefeatAllTeamsConfirm.isOpen || transitMode == Battle_DefeatAllTeamsConfirm;

    public void OnClickDefeatAllTeamsConfirmOk() => sm.Go(Battle_Main);

    /// <summary>Closes by itself.</summary>
    private sealed class PageBattleBossBoost(BattlePageManager manager, Transform root) : PageWindow(manager, root)
    {
        private const float MAX_TIME = 2;

        private float elapsedTime;
        private bool isTransited;
        private BossBoost bossBoost;

        public bool isOpen { get; private set; }

        public override bool isOnTransitMode(TransitMode mode) => mode == Battle_BossBoost;

        public void Open(BossBoost _bossBoost)
        {
            if (_bossBoost == null) return;
            (isOpen, bossBoost) = (true, _bossBoost);
            sm.Go(Battle_BossBoost);
        }

        public override void Start()
        {
            base.Start();
            (elapsedTime, isTransited, isOpen) = (0, false, false);
            manager.dataPageBattleBossBoost.bossBoostDetailLabel.text = $"{ed.GetLanguageData("system_751")}\n{ed.GetBossBoostText(bossBoost, true)}";
        }

        public override void End()
        {
            base.End();
            isOpen = false;
        }

        public override void Update()
        {
            base.Update();
            if (!isOn || isTransited) return;
            elapsedTime += Time.unscaledDelta;
            if (elapsedTime < MAX_TIME) return;
            (isTransited, bossBoost) = (true, null);
            sm.Go(Battle_Main);
        }
    }

    private sealed class PageDefeatAllTeamsConfirm(BattlePageManager manager, Transform root) : PageWindow(manager, root)
    {
        /// <summary>Whether the window was requested but hasn't opened yet.</summary>
        public bool isOpen { get; private set; }

        public override bool isOnTransitMode(TransitMode mode) => mode == Battle_DefeatAllTeamsConfirm;

        public void Open()
        {
            isOpen = true;
            sm.Go(Battle_DefeatAllTeamsConfirm);
        }

        public override void Start()
        {
            base.Start();
            isOpen = false;
        }
    }
}
