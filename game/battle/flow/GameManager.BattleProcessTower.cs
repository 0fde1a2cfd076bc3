using System.Collections;
using Net;
using static GameConfig;

public partial class GameManager
{
    /// <summary>
    /// The tower: three teams, of which one fights. The player chooses a team on each floor and after each defeat. When the last team is defeated, the battle
    /// is over.
    /// </summary>
    public sealed partial class BattleProcessTower : BattleProcessSolo
    {
        private const int Teams = 3;

        private readonly Counter[] deckHP = [new(), new(), new()], deckMaxHP = [new(), new(), new()];
        /// <summary>The places of each team.</summary>
        private BuddyUnit[][] teams = [[], [], []];
        /// <summary>The index of the team that fights, and of the team that is shown.</summary>
        private int deckIdx, viewDeckIdx;
        private readonly BattleFailedManager defeatMng = new() { FailedEffectCall = static () => instance.CreateDefeatEffect() };

        private static BattleTowerManager btMng => instance.container.battleTowerManager;

        public override IEnumerable<BuddyUnit> deck => teams[deckIdx];
        public override IEnumerable<BuddyUnit> view => teams[viewDeckIdx];
        public override int selectDeck => deckIdx;
        public override bool isSelectedDeck => phase != Phase.ChangeDeck;
        public override bool isBattleStateChange => !btMng.isSelectingTeam;
        public override string BossBGM => "BGM_013_battle_dadodod_boss";
        protected override int getCurrentDeckIndex => index < 0 ? -1 : deckIdx * Places + index;
        protected override IEnumerable<CharaData> chosenUnits => ed.GetTowerTeamAllCharaDatas();
        protected override BattleMode mode => BattleMode.Tower;

        public override SpriteEffectController CreateStartEffect() => gm.CreateTowerStart();

        protected override Counter GetTeamHP(int team) => deckHP[team];

        // ---- setup ----------------------------------------------------------------------------------------------

        public override void Initialize()
        {
            defeatMng.failedCall = DefeatEnd;
            gm.container.networkTimer.sceneObject.SetActive(false);
            btMng.sceneObject.SetActive(true);
            btMng.SetTeamRoots(gm.container.unitFrameRoots);
            CreatePlaces(true, Teams * Places);
            teams = [.. _deck.Chunk(Places)];
            for (int team = 0; team < Teams; team++)
            {
                var (hp, maxHp) = (deckHP[team], deckMaxHP[team]);
                for (int place = 0; place < Places; place++) teams[team][place].frame.SetPlayerRanking(place + 1);
                foreach (var buddy in teams[team]) buddy.SetHp(own => Add(hp, own), own => Add(maxHp, own));
            }
            ChangeDeck(deckIdx);

            static Counter Add(Counter sum, int own)
            {
                sum.value += own;
                return sum;
            }
        }

        public override void InterruptedSetUp()
        {
            base.InterruptedSetUp();
            if (gm.interruptedData is not { } saved) return;
            (deckIdx, _deadBossId) = (saved.selectDeck, saved.deadBossId);
            ed.TakeUpTowerBattle(saved);
        }

        /// <summary>The first team with a unit begins.</summary>
        public override IEnumerator StartUp()
        {
            FindUnits();
            if (gm.interruptedData == null)
            {
                deckIdx = Math.Max(0, Array.FindIndex(myDeck, static chara => chara != null)) / (2 * Places);
                ed.UpdateUsedTowerTeam((uint)deckIdx + 1);
            }
            btMng.SetSelectTeamCallback(ShowTeam, SelectDeck);
            btMng.ChangeTeam(deckIdx + 1);
            yield return base.StartUp();
        }

        public override void LoadEnd()
        {
            base.LoadEnd();
            if (isInterruptedSetUp) gm.boostMng.BoostCheck(gm.friendBossBoost, true);
            CreateMarkers();
        }

        public override void NextLoadEnd()
        {
            PlaceMarkers();
            _deadBossId = 0;
        }

        // ---- phases ---------------------------------------------------------------------------------------------

        public override void Update()
        {
            switch (phase)
            {
                case Phase.Start:
                    CreateEnemyAtTurnStart();
                    phase = isInterruptedSetUp && gm.interruptedData.isSelectedDeck ? Phase.TurnChange : Phase.ChangeDeck;
                    break;
                case Phase.ChangeDeck when !isEvent: StartChangeDeck(); break;
                case Phase.ChangeWait:
                    gm.OtherInputUpdate();
                    ShowButtons(gm.bpMng.transitMode == TransitMode.Battle_Main);
                    break;

                case Phase.NextFloor when isEvent || isAction || !BossBoostGet(): break;
                case Phase.NextFloor:
                    TakeBoost();
                    NextFloor();
                    break;

                case Phase.RefreshGameOver: phase = Array.Exists(deckHP, static hp => hp.value > 0) ? Phase.TeamDefeat : Phase.GameOverTowerSetup; break;
                case Phase.TeamDefeat: UpdateDefeat(); break;
                case Phase.GameOverTowerSetup:
                    gm.bpMng.OpenDefeatAllTeamsConfirmWindow();
                    phase = Phase.GameOverTower;
                    break;
                case Phase.GameOverTower when !gm.bpMng.IsOpenDefeatAllTeamsConfirmWindow: phase = Phase.GameOver; break;
                case Phase.GameOverTower: break;
                default: base.Update(); break;
            }
        }

        /// <summary>Called every frame after a defeat while other teams can still fight.</summary>
        private void UpdateDefeat()
        {
            if (!defeatMng.IsFailed)
            {
                gm.timeMng.SetTime(BattleTimeManager.TimeCase.Failed, true);
                defeatMng.GameDefeat();
            }
            defeatMng.Update();
        }

        private void DefeatEnd()
        {
            PreBuddyLastUpdate();
            defeatMng.Continue();
            gm.timeMng.SetTime(BattleTimeManager.TimeCase.Failed, false);
            phase = Phase.ChangeDeck;
        }

        public override void Destroy() => defeatMng.Destroy();
    }
}
