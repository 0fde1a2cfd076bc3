using static GameUtility;

public partial class GameManager
{
    /// <summary>Pins on the field and stamps over units, with which players communicate during a battle.</summary>
    public sealed partial class BattleProcessMulti
    {
        private const float OverUnit = 80, OverItem = 55, OverFloor = 35;

        /// <summary>Whether stamps aren't allowed in the current phase.</summary>
        private bool isQuiet => phase is Phase.Start or Phase.WaveSetup or Phase.WaveAttack or Phase.WaveAtkEnd or Phase.RefreshWait or Phase.RefreshGameOver
            or Phase.RefreshGameClear or Phase.NextFloor or Phase.GameOver or Phase.GiveUp;

        private bool isQuietForPins => isQuiet || phase == Phase.GameClear;

        protected override bool canPoint => true;

        /// <summary>Lets a player who isn't choosing point at something. Only that player sees the pin until the touch ends, then all players do.</summary>
        private void Point()
        {
            var input = InputManager.getInstance;
            if (input == null || input.Action == TouchAction.None) return;
            if (selectPlayer && phase == Phase.Touch || gm.blind || gm.updatePause || gm.isOpenMenuWindow || !isSendMarker || isQuietForPins) return;
            var point = input.TouchPos_Center;
            int own = gm.connecter.currentIndex;
            if (!input.isTouch_End) ShowPin(own, point, false);
            else if (TouchArea.Contains(point + halfScreen))
            {
                gm.markerMng.ResetPointMarker(own);
                gm.connecter.SendPoint(point);
            }
        }

        public override void ReceiveMarker(int index, Vector2 point)
        {
            if (!isQuietForPins) ShowPin(index, point, true);
        }

        private void ShowPin(int index, Vector2 touched, bool isSent)
        {
            var point = gm.SafeFollowConvertToPoint(touched, flipY: true);
            var unit = GetTouchTarget(point, null, gm.GetAliveAllUnits());
            var item = unit == null ? gm.itemMng.FirstOrDefault(potion => potion.isUseItem() && potion.IsHit(point)) : null;
            point = unit != null ? unit.mapPosition : item?.mapPosition ?? point;
            float height = unit != null ? OverUnit : item != null ? OverItem : OverFloor;
            gm.markerMng.ViewPointMarker(index, height, unit != null ? unit : item, point.FlipY(), isSent, TouchArea.Contains(point + halfScreen));
        }

        public void SendStamp(uint stampId)
        {
            if (isNetwork && !gm.blind && !isQuiet) gm.connecter.SendStamp(stampId);
        }

        public override void ReceiveStamp(int index, uint stampId)
        {
            if (!isQuiet) gm.markerMng.ViewStamp(index, stampId);
        }
    }
}
