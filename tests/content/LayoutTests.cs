using System.Text.RegularExpressions;
using Content;

namespace Tests.Contents;

public sealed partial class LayoutTests : WorldTest
{
    private readonly PackedSources sources = new PackedSources()
        .Write("texts/a.texts", "hello en=\"Hello\\nyou\" ja=\"やあ\" ko=\"안녕\"")
        .Write("layouts/styles/look.layout", "color ink 102030\nmeasure gutter 18\nstyle big fontSize=40 color=ink")
        .Write("layouts/row.layout", "button row button\n  label title text=…\n  + Row");

    public override void Dispose()
    {
        sources.Dispose();
        base.Dispose();
    }

    private sealed class Page : Component
    {
        [Optional("nothing")] public UILabel title;
        [Optional("nothing")] public UISprite icon;
        [Optional("nothing")] public Row rowTemplate;
        public Plain plain;
        public Closed closed;
        public List<UISprite> stars;
        public List<Entry> entries;
        public string clicked = "";
        public void OnClickOk(SceneObject from) => clicked += from.name;
        public void OnClickTab(int tab) => clicked += tab;
        public void Note(string what) => clicked += what;
    }

    private sealed class Badge : Component
    {
        [Optional] public UISprite light;
    }

    private sealed class Plain;

    [Serializable]
    private sealed class Closed(int number)
    {
        public int number = number;
    }

    private sealed class Link : Component
    {
        public Link next;
    }

    private sealed class Row : Component
    {
        public UILabel title;
    }

    [Serializable]
    private sealed class Entry
    {
        public string name;
        public Vector2 place;
        public int[] numbers;
    }

    [Fact]
    public void LinesBecomeObjectsWithTheirProperties()
    {
        var page = sources.Read("""
            panel page layer=CommonLayer
              texture back sky
              sprite frame frame at=10,-gutter size=300,200 color=ink:0.5
                label title hello at=gutter+2,0,5 style=big fontSize=30
              sprite star star turn=90 scale=2 active=no layer=UILayer
              Camera eye layers=UILayer|CommonLayer
            """);
        Assert.Equal(["back", "frame", "star", "eye"], Children(page).Select(child => child.name));
        var frame = page.FindBelow("frame").Get<UISprite>();
        Assert.Equal((new Vector3(10, -18, 0), 300, 200, ImageType.Sliced, "skin"),
            (frame.transform.localPosition, frame.width, frame.height, frame.type, frame.atlas.name));
        Assert.Equal(new Color(16 / 255f, 32 / 255f, 48 / 255f, 0.5f), frame.color);
        var title = page.FindBelow("title").Get<UILabel>();
        Assert.Equal(("Hello\nyou", "hello", 30, new Vector3(20, 0, 5)), (title.text, title.languageID, title.fontSize, title.transform.localPosition));
        var star = page.FindBelow("star");
        Assert.Equal((20, 90f, 2f, false, (int)GameConfig.ObjectLayer.UILayer),
            (star.Get<UISprite>().width, star.transform.localEulerAngles.z, star.transform.localScale.x, star.isActiveSelf, star.layer));
        Assert.Equal((int)GameConfig.ObjectLayer.CommonLayer, title.sceneObject.layer);
        Assert.Equal(1 << 5 | 1 << 9, page.FindBelow("eye").Get<Camera>().layers);
        Assert.All(page.GetAllBelow<UIWidget>(alsoInactive: true), widget => Assert.Equal(0, widget.depth));
    }

    [Fact]
    public void FieldsAndButtonsAreConnectedByName()
    {
        var page = sources.Read("""
            object page
              + Page stars=row/* rowTemplate=@row
                entries name=first place=1,2 numbers=4,5
                entries name=second
              label title text=A
              object row
                sprite star1 star
                sprite star2 star
              use row ok at=0,100 onClick=OnClickOk
                in title hello
              button tab button onClick=OnClickTab(7)
              button help none target=sign
                sprite sign star
            """).Copy();
        var code = page.Get<Page>();
        Assert.Equal(("A", null), (code.title.text, code.icon));
        Assert.Equal(["star1", "star2"], code.stars.Select(star => star.name));
        Assert.Equal(("second", 5, new Vector2(1, 2)), (code.entries[1].name, code.entries[0].numbers[1], code.entries[0].place));
        Assert.Equal("…", code.rowTemplate.title.text);
        Assert.Equal("Hello\nyou", page.FindBelow("ok").Get<Row>().title.text);
        Assert.Equal("button_pressed", page.FindBelow("ok").Get<UIButton>().pressedSprite);
        page.FindBelow("help").Get<UIButton>().isEnabled = true;
        Assert.Equal("star", page.FindBelow("sign").Get<UISprite>().spriteName);
        page.FindBelow("ok").Send("OnClick");
        page.FindBelow("tab").Send("OnClick");
        Assert.Equal("ok7", code.clicked);
        Assert.Empty(errors);
    }

