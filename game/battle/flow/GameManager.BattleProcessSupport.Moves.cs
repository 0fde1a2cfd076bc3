using GameBattle;
using static BattleInfoConnecter;
using static CharacterBase;

public partial class GameManager
{
    /// <summary>Turns a choice into a move, and a move into an action. Touches are processed in the same way as moves from other players.</summary>
    public abstract partial class BattleProcessSupport
    {
        /// <summary>The number of attacks in automatic play since a unit last helped others instead.</summary>
        private int blows = 2;

        private bool isTouchFix => gm.touchMng.isFix && !gm.updatePause;

        /// <summary>Waits for the player's choice. Returns true when the unit starts to act.</summary>
        protected bool UpdateChoice()
        {
            if (receiveInfo != null) return SetReceiveInfo(currentBuddy);
            if (gm.updateAuto) return SetAutoInfo(currentBuddy.front);
            gm.InputUpdate();
            if (!isTouchFix) return false;
            CloseCharaDetail();
            receiveInfo = CreateConnectInfo();
            gm.touchMng.Reset();
            return false;
        }

        /// <summary>
        /// Units only help others after one attack, or after two while the team is nearly unhurt. Otherwise a team of healers would fight forever.
        /// </summary>
        private bool SetAutoInfo(CharacterUnit unit)
        {
            bool isWell = gm.currentHP.value > gm.currentMaxHP.value * 0.8f;
            var action = unit.GetAutoActionInfo(blows >= (isWell ? 2 : 1) ? autoType : autoType & ~unit.helpingTypes);
            if (!SetInfo(unit, action)) return false;
            blows = unit.attackType != UseAttackType.Attack && unit.GetTechnique(unit.attackType).isForFriends ? 0 : blows + 1;
            return true;
        }

        private void CloseCharaDetail()
        {
            if (ed.isBattleCharaDetail) gm.bpMng.CloseCharaDetail();
        }

        private ConnectInfo CreateConnectInfo()
        {
            var (move, unit) = (gm.touchMng.GetSendInfo(), currentBuddy.front);
            move.action = (byte)(unit.gRes.skillBind ? UseAttackType.Attack : unit.attackType);
            move.change = currentBuddy.change;
            if (unit.buff.isBind()) (move.px, move.py) = (unit.viewPosition.x, unit.viewPosition.y);
            return move;
        }

        /// <summary>Returns a normal attack from where the unit is.</summary>
        private ConnectInfo CreateTimeOutInfo() =>
            new() { px = currentBuddy.front.mapPosition.x, py = currentBuddy.front.mapPosition.y, change = currentBuddy.change };

        /// <summary>Executes the waiting move, after swapping the two units if necessary. Returns false while they swap.</summary>
        protected bool SetReceiveInfo(BuddyUnit buddy)
        {
            gm.touchMng.Reset();
            var move = receiveInfo.Value;
            // If the two units can't swap, the one in front acts, whatever the move says.
            if (move.change != buddy.change && gm.changeMng.SetChangeBuddy(buddy)) return false;
            ReflectActionInfo(buddy.front, move);
            FixStartAction();
            return true;
        }

        protected void ReflectActionInfo(CharacterUnit unit, ConnectInfo move)
        {
            var type = (UseAttackType)Math.Min(move.action, (byte)UseAttackType.Limited);
            int count = type == UseAttackType.Attack ? Math.Max(1, unit.NormalAttackCount()) : 1;
            for (; count > 0; count--) gm.actionMng.SetInfo(unit, CreateReceiveAttackInfo(unit, type, move.point));
        }

        private AttackInfo CreateReceiveAttackInfo(CharacterUnit unit, UseAttackType type, Vector2 point)
        {
            unit.attackType = type;
            var (attack, action) = (unit.paramInfo, unit.GetAttackInfo());
            action.selectPos = unit.CalcCheckTargetPosition(point);
            action.paramInfo = attack;
            action.targetDeck = unit.isAttacker ? gm.GetEnemyTargetDeck(unit, attack.targetType) : gm.GetMyTargetDeck(unit, attack.targetType);
            attack.GetSearchPointRot(action.targetDeck, action.selectPos, out action.searchPos, out action.searchRot);
            return action;
        }

        /// <summary>Starts an action that a computer has chosen. Returns false while a unit's details are open.</summary>
        protected bool SetInfo(CharacterUnit unit, ActionManager.ActionInfo action)
        {
            if (ed.isBattleCharaDetail) return false;
            gm.actionMng.SetInfo(unit, action);
            gm.touchMng.Reset();
            FixStartAction();
            return true;
        }

        protected void FixStartAction()
        {
            ResetMessage();
            SetSide(false);
            Play(SE_Type.SE_SELECT_ENTRY_AUDIO);
            receiveInfo = null;
            gm.SetGimmickView(false);
            gm.connectMng.Reset(); // pictures of bonds would cover the attack
        }
    }
}
