using System.Globalization;

/// <summary>Stands beside a clip player and hands the clip's own events to the animation.</summary>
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

    /// <summary>Commands come through the player's own data instead.</summary>
    public void StringEvent(string text) { }

    private static float[] Parse(string text) => text.Split(' ').Select(number => float.Parse(number, CultureInfo.InvariantCulture)).ToArray();
}
