using System.Collections;

namespace Tests.Engines;

public class RoutineTests : WorldTest
{
    private sealed class Host : Component;

    private readonly List<int> frames = [];
    private readonly Host host;

    public RoutineTests() => host = new SceneObject("host").Add<Host>();

    private IEnumerator Steps(params object[] waits)
    {
        foreach (object wait in waits)
        {
            frames.Add(Time.frame);
            yield return wait;
        }
        frames.Add(Time.frame);
    }

    [Fact]
    public void FirstStepRunsAtOnceAndTheOthersOncePerFrame()
    {
        var routine = host.StartRoutine(Steps(null, 5, null));
        Assert.Equal([0], frames);
        World.Step(10);
        Assert.Equal([0, 1, 2, 3], frames);
        Assert.True(routine.isDone);
    }

    [Fact]
    public void RoutinesWaitForScaledSecondsAndInnerRoutines()
    {
        Time.scale = 0.5f;
        host.StartRoutine(Steps(new WaitSeconds(0.1f), Steps(null, null)));
        World.Step(30);
        // The wait takes 12 frames at half speed. The inner routine steps in frames 12, 13 and 14, and the outer one continues in the frame in which it ends.
        Assert.Equal([0, 12, 12, 13, 14, 14], frames);
    }

    private sealed class Eager : Component
    {
        public bool isShy;
        public int steps;

        protected override void OnCreated()
        {
            StartRoutine(Count());
            if (isShy) sceneObject.SetActive(false);
        }

        private IEnumerator Count()
        {
            for (; ; steps++) yield return null;
        }
    }

    [Theory]
    [InlineData(false, 3)]
    [InlineData(true, 0)]
    public void RoutineCanStartWhileACopyIsCreated(bool isShy, int steps)
    {
        var template = new SceneObject("template", isTemplate: true);
        template.Add<Eager>().isShy = isShy;
        var copy = template.Copy().Get<Eager>();
        World.Step(3);
        Assert.Equal(steps, copy.steps);
        Assert.Empty(errors);
    }

    [Fact]
    public void RoutineEndsWithItsHostAndWaitingOnesContinue()
    {
        var other = new SceneObject("other").Add<Host>();
        var endless = other.StartRoutine(Steps(new WaitSeconds(float.PositiveInfinity)));
        host.StartRoutine(Steps(endless));
        World.Step();
        other.sceneObject.SetActive(false);
        World.Step();
        Assert.True(endless.isDone);
        Assert.Equal([0, 0, 2], frames);

        Assert.True(other.StartRoutine(Steps(null)).isDone);
        Assert.Single(errors);
    }
}
