namespace Tests.Engines;

public class ControlTests : WorldTest
{
    public ControlTests()
    {
        var camera = new SceneObject("camera").Add<Camera>();
        camera.orthographicSize = Screen.height / 2f; // a unit is a pixel, the middle is 0, 0
        camera.sceneObject.Add<UICamera>();
    }

    private static T Make<T>(float y = 0) where T : Component, new()
    {
        var made = new SceneObject(typeof(T).Name);
        made.transform.localPosition = new Vector3(0, y);
        made.Add<UIWidget>().SetSize(200, 50);
        made.Add<BoxCollider>().size = new Vector3(200, 50);
        return made.Add<T>();
    }

    private static void Press(float x, float y = 0) => Touches.Press(0, new Vector2(Screen.width / 2f + x, Screen.height / 2f + y));
    private static void Release(float x, float y = 0) => Touches.Release(0, new Vector2(Screen.width / 2f + x, Screen.height / 2f + y));

    private sealed class Listener : Component
    {
        public string heard = "";
        public void OnClickShop(int menu) => heard += $"shop {menu};";
        public void OnClickButton(SceneObject button) => heard += $"{button.name};";
        public void OnClickSide(Pivot side) => heard += $"{side};";
    }

    [Fact]
    public void ButtonCallsMethodsByNameUntilItIsDisabled()
    {
        var listener = new SceneObject("manager").Add<Listener>();
        var button = Make<UIButton>();
        button.onClick.Add(listener, "OnClickShop", "7");
        button.onClick.Add(listener, "OnClickButton");
        button.onClick.Add(listener, "OnClickButton"); // a duplicate is ignored
        var message = button.sceneObject.Add<UIButtonMessage>();
        Click();
        Assert.Equal("shop 7;UIButton;", listener.heard);
        (message.target, message.functionName) = (listener.sceneObject, "OnClickButton");
        button.onClick.Clear();
        button.onClick.Add(listener, "OnClickSide", "Bottom");
        Click();
        Assert.Equal("shop 7;UIButton;Bottom;UIButton;", listener.heard);
        button.isEnabled = false;
        Assert.Equal(Color.grey, button.Get<UIWidget>().color);
        Click();
        Assert.Equal("shop 7;UIButton;Bottom;UIButton;", listener.heard);
        string why = "";
        button.whyGrey = () => why += "closed;";
        Click();
        Assert.Equal("closed;", why);
        button.isEnabled = true;
        Assert.Equal(Color.white, button.Get<UIWidget>().color);

        static void Click()
        {
            Press(0);
            Release(0);
            World.Step(2);
        }
    }

    [Fact]
    public void TabKeepsItsSpriteWhenReleasedOutside()
    {
        var tab = Make<UIButton>();
        var face = new SceneObject("face").Add<UISprite>();
        (tab.target, tab.normalSprite, tab.pressedSprite) = (face, "off", "pressed");
        foreach (string look in (string[])["on", "off"])
        {
            face.spriteName = look;
            Press(0);
            World.Step();
            Assert.Equal("pressed", face.spriteName);
            Release(300);
            World.Step(2);
            Assert.Equal(look, face.spriteName);
        }
    }

    [Fact]
    public void SliderSnapsToItsStepsAndReportsChanges()
    {
        var slider = Make<UISlider>();
        slider.foreground = slider.Get<UIWidget>();
        slider.steps = 5;
        var heard = new List<float>();
        slider.onChange.Add(() => heard.Add(slider.value));
        slider.value = 0.3f;
        slider.value = 0.26f;
        Press(48);
        World.Step();
        Release(48);
        World.Step(2);
        Assert.Equal([0.25f, 0.75f], heard);
    }

