namespace Engine;

/// <summary>
/// Shows web pages in a rectangle above everything else. The view is hidden at first, also loads while hidden, and leaves the back key to the game.
/// </summary>
public interface IWebView
{
    /// <summary>Receives the events of the view. After a change, all further events go to the new listener.</summary>
    IWebViewListener listener { get; set; }

    /// <summary>HTTP headers that are sent with every request to the page's own site, but to no other.</summary>
    IReadOnlyDictionary<string, string> headers { get; set; }

    bool isVisible { get; set; }

    /// <summary>
    /// Loads a page and replaces the previous one. Each call leads to exactly one call of <see cref="IWebViewListener.onLoadFinish"/> or <see
    /// cref="IWebViewListener.onLoadFail"/>, in a later frame. If another load starts before that, the first one fails.
    /// </summary>
    void Load(string url);

    /// <summary>Sets the distances between the view and the edges of the window, in pixels.</summary>
    void SetMargins(int left, int top, int right, int bottom);

    /// <summary>Hides the view, removes its page and cancels loading.</summary>
    void Close();
}

/// <summary>Receives the events of a web view, always on the game's thread.</summary>
public interface IWebViewListener
{
    void onLoadStart(string url);

    /// <summary>Called when a page was loaded, even if it is an error page.</summary>
    void onLoadFinish(string url);

    /// <summary>Called when nothing was loaded. The previous page is still shown.</summary>
    void onLoadFail(string url);

    /// <summary>Called when the player has followed a link to another site.</summary>
    void onOpenURL(string url);
}
