using Content;
using Desktop;
using SkiaSharp;
using Viewer;

var options = Options.Read(args);
if (options == null)
{
    Console.Error.WriteLine(Options.Help);
    return 2;
}
var sources = SourceTree.OfThisProgram();
Folders.content = sources.PathOf(".build/content");
var stage = new Stage(sources, options);
if (options.Picture != null)
{
    using var window = new Window(options.Name, options.Size);
    if (!stage.Show()) return 1;
    World.Step((int)(options.Seconds * Time.FramesPerSecond));
    Write(window.Capture(), options.Picture);
    return 0;
}
Watch();
return 0;

static void Write(Picture picture, string file)
{
    using var image = SKImage.FromPixelCopy(new SKImageInfo(picture.width, picture.height, SKColorType.Rgba8888, SKAlphaType.Opaque), picture.pixels);
    using var data = image.Encode(SKEncodedImageFormat.Png, 90);
    using var output = File.Create(file);
    data.SaveTo(output);
}

void Watch()
{
    bool hasChanged = true;
    using var watcher = new FileSystemWatcher(sources.PathOf("content")) { IncludeSubdirectories = true, EnableRaisingEvents = true };
    watcher.Changed += (_, _) => hasChanged = true;
    watcher.Renamed += (_, _) => hasChanged = true;
    using var window = new Window(options.Name, options.Size);
    while (!window.isClosing)
    {
        if (hasChanged)
        {
            hasChanged = false;
            stage.Show();
        }
        window.Listen();
        World.Step();
        window.Show();
    }
}
