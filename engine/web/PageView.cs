using WebUtility = System.Net.WebUtility;

namespace Engine;

/// <summary>
/// The web view for desktops. It parses pages itself and shows them in the game's own style. Scripts don't run, and a page can only access HTTP addresses.
/// </summary>
internal sealed class PageView : Component, IWebView
{
    private const int MostBytes = 4 << 20;
    private const double Patience = 30;

    private readonly Queue<Load> loads = new();

    /// <summary>The URL of the current page, which defines the site that gets the headers.</summary>
    private Uri home;

    private PageSheet ownSheet;
    private PageSheet sheet => ownSheet ??= new PageSheet(transform) { onLink = Follow };

    public IWebViewListener listener { get; set; }
    public IReadOnlyDictionary<string, string> headers { get; set; }
    public bool isVisible { get => sheet.isVisible; set => sheet.isVisible = value; }

    void IWebView.Load(string url) => loads.Enqueue(new Load(url));

    public void SetMargins(int left, int top, int right, int bottom) => sheet.SetMargins(left, top, right, bottom);

    public void Close()
    {
        isVisible = false;
        sheet.Clear();
        FailUntil(0);
    }

    protected override void OnFrame()
    {
        FailUntil(1);
        if (loads.TryPeek(out var load)) Advance(load);
        sheet.Step();
    }

    protected override void OnDestroyed()
    {
        ownSheet?.Clear();
        FailUntil(0);
    }

    /// <summary>Cancels the oldest loads until the given number is left. Loads that a listener starts in the meantime aren't counted.</summary>
    private void FailUntil(int left)
    {
        for (int i = loads.Count; i > left; i--) Fail(loads.Dequeue());
    }

    private void Fail(Load load)
    {
        load.request?.Dispose();
        listener?.onLoadFail(load.url);
    }

    private void Advance(Load load)
    {
        if (load.request == null)
        {
            load.request = WebRequest.Get(load.url, headers, MostBytes);
            load.deadline = Time.realNow + Patience;
            listener?.onLoadStart(load.url);
            return;
        }
        bool hasFailed = Time.realNow > load.deadline || (load.request.isDone && load.request.status == 0);
        if (!hasFailed && !load.IsRead()) return;
        loads.Dequeue();
        if (hasFailed) Fail(load);
        else Finish(load);
    }

    private void Finish(Load load)
    {
        home = Uri.TryCreate(load.url, UriKind.Absolute, out var address) ? address : null;
        sheet.Show(load.reading.Result, HeadersFor);
        listener?.onLoadFinish(load.request.address);
    }

    private bool IsHome(string url) => home != null && Uri.TryCreate(url, UriKind.Absolute, out var address)
        && address.Scheme == home.Scheme && address.Authority == home.Authority;

    private IReadOnlyDictionary<string, string> HeadersFor(string url) => IsHome(url) ? headers : null;

    private void Follow(string url)
    {
        if (IsHome(url)) loads.Enqueue(new Load(url));
        else if (listener != null) listener.onOpenURL(url);
        else Services.device.Open(url);
    }

    private sealed class Load(string url)
    {
        public readonly string url = url;
        public WebRequest request;
        public double deadline;
        public Task<Page> reading;

        /// <summary>Parses the response in the background once it has arrived. Returns whether that is done.</summary>
        public bool IsRead()
        {
            if (request.isDone) reading ??= Errands.Add(Task.Run(Read));
            return reading is { IsCompleted: true };
        }

        private Page Read()
        {
            var page = PageReader.Read(request.text, request.address);
            return page.parts.Count > 0 || request.error == null ? page : PageReader.Read(WebUtility.HtmlEncode(request.error), request.address);
        }
    }
}
