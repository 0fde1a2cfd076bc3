using System.Diagnostics;
using Raylib_cs;

namespace Desktop;

/// <summary>The native window: shows what the cameras draw, and passes input to the game.</summary>
internal sealed class Window : IDisposable
{
    private const int CanvasWidth = 750, CanvasHeight = 1334;

    /// <summary>The share of the screen's height that the window has at first.</summary>
    private const float ShareOfScreen = 0.85f;

    private const string PlaceKey = "window/place";

    /// <summary>How long to wait until the window manager has moved the window, in milliseconds.</summary>
    private const int LongestMove = 200;

    private static readonly (KeyboardKey native, Key key)[] KeysOfTheGame =
    [
        (KeyboardKey.Escape, Key.Back), (KeyboardKey.Enter, Key.Enter), (KeyboardKey.KpEnter, Key.Enter), (KeyboardKey.Tab, Key.Tab),
        (KeyboardKey.Backspace, Key.Backspace), (KeyboardKey.Delete, Key.Delete),
        (KeyboardKey.Left, Key.Left), (KeyboardKey.Right, Key.Right), (KeyboardKey.Home, Key.Home), (KeyboardKey.End, Key.End),
    ];

    /// <summary>The number of presses of each key without a release. It can exceed 1 if the window wasn't polled for a while.</summary>
    private readonly int[] pressed = new int[KeysOfTheGame.Length];

    private static readonly TimeSpan Rest = TimeSpan.FromSeconds(1);

    private readonly Painter painter = new();
    private int shown;
    private long shownAt;
    private bool isPressed, hasIcon = OperatingSystem.IsMacOS(); // on a Mac windows have no icon, and the library would log a warning
    private Engine.Vector2 pointer;

