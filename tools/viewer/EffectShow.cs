using Content;

namespace Viewer;

/// <summary>Plays an effect from start to end, with some units' cards where the game inserts cards.</summary>
internal sealed class EffectShow(string folder, string name, string language)
{
    private const string Mark = "effect:";

    private static readonly string[] Cards = ["10013", "10023", "10042"];

    /// <summary>Null if the command line doesn't ask for an effect.</summary>
    public static EffectShow Find(Options options) =>
        options.Name.StartsWith(Mark) && options.Name[Mark.Length..].Split('/') is [var folder, var name]
            ? new EffectShow(folder, name, options.Language) : null;

    public bool Show(Transform canvas)
    {
        var template = Load<SceneObject>($"uxsprite/{folder}", name) ?? Load<SceneObject>($"language/{language}/uxsprite/{folder}_{language}", name);
        if (template is null)
        {
            Console.Error.WriteLine($"there is no effect {name} in {folder}");
            return false;
        }
        var effect = template.Copy(canvas).Get<SSController>();
        effect.SetRenderQueue(3100);
        for (int slot = 0; slot < Math.Min(Cards.Length, effect.cellTextures.Length); slot++)
        {
            if (effect.cellTextures[slot] != null || Load<Texture>($"card/img_card_{Cards[slot]}.png", $"img_card_{Cards[slot]}.png") is not { } card) continue;
            effect.SetTexture(slot, card);
            effect.SetTextureScale(slot, MixUXcontroller.GetCardTextureScale(card));
        }
        effect.cachedSSYWPlayer.Play(null, 1, false);
        return true;
    }

    private static T Load<T>(string bundle, string asset) where T : LiveObject =>
        Bundle.Open(Path.Combine(Folders.content, BundleInfo.FileOf(bundle)))?.Load<T>(asset);
}
