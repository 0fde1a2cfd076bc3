using System.Collections;
using static BattleHelpMessage;
using static CommonManager;

public partial class GameManager
{
    /// <summary>The parts of the flow that battles with other players need: limited thinking time, and waiting for each other after each turn.</summary>
    public abstract partial class BattleProcessSupport
    {
        private const float DEFAULT_MULTI_THINK_TIME = 20;
        /// <summary>The value of a clock while no player is choosing.</summary>
        protected const int Unknown = -1;

        /// <summary>The remaining thinking time, in seconds.</summary>
        protected float multiThinkTime;
        protected BattleNetworkTimer clockTimer;
        /// <summary>Whether all players have finished the turn.</summary>
        private bool receiveNext;

        protected static MultiplayManager rooms => MultiplayManager.instance;

        /// <summary>Whether this player is choosing now.</summary>
        protected bool selectPlayer { get; private set; } = true;
        protected virtual float ThinkLimit => DEFAULT_MULTI_THINK_TIME;

        /// <summary>The phase with which the next turn begins.</summary>
        protected virtual Phase turnBegin => Phase.TurnChange;

        /// <summary>Whether players who aren't choosing can point at something on the field.</summary>
        protected virtual bool canPoint => false;

        /// <param name="player">The name of the player who has the turn.</param>
        protected void LetChoose(bool isOwn, string player)
        {
            selectPlayer = isOwn;
            if (isOwn) gm.container.helpMessage.ViewMessage(MessageType.None);
            else gm.container.helpMessage.ViewTurn(player, canPoint);
            if (isOwn && CommonManager.isInstance && CommonManager.instance.isOpenMultiStampMenu) CommonManager.instance.CloseMultiStampMenu();
            gm.touchMng.SetSpector(!isOwn);
            if (isOwn)
            {
                multiThinkTime = ThinkLimit;
                clockTimer.SetLimit(ThinkLimit);
            }
            if (!isOwn || !isNetwork) clockTimer.UpdateCount(Unknown);
        }

        /// <summary>Whether a move has arrived. Moves from players who don't have the turn are discarded.</summary>
        protected bool HasMove()
        {
            if (receiveInfo is { } move && !gm.connecter.IsFromActor(move)) receiveInfo = null;
            return receiveInfo != null;
        }

        /// <summary>
        /// Sends this player's choice to all players. It is executed when it comes back. If the thinking time runs out, the unit attacks from where it is.
        /// </summary>
        protected void ChooseForAll()
        {
            gm.InputUpdate();
            if (isTouchFix)
            {
                CloseCharaDetail();
                var chosen = CreateConnectInfo();
                gm.touchMng.Reset();
                gm.SendInfo(chosen);
            }
            else if (selectPlayer && isNetwork) Think();
        }

        private void Think()
        {
            if (gm.connectMng.isUpdate) return; // the names of new bonds cover the field
            multiThinkTime = Math.Max(0, multiThinkTime - Time.delta);
            clockTimer.SetTime(multiThinkTime);
            if (multiThinkTime > 0) return;
            CloseCharaDetail();
            SendTimeOut();
        }

        /// <summary>Lets the unit attack from where it is, because the thinking time has run out.</summary>
        private void SendTimeOut()
        {
            gm.SendInfo(CreateTimeOutInfo());
            gm.touchMng.Reset();
            gm.EndTouchAction();
        }

        // ---- waiting for each other -----------------------------------------------------------------------------

        protected virtual bool canTellOthers => true;

        protected void WaitForOthers()
        {
            gm.OtherInputUpdate();
            if (canTellOthers) gm.SendNext();
            ConnectRefreshWait();
            clockTimer.UpdateCount(Unknown);
        }

        /// <summary>
        /// How much longer than the thinking time other players may take, in seconds. They may be disconnected for twenty seconds, and their devices may be
        /// slow.
        /// </summary>
        private const float MostDelay = 100;

        /// <summary>How long this player has been waiting for others, in seconds.</summary>
        private float waited;

        /// <summary>
        /// Returns true each time others have taken too long. Only a player's own program ends the thinking time, so one that doesn't would block all other
        /// players forever.
        /// </summary>
        protected bool IsHeldUp()
        {
            bool isWaiting = phase is >= Phase.RefreshWait and <= Phase.RefreshVSResult || phase == Phase.Touch && !selectPlayer;
            waited = isWaiting ? waited + Time.unscaledDelta : 0;
            if (waited <= ThinkLimit + MostDelay) return false;
            waited = 0;
            return true;
        }

        protected virtual void ConnectRefreshWait() => gm.container.helpMessage.ViewMessage(gm.connecter.isShared ? MessageType.ConnectWait : MessageType.None);

        public virtual void Next() => receiveNext = true;

        /// <summary>Continues if all players have finished the turn. The signal is discarded if the current phase doesn't wait for it.</summary>
        protected void TakeNext()
        {
            if (receiveNext) GoOn();
            receiveNext = false;
        }

        protected void GoOn() => phase = phase switch
        {
            Phase.RefreshWait => turnBegin,
            Phase.RefreshGameOver => Phase.GameOver,
            Phase.RefreshGameClear => Phase.GameClear,
            Phase.RefreshVSResult => Phase.VSResult,
            _ => phase,
        };

        /// <summary>Leaves the room and continues without other players.</summary>
        protected void LeaveOthers()
        {
            rooms.ConnectStop();
            gm.connecter.ExitMulti();
        }

        /// <summary>Ends the battle without a result.</summary>
        protected void EndWithout(ConfirmDialogType why, TransitMode next)
        {
            LeaveOthers();
            gm.StopUntilRead(read => CommonManager.instance.OpenConfirmDialog(why, close =>
            {
                close();
                read();
            }), () => SceneManager.instance.Go(next));
        }

        /// <summary>Leaves the room at the end of the battle. If the whole game ends, the manager may already be gone.</summary>
        protected static void LeaveRoom()
        {
            if (MultiplayManager.isInstance && rooms.isCurrentRoom) rooms.ConnectStop();
        }

        /// <summary>Pauses the battle until the player has read the text.</summary>
        protected void TellAndWait(string text, Action read) => gm.StopUntilRead(done => CommonManager.instance.OpenNotice(text, done), () =>
        {
            gm.isDialog = false;
            read();
        });
    }

    private const float ReadingTime = 10;

    /// <summary>
    /// Stops the battle until the player has read a notice. If something else covers it, such as a request that was just being sent, it opens again. If other
    /// players are waiting, it closes by itself.
    /// </summary>
    /// <param name="open">Opens the notice. Its button calls the given action.</param>
    public void StopUntilRead(Action<Action> open, Action read)
    {
        isDialog = true;
        StartRoutine(Tell());

        IEnumerator Tell()
        {
            bool isRead = !CommonManager.isInstance;
            double end = connecter.isShared ? Time.now + ReadingTime : double.MaxValue;
            for (bool isDue = true; !isRead && Time.now < end; isDue = CommonManager.instance.isFree)
            {
                if (isDue) open(() => isRead = true);
                yield return null;
            }
            if (!isRead) CommonManager.instance.CloseDialog();
            read();
        }
    }
}
