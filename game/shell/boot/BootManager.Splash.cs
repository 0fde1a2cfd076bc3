using static ExternalData;
using static TransitMode;

/// <summary>Shows the pictures that name the makers of the game, one after the other.</summary>
public partial class BootManager
{
    [Serializable]
    public class DataPageBootSplashImage
    {
        public SceneObject splashImageContents;
        public Transform splashImageParent;
        /// <summary>The pictures in order.</summary>
        public List<Texture> cacheImageList = [];

        private readonly List<SplashImageContents> splashImageList = [];
        private Action onFinishedTween;
        private int progress;

        public void CreateSplashImageList(Action finished)
        {
            onFinishedTween = finished;
            for (int i = 0; i < cacheImageList.Count; i++)
                splashImageList.Add(SplashImageContents.Create(i, splashImageContents, splashImageParent, EndSplashImage));
        }

        /// <summary>Shows the next picture. If there is none, the game continues immediately.</summary>
        public void StartSplashImage()
        {
            if (progress < splashImageList.Count) splashImageList[progress].StartTweenAlpha(cacheImageList[progress]);
            else onFinishedTween?.Invoke();
        }

        public void EndSplashImage()
        {
            progress++;
            StartSplashImage();
        }
    }

    [Offered]
    public void OnFinishedTween() => dataPageBootSplashImage.EndSplashImage();

    public sealed class PageBootSplashImage(BootManager mpb, Transform root) : PageBase(mpb, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == Boot_SplashImage;

        public override void Update()
        {
            base.Update();
            if (isOnChanged && isOn) bm.dataPageBootSplashImage.StartSplashImage();
        }
    }
}
