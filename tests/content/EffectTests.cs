using Content;

namespace Tests.Contents;

public class EffectTests : WorldTest
{
    [Theory]
    [InlineData("effect a 1\n  part ring sise=1", 2, "sise")]
    [InlineData("effect a 1\n  part ring colour=blu", 2, "blu isn't a colour")]
    [InlineData("effect a 1\n  use b", 2, "no pattern b")]
    [InlineData("pattern b\n  part $what\neffect a 1\n  use b", 4, "needs a value for $what")]
    [InlineData("effect a 1\n  label end 2", 2, "a share of the time")]
    [InlineData("effect a", 1, "NAME SECONDS")]
    [InlineData("afect a 1", 1, "neither effect")]
    public void ErrorNamesItsLineAndReason(string source, int line, string reason)
    {
        string root = Directory.CreateTempSubdirectory("effects").FullName;
        Directory.CreateDirectory(Path.Combine(root, EffectSource.Sources));
        File.WriteAllText(Path.Combine(root, EffectSource.Sources, "a.txt"), source);
        Mistakes.Expect($"{EffectSource.Sources}/a.txt", line, reason, () => EffectSource.ReadAll(new SourceTree(root)));
    }

    [Fact]
    public void EveryEffectIsVisibleAndEnds()
    {
        var output = new PackOutput();
        new AnimationStep().Plan(Repository.Sources).First().Run(output);
        string file = Path.Combine(Directory.CreateTempSubdirectory("effects").FullName, "bundle");
        File.WriteAllBytes(file, BundleForm.Write(output.Assets.Select(asset => new BundledAsset(asset.Name, asset.Kind, asset.Data)).ToList()));
        foreach (var template in Bundle.Open(file).LoadAll<SceneObject>())
        {
            var effect = template.Copy().Get<SSController>();
            effect.cachedSSYWPlayer.Play(null, 1, randomStart: false);
            float seen = 0;
            for (int frame = 0; !effect.cachedSSYWPlayer.stop && frame < 600; frame++)
            {
                World.Step();
                var (min, max) = effect.Get<MeshRenderer>().mesh.bounds;
                seen = Math.Max(seen, max.x - min.x);
            }
            Assert.True(effect.cachedSSYWPlayer.stop && seen > 20, $"{template.name} shows {seen}");
            LiveObject.DestroyImmediate(effect.sceneObject);
        }
        Assert.Empty(errors);
    }
}
