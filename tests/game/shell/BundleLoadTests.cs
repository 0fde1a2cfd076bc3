using Net;
using System.Text;
using static AudioManager;

namespace Tests.Games;

/// <summary>Loads bundles from a folder that takes the place of the server.</summary>
public sealed class BundleLoadTests : WorldTest
{
    private readonly string server = Path.Combine(AppContext.BaseDirectory, "bundle-server");
    private readonly List<AssetBundleCache> catalogue = [];
    private readonly List<AssetBundleAssetData> rows = [];

    public BundleLoadTests()
    {
        AssetBundleCaching.CleanCache();
        if (Directory.Exists(server)) Directory.Delete(server, true);
        for (int i = 1; i <= 5; i++) Offer($"texts/text_{i}.bytes", $"text {i}");
        File.WriteAllText(FileOf("assetbundlelist_param.json"), Json.Write(new AssetBundleCaches { assetBundleCache = catalogue }));
        NetworkManager.assetbundleURL = server + "/";
    }

    public override void Dispose()
    {
        NetworkManager.assetbundleURL = "";
        NextRun.Begin(); // other tests don't find these bundles open
        AssetBundleCaching.CleanCache();
        base.Dispose();
    }

    private string FileOf(string path) => Path.Combine(server, "Android", path);

    private void Offer(string path, string text) => Offer(path, Encoding.UTF8.GetBytes(text));

    private void Offer(string path, byte[] content)
    {
        byte[] file = BundleForm.Write([new BundledAsset(Path.GetFileName(path), AssetKind.Bytes, content)]);
        Directory.CreateDirectory(Path.GetDirectoryName(FileOf(path)));
        File.WriteAllBytes(FileOf(path), file);
        catalogue.Add(new AssetBundleCache(path, 7, BundleForm.ChecksumOf(file)));
        rows.Add(new AssetBundleAssetData { asset_path = path, asset_name = Path.GetFileName(path), size = file.Length });
    }

    private static string Load(int number)
    {
        string answer = null;
        ABRManager.instance.StartRoutine(ABRManager.instance.ResourceLoadCoroutine<DataAsset>($"texts/text_{number}.bytes",
            $"text_{number}.bytes", true, false, false,
            asset => answer += asset.text, path => answer += $"no {path}"));
        StepUntil(() => answer != null);
        World.Step(5);
        return answer;
    }

    private static string CachedFile(int number) => AssetBundleCaching.MakeSaveURL(AssetBundleCaching.FileNameToHash($"texts/text_{number}.bytes"));

    [Fact]
    public void BundleIsCachedAndFetchedAgainIfDamaged()
    {
        Assert.Equal("text 1", Load(1));
        File.Move(FileOf("texts/text_1.bytes"), FileOf("aside"));
        Assert.Equal("text 1", Load(1));
        Assert.Empty(errors);

        File.Move(FileOf("aside"), FileOf("texts/text_1.bytes"));
        File.WriteAllText(CachedFile(1), "PSB1 no more");
        Assert.Equal("text 1", Load(1));
        Assert.Single(errors);
        Assert.Equal("text 1", Load(1));
        Assert.Single(errors);
    }

    [Fact]
    public void BundleLoadsOnceTheDiskHasRoomAndOnlyOneErrorIsLogged()
    {
        foreach (int number in new[] { 1, 2 }) Directory.CreateDirectory(CachedFile(number)); // acts like a full disk
        foreach (int number in new[] { 1, 2 }) Assert.Equal($"no texts/text_{number}.bytes", Load(number));
        Assert.Contains("can't be saved", Assert.Single(errors));
        Directory.Delete(CachedFile(1));
        Assert.Equal("text 1", Load(1));
        Assert.DoesNotContain(Directory.GetFiles(Path.GetDirectoryName(CachedFile(1))), static file => file.EndsWith(".new"));
    }

