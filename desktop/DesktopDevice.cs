using System.Diagnostics;
using System.Net.NetworkInformation;
using Raylib = Raylib_cs.Raylib;

namespace Desktop;

/// <summary>The player's computer.</summary>
internal sealed class DesktopDevice : PlainDevice
{
    private const int MillisecondsBetweenLooks = 1000;

    private long nextLook;
    private bool hasNetwork;

    public bool hasQuit { get; private set; }

    /// <summary>A server on this computer can be reached without a network.</summary>
    public override bool isOnline
    {
        get
        {
            if (Environment.TickCount64 < nextLook) return hasNetwork;
            nextLook = Environment.TickCount64 + MillisecondsBetweenLooks;
            return hasNetwork = new Uri(NetworkManager.ownServer).IsLoopback || NetworkInterface.GetIsNetworkAvailable();
        }
    }

    public override string clipboard { get => Raylib.GetClipboardText_() ?? ""; set => Raylib.SetClipboardText(value ?? ""); }

    public override bool allowsSleep
    {
        get => base.allowsSleep;
        set
        {
            if (value == base.allowsSleep) return;
            base.allowsSleep = value;
            if (value) Wakefulness.End();
            else Wakefulness.Begin();
        }
    }

    public override void Open(string url)
    {
        // URLs come from the server and from texts, so only those for a browser or a mail program may be opened.
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https" or "mailto"))
        {
            Log.Warning("an address that is neither a page nor a mail isn't opened");
            return;
        }
        try { Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })?.Dispose(); }
        catch (Exception exception) when (exception is System.ComponentModel.Win32Exception or InvalidOperationException) { Log.Error("no program can open web pages", exception); }
    }

    public override void Quit() => hasQuit = true;
}
