using static GameConfig;

/// <summary>
/// Plays celebrations in front of its panel, one at a time. The callback is called at the end, even if there is nothing to play. A new celebration replaces the
/// current one, whose callback is then dropped.
/// </summary>
public sealed partial class MixUXcontroller : Component
{
    /// <summary>An animation whose end can be awaited.</summary>
    public interface IUXPlayer
    {
        bool isPlay { get; }
        void Stop();
        void PlayUpdate();
    }

    private UIPanel cachedPanel;
    private IUXPlayer currentPlayer;
    private Action endCallBack;

    /// <summary>Finds the panel on which the celebrations are drawn.</summary>
    public void StartUp()
    {
        if (cachedPanel == null) cachedPanel = UIPanel.FindOrAdd(transform, sceneObject.layer);
    }

    [Offered]
    public void SetParentIdentity(Transform parent)
    {
        transform.SetParent(parent);
        (transform.localPosition, transform.localScale, transform.localRotation) = (Vector3.zero, Vector3.one, Quaternion.identity);
    }

    public void PlayUX(UXPlayer player, Action end)
    {
        StartUp();
        Watch(player, end);
        player.SetUp(transform, cachedPanel, this);
        player.Play();
    }

    /// <summary>Stops everything without calling the callback.</summary>
    public void Reset()
    {
        (currentPlayer, endCallBack) = (null, null);
        foreach (var player in players) player.Stop();
        foreach (var reveal in sceneObject.GetAll<RevealEffect>()) reveal.Stop();
    }

    /// <summary>Returns how much of the animation's square a card fills.</summary>
    public static Vector2 GetCardTextureScale(Texture card) => card == null ? Vector2.one : new Vector2(card.width, card.height) / CardSize;

    private const float CardSize = 1024;

    private void Watch(IUXPlayer player, Action end) => (currentPlayer, endCallBack) = (player, end);

    protected override void OnStart() => StartUp();

    protected override void OnFrame()
    {
        if (currentPlayer == null) return;
        currentPlayer.PlayUpdate();
        if (currentPlayer.isPlay) return;
        currentPlayer.Stop();
        var end = endCallBack;
        Watch(null, null); // the callback may start the next celebration
        end?.Invoke();
    }

    protected override void OnDestroyed()
    {
        Watch(null, null);
        var folders = players.Select(static player => player.Free()).Where(static folder => folder != null).Distinct().ToList();
        if (ABRManager.isInstance) folders.ForEach(ABRManager.DeleteMemoryCache);
    }

    /// <summary>Executes the commands of an animation: "se", followed by the name of a sound.</summary>
    public static void SpriteUserData(string text)
    {
        foreach (string command in text.Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            string[] words = command.Split(['\n', '\r'], StringSplitOptions.RemoveEmptyEntries);
            if (words.Length > 1 && words[0].Equals("se", StringComparison.OrdinalIgnoreCase))
                AudioManager.Play(words[1]);
        }
    }
}
