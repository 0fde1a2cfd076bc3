using Content;
using Desktop;
using Server;
using Viewer;

if (args is ["--help"])
{
    Console.WriteLine(Options.Help);
    return 0;
}
var options = Options.Read(args);
if (options is not { Mistake: null })
{
    Console.Error.WriteLine(options?.Mistake ?? Options.Help);
    return 2;
}
var sources = SourceTree.OfThisProgram();
Folders.content = sources.PathOf(".build/content");
Folders.data = sources.PathOf(options.IsForSheets ? $".build/look/{options.Language}" : ".build/look"); // several languages can run at the same time
Services.device = new DesktopDevice();
using var server = options.IsAlive ? LocalServer.Start(Folders.players, hasEditors: true) : null;
(NetworkManager.ownServer, NetworkManager.isServerWithin) = (server?.address, server != null);
var recording = new Recording();
var stage = new Stage(sources, options, options.IsSound ? recording.Step : World.Step);
using var window = new Window(options.Name, options.Size);
if (options.Picture == null)
{
    Watch();
    return 0;
}
if (options.IsForSheets) return stage.MakeSheets(window) ? 0 : 1;
if (!stage.Show() || !stage.Play()) return 1;
if (options.IsSound) recording.Write(options.Picture);
else if (options.StripLength == 0) PictureFile.Write(options.Picture, window.Capture());
else PictureFile.WriteStrip(options.Picture, Film().ToList());
return 0;

IEnumerable<Picture> Film()
{
    for (int i = 0; i < options.StripLength; i++)
    {
        if (i > 0) stage.Pass(options.StripStep);
        yield return window.Capture();
    }
}

void Watch()
{
    bool hasChanged = true;
    using var watcher = new FileSystemWatcher(sources.PathOf("content")) { IncludeSubdirectories = true, EnableRaisingEvents = true };
    watcher.Changed += (_, _) => hasChanged = true;
    watcher.Renamed += (_, _) => hasChanged = true;
    var clock = new FrameClock();
    while (!window.isClosing)
    {
        if (hasChanged)
        {
            hasChanged = false;
            if (stage.Show()) stage.Play();
        }
        int frames = clock.Wait(window.Listen);
        World.Step(frames);
        window.Show();
    }
}
