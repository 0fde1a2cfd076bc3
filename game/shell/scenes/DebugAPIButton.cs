/// <summary>A handle at the window's edge that opens the developers' desk. It is there when the program was started for them.</summary>
public sealed class DebugAPIButton : SingleObject<DebugAPIButton>
{
    /// <summary>The program was started with <c>--developer</c>.</summary>
    public static bool isWanted { get; set; }

    public void OnClickOpen()
    {
        var scenes = SceneManager.instance;
        if (SceneManager.isInitializeCommon && !scenes.isTransiting) scenes.LoadScene(SceneList.SceneDebugAPI, TransitMode.Debug_APITop, false, false, null);
    }
}
