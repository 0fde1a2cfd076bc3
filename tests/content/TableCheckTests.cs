using Content;

namespace Tests.Contents;

/// <summary>Puts each kind of mistake into the game's tables and checks that packing reports it with its line.</summary>
public sealed class TableCheckTests(TableCheckTests.Tables tables) : IClassFixture<TableCheckTests.Tables>
{
    [Theory]
    [InlineData("items.json", "\"iconId\"", "\"icoId\"", "The JSON property 'icoId' could not be mapped")]
    [InlineData("units.txt", "reach=swing", "reach=swing speeed=2", "blade has no speeed")]
    [InlineData("items.json", "\"g_ticket_id\": 1", "\"g_ticket_id\": 77", "there is no ticket 77")]
    [InlineData("skills.txt", "buddy=cheer", "buddy=cheers", "cheers isn't among the buddies")]
    [InlineData("achievements.json", "\"akari\"", "\"akira\"", "akira isn't in the cast")]
    [InlineData("items.json", "\"ticket_1\"", "\"ticket_one\"", "there is no text ticket_one")]
    [InlineData("player.json", "\"voice_ui_titlecall_01\"", "\"voice_ui_titlecal\"", "there is no sound voice_ui_titlecal")]
    [InlineData("league.json", "\"league_icon_1_s\"", "\"nowhere\"", "there is no texture nowhere")]
    [InlineData("league.json", "\"seasonId_f\": 14", "\"seasonId_f\": 15", "there is no bonus scout for league season 15")]
    [InlineData("league.json", "\"seasonId\": 14", "\"seasonId\": 15", "there is no item for league season 15")]
    [InlineData("skills.txt", "heal:700", "heel:700", "there is no effect heel with 1 arguments")]
    [InlineData("units.txt", "id=2  ring", "id=1  ring", "area 1 exists twice")]
    [InlineData("behaviour.txt", "then=loud", "then=lout", "there is no state lout")]
    [InlineData("behaviour.txt", "calm\n    attack turns=2", "calm\n    attack turns=0", "from calm on it would act without end")]
    [InlineData("behaviour.txt", "attack turns=3 at=Target", "attack turns=300 at=Target", "turns must be less than 99")]
    [InlineData("skills.txt", "ja=\"丈夫\" ", "", "sturdy has no text for ja")]
    [InlineData("stages.txt", "mission id=100102", "mission", "mission needs id=")]
    [InlineData("stages.txt", "nobody_falls id=1", "nobody_falls", "nobody_falls needs id=")]
    [InlineData("stages.txt", "mission id=100105", "mission id=100104", "mission 100104 stands in line")]
    [InlineData("stages.txt", "mission id=100105", "mission id=100105 jewel=5", "only the tower pays jewel=")]
    [InlineData("stages.txt", "mission id=100105", "mission id=100105 stones=1", "stones= is a number of event tokens")]
    [InlineData("stages.txt", "shows=1001", "shows=1099", "there is no ground 1099")]
    [InlineData("stages.txt", "  1001 kind", "  first kind", "first isn't a stage number")]
    [InlineData("unused.txt", "ScriptType.SetLife", "ScriptType.Heal", "ScriptType.Heal is used, or not known at all")]
    [InlineData("unused.txt", "Unit.sozai2Id3,sozai2Id4", "Unit.sozai2Id3,sozai2Id1", "Unit.sozai2Id1 is used, or not known at all")]
    public void ErrorNamesItsLineAndReason(string file, string right, string wrong, string reason)
    {
        var (line, mistakes) = tables.PackWith(file, right, wrong);
        Assert.Contains(mistakes, mistake => mistake.StartsWith($"content/tables/{file}:{line}: {reason}"));
        Assert.DoesNotContain(mistakes, static mistake => mistake.Contains("   at "));
    }

    [Fact]
    public void EffectThatNoRowUsesIsReported() =>
        Assert.Contains(tables.PackWith("skills.txt", "blowinvalid", "hprise:1").Mistakes, static mistake => mistake.StartsWith("ScriptType.BlowInvalid: no row"));

    /// <summary>A copy of the tables and texts without pictures and sounds. Errors about those are ignored.</summary>
    public sealed class Tables : IDisposable
    {
        private readonly string root = Directory.CreateTempSubdirectory("tables").FullName;
        private readonly IReadOnlyList<string> known;

        public Tables()
        {
            foreach (string file in ((string[])["content/tables", "content/texts"]).SelectMany(folder => Repository.Sources.Find(folder, "*")))
            {
                string copy = Path.Combine(root, file);
                Directory.CreateDirectory(Path.GetDirectoryName(copy));
                File.Copy(Repository.Sources.PathOf(file), copy);
            }
            known = Pack();
            Assert.All(known, mistake => Assert.Matches("there is no (texture|sound|ground) ", mistake));
        }

        /// <summary>Packs the tables with one change. Returns the changed line and the new errors.</summary>
        public (int Line, IEnumerable<string> Mistakes) PackWith(string file, string right, string wrong)
        {
            string path = Path.Combine(root, "content/tables", file), source = File.ReadAllText(path);
            int at = source.IndexOf(right, StringComparison.Ordinal);
            Assert.True(at >= 0, $"{file} has no {right}");
            File.WriteAllText(path, source[..at] + wrong + source[(at + right.Length)..]);
            try { return (1 + source.AsSpan(0, at).Count('\n'), Pack().Except(known).ToList()); }
            finally { File.WriteAllText(path, source); }
        }

        public void Dispose() => Directory.Delete(root, recursive: true);

        private IReadOnlyList<string> Pack()
        {
            var packer = new Packer(new SourceTree(root), Path.Combine(root, ".build/content"),
                [new TextStep(), new UnitStep(), new HomeStep(), new StageStep(), new FeatureStep(), new FieldStep()]);
            packer.Run();
            return packer.Mistakes;
        }
    }
}
