using Content;

namespace Tests.Contents;

public class MotionTests : WorldTest
{
    [Theory]
    [InlineData("at 0 lean=2", 0, "begins with its length")]
    [InlineData("motion 1\nat 0 leen=2", 2, "leen")]
    [InlineData("motion 1\nat 1.5 lean=2", 2, "outside")]
    [InlineData("motion 1\nat 0.5 lean=2\nat 0.5 lean=3", 3, "in their order")]
    [InlineData("motion 1\nat 0 near=2", 2, "takes 2 numbers")]
    [InlineData("motion 1\nmark lightning 0 1", 2, "mark KIND")]
    public void ErrorNamesItsLineAndReason(string source, int line, string reason) =>
        Mistakes.Expect("motion.txt", line, reason, () => new Motion(Node.Parse("motion.txt", source)));

    public static TheoryData<string> Keys => new(new Cast(Repository.Sources).Everybody.Select(member => member.Key));

    /// <summary>Checks that standing figures are on the ground, that attacks contain a hit and that every motion ends.</summary>
    [Theory]
    [MemberData(nameof(Keys))]
    public void EveryFigureStandsOnTheGroundAndItsAttacksHit(string key)
    {
        var output = new PackOutput();
        new MotionStep().Plan(Repository.Sources).Single(job => job.Name.StartsWith($"motions/{key} ")).Run(output);
        string file = Path.Combine(Directory.CreateTempSubdirectory("motions").FullName, "bundle");
        File.WriteAllBytes(file, BundleForm.Write(output.Assets.Select(asset => new BundledAsset(asset.Name, asset.Kind, asset.Data)).ToList()));
        var bundle = Bundle.Open(file);
        var puppet = bundle.LoadAll<SceneObject>().Single(template => template.Get<SSController>() != null).Copy().Get<SSController>();
        puppet.SetTexture(1, Texture.white);
        foreach (var motion in bundle.LoadAll<SceneObject>().Select(template => template.Get<SSYWData>()).Where(motion => motion != null))
        {
            var heard = new List<string>();
            puppet.OnStringEvent = heard.Add;
            puppet.cachedSSYWPlayer.Play(motion, 1, randomStart: false);
            World.Step(3);
            var (min, max) = puppet.Get<MeshRenderer>().mesh.bounds;
            Assert.InRange(max.y - min.y, 60, 700);
            if (motion.name.StartsWith('0') && motion.name.EndsWith("00001")) Assert.InRange(min.y, -14, 6);
            World.Step((int)(motion.length * Time.FramesPerSecond) + 2);
            Assert.True(puppet.cachedSSYWPlayer.stop);
            Assert.Equal(motion.userdata.Length, heard.Count);
            if (motion.name[0] is '1' or '2') Assert.Contains(heard, command => command.Split('\n')[0] is "hit" or "slash" or "stick" or "stomp");
        }
        Assert.Empty(errors);
    }
}
