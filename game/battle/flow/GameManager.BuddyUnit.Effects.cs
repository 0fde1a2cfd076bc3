using static CharacterBase;
using static GameUtility;

public partial class GameManager
{
    /// <summary>The effects on a place's plate.</summary>
    public partial class BuddyUnit
    {
        private const string LoopStart = "start";

        /// <summary>The effects on all plates run in sync: the first one of each kind sets the pace.</summary>
        private static CLerp g_MaxEfSyncT, g_ConnectEfSyncT;

        private SpriteEffectController chakraEf, chakraMaxEf, connectEf;
        private UseAttackType lastAtkType, lastMaxAtkType;
        private bool lastConnectBuff;
        /// <summary>The widgets of the frame with their original colours.</summary>
        private List<(UIWidget widget, Color color)> widgets;

        /// <summary>Another effect that shows the bond in the meantime; null for none.</summary>
        public SpriteEffectController aheadConnectEffect;

        public static void GlobalUpdate()
        {
            if (g_MaxEfSyncT != null) g_MaxEfSyncT.repeat = 1;
            if (g_ConnectEfSyncT != null) g_ConnectEfSyncT.repeat = 1;
        }

        public static void Free() => g_MaxEfSyncT = g_ConnectEfSyncT = null;

        /// <summary>Tints the plate. Each part keeps its own alpha.</summary>
        public Color color
        {
            set
            {
                widgets ??= frame.sceneObject.GetAllBelow<UIWidget>(true).Select(widget => (widget, widget.color)).ToList();
                foreach (var (widget, own) in widgets) widget.color = (own * value).WithAlpha(widget.alpha);
            }
        }

        /// <summary>Called every frame.</summary>
        public void Update()
        {
            bool isFighting = isFront && front.isAlive, isOnField = isFighting && front.isFieldMount;
            ShowType(isFighting ? front.attackType : UseAttackType.Attack);
            ShowMaxType(isOnField ? front.currentMaxType : UseAttackType.Attack);
            ShowConnection(isOnField && front.isConnectBuff);
        }

        private void ShowType(UseAttackType type)
        {
            if (type == lastAtkType) return;
            lastAtkType = type;
            Remove(ref chakraEf);
            chakraEf = instance.CreatePlateEffect(type);
            if (chakraEf == null) return;
            chakraEf.PlayEffect(true);
            chakraEf.transform.position = frame.transform.position;
        }

        private void ShowMaxType(UseAttackType type)
        {
            if (type != lastMaxAtkType)
            {
                lastMaxAtkType = type;
                Remove(ref chakraMaxEf);
                chakraMaxEf = instance.CreatePlateMaxEffect(type);
                if (chakraMaxEf == null) return;
                SetTransIdentity(chakraMaxEf.transform, frame.transform);
                chakraMaxEf.PlayEffect();
                g_MaxEfSyncT ??= Pace(chakraMaxEf.GetCurrentLabelTime());
            }
            if (chakraMaxEf != null) chakraMaxEf.SetLerpPlayer(g_MaxEfSyncT);
        }

        private void ShowConnection(bool isConnected)
        {
            if (isConnected != lastConnectBuff)
            {
                lastConnectBuff = isConnected;
                if (!isConnected)
                {
                    front.CloseConnectEffectPlate();
                    RemoveConnectEffect();
                }
                else if (connectEf == null) OpenConnection();
            }
            if (connectEf == null) return;
            if (!connectEf.isPlay) connectEf.PlayEffect(LoopStart, "", true, false);
            else if (connectEf.isPlayLoop) connectEf.SetLerpPlayer(g_ConnectEfSyncT);
            connectEf.show = aheadConnectEffect == null;
        }

        private void OpenConnection()
        {
            connectEf = instance.CreateConnectPlateEffect();
            if (connectEf == null) return;
            SetTransIdentity(connectEf.transform, frame.transform);
            connectEf.PlayEffect("", LoopStart);
            g_ConnectEfSyncT ??= Pace(connectEf.GetLabelTime(LoopStart, ""));
        }

        public void RemoveConnectEffect()
        {
            lastConnectBuff = false;
            Remove(ref connectEf);
        }

        private static CLerp Pace(float seconds) => new(seconds) { next = 1 };

        private static void Remove(ref SpriteEffectController effect)
        {
            if (effect != null) LiveObject.Destroy(effect.sceneObject);
            effect = null;
        }
    }
}