    [Fact]
    public void PreviewsAreOnlyInThePreviewBundle()
    {
        sources.Write("layouts/page.layout", "panel page\n  label name text=- preview=Hanabira\n  object list\n    preview row 3 at=0,50 step=0,-20");
        Assert.Equal(0, sources.Open().Load<SceneObject>("page").FindBelow("list").transform.childCount);
        var preview = sources.Open(LayoutStep.PreviewBundle).Load<SceneObject>("page");
        Assert.Equal("Hanabira", preview.FindBelow("name").Get<UILabel>().text);
        Assert.Equal([50, 30, 10], Children(preview.FindBelow("list")).Select(row => row.transform.localPosition.y));
    }

    [Fact]
    public void LayoutCanChangeTheContentOfALayoutThatItUses()
    {
        sources.Write("layouts/list.layout", "sprite list frame\n  preview row 2\n    in title text=First");
        sources.Write("layouts/page.layout", "object page\n  use list friends window\n    in preview1/title text=Second");
        Assert.Equal("window", sources.Open().Load<SceneObject>("page").FindBelow("friends").Get<UISprite>().spriteName);
        var preview = sources.Open(LayoutStep.PreviewBundle).Load<SceneObject>("page");
        Assert.Equal(["First", "Second"], preview.GetAllBelow<UILabel>().Select(title => title.text));
        sources.Write("layouts/signpost.layout", "object signpost\n  label words hello");
        var words = sources.Read("object page\n  use signpost\n    in words text=→").Copy().GetBelow<UILabel>();
        Assert.Equal(("→", ""), (words.text, words.languageID)); // with its key, the label would show the translated text again
    }

    [Theory]
    [InlineData("sprit a star", "there is no component sprit")]
    [InlineData("sprite a moon", "there is no sprite moon")]
    [InlineData("sprite a glow", "there is no sprite glow built in: write effects:glow")]
    [InlineData("label a good_bye", "there is no text good_bye")]
    [InlineData("texture a sea", "there is no picture sea")]
    [InlineData("sprite a star colour=ink", "UISprite has no colour that a layout can set")]
    [InlineData("sprite a star color=inc", "inc is neither a colour's name nor RRGGBB")]
    [InlineData("sprite a star type=Slice", "Slice is none of Simple, Sliced, Tiled, Filled")]
    [InlineData("Camera a layers=4096", "4096 is none of UILayer, LastLayer, CommonLayer, SystemLayer, AppBackLayer, AppMainLayer, StoryLayer, AppTopLayer, SystemTextLayer, MaskLayer, TutorialLayer, BgObjectLayer, AppOverLayer, PurchaseLayer, OverTopLayer, AppNaviLayer, PurchaseTopLayer, SystemDialogLayer, Bg, AppOverObjectLayer, AppObjectTopLayer, WebviewLayer, WipeLayer")]
    [InlineData("sprite a star at=1", "1 should be 2 numbers with commas between them")]
    [InlineData("sprite a star width=wide", "wide is neither a number nor a measure")]
    [InlineData("label a style=huge", "there is no style huge")]
    [InlineData("button a button onClick=OnClickNow", "nothing above has a public method OnClickNow")]
    [InlineData("use column", "there is no layout column")]
    [InlineData("use page", "page uses itself")]
    [InlineData("+ Page title=subtitle", "there is no object subtitle")]
    [InlineData("+ Page icon=back", "back has no UISprite")]
    [InlineData("+ Page rowTemplate=@column", "there is no layout column")]
    [InlineData("+ Page\n    plain back", "Page.plain can't be set: Plain needs [Serializable]")]
    [InlineData("+ Page\n    closed back", "Closed needs a constructor without arguments")]
    [InlineData("+ Page back=.", "Page has no back that a layout can set")]
    public void ErrorNamesItsLineAndReason(string line, string reason)
    {
        sources.Write("layouts/page.layout", $"panel page\n  object back\n  {line}\n  sprite last nothing");
        int place = 3 + line.Count('\n');
        Assert.Equal([$"layouts/page.layout:{place}: {reason}", $"layouts/page.layout:{place + 1}: there is no sprite nothing"], sources.Pack());
    }

