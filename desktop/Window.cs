using System.Diagnostics;
using Raylib_cs;

namespace Desktop;

/// <summary>The native window: shows the cameras' pictures and hands on what the player does.</summary>
internal sealed class Window : IDisposable
{
    private const int CanvasWidth = 750, CanvasHeight = 1334;

    /// <summary>How much of the screen's height the window takes at first.</summary>
    private const float ShareOfScreen = 0.85f;

    private const string PlaceKey = "window/place";

    private static readonly (KeyboardKey native, Key key)[] KeysOfTheGame =
    [
        (KeyboardKey.Escape, Key.Back), (KeyboardKey.Enter, Key.Enter), (KeyboardKey.KpEnter, Key.Enter), (KeyboardKey.Tab, Key.Tab),
        (KeyboardKey.Backspace, Key.Backspace), (KeyboardKey.Delete, Key.Delete),
        (KeyboardKey.Left, Key.Left), (KeyboardKey.Right, Key.Right), (KeyboardKey.Home, Key.Home), (KeyboardKey.End, Key.End),
    ];

    /// <summary>How often each of them went down without being let go: more than once when nobody has listened for a while.</summary>
    private readonly int[] pressed = new int[KeysOfTheGame.Length];

    private static readonly TimeSpan Rest = TimeSpan.FromSeconds(1);

    private readonly Painter painter = new();
    private int shown;
    private long shownAt;
    private bool isPressed, hasIcon = OperatingSystem.IsMacOS(); // where windows have none, and the library would complain in the terminal
    private Engine.Vector2 pointer;

