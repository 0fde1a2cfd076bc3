/// <summary>One of the battle's managers: set up while it loads, put away with its scene.</summary>
public interface RoutineManagerBase
{
    void Initialize();
    void Destroy();
}