    [Fact]
    public void CopyOfADamagedListIsUsedOnlyInLocalPlayMode()
    {
        const string path = "assetbundlelistbin/assetbundlelist_en.bytes";
        StepUntil(() => AssetBundleCaching.isReady);
        Offer(path, ObfuscatedText.Encode(Json.Write(rows)));
        Assert.True(Load());
        Offer(path, ObfuscatedText.Encode("[{"));
        AssetBundleCaching.Forget(path);
        Assert.False(Load());
        ExternalData.instance.userInfo.isLocalPlayMode = true;
        Assert.True(Load());
        Assert.Equal(5, NetworkManager.instance.asset_bundle_list.Count);

        bool Load()
        {
            NetworkManager.instance.SetAssetConvertData([]);
            ABRManager.ApplyInAppGameAssetBundleList(catalogue);
            var all = BundleList.MakeBoth("first", "all")[1];
            bool? isThere = null;
            ABRManager.instance.StartRoutine(all.Load(found => isThere = found));
            StepUntil(() => isThere != null);
            return isThere == true || all.TakeCopy();
        }
    }

    [Fact]
    public void BundlesRequestedByNameArriveOneAfterAnother()
    {
        StepUntil(() => AssetBundleCaching.isReady);
        ABRManager.ApplyInAppGameAssetBundleList(catalogue);
        var answers = new List<string>();
        foreach (int number in new[] { 2, 9, 1, 2 })
            FileUtility.AssetBundle.Download($"texts/text_{number}.bytes", bundle => answers.Add(bundle.LoadAll<DataAsset>().Single().text),
                error => answers.Add($"{error.code}"));
        StepUntil(() => answers.Count == 4);
        Assert.Equal(["text 2", "Null", "text 1", "text 2"], answers);
        Assert.Equal((ABRManager.GetAssetBundleCRC("texts/text_1.bytes"), false),
            (FileUtility.Version.GetCRC("texts/text_1.bytes"), FileUtility.Version.Contains("texts/text_9.bytes")));
        string found = null;
        AssetBundleLoader.instance.StartRoutine(AssetBundleLoader.instance.ResourceLoadCoroutine<DataAsset>("texts/text_3.bytes", asset => found = asset.text));
        StepUntil(() => found != null);
        Assert.Equal("text 3", found);
        foreach (int number in new[] { 1, 2, 3 }) FileUtility.AssetBundle.DestroyMemoryCache($"texts/text_{number}.bytes");
        Assert.False(FileUtility.AssetBundle.ContainsMemoryCache("texts/text_1.bytes"));
        Assert.Empty(errors);
    }

    [Fact]
    public void TextsOfABundleAreNumbered()
    {
        StepUntil(() => AssetBundleCaching.isReady);
        Offer("textasset", "the only one");
        ABRManager.ApplyInAppGameAssetBundleList(catalogue);
        var texts = new SceneObject("texts").Add<ResourceDownLoader>();
        texts.StartRoutine(texts.loadAll());
        StepUntil(() => texts.textAssets.Count > 0);
        Assert.Equal("the only one", texts.textAssets[1].text);
        Assert.Empty(errors);
    }

    [Fact]
    public void MissingBundleIsReportedOnce()
    {
        File.Delete(FileOf("texts/text_2.bytes"));
        Assert.Equal("no texts/text_2.bytes", Load(2));
        Assert.Equal("no texts/text_9.bytes", Load(9)); // not even listed
        Assert.Empty(errors);

        string answer = null; // the bundle arrives, but isn't obfuscated as it should be
        Offer("texts/short.bytes", "?!");
        ABRManager.ApplyInAppGameAssetBundleList(catalogue);
        ABRManager.instance.StartRoutine(ABRManager.instance.LoadObfuscatedTextCoroutine("texts/short.bytes", "short.bytes", true, false, true,
            text => answer += text, name => answer += $"no {name}"));
        StepUntil(() => answer != null);
        Assert.Equal("no texts/short.bytes", answer);
        Assert.Single(errors);
    }

