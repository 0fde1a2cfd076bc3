/// <summary>
/// A handle at the window's edge that opens the developers' desk, with a back key and what the game needs of memory and time. It is there when the
/// program was started for developers.
/// </summary>
public sealed class DebugAPIButton : SingleObject<DebugAPIButton>
{
    public SceneObject handle, box;

    /// <summary>The program was started with <c>--developer</c>.</summary>
    public static bool isWanted { get; set; }

    public void OnClickOpen()
    {
        var scenes = SceneManager.instance;
        if (SceneManager.isInitializeCommon && !scenes.isTransiting) scenes.Go(TransitMode.Debug_APITop);
    }

    /// <summary>For windows without a keyboard.</summary>
    public void OnClickBack()
    {
        if (SceneManager.isInitializeCommon) SceneManager.instance.AndroidBackKeyAction();
    }

    public void OnClickNumbers() => box.SetActive(!box.isActiveSelf);
}
