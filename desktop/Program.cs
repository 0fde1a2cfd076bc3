using System.Net;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using Desktop;
using Server;

if (OperatingSystem.IsWindows()) AttachConsole(-1); // this program has no console of its own there, so it uses that of the terminal

const string PortKey = "server/port";
const int LongestFarewell = 1000;
string scene = "SceneLauncher";
string address = null;
(int, int)? size = null;
bool isDeveloper = false;
for (int i = 0; i < args.Length; i++)
{
    string value = i + 1 < args.Length ? args[i + 1] : "";
    if (args[i] == "--scene" && value != "") scene = args[++i];
    else if (args[i] == "--server" && Uri.TryCreate(value, UriKind.Absolute, out var wanted) && wanted.Scheme is "http" or "https")
        (address, i) = (wanted.ToString(), i + 1);
    else if (args[i] == "--help")
    {
        using var help = new StreamReader(typeof(Window).Assembly.GetManifestResourceStream("help.txt"));
        Console.Write(help.ReadToEnd());
        return 0;
    }
    else if (args[i] == "--developer") isDeveloper = DebugAPIButton.isWanted = true;
    else if (args[i] == "--size" && value.Split('x') is [var width, var height] && TryReadSide(width, out int w)
        && TryReadSide(height, out int h)) (size, i) = ((w, h), i + 1);
    else
    {
        Console.Error.WriteLine(args[i] == "--server" ? "--server needs an address such as http://127.0.0.1:8730"
            : $"The option {args[i]} is unknown or incomplete; --help explains all.");
        return 2;
    }
}

MemoryWatch.ReturnLargeBlocks();
Log.KeepIn(Folders.log);
if (!File.Exists(Path.Combine(Folders.content, BundleInfo.ListName)))
{
    DesktopNotices.Refuse("The game's content is missing. To build it, run: dotnet run -c Release --project content");
    return 1;
}
AssetBundleCaching.ChoosePlace();

// By default the game's server runs within this program.
if (address == null) TimeUtility.serverOffset = TimeZoneInfo.Local.BaseUtcOffset; // ignores daylight saving time, so that no hour occurs twice
LocalServer server = null;
try
{
    if (address == null)
    {
        server = LocalServer.Start(Folders.players, FindPort(), hasEditors: isDeveloper, hasLessons: !isDeveloper);
        Preferences.Set(PortKey, new Uri(server.address).Port);
        Log.Info($"Others can join with --server {server.address}");
    }
}
catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
{
    DesktopNotices.Refuse(failure.Message);
    return 1;
}
using var running = server;
(NetworkManager.ownServer, NetworkManager.isServerWithin) = (address ?? server.address, server != null);

var device = new DesktopDevice();
Services.device = device;
Services.notices = new DesktopNotices();
// If the system or the terminal ends the program, it saves as if the window was closed.
using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
using var abandoned = PosixSignalRegistration.Create(PosixSignal.SIGHUP, End);
var loading = Task.Run(() => Assets.Load<SceneObject>("scenes/" + scene)); // in the background, because opening a window takes a while
using var window = new Window("Paper Scouts", size);
using var sound = new SoundOutput();
Task.WaitAny(loading);
if (!Scenes.Exists(scene))
{
    DesktopNotices.Refuse($"The game is incomplete: there is no {scene} in {Folders.content}. To repair it, run: dotnet run -c Release --project content");
    return 1;
}
Scenes.Load(scene);

var clock = new FrameClock();
var memory = new MemoryWatch();
Action listen = window.Listen;
while (!window.isClosing && !device.hasQuit)
{
    // The window library only reports the last change of the mouse button. Poll as often as possible, so that no clicks are lost in slow frames.
    int frames = clock.Wait(listen);
    World.Step(frames);
    window.Listen();
    memory.Look();
    sound.Follow(isMuted: !window.isFocused);
    window.Show();
    window.Listen(); // one call may return only a part of the events; the next one returns the rest
}
if (SceneManager.isInstance) SceneManager.instance.SaveTeamsAtEnd();
// Wait for outstanding responses, so that a battle that has just begun can be continued the next time.
long latest = Environment.TickCount64 + LongestFarewell;
while (HttpConnect.isInstance && HttpConnect.instance.awaited > 0 && Environment.TickCount64 < latest) World.Step(clock.Wait(listen));
if (size == null) window.KeepPlace();
World.Pause(true);
World.Clear();
Preferences.Save();
return 0;

void End(PosixSignalContext signal)
{
    signal.Cancel = signal.Signal != PosixSignal.SIGINT || !device.hasQuit; // a second Ctrl+C ends the program at once
    device.Quit();
}

// Returns the port of the last run, because friends know this address. Returns 0 for any port if another program uses it now.
static int FindPort()
{
    int port = Preferences.GetInt(PortKey);
    try
    {
        using var trial = new TcpListener(IPAddress.Loopback, port);
        trial.Start();
        return port;
    }
    catch (SocketException) { return 0; }
}

[DllImport("kernel32")] static extern bool AttachConsole(int process);

static bool TryReadSide(string text, out int pixels) => int.TryParse(text, out pixels) && pixels is > 0 and <= 8192;
