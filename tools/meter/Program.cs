using Desktop;
using Speed;

// Measures every case, or those whose names contain the first argument. Ends with 1 if one misses its limits.
const int warmUp = 200, measured = 300;

string wanted = args.Length > 0 ? args[0] : "";
bool isFast = true;
using var window = new Window("speed", (750, 1334));
Console.WriteLine($"{"",-44} {"frame",8} {"plain",8} {"ratio",6} {"beside",8} {"worst",8} {"bytes",8}");
foreach (var type in typeof(SpeedCase).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(SpeedCase))).OrderBy(static type => type.Name))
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

    double[] frames = new double[measured], beside = new double[measured], plain = new double[measured];
    long bytes = 0;
    bool hasPlain = true;
    for (int i = -warmUp; i < measured; i++)
    {
        int at = Math.Max(i, 0);
        long allocated = GC.GetAllocatedBytesForCurrentThread();
        double start = ProcessorTime.milliseconds;
        of.Move(i + warmUp);
        World.Step();
        var cameras = Drawing.Collect();
        beside[at] = ProcessorTime.milliseconds - start;
        window.Draw(cameras);
        frames[at] = ProcessorTime.milliseconds - start;
        if (i >= 0) bytes += GC.GetAllocatedBytesForCurrentThread() - allocated;
        window.Swap();

        start = ProcessorTime.milliseconds;
        hasPlain = hasPlain && of.DrawPlainly(i + warmUp);
        plain[at] = ProcessorTime.milliseconds - start;
        if (hasPlain) window.Swap();
    }

    double frame = Median(frames), ratio = hasPlain ? frame / Median(plain) : double.NaN, engine = Median(beside), worst = frames.Max();
    long each = bytes / measured;
    bool holds = !(ratio > of.mostTimesPlain) && engine <= of.mostBesideDrawing && worst <= of.mostInAnyFrame && (of.mayAllocate || each == 0);
    string plainTime = hasPlain ? $"{Median(plain),8:0.000} {ratio,6:0.00}" : $"{"",15}";
    Console.WriteLine($"{of.name,-44} {frame,8:0.000} {plainTime} {engine,8:0.000} {worst,8:0.000} {each,8}{(holds ? "" : "  TOO SLOW")}");
    return holds;
}

static double Median(double[] times) => times.Order().ElementAt(times.Length / 2);
