/// <summary>Shows pages of the game's own site in a window over the screen.</summary>
public partial class WebViewManager : SingleObject<WebViewManager>
{
    public const int getWebviewPositionY = -20;

    public WebviewPageManager wvpm;

    /// <summary>The canvas on which windows are placed.</summary>
    public int w { get; set; } = 750;
    public int h { get; set; } = 1334;

    /// <summary>Goes back to the page before; false if there was none.</summary>
    public bool IsBackWebPage(int width, int height, int positionX, int positionY, int virtualWidth, int virtualHeight) => false;

    public void ClearBackWebPages() { }
    public void SetVisiblity(bool state) { }
    public void Close() { }
}
