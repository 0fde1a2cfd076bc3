using Content;

namespace Viewer;

/// <summary>Shows a packed layout in an otherwise empty world, with a camera and one language, and with or without the game's own behaviour.</summary>
internal sealed class Stage(SourceTree sources, Options options, Action<int> step)
{
    private static readonly Color Backdrop = new(0.54f, 0.58f, 0.61f);

    private Dictionary<string, string> texts;

    /// <summary>Packs what has changed, and shows the layout again. If it contains errors, prints them and leaves everything as it is.</summary>
    public bool Show()
    {
        if (!Pack()) return false;
        World.Clear();
        Bundle.CloseAll(); // their contents may be outdated
        Assets.bundle = null;
        texts = null;
        Bundle.language = options.Language;
        if (EffectShow.Find(options) is { } effect) return effect.Show(MakeCanvas());
        if (StoryShow.Find(options) is { } story)
        {
            ExternalData.rm.getLanguageString = new(Texts);
            return story.Show(MakeCanvas());
        }
        var layouts = Bundle.Open(Path.Combine(Folders.content,
            BundleInfo.FileOf(options.IsAlive ? LayoutStep.BundleOf(options.Name, sources) : LayoutStep.PreviewBundle)));
        var template = layouts == null ? null : layouts.Load<SceneObject>(options.Name);
        if (template == null)
        {
            Console.Error.WriteLine($"there is no {LayoutStep.FileOf(options.Name)}");
            return false;
        }
        if (options.IsAlive) return Awaken(template);
        RemoveBehaviour(template);
        if (LayoutStep.IsScene(options.Name))
            foreach (var child in template.transform) child.sceneObject.Copy();
        else template.Copy(MakeCanvas());
        foreach (var label in World.FindAll<UILabel>(alsoInactive: true)) Translate(label);
        return true;
    }

    public bool MakeSheets(Desktop.Window window)
    {
        if (!Pack()) return false;
        Bundle.language = options.Language;
        ExternalData.instance.language = (int)Enum.Parse<LanguageStringParams.LANGUAGE>(options.Language);
        var visitor = new Visitor(NetworkManager.ownServer);
        visitor.Arrive("Hanabira");
        visitor.Settle();
        new Sheets(visitor, window, Pass, options.Picture, options.Language, options.Day).Make(options.Name.Split(':').ElementAtOrDefault(1));
        return true;
    }

    private bool Pack()
    {
        var packer = new Packer(sources, Folders.content, Packer.FindSteps());
        string job = options.IsForSheets ? null : LayoutStep.JobOf(options.Name);
        bool isDone = packer.Run(job);
        var own = job == null ? [] : packer.MistakesOf(job);
        if (!isDone)
            foreach (string mistake in own.Count > 0 ? own : packer.Mistakes) Console.Error.WriteLine(mistake);
        else if (packer.Mistakes is { Count: > 0 } others)
            Console.Error.WriteLine($"another mistake: {others[0]}{(others.Count > 1 ? $" (tools/build lists all {others.Count})" : "")}");
        return isDone;
    }

    /// <summary>Performs the requested clicks, and runs until there is something to see. Returns false if a click has missed.</summary>
    public bool Play()
    {
        foreach (string name in options.Clicks)
        {
            Pass(options.Seconds);
            if (Finger.Click(name, step) is not { } reason) continue;
            Console.Error.WriteLine(reason);
            return false;
        }
        if (options.StripLength == 0) Pass(options.Seconds);
        else step(1); // the first frame shows what is there from the start
        return true;
    }

    public void Pass(float seconds)
    {
        for (int frames = (int)MathF.Round(seconds * Time.FramesPerSecond); frames > 0; frames--)
        {
            step(1);
            if (options.IsAlive) Thread.Sleep(1000 / Time.FramesPerSecond); // answers and files need real time
        }
    }

