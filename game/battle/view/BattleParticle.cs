/// <summary>Sparks, bubbles and fire. None fly until it is built.</summary>
public partial class BattleParticle : Component
{
    public enum ParticleType { Emit, RiseUp, FallDown, Splash, RiseSplash, FallSplash, SlashX, SlashY }

    public enum AddCircleType { None, X, Y, YUp, XY, Screw }

    public enum TextureType { Bright, Dark, Clean, Fire, Flash, Poison, Bubble, Chakra, BlueFlame, FireFly, Defeat, Max }

    /// <summary>How they fly.</summary>
    public class CustomParticle
    {
        /// <summary>At their brightest.</summary>
        public float alpha = 1;
        public float minDist, maxDist = 100;
        public Vector2 emitOffset;
        public float minSize = 2, maxSize = 30, endScale = 1;
        public float minWait, maxWait = 0.25f, minTime = 0.5f, maxTime = 1;
        public float minScalar, maxScalar;
        public Vector2 texScale = Vector2.one, accelerate;
        public ParticleType emitType;
        public AddCircleType circleType;

        public CustomParticle Clone() => (CustomParticle)MemberwiseClone();
    }

    public TextureType texType;
    public int maxEmit = 50;
    [NotKept] public CustomParticle customData = new();

    /// <summary>No more are under way.</summary>
    public bool isAllStop => true;

    public void Play(bool loop) { }

    public void Stop() { }

    public void SetPlayEndDestroy(bool destroys) { }

    /// <summary>Where they gather; null lets them go.</summary>
    public Vector3? collectP { set { } }

    public void SetCollectCallback(Action callback) { }
}
