using static BattleHelpMessage;
using static CommonManager;
using static GameConfig;
using static TransitMode;

public partial class GameManager
{
    /// <summary>Defeated units, players who leave, and the result of the match.</summary>
    public sealed partial class BattleProcessLeague
    {
        private readonly HashSet<CharacterUnit> defeatUnits = [];

        private Remain ownRemain => isStartHost ? remainHost : remainGuest;
        private Remain otherRemain => isStartHost ? remainGuest : remainHost;

        // ---- defeated units -------------------------------------------------------------------------------------

        /// <summary>A unit costs its side only one life, even if it is defeated several times.</summary>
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

        /// <summary>A unit's bit is that of the place where it started.</summary>
        private void ReportDefeat(CharacterUnit unit, bool isHost)
        {
            int bit = 1 << 2 * Array.IndexOf(DeckOf(isHost), unit.currentBuddy) + (unit == unit.currentBuddy.startFront ? 0 : 1);
            if (isHost == isStartHost) lbr.deadUnit_Player |= bit;
            else lbr.deadUnit_Opponent |= bit;
        }

        /// <summary>Applies what a defeat gives to friendly units, and replaces defeated units with their partners.</summary>
        private void DefeatedResultReflect()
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

        // ---- the result -----------------------------------------------------------------------------------------

        /// <summary>Goes to the given phase if both sides have lives and turns left. Otherwise the match ends.</summary>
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
            ResultCodeReflect();
        }

        /// <summary>The side that lost fewer units wins. If both lost the same number, the one with more HP left wins.</summary>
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

        private void ResultCodeReflect()
        {
            ToMainPage();
            vsResultMng.victoryEffect = gm.CreateVictoryEffect_League;
            vsResultMng.defeatEffect = gm.CreateDefeatEffect_League;
            bool isUneven = Remain.CompareRemain(remainHost, remainGuest) != 0;
            vsResultMng.drawEffect = isUneven ? gm.CreateRemainEvenEffect : gm.CreateEvenEffect;
            (vsResultMng.unitNameLabel, vsResultMng.scoreLabel) = (CreateResultUnitNameLabel, CreateResultScoreLabel);
            var (result, exit) = _resultCode.HasFlag(ResultCode.Victory) ? (LeagueResultType.Win, gm.ClearBattleExit)
                : _resultCode.HasFlag(ResultCode.Defeat) ? (LeagueResultType.Lose, gm.FailedBattleExit) : (LeagueResultType.Draw, (Action)gm.DrawBattleExit);
            vsResultMng.endCall = exit;
            (seenResult, phase) = (result, Phase.RefreshVSResult);
        }

        private UILabel CreateResultUnitNameLabel(bool isMine) =>
            CreateResultLabel(templates.unitNameLabel, (isMine ? ed.myLeagueTeam : ed.otherLeagueTeam).playerName);

        private UILabel CreateResultScoreLabel(bool isMine) =>
            CreateResultLabel(templates.scoreLabel, $"{(isMine ? ownRemain : otherRemain).getTotal:#,0}");

        private UILabel CreateResultLabel(UILabel template, string text)
        {
            var label = Make(template, gm.container.overPanel);
            if (label == null) return null;
            label.text = text;
            label.sceneObject.SetActive(true);
            return label;
        }

        /// <summary>The result on this device until it is final; otherwise null.</summary>
        private LeagueResultType? seenResult;

        private bool isMoveUnheard => gm.connecter.isShared && rooms.Client.isMoveUnheard;

        /// <summary>
        /// Records the result once the opponent has received the last move. Until then, the opponent may still win by staying, and a player who closes the game
        /// has lost.
        /// </summary>
        private void RecordSeen()
        {
            if (seenResult is { } result && (phase == Phase.VSResult || !isMoveUnheard)) Record(result, 0);
        }

