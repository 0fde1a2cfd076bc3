/// <summary>
/// A handle at the window's edge that opens the developers' desk, with a back key and what the game needs of memory and time. It is there when the
/// program was started for developers.
/// </summary>
public sealed class DebugAPIButton : SingleObject<DebugAPIButton>
{
    private const float BetweenLooks = 0.3f, Megabyte = 1 << 20;

    public SceneObject handle, box;
    public UILabel numbers;

    private double lastLook;
    private int lastFrame;
    private long lastMemory, mostMemory;

    /// <summary>The program was started with <c>--developer</c>.</summary>
    public static bool isWanted { get; set; }

    public void OnClickOpen()
    {
        var scenes = SceneManager.instance;
        if (SceneManager.isInitializeCommon && !scenes.isTransiting) scenes.LoadScene(SceneList.SceneDebugAPI, TransitMode.Debug_APITop, false, false, null);
    }

    /// <summary>For windows without a keyboard.</summary>
    public void OnClickBack()
    {
        if (SceneManager.isInitializeCommon) SceneManager.instance.AndroidBackKeyAction();
    }

    public void OnClickNumbers() => box.SetActive(!box.isActiveSelf);

    /// <summary>Memory now and at its most, how it has grown, how often it was cleared, and the frames of a second.</summary>
    protected override void OnFrame()
    {
        double passed = Time.realNow - lastLook;
        if (!box.isActiveSelf || passed < BetweenLooks) return;
        long memory = GC.GetTotalMemory(false);
        mostMemory = Math.Max(mostMemory, memory);
        numbers.text = $"{memory / Megabyte:0.0} MB ({mostMemory / Megabyte:0.0})\n{(memory - lastMemory) / Megabyte / passed:+0.0;-0.0} MB/s\nGC {GC.CollectionCount(0)}\n{(Time.frame - lastFrame) / passed:0} fps";
        (lastLook, lastFrame, lastMemory) = (Time.realNow, Time.frame, memory);
    }
}
