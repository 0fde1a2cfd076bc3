public static partial class GameUtility
{
    /// <summary>A number on its way to another one, in so many seconds.</summary>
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

        /// <summary>Goes on from where it stands.</summary>
        public float next { set => (_from, _to, t) = (this, value, 0); }

        /// <summary>Jumps there.</summary>
        public float start { set => (_from, _to, t) = (value, value, 1); }

        /// <summary>Moves on by a frame at this speed.</summary>
        public float time { set => t = Math.Clamp(t + Time.delta * value * timeInverse, 0, 1); }

        /// <summary>The same, beginning again at each end.</summary>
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
