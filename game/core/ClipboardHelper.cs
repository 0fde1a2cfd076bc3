public static class ClipboardHelper
{
    public static void SetClipBoard(string text) => Services.device.clipboard = text;
}
