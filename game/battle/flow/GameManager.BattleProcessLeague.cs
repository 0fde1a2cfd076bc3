using BattleCompute;
using RTPvPChamp;

public partial class GameManager
{
    /// <summary>
    /// The league: two players against each other. All units run along a track, and whoever reaches its goal first acts next, whichever side he
    /// is on. Every player sees the same battle, for only the moves travel; a computer's opponent makes his here.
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
        /// <summary>The computer as an opponent; null against a player.</summary>
        private CPUPlayer cpu;
        /// <summary>This player's room: he is the host. Against the computer he always is.</summary>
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

        // ---- who fights -----------------------------------------------------------------------------------------

        public override IEnumerable<BuddyUnit> deck => hostDeck.Where(static buddy => buddy != null);
        public override IEnumerable<BuddyUnit> deck2 => guestDeck.Where(static buddy => buddy != null);
        public override IEnumerable<CharacterUnit> enemies => deck2.Where(static buddy => buddy.isFront).Select(static buddy => buddy.front);
        public override IEnumerable<CharacterUnit> allUnits => BuddyUnit.GetBuddyUnits(_deck);
        protected override ClientRuleData[] rules => ruleDataList;

        /// <summary>The side that has the turn.</summary>
        private bool isHostTurn => currentBuddy == null || currentBuddy.front.isDefender;

        private BuddyUnit[] DeckOf(bool isHost) => isHost ? hostDeck : guestDeck;

        protected override IEnumerable<BuddyUnit> FriendPlaces => DeckOf(isHostTurn);

        protected override IEnumerable<CharacterUnit> FriendsOf(CharacterUnit unit) => unit.isDefender ? gm.GetMyUnits() : gm.GetEmUnits();

        // ---- how it stands --------------------------------------------------------------------------------------

        /// <summary>Only one's own combos count.</summary>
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

        // ---- its life -------------------------------------------------------------------------------------------

        public override void InterruptedSetUp() { }

        public override void InterruptedInternal(Net.BattleInterruptedData data) { }

        public override void Report(ComputeResult result) => result.DamageReport(lbr);

        public override void HealHPBarEffect() { }

        public override void CallGameOver() { }

        public override SpriteEffectController CreateStartEffect() => gm.CreateEffect(BattleEffects.BattleStart);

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
