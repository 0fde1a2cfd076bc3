/// <summary>
/// Creates the widgets of a battle from the templates in its scene. New widgets are inactive.
/// If the scene has no template, the result is null, and callers must be able to continue without it.
/// </summary>
public partial class GameManager
{
    private const int RangeQueue = -5, DigitsQueue = 10, OverSigns = 20, UnderAll = -100;

    private static T Make<T>(T template, Component parent) where T : Component
    {
        if (template == null || parent == null) return null;
        var made = template.Copy(parent.transform);
        made.sceneObject.SetActive(false);
        GameUtility.SetTransIdentity(made.transform, parent.transform);
        return made;
    }

    private static T Make<T>(string name, Transform parent, int layer) where T : Component, new()
    {
        var made = new SceneObject(name) { layer = layer };
        GameUtility.SetTransIdentity(made.transform, parent);
        return made.Add<T>();
    }

    // ---- pictures -----------------------------------------------------------------------------------------------

    public UISprite CreateUISprite(Transform parent, UIAtlas atlas = null)
    {
        var sprite = Make(container.battleTemplate, parent);
        if (sprite != null && atlas != null) sprite.atlas = atlas;
        return sprite;
    }

    public UISprite CreateCommonUISprite(Transform parent) => CreateUISprite(parent, container.commonAtlasTemplate);

    public UISprite CreateUIArrow(Transform parent, string sprite)
    {
        var arrow = CreateUISprite(parent);
        if (arrow == null) return null;
        arrow.spriteName = sprite;
        arrow.pivot = Pivot.Left;
        arrow.type = ImageType.Sliced;
        arrow.MakePixelPerfect();
        return arrow;
    }

    public UISprite CreateTurnPointer()
    {
        var pointer = CreateUISprite(container.panelRoot);
        if (pointer == null) return null;
        pointer.spriteName = "turn_pointer";
        pointer.MakePixelPerfect();
        pointer.depth = OverSigns;
        return pointer;
    }

    /// <summary>Creates a sprite for an item on the field. It has a panel of its own, so that it can be drawn between the units.</summary>
    public UISprite CreateItemSprite()
    {
        if (container.battleTemplate == null) return null;
        var panel = Make<UIPanel>("itemPanel", container.panelCenterRoot, viewLayer);
        panel.transform.localPosition = Vector3.zero;
        panel.renderQueueMode = RenderQueueMode.Explicit;
        panel.startingRenderQueue = renderQueue_centerPanel;
        return CreateUISprite(panel.transform, container.commonAtlas2Template);
    }

    public UITexture CreateUITexture(Transform parent, bool isActive = false)
    {
        var texture = Make<UITexture>("texture", parent, viewLayer);
        texture.sceneObject.SetActive(isActive);
        return texture;
    }

    /// <summary>Creates the frame for a stamp from another player.</summary>
    public UITexture CreateStampFrame()
    {
        var frame = CreateUITexture(container.panelRoot);
        frame.pivot = Pivot.Bottom;
        frame.depth = OverSigns + 5;
        return frame;
    }

    /// <summary>Creates the texture that covers the screen while a boss or a map changes.</summary>
    public UITexture CreateWhiteBoard(UIPanel parent)
    {
        if (parent == null) return null;
        var board = CreateUITexture(parent.transform, true);
        board.mainTexture = Texture.white;
        board.depth = -1000;
        board.shader = "VJ/Custom/ParticleVtxColor";
        board.SetSize((int)SystemConfig.HORIZONTAL_SCREEN_WIDTH, (int)SystemConfig.VERTICAL_SCREEN_HEIGHT); // large enough for every window
        return board;
    }

    // ---- texts and numbers --------------------------------------------------------------------------------------

    public UILabel CreateUILabel(Component parent) => Make(container.commonLabelTemplate, parent);

    public BattleAim CreateAim() => Make(container.aimTemplate, container.panelRoot);

    public BattleChip CreateFieldSkillLabel(Component parent) => Make(container.fieldSkillLabelTemplate, parent);

