/// <summary>A small pool of sparks. Those that were used longest ago are reused first.</summary>
public sealed class DropCompleteParticle : Component
{
    public enum ParticleType { Start, Move, End, Open }

    private const int MAX_PARTICLES = 12;

    public Particles startParticlePrefab, moveParticlePrefab, endParticlePrefab, openParticlePrefab;

    private readonly List<(ParticleType Type, Particles Sparks)> stock = [];

    /// <summary>Plays sparks at a position. They can be moved while they play.</summary>
    public Particles Play(ParticleType type, Vector3 place)
    {
        if (stock.Count == 0) Fill();
        var taken = GetDropCompleteParticle(type);
        taken.transform.position = place;
        taken.sceneObject.SetActive(true);
        return taken;
    }

    private Particles GetDropCompleteParticle(ParticleType type)
    {
        int free = Math.Max(0, stock.FindIndex(spark => spark.Type == type && !spark.Sparks.sceneObject.isActiveSelf));
        var taken = stock[free];
        stock.RemoveAt(free);
        stock.Add(taken);
        taken.Sparks.sceneObject.SetActive(false);
        return taken.Sparks;
    }

    protected override void OnFrame()
    {
        foreach (var (_, sparks) in stock)
            if (sparks.isStopped) sparks.sceneObject.SetActive(false);
    }

    private void Fill()
    {
        Particles[] templates = [startParticlePrefab, moveParticlePrefab, endParticlePrefab, openParticlePrefab];
        for (int i = 0; i < MAX_PARTICLES; i++)
        {
            var made = templates[i % templates.Length].Copy(transform);
            made.sceneObject.SetActive(false);
            stock.Add(((ParticleType)(i % templates.Length), made));
        }
    }
}
