using System.Collections;
using static BattleHelpMessage;
using static CommonManager;

public partial class GameManager
{
    /// <summary>What battles with others need: each chooses in his turn and has only so long, and after each turn all wait for each other.</summary>
    public abstract partial class BattleProcessSupport
    {
        private const float DEFAULT_MULTI_THINK_TIME = 20, ReadingTime = 10;
        /// <summary>What a clock shows while nobody thinks.</summary>
        protected const int Unknown = -1;

        /// <summary>The seconds that are left to choose.</summary>
        protected float multiThinkTime;
        protected BattleNetworkTimer clockTimer;
        /// <summary>All have ended the turn.</summary>
        private bool receiveNext;

        protected static MultiplayManager rooms => MultiplayManager.instance;

        /// <summary>This player chooses now.</summary>
        protected bool selectPlayer { get; private set; } = true;
        protected virtual float ThinkLimit => DEFAULT_MULTI_THINK_TIME;

        /// <summary>The one with which the next turn begins.</summary>
        protected virtual Phase turnBegin => Phase.TurnChange;

        /// <summary>Whoever doesn't choose can show the others something on the field.</summary>
        protected virtual bool canPoint => false;

        /// <param name="player">Who has the turn.</param>
        protected void LetChoose(bool isOwn, string player)
        {
            selectPlayer = isOwn;
            if (isOwn) gm.container.helpMessage.ViewMessage(MessageType.None);
            else gm.container.helpMessage.ViewTurn(player, canPoint);
            if (isOwn && CommonManager.isInstance && CommonManager.instance.isOpenMultiStampMenu) CommonManager.instance.CloseMultiStampMenu();
            gm.touchMng.spector = !isOwn;
            if (isOwn)
            {
                multiThinkTime = ThinkLimit;
                clockTimer.SetLimit(ThinkLimit);
            }
            if (!isOwn || !isNetwork) clockTimer.UpdateCount(Unknown);
        }

        /// <summary>A move that has come; one that isn't from whoever has the turn is forgotten.</summary>
        protected bool HasMove()
        {
            if (receiveInfo is { } move && !gm.connecter.IsFromActor(move)) receiveInfo = null;
            return receiveInfo != null;
        }

        /// <summary>Every choice goes to all, and is made when it comes back. Whoever thinks for too long strikes where he stands.</summary>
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
            if (gm.connectMng.isUpdate) return; // the names of new bonds lie over the field
            multiThinkTime = Math.Max(0, multiThinkTime - Time.delta);
            clockTimer.SetTime(multiThinkTime);
            if (multiThinkTime > 0) return;
            CloseCharaDetail();
            SendTimeOut();
        }

        /// <summary>Who thinks for too long strikes where he stands.</summary>
        private void SendTimeOut()
        {
            var unit = currentBuddy.front;
            gm.SendInfo(new() { px = unit.mapPosition.x, py = unit.mapPosition.y, change = currentBuddy.change });
            gm.touchMng.Reset();
            gm.EndTouchAction();
        }

        // ---- all wait for each other ----------------------------------------------------------------------------

        protected virtual bool canTellOthers => true;

        protected void WaitForOthers()
        {
            gm.OtherInputUpdate();
            if (canTellOthers) gm.SendNext();
            TellWaiting();
            clockTimer.UpdateCount(Unknown);
        }

        /// <summary>Seconds that others may take beyond their time to think: they may be away for twenty, and their devices slow.</summary>
        private const float MostDelay = 100;

        /// <summary>For how many seconds this player has been waiting for others.</summary>
        private float waited;

        /// <summary>True now and then. A player's own program alone ends his time to think; one that doesn't would hold all others up for ever.</summary>
        protected bool IsHeldUp()
        {
            bool isWaiting = phase is >= Phase.RefreshWait and <= Phase.RefreshVSResult || phase == Phase.Touch && !selectPlayer;
            waited = isWaiting ? waited + Time.unscaledDelta : 0;
            if (waited <= ThinkLimit + MostDelay) return false;
            waited = 0;
            return true;
        }

        protected virtual void TellWaiting() => gm.container.helpMessage.ViewMessage(gm.connecter.isShared ? MessageType.ConnectWait : MessageType.None);

        public virtual void Next() => receiveNext = true;

        /// <summary>A sign that nobody waits for is forgotten.</summary>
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

        /// <summary>From now on this player is alone.</summary>
        protected void LeaveOthers()
        {
            rooms.ConnectStop();
            gm.connecter.ExitMulti();
        }

        /// <summary>The battle is over, and has no result.</summary>
        protected void EndWithout(ConfirmDialogType why, TransitMode next)
        {
            LeaveOthers();
            gm.isDialog = true; // nothing goes on
            if (CommonManager.isInstance) CommonManager.instance.OpenConfirmDialog(why, close =>
            {
                close();
                SceneManager.instance.Go(next);
            });
            else SceneManager.instance.Go(next);
        }

        /// <summary>The battle is over, perhaps with the whole game.</summary>
        protected static void LeaveRoom()
        {
            if (MultiplayManager.isInstance && rooms.isCurrentRoom) rooms.ConnectStop();
        }

        /// <summary>The fight stands still until the player has read it. Where others wait for him, it closes by itself.</summary>
        protected void TellAndWait(string text, Action read)
        {
            gm.isDialog = true;
            bool isRead = false;
            if (CommonManager.isInstance) CommonManager.instance.OpenNotice(text, Read);
            else Read();
            if (gm.connecter.isShared) gm.StartRoutine(Close());

            void Read()
            {
                isRead = true;
                gm.isDialog = false;
                read();
            }

            IEnumerator Close()
            {
                yield return new WaitSeconds(ReadingTime);
                if (isRead) yield break;
                CommonManager.instance.CloseDialog();
                Read();
            }
        }
    }
}