    [Fact]
    public void NameFilterRemovesAccentsBlanksAndEmojis()
    {
        var field = Make<UIInput>();
        (field.filter, field.isSelected) = (InputFilter.Name, true);
        World.Step();
        Keys.Type("Łukasz Großé\u0301 😀👩‍🚀👨‍👩‍👧‍👦🇯🇵👍🏽1️⃣❤️\u200B\u200D𠮷レン[b]\u0301");
        World.Step();
        Assert.Equal("LukaszGrosse𠮷レンb", field.value);
        field.value = "か\u3099ハ\u309Aウ\u3099\u1112\u1161\u11AB\u1112\u1161ｶﾞ"; // decomposed characters, as some systems produce them
        Assert.Equal("がパヴ한하ｶﾞ", field.value);
    }

    [Fact]
    public void TypingIntoANewlySelectedFieldReplacesItsText()
    {
        var field = Make<UIInput>();
        (field.value, field.isSelected) = ("wrong", true);
        Keys.Type("r");
        World.Step();
        Keys.Type("ight");
        Keys.Press(Key.SelectAll);
        Keys.Press(Key.Cut);
        World.Step();
        Assert.Equal(("", "right"), (field.value, Services.device.clipboard));
        (field.isSelected, field.value) = (false, "kept");
        field.isSelected = true;
        Keys.Press(Key.End);
        World.Step();
        Keys.Type("!");
        World.Step();
        Assert.Equal("kept!", field.value);
    }

    [Fact]
    public void FieldFiltersItsInputAndUpdatesItsLabelAtOnce()
    {
        var field = Make<UIInput>();
        field.label = new SceneObject("label").Add<UILabel>();
        (field.defaultText, field.filter, field.characterLimit) = ("0000", InputFilter.Digits, 4);
        field.onChange.Add(() => field.value += "9"); // must not cause an endless loop
        string submitted = null;
        field.onSubmit.Add(() => submitted = field.value);
        World.Step();
        Press(0);
        Release(0);
        World.Step(2);
        Assert.Equal("0000", field.label.text); // the default text, until something is typed
        Keys.Type("1a２");
        World.Step();
        Assert.Equal("129", field.label.text);
        Assert.InRange(field.label.transform.Find("Caret").localPosition.x, 0, field.label.printedSize.x / 2 - 1); // the caret is before the 9
        Keys.Press(Key.Backspace); // deletes the 2, as the caret is behind the typed text
        Keys.Press(Key.Enter);
        World.Step();
        Assert.Equal(("199", false), (submitted, field.isSelected));

        (submitted, field.isSelected) = (null, true);
        foreach (bool leavesField in (bool[])[true, false])
        {
            Keys.Press(Key.Back);
            Keys.Release(Key.Back);
            World.Step();
            Assert.False(field.isSelected || Keys.isBack);
            World.Step();
            Assert.Equal(!leavesField, Keys.isBack); // the first press only leaves the field
        }
        Assert.Null(submitted);

        field.sceneObject.SetActive(false);
        field.value = "";
        Assert.Equal("9", field.label.text);
    }

    /// <summary>An input method may send the word that is being composed only when something else is touched.</summary>
    [Fact]
    public void TextThatArrivesWithATouchGoesToThePreviousField()
    {
        UIInput first = Make<UIInput>(), second = Make<UIInput>(100);
        first.isSelected = true;
        Keys.Type("春");
        Press(0, 100);
        Release(0, 100);
        World.Step(2);
        Assert.Equal(("春", "", second), (first.value, second.value, UIInput.selected));
    }

    [Fact]
    public void CharactersOfSeveralCodeUnitsAreNeverSplit()
    {
        var field = Make<UIInput>();
        foreach (string sign in (string[])["𠮷", "👩‍🚀", "🇯🇵", "1️⃣"])
        {
            field.characterLimit = 1 + 2 * sign.Length;
            field.value = $"\u200Ba{sign}b{sign}";
            Assert.Equal($"a{sign}b", field.value);
            field.isSelected = true;
            Keys.Press(Key.Left);
            Keys.Press(Key.Backspace);
            World.Step();
            Assert.Equal("ab", field.value);
            Keys.Type(sign + sign);
            World.Step();
            Assert.Equal($"a{sign}b", field.value);
            field.isSelected = false;
        }
    }
}