    [Fact]
    public void DownloadedMusicAndVoicesArePlayed()
    {
        var am = AudioManager.instance;
        PlayMusic("BGM_2_tittle");
        Play(AUDIO_HIT); // opens the program's own sounds
        byte[] sound = Qoa.Encode(new short[AudioClip.Rate], 1, AudioClip.Rate);
        foreach (var (path, cue) in new[] { ("sound/bgm/bgm_snow", "bgm_snow"), ("sound/se", "voice_snow") })
        {
            byte[] file = BundleForm.Write([new BundledAsset(cue, AssetKind.Sound, sound)]);
            catalogue.Add(new AssetBundleCache(path, 7, BundleForm.ChecksumOf(file)));
            ABRManager.ApplyInAppGameAssetBundleList(catalogue);
            AssetBundleCaching.SaveToCache(path, 7, BundleForm.ChecksumOf(file), file);
        }
        PlayMusic("bgm_snow");
        PlayVoice("voice_snow");
        Assert.Equal(["bgm_snow", "voice_snow"], AudioSource.playing.Select(static source => source.clip.name).TakeLast(2));
        Assert.Empty(errors);
    }

    /// <summary>The connection is lost once, and the player tries again.</summary>
    [Fact]
    public void DownloadThatWorksAtTheSecondAttemptHasNotFailed()
    {
        using var calls = new SeenCalls();
        string path = RTPvPChampTitleListAsset.GetResourcePath().ToLowerInvariant();
        Offer(path, ObfuscatedText.Encode("[]"));
        ABRManager.ApplyInAppGameAssetBundleList(catalogue);
        File.Move(FileOf(path), FileOf("aside"));
        string answer = "";
        ABRManager.instance.StartRoutine(ABRManager.instance.LoadLeagueTitleDatas(titles => answer += $"{titles.Count} titles", _ => answer += "failed"));
        StepUntil(() => calls.Pages.Count > 0);
        File.Move(FileOf("aside"), FileOf(path));
        calls.Press();
        StepUntil(() => answer != "");
        World.Step(5);
        Assert.Equal("0 titles", answer);
    }

    [Fact]
    public void BundleIsSharedUntilItsLastUserUnloadsIt()
    {
        StepUntil(() => AssetBundleCaching.isReady);
        ABRManager.ApplyInAppGameAssetBundleList(catalogue);
        const string path = "texts/text_3.bytes";
        var got = new List<Bundle>();
        void Ask() => ABRManager.LoadAssetBundle(path, true, false, (request, _) => got.Add(request.assetBundle), (_, _) => got.Add(null));
        Ask();
        Ask();
        Assert.Equal(1, ABRManager.downloadCount);
        StepUntil(() => got.Count == 2);
        Ask();
        Assert.Equal(3, got.Count);
        Assert.Single(got.Distinct());
        ABRManager.UnloadAssetBundle(path);
        ABRManager.UnloadAssetBundle(path);
        World.Step();
        Assert.True(got[0] != null);
        ABRManager.UnloadAssetBundle(path);
        World.Step();
        Assert.True(got[0] == null);
    }

    [Fact]
    public void BatchContinuesUntilAllBundlesHaveLoaded()
    {
        byte[] good = File.ReadAllBytes(FileOf("texts/text_4.bytes"));
        File.WriteAllText(FileOf("texts/text_4.bytes"), "damaged on its way");
        StepUntil(() => AssetBundleCaching.isReady);
        ABRManager.ApplyInAppGameAssetBundleList(catalogue);
        bool? isMissing = null;
        var batch = new ABRCache();
        batch.Cache(rows, missing => isMissing = missing);
        StepUntil(() => batch.Update() || batch.GetAssetBundleRemains() == 1 && rows[3].auto_retry == 0);
        Assert.True(isMissing);
        Assert.Equal((5, rows.Sum(row => row.size)), (batch.assetBundleMax, batch.assetBundleSize));
        File.WriteAllBytes(FileOf("texts/text_4.bytes"), good);
        StepUntil(batch.Update);
        Assert.True(ABRCache.IsAllCached(rows));

        var texts = new List<string>();
        var load = new ABRLoad();
        load.Load(rows.ConvertAll(row => new LoadParam(row, (_, asset, finished, _) =>
        {
            texts.Add(((DataAsset)asset).text);
            finished(texts.Count != 2); // one has to be loaded again
        })));
        StepUntil(load.Update);
        Assert.Equal(6, texts.Count);
        Assert.Equal(5, texts.Distinct().Count());
    }

