using System.Globalization;

/// <summary>Forwards the events of a clip player on the same object to the animation.</summary>
[Offered]
public class AnimationEventListener : Component
{
    public SSController controller;

    public void IntegerEvent(int value) => controller.OnIntegerEvent?.Invoke(value);

    public void RectEvent(string text)
    {
        if (controller.OnRectEvent == null) return;
        float[] numbers = Parse(text);
        controller.OnRectEvent(new Vector3(numbers[0], numbers[1], numbers[2]));
    }

    public void PointEvent(string text)
    {
        if (controller.OnPointEvent == null) return;
        float[] numbers = Parse(text);
        controller.OnPointEvent(new Vector2(numbers[0], numbers[1]));
    }

    /// <summary>Does nothing, because <see cref="SSYWPlayer"/> sends the commands from its own data.</summary>
    public void StringEvent(string text) { }

    private static float[] Parse(string text) => text.Split(' ').Select(number => float.Parse(number, CultureInfo.InvariantCulture)).ToArray();
}
