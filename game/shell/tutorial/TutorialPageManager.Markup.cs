using static TutorialPageManager.PageDescriptionBase.ObjectType;

/// <summary>
/// Reads the markup of explanations: text, and tags in square brackets, such as [(2D)picture], [(BUTTON)caption,Link=close] or [(B)]words[(/B)].
/// </summary>
public partial class TutorialPageManager
{
    public abstract partial class PageDescriptionBase
    {
        /// <summary>A part of an explanation.</summary>
        public sealed class DescriptionObject(ObjectType objectType)
        {
            public readonly ObjectType objectType = objectType;
            public string labelString = "", fileName = "", linkScripts = "";
            public string[] paramScripts = [];
            public Color objectColor;
            public UIWidget widget;
        }

        /// <summary>Tags whose parameters are the objects that they show.</summary>
        private static readonly (string tag, ObjectType type)[] Lists =
        [
            ("(CHARAICON)", CharaIcon), ("(TICKETICONS)", TicketIcons), ("(EVOLVEMATERIALICON)", EvolveMaterialIcon), ("(ITEMICON)", ItemIcon),
            ("(LIMITEDGEMICONS)", LimitedGemIcons), ("(SPRULE)", SPRule), ("(NEXTEVOLVEICON)", NextEvolveIcon), ("(HEADERLABEL)", HeaderLabel),
            ("(TEXT)", Text),
        ];

        /// <summary>Tags that format the text after them, in the order in which a label expects their codes.</summary>
        private static readonly string[] Codes = ["b", "i", "u", "s", "sub", "sup"];

        private List<DescriptionObject> descriptionObjectList = [];
        private Dictionary<string, string> descriptionStyle = [];

        public bool isDescriptionStyleContainsKey(string key) => descriptionStyle.ContainsKey(key);
        public string DescriptionStyleValue(string key) => descriptionStyle.GetValueOrDefault(key, "");
        public int intDescriptionStyleValue(string key) => int.TryParse(DescriptionStyleValue(key), out int value) ? value : 0;

        /// <param name="usualStyle">The tag with the style of texts that don't define their own.</param>
        protected void LoadDescriptionText(string textLangId, string usualStyle = "")
        {
            descriptionStyle = [];
            string text = displayKind == DisplayKind.ExceedLimit ? textLangId : Say(textLangId);
            descriptionObjectList = displayKind == DisplayKind.ExceedLimit ? ReadObjectList(text)
                : StringToDescriptionObjectList(text.Contains("(STYLE)") ? text : usualStyle + text);
        }

        /// <summary>Parses a text. Settings for the whole window are stored in its style.</summary>
        public List<DescriptionObject> StringToDescriptionObjectList(string text)
        {
            var joined = new List<DescriptionObject>();
            bool isLast = false; // whether further text belongs to the last part
            foreach (var (piece, hasParameters) in Read(text))
            {
                if (piece.objectType == Label && isLast && !hasParameters) joined[^1].labelString += piece.labelString;
                else joined.Add(piece);
                isLast = piece.objectType == Label;
            }
            bool isTight = DescriptionStyleValue("RemoveIndention") == "true";
            foreach (var label in joined.Where(static piece => piece.objectType == Label))
            {
                string words = isTight ? label.labelString.Trim() : label.labelString;
                label.labelString = words == "" ? "" : $"[000000]{words}[-]";
            }
            if (joined.FirstOrDefault() is { objectType: Label, labelString: "[000000]\n[-]" }) joined.RemoveAt(0); // only the line break after the style
            joined.RemoveAll(static piece => piece.objectType == Label && piece.labelString == "");
            return joined;
        }

        private IEnumerable<(DescriptionObject piece, bool hasParameters)> Read(string text)
        {
            Color color = default;
            string link = "";
            string[] pending = null;
            HashSet<string> opened = [], closed = [];
            foreach (string token in text.Split(['[', ']'], StringSplitOptions.RemoveEmptyEntries))
            {
                var piece = ReadTag(token, pending, ref link);
                if (piece == null && !ReadCode(token, opened, closed, ref color, ref link, ref pending))
                    piece = new(Label) { labelString = CodesOf(opened, closed, color, link) + token, paramScripts = pending ?? [] };
                if (piece == null) continue;
                (piece.linkScripts, piece.objectColor) = (link, piece.objectType == ObjectType.Texture && color == default ? Color.white : color);
                yield return (piece, pending != null);
                (color, link, pending) = (default, "", null);
                opened.Clear();
                closed.Clear();
            }
        }

