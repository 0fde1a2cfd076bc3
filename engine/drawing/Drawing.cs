namespace Engine;

/// <summary>Executes the draw lists.</summary>
public interface IDrawingDevice
{
    /// <summary>Returns the pixels of a texture that a camera has drawn into.</summary>
    Picture Read(Texture target);
}

/// <summary>Collects the batches of all renderers for each camera. Works without a window: tests read the same lists.</summary>
public static class Drawing
{
    private static readonly List<Camera> Cameras = [];
    private static readonly List<Renderer> Renderers = [];

    /// <summary>Set by the program once it has a window; null without one.</summary>
    public static IDrawingDevice device { get; set; }

    /// <summary>Fills the draw lists of all cameras, and returns the cameras in their drawing order.</summary>
    public static IReadOnlyList<Camera> Collect()
    {
        Cameras.Clear();
        foreach (var camera in Camera.on)
        {
            int place = Cameras.Count; // with equal depths, the camera that was switched on first draws first
            while (place > 0 && Cameras[place - 1].depth > camera.depth) place--;
            Cameras.Insert(place, camera);
        }
        Renderers.Clear();
        Renderers.AddRange(Renderer.on.all); // a copy, because a hook may switch renderers on or off
        foreach (var renderer in Renderers) renderer.sceneObject.TellBeforeDraw();
        foreach (var camera in Cameras)
        {
            camera.drawList.Clear();
            foreach (var renderer in Renderers)
                if (renderer.isOn && camera.Sees(renderer.sceneObject.layer)) Draw(renderer, camera.drawList);
            camera.drawList.Sort();
        }
        return Cameras;
    }

    private static void Draw(Renderer renderer, DrawList list)
    {
        try { renderer.Draw(list); }
        catch (Exception exception) { Guard.Report(renderer, exception); }
    }

    /// <summary>Called by the device when it has drawn a camera's list, so that the pixels can be read.</summary>
    public static void TellDrawn(Camera camera)
    {
        if (camera != null) camera.sceneObject.TellCameraDrawn();
    }
}
