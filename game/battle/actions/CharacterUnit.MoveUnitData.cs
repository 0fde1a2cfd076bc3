using static GameUtility;

public partial class CharacterUnit
{
    /// <summary>A run across the field. Only the displayed position changes.</summary>
    public class MoveUnitData : IUnitData
    {
        private enum Type { Start_Dash, Start_Run, Wait, Move }

        private readonly CharacterUnit unit;
        private readonly Vector2 from, to;
        private readonly Action<CharacterUnit> endCall;
        private Type type;
        private float time, inv = 1, end = 1;

        public MoveUnitData(CharacterUnit unit, Vector2 from, Vector2 to, bool startDash, Action<CharacterUnit> endCall)
        {
            (this.unit, this.from, this.to, this.endCall) = (unit, from, to, endCall);
            type = startDash ? Type.Start_Dash : Type.Start_Run;
            unit.viewPosition = from;
        }

        /// <summary>Sets the fraction of the time at which it ends.</summary>
        public void SetEndT(float t) => end = t;

        public bool Update()
        {
            var figure = unit.controller;
            switch (type)
            {
                case Type.Start_Dash or Type.Start_Run: Begin(figure); return false;
                case Type.Wait:
                    if (unit.isPlay) return false;
                    type = Type.Move;
                    if (figure != null) figure.PlayMoveUnique();
                    return false;
            }
            time += Time.delta * inv;
            unit.viewPosition = Vector2.Lerp(from, to, EaseOutCubic(Math.Min(time, end)));
            if (time > end)
            {
                endCall?.Invoke(unit);
                return true;
            }
            if (figure != null) figure.SetLerpPlayer(EaseOutQuad(time));
            return false;
        }

        private void Begin(SpriteUnitController figure)
        {
            var isDash = type == Type.Start_Dash;
            type = isDash ? Type.Wait : Type.Move;
            unit.dir = to - from;
            if (figure == null) return;
            float start, stop;
            if (isDash) figure.GetUniqueMoveTime(out start, out stop);
            else figure.GetMoveTime(out start, out stop);
            if (stop > start) inv = 1 / (stop - start);
            if (isDash) figure.PlayMoveStart();
            else figure.PlayMove();
        }
    }
}
