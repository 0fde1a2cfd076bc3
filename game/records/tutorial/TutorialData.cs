using static TutorialDataAsset;

/// <summary>An event of the tutorial: what it says, what it highlights, and where the finger points.</summary>
public class TutorialData
{
    public uint tutorialId;
    /// <summary>A <see cref="Categorys"/>.</summary>
    public ushort category = (ushort)Categorys.StartEvent;
    public string startScene;
    /// <summary>The only entry of the home page that can be touched.</summary>
    public ushort reelButtonId;
    public bool isCursor;
    /// <summary>A <see cref="TutorialCursorPos"/>.</summary>
    public ushort cursorPos = (ushort)TutorialCursorPos.BottomRight;
    public float cursorFromX, cursorFromY, cursorToX, cursorToY;
    /// <summary>The highlighted rectangle, with the position of its centre.</summary>
    public float focusPosX, focusPosY, focusWidth, focusHeight;
    /// <summary>Whether there is a separate rectangle for wide tablets.</summary>
    public bool isFocus_iPadPro3rd;
    public float focusPosX_iPadPro3rd, focusPosY_iPadPro3rd, focusWidth_iPadPro3rd, focusHeight_iPadPro3rd;
    public bool isMask, isFocus;
    /// <summary>From 0 to 255.</summary>
    public float focusMaskAlpha = 100;
    /// <summary>A <see cref="TutorialNaviEntry"/>.</summary>
    public ushort naviEntry = (ushort)TutorialNaviEntry.Top;
    public string naviNameLangId = "", naviName = "", navigateImage = "", navigateLangId = "", navigateMemo = "";
    public ushort endTutorial = 1;
    public uint endTutorialValue;
    /// <summary>Further highlighted rectangles.</summary>
    public List<FocusDataParam> focusList = [];
    /// <summary>Whether each <see cref="FooterIcon"/> is highlighted.</summary>
    public List<bool> footerIcon = [];
    /// <summary>The edge from which all x values are measured: a <see cref="FocusPivot"/>.</summary>
    public uint focusPivot = (uint)FocusPivot.Center;

    public bool isNavigateEnable => (Categorys)category is not (Categorys.StartEvent or Categorys.EndEvent);

    /// <summary>Copies the event, but shares its rectangles.</summary>
    public TutorialData Clone()
    {
        var clone = (TutorialData)MemberwiseClone();
        clone.focusList = [.. focusList];
        clone.footerIcon = Enumerable.Range(0, (int)FooterIcon.Max).Select(icon => footerIcon.ElementAtOrDefault(icon)).ToList();
        return clone;
    }
}

/// <summary>The enumerations for the tutorial's events.</summary>
public static class TutorialDataAsset
{
    public enum Categorys { None, StartEvent, TouchEvent, FocusEvent, Wait, EndEvent, Connect }

    public enum TutorialNaviEntry { Top = 1, Center, Bottom }

    public enum TutorialCursorPos { TopLeft, BottomLeft, BottomRight, TopRight }

    public enum FocusEmphasis { None, Flashing, Scaling }

    public enum FooterIcon { Home, Unit, Gasha, Shop, Friend, Other, Max }

    public enum FocusPivot { Left, Center, Right }
}