    /// <summary>Without a size, the window gets its last position and size, or else fits the screen.</summary>
    public Window(string title, (int width, int height)? size = null)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.HiddenWindow | ConfigFlags.AlwaysRunWindow);
        MissingScreen.Watch();
        Raylib.InitWindow(size?.width ?? CanvasWidth, size?.height ?? CanvasHeight, title);
        MissingScreen.EndWatch();
        MouseWheel.Watch();
        WindowsMessages.Watch();
        Raylib.SetExitKey(KeyboardKey.Null);
        bool wasFull = false;
        if (size == null)
        {
            place = FindLastPlace(out wasFull) ?? FitScreen();
            MoveToPlace();
        }
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
        if (wasFull) ToggleFullScreen(); // only now, because a hidden window may fill the wrong screen
        Rlgl.ClearScreenBuffers();
        Swap(); // black until the first image is drawn, instead of old data
        Screen.Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        Drawing.device = painter;
    }

    /// <summary>Whether the player has closed the window. It is stored here, because the library reports it only until the next poll.</summary>
    public bool isClosing { get; private set; }

    public bool isFocused { get; private set; } = true;

    /// <summary>The window's position and size while it doesn't fill the screen.</summary>
    private (int x, int y, int width, int height) place;

    /// <summary>Switches between the full screen and the window's own position and size.</summary>
    private void ToggleFullScreen()
    {
        if (!OperatingSystem.IsLinux())
        {
            Raylib.ToggleBorderlessWindowed();
            Raylib.ClearWindowState(ConfigFlags.TopmostWindow); // otherwise the game would cover the window to which the player switches
            return;
        }
        // Window managers on Linux treat a borderless window differently: some show their panels above it, and GNOME never makes it smaller again.
        bool wasFull = fillsScreen;
        if (!wasFull)
        {
            int monitor = Raylib.GetCurrentMonitor();
            var corner = Raylib.GetMonitorPosition(monitor);
            Raylib.SetWindowPosition((int)corner.X + 1, (int)corner.Y + 1); // exactly in the corner, GNOME would fill the screen itself, and never end that
            Raylib.SetWindowSize(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor)); // otherwise the monitor's resolution would change
            SpinWait.SpinUntil(() => Raylib.GetCurrentMonitor() == monitor, LongestMove);
        }
        Raylib.ToggleFullscreen();
        if (wasFull) MoveToPlace();
    }

    private static bool fillsScreen => Raylib.IsWindowFullscreen() || Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode);

    private void MoveToPlace()
    {
        Raylib.SetWindowSize(place.width, place.height);
        Raylib.SetWindowPosition(place.x, place.y);
    }

    /// <summary>Saves the window's position and size for the next run.</summary>
    public void KeepPlace()
    {
        if (!fillsScreen && Raylib.GetScreenHeight() > 0) place = FindPlace(); // on Windows, a minimized window has no size
        Preferences.Set(PlaceKey, $"{place.x},{place.y},{place.width},{place.height},{(fillsScreen ? 1 : 0)}");
    }

    private static (int x, int y, int width, int height) FindPlace()
    {
        var corner = Raylib.GetWindowPosition();
        return ((int)corner.X, (int)corner.Y, Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
    }

    /// <summary>Returns the window's last position and size, or null if there is none or if the window wouldn't fit on any screen.</summary>
    private static (int x, int y, int width, int height)? FindLastPlace(out bool wasFull)
    {
        int[] kept = [.. Preferences.GetText(PlaceKey).Split(',').Select(static part => int.TryParse(part, out int number) ? number : 0)];
        wasFull = kept[^1] != 0;
        if (kept is not [var x, var y, > 0 and var width, > 0 and var height, _]) return null;
        return Enumerable.Range(0, Raylib.GetMonitorCount()).Any(monitor => width <= Raylib.GetMonitorWidth(monitor)
            && height <= Raylib.GetMonitorHeight(monitor) && Holds(monitor, x + width / 2, y + height / 2)) ? (x, y, width, height) : null;
    }

    private static bool Holds(int monitor, int x, int y)
    {
        var corner = Raylib.GetMonitorPosition(monitor);
        return x >= corner.X && y >= corner.Y && x < corner.X + Raylib.GetMonitorWidth(monitor) && y < corner.Y + Raylib.GetMonitorHeight(monitor);
    }

    /// <summary>Returns a position and size with which the window fits the screen.</summary>
    private static (int x, int y, int width, int height) FitScreen()
    {
        int monitor = Raylib.GetCurrentMonitor(), room = Raylib.GetMonitorHeight(monitor);
        // The system's scale, such as 2 on a 4K laptop, where the window would be tiny. On a Mac, sizes are in points, which include the scale.
        float most = CanvasHeight * (OperatingSystem.IsMacOS() ? 1 : Raylib.GetWindowScaleDPI().Y);
        int height = (int)Math.Min(most, room * ShareOfScreen), width = height * CanvasWidth / CanvasHeight;
        var corner = Raylib.GetMonitorPosition(monitor);
        return ((int)corner.X + (Raylib.GetMonitorWidth(monitor) - width) / 2, (int)corner.Y + (room - height) / 2, width, height);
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
    /// Draws and shows the scene if it has changed. An unchanged image is only drawn once a second, in case the system has lost it. The same applies to a
    /// minimized window, in case the game waits for the drawing.
    /// </summary>
    public void Show()
    {
        if (!hasIcon && shownAt != 0) ShowIcon(); // after the first image, which should appear as soon as possible
        bool isHidden = Raylib.IsWindowMinimized(), hasRested = Stopwatch.GetElapsedTime(shownAt) > Rest;
        if (isHidden && !hasRested) return;
        var cameras = Drawing.Collect();
        int mark = Fingerprint.Of(cameras);
        if (mark == shown && !hasRested) return;
        (shown, shownAt) = (mark, Stopwatch.GetTimestamp());
        Draw(cameras);
        if (!isHidden) Swap(); // some systems would block until the window is visible
    }

    /// <summary>Shows the image that was drawn. May wait for vertical sync.</summary>
    public void Swap() => Raylib.SwapScreenBuffer();

    /// <summary>Draws the scene and returns the image instead of showing it.</summary>
    public Picture Capture()
    {
        Draw(Drawing.Collect());
        return painter.ReadWindow();
    }

    /// <summary>Passes all events of the window, mouse and keyboard since the last call to the game.</summary>
    public void Listen()
    {
        LeftButton.Watch();
        do
        {
            InputMethod.Poll();
            ListenToKeys();
        }
        while (InputMethod.isEndingWord); // the composed word has to arrive before the click
        isClosing |= Raylib.WindowShouldClose();
        Screen.Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        bool hasLeft = isFocused && !Raylib.IsWindowFocused();
        if (Raylib.IsWindowFocused() != isFocused)
        {
            World.Pause(!(isFocused = !isFocused));
            // On Wayland, vertical sync waits up to a second while the window is covered, which would also delay the other players in a room.
            // Without the flag for full screen, this call would end it.
            if (isFocused) Raylib.SetWindowState(ConfigFlags.VSyncHint | (Raylib.IsWindowFullscreen() ? ConfigFlags.FullscreenMode : 0));
            else Raylib.ClearWindowState(ConfigFlags.VSyncHint);
            shownAt = 0; // draws again, because another window may have covered this one
        }
        ListenToMouse(hasLeft);
    }

    /// <param name="hasLeft">Whether the window has just lost the focus. The library then reports a release, even if the button is still down.</param>
    private void ListenToMouse(bool hasLeft)
    {
        var position = OnScreen(Raylib.GetMousePosition());
        if (hasLeft) Touches.Cancel(0);
        else if (LeftButton.change is { } isDown)
        {
            // The mouse may have moved since the click.
            var place = LeftButton.place is { } known ? OnScreen(known) : pointer;
            if (isDown == isPressed) Turn(place); // it has changed twice since the last call
            Turn(place);
        }
        if (isPressed && position != pointer) Touches.Move(0, position);
        pointer = position;
        float steps = MouseWheel.TakeSteps();
        if (steps != 0) Touches.Scroll(position, steps);
    }

    /// <summary>Converts a mouse position, which is in points of the system. On a Mac, a point may have several pixels.</summary>
    private static Engine.Vector2 OnScreen(System.Numerics.Vector2 native)
    {
        int points = Math.Max(1, Raylib.GetScreenHeight()); // 0 while the window is minimized on Windows
        return new Engine.Vector2(native.X, points - native.Y) * ((float)Screen.height / points);
    }

    private void Turn(Engine.Vector2 place)
    {
        isPressed = !isPressed;
        if (isPressed) Touches.Press(0, place);
        else Touches.Release(0, place);
    }

    private static readonly KeyboardKey[] CommandKeys = [KeyboardKey.LeftControl, KeyboardKey.RightControl, KeyboardKey.LeftSuper, KeyboardKey.RightSuper];
    private static readonly (char letter, Key key)[] Commands = [('A', Key.SelectAll), ('C', Key.Copy), ('X', Key.Cut)];

    private void ListenToKeys()
    {
        bool isCommand = InputMethod.isCommand || Array.Exists(CommandKeys, static key => Raylib.IsKeyDown(key) || Raylib.IsKeyReleased(key));
        for (int struck; (struck = Raylib.GetKeyPressed()) != 0;)
        {
            if (struck == (int)KeyboardKey.F11)
            {
                if (!fillsScreen) this.place = FindPlace();
                ToggleFullScreen();
            }
            isCommand |= CommandKeys.Contains((KeyboardKey)struck);
            char letter = isCommand ? KeyboardLayout.LetterOn(struck) : default;
            if (letter == 'V') Keys.Type(Services.device.clipboard);
            foreach (var command in Commands)
                if (command.letter == letter) Keys.Press(command.key);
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
