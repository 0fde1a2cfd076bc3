/// <summary>A part of an explanation with its own layout, which is in the folder <see cref="GetAssetPath"/>.</summary>
public abstract class CommonDescriptionTagScript : LanguageUtil
{
    private UIWidget widget;

    /// <summary>The explanation that contains this part.</summary>
    [NotKept] public DescriptionDisplayData parentDescription;

    public static string GetAssetPath() => "Prefabs/Description/";

    public virtual void Create(string[] scripts) => widget = Get<UIWidget>() is var own && own != null ? own : sceneObject.Add<UIWidget>();

    /// <summary>Called when the window closes.</summary>
    public virtual void Destroy() { }

    public virtual UIWidget GetUIWidget() => widget;
}

public partial class TutorialPageManager
{
    public abstract partial class PageDescriptionBase
    {
        private readonly List<CommonDescriptionTagScript> extensions = [];

        private UIWidget MakeExtension(DescriptionObject piece)
        {
            var template = Assets.LoadIfThere<SceneObject>(CommonDescriptionTagScript.GetAssetPath() + piece.fileName);
            if (template == null)
            {
                Log.Warning($"There is no {piece.fileName} for explanations");
                return null;
            }
            var made = template.Copy(rootParent.transform);
            var extension = made.Get<CommonDescriptionTagScript>();
            if (extension == null) return made.Get<UIWidget>();
            extension.parentDescription = descriptionData;
            extension.Create(piece.paramScripts);
            extensions.Add(extension);
            return extension.GetUIWidget();
        }

        private void LeaveExtensions()
        {
            foreach (var extension in extensions) extension.Destroy();
            extensions.Clear();
        }
    }
}
