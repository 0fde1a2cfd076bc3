namespace Engine;

/// <summary>Creates the geometry of particles and their trails.</summary>
internal sealed class ParticleShape : IDisposable
{
    private readonly Geometry squares = new(), trails = new();

    public Geometry Squares(ReadOnlySpan<Particle> living, Particles owner)
    {
        var vertices = Room(squares, living.Length);
        int at = 0;
        foreach (ref readonly var particle in living)
        {
            var color = owner.ColorOf(particle);
            float half = owner.SizeOf(particle) / 2;
            var (sin, cos) = MathF.SinCos(particle.rotation * MathF.PI / 180);
            var right = new Vector3(cos * half, sin * half);
            var up = new Vector3(-sin * half, cos * half);
            vertices[at++] = new Vertex(particle.position - right - up, new Vector2(0, 0), color);
            vertices[at++] = new Vertex(particle.position + right - up, new Vector2(1, 0), color);
            vertices[at++] = new Vertex(particle.position + right + up, new Vector2(1, 1), color);
            vertices[at++] = new Vertex(particle.position - right + up, new Vector2(0, 1), color);
        }
        return squares;
    }

    /// <summary>Creates trails, which reach back to each particle's earlier position and fade out.</summary>
    public Geometry Trails(ReadOnlySpan<Particle> living, Particles owner)
    {
        var vertices = Room(trails, living.Length);
        int at = 0;
        foreach (ref readonly var particle in living)
        {
            var color = owner.ColorOf(particle);
            var way = particle.velocity * Math.Min(owner.trail, particle.age);
            var direction = way.normalized;
            var side = new Vector3(-direction.y, direction.x) * (owner.SizeOf(particle) / 2);
            vertices[at++] = new Vertex(particle.position - way - side, new Vector2(0, 0), color.WithAlpha(0));
            vertices[at++] = new Vertex(particle.position - side, new Vector2(1, 0), color);
            vertices[at++] = new Vertex(particle.position + side, new Vector2(1, 1), color);
            vertices[at++] = new Vertex(particle.position - way + side, new Vector2(0, 1), color.WithAlpha(0));
        }
        return trails;
    }

    private static Vertex[] Room(Geometry geometry, int count)
    {
        if (geometry.vertices.Length < count * 4) geometry.vertices = new Vertex[Math.Max(64, count * 8)];
        geometry.vertexCount = count * 4;
        geometry.Changed();
        return geometry.vertices;
    }

    public void Dispose()
    {
        squares.deviceData?.Dispose();
        trails.deviceData?.Dispose();
    }
}
