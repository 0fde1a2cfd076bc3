namespace Content;

/// <summary>Applies what a line of a layout says about its object: the value after the name, and the settings.</summary>
internal sealed class LayoutSettings(LayoutBuild build)
{
    /// <summary>Applies the value after an object's name: the sprite, texture or text to show.</summary>
    public void ShowMain(SceneObject target, string value)
    {
        if (target.Get<UISprite>() is { } sprite) ShowSprite(sprite, value);
        else if (target.Get<UITexture>() is { } texture) ShowTexture(texture, value);
        else if (target.Get<UILabel>() is { } label) ShowText(label, value);
        else throw new FormatException($"{target.name} can't show {value}");
    }

    private void ShowSprite(UISprite sprite, string name)
    {
        var (atlas, fact) = build.Assets.FindSprite(name);
        int start = name.IndexOf(':') + 1;
        (string place, name) = (name[..start], name[start..]);
        sprite.atlas = atlas;
        sprite.spriteName = name;
        if (fact.IsSliced) sprite.type = ImageType.Sliced;
        sprite.SetSize(fact.Width, fact.Height);
        var button = sprite.Get<UIButton>();
        if (button == null || name == "none") return; // a button without a picture may change the look of another object
        button.normalSprite = name;
        button.pressedSprite = FindState(place, name, "pressed");
        button.disabledSprite = FindState(place, name, "disabled");
    }

    /// <summary>Returns the sprite for a state of a button. For button_gold this is button_gold_pressed, or else button_pressed.</summary>
    private string FindState(string place, string name, string state)
    {
        string own = $"{name}_{state}", common = $"{name[..Math.Max(0, name.LastIndexOf('_'))]}_{state}";
        return build.Assets.HasSprite(place + own) ? own : build.Assets.HasSprite(place + common) ? common : null;
    }

    private void ShowTexture(UITexture widget, string name)
    {
        var (texture, width, height) = build.Assets.FindTexture(name);
        widget.mainTexture = texture;
        widget.SetSize(width, height);
    }

    private void ShowText(UILabel label, string key)
    {
        label.text = build.Assets.FindText(key);
        label.IsLanguage = true;
        label.languagePrefix = LanguageStringParams.prefix[0];
        label.languageID = key;
        label.targetLanguage = label.sceneObject;
    }

    /// <summary>Applies a line's settings to its object, or to one component of it.</summary>
    public void Apply(Node line, SceneObject target, LayoutScope scope, Component only = null)
    {
        foreach (var (key, setting) in build.Styles.SettingsOf(line))
            build.Attempt(line, key, () =>
            {
                if (only != null || !Place(line, key, setting.Value, target, scope)) Assign(line, key, setting.Value, target, scope, only);
            });
        if (only == null) FitCollider(target);
    }

    /// <summary>Applies a setting of the object itself rather than of one of its components. Returns false for any other key.</summary>
    private bool Place(Node line, string key, string text, SceneObject target, LayoutScope scope)
    {
        var (place, values) = (target.transform, build.Values);
        switch (key)
        {
            case "at": place.localPosition = values.ReadPoint(text); return true;
            case "turn": place.localEulerAngles = new Vector3(0, 0, values.ReadNumber(text)); return true;
            case "scale": place.localScale = text.Contains(',') ? values.ReadPoint(text) is var size && size.z == 0
                ? new Vector3(size.x, size.y, 1) : size : Vector3.one * values.ReadNumber(text); return true;
            case "active": target.SetActive(LayoutValues.ReadFlag(text)); return true;
            case "layer":
                target.layer = ReadLayer(text);
                build.Layers.MarkGiven(target);
                return true;
            case "size": Resize(target, values.ReadNumbers(text, 2)); return true;
            case "touch":
                if (LayoutValues.ReadFlag(text)) target.GetOrAdd<BoxCollider>();
                else if (target.Get<BoxCollider>() is { } untouched) target.Forget(untouched);
                return true;
            case "fill" or "left" or "right" or "top" or "bottom": build.AtFileEnd(line, key,
                () => LayoutAnchors.Hold(target, key, text, scope, values)); return true;
            case "preview": if (build.WithPreviews) ShowPreview(target, text); return true;
            default: return false;
        }
    }

    private static void Resize(SceneObject target, float[] size)
    {
        if (target.Get<UIWidget>() is { } widget) widget.SetSize((int)size[0], (int)size[1]);
        else if (target.Get<UIPanel>() is { } panel) (panel.clips, panel.clipSize) = (true, new Vector2(size[0], size[1]));
        else if (target.Get<BoxCollider>() is { } collider) collider.size = new Vector3(size[0], size[1]);
        else throw new FormatException($"{target.name} has nothing with a size");
    }

    private void ShowPreview(SceneObject target, string text)
    {
        if (target.Get<UILabel>() is { } label) (label.languageID, label.text) = ("", text);
        else if (target.Get<UIImage>() is { } image)
        {
            var (width, height) = (image.width, image.height);
            ShowMain(target, text);
            image.SetSize(width, height);
        }
        else target.SetActive(LayoutValues.ReadFlag(text));
    }

    private void Assign(Node line, string key, string text, SceneObject target, LayoutScope scope, Component only)
    {
        var candidates = only != null ? [only] : target.allComponents.Skip(1).ToList();
        var owner = candidates.Find(component => LayoutMember.Find(component.GetType(), key) != null)
            ?? throw new FormatException(candidates.Count == 0 ? $"an object has no {key}"
                : $"{string.Join(", ", candidates.Select(component => component.GetType().Name))} has no {key} that a layout can set");
        var member = LayoutMember.Find(owner.GetType(), key);
        if (LayoutReferences.IsCallback(member.Type))
            build.AtEnd(line, key, () => member.Set(owner, build.References.ReadCallback(member.Type, text, owner, scope)));
        else if (LayoutReferences.NeedsObjects(member.Type))
        {
            scope.MarkGiven(owner, key);
            build.AtFileEnd(line, key, () => member.Set(owner, build.References.Read(member.Type, text, target, scope)));
        }
        else member.Set(owner, owner is Camera && key == nameof(Camera.layers) ? ReadLayers(text) : build.References.Read(member.Type, text, target, scope));
        if (owner is UILabel label && key == nameof(UILabel.text)) label.languageID = ""; // otherwise the label would show the text of that key again
    }

    /// <summary>Returns a bit for each layer, as in AppMainLayer|AppTopLayer.</summary>
    private int ReadLayers(string text) => text.Split('|').Aggregate(0, (bits, name) => bits | 1 << ReadLayer(name));

    private int ReadLayer(string name) => (int)build.Values.Read(typeof(GameConfig.ObjectLayer), name);

    /// <summary>Fits the touch area to the widget, unless a component line says otherwise.</summary>
    private static void FitCollider(SceneObject target)
    {
        var (widget, collider) = (target.Get<UIWidget>(), target.Get<BoxCollider>());
        if (widget == null || collider == null) return;
        widget.resizesCollider = true;
        // The size of a text isn't known yet. It is measured with the player's fonts when the text is first drawn.
        var (width, height) = widget.rawSize;
        collider.size = new Vector3(width, height);
        collider.center = new Vector3((0.5f - widget.pivot.X()) * width, (0.5f - widget.pivot.Y()) * height);
    }
}