        /// <summary>Makes the result final, whatever happens to the device afterwards.</summary>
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
                InitVSResultManager();
            }
            vsResultMng.Update();
            gm.container.nextTap.ViewMessage(vsResultMng.awaitsTouch ? MessageType.NextTap : MessageType.None);
        }

        private void InitVSResultManager()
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

        // ---- players who leave ----------------------------------------------------------------------------------

        public override bool DisconnectCheck()
        {
            if (gm.isDialog) return true;
            if (!isInitialized) return false;
            if (isCPU) CheckDevice();
            else if (gm.connecter.isShared) CheckRoom();
            return false;
        }

        /// <summary>Which player left first. A player who leaves after the opponent hasn't lost.</summary>
        private ResultCode disconnectResult;

        /// <summary>
        /// Whether nothing has to be shown before the match can end. On a slow device, a move may still be due whose player has already seen how it decides the
        /// match, and has left.
        /// </summary>
        private bool canEnd => phase is Phase.Start or Phase.RefreshWait || phase == Phase.Touch && !HasMove();

        /// <summary>
        /// Ends the match when a player has left, but not before the current action has been shown. If the match is decided, the wait for that player ends.
        /// </summary>
        private void CheckRoom()
        {
            bool isAlone = IsHeldUp() || rooms.PlayerCountInRoom < 2;
            if (disconnectResult == 0 && isAlone)
                disconnectResult = rooms.wasLeft || hasOpponentQuit ? ResultCode.EnemyDisconnect : ResultCode.Disconnect;
            if (disconnectResult == 0) return;
            bool isLeft = disconnectResult == ResultCode.EnemyDisconnect;
            if (canEnd && !gm.isSendGiveUp && !ed.isLeagueResultData || isResultVoid)
            {
                if (ed.isFriendBattle && !hasBegunForBoth && !hasOpponentGivenUp) EndUnfought(isLeft);
                else OpenDisconnectWindow(isLeft);
            }
            else if (phase != Phase.RefreshWait) GoOn();
        }

        /// <summary>
        /// Whether the result on this device doesn't count. This is so if the opponent gave up or closed the game before seeing it, or if this device is cut
        /// off and its last move may not have arrived. In that case, the opponent has won by staying, and two losses are better than two wins.
        /// </summary>
        private bool isResultVoid => phase == Phase.RefreshVSResult
            && (disconnectResult == ResultCode.EnemyDisconnect ? hasOpponentQuit : isMoveUnheard);

        /// <summary>Whether the opponent has given up, or has closed the game before the match was decided.</summary>
        private bool hasOpponentQuit => hasOpponentGivenUp || rooms.HasHeard(SyncKeyString.GameExit);

        /// <summary>False also if the opponent closed the game before receiving the message that this player has reached the field.</summary>
        private bool hasBegunForBoth => gm.connecter.hasBegun && !rooms.HasHeard(SyncKeyString.NotBegun);

        /// <summary>Whether the opponent has given up, perhaps before this device had loaded the battle.</summary>
        private bool hasOpponentGivenUp => gm.call_giveup || rooms.HasHeard(SyncKeyString.GiveUp);

        private void CheckDevice()
        {
            if (cpu.isDisconnect || ed.isLeagueResultData) return;
            cpu.timeOut = Services.device.isOnline;
            if (!cpu.isTimeOut || !canEnd) return;
            cpu.SetDisconnect();
            OpenDisconnectWindow(false);
        }

        /// <summary>Ends a match between friends in which one of them never reached the field. Neither has won or lost.</summary>
        private void EndUnfought(bool isLeft)
        {
            ToMainPage();
            ed.DeleteLeagueResultData();
            EndWithout(isLeft ? ConfirmDialogType.LeagueUnfoughtOpponentLeft : ConfirmDialogType.LeagueUnfoughtConnectOut, League_SelectFriendBattle);
        }

        /// <summary>Ends the match because a player has left, and shows a notice about it.</summary>
        private void OpenDisconnectWindow(bool isWon)
        {
            ToMainPage();
            bool isGivenUp = isWon && hasOpponentGivenUp;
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
