using System.Diagnostics;
using Content;

var watch = Stopwatch.StartNew();
string sheets = args is ["--sheets", var folder, ..] ? folder : null, word = args.ElementAtOrDefault(2) ?? "";
if (args.Length > 0 && sheets == null)
{
    Console.Error.WriteLine("usage: pack [--sheets FOLDER [WORD]]\n\nPacks content/ into .build/content/. With --sheets, also writes contact sheets of all pictures to FOLDER, or of those whose names have the word.");
    return 2;
}

if (FontList.Missing is { Count: > 0 } missing)
{
    Console.Error.WriteLine($"These fonts are missing. README.md says how to install them.\n  {string.Join("\n  ", missing)}");
    return 1;
}

var sources = SourceTree.OfThisProgram();
var packer = new Packer(sources, sources.PathOf(".build/content"), Packer.FindSteps());
if (!RunVisibly())
{
    foreach (string mistake in packer.Mistakes) Console.Error.WriteLine(mistake);
    return 1;
}
string licences = Directory.CreateDirectory(sources.PathOf(".build/content/licences")).FullName;
foreach (string old in Directory.GetFiles(licences)) File.Delete(old); // its source may be gone
foreach (string text in sources.Find("content/licences", "*.txt"))
    File.WriteAllBytes(Path.Combine(licences, Path.GetFileName(text)), sources.ReadBytes(text)); // File.Copy would also make the copy read-only
if (sheets != null)
{
    ContactSheets.Write(packer.Assets, sheets, word);
    Folders.content = sources.PathOf(".build/content");
    FilmStrips.Write(sources, sheets, word);
    StorySheets.Write(sources, sheets, word);
}
Console.WriteLine($"packed {packer.Summary} in {watch.Elapsed.TotalSeconds:0.0} s");
return 0;

// Shows the progress in the console, unless the run takes only a moment.
bool RunVisibly()
{
    var run = Task.Run(() => packer.Run());
    if (Console.IsErrorRedirected) return run.Result;
    while (!run.Wait(300)) Console.Error.Write($"\r\e[KPainting {packer.DoneCount} of {packer.JobCount}");
    Console.Error.Write("\r\e[K");
    return run.Result;
}
