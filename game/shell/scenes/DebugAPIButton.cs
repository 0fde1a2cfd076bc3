/// <summary>
/// A handle at the window's edge that opens the developers' desk, with a back key and what the game needs of memory and time. It is there when the
/// program was started for developers.
/// </summary>
public sealed class DebugAPIButton : SingleObject<DebugAPIButton>
{
    public SceneObject handle, box;
    public UIButton open;

    /// <summary>The program was started with <c>--developer</c>.</summary>
    public static bool isWanted { get; set; }

    /// <summary>Behind the desk lies home, so the player must have come into the game.</summary>
    private static bool isOpen => SceneManager.isInitializeCommon && !SceneManager.instance.CheckLoadActionScene
        && ExternalData.instance.userInfo.playerData is { first_play_flag: true };

    protected override void OnFrame()
    {
        if (open.isEnabled != isOpen) open.isEnabled = isOpen;
    }

    public void OnClickOpen()
    {
        if (!SceneManager.instance.isTransiting) SceneManager.instance.Go(TransitMode.Debug_APITop);
    }

    /// <summary>For windows without a keyboard.</summary>
    public void OnClickBack()
    {
        if (SceneManager.isInitializeCommon) SceneManager.instance.AndroidBackKeyAction();
    }

    public void OnClickNumbers() => box.SetActive(!box.isActiveSelf);
}
