using static BattleHelpMessage;
using static CommonManager;
using static GameConfig;
using static TransitMode;

public partial class GameManager
{
    /// <summary>Who falls, who leaves, and who has won.</summary>
    public sealed partial class BattleProcessLeague
    {
        private readonly HashSet<CharacterUnit> defeatUnits = [];

        private Remain ownRemain => isStartHost ? remainHost : remainGuest;
        private Remain otherRemain => isStartHost ? remainGuest : remainHost;

        // ---- who falls ------------------------------------------------------------------------------------------

        /// <summary>Each unit costs its side one life, however often it falls.</summary>
        protected override bool DefeatUnit(CharacterUnit unit)
        {
            if (!defeatUnits.Add(unit)) return false;
            unit.SetIconColor(Color.grey);
            if (currentBuddy != null)
            {
                unit.currentBuddy.front.RemoveBuddyBuff();
                unit.currentBuddy.back.RemoveBuddyBuff();
            }
            bool isHost = unit.isDefender;
            (isHost ? remainHost : remainGuest).Decrement();
            (isHost ? remainUIHost : remainUIGuest).RemoveLife(unit);
            ReportDefeat(unit, isHost);
            unit.DefeatAction(DeckOf(isHost), DeckOf(!isHost));
            return true;
        }

        /// <summary>A unit's bit is that of the place where it began.</summary>
        private void ReportDefeat(CharacterUnit unit, bool isHost)
        {
            int bit = 1 << 2 * Array.IndexOf(DeckOf(isHost), unit.currentBuddy) + (unit == unit.currentBuddy.startFront ? 0 : 1);
            if (isHost == isStartHost) lbr.deadUnit_Player |= bit;
            else lbr.deadUnit_Opponent |= bit;
        }

        /// <summary>Friends take what a defeat brings them, and partners the place of those who have fallen.</summary>
        private void ReflectDefeats()
        {
            foreach (var buddy in hostDeck.Reverse().Concat(guestDeck.Reverse()))
            {
                bool isStanding = !buddy.isFront || buddy.front.isAlive;
                if (buddy.isFront) buddy.front.DefeatFriendResultReflect(true);
                if (!buddy.isBack) continue;
                if (isStanding || !buddy.back.isAlive)
                {
                    buddy.back.DefeatFriendResultReflect(false);
                    continue;
                }
                buddy.back.RemoveBuddyBuff();
                gm.ForcedChangeBuddy(buddy);
                buddy.front.DefeatFriendResultReflect(true);
            }
        }

        // ---- who has won ----------------------------------------------------------------------------------------

        /// <summary>Goes to a phase as long as both sides have lives and turns are left.</summary>
        private void CheckDestroyToNextPhase(Phase next, bool isTurnOver)
        {
            bool isLimitPassed = limit.isTurnLimit(turn + (isTurnOver ? 1 : 0));
            if (isLimitPassed || !ownRemain.isLife && !otherRemain.isLife) Judge(isLimitPassed);
            else if (ownRemain.isLife && otherRemain.isLife)
            {
                phase = next;
                return;
            }
            else _resultCode |= ownRemain.isLife ? ResultCode.Victory : ResultCode.Defeat;
            ReflectResult();
        }

        /// <summary>Whoever has lost fewer units is ahead, and then who has more HP left.</summary>
        private void Judge(bool isLimitPassed)
        {
            if (isLimitPassed) countTimer.UpdateCount(0);
            remainHost.SetTotalLife(Sum(hostDeck));
            remainGuest.SetTotalLife(Sum(guestDeck));
            _resultCode |= ResultCode.TurnLimit | Remain.Result(ownRemain, otherRemain) switch
            {
                > 0 => ResultCode.Victory,
                < 0 => ResultCode.Defeat,
                _ => ResultCode.Draw,
            };

            static int Sum(BuddyUnit[] places) => BuddyUnit.GetBuddyUnits(places).Sum(static unit => unit.hp);
        }

        private void ReflectResult()
        {
            ToMainPage();
            vsResultMng.victoryEffect = () => gm.CreateEffect(BattleEffects.VictoryLeague);
            vsResultMng.defeatEffect = () => gm.CreateEffect(BattleEffects.DefeatLeague);
            bool isUneven = Remain.CompareRemain(remainHost, remainGuest) != 0;
            vsResultMng.drawEffect = () => gm.CreateEffect(isUneven ? BattleEffects.RemainEven : BattleEffects.Even);
            vsResultMng.unitNameLabel = isMine => CreateResultLabel(templates.unitNameLabel, (isMine ? ed.myLeagueTeam : ed.otherLeagueTeam).playerName);
            vsResultMng.scoreLabel = isMine => CreateResultLabel(templates.scoreLabel, $"{(isMine ? ownRemain : otherRemain).getTotal:#,0}");
            var (result, exit) = _resultCode.HasFlag(ResultCode.Victory) ? (LeagueResultType.Win, gm.ClearBattleExit)
                : _resultCode.HasFlag(ResultCode.Defeat) ? (LeagueResultType.Lose, gm.FailedBattleExit) : (LeagueResultType.Draw, (Action)gm.DrawBattleExit);
            vsResultMng.endCall = exit;
            (seenResult, phase) = (result, Phase.RefreshVSResult);
        }

        private UILabel CreateResultLabel(UILabel template, string text)
        {
            var label = Make(template, gm.container.overPanel);
            if (label == null) return null;
            label.text = text;
            label.sceneObject.SetActive(true);
            return label;
        }