        /// <summary>Returns the part for a tag that shows something. Otherwise null.</summary>
        private DescriptionObject ReadTag(string token, string[] pending, ref string link)
        {
            if (Has("(2D)", out string rest))
            {
                var pieces = Split(rest, '(', ')');
                return new(ObjectType.Texture) { fileName = pieces.ElementAtOrDefault(pieces.Length > 1 ? 1 : 0)
                    ?? "", paramScripts = pieces.Length > 1 ? Split(pieces[0], ',') : [] };
            }
            if (Has("(BUTTON)", out rest))
            {
                var pieces = Split(rest, ',');
                var properties = GetTagProperty(pieces.Skip(1));
                if (properties.Remove("Link", out string target)) link = target;
                return new(Button) { labelString = pieces.FirstOrDefault()
                    ?? "", paramScripts = properties.Count > 0 ? [.. properties.Values] : pending ?? [] };
            }
            if (Has("(EXTENSION)", out rest))
            {
                var pieces = Split(rest, ',');
                return new(External) { fileName = pieces.FirstOrDefault() ?? "", paramScripts = pieces.Length > 1 ? pieces[1..] : pending ?? [] };
            }
            if (Has("(SPACE)", out rest)) return new(Space) { paramScripts = Split(rest, ',') is { Length: > 0 } size ? size : pending ?? [] };
            if (Has("(MULTIBUTTONS)", out rest)) return Group(MultiButtons, Split(rest, '{', '}'), 2);
            if (Has("(YESBUTTON)", out rest)) return Group(YesButton, Split(rest, '<', '>'), 1);
            if (Has("(YESORNOBUTTON)", out rest)) return Group(YesOrNoButton, Split(rest, '<', '>'), 2);
            foreach (var (tag, type) in Lists)
                if (Has(tag, out rest)) return new(type) { paramScripts = Split(rest, ',') };
            return null;

            bool Has(string tag, out string rest)
            {
                int at = token.IndexOf(tag, StringComparison.Ordinal);
                rest = at < 0 ? "" : token.Remove(at, tag.Length);
                return at >= 0;
            }

            DescriptionObject Group(ObjectType type, string[] pieces, int least)
            {
                string[] buttons = pieces.Length < least ? []
                    : [.. pieces.Select(static button => button.Trim()).Where(static button => button is not ("," or ""))];
                return new(type) { paramScripts = buttons.Length > 0 ? buttons : pending ?? [] };
            }
        }

        /// <summary>Reads a tag that affects the following parts or the whole window. Returns false if the token isn't such a tag.</summary>
        private bool ReadCode(string token, HashSet<string> opened, HashSet<string> closed, ref Color color, ref string link, ref string[] pending)
        {
            if (token.Contains("(STYLE)")) SetDiscriptionStyle(Split(token.Replace("(STYLE)", ""), ','));
            else if (token.Contains("(LABEL)")) pending = Split(token.Replace("(LABEL)", ""), ',');
            else if (Array.Find(Codes, code => token == $"({code.ToUpperInvariant()})") is { } begun) opened.Add(begun);
            else if (token.Contains("(COLOR)"))
            {
                opened.Add("color");
                color = ToColor(token.Replace("(COLOR)", "").Trim());
            }
            else if (token.Contains("(LINK)"))
            {
                opened.Add("link");
                link = token.Replace("(LINK)", "");
            }
            else if (Array.Find(Codes, code => token == $"(/{code.ToUpperInvariant()})") is { } ended) closed.Add(ended);
            else if (token.Contains("(/COLOR)")) closed.Add("color");
            else if (token.Contains("(/LINK)")) closed.Add("link");
            else return false;
            return true;
        }

        private static string CodesOf(HashSet<string> opened, HashSet<string> closed, Color color, string link) => string.Concat(
            string.Concat(Codes.Where(closed.Contains).Select(static code => $"[/{code}]")), closed.Contains("color") ? "[-]" : "",
            closed.Contains("link") ? "[/u][/url]" : "",
            string.Concat(Codes.Where(opened.Contains).Select(static code => $"[{code}]"))) +
            (opened.Contains("color") ? $"[{ToByte(color.r):X2}{ToByte(color.g):X2}{ToByte(color.b):X2}]" : "")
            + (opened.Contains("link") ? $"[url={link}][u]" : "");

        /// <summary>Returns the properties by their keys. Properties without a key are stored by their index.</summary>
        protected static OrderedDictionary<string, string> GetTagProperty(IEnumerable<string> pieces)
        {
            var properties = new OrderedDictionary<string, string>();
            foreach (var (place, piece) in pieces.Index())
            {
                int at = piece.IndexOf('=');
                properties[at < 0 ? $"{place}" : piece[..at]] = piece[(at + 1)..];
            }
            return properties;
        }

        protected virtual void SetDiscriptionStyle(string[] pieces) => descriptionStyle = new(GetTagProperty(pieces));

        protected static Color ToColor(string text) => Color.TryParse(text, out var color) || Color.TryFind(text, out color) ? color : default;

        private static int ToByte(float part) => (int)MathF.Round(part * 255);

        private static string[] Split(string text, params char[] at) => text.Split(at, StringSplitOptions.RemoveEmptyEntries);
    }
}
