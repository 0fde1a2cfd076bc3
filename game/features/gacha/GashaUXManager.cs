using System.Collections;
using static SSYWPlayer;

/// <summary>
/// The animation of a draw. The player pulls a letter's cord until its seal breaks. The letter opens with a hint, and releases a letter for each unit. Parts
/// that don't load are left out, so that a paid draw can always continue.
/// </summary>
public sealed class GashaUXManager : Component
{
    private enum Phase { standby, sync, start, pull, branch, drop, end }

    private enum BranchPattern { None, First, Second, Secret }

    private sealed record PlayLabel(string from, string to);

    private const float cPullMaxHeight = 200, cPullStartLimit = 1084, cPullCancelTime = 1 / 0.3f;
    private const int MostDrops = 10, OverPanel = 100;
    /// <summary>The sparks are hidden one frame after their section, whose last picture is still visible.</summary>
    private const int cWaitChildFrame = 1;
    private const string cSubFolder = "Gasha", cUXEffectNodeName = "C_effect";

    private static readonly PlayLabel start = new("", "wait_start"), wait = new("wait_start", "wait_end"), loop = new("loop", "loop_end"),
        shoot = new("shoot", "shoot_end"),
        secret = new("003", "003_end"), whole = new("", "");

    private static readonly PlayLabel[] Branches = [new("none", "none_end"), new("none", "001_end"), new("none", "002_end"), new("none", "002_end")];

    /// <summary>The places that are used in a row, by the number of letters. They are always centred.</summary>
    private static readonly int[][] Rows = [[], [2], [1, 3], [1, 2, 3], [0, 1, 3, 4], [0, 1, 2, 3, 4]];

    private readonly Dictionary<int, Texture> rareTextures = [];
    private SSController startPrefab, effectPrefab, branchPrefab, dropPrefab, sprite, child;
    private Phase phase;
    private PlayLabel last;
    private BranchPattern branch;
    private float pullT, catchY;
    private bool pullS;
    private int waitChildFrame = -1;

    private static ExternalData ed => ExternalData.instance;
    private static InputManager input => InputManager.getInstance;

    public bool isEnd => phase == Phase.end;

    /// <summary>Whether the letter is waiting for the player to pull.</summary>
    [Offered]
    public bool isWaiting => phase == Phase.pull;

    private bool isPlay => sprite != null && !player.stop;
    private SSYWPlayer player => sprite.cachedSSYWPlayer;

    /// <summary>Returns the letter's index for a unit's rarity, from 0 to 5.</summary>
    public static int GetDropRarityIndex(int rare) => Math.Clamp(rare - 2, 0, 5);

    public void StartPlay()
    {
        Refresh();
        phase = Phase.sync;
        StartRoutine(Prepare());
    }

    public void End() => Refresh();

    private void Refresh()
    {
        if (sprite != null) Destroy(sprite.sceneObject);
        (sprite, child, last, phase) = (null, null, null, Phase.standby);
    }

    // ---- loading ------------------------------------------------------------------------------------------------

    private IEnumerator Prepare()
    {
        CommonManager.instance.ConnectOpen();
        var drops = ed.dropResultDataList;
        int highest = drops.Count == 0 ? 0 : drops.Max(static drop => drop.unit.rare);
        var specs = ed.playerParamInfo.GashaSpecList;
        int spec = specs.Length == 0 ? 0 : (int)specs[Math.Clamp(highest - 1, 0, specs.Length - 1)].GetSpecType();
        branch = (BranchPattern)(spec % 4);

        var abr = ABRManager.instance;
        yield return abr.LoadLanguageUXSpriteCoroutine("01_start", cSubFolder, found => startPrefab = found);
        yield return abr.LoadCommonUXSpriteCoroutine("03_effect", cSubFolder, found => effectPrefab = found);
        yield return abr.LoadLanguageUXSpriteCoroutine(spec < 4 ? "02_branch00" : "02_branch01", cSubFolder, found => branchPrefab = found);
        yield return abr.LoadCommonUXSpriteCoroutine(drops.Count > 1 ? "02_drop10" : "02_drop01", cSubFolder, found => dropPrefab = found);
        foreach (int index in drops.Select(static drop => GetDropRarityIndex(drop.unit.rare)).Distinct())
            yield return abr.LoadGashaLetterTextureCoroutine(index + 1, picture => rareTextures[index] = picture);
        SyncExit();
    }

    /// <summary>Starts the animation when all its parts are loaded.</summary>
    private void SyncExit()
    {
        CommonManager.instance.ConnectClose();
        PlayMusic("bgm_7_gasha");
        SetSprite(startPrefab, true);
        PlaySprite(start, false);
        phase = Phase.start;
    }

    private void SetSprite(SSController template, bool hasEffect = false)
    {
        if (sprite != null) Destroy(sprite.sceneObject);
        (sprite, child, last) = (null, null, null);
        if (template == null) return;
        sprite = Make(template, transform);
        player.offsetFrame = 1;
        var place = sprite.sceneObject.FindBelow(cUXEffectNodeName);
        if (!hasEffect || effectPrefab == null || place == null) return;
        child = Make(effectPrefab, place.transform);
        child.show = false;
    }

