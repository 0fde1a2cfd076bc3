using BattleScript;
using static GameUtility;

public partial class BattleConnectManager
{
    /// <summary>The effect for one unit that others strengthen.</summary>
    private class Effect(BattleConnectManager manager, CharacterUnit unit) : GameManager.ILostData
    {
        private const float NEXT_WAIT = 0.5f, PLATE_LINE_UP_Y = 170, FadeTime = 0.5f;

        private readonly List<CharacterUnit> targetList = [];
        private readonly List<SpriteEffectController> aheads = [];
        private readonly CLerp lostT = new(FadeTime) { start = 1, next = 0, easing = EaseOutCubic };
        private ConnectCutIn[] ccList = [];
        private (ConnectLine field, ConnectLine plate)[] lines;
        private SpriteEffectController unitEf;
        private CLerp lineT;
        private float waitTimer;
        private Vector2 endP;

        private static GameManager battle => GameManager.instance;

        /// <summary>Returns false if none of the unit's bonds has just become active.</summary>
        public bool Start(int number)
        {
            var woken = unit.connectBuff.Where(bond => bond.IsWakeUp).ToList();
            if (woken.Count == 0 || !unit.isAlive) return false;
            targetList.AddRange(woken.SelectMany(bond => bond).Distinct());
            foreach (var partner in targetList) aheads.Add(ShowAhead(partner));
            // Cut-ins are only shown for the player's own bonds.
            if (unit.isPlayerControl) ccList = [.. woken.Select(bond => new ConnectCutIn(manager, bond))];
            waitTimer = number * NEXT_WAIT;
            return true;
        }

        private static SpriteEffectController ShowAhead(CharacterUnit partner)
        {
            var ahead = battle.CreateConnectAHeadEffect();
            if (ahead == null) return null;
            SetTransFakeIdentity(ahead.transform, partner.transform);
            partner.SetAHeadConnectEffect(ahead);
            return Play(ahead);
        }

        /// <summary>Returns true when the effect has finished the phase.</summary>
        public bool Update(Phase phase) => phase switch
        {
            Phase.LineEffect => UpdateLines(),
            Phase.CutInEffect => ccList.Aggregate(true, (isDone, cutIn) => cutIn.Update() & isDone),
            _ => true,
        };

        // ---- lines --------------------------------------------------------------------------------------------------

        private bool UpdateLines()
        {
            if (aheads.Exists(ahead => ahead != null)) return false;
            if (waitTimer > 0)
            {
                waitTimer -= Time.delta;
                return false;
            }
            if (lines == null) LineInit();
            if (lineT.isEnd) return RemoveLines();
            lineT.time = 1;
            float t = lineT, arc = EaseQuadRoundTrip(t);
            for (int i = 0; i < lines.Length; i++)
            {
                var (field, plate) = lines[i];
                if (field != null) field.UpdatePoint(Mirrored(Vector2.Lerp(FieldPoint(targetList[i]), endP, EaseInCubic(t))));
                if (plate != null)
                    plate.UpdatePoint(Vector2.Lerp(targetList[i].platePosition, unit.platePosition, t) + new Vector2(0, PLATE_LINE_UP_Y * arc));
            }
            if (lineT.isEnd) unit.OpenConnectEffectPlate();
            return false;
        }

        private void LineInit()
        {
            endP = FieldPoint(unit);
            lines = [.. targetList.Select(partner => (
                battle.CreateConnectLine(Mirrored(FieldPoint(partner)), battle.container.panelCenterRoot, 1, battle.renderQueue_centerPanel),
                battle.CreateConnectLine(partner.platePosition, battle.container.panel, 0.5f, battle.renderQueue_unitPanel)))];
            unitEf = battle.CreateConnectMountEffect();
            if (unitEf != null) unitEf.transform.position = unit.WaistPosition;
            Play(unitEf);
            lineT = new(unitEf == null ? 0 : unitEf.GetLabelTime("", "time")) { start = 0, next = 1 };
        }

        private static Vector2 FieldPoint(CharacterUnit unit) => unit.viewCenterPosition.FlipY();

        private static Vector2 Mirrored(Vector2 point) => mirrorWorld ? new(-point.x, point.y) : point;

        /// <summary>Removes one point from each line. Returns true when all are gone.</summary>
        private bool RemoveLines()
        {
            bool isDone = true;
            foreach (var (field, plate) in lines ?? [])
            {
                if (field != null) isDone &= field.EndRemove();
                if (plate != null) isDone &= plate.EndRemove();
            }
            return isDone;
        }

        // ---- fade-out -----------------------------------------------------------------------------------------------

        public void UpdateReset()
        {
            if (unitEf != null) unitEf.Pause(true);
            foreach (var cutIn in ccList) cutIn.Pause();
        }

        public bool LostUpdate()
        {
            lostT.time = 1;
            var color = Color.white.WithAlpha(lostT);
            if (unitEf != null)
            {
                unitEf.Pause(false);
                unitEf.mulColor = color;
            }
            foreach (var cutIn in ccList) cutIn.Fade(color);
            return RemoveLines() & lostT.isEnd;
        }

        public void Trash()
        {
            foreach (var (field, plate) in lines ?? [])
            {
                Remove(field);
                Remove(plate);
            }
            Remove(unitEf);
            foreach (var cutIn in ccList) cutIn.Destroy();
        }
    }

    /// <summary>The cut-in that started last. Earlier ones may still fade out, but no longer show their text.</summary>
    private ConnectCutIn speaker;

    /// <summary>The picture and the text of one bond.</summary>
    private class ConnectCutIn(BattleConnectManager manager, ConnectBuff connect)
    {
        /// <summary>The part of the animation where the text is placed.</summary>
        private const string WordPart = "moji_8";
        private const float NextAfter = 0.4f;

        private SpriteEffectController cutin;
        private Transform labelNode;
        private UILabel label;
        private bool isStart;

        /// <summary>The text fades in and out with the picture.</summary>
        private float opacity => cutin == null || manager.speaker != this ? 0 : EaseOctaRoundTrip(cutin.GetPlayTimeT());

        /// <summary>Returns true when the cut-in has ended.</summary>
        public bool Update()
        {
            CheckStart();
            if (label != null) label.alpha = opacity;
            if (label != null && labelNode != null) label.transform.position = labelNode.position;
            return isStart && cutin == null;
        }

        private void CheckStart()
        {
            if (isStart || manager.wait > 0) return;
            isStart = true;
            manager.speaker = this;
            connect.owner.SetConnectLabel(connect.getLabel);
            var battle = GameManager.instance;
            cutin = Play(battle.CreateConnectCutInEffect());
            if (cutin == null) return;
            connect.owner.SetChainEffect(cutin, 0);
            manager.wait = cutin.GetTimeLength() * NextAfter;
            var part = cutin.sceneObject.FindBelow(WordPart);
            if (part == null) return;
            labelNode = part.transform;
            label = battle.CreateConnectLabel(battle.container.overPanel);
            if (label == null) return;
            label.text = connect.getLabel;
            label.sceneObject.SetActive(true);
        }

        public void Pause()
        {
            if (cutin != null) cutin.Pause(true);
        }

        public void Fade(Color color)
        {
            if (cutin != null) cutin.mulColor = color;
            if (label != null) label.alpha = color.a * opacity;
        }

        public void Destroy()
        {
            Remove(cutin);
            Remove(label);
        }
    }
}
