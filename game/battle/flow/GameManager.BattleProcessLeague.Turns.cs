using static BattleHelpMessage;
using static BattleInfoConnecter;
using static BattleTutorialManager.CheckPoint;

public partial class GameManager
{
    /// <summary>The turns of a league battle. After each turn, the players wait for each other.</summary>
    public sealed partial class BattleProcessLeague
    {
        /// <summary>The countdown effect has numbers from this one down to 0, the last turn.</summary>
        private const int CountedTurns = 9;

        /// <summary>Whether a unit has reached the end of the track and has the turn.</summary>
        private bool isNextUnit;
        /// <summary>The move to make after the collected items have taken effect.</summary>
        private ConnectInfo? receiveAction;
        /// <summary>The thinking time of this player's last turn, in seconds.</summary>
        private float lastTime = -1;

        protected override float ThinkLimit => limit.GetTimer(turn) is >= 0 and var seconds ? seconds : base.ThinkLimit;
        protected override Phase turnBegin => Phase.StepSetup;
        /// <summary>Offline, a match against the computer doesn't continue either. The end of a match isn't reported before it is recorded.</summary>
        protected override bool canTellOthers => seenResult == null && cpu is null or { isLastConnect: true };

        // ---- phases ---------------------------------------------------------------------------------------------

        public override void Update()
        {
            RecordSeen();
            switch (phase)
            {
                case Phase.Start: phase = Phase.RefreshWait; break;

                case Phase.StepSetup:
                    SetUpStep();
                    phase = Phase.StepReady;
                    break;
                case Phase.StepReady when bsViewer.isOpen:
                    speedMng.Next();
                    phase = Phase.StepUpdate;
                    break;
                case Phase.StepUpdate: Run(); break;

                case Phase.TurnChange: ChangeTurn(); break;
                case Phase.Prepared:
                    checkPoint = TurnChangeEnd;
                    phase = Phase.Touch;
                    UnitPreparation(true);
                    cpu?.CpuRefresh(currentBuddy, ThinkLimit);
                    break;
                case Phase.Touch when Choose(): phase = Phase.Action; break;
                case Phase.Action: Act(); break;
                case Phase.TurnUpdate:
                    BuddyRefresh();
                    TurnUpdate();
                    DefeatedResultReflect();
                    checkPoint = ActionEnd;
                    CheckDestroyToNextPhase(Phase.RefreshWait, true);
                    break;

                case Phase.RefreshWait or Phase.RefreshGameOver or Phase.RefreshGameClear or Phase.RefreshVSResult: WaitForOthers(); break;
                case Phase.GameClear: UpdateClear(); break;
                case Phase.GameOver: UpdateFailed(false); break;
                case Phase.GiveUp: UpdateFailed(true); break;
                case Phase.VSResult: UpdateVSResult(); break;
            }
        }

        private void SetUpStep()
        {
            clockTimer.UpdateCount(Unknown);
            ResetMessage();
            isNextUnit = false;
            foreach (var buddy in _deck.Reverse().Where(static buddy => buddy.isFront)) buddy.front.UpdatePassiveStatus();
            PreBuddyLastUpdate();
            TurnSetUp();
            bsViewer.Open();
        }

        /// <summary>Moves all units along the track until one reaches the end. Other things that arrive only interrupt the movement.</summary>
        private void Run()
        {
            gm.OtherInputUpdate();
            if (!speedMng.Update()) return;
            phase = isNextUnit ? Phase.TurnChange : Phase.StepReady;
            if (isNextUnit) bsViewer.Close();
        }

        private void ActiveBuddy(BuddyUnit buddy)
        {
            if (!UpdateSelectBuddy(buddy)) return;
            isNextUnit = true;
            index = Array.IndexOf(_deck, buddy);
            CheckEmitPotion();
        }

        private void ChangeTurn()
        {
            ed.RecordTotalDamage();
            Net.BattleInterruptedData.RecordReport(lbr);
            UpdateSelector();
            gm.SetSelectHP(currentBuddy.front.hpCounter, currentBuddy.front.maxHpCounter);
            PlayCountDown(limit.GetLastTurn(turn));
            BuddyChangeSetUp();
            DefeatedResultReflect();
            gm.gimmickDead = false;
            checkPoint = TurnChangeStart;
            CheckDestroyToNextPhase(Phase.Prepared, false);
        }

        private void UpdateSelector()
        {
            gm.connecter.SetSelectorIndex(isHostTurn ? 0 : 1);
            LetChoose(isHostTurn == isStartHost, ed.otherLeagueTeam.playerName);
            if (selectPlayer) PlayShrinkAlert();
            else cpu?.Refresh(currentBuddy, ThinkLimit);
        }

