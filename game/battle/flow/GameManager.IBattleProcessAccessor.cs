using System.Collections;
using BattleCompute;
using Net;
using static BattleInfoConnecter;
using static CharacterBase;

public partial class GameManager
{
    /// <summary>The flow of a battle in a certain mode: whose turn it is, what comes next, and when the battle is over.</summary>
    public interface IBattleProcessAccessor
    {
        // ---- teams ----------------------------------------------------------------------------------------------

        IEnumerable<BuddyUnit> deck { get; }
        /// <summary>The opponent's places in a league battle.</summary>
        IEnumerable<BuddyUnit> deck2 { get; }
        /// <summary>The places that are shown.</summary>
        IEnumerable<BuddyUnit> view { get; }
        IEnumerable<CharacterUnit> enemies { get; }
        BuddyUnit[] deckList { get; }
        List<CharacterUnit> enemyList { get; }
        IEnumerable<CharacterUnit> allUnits { get; }
        /// <summary>The place that has the turn, or null.</summary>
        BuddyUnit selectBuddy { get; }
        int selectIndex { get; }
        int selectDeck { get; }
        bool isSelectedDeck { get; }

        // ---- state ----------------------------------------------------------------------------------------------

        Phase phase { get; set; }
        int turn { get; }
        int missionTurn { get; }
        /// <summary>Keeps the highest value that was set.</summary>
        int maxCombo { get; set; }
        ResultCode resultCode { get; }
        int deadBossId { get; }
        int changeMapId { get; }
        /// <summary>Whether an enemy has acted or appeared since the field effects last counted a round.</summary>
        bool isActiveEnemy { get; }
        int alertHP { get; }
        string BossBGM { get; }
        AutoType autoType { get; set; }
        float thinkTime { get; set; }
        /// <summary>Whether this player is choosing now.</summary>
        bool selector { get; }
        bool isAutoMode { get; }
        bool isNetwork { get; }
        bool isSyncWait { get; }
        [Offered]
        bool isHostPlayer { get; }
        /// <summary>Whether the positions of new units are map coordinates, which must be converted.</summary>
        bool isMountOffset { get; }
        /// <summary>Whether menus and automatic play may be shown.</summary>
        bool isBattleStateChange { get; }
        bool blind { set; }

        // ---- lifecycle ------------------------------------------------------------------------------------------

        void Initialize();
        void InterruptedSetUp();
        void InterruptedInternal(BattleInterruptedData data);
        IEnumerator StartUp();
        void SetMapGimmick();
        void LoadEnd();
        void NextLoadMap();
        void NextLoadEnd();
        /// <summary>Returns true if the connection to the other players stops this frame.</summary>
        bool DisconnectCheck();
        void PrevFixedUpdate(bool advance);
        void Update();
        void FixedUpdate(bool advance);
        void Destroy();

        // ---- messages -------------------------------------------------------------------------------------------

        void ReceiveInfo(ConnectInfo info);
        void Next();
        void ReceiveMarker(int index, Vector2 point);
        void ReceiveStamp(int index, uint stampId);
        /// <summary>Called when a result has been applied to a unit. Used by a test.</summary>
        void Report(ComputeResult result);
        /// <summary>Called when an enemy is defeated. Returns true if its defeat is shown.</summary>
        bool BeatOffEnemy(CharacterUnit unit);
        void IsWaveTurn();
        void CallGameOver();
        void GiveUpBattleExit();
        void UsePotion(BattleItemManager.PotionType type, GameUtility.ItemLevelType level);
        void GetPotion(BattleItemManager.PotionType type, GameUtility.ItemLevelType level, Vector2 point);
        void AddComboChakra(CharacterUnit unit);
        void EmitComboChakra(CharacterUnit unit, Vector2 point);
        void NextBossSetting(CharacterUnit unit);

        // ---- appearance -----------------------------------------------------------------------------------------

        SpriteEffectController CreateStartEffect();
        SpriteEffectController CreateShadowEffect(CharacterUnit unit);
        HpBar CreateHpBar();
        void HealHPBarEffect();
        [Offered]
        void FadeInWhiteBoard();
        void FadeOutWhiteBoard();
    }
}
