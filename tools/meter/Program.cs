using Desktop;
using Speed;

// Measures all cases, or those whose names contain the first argument. Returns 1 if one exceeds its limits. Next to each time is its ratio to plain calls for
// the same picture. The time until a frame is shown includes all threads.
const int warmUp = 200, measured = 300;

if (args is ["--first-picture", var way])
{
    Start.ShowFirstPicture(way);
    return 0;
}
if (args is ["--story", var players, .. var missions])
{
    Story.Tell(int.Parse(players), missions.FirstOrDefault(""));
    return 0;
}
if (args is ["--days", var days, var later, .. var kept])
{
    Days.Tell(int.Parse(days), int.Parse(later), kept.FirstOrDefault());
    return 0;
}
if (args is ["--walk", var firstPlayer, var step, var last, var folder, var numbers])
{
    Story.Walk(uint.Parse(firstPlayer), uint.Parse(step), uint.Parse(last), folder, numbers);
    return 0;
}
if (args is ["--restless", var touches, var seed, .. var who])
    return Math.Min(1, RestlessFinger.Play(int.Parse(touches), int.Parse(seed), who.FirstOrDefault()).Count);
if (args is ["--friends", var runs, var firstRun, .. var weathers]) return Math.Min(1, Friends.Tell(int.Parse(runs), int.Parse(firstRun), weathers.FirstOrDefault("")));
if (args is ["--outings", var firstSeed, var distance, var end, var outside])
{
    Friends.Run(int.Parse(firstSeed), int.Parse(distance), int.Parse(end), Enum.Parse<Weather>(outside));
    return 0;
}
if (args is ["--outing", var which, var where]) return Friends.Trace(int.Parse(which), Enum.Parse<Weather>(where, ignoreCase: true));
string wanted = args.Length > 0 ? args[0] : "";
bool isFast = !Start.Name.Contains(wanted, StringComparison.OrdinalIgnoreCase) || Start.Measure();
using var window = new Window("speed", (750, 1334));
Raylib_cs.Raylib.SetTextureFilter(Raylib_cs.Raylib.GetFontDefault().Texture, Raylib_cs.TextureFilter.Bilinear); // like the game's text and pictures
if (wanted.Equals(Memory.Name, StringComparison.OrdinalIgnoreCase)) return Memory.Measure(window) ? 0 : 1;
foreach (var walk in Walk.All.Where(walk => walk.name.Contains(wanted, StringComparison.OrdinalIgnoreCase))) isFast &= walk.Measure(window);
Console.WriteLine($"{"",-40} {"engine",8} {"frame",8} {"plain",6} {"worst",8} {"plain",6} {"shown",8} {"plain",6} {"bytes",8}");
foreach (var type in typeof(SpeedCase).Assembly.GetTypes().Where(static type => !type.IsAbstract && type.IsSubclassOf(typeof(SpeedCase)))
    .OrderBy(static type => type.Name))
{
    var measuredCase = (SpeedCase)Activator.CreateInstance(type);
    if (measuredCase.name.Contains(wanted, StringComparison.OrdinalIgnoreCase)) isFast &= Measure(measuredCase);
}
return isFast ? 0 : 1;

bool Measure(SpeedCase of)
{
    World.Clear();
    var camera = new SceneObject("camera").Add<Camera>();
    camera.clears = true;
    var canvas = new SceneObject("canvas");
    canvas.Add<UIRoot>();
    canvas.Add<UIPanel>();
    of.Begin(canvas);

    double[] frames = new double[measured], beside = new double[measured], shown = new double[measured];
    double[] plainFrames = new double[measured], plainShown = new double[measured], bytes = new double[measured];
    bool hasPlain = true;
    for (int i = -warmUp; i < measured; i++)
    {
        int at = Math.Max(i, 0);
        long allocated = GC.GetAllocatedBytesForCurrentThread();
        double start = ProcessorTime.ofThisThread, startOfAll = ProcessorTime.ofAllThreads;
        of.Move(i + warmUp);
        World.Step();
        var cameras = Drawing.Collect();
        beside[at] = ProcessorTime.ofThisThread - start;
        window.Draw(cameras);
        frames[at] = ProcessorTime.ofThisThread - start;
        bytes[at] = GC.GetAllocatedBytesForCurrentThread() - allocated;
        window.Swap();
        shown[at] = ProcessorTime.ofAllThreads - startOfAll;

        (start, startOfAll) = (ProcessorTime.ofThisThread, ProcessorTime.ofAllThreads);
        hasPlain = hasPlain && of.DrawPlainly(i + warmUp);
        if (!hasPlain) continue;
        plainFrames[at] = ProcessorTime.ofThisThread - start;
        window.Swap();
        plainShown[at] = ProcessorTime.ofAllThreads - startOfAll;
    }

    double ratio = hasPlain ? Median(frames) / Median(plainFrames) : 0, shownRatio = hasPlain ? Median(shown) / Median(plainShown) : 0;
    double worst = Worst(frames), worstRatio = hasPlain ? worst / Worst(plainFrames) : 0;
    double each = Median(bytes); // the game may ask the server from time to time
    bool holds = Math.Max(ratio, shownRatio) <= of.mostTimesPlain && Median(beside) <= of.mostBesideDrawing && worst <= of.mostInAnyFrame
        && (of.mayAllocate || each == 0);
    Console.WriteLine($"{of.name,-40} {Median(beside),8:0.000} {Median(frames),8:0.000} {ratio,6:0.00;;-} {worst,8:0.000} {worstRatio,6:0.00;;-} {Median(shown),8:0.000} {shownRatio,6:0.00;;-} {each,8:0}{(holds ? "" : "  TOO SLOW")}");
    return holds;
}

static double Worst(double[] times) => times.Order().ElementAt(times.Length * 99 / 100); // the highest values are caused by the machine
static double Median(double[] times) => times.Order().ElementAt(times.Length / 2);
