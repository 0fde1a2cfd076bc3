namespace Engine;

/// <summary>What plays the drawing lists.</summary>
public interface IDrawingDevice
{
    /// <summary>The pixels of a texture that a camera has drawn into.</summary>
    Picture Read(Texture target);
}

/// <summary>Asks everything that draws for its batches, camera by camera. Needs no window: tests read the same lists.</summary>
public static class Drawing
{
    private static readonly List<Camera> Cameras = [];
    private static readonly List<Renderer> Renderers = [];

    /// <summary>Set by the program that has a window; null without one.</summary>
    public static IDrawingDevice device { get; set; }

    /// <summary>Fills the lists of all cameras and gives the cameras in the order in which they draw.</summary>
    public static IReadOnlyList<Camera> Collect()
    {
        Cameras.Clear();
        foreach (var camera in Camera.on)
        {
            int place = Cameras.Count; // among equals, who came on first draws first
            while (place > 0 && Cameras[place - 1].depth > camera.depth) place--;
            Cameras.Insert(place, camera);
        }
        Renderers.Clear();
        Renderers.AddRange(Renderer.on.all); // a hook may switch some of them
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

    /// <summary>The device has played a camera's list; its picture can be read now.</summary>
    public static void TellDrawn(Camera camera)
    {
        if (camera != null) camera.sceneObject.TellCameraDrawn();
    }
}
