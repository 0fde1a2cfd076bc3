using Viewer;

namespace Tests.Games;

/// <summary>Base class for tests that go from page to page by touching buttons where they are drawn.</summary>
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