    private SSController Make(SSController template, Transform parent)
    {
        var made = template.Copy(parent);
        (made.transform.localPosition, made.transform.localScale) = (Vector3.zero, Vector3.one);
        made.SetLayer((int)GameConfig.ObjectLayer.AppMainLayer);
        made.SetRenderQueue(GetAbove<UIPanel>().startingRenderQueue + OverPanel);
        made.OnStringEvent += SpriteUserData;
        return made;
    }

    /// <summary>Executes the commands in an animation, which play sounds.</summary>
    private static void SpriteUserData(string text)
    {
        foreach (string command in text.Split(';'))
            if (command.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries) is [var word, var cue, ..]
                && word.Equals("se", StringComparison.OrdinalIgnoreCase))
                Play(cue);
    }

    /// <summary>A section that is already playing isn't started again.</summary>
    private void PlaySprite(PlayLabel label, bool isEndless)
    {
        if (sprite == null || label == last) return;
        last = label;
        (player.startLabel, player.endLabel) = (label.from, label.to);
        player.Play(null, isEndless ? 0 : 1, false);
        if (child == null) return;
        waitChildFrame = label == loop ? -1 : cWaitChildFrame;
        if (label != loop) return;
        child.show = true;
        child.cachedSSYWPlayer.Play(null, 0, false);
    }

    // ---- steps --------------------------------------------------------------------------------------------------

    protected override void OnAfterFrame()
    {
        if (waitChildFrame >= 0 && waitChildFrame-- == 0 && child != null) child.show = false;
        bool isHurried = phase is Phase.branch or Phase.drop && input.isTouch_End;
        switch (phase)
        {
            case Phase.start when !isPlay:
                PlaySprite(wait, true);
                (pullT, phase) = (-1, Phase.pull);
                break;
            case Phase.pull: Pull(); break;
            case Phase.branch when !isPlay && branch == BranchPattern.Secret && last == Branches[(int)branch]: PlaySprite(secret, false); break;
            case Phase.branch when !isPlay: Drop(); break;
            case Phase.drop when !isPlay: phase = Phase.end; break;
        }
        if (isHurried) phase = Phase.end;
    }

    private void Pull()
    {
        if (sprite == null)
        {
            Break();
            return;
        }
        float y = input.TouchPos.y;
        switch (input.Action)
        {
            case TouchAction.None:
                Relax();
                pullS = false;
                break;
            case TouchAction.Touch or TouchAction.Hold or TouchAction.Move when !pullS || input.isTouch_Touch:
                pullS = true;
                catchY = y - cPullMaxHeight * Math.Clamp(pullT, 0, 1); // a new finger continues where the last one was lifted
                break;
            case TouchAction.Hold or TouchAction.Move when catchY > cPullStartLimit: Relax(); break;
            case TouchAction.Hold or TouchAction.Move: pullT = Math.Max(0, (y - catchY) / cPullMaxHeight); break;
            case TouchAction.End when catchY is > 0 and <= cPullStartLimit && y - catchY >= cPullMaxHeight:
                Break();
                return;
        }
        Follow();
    }

    private void Relax() => pullT = Math.Max(-1, pullT - cPullCancelTime * Time.delta);

    /// <summary>Lets the cord follow the finger.</summary>
    private void Follow()
    {
        bool isPulled = pullT is >= 0 and <= 1;
        player.SetPlayType(isPulled ? PlayType.Lerp : PlayType.Normal);
        if (isPulled)
        {
            player.SetLerpT(pullT);
            if (child != null) child.cachedSSYWPlayer.playSpeed = pullT + 1;
        }
        else player.playSpeed = 1;
        PlaySprite(isPulled ? loop : pullT < 0 ? wait : shoot, true);
    }

    private void Break()
    {
        SetSprite(branchPrefab);
        PlaySprite(Branches[(int)branch], false);
        phase = Phase.branch;
    }

    private void Drop()
    {
        SetSprite(dropPrefab);
        PlaySprite(whole, false);
        phase = Phase.drop;
        if (sprite == null) return;
        var drops = ed.dropResultDataList;
        int perRow = Rows.Length - 1;
        int[] places = drops.Count == 1 ? [0] : [.. Rows[Math.Min(drops.Count, perRow)],
            .. Rows[Math.Clamp(drops.Count - perRow, 0, perRow)].Select(place => perRow + place)];
        foreach (var (place, drop) in places.Zip(drops))
            if (rareTextures.TryGetValue(GetDropRarityIndex(drop.unit.rare), out var picture)) sprite.SetTexture(place, picture);
        for (int place = 0; place < MostDrops; place++)
            if (!sprite.IsTexture(place)) HidePlace(place);
    }

    private void HidePlace(int place)
    {
        foreach (string part in (string[])["letter", "seal", "ring"])
            if (sprite.sceneObject.FindBelow($"{part}{place}") is var found && found != null) found.SetActive(false);
    }

    protected override void OnDestroyed()
    {
        foreach (var template in new[] { startPrefab, effectPrefab, branchPrefab, dropPrefab })
            if (template != null) template.Free();
        ExternalData.FreeTexture2D(rareTextures);
    }
}
