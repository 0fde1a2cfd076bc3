using System.Collections;
using BattleCompute;
using Net;
using static BattleInfoConnecter;
using static CharacterBase;

public partial class GameManager
{
    /// <summary>A mode's way through a battle: whose turn it is, what comes next, and when it is over.</summary>
    public interface IBattleProcessAccessor
    {
        // ---- who fights -----------------------------------------------------------------------------------------

        IEnumerable<BuddyUnit> deck { get; }
        /// <summary>The other player's, in a league battle.</summary>
        IEnumerable<BuddyUnit> deck2 { get; }
        /// <summary>The places that are shown.</summary>
        IEnumerable<BuddyUnit> view { get; }
        IEnumerable<CharacterUnit> enemies { get; }
        BuddyUnit[] deckList { get; }
        List<CharacterUnit> enemyList { get; }
        IEnumerable<CharacterUnit> allUnits { get; }
        /// <summary>The place whose turn it is, or null.</summary>
        BuddyUnit selectBuddy { get; }
        int selectIndex { get; }
        int selectDeck { get; }
        bool isSelectedDeck { get; }

        // ---- how it stands --------------------------------------------------------------------------------------

        Phase phase { get; set; }
        int turn { get; }
        int missionTurn { get; }
        /// <summary>Keeps the highest.</summary>
        int maxCombo { get; set; }
        ResultCode resultCode { get; }
        int deadBossId { get; }
        int changeMapId { get; }
        /// <summary>An enemy has acted or come since the ground last counted a round.</summary>
        bool isActiveEnemy { get; }
        int alertHP { get; }
        string BossBGM { get; }
        AutoType autoType { get; set; }
        float thinkTime { get; set; }
        /// <summary>This player chooses now.</summary>
        bool selector { get; }
        bool isAutoMode { get; }
        bool isNetwork { get; }
        bool isSyncWait { get; }
        [Offered]
        bool isHostPlayer { get; }
        /// <summary>Enemies' places come in the map's own measure.</summary>
        bool isMountOffset { get; }
        /// <summary>Menus and automatic play may show.</summary>
        bool isBattleStateChange { get; }
        bool blind { set; }

        // ---- its life -------------------------------------------------------------------------------------------

        void Initialize();
        void InterruptedSetUp();
        void InterruptedInternal(BattleInterruptedData data);
        IEnumerator StartUp();
        void SetMapGimmick();
        void LoadEnd();
        void NextLoadMap();
        void NextLoadEnd();
        /// <summary>True when the players' connection stops the frame.</summary>
        bool DisconnectCheck();
        void PrevFixedUpdate(bool advance);
        void Update();
        void FixedUpdate(bool advance);
        void Destroy();

        // ---- what it is told ------------------------------------------------------------------------------------

        void ReceiveInfo(ConnectInfo info);
        void Next();
        void ReceiveMarker(int index, Vector2 point);
        void ReceiveStamp(int index, uint stampId);
        /// <summary>A unit has taken a result. A test listens here.</summary>
        void Report(ComputeResult result);
        /// <summary>An enemy has fallen; true when everybody shall see it.</summary>
        bool BeatOffEnemy(CharacterUnit unit);
        void IsWaveTurn();
        void CallGameOver();
        void GiveUpBattleExit();
        void UsePotion(BattleItemManager.PotionType type, GameUtility.ItemLevelType level);
        void GetPotion(BattleItemManager.PotionType type, GameUtility.ItemLevelType level, Vector2 point);
        void AddComboChakra(CharacterUnit unit);
        void EmitComboChakra(CharacterUnit unit, Vector2 point);
        void NextBossSetting(CharacterUnit unit);

        // ---- its looks ------------------------------------------------------------------------------------------

        SpriteEffectController CreateStartEffect();
        SpriteEffectController CreateShadowEffect(CharacterUnit unit);
        HpBar CreateHpBar();
        void HealHPBarEffect();
        [Offered]
        void FadeInWhiteBoard();
        void FadeOutWhiteBoard();
    }
}
