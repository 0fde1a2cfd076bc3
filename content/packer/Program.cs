using System.Diagnostics;
using Content;

var watch = Stopwatch.StartNew();
string sheets = args is ["--sheets", var folder, ..] ? folder : null, word = args.ElementAtOrDefault(2) ?? "";
if (args.Length > 0 && sheets == null)
{
    Console.Error.WriteLine("usage: pack [--sheets FOLDER [WORD]]\n\nPacks content/ into .build/content/. With --sheets, also writes contact sheets of all pictures to FOLDER, or of those whose names have the word.");
    return 2;
}

var sources = SourceTree.OfThisProgram();
var packer = new Packer(sources, sources.PathOf(".build/content"), Packer.FindSteps());
if (!packer.Run())
{
    foreach (string mistake in packer.Mistakes) Console.Error.WriteLine(mistake);
    return 1;
}
FontStep.CopyLicences(sources.PathOf(".build/content/licences"));
if (sheets != null)
{
    ContactSheets.Write(packer.Assets, sheets, word);
    Folders.content = sources.PathOf(".build/content");
    FilmStrips.Write(sources, sheets, word);
    StorySheets.Write(sources, sheets, word);
}
Console.WriteLine($"packed {packer.Summary} in {watch.Elapsed.TotalSeconds:0.0} s");
return 0;
