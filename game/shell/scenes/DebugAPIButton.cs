/// <summary>
/// A handle at the window's edge that opens the developers' desk. It also has a back key, and shows how much memory and time the game uses. It only exists if
/// the program was started for developers.
/// </summary>
public sealed class DebugAPIButton : SingleObject<DebugAPIButton>
{
    public SceneObject handle, box;
    public UIButton open;

    /// <summary>Whether the program was started with <c>--developer</c>.</summary>
    public static bool isWanted { get; set; }

    /// <summary>The developers' desk leads back to the home page, so the player must have entered the game.</summary>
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

    /// <summary>Replaces the back key if there is no keyboard.</summary>
    public void OnClickDebugAndroidBackButton()
    {
        if (SceneManager.isInitializeCommon) SceneManager.instance.AndroidBackKeyAction();
    }

    public void OnClickNumbers() => box.SetActive(!box.isActiveSelf);
}
