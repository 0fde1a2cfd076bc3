using System.Diagnostics;
using Desktop;

const string help = """
    Paper Scouts

      --size 750x1334   the window's size; without it the window fits the screen
      --scene NAME      begins with another scene
      --help            shows this

    F11 fills the screen, Escape is the back key. PAPERSCOUTS_DATA names a folder for what the game saves.
    """;

string scene = "Launcher";
(int, int)? size = null;
for (int i = 0; i < args.Length; i++)
{
    string value = i + 1 < args.Length ? args[i + 1] : "";
    if (args[i] == "--scene" && value != "") scene = args[++i];
    else if (args[i] == "--size" && value.Split('x') is [var width, var height] && int.TryParse(width, out int w) && int.TryParse(height, out int h)) (size, i) = ((w, h), i + 1);
    else
    {
        Console.WriteLine(help);
        return args[i] == "--help" ? 0 : 2;
    }
}

var device = new DesktopDevice();
Services.device = device;
using var window = new Window("Paper Scouts", size);
using var sound = new SoundOutput();
Scenes.Load(scene);

var clock = new FrameClock();
long last = Stopwatch.GetTimestamp();
while (!window.isClosing && !device.hasQuit)
{
    window.Listen();
    long now = Stopwatch.GetTimestamp();
    int frames = clock.Frames(Stopwatch.GetElapsedTime(last, now).TotalSeconds);
    last = now;
    if (frames == 0)
    {
        Thread.Sleep(1);
        continue;
    }
    World.Step(frames);
    sound.Follow();
    window.Show();
}
World.Pause(true);
World.Clear();
Preferences.Save();
return 0;
