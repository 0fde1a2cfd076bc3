using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

[Flags]
internal enum Hook
{
    Created = 1, Enabled = 2, Start = 4, StartRoutine = 8, FixedStep = 16, Frame = 32, AfterFrame = 64, Disabled = 128, Destroyed = 256,
    Paused = 512, LowMemory = 1024, BeforeDraw = 2048, CameraDrawn = 4096,
}

/// <summary>Which hooks a type of component overrides, and its order within a step.</summary>
internal sealed class HookSet
{
    private static readonly ConcurrentDictionary<Type, HookSet> Known = new();
    private readonly Hook hooks;

    public StepOrder order { get; }

    private HookSet(Type type)
    {
        foreach (var hook in Enum.GetValues<Hook>())
        {
            var method = type.GetMethod("On" + hook, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public, HookArguments(hook));
            if (method.DeclaringType != typeof(Component)) hooks |= hook;
        }
        order = type.GetCustomAttribute<StepsAttribute>(true)?.order ?? StepOrder.Normal;
    }

    private static Type[] HookArguments(Hook hook) => hook == Hook.Paused ? [typeof(bool)] : [];

    public static HookSet Of(Type type) => Known.GetOrAdd(type, static type => new HookSet(type));

    public bool Has(Hook hook) => (hooks & hook) != 0;
}

public enum StepOrder { First, Normal, Last }

/// <summary>Runs a type of component before or after all others in each step.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class StepsAttribute(StepOrder order) : Attribute
{
    public StepOrder order { get; } = order;
}

/// <summary>A component's positions in each <see cref="StepList"/>; 0 if it isn't in the list.</summary>
internal struct StepPlaces
{
    public int fixedStep, frame, afterFrame;
}
