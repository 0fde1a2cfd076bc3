/// <summary>A lower resolution and frame rate for slow machines. Only developers see these buttons. The ones for the quality continue into the game.</summary>
public partial class TitleManager
{
    private const int LeastFrameRate = 10, MostFrameRate = 60;

    public UILabel fpsLabel;
    public SceneObject quality;

    public void OnClickLowQuality()
    {
        ScreenUtility.SetLowQuality(ScreenUtility.targetFrameRate);
        OnClickNextPage();
    }

    public void OnClickHighQuality()
    {
        ScreenUtility.SetHighQuality(MostFrameRate);
        OnClickNextPage();
    }

    public void OnClickDecFps() => ShowFrameRate(ScreenUtility.targetFrameRate - 1);

    public void OnClickIncFps() => ShowFrameRate(ScreenUtility.targetFrameRate + 1);

    private void ShowFrameRate(int rate)
    {
        ScreenUtility.targetFrameRate = Math.Clamp(rate, LeastFrameRate, MostFrameRate);
        fpsLabel.text = $"{ScreenUtility.targetFrameRate:#,0}";
    }
}
