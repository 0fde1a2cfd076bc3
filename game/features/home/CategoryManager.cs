/// <summary>A button of the flick menu.</summary>
[Offered]
public abstract class CategoryButtonBase(Transform cacheRoot)
{
    public enum Index { Menu, StoryMission, EventMission, Arena }
    public enum InternalId { Menu = 1, StoryMission = 2, EventMission = 4, Arena = 8 }
    public enum SpriteType { Menu, StoryMission, EventMission, Arena }

    private const string PREFIX_FUNCTION_NAME = "OnClickButton", PREFIX_CATEGORY_NAME = "Category", SUFFIX_CATEGORY_FONT = "_font";

    protected static readonly Color Cool = new(0.75f, 0.75f, 1, 0.8f), Warm = new(1, 0.75f, 0.75f, 0.8f);

    public UIButtonMessage ButtonMessage { get; private set; }

    /// <summary>Whether the category was available when the menu was last built.</summary>
    public bool IsEnable { get; private set; }

    /// <summary>The button's scale in the ring.</summary>
    public float SelectScale { get; private set; } = 1;

    public string CategoryMarkerName { get; set; } = "";

    /// <summary>
    /// The name that its sprites and its message are based on. By default that of its own kind; another one has to be set before the button is created.
    /// </summary>
    public string CategorySpriteName { get => field ??= $"{Id}"; private set; }

    public void SetSpriteName(SpriteType type) => CategorySpriteName = $"{type}";

    public abstract InternalId Id { get; }
    protected abstract Color EffectColor { get; }

    /// <summary>Whether the category is available now.</summary>
    public virtual bool CheckValid => true;

    /// <summary>Creates the button. Presses are sent to the target, as a message named after the category.</summary>
    public void SetButton(SceneObject target, SceneObject template)
    {
        var button = template.Copy(cacheRoot);
        button.transform.localPosition = Vector3.zero;
        ButtonMessage = button.Get<UIButtonMessage>();
        (ButtonMessage.target, ButtonMessage.functionName) = (target, $"{PREFIX_FUNCTION_NAME}{CategorySpriteName}");
        var sprites = button.GetAllBelow<UISprite>();
        if (sprites.Count > 1) sprites[1].spriteName = $"{PREFIX_CATEGORY_NAME}{CategorySpriteName}";
        if (sprites.Count > 2) sprites[2].spriteName = $"{PREFIX_CATEGORY_NAME}{CategorySpriteName}{SUFFIX_CATEGORY_FONT}";
        foreach (var tween in button.GetAllBelow<TweenColor>()) tween.to = EffectColor;
    }

    public bool Check() => IsEnable = CheckValid;

    public void Enable(Transform root)
    {
        SelectScale = 1;
        SetButtonParent(root);
    }

    public void SetButtonParent(Transform root)
    {
        var place = ButtonMessage.transform;
        place.SetParent(root);
        place.localRotation = Quaternion.identity;
        SetButtonPosition(Vector3.zero);
        SetButtonScale(Vector3.one);
        place.sceneObject.SetLayer(root.sceneObject.layer);
    }

    public void SetButtonPosition(Vector3 place) => ButtonMessage.transform.localPosition = place;

    public void SetButtonScale(Vector3 scale) => ButtonMessage.transform.localScale = scale;

    public void Disable() => ButtonMessage.transform.SetParent(cacheRoot, true);
}

[Offered]
public sealed class CategoryButtonMenu(Transform cacheRoot) : CategoryButtonBase(cacheRoot)
{
    public override InternalId Id => InternalId.Menu;
    protected override Color EffectColor => Cool;
}

[Offered]
public sealed class CategoryButtonStoryMission(Transform cacheRoot) : CategoryButtonBase(cacheRoot)
{
    public override InternalId Id => InternalId.StoryMission;
    protected override Color EffectColor => Cool;
}

[Offered]
public sealed class CategoryButtonEventMission(Transform cacheRoot) : CategoryButtonBase(cacheRoot)
{
    public override InternalId Id => InternalId.EventMission;
    protected override Color EffectColor => Warm;
}

[Offered]
public sealed class CategoryButtonArena(Transform cacheRoot) : CategoryButtonBase(cacheRoot)
{
    public override InternalId Id => InternalId.Arena;
    protected override Color EffectColor => Warm;
    public override bool CheckValid => false;
}

/// <summary>A menu of categories that turns with a flick. Categories that aren't available now are removed from it.</summary>
[Offered]
public sealed class CategoryManager
{
    private const int DefaultIndex = 2;

    private readonly List<CategoryButtonBase> m_ButtonList = [];
    private FlickMenuBase m_FlickMenu;
    private RollingItemControllerTri m_RollingController;
    private Transform m_ButtonRoot;

    public CategoryButtonBase this[int index] { get => m_ButtonList[index]; set => m_ButtonList[index] = value; }

    public List<CategoryButtonBase> activeButtons { get; } = [];

    public static CategoryManager Create(SceneObject target, FlickMenuBase flick, RollingItemControllerTri rolling, Transform cacheRoot,
        Transform buttonRoot, SceneObject template)
    {
        var menu = new CategoryManager { m_FlickMenu = flick, m_RollingController = rolling, m_ButtonRoot = buttonRoot };
        foreach (CategoryButtonBase button in (CategoryButtonBase[])[new CategoryButtonMenu(cacheRoot),
            new CategoryButtonStoryMission(cacheRoot), new CategoryButtonEventMission(cacheRoot), new CategoryButtonArena(cacheRoot)])
        {
            menu.AddButton(button);
            button.SetButton(target, template);
        }
        menu.Reloading();
        return menu;
    }

    public void AddButton(CategoryButtonBase button) => m_ButtonList.Add(button);

    /// <summary>Has to be called by the owner in every frame.</summary>
    public void Update()
    {
        m_FlickMenu.Update();
        m_RollingController.OnEmulate(m_FlickMenu.index, m_FlickMenu.dispIndex);
    }

    /// <summary>Builds the menu again if other categories are available now.</summary>
    public void Reloading()
    {
        if (IsReload()) OnReloading(DefaultIndex);
    }

    public void Reloading(int page)
    {
        if (IsReload(page)) OnReloading(page);
    }

    public bool IsReload(int page) => page != DefaultIndex;

    public bool IsReload() => !m_ButtonList.FindAll(static button => button.Check()).SequenceEqual(activeButtons);

    public void OnReloading(int page)
    {
        activeButtons.Clear();
        m_RollingController.itemList.Clear();
        foreach (var button in m_ButtonList)
        {
            if (!button.IsEnable)
            {
                button.Disable();
                continue;
            }
            activeButtons.Add(button);
            m_RollingController.itemList.Add(button.ButtonMessage.sceneObject);
            button.Enable(m_ButtonRoot);
        }
        m_FlickMenu.Renew(activeButtons.Count);
        ResetMenu(page);
        m_RollingController.ReloadItemList();
    }

    public void ResetMenu(int page)
    {
        m_FlickMenu.index = Math.Clamp(page, 0, Math.Max(0, activeButtons.Count - 1));
        m_FlickMenu.dispIndex = m_FlickMenu.index;
    }
}
