using Tests.Contents;

namespace Tests;

public sealed class KioskTests : WorldTest
{
    [Fact]
    public void ASnackIsPaidCoinByCoin()
    {
        using var sources = PageOfTheEngine.Sources();
        var kiosk = sources.Open().Load<SceneObject>("kiosk").Copy();
        World.Step();
        kiosk.FindBelow("buy").Send("OnClick"); // the first row's button
        World.Step(10);
        Assert.Equal("89", kiosk.Get<Kiosk>().purse.text);
        World.Step(30);
        Assert.Equal("70", kiosk.Get<Kiosk>().purse.text);
        Assert.Empty(errors);
    }
}
