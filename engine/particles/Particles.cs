namespace Engine;

/// <summary>Emits many small, short-lived particles: continuously, in bursts, or one by one through <see cref="Emit(Particle)"/>.</summary>
public sealed class Particles : Renderer
{
    public bool playsAtOnce = true;
    public bool loops = true;

    /// <summary>How long particles are emitted, in seconds. If the emission loops, this is the length of each round.</summary>
    public float duration = 1;

    public float rate = 10;

    /// <summary>The number of particles emitted at the beginning of each round.</summary>
    public int burst;

    public int limit = 1000;

    // Ranges from which each particle gets random values.
    public Vector2 lifetime = Vector2.one;
    public Vector2 size = Vector2.one;
    public Vector2 speed;
    public Vector2 rotation;
    public Vector2 spin;

    /// <summary>The range of directions in degrees, counter-clockwise from the right.</summary>
    public Vector2 angle = new(0, 360);

    /// <summary>The size of the box around the object in which particles start.</summary>
    public Vector2 area;

    public Vector3 gravity;
    public Color color = Color.white;

    /// <summary>The colour into which each particle changes over its lifetime.</summary>
    public Color lateColor = new(1, 1, 1, 0);

    /// <summary>The size relative to the particle's initial size, over its lifetime from 0 to 1. Null keeps the size constant.</summary>
    public Curve sizeOverLife;

    /// <summary>Whether particles stay where they are when the object moves.</summary>
    public bool isInWorld;

    /// <summary>Shared by all copies of a template: to change it for one copy, assign a new material first.</summary>
    public Material material;

    /// <summary>The length of each particle's trail in seconds; 0 for none.</summary>
    public float trail;

    public Material trailMaterial;

    /// <summary>The panel that clips the particles like its own widgets, or null.</summary>
    [NotKept] public UIPanel panel;

    private readonly ParticleShape shape = new();
    private Particle[] living = new Particle[16];
    private float time, owed;

    public bool isPlaying { get; private set; }
    public bool isPaused { get; private set; }

    /// <summary>Whether emission has ended and no particle is left.</summary>
    public bool isStopped => !isPlaying && aliveCount == 0;

    public int aliveCount { get; private set; }

    public void Play()
    {
        if (isPaused) isPaused = false;
        else if (!isPlaying) time = owed = 0;
        else return;
        if (time == 0) Emit(burst);
        isPlaying = true;
    }

    /// <summary>Stops emitting; existing particles continue.</summary>
    public void Stop() => isPlaying = isPaused = false;

    public void Pause() => isPaused = isPlaying;

    public void Clear() => aliveCount = 0;

    public void Emit(Particle particle)
    {
        if (aliveCount >= limit || particle.lifetime <= 0) return;
        if (aliveCount == living.Length) Array.Resize(ref living, aliveCount * 2);
        particle.age = 0;
        living[aliveCount++] = particle;
    }

    public void Emit(int count)
    {
        for (int i = 0; i < count; i++) Emit(new Vector3(Dice.Range(-area.x, area.x) / 2, Dice.Range(-area.y, area.y) / 2), Color.white);
    }

    /// <summary>Emits a particle with a colour of its own, at a point in the object's space.</summary>
    public void Emit(Vector3 place, Color colour)
    {
        var (sin, cos) = MathF.SinCos(Dice.Range(angle.x, angle.y) * MathF.PI / 180);
        float quickness = Dice.Range(speed.x, speed.y);
        var velocity = new Vector3(cos * quickness, sin * quickness);
        Emit(new Particle
        {
            position = isInWorld ? transform.ToWorld(place) : place,
            velocity = isInWorld ? transform.localToWorld.Direction(velocity) : velocity,
            size = Dice.Range(size.x, size.y) * (isInWorld ? transform.worldScale.x : 1),
            lifetime = Dice.Range(lifetime.x, lifetime.y),
            rotation = Dice.Range(rotation.x, rotation.y),
            spin = Dice.Range(spin.x, spin.y),
            color = colour,
        });
    }

    protected override void OnEnabled()
    {
        if (playsAtOnce) Play();
    }

    /// <summary>Resets everything, so that particles start from the beginning when switched on again, and pools find this object free.</summary>
    internal override void SwitchedOff()
    {
        base.SwitchedOff();
        Stop();
        Clear();
    }

    protected override void OnFrame()
    {
        if (isPaused) return;
        Age(Time.delta);
        if (isPlaying) Send(Time.delta);
    }

    private void Send(float passed)
    {
        time += passed;
        owed += rate * passed;
        Emit((int)owed);
        owed -= (int)owed;
        if (time < duration) return;
        if (!loops) Stop();
        else if (duration > 0)
        {
            time %= duration;
            Emit(burst);
        }
    }

    private void Age(float passed)
    {
        int free = 0;
        for (int i = 0; i < aliveCount; i++)
        {
            ref var particle = ref living[i];
            particle.age += passed;
            if (particle.age >= particle.lifetime) continue;
            particle.velocity += gravity * passed;
            particle.position += particle.velocity * passed;
            particle.rotation += particle.spin * passed;
            living[free++] = particle;
        }
        aliveCount = free;
    }

    protected internal override void Draw(DrawList list)
    {
        if (aliveCount == 0 || material == null) return;
        var place = isInWorld ? Matrix.identity : transform.localToWorld;
        float z = transform.position.z;
        var alive = living.AsSpan(0, aliveCount);
        if (trail > 0 && trailMaterial != null) Add(list, shape.Trails(alive, this), trailMaterial, place, z);
        Add(list, shape.Squares(alive, this), material, place, z);
    }

    private void Add(DrawList list, Geometry geometry, Material drawnWith, in Matrix place, float z) => list.Add(new Batch
    {
        geometry = geometry, indexCount = geometry.vertexCount / 4 * 6, material = drawnWith, place = place,
        clip = panel == null ? null : panel.FindRegion(), sortingOrder = sortingOrder, queue = drawnWith.renderQueue, z = z,
    });

    internal Color ColorOf(in Particle particle) => Color.Lerp(color, lateColor, particle.age / particle.lifetime) * particle.color;

    internal float SizeOf(in Particle particle) =>
        particle.size * (sizeOverLife is { keys.Length: > 0 } ? sizeOverLife.At(particle.age / particle.lifetime) : 1);

    protected override void OnDestroyed() => shape.Dispose();
}