        /// <summary>Warns this player if there is less time to think than in the last turn.</summary>
        private void PlayShrinkAlert()
        {
            if (ThinkLimit < lastTime) PlayOnce(gm.CreateShrinkAlertEffect());
            lastTime = ThinkLimit;
        }

        /// <summary>Shows a countdown in the last turns: first the previous number, then the remaining one.</summary>
        private void PlayCountDown(int turns)
        {
            countTimer.UpdateCount(turns);
            if (turns < 0 || turns > Math.Min(limit.countDown, CountedTurns)) return;
            gm.floorEffect = gm.CreateCountDownEffect();
            if (gm.floorEffect == null) return;
            gm.floorEffect.SetPlayEndDestroy(true);
            gm.floorEffect.PlayEffect($"{turns + 1}", $"{turns - 1}"); // a missing label means the start or the end of the effect
        }

        // ---- the move -------------------------------------------------------------------------------------------

        /// <summary>Waits for the move of the player who has the turn. Returns true when the unit starts to act.</summary>
        private bool Choose()
        {
            if (HasMove()) return Take(receiveInfo.Value);
            if (!selectPlayer && gm.connecter.isShared) TellSilence();
            ChooseForAll();
            return !selectPlayer && isCPU && LetComputerChoose();
        }

        private bool Take(ConnectInfo move)
        {
            gm.touchMng.Reset();
            // If the two units can't swap, the one in front acts, whatever the move says.
            if (move.change != currentBuddy.change && gm.changeMng.SetChangeBuddy(currentBuddy)) return false;
            ExItemAction(move.point);
            receiveAction = move;
            FixStartAction();
            return true;
        }

        private bool LetComputerChoose()
        {
            if (cpu.isThink)
            {
                cpu.Update();
                return false;
            }
            if (!cpu.SetAIActionInfo()) return false;
            gm.touchMng.Reset();
            FixStartAction();
            return true;
        }

        private void Act()
        {
            gm.OtherInputUpdate();
            if (isAction) return;
            if (receiveAction is { } move)
            {
                receiveAction = null;
                ReflectActionInfo(currentBuddy.front, move);
                return;
            }
            DefeatedResultReflect();
            gm.markerMng.Clear();
            phase = Phase.TurnUpdate;
        }

        // ---- between turns --------------------------------------------------------------------------------------

        /// <summary>Whether the opponent has stopped responding. This costs the opponent the match, but not before both have begun.</summary>
        private bool isOpponentSilent => gm.connecter.hasBegun && rooms.isAnybodySilent;

        protected override void ConnectRefreshWait()
        {
            var help = gm.container.helpMessage;
            if (gm.connecter.isShared && isOpponentSilent) help.ViewSilence(ed.otherLeagueTeam.playerName);
            else if (!canTellOthers) help.ViewMessage(MessageType.ConnectWait);
            else base.ConnectRefreshWait();
        }

        /// <summary>Shows whether the connection is broken or the opponent is just thinking for a long time.</summary>
        private void TellSilence()
        {
            var help = gm.container.helpMessage;
            if (isOpponentSilent) help.ViewSilence(ed.otherLeagueTeam.playerName);
            else if (help.messageType == MessageType.Silence) help.ViewTurn(ed.otherLeagueTeam.playerName);
        }

        /// <summary>When this is first called, both players have reached the field. From then on, a match between friends counts.</summary>
        public override void Next()
        {
            base.Next();
            if (!gm.connecter.isShared || !ed.isFriendBattle || ed.userInfo.isMatchingHash) return;
            ed.userInfo.isMatchingHash = true;
            ed.userInfo.Save();
            rooms.Client?.lastWord = SyncKeyString.GameExit;
        }

        public override void PrevFixedUpdate(bool advance)
        {
            if (gm.connecter.isShared) gm.connecter.LeagueUpdate(phase != Phase.Start);
            if (remainUIGuest == null) return; // the teams haven't been created yet
            bsViewer.BattleUpdate();
            bLeagueName.BattleUpdate();
            remainUIHost.BattleUpdate();
            remainUIGuest.BattleUpdate();
            TakeNext();
        }

        public override void FixedUpdate(bool advance)
        {
            base.FixedUpdate(advance);
            for (int i = _deck.Length - 1; i >= 0; i--) _deck[i].LeagueUpdate();
            HpBar.gUpdate();
        }
    }
}