    public UILabel CreateConnectLabel(Component parent)
    {
        var label = Make(container.connectLabelTemplate, parent);
        if (label != null) label.depth += 10;
        return label;
    }

    /// <param name="isHud">Whether the label keeps its place and size when the camera moves.</param>
    public DamageCountLabel CreateDCLabel(bool isHud)
    {
        var panel = isHud ? container.noZoomPanel : container.panel;
        var label = Make(container.dcLabelTemplate, panel);
        if (label != null) label.startRenderQueue = panel.startingRenderQueue + DigitsQueue;
        return label;
    }

    public UISprite CreateDCSprite() => Make(container.dcSpriteTemplate, container.noZoomPanel);

    /// <summary>Creates a word that is a picture.</summary>
    public TextureString CreateTextureString(bool isHud)
    {
        var panel = isHud ? container.hitPanel : container.panel;
        if (panel == null) return null;
        var texture = Make<UITexture>("TextureString_Hit", panel.transform, panel.sceneObject.layer);
        texture.sceneObject.SetActive(false);
        texture.depth = OverSigns;
        return texture.sceneObject.Add<TextureString>();
    }

    /// <summary>Creates a sign over a unit's head. It must be one of the panel's first widgets, so that numbers are drawn over it.</summary>
    private TextureString CreateHeadSign()
    {
        var sign = CreateTextureString(false);
        if (sign != null) sign.sceneObject.Get<UITexture>().depth = UnderAll;
        return sign;
    }

    public float KeepInView(float x, float width) => screenMng.KeepInView(x, width);

    public float upperEdge => screenMng.FollowConvertToPoint(new Vector2(0, SystemConfig.virtualScreenHeight / 2)).y;

    // ---- on the field -------------------------------------------------------------------------------------------

    public HpBar CreateHpBar(HpBar template) => CreateHpBar(template, container.panel);

    public HpBar CreateHpBar(HpBar template, Component parent)
    {
        var bar = Make(template, parent);
        if (bar == null) return null;
        bar.Init();
        bar.sceneObject.SetLayer(viewLayer);
        return bar;
    }

    public BattleRangeBlock CreateUIRangeBlock(UIPanel panel, int renderQueue)
    {
        var block = Make(container.rangeBlockTemplate, panel);
        if (block == null) return null;
        block.renderQueue = renderQueue + RangeQueue;
        block.sceneObject.layer = panel.sceneObject.layer;
        return block;
    }

    /// <summary>Creates a curved arrow that has no length yet.</summary>
    public PolyLine CreatePolyLine()
    {
        var line = Make(container.polyLineTemplate, container.panel);
        if (line == null) return null;
        line.renderQueue = renderQueue_centerPanel;
        line.SetArrow(PolyLine.ArrowType.Red, Vector2.zero, Vector2.zero, 0, 0);
        return line;
    }

    /// <summary>Creates the line between partners.</summary>
    public ConnectLine CreateConnectLine(Vector2 start, Component parent, float width, int renderQueue)
    {
        var line = Make(container.connectLineTemplate, parent);
        if (line == null) return null;
        line.sceneObject.SetActive(true);
        line.startWidth *= width;
        line.endWidth *= width;
        line.renderQueue = renderQueue;
        line.SetStartPosition(start);
        return line;
    }

    // ---- particles ----------------------------------------------------------------------------------------------

    public BattleParticle CreateParticle(UIPanel panel, int renderQueue, Texture texture = null)
    {
        if (panel == null || SpriteResourceManager.isBare) return null;
        var particle = Make<BattleParticle>("particle", panel.transform, panel.sceneObject.layer);
        particle.renderQueue = renderQueue;
        particle.texture = texture;
        return particle;
    }

    public BattleParticle CreateComboSphereParticle(UIPanel panel, int renderQueue) => CreateParticle(panel, renderQueue, container.comboSphereTexture);

    public BattleParticle CreateCardParticle(UIPanel panel, int renderQueue) => CreateParticle(panel, renderQueue, container.cardDropTexture);

    /// <summary>Returns the point to which collected cards fly.</summary>
    public Vector2 GetDropPoint() => (Vector2)container.dropRoot.position * (ScreenHeight / 2);
}
