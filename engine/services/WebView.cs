namespace Engine;

/// <summary>
/// Shows pages of a web site in a rectangle above everything else. It is hidden until it is shown, loads all the same, and
/// leaves the back key to the game.
/// </summary>
public interface IWebView
{
    /// <summary>Hears what becomes of the pages. What happens next goes to whoever is set by then.</summary>
    IWebViewListener listener { get; set; }

    /// <summary>Sent with every request to the site that the page came from, and to no other.</summary>
    IReadOnlyDictionary<string, string> headers { get; set; }

    bool isVisible { get; set; }

    /// <summary>
    /// Fetches a page and puts it in the place of the one before. Each call is answered by exactly one of
    /// <see cref="IWebViewListener.onLoadFinish"/> and <see cref="IWebViewListener.onLoadFail"/>, in a later frame; a load that
    /// is overtaken by the next one has failed.
    /// </summary>
    void Load(string url);

    /// <summary>How far the rectangle stays away from the window's edges, in pixels.</summary>
    void SetMargins(int left, int top, int right, int bottom);

    /// <summary>Hides the view, throws its page away and ends a load that is under way.</summary>
    void Close();
}

/// <summary>Hears from a web view, always on the game's own thread.</summary>
public interface IWebViewListener
{
    void onLoadStart(string url);

    /// <summary>There is a page; it may be one that tells of an error.</summary>
    void onLoadFinish(string url);

    /// <summary>Nothing came; the page before is still there.</summary>
    void onLoadFail(string url);

    /// <summary>The player has followed a link to another site.</summary>
    void onOpenURL(string url);
}
