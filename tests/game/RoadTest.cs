using Viewer;

namespace Tests.Games;

/// <summary>A player who goes from page to page by touches where the buttons are drawn.</summary>
public abstract class RoadTest : VisitorTest
{
    protected static void Touch(string name)
    {
        string hindrance = Finger.Click(name, World.Step);
        Assert.True(hindrance == null, hindrance);
        World.Step(90);
    }

    protected static void WaitFor(TransitMode mode)
    {
        StepUntil(() => (TransitMode)ExternalData.instance.transitParamTo == mode && SceneManager.instance.GetNowSceneCache() is var scene
            && scene != null && scene.transitMode == mode);
        World.Step(90);
    }
}