    /// <summary>Without a size the window fits the screen.</summary>
    public Window(string title, (int width, int height)? size = null)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.HiddenWindow | ConfigFlags.AlwaysRunWindow);
        MissingScreen.Watch();
        Raylib.InitWindow(size?.width ?? CanvasWidth, size?.height ?? CanvasHeight, title);
        MissingScreen.EndWatch();
        Raylib.SetExitKey(KeyboardKey.Null);
        bool wasFull = false;
        if (size == null && !Return(out wasFull)) FitScreen();
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
        if (wasFull) Raylib.ToggleBorderlessWindowed(); // a hidden window may not be on its screen yet, and would fill another one
        Rlgl.ClearScreenBuffers();
        Swap(); // black until the first picture comes: else one may see what lay there before
        Screen.Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        Drawing.device = painter;
    }

    /// <summary>Somebody has closed it: the window's library says so only until it is asked again.</summary>
    public bool isClosing { get; private set; }

    public bool isFocused { get; private set; } = true;

    /// <summary>Where the window stands while it doesn't fill the screen.</summary>
    private (int x, int y, int width, int height) place;

    /// <summary>The window takes the whole screen, or its own place again.</summary>
    private void FillScreen()
    {
        if (!fillsScreen) place = FindPlace();
        Raylib.ToggleBorderlessWindowed();
    }

    private static bool fillsScreen => Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode);

    /// <summary>The next window opens there.</summary>
    public void KeepPlace()
    {
        if (!fillsScreen) place = FindPlace();
        Preferences.Set(PlaceKey, $"{place.x},{place.y},{place.width},{place.height},{(fillsScreen ? 1 : 0)}");
    }

    private static (int x, int y, int width, int height) FindPlace()
    {
        var corner = Raylib.GetWindowPosition();
        return ((int)corner.X, (int)corner.Y, Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
    }

    /// <summary>Takes the last window's place; false if there was none, or no screen has room for it any more.</summary>
    private bool Return(out bool wasFull)
    {
        int[] kept = [.. Preferences.GetText(PlaceKey).Split(',').Select(static part => int.TryParse(part, out int number) ? number : 0)];
        wasFull = kept[^1] != 0;
        if (kept is not [var x, var y, > 0 and var width, > 0 and var height, _]) return false;
        if (!Enumerable.Range(0, Raylib.GetMonitorCount()).Any(monitor => width <= Raylib.GetMonitorWidth(monitor)
            && height <= Raylib.GetMonitorHeight(monitor) && Holds(monitor, x + width / 2, y + height / 2))) return false;
        place = (x, y, width, height);
        Raylib.SetWindowSize(width, height);
        Raylib.SetWindowPosition(x, y);
        return true;
    }

    private static bool Holds(int monitor, int x, int y)
    {
        var corner = Raylib.GetMonitorPosition(monitor);
        return x >= corner.X && y >= corner.Y && x < corner.X + Raylib.GetMonitorWidth(monitor) && y < corner.Y + Raylib.GetMonitorHeight(monitor);
    }

    private static void FitScreen()
    {
        int monitor = Raylib.GetCurrentMonitor(), room = Raylib.GetMonitorHeight(monitor);
        int height = Math.Min(CanvasHeight, (int)(room * ShareOfScreen)), width = height * CanvasWidth / CanvasHeight;
        var corner = Raylib.GetMonitorPosition(monitor);
        Raylib.SetWindowSize(width, height);
        Raylib.SetWindowPosition((int)corner.X + (Raylib.GetMonitorWidth(monitor) - width) / 2, (int)corner.Y + (room - height) / 2);
    }

    private unsafe void ShowIcon()
    {
        hasIcon = true;
        if (Assets.LoadIfThere<Engine.Texture>("app_icon")?.picture is not { } picture) return;
        fixed (byte* pixels = picture.pixels)
            Raylib.SetWindowIcon(new Image { Data = pixels, Width = picture.width, Height = picture.height, Mipmaps = 1,
                Format = PixelFormat.UncompressedR8G8B8A8 });
    }

    public void Draw(IReadOnlyList<Engine.Camera> cameras) => painter.Draw(cameras);

    /// <summary>
    /// Shows the scene. A picture that is already there is drawn again only now and then, in case that the system has lost it; one of a minimized
    /// window, in case that the game waits for it.
    /// </summary>
    public void Show()
    {
        if (!hasIcon && shownAt != 0) ShowIcon(); // the first picture comes first
        bool isHidden = Raylib.IsWindowMinimized(), hasRested = Stopwatch.GetElapsedTime(shownAt) > Rest;
        if (isHidden && !hasRested) return;
        var cameras = Drawing.Collect();
        int mark = Fingerprint.Of(cameras);
        if (mark == shown && !hasRested) return;
        (shown, shownAt) = (mark, Stopwatch.GetTimestamp());
        Draw(cameras);
        if (!isHidden) Swap(); // some systems would let it wait until it is seen
    }

    /// <summary>Shows what was drawn; may wait for the screen.</summary>
    public void Swap() => Raylib.SwapScreenBuffer();

    /// <summary>Draws the scene and gives the picture instead of showing it.</summary>
    public Picture Capture()
    {
        Draw(Drawing.Collect());
        return painter.ReadWindow();
    }

    /// <summary>Tells the game what has happened to the window, the mouse and the keys since the last call.</summary>
    public void Listen()
    {
        LeftButton.Watch();
        do
        {
            InputMethod.Poll();
            ListenToKeys();
        }
        while (InputMethod.isEndingWord); // it comes before the click
        isClosing |= Raylib.WindowShouldClose();
        Screen.Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        bool hasLeft = isFocused && !Raylib.IsWindowFocused();
        if (Raylib.IsWindowFocused() != isFocused)
        {
            World.Pause(!(isFocused = !isFocused));
            // On Wayland a picture that nobody sees would wait for the screen for a second, and so would others who play along.
            if (isFocused) Raylib.SetWindowState(ConfigFlags.VSyncHint);
            else Raylib.ClearWindowState(ConfigFlags.VSyncHint);
            shownAt = 0; // something may have lain over the picture
        }
        ListenToMouse(hasLeft);
    }

    /// <param name="hasLeft">The player is in another window now: the library lets go of the button, though he may not have.</param>
    private void ListenToMouse(bool hasLeft)
    {
        var position = OnScreen(Raylib.GetMousePosition());
        if (hasLeft) Touches.Cancel(0);
        else if (LeftButton.change is { } isDown)
        {
            // Whoever has clicked and moved on since the last call was still there then.
            var place = LeftButton.place is { } known ? OnScreen(known) : pointer;
            if (isDown == isPressed) Turn(place); // it has changed twice
            Turn(place);
        }
        if (isPressed && position != pointer) Touches.Move(0, position);
        pointer = position;
        float steps = Raylib.GetMouseWheelMove();
        if (steps != 0) Touches.Scroll(position, steps);
    }

    /// <summary>The mouse counts in the system's points; on a Mac each of them may be several pixels.</summary>
    private static Engine.Vector2 OnScreen(System.Numerics.Vector2 native)
    {
        int points = Raylib.GetScreenHeight();
        return new Engine.Vector2(native.X, points - native.Y) * ((float)Screen.height / points);
    }

    private void Turn(Engine.Vector2 place)
    {
        isPressed = !isPressed;
        if (isPressed) Touches.Press(0, place);
        else Touches.Release(0, place);
    }

    private static readonly KeyboardKey[] CommandKeys = [KeyboardKey.LeftControl, KeyboardKey.RightControl, KeyboardKey.LeftSuper, KeyboardKey.RightSuper];
    private static readonly (KeyboardKey letter, Key key)[] Commands = [(KeyboardKey.A, Key.SelectAll), (KeyboardKey.C, Key.Copy), (KeyboardKey.X, Key.Cut)];

    private void ListenToKeys()
    {
        bool isCommand = InputMethod.isCommand || Array.Exists(CommandKeys, static key => Raylib.IsKeyDown(key) || Raylib.IsKeyReleased(key));
        for (int struck; (struck = Raylib.GetKeyPressed()) != 0;)
        {
            if (struck == (int)KeyboardKey.F11) FillScreen();
            isCommand |= CommandKeys.Contains((KeyboardKey)struck);
            if (isCommand && struck == (int)KeyboardKey.V) Keys.Type(Services.device.clipboard);
            if (isCommand && Array.Find(Commands, known => known.letter == (KeyboardKey)struck) is { letter: not 0 } command) Keys.Press(command.key);
            int place = Array.FindIndex(KeysOfTheGame, known => known.native == (KeyboardKey)struck);
            if (place < 0) continue;
            Keys.Press(KeysOfTheGame[place].key);
            pressed[place]++;
        }
        for (int place = 0; place < pressed.Length; place++)
        {
            var (native, key) = KeysOfTheGame[place];
            if (Raylib.IsKeyPressedRepeat(native)) Keys.Press(key);
            for (int isDown = Raylib.IsKeyDown(native) ? 1 : 0; pressed[place] > isDown; pressed[place]--) Keys.Release(key);
        }
        for (int typed; (typed = Raylib.GetCharPressed()) != 0;) Keys.Type(char.ConvertFromUtf32(typed));
    }

    public void Dispose()
    {
        Drawing.device = null;
        Raylib.CloseWindow();
    }
}
