/// <summary>One of the battle's managers. It is initialized while the battle loads, and destroyed with the scene.</summary>
public interface RoutineManagerBase
{
    void Initialize();
    void Destroy();
}
