public static partial class GameUtility
{
    /// <summary>A number that moves to another value within the given time, in seconds.</summary>
    public class CLerp(float lerpTime)
    {
        private static readonly Func<float, float> Even = t => t;

        private float _from, _to;
        private float timeInverse = Inverse(lerpTime);
        private Func<float, float> easingFunc = Even;

        public float t { get; private set; }

        [Offered]
        public float from => _from;
        public float to => _to;
        public bool isEnd => t >= 1;

        public Func<float, float> easing { set => easingFunc = value ?? Even; }
        [Offered]
        public float lerpTime { set => timeInverse = Inverse(value); }

        /// <summary>Starts to move from the current value to this one.</summary>
        public float next { set => (_from, _to, t) = (this, value, 0); }

        /// <summary>Jumps to this value.</summary>
        public float start { set => (_from, _to, t) = (value, value, 1); }

        /// <summary>Advances by one frame, at this speed.</summary>
        public float time { set => t = Math.Clamp(t + Time.delta * value * timeInverse, 0, 1); }

        /// <summary>Like <see cref="time"/>, but starts again at the end.</summary>
        public float repeat
        {
            set
            {
                var moved = t + Time.delta * value * timeInverse;
                t = moved - MathF.Floor(moved);
            }
        }

        public float lerp { set => t = Math.Clamp(value, 0, 1); }

        public static implicit operator CLerp(float lerpTime) => new(lerpTime);

        public static implicit operator float(CLerp lerp) => lerp._from + (lerp._to - lerp._from) * lerp.easingFunc(lerp.t);

        private static float Inverse(float seconds) => seconds <= 0 ? 1 : 1 / seconds;
    }
}
