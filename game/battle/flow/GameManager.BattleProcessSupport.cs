using System.Collections;
using BattleCompute;
using Net;
using static BattleInfoConnecter;
using static CharacterBase;

public partial class GameManager
{
    /// <summary>
    /// The parts of a battle's flow that all modes share. Each mode has a switch over the phases, which calls the parts that it needs. The default values are
    /// those of a solo battle.
    /// </summary>
    public abstract partial class BattleProcessSupport : IBattleProcessAccessor
    {
        protected readonly GameManager gm = instance;
        protected readonly ExternalData ed = ExternalData.instance;

        protected BuddyUnit[] _deck = [];
        private readonly List<CharacterUnit> _deck2 = [];
        /// <summary>The place that has the turn, and its index; null and -1 before the first turn.</summary>
        protected BuddyUnit currentBuddy;
        protected int index = -1;
        private int combo;
        protected int _turn, _missionTurn;
        protected ResultCode _resultCode;
        /// <summary>The move that waits to be executed.</summary>
        protected ConnectInfo? receiveInfo;

        // ---- teams ----------------------------------------------------------------------------------------------

        public virtual IEnumerable<BuddyUnit> deck => _deck;
        public virtual IEnumerable<BuddyUnit> deck2 => [];
        public virtual IEnumerable<BuddyUnit> view => _deck;
        public virtual IEnumerable<CharacterUnit> enemies => _deck2;
        public virtual BuddyUnit[] deckList => _deck;
        public virtual List<CharacterUnit> enemyList => _deck2;
        public virtual IEnumerable<CharacterUnit> allUnits => gm.GetAllMyUnitPlate().Concat(gm.GetEmUnits());
        public virtual BuddyUnit selectBuddy => currentBuddy;
        public virtual int selectIndex => index;
        public virtual int selectDeck => 0;
        public virtual bool isSelectedDeck => false;
        protected virtual int getCurrentDeckIndex => index;
        protected virtual RTPvPChamp.ClientRuleData[] rules => null;
        /// <summary>The places of the side that has the turn.</summary>
        protected virtual IEnumerable<BuddyUnit> FriendPlaces => deck;

        protected virtual IEnumerable<CharacterUnit> FriendsOf(CharacterUnit unit) => gm.GetMyUnits();

        // ---- state ----------------------------------------------------------------------------------------------

        public virtual Phase phase
        {
            get;
            set
            {
                if (field == value) return;
                field = value;
                CrashReportBehaviour.SetExtraDataBattlePhaseId((int)value);
            }
        }
        public virtual int turn => _turn;
        public virtual int missionTurn => _missionTurn;
        public virtual int maxCombo { get => combo; set => combo = Math.Max(combo, value); }
        public virtual ResultCode resultCode => _resultCode;
        public virtual int deadBossId => 0;
        public virtual int changeMapId => (int)cachedChangeMapId;
        public bool isActiveEnemy { get; protected set; } = true;
        public virtual int alertHP => -1;
        public virtual string BossBGM => "bgm_6_battle_boss";
        public virtual AutoType autoType { get; set; }
        public float thinkTime { get => multiThinkTime; set => multiThinkTime = Math.Clamp(value, 0, ThinkLimit); }
        public bool selector => selectPlayer;
        public virtual bool isAutoMode => !BattleTutorialManager.instance.isTutorial;
        public virtual bool isNetwork => false;
        public virtual bool isSyncWait => gm.connecter.isShared && !gm.connecter.isSync;
        public virtual bool isHostPlayer => true;
        public virtual bool isMountOffset => true;
        public virtual bool isBattleStateChange => true;
        public virtual bool blind { set { } }

        /// <summary>Whether something is happening that the turns must wait for.</summary>
        protected bool isEvent => isSyncEvent || BossBattleManager.instance.IsBossEvent();

        protected BattleTutorialManager.CheckPoint checkPoint { set => BattleTutorialManager.instance.CheckPointPass(value); }

        // ---- lifecycle ------------------------------------------------------------------------------------------

        public abstract void Initialize();

        public abstract void InterruptedSetUp();

        public abstract void InterruptedInternal(BattleInterruptedData data);

        public abstract IEnumerator StartUp();

        public abstract void LoadEnd();

        public abstract void Update();

        public virtual void SetMapGimmick()
        {
            GimmickSetup();
            foreach (var gimmick in gm.gimmicks) gimmick.AddLoadList();
        }

        public virtual void NextLoadMap() { }

        public virtual void NextLoadEnd() { }

        public virtual bool DisconnectCheck() => false;

        public virtual void PrevFixedUpdate(bool advance) { }

        public virtual void FixedUpdate(bool advance)
        {
            if (ed.isBattleCharaDetail) gm.bpMng.UpdateCharaDetail();
        }

        public virtual void Destroy() { }

        // ---- messages -------------------------------------------------------------------------------------------

        public virtual void ReceiveInfo(ConnectInfo info) => receiveInfo = info;

        public virtual void ReceiveMarker(int index, Vector2 point) { }

        public virtual void ReceiveStamp(int index, uint stampId) { }

        public virtual void Report(ComputeResult result) { }

        public void IsWaveTurn() => isActiveEnemy = true;

        // ---- appearance -----------------------------------------------------------------------------------------

        public virtual SpriteEffectController CreateStartEffect() => gm.CreateStartEffect();

        public virtual SpriteEffectController CreateShadowEffect(CharacterUnit unit) => gm.CreateShadowEffect();

        /// <summary>For battles in which both teams may have the same units. The shadow also shows which side a unit belongs to.</summary>
        protected SpriteEffectController CreateSideShadow(CharacterUnit unit) =>
            (unit.isPlayerControl ? gm.CreateShadowEffect_LHost() : gm.CreateShadowEffect_LGuest()) is var marker && marker != null
                ? marker : gm.CreateShadowEffect();

        public virtual HpBar CreateHpBar() => gm.CreateHpBar(gm.container.hpBarTemplate);
    }
}