    [Fact]
    public void AmbiguousFieldIsAnErrorUnlessTheLayoutNamesTheObject()
    {
        const string Rest = "\n  label title text=A\n  object side\n    label title text=B\n  use row";
        sources.Write("layouts/page.layout", "object page\n  + Page" + Rest);
        Assert.Equal(["layouts/page.layout:2: 2 objects are called title: say which with title=PARENT/title"], sources.Pack());
        Assert.Equal("B", sources.Read("object page\n  + Page title=side/title" + Rest).Get<Page>().title.text);
    }

    private sealed class Keeper : Component
    {
        public SceneObject rootPageTop;
        public DataPageTop dataPageTop;
        public DataPageList dataPageList = new();
        [NotKept] public Keeper found;

        [Serializable]
        public sealed class DataPageTop
        {
            public UILabel title, hint;
            public float wait = 3;
        }

        [Serializable]
        public sealed class DataPageList
        {
            public Row rowPrefab;
            public UISprite[] stars;
            public int[] sizes;
            public DataPageTop part;
            [Optional("nothing")] public UILabel note;
        }
    }

    /// <summary>Without a UIDragScroll in its content or in its preview, players can't scroll a view.</summary>
    [Fact]
    public void EveryScrollViewCanBeDragged()
    {
        const string Folder = "content/layouts/", Ending = ".layout";
        var layouts = Repository.Sources.Find(Folder, "*" + Ending)
            .ToDictionary(static file => file[Folder.Length..^Ending.Length], static file => File.ReadAllText(Repository.Sources.PathOf(file)));
        Assert.DoesNotContain(layouts.Keys, name => ScrollArea().IsMatch(layouts[name]) && !IsPulled(name, []));

        bool IsPulled(string name, HashSet<string> seen) => seen.Add(name) && layouts.TryGetValue(name, out string text)
            && (text.Contains("UIDragScroll") || OtherLayout().Matches(text).Any(other => IsPulled(other.Groups[1].Value, seen)));
    }

    [GeneratedRegex(@"^ *scroll |UIScrollView", RegexOptions.Multiline)]
    private static partial Regex ScrollArea();

    [GeneratedRegex(@"(?:@|use |preview )([\w/]+)")]
    private static partial Regex OtherLayout();

    /// <summary>Code that uses an optional field would silently do nothing if no layout ever set the field.</summary>
    [Fact]
    public void OptionalFieldMustBeSetByAtLeastOneLayout()
    {
        sources.Write("layouts/dark.layout", "object dark\n  + Badge");
        Assert.StartsWith("layouts:1: no layout fills Badge.light", Assert.Single(sources.Pack()));
        sources.Write("layouts/lit.layout", "object lit\n  + Badge\n  sprite light star").Write("layouts/lit2.layout", "object lit2\n  + Badge light=-");
        Assert.Empty(sources.Pack());
    }

    /// <summary>The objects of a record are searched below the object that its line names, including the layouts used there.</summary>
    [Fact]
    public void RecordsFindTheirObjectsBelowTheNamedOne()
    {
        const string Objects = "\n  use row rootPageTop\n    label hint text=B\n  object list\n    sprite star1 star\n    label title text=C\n    label hint text=D";
        sources.Write("layouts/page.layout", "object page\n  + Keeper" + Objects);
        Assert.Equal(
            ["layouts/page.layout:2: Keeper needs a line dataPageList OBJECT below it, or dataPageList - if it has none",
                "layouts/page.layout:2: Keeper needs a line dataPageTop OBJECT below it, or dataPageTop - if it has none"],
            sources.Pack().Order());
        var manager = sources.Read("object page\n  + Keeper\n    dataPageTop rootPageTop wait=5\n    dataPageList list rowPrefab=@row stars=star1 sizes=1,2\n      part ." + Objects).Copy().Get<Keeper>();
        Assert.Equal(("…", "B", 5), (manager.dataPageTop.title.text, manager.dataPageTop.hint.text, manager.dataPageTop.wait));
        var list = manager.dataPageList;
        Assert.Equal(("star1", 2, "D", null), (list.stars[0].name, list.sizes[1], list.part.hint.text, list.note));
        Assert.Equal("row", list.rowPrefab.name);

        sources.Write("layouts/page.layout", "object page\n  + Keeper\n    dataPageTop rootPageTop\n    dataPageList -\n  use row rootPageTop");
        Assert.Equal(["layouts/page.layout:3: DataPageTop finds no object hint below rootPageTop: write hint=OBJECT, hint=@LAYOUT, or hint=- if it has none"], sources.Pack());
        sources.Read("object page\n  + Keeper\n    dataPageTop rootPageTop hint=-\n    dataPageList -\n  use row rootPageTop");
    }