    /// <summary>Returns false if the page has led the player to another one.</summary>
    private bool Awaken(SceneObject template)
    {
        if (options.Page is { } page)
        {
            ExternalData.instance.language = (int)Enum.Parse<LanguageStringParams.LANGUAGE>(options.Language);
            var visitor = new Visitor(NetworkManager.ownServer);
            visitor.Arrive("Hanabira");
            var scene = PageBook.Of(page).scene.scene;
            if (scene == SceneList.SceneBattleResult) visitor.Win();
            if (page is TransitMode.Location_BattleSkip_Top) visitor.GetTickets();
            if (scene == SceneList.SceneBattle && options.IsLeague) visitor.FightLeague();
            else if (scene == SceneList.SceneBattle && options.Mission != 0) visitor.Fight(options.Mission);
            else if (scene == SceneList.SceneBattle) visitor.Fight();
            if (scene == SceneList.SceneLeague) Visitor.HoldMatches(options.Day);
            if (page == TransitMode.Arena_Result) Visitor.WinArenaBattle();
            if (scene == SceneList.SceneSkillViewer) Visitor.ChooseSkill(page);
            if (scene == SceneList.SceneLeagueResult) Visitor.WinLeagueBattle(RTPvPChampSeasonData.SeasonType.Prelim);
            if (page is TransitMode.BattleResult_TrialReward or >= TransitMode.BattleResult_TowerFirstClearReward and <= TransitMode.BattleResult_TowerGetCharaExp)
            {
                visitor.Go(TransitMode.BattleResult_FirstMeeting);
                Visitor.ClimbTower();
            }
            visitor.Go(page);
            if (SceneManager.IsExsistNowScene(scene)) return true;
            Console.Error.WriteLine($"{page} led on to {(TransitMode)SceneManager.instance.nowScene.to}, because something is missing that players have there");
            return false;
        }
        ExternalData.rm.getLanguageString = new(Texts);
        ExternalData.instance.language = (int)Enum.Parse<LanguageStringParams.LANGUAGE>(options.Language);
        SceneManager.GoWithoutOverlay();
        if (LayoutStep.IsScene(options.Name)) Scenes.Load(Path.GetFileName(options.Name));
        else template.Copy(MakeCanvas());
        return true;
    }

    /// <summary>Removes behaviour that expects the whole game. Components that only show or move something stay.</summary>
    private static void RemoveBehaviour(SceneObject at)
    {
        foreach (var component in at.allComponents.ToList())
            if (component.GetType().Assembly != typeof(Component).Assembly && component is not (UIWidget or Renderer)) at.Forget(component);
        foreach (var child in at.transform) RemoveBehaviour(child.sceneObject);
    }

    private Transform MakeCanvas()
    {
        var camera = new SceneObject("camera").Add<Camera>();
        camera.clears = true;
        camera.background = Backdrop;
        camera.sceneObject.Add<UICamera>();
        var root = new SceneObject("canvas").Add<UIRoot>();
        root.fixedHeight = Math.Max(1334, 750 * options.Size.Height / options.Size.Width);
        root.sceneObject.Add<UIPanel>();
        root.sceneObject.Add<LabelTexts>();
        return root.transform;
    }

    private void Translate(UILabel label)
    {
        if (string.IsNullOrEmpty(label.languageID)) return;
        string text = Texts.GetValueOrDefault(label.languageID);
        label.languageID = "";
        if (text != null) label.text = text;
    }

    private Dictionary<string, string> Texts => texts ??= ReadTexts();

    private Dictionary<string, string> ReadTexts()
    {
        var bundle = Bundle.Open(Path.Combine(Folders.content, BundleInfo.FileOf(TextStep.BundleOf(options.Language))));
        if (bundle == null) return [];
        var table = Json.Read<LanguageStringData>(ObfuscatedText.Decode(bundle.Load<DataAsset>(TextStep.AssetName).bytes));
        return table.dataLsd.lss.ToDictionary(row => row.id, row => row.languageString);
    }
}
