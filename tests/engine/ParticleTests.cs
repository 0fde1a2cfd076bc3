namespace Tests.Engines;

public class ParticleTests : WorldTest
{
    [Fact]
    public void ParticlesAppearMoveAndDisappear()
    {
        var particles = new SceneObject("sparks").Add<Particles>();
        particles.material = new Material("Unlit/Transparent Colored");
        (particles.loops, particles.duration, particles.rate, particles.lifetime) = (false, 0.5f, 60, new Vector2(0.25f, 0.25f));
        (particles.speed, particles.angle) = (new Vector2(100, 100), new Vector2(90, 90));
        World.Step(12);
        Assert.InRange(particles.aliveCount, 11, 12);

        var list = new DrawList();
        particles.Draw(list);
        Assert.Equal(particles.aliveCount * 6, list[0].indexCount);
        Assert.InRange(list[0].geometry.vertices[0].position.y, 15, 20); // the oldest particle has moved up

        World.Step(60);
        Assert.True(particles.isStopped);
        particles.Emit(new Particle { lifetime = 10 });
        World.Step();
        Assert.Equal(1, particles.aliveCount);

        particles.Play();
        particles.sceneObject.SetActive(false);
        Assert.True(particles.isStopped);
        particles.burst = 5;
        particles.sceneObject.SetActive(true);
        Assert.Equal(5, particles.aliveCount);
    }
}
