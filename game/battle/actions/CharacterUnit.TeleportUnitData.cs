public partial class CharacterUnit
{
    /// <summary>Disappears and reappears elsewhere. Only the displayed position changes.</summary>
    public sealed class TeleportUnitData : IUnitData
    {
        private enum Type { Start, Out, In }

        private readonly CharacterUnit unit;
        private readonly Func<bool> callback, syncCall;
        /// <summary>Whether the unit joins another unit's attack.</summary>
        private readonly bool chain;
        private Type type;
        private Vector2 to;
        private bool stop;
        private float wait;
        private SpriteEffectController effect;

        /// <summary>The destination is set later, with <see cref="exitPoint"/>.</summary>
        /// <param name="wait">How long the unit stays away, in seconds.</param>
        public TeleportUnitData(CharacterUnit unit, float wait, Func<bool> callback)
        {
            (this.unit, this.wait, this.callback) = (unit, wait, callback);
            stop = chain = true;
        }

        /// <param name="callback">Called at the arrival.</param>
        /// <param name="syncCall">The arrival waits until this returns true.</param>
        public TeleportUnitData(CharacterUnit unit, Vector3 to, Func<bool> callback, Func<bool> syncCall = null) =>
            (this.unit, this.to, this.callback, this.syncCall) = (unit, to, callback, syncCall);

        /// <summary>Whether the unit has disappeared and has no destination yet.</summary>
        [Offered]
        public bool isWaiting => type == Type.Out && stop && !isVanishing;

        private bool isVanishing => effect != null && effect.isPlay;

        /// <summary>Only the first value counts.</summary>
        public Vector2 exitPoint
        {
            set
            {
                if (stop) (to, stop) = (value, false);
            }
        }

        public bool Update()
        {
            if (effect != null && type != Type.Start) effect.transform.position = unit.WaistPosition;
            switch (type)
            {
                case Type.Start:
                    Vanish();
                    type = Type.Out;
                    return false;
                case Type.Out:
                    if (isVanishing) return false;
                    if (effect != null) effect.SetActive(false);
                    if (stop) return false;
                    wait = Math.Max(0, wait - Time.delta);
                    if (wait > 0 || (syncCall != null && !syncCall())) return false;
                    Appear();
                    type = Type.In;
                    return false;
                default:
                    unit._mount = true;
                    return effect == null; // it is destroyed at its end
            }
        }

        private void Vanish()
        {
            effect = Create();
            if (chain && Create() is var second && second != null) second.SetPlayEndDestroy(true);
            ShowTeleported(false);
        }

        private SpriteEffectController Create()
        {
            var made = (chain ? unit.chainTeleportCreate : unit.teleportEffectCreate)?.Invoke();
            if (made == null) return null;
            Face(made);
            made.transform.position = unit.WaistPosition;
            made.PlayEffect("", "Start");
            unit.ParentLinkController(made);
            return made;
        }

        private void Appear()
        {
            unit.viewPosition = to;
            ShowTeleported(true);
            unit._mount = callback != null && callback();
            if (effect == null) return;
            effect.parentLink = null;
            effect.Pause(false);
            effect.SetActive(true);
            effect.PlayEffect("Start", "");
            effect.SetPlayEndDestroy(true);
            Face(effect);
        }

        private void Face(SpriteEffectController effect) => effect.transform.localScale = new(unit.isReverse ? -1 : 1, 1, 1);

        private void ShowTeleported(bool isShown)
        {
            if (unit.controller != null) unit.controller.SetActive(isShown);
            ShowAura(unit.rareEf, isShown);
            ShowAura(unit.shadow, isShown);
            ShowAura(unit.chakraEf, isShown);
        }
    }
}
