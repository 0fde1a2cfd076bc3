using System.Collections;

namespace Tests.Core;

public class ResidentTests : WorldTest
{
    private sealed class Service : SingleObject<Service>;

    [Fact]
    public void ServiceIsFoundOrCreatedOnFirstUse()
    {
        var first = new SceneObject("first").Add<Service>();
        Assert.False(Service.isInstance);
        Assert.True(Service.instance == first && Service.isInstance);

        var second = new SceneObject("second").Add<Service>();
        Assert.False(second.SetInstance(second));
        LiveObject.DestroyImmediate(second.sceneObject);
        Assert.False(Service.isInstance);
        Assert.True(Service.instance == first);

        LiveObject.DestroyImmediate(first.sceneObject);
        Assert.Equal(typeof(Service).FullName, Service.instance.name);
    }

    [Fact]
    public void GlobalRoutineRunsOneStepPerFrameAndCleansUp()
    {
        int steps = 0;
        IEnumerator Count()
        {
            for (; steps < 3; steps++) yield return new WaitSeconds(5);
        }
        GlobalCoroutine.Go(Count());
        World.Step(3);
        Assert.Equal(3, steps);
        Assert.Null(World.Find<GlobalCoroutine>());

        IEnumerator Fail()
        {
            yield return null;
            throw new InvalidOperationException("on purpose");
        }
        GlobalCoroutine.Go(Fail());
        World.Step(2);
        Assert.Null(World.Find<GlobalCoroutine>());
        Assert.Contains("on purpose", Assert.Single(errors));
    }

    [Fact]
    public void PoolReusesElementsOfThePreviousFrame()
    {
        var pool = new UseObjectList<Marker>();
        Marker[] Take(int count)
        {
            pool.Begin();
            var taken = Enumerable.Range(0, count).Select(_ => pool.Get()).ToArray();
            pool.End();
            return taken;
        }
        var first = Take(3);
        Assert.Same(first[0], Take(1)[0]);
        Assert.Equal([true, false, false], pool.Select(marker => marker.sceneObject.isActive));

        LiveObject.DestroyImmediate(first[0].sceneObject);
        Assert.NotSame(first[0], Take(2)[0]);
        Assert.Equal(3, pool.Count);

        pool.Destroy();
        World.Step();
        Assert.Null(World.Find<Marker>(alsoInactive: true));
        Assert.Equal(2, Take(2).Length);
    }

    private sealed class Marker : Component;
}