    [Fact]
    public void LayoutsCanReferToEachOther()
    {
        sources.Write("layouts/other.layout", "object other\n  + Link next=@page");
        var page = sources.Read("object page\n  + Link next=@other");
        Assert.Same(page.Get<Link>(), page.Get<Link>().next.next);
    }

    [Fact]
    public void ClipsAnimateTheObjectsOfTheirLayout()
    {
        sources.Write("layouts/open.clip", "star Transform.localPosition.y 0:0,0.5:100\ncall Note(done) 0.5");
        var page = sources.Read("object page\n  + ClipPlayer clip=open\n  + Page\n  sprite star star").Copy();
        World.Step(31);
        Assert.Equal((100f, "done"), (page.FindBelow("star").transform.localPosition.y, page.Get<Page>().clicked));

        sources.Write("layouts/open.clip", "star UISprit.alpha 0:0\nstar UISprite.alfa 0:0\nstar UISprite.alpha");
        Assert.Equal(
            ["there is no component UISprit", "UISprite has no number alfa", "a line is an object, COMPONENT.MEMBER and TIME:VALUE,…"],
            sources.Pack().Select(mistake => mistake[(mistake.IndexOf(' ') + 1)..]));
    }

    [Fact]
    public void MaterialsAreReadWithTheirShadersAndTextures()
    {
        sources.Write("../desktop/shaders/glass.frag", "#pragma shader \"Glass/Bent\" One Zero\n");
        sources.Write("layouts/glass.material",
            "shader Glass/Bent\ntexture sky\ntexture _Bump sky\n_Tint ink:0.5\n_Far 1,-2\nkeyword WET\nqueue 3100\nblend SourceAlpha One");
        var material = sources.Read("object page\n  + Particles material=glass").Get<Particles>().material;
        Assert.Equal(("Glass/Bent", 3100, (BlendFactor.SourceAlpha, BlendFactor.One), true),
            (material.shader, material.renderQueue, material.blend, material.HasKeyword("WET")));
        Assert.Equal((75, 133), (material.mainTexture.width, material.GetTexture("_Bump").height));
        Assert.True(material.TryGetVector("_Far", out var far));
        Assert.Equal((new Color(16 / 255f, 32 / 255f, 48 / 255f, 0.5f), new Vector4(1, -2, 0, 0)), (material.GetColor("_Tint"), far));

        sources.Write("layouts/glass.material", "shader Glass/Broken\ntexture sea\n_Tint inc\nqueue");
        Assert.Equal(
            ["glass.material:1: there is no shader Glass/Broken", "glass.material:2: there is no picture sea",
                "glass.material:3: inc is neither a number nor a measure", "glass.material:4: queue is unknown"],
            sources.Pack().Select(mistake => mistake.Replace("layouts/", "")));
    }

    [Fact]
    public void TextsAreCompleteAndUnique()
    {
        sources.Write("texts/b.texts", "hello en=Hi ja=a ko=b\nbye en=Bye ja=a\nsoon en={0} ja={0} ko={0");
        Assert.Equal(["texts/b.texts:1: hello is already in texts/a.texts:1",
            "texts/b.texts:2: bye has no text for ko", "texts/b.texts:3: soon has a place in ko that takes no value"], sources.Pack());
        sources.Write("texts/b.texts", "bye en=Bye ja=さようなら ko=b");
        var table = Json.Read<LanguageStringData>(ObfuscatedText.Decode(sources.Open("language/ja/stringbin/languagestring")
            .Load<DataAsset>("languagestring.bytes").bytes));
        Assert.Equal([("hello", "やあ"), ("bye", "さようなら")], table.dataLsd.lss.Select(row => (row.id, row.languageString)));
        var builtIn = sources.Open().Load<SceneObject>("Language/en/String/LanguageString").Get<LanguageStringAsset>();
        Assert.Equal("Hello\\nyou", builtIn.lsd.dataLsd.lss[0].languageString);
    }

    private static IEnumerable<SceneObject> Children(SceneObject parent)
    {
        foreach (var child in parent.transform) yield return child.sceneObject;
    }
}
