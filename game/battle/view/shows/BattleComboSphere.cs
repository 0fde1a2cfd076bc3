using static BattleParticle;

/// <summary>Shows skill power that a unit gets: it bursts where it was won and flies to the unit's plate. The gauge changes when it arrives.</summary>
/// <param name="caught">Called with the new value of the gauge.</param>
public partial class BattleComboSphere(Func<BattleParticle> create, CharacterUnit owner, Action<int> caught)
{
    private static readonly CustomParticle Burst = new()
    {
        emitType = ParticleType.Splash, circleType = AddCircleType.YUp, endScale = 2, maxDist = 10, minSize = 25, maxSize = 50, minScalar = 4,
        maxScalar = 7, maxWait = 0.1f, minTime = 0.5f, maxTime = 0.55f,
    };

    private readonly List<BattleParticle> flying = [];
    private int value;

    private Vector2 collectPoint => GameManager.instance.screenMng.FollowConvertToPoint(owner.platePosition);

    public void Collect(int value, Vector2 from)
    {
        var sphere = Create(from);
        if (sphere == null)
        {
            Catch(value);
            return;
        }
        bool isCaught = false;
        sphere.SetCollectCallback(() =>
        {
            if (!isCaught) Catch(value); // each spark calls this, but all of them bring the same value
            isCaught = true;
        });
        sphere.collectP = collectPoint;
        flying.Add(sphere);
    }

    /// <summary>Shows lost skill power, which bursts at its place.</summary>
    public void LostEmit(Vector2 from) => Create(from);

    private BattleParticle Create(Vector2 from)
    {
        var sphere = create();
        if (sphere == null) return null;
        sphere.sceneObject.SetActive(true);
        sphere.transform.localPosition = Vector3.zero;
        (sphere.texType, sphere.maxEmit, sphere.stopEmitNum, sphere.customData) = (TextureType.Chakra, 10, 1, Burst);
        sphere.emitPoint = from;
        sphere.Play(false);
        sphere.SetPlayEndDestroy(true);
        return sphere;
    }

    private void Catch(int reached)
    {
        value = Math.Max(value, reached);
        caught(value);
    }

    /// <summary>Called when the gauge shows a new value without a sphere.</summary>
    public void UpdateValue(int value) => this.value = value;

    /// <summary>Lets the spheres follow the plate if it moves. Called once a frame.</summary>
    public void Update()
    {
        flying.RemoveAll(sphere => sphere == null);
        foreach (var sphere in flying) sphere.collectP = collectPoint;
    }

    [Offered]
    public void Destroy()
    {
        foreach (var sphere in flying)
        {
            if (sphere != null) LiveObject.Destroy(sphere.sceneObject);
        }
        flying.Clear();
    }
}
