using Net;
using static CommonManager;
using static GameConfig;

public partial class GameManager
{
    /// <summary>
    /// Up to three players against the enemies of a mission. Each controls one place, and all see the same battle, because only the moves are transferred. The
    /// host controls the places of players who left, and continues alone if all others have left.
    /// </summary>
    public sealed partial class BattleProcessMulti : BattleProcessSolo
    {
        private const int WarningSeconds = 10;

        public override bool isAutoMode => false;
        public override bool isNetwork => gm.connecter.isShared;
        protected override IEnumerable<CharaData> chosenUnits => ed.getMultiTeamCharaData.Select(static chara => chara is { chara_id: not 0 } ? chara : null);
        protected override BattleMode mode => BattleMode.Multi;

        public override void Initialize()
        {
            base.Initialize();
            clockTimer = gm.container.networkTimer;
            clockTimer.sceneObject.SetActive(true);
            clockTimer.transform.localPosition = gm.bpMng.optionAutoRoot.localPosition; // this space is free, because there is no automatic play in this mode
            clockTimer.warningCount = WarningSeconds;
            clockTimer.UpdateCount(Unknown);
            for (int i = 0; i < Places; i++) _deck[i].frame.SetPlayerNumber(i + 1);
        }

        public override void InterruptedSetUp() { }

        public override void InterruptedInternal(BattleInterruptedData data) { }

        public override void LoadEnd()
        {
            base.LoadEnd();
            gm.markerMng.SetCommunication(_deck);
            if (CommonManager.isInstance) CommonManager.instance.multiStampCallback = SendStamp;
        }

        // ---- turns ----------------------------------------------------------------------------------------------

        /// <summary>All players wait for each other before each turn and at the end.</summary>
        public override void Update()
        {
            switch (phase)
            {
                case Phase.Start:
                    CreateEnemyAtTurnStart();
                    phase = Phase.WaveSetup;
                    break;
                case Phase.WaveAtkEnd when !isEvent: EndEnemies(Phase.RefreshWait); break;
                case Phase.EnemyEnd when !isEvent: EndEnemies(Phase.WaveSetup); break;
                case Phase.Touch when !isEvent && HasMove():
                    if (SetReceiveInfo(currentBuddy)) phase = Phase.Action;
                    break;
                case Phase.Touch when !isEvent: ChooseForAll(); break;
                case Phase.RefreshWait or Phase.RefreshGameOver or Phase.RefreshGameClear: WaitForOthers(); break;
                case Phase.WaveAtkEnd or Phase.EnemyEnd or Phase.Touch: break;
                default: base.Update(); break;
            }
            if (isNetwork) Point();
        }

        /// <summary>Doesn't save the battle: it can't be resumed after others have continued it.</summary>
        protected override void SaveTurn() { }

        protected override void TellWhoseTurn() => LetChoose(gm.connecter.SetSelectorIndex(index), gm.connecter.selectorName);

        public override void PrevFixedUpdate(bool advance)
        {
            gm.connecter.MultiUpdate(phase != Phase.Start);
            TakeNext();
        }

        public override void Destroy()
        {
            if (CommonManager.isInstance) CommonManager.instance.multiStampCallback = null;
            LeaveRoom();
        }

        // ---- players who leave ----------------------------------------------------------------------------------

        private bool isFirstDisconnectCheck = true;

        public override bool DisconnectCheck()
        {
            if (IsHeldUp() && rooms.IsHost) // only the host removes players who don't respond: a guest loses nothing by leaving
            {
                foreach (int number in gm.connecter.FindAwaited(phase == Phase.Touch)) rooms.KickPlayer(number);
            }
            if (!isNetwork
                || phase is not (Phase.Start or Phase.Touch or Phase.RefreshWait or Phase.RefreshGameOver or Phase.RefreshGameClear or Phase.GameOver)) return false;
            if (!rooms.IsHost && !rooms.IsHostPlayerExist)
            {
                if (phase == Phase.RefreshGameClear)
                {
                    LeaveOthers(); // the battle is won, and the host has already gone to the rewards
                    GoOn();
                    return false;
                }
                EndWithoutHost();
                return true;
            }
            string gone = FindGone();
            bool isAlone = rooms.IsHost && rooms.PlayerCountInRoom <= 1, isCutOff = isAlone && !rooms.wasLeft, isNobodyNew = string.IsNullOrEmpty(gone);
            if (isNobodyNew && (!isAlone || rooms.LeftPlayerCount > 0)) return false;
            if (isAlone)
            {
                LeaveOthers();
                gm.battleMode = BattleMode.Normal;
            }
            if (phase == Phase.RefreshGameClear)
            {
                gm.connecter.DisconnectNextCheck();
                return false;
            }
            gm.connecter.SyncPause();
            if (index >= 0 && phase != Phase.GameOver) TellWhoseTurn(); // after a defeat, guests wait for the host's decision
            if (isCutOff) TellAndWait(ed.GetLanguageData("battle_cut_off"), FightOn);
            else if (isNobodyNew) FightOn();
            else TellAndWait(ed.GetLanguageData(rooms.IsHost ? "battle_host_leads" : "system_559", gone), FightOn);
            return false;
        }

        private void FightOn()
        {
            gm.connecter.SyncRestart();
            gm.connecter.DisconnectNextCheck();
            DisconnectCheck(); // others may have left in the meantime
            // The server may be gone, too. It takes a while to find out, and the battle may be over by then.
            if (!isNetwork) NetworkManager.instance.LookForServer(() =>
            {
                if (gm != null && !gm.isDialog && phase is < Phase.RefreshGameOver or Phase.NextFloor)
                    TellAndWait(ed.GetLanguageData("battle_no_server"), static () => { });
            });
        }

        /// <summary>Returns the names of players who left, at most two at a time.</summary>
        private string FindGone()
        {
            if (isFirstDisconnectCheck)
            {
                isFirstDisconnectCheck = false;
                return rooms.CheckAndRebuildPlayersOrder();
            }
            if (rooms.LeftPlayerCount == 0) return "";
            if (gm.bpMng.transitMode == TransitMode.Battle_OtherMenu_Setting)
            {
                SceneManager.instance.Go(TransitMode.Battle_Menu);
                return "";
            }
            string[] names = [rooms.PullLeftPlayerName(), rooms.PullLeftPlayerName()];
            return string.Join(", ", names.Where(static name => name != null));
        }

        /// <summary>Without the host, the server accepts no result.</summary>
        private void EndWithoutHost()
        {
            gm.battleMode = BattleMode.Normal;
            EndWithout(rooms.wasLeft ? ConfirmDialogType.MultiDisconnectError : ConfirmDialogType.MultiConnectOut, TransitMode.Home_Home);
        }
    }
}
