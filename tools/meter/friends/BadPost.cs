using static CommonManager;
using Ask = System.Action<string, string, System.Action<string>>;

namespace Speed;

/// <summary>Sends a game's requests to its server over a connection that loses some of them. The player retries whenever the game offers it.</summary>
internal sealed class BadPost : HttpConnect, ICallOverlay
{
    private const string Here = "here:";

    private readonly Queue<Action> answers = [];
    private readonly List<(double due, Action press)> buttons = [];
    private Ask ask;
    private Random whim;
    private string device;
    private int underWay;

    /// <summary>Whether no request is running or waiting to be repeated.</summary>
    public bool isIdle => underWay + buttons.Count == 0;

    public static BadPost Open(Ask ask, Random whim, string device)
    {
        var post = new SceneObject(nameof(BadPost)).Add<BadPost>();
        (post.ask, post.whim, post.device) = (ask, whim, device);
        NetworkManager.overlay = post;
        NetworkManager.instance.kvqURL = Here;
        return post;
    }

    public override void POST(PostParam param)
    {
        underWay++;
        param.bodies.uuid = device; // otherwise, all games on this machine would be one installation
        ask(param.url[Here.Length..], GetEncryptValue(StringUtil.Serialize(param.bodies)), answer => answers.Enqueue(() =>
        {
            underWay--;
            if (answer == null) param.failed("lost");
            else param.succeed(answer);
        }));
    }

    public override void Retry(PostParam param, string session)
    {
        param.bodies.ssid = session;
        POST(param);
    }

    protected override void OnFrame()
    {
        while (answers.TryDequeue(out var answer)) answer();
        foreach (var button in buttons.Where(static button => button.due < Time.unscaledNow).ToList())
        {
            buttons.Remove(button);
            button.press();
        }
    }

    public void OpenNetwokError(Action retry) => buttons.Add((Time.unscaledNow + 1 + whim.NextDouble() * 2, retry));

    public void OpenConfirmDialog(ConfirmDialogType dialogType, Action pressed, params object[] values) => Log.Error($"The player sees {dialogType}");
    public void OpenMaintenanceDialog(Net.DialogData text, Action pressed) => Log.Error($"The player sees {text?.body}");
    public void OpenBootError(StatusCode status, Action retry) => Log.Error($"The start has failed: {status}");

    public void ConnectOpen() { }
    public void ConnectClose() { }
    public void Go(TransitMode page) => SceneManager.instance.Go(page);
    public void GoBack() => SceneManager.instance.GoBack();
    public void ReleaseBackButton() { }
    public void AnnounceAchievements(List<uint> ids) { }
    public void AllowFriendRequest() { }
}
