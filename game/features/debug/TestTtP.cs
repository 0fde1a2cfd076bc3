using System.Collections;

/// <summary>
/// Shows developers a card with its sparks, alone or as for both players of a league match: <c>./play --scene SceneCardTest</c>. A drag moves the card; a drag
/// that starts in the lowest strip scales it.
/// </summary>
public sealed class TestTtP : Component
{
    private const float HelpTime = 2, ScalePerUnit = 0.001f, CardScale = 0.5f;
    private static readonly Vector3 CARD_OFFSET = new(0, -40, 0);

    public Transform ParticleRoot, ownSide, otherSide;
    public UnitCardBase cardTemplate;
    public SceneObject HelpRoot;
    public UILabel told;
    public DebugMenuList controls;

    private int cardImageId;
    private bool isMatching;

    private static ResourceManager rm => ResourceManager.instance;

    /// <summary>The cards that have sparks.</summary>
    private static List<int> known => [.. rm.ttpDatas.Keys];

    protected override IEnumerator OnStartRoutine()
    {
        ProjectManager.Create();
        yield return MasterLoader.Load(MasterKind.Main, withFirst: true);
        if (known.Count == 0)
        {
            told.text = "Test Partcile\nTtPデータなし";
            yield break;
        }
        cardImageId = known[0];
        controls.Show([
            new("カード絵ID", value: () => $"{cardImageId}") { step = change => Choose(GetNextCardImageId(change)) },
            LikeEditorGUILayout.IntField("カード絵IDを入力", () => cardImageId, id =>
            {
                if (known.Contains(id)) Choose(id);
            }),
            new("対戦表示", () =>
            {
                isMatching = !isMatching;
                Choose(cardImageId);
            }, () => isMatching ? "✓" : ""),
        ]);
        Choose(cardImageId);
        yield return new WaitSeconds(HelpTime);
        HelpRoot.SetActive(false);
    }

    /// <summary>The first card follows after the last.</summary>
    private int GetNextCardImageId(int change) => known[(known.IndexOf(cardImageId) + change + known.Count) % known.Count];

    private void Choose(int id)
    {
        cardImageId = id;
        told.text = $"パーティクルテスト\nカード絵ID:{id:D} TtPデータ数{rm.ttpDatas[id].Count:D}";
        foreach (var side in (Transform[])[ParticleRoot, ownSide, otherSide])
            foreach (var card in side) Destroy(card.sceneObject);
        (ParticleRoot.localPosition, ParticleRoot.localScale) = (Vector3.zero, Vector3.one);
        StartRoutine(ABRManager.instance.LoadUnitCardTextureCoroutine(id, picture =>
        {
            if (cardImageId != id) return;
            if (isMatching) foreach (var side in (Transform[])[ownSide, otherSide]) Place(picture, side);
            else Place(picture, ParticleRoot).transform.localScale = Vector3.one * CardScale;
        }));
    }

    private UnitCardBase Place(Texture picture, Transform place)
    {
        var card = cardTemplate.Copy(place);
        card.Initialize(picture);
        card.sceneObject.Add<UnitParticle>().Initialize(0, cardImageId, card.cardTexture);
        if (!isMatching) return card;
        card.ReflectTrimming(rm.GetCardTrimming(cardImageId, TrimmingCardType.CharaDetail));
        card.transform.localPosition += CARD_OFFSET;
        return card;
    }

    public void OnPressCard() => SetActiveParticle(false);
    public void OnReleaseCard() => SetActiveParticle(true);

    /// <summary>Disables the sparks while a card is moved, since they would lag behind.</summary>
    private void SetActiveParticle(bool isActive)
    {
        foreach (var sparks in ParticleRoot.sceneObject.GetAllBelow<UnitParticle>()) sparks.enabled = isActive;
    }

    public void OnDragCard(Vector2 way) => ParticleRoot.localPosition += new Vector3(way.x, way.y);

    public void OnDragSize(Vector2 way) => ParticleRoot.localScale = Vector3.one * Math.Clamp(ParticleRoot.localScale.x + ScalePerUnit * way.x, 0.5f, 2);
}
