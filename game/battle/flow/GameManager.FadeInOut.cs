public partial class GameManager
{
    /// <summary>Fades a picture in or out.</summary>
    public class FadeInOut : ITask
    {
        private const float FadeTime = 0.7f;

        private readonly GameUtility.CLerp fadeT = new(FadeTime) { easing = GameUtility.EaseOutQuad };
        private UITexture texture;
        private readonly Action<UITexture> endCall;

        public FadeInOut(UITexture texture, Action<UITexture> endCall, bool isIn)
        {
            (this.texture, this.endCall) = (texture, endCall);
            fadeT.start = isIn ? 0 : 1;
            fadeT.next = isIn ? 1 : 0;
        }

        public bool isEnd => fadeT.isEnd;

        public void Setup() { }

        public void UpdateReset() { }

        public void Update()
        {
            fadeT.time = 1;
            if (texture != null) texture.color = Color.white * fadeT;
        }

        public void Final()
        {
            endCall?.Invoke(texture);
            texture = null;
        }
    }
}