        /// <summary>How it has ended on this device, as long as it isn't decided.</summary>
        private LeagueResultType? seenResult;

        private bool isMoveUnheard => gm.connecter.isShared && rooms.Client.isMoveUnheard;

        /// <summary>It counts when the opponent knows the last move: until then he may win by staying, and whoever closes his game has lost.</summary>
        private void RecordSeen()
        {
            if (seenResult is { } result && (phase == Phase.VSResult || !isMoveUnheard)) Record(result, 0);
        }

        /// <summary>From now on the match is decided, whatever happens to the device.</summary>
        private void Record(LeagueResultType result, uint giveup)
        {
            seenResult = null;
            ed.SetLeagueResultData((uint)result, giveup, (uint)gm.getTurn, (uint)gm.getMaxCombo);
            rooms.Client?.lastWord = null;
        }

        private void UpdateVSResult()
        {
            ResetMessage();
            if (gm.finishEffect != null || gm.syncActions.Count > 0 || isAction) return;
            if (!vsResultMng.IsUpdate)
            {
                gm.timeMng.SetTime(BattleTimeManager.TimeCase.Draw, true);
                ShowResult();
            }
            vsResultMng.Update();
            gm.container.nextTap.ViewMessage(vsResultMng.awaitsTouch ? MessageType.NextTap : MessageType.None);
        }

        private void ShowResult()
        {
            vsResultMng.SetTeamA(Create(otherRemain, false));
            vsResultMng.SetTeamB(Create(ownRemain, true));
            foreach (var row in new[] { remainUIHost, remainUIGuest }) row.sceneObject.SetActive(false);
            vsResultMng.Start(_resultCode);

            BattleRemain Create(Remain remain, bool isMine)
            {
                var row = CreateRemain(remain, isMine);
                row.transform.SetParent(gm.container.overPanel.transform);
                remain.Reflect(row);
                return row;
            }
        }

        // ---- who leaves -----------------------------------------------------------------------------------------

        public override bool DisconnectCheck()
        {
            if (gm.isDialog) return true;
            if (!isInitialized) return false;
            if (isCPU) CheckDevice();
            else if (gm.connecter.isShared) CheckRoom();
            return false;
        }

        /// <summary>Who has left first; whoever follows him hasn't lost.</summary>
        private ResultCode disconnectResult;

        private bool canEnd => phase is Phase.Start or Phase.Touch or Phase.RefreshWait;

        /// <summary>A match ends with its room, but what goes on in it is shown first. In one that is decided nobody waits for who has left.</summary>
        private void CheckRoom()
        {
            bool isAlone = IsHeldUp() || rooms.PlayerCountInRoom < 2;
            if (disconnectResult == 0 && isAlone)
                disconnectResult = rooms.wasLeft ? ResultCode.EnemyDisconnect : ResultCode.Disconnect;
            if (disconnectResult == 0) return;
            bool isLeft = disconnectResult == ResultCode.EnemyDisconnect;
            if (canEnd && !gm.isSendGiveUp && !ed.isLeagueResultData || isResultVoid)
            {
                if (ed.isFriendBattle && !gm.connecter.hasBegun) EndUnfought(isLeft);
                else EndByDisconnection(isLeft);
            }
            else if (phase != Phase.RefreshWait) GoOn();
        }

        /// <summary>
        /// What was seen here doesn't count for an opponent who gave up, or closed his game, before he had seen it. Nor does it for whoever is gone while nobody
        /// knows whether his last move has arrived: if not, the other has won by staying, and better two lose than two win.
        /// </summary>
        private bool isResultVoid => phase == Phase.RefreshVSResult
            && (disconnectResult == ResultCode.EnemyDisconnect ? gm.call_giveup || rooms.HasHeard(SyncKeyString.GameExit) : isMoveUnheard);

        private void CheckDevice()
        {
            if (cpu.isDisconnect || ed.isLeagueResultData) return;
            cpu.timeOut = Services.device.isOnline;
            if (!cpu.isTimeOut || !canEnd) return;
            cpu.SetDisconnect();
            EndByDisconnection(false);
        }

        /// <summary>One of two friends has never come to the field, so neither has won or lost.</summary>
        private void EndUnfought(bool isLeft)
        {
            ToMainPage();
            ed.DeleteLeagueResultData(); // the next start would tell of a defeat
            EndWithout(isLeft ? ConfirmDialogType.LeagueUnfoughtOpponentLeft : ConfirmDialogType.LeagueUnfoughtConnectOut, League_SelectFriendBattle);
        }

        /// <summary>A notice tells who is gone; with it the match is over.</summary>
        private void EndByDisconnection(bool isWon)
        {
            ToMainPage();
            bool isGivenUp = isWon && gm.call_giveup;
            _resultCode |= !isWon ? ResultCode.Disconnect : isGivenUp ? ResultCode.EnemyGiveUp : ResultCode.EnemyDisconnect;
            Record(isWon ? LeagueResultType.Win : LeagueResultType.Lose, isWon ? 0u : 2);
            LeaveOthers();
            TellAndWait(ed.GetLanguageData(!isWon ? "system_797" : isGivenUp ? "system_794" : "system_796"),
                () => phase = isWon ? Phase.GameClear : Phase.GameOver);
        }

        private void ToMainPage()
        {
            if (gm.isOpenMenuWindow) gm.bpMng.StartBattleMainMode();
        }
    }
}
