using BattleCompute;
using RTPvPChamp;

public partial class GameManager
{
    /// <summary>
    /// The league: two players against each other. All units move along a track, and the first to reach its end acts next, whichever side it is on. Both
    /// players see the same battle, because only the moves are transferred. The moves of a computer opponent are made on this device.
    /// </summary>
    public sealed partial class BattleProcessLeague : BattleProcessSupport
    {
        private const int Places = 3;

        private readonly BuddyUnit[] hostDeck = new BuddyUnit[Places], guestDeck = new BuddyUnit[Places];
        private Remain remainHost = new(0), remainGuest = new(0);
        private BattleRemain remainUIHost, remainUIGuest;
        private BattleItemLeagueData.Buff hostItemBuff = new(), guestItemBuff = new();
        private LeagueParamData tuning = new();
        private ClientRuleData[] ruleDataList = [];
        private ExternalData.LeagueBattleReport lbr = new();
        /// <summary>The computer opponent; null against a player.</summary>
        private CPUPlayer cpu;
        /// <summary>Whether this player is the host. Always true against the computer.</summary>
        private bool isStartHost = true;
        private bool isInitialized;

        private BattleSpeedManager speedMng;
        private BattleSpeedViewer bsViewer;
        private BattleUILeagueName bLeagueName;
        private BattleNetworkTimer countTimer;
        private readonly BattleVSResultManager vsResultMng = new();

        private bool isCPU => cpu != null;
        private BattleLeagueContainer templates => gm.container.leagueTemplateContainer;
        private LeagueParamData.Limit limit => tuning.limit;

        // ---- teams ----------------------------------------------------------------------------------------------

        public override IEnumerable<BuddyUnit> deck => hostDeck.Where(static buddy => buddy != null);
        public override IEnumerable<BuddyUnit> deck2 => guestDeck.Where(static buddy => buddy != null);
        public override IEnumerable<CharacterUnit> enemies => deck2.Where(static buddy => buddy.isFront).Select(static buddy => buddy.front);
        public override IEnumerable<CharacterUnit> allUnits => BuddyUnit.GetBuddyUnits(_deck);
        protected override ClientRuleData[] rules => ruleDataList;

        /// <summary>Whether the host's side has the turn.</summary>
        private bool isHostTurn => currentBuddy == null || currentBuddy.front.isDefender;

        private BuddyUnit[] DeckOf(bool isHost) => isHost ? hostDeck : guestDeck;

        protected override IEnumerable<BuddyUnit> FriendPlaces => DeckOf(isHostTurn);

        protected override IEnumerable<CharacterUnit> FriendsOf(CharacterUnit unit) => unit.isDefender ? gm.GetMyUnits() : gm.GetEmUnits();

        // ---- state ----------------------------------------------------------------------------------------------

        /// <summary>Counts only this player's own combos.</summary>
        public override int maxCombo
        {
            get => base.maxCombo;
            set
            {
                if (isHostTurn == isStartHost) base.maxCombo = value;
            }
        }

        public override bool isAutoMode => false;
        public override bool isNetwork => true;
        public override bool isHostPlayer => isStartHost;
        public override bool isMountOffset => false;
        public override bool isBattleStateChange => !vsResultMng.IsUpdate;
        public override int alertHP => tuning.alertLife;

        public override bool blind
        {
            set
            {
                if (bLeagueName != null) bLeagueName.visible = !value;
            }
        }

        // ---- lifecycle ------------------------------------------------------------------------------------------

        public override void InterruptedSetUp() { }

        public override void InterruptedInternal(Net.BattleInterruptedData data) { }

        public override void Report(ComputeResult result) => result.DamageReport(lbr);

        public override void HealHPBarEffect() { }

        public override void CallGameOver() { }

        public override SpriteEffectController CreateStartEffect() => gm.CreateBattleStartEffect();

        public override SpriteEffectController CreateShadowEffect(CharacterUnit unit) => CreateSideShadow(unit);

        public override void Destroy()
        {
            vsResultMng.Destroy();
            LeaveRoom();
            HpBar.gDestroy();
            BattleSpeedIcon.Reset();
        }
    }
}