    [Fact]
    public void ListedButMissingBundleDoesNotBlockTheOthers()
    {
        StepUntil(() => AssetBundleCaching.isReady);
        ABRManager.ApplyInAppGameAssetBundleList(catalogue);
        int taken = 0;
        var load = new ABRLoad();
        load.Load([
            new(new() { asset_path = "texts/text_9.bytes", asset_name = "text_9.bytes" }, null),
            new(rows[0], (_, _, finished, _) =>
            {
                taken++;
                finished(true);
            }),
        ]);
        StepUntil(load.Update);
        Assert.Equal(1, taken);
        Assert.Contains("text_9", Assert.Single(errors));
    }

    [Fact]
    public void BundlesForAPageAreFetchedForEachCaller()
    {
        StepUntil(() => AssetBundleCaching.isReady);
        ABRManager.ApplyInAppGameAssetBundleList(catalogue);
        var answers = new List<string>();
        var strip = SystemOnDemand.instance;
        strip.DownloadAssetBundle(rows[..2], () => answers.Add("two"));
        strip.DownloadAssetBundle(rows, () => answers.Add("all"));
        Assert.True(strip.IsDownload);
        StepUntil(() => answers.Count == 2);
        Assert.True(ABRCache.IsAllCached(rows));
        Assert.Equal((false, 2), (strip.IsDownload, answers.Distinct().Count()));

        strip.DownloadAssetBundle(rows, () => answers.Add("again"));
        World.Step(3); // all there: no wait
        Assert.Equal("again", answers[^1]);
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)] // with all others, after the title
    public void DownloadedBundlesAreStillThereAtTheNextStart(bool isForAPage)
    {
        List();
        bool isThere = false;
        NetworkManager.instance.SetAssetConvertData(rows);
        if (isForAPage) SystemOnDemand.instance.DownloadAssetBundle(rows, () => isThere = true);
        else ABRManager.instance.StartRoutine(Update());
        StepUntil(() => isThere);
        NextRun.Begin();
        List();
        Assert.True(ABRCache.IsAllCached(rows));

        void List()
        {
            StepUntil(() => AssetBundleCaching.isReady);
            ABRManager.ApplyInAppGameAssetBundleList(catalogue);
        }

        System.Collections.IEnumerator Update()
        {
            yield return BundleUpdate.Run(static (_, _) => { }, null);
            isThere = true;
        }
    }

    [Fact]
    public void PictureIsLoadedOnceAndFreedWhenUnused()
    {
        const string path = "card/lantern.png";
        byte[] picture = BundleForm.Write([new BundledAsset("lantern.png", AssetKind.Texture, Qoi.Encode(new Picture(2, 2, new byte[16])))]);
        Directory.CreateDirectory(Path.GetDirectoryName(FileOf(path)));
        File.WriteAllBytes(FileOf(path), picture);
        catalogue.Add(new AssetBundleCache(path, 9, BundleForm.ChecksumOf(picture)));
        ABRManager.ApplyInAppGameAssetBundleList(catalogue);

        var held = Ask(path);
        ResourceManager.instance.clearCaches();
        World.Step(5);
        for (int i = 0; i < 5 && held.IsAlive; i++)
        {
            GC.Collect();
            GC.WaitForPendingFinalizers();
        }
        Assert.False(held.IsAlive);
    }

    /// <summary>A separate method, as a running one may keep references to its temporary values.</summary>
    [System.Runtime.CompilerServices.MethodImpl(System.Runtime.CompilerServices.MethodImplOptions.NoInlining)]
    private static WeakReference Ask(string path)
    {
        var shown = new List<Texture>();
        for (int i = 0; i < 3; i++) ABRManager.instance.StartRoutine(ABRManager.instance.LoadTextureResourceCacheCoroutine(path, "lantern.png", shown.Add));
        StepUntil(() => shown.Count == 3);
        Assert.Single(shown.Distinct());
        Assert.NotSame(Texture.white, shown[0]);
        return new WeakReference(shown[0]);
    }

    [Fact]
    public void PlayersOwnTeamReturnsAfterTheFirstBattle()
    {
        var first = InAppGameManager.instance;
        for (int i = 0; i < 2; i++) // the second player has begun anew on the same device
        {
            var player = ExternalData.instance.userInfo.playerData = new NetworkManager.ResPlayer { u_chara = new() { ["1"] = new CharaData() },
                u_chara_team_mission = new() };
            var (team, units) = (player.u_chara_team_mission, player.u_chara);
            first.RevertMasterAssetBundleList();
            Assert.Same(units, player.u_chara);
            first.SetUpInAppGame();
            first.SetUpInAppGame(); // the battle starts again
            Assert.Empty(player.u_chara);
            first.RevertMasterAssetBundleList();
            Assert.Same(units, player.u_chara);
            Assert.Same(team, player.u_chara_team_mission);
        }
    }

    [Fact]
    public void FailedCacheCleanUpIsLoggedAndBlocksNothing()
    {
        string note = Path.Combine(FileUtility.AssetBundle.CachePath, AssetBundleCaching.FileNameToHash("cacheparam.txt"));
        TimeUtility.SetServerTime(new(2026, 1, 1));
        Directory.CreateDirectory(note); // acts like a full disk
        AssetBundleCaching.DeleteUnusedCache();
        Directory.Delete(note);
        Assert.Contains("can't be cleaned up", Assert.Single(errors));
    }

    [Fact]
    public void BundlesAreKeptBesideTheProgramIfTheDataFolderIsFull()
    {
        var (data, content) = (Folders.data, Folders.content);
        string program = Directory.CreateTempSubdirectory("program").FullName, taken = Path.Combine(program, "taken");
        File.WriteAllText(taken, "");
        try
        {
            Folders.content = Path.Combine(program, "content");
            AssetBundleCaching.ChoosePlace();
            Assert.StartsWith(data, FileUtility.AssetBundle.CachePath);
            Folders.data = Path.Combine(taken, "game"); // acts like a full disk
            AssetBundleCaching.ChoosePlace();
            Assert.Equal(program, Folders.downloads);
            Assert.Equal("text 1", Load(1));
            Assert.True(File.Exists(CachedFile(1)));
        }
        finally
        {
            (Folders.data, Folders.content, Folders.downloads) = (data, content, null);
            Directory.Delete(program, recursive: true);
        }
    }

    [Fact]
    public void PartsOfABundleAreJoinedInAnyOrder()
    {
        byte[] whole = BundleForm.Write([new BundledAsset("map.1", AssetKind.Bytes, "hills"u8.ToArray())]);
        var parts = whole.Chunk(whole.Length / 3 + 1).Select(static part => new DataAsset(part)).ToArray();
        var joiner = new SplitedAssetBundleManager();
        LiveObject joined;
        foreach (string other in new[] { "map.1.split.3.3.bytes", "map.1.split.x.3.bytes", "map.1.half.0.3.bytes", "split.0.1.bytes", "map.bytes" })
            Assert.False(joiner.Concatenate(other, parts[0], out joined));
        Assert.False(joiner.Concatenate("map.1.split.1.3.bytes", parts[1], out joined));
        Assert.False(joiner.Concatenate("map.1.split.1.3.bytes", parts[0], out joined)); // the first version of a part counts
        Assert.False(joiner.Concatenate("map.1.split.0.3.bytes", parts[0], out joined));
        Assert.True(joiner.Concatenate("map.1.Split.2.3.Bytes", parts[2], out joined));
        Assert.Equal("hills", Assert.IsType<DataAsset>(joined).text);
        Assert.Empty(errors);
    }
}
