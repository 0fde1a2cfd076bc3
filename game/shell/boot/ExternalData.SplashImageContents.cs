public partial class ExternalData
{
    /// <summary>A picture that fades in and out while the game starts.</summary>
    public class SplashImageContents
    {
        private const float ScreenHeight = 1334;

        public int id;
        public UITexture image;
        public TweenAlpha tween;

        private bool isInit;

        public static SplashImageContents Create(int id, SceneObject template, Transform parent, Action finished)
        {
            var made = template.Copy(parent);
            (made.transform.localScale, made.transform.localPosition) = (Vector3.one, Vector3.zero);
            var contents = new SplashImageContents { id = id, image = made.Get<UITexture>(), tween = made.Get<TweenAlpha>() };
            contents.tween.onFinished.Add(finished);
            contents.image.enabled = contents.tween.enabled = false;
            return contents;
        }

        /// <summary>Shows the picture at the height of the screen.</summary>
        public void SetTexture(Texture texture)
        {
            image.mainTexture = texture;
            image.SetSize((int)(ScreenHeight / texture.height * texture.width), (int)ScreenHeight);
            image.color = Color.white;
            image.enabled = tween.enabled = true;
        }

        /// <summary>Each picture is shown only once.</summary>
        public void StartTweenAlpha(Texture texture)
        {
            if (isInit) return;
            isInit = true;
            SetTexture(texture);
            tween.ResetToBeginning();
        }
    }
}
