namespace Engine;

public sealed class ClipPlayer : Component
{
    internal static void StepAll() { }
}
