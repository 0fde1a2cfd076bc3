using System.Collections;
using System.Globalization;
using static CommonButtonSetting;

/// <summary>Creates the parts of explanations, such as texts, pictures, icons and buttons, and places them below each other.</summary>
public partial class TutorialPageManager
{
    public abstract partial class PageDescriptionBase
    {
        private const int Gap = 10, PlacedFont = 22, PlacedSpacing = 10;

        /// <summary>Whether the text contains a button that closes the window.</summary>
        protected bool isExistCloseButton { get; private set; }

        private UIScrollView rootParent => dataDescription.rootParent;

        /// <summary>Texts from the server are preferred to those in the tables.</summary>
        protected static string Say(string key) => ed.GetDescriptionDataText(key) is { Length: > 0 } told ? told : ed.GetLanguageData(key);

        private IEnumerable<string> GetDescriptionTextureFileNames() =>
            descriptionObjectList.Where(static piece => piece.objectType == ObjectType.Texture).Select(static piece => piece.fileName).Distinct();

        protected IEnumerator LoadPictures(Dictionary<string, Texture> pictures)
        {
            foreach (string name in GetDescriptionTextureFileNames()) yield return ABRManager.instance.LoadPictureOfText(name, pictures);
        }

        private int width => (int)rootParent.panel.clipArea.width;

        /// <summary>Shows the text and returns its height. The width of the window must be set before.</summary>
        protected float SetDescriptionBody(Dictionary<string, Texture> pictures)
        {
            InitDescriptionObject();
            closeLink = DescriptionStyleValue("Close");
            foreach (var piece in descriptionObjectList) piece.widget = CreateDescriptionObject(piece, pictures);
            return ResizeDescriptionObject();
        }

        private void InitDescriptionObject()
        {
            LeaveExtensions();
            dataDescription.DestoryChildObjects();
            isExistCloseButton = false;
        }

        /// <summary>Places the parts below each other, and returns their total height.</summary>
        private float ResizeDescriptionObject()
        {
            float y = 0;
            UIWidget baseObject = null;
            foreach (var piece in descriptionObjectList)
            {
                var made = piece.widget;
                if (made == null) continue;
                if (baseObject != null && piece.paramScripts.Length > 0 && piece.objectType is ObjectType.Label or ObjectType.Texture)
                {
                    PlaceOn(baseObject, made, piece.paramScripts);
                    continue;
                }
                if (baseObject == null && displayKind == DisplayKind.Achievement && piece.objectType == ObjectType.Texture) baseObject = made;
                made.transform.localPosition = new(0, y - made.height / 2f);
                y -= piece.objectType switch
                {
                    ObjectType.Label or ObjectType.Texture or ObjectType.Space or ObjectType.Text => made.height,
                    // They are followed by a space that already includes their height, except for half an icon.
                    ObjectType.TicketIcons or ObjectType.LimitedGemIcons => ed.playerParamInfo.limitedDialogParam.iconSize / 2f,
                    _ => made.height + Gap,
                };
            }
            return -y;
        }

        /// <summary>
        /// The first picture of a task can have texts and pictures on top of it. Texts have a distance from its corner, and pictures are aligned to its edges.
        /// </summary>
        private void PlaceOn(UIWidget baseObject, UIWidget piece, string[] place)
        {
            var collider = piece.Get<BoxCollider>();
            if (collider != null) collider.enabled = false; // the picture below receives the touches
            if (piece is UILabel words)
            {
                SetLabelWidget(baseObject, words, place);
                return;
            }
            float x = baseObject.transform.localPosition.x, side = (baseObject.width - piece.width) / 2f;
            if (Has(0, "left")) x -= side;
            if (Has(0, "right")) x += side;
            float down = Has(1, "center") ? (baseObject.height - piece.height) / 2f : Has(1, "down") ? baseObject.height - piece.height : 0;
            piece.transform.localPosition = new(x, TopOf(baseObject) - down - piece.height / 2f);

            bool Has(int at, string word) => place.ElementAtOrDefault(at)?.Contains(word, StringComparison.OrdinalIgnoreCase) == true;
        }

        private void SetLabelWidget(UIWidget baseObject, UILabel words, string[] place)
        {
            words.width = place.Length > 2 && int.TryParse(place[2], out int own) ? own : baseObject.width;
            (words.fontSize, words.spacingY) = (PlacedFont, PlacedSpacing);
            try { words.text = words.text.Fill(placedNumber); }
            catch (FormatException) { words.text = ""; }
            words.transform.localPosition = new(baseObject.transform.localPosition.x + (words.width - baseObject.width) / 2f + Number(0),
                TopOf(baseObject) - Number(1) - words.height / 2f);

            float Number(int at) => float.TryParse(place.ElementAtOrDefault(at), CultureInfo.InvariantCulture, out float number) ? number : 0;
        }

        private static float TopOf(UIWidget widget) => widget.transform.localPosition.y + widget.height / 2f;

        /// <summary>Replaces {0} in texts that are placed on a picture.</summary>
        protected virtual int placedNumber => 0;

        private UIWidget CreateDescriptionObject(DescriptionObject piece, Dictionary<string, Texture> pictures)
        {
            string At(int place) => piece.paramScripts.ElementAtOrDefault(place) ?? "";
            uint Number(int place) => uint.TryParse(At(place), out uint number) ? number : 0;
            switch (piece.objectType)
            {
                case ObjectType.Label:
                    return MakeLabel(piece.labelString, DescriptionStyleValue("FontSize"), DescriptionStyleValue("Alignment"), ""); // links are in the text
                case ObjectType.Text or ObjectType.SPRule:
                    var text = MakeLabel(piece.objectType == ObjectType.Text ? string.Join(',', piece.paramScripts.Skip(3)) : ed.GetLinkSpecialRuleString(), At(1), At(2), piece.linkScripts);
                    if (At(0) != "") text.color = ToColor(At(0));
                    return text;
                case ObjectType.HeaderLabel: return MakeLabel($"[b]{At(0)}[/b]", "28", "Center", "");
                case ObjectType.Texture when pictures.TryGetValue(piece.fileName, out var picture):
                    var shown = Empty<UITexture>(Math.Min(width, picture.width), picture.height * Math.Min(width, picture.width) / picture.width);
                    (shown.mainTexture, shown.color) = (picture, piece.objectColor);
                    if (piece.linkScripts != "")
                    {
                        shown.sceneObject.Add<BoxCollider>().size = new(shown.width, shown.height);
                        shown.sceneObject.Add<UIDragScroll>();
                        shown.sceneObject.Add<DescriptionClickURL>().SetUrlText(piece.linkScripts, false);
                    }
                    return shown;
                case ObjectType.Texture when displayKind == DisplayKind.ExceedLimit: return MakeSource(piece.fileName);
                case ObjectType.External when piece.fileName == PhantomItem: return CreatePhantomInfo(piece.paramScripts);
                case ObjectType.External: return MakeExtension(piece);
                case ObjectType.Space: return Empty<UIWidget>(width, (int)Number(0));
                case ObjectType.Button: return MakeButton(rootParent.transform, piece.labelString, At(0), piece.linkScripts, 318, false).GetAbove<UIWidget>();
                case ObjectType.MultiButtons: return MakeButtons(piece.paramScripts, false);
                case ObjectType.YesButton or ObjectType.YesOrNoButton:
                    isExistCloseButton |= piece.objectType == ObjectType.YesButton;
                    MakeButtons(piece.paramScripts, true);
                    return null;
                case ObjectType.NextEvolveIcon when ed.GetUnit(Number(0), GameConfig.BattleMode.Normal).evoId is not 0 and var next:
                    var forms = templates.descriptionNextEvolveIconPrefab.Copy(rootParent.transform);
                    forms.Get<DescriptionNextEvolveIcon>().SetNextEvolveIcon(Number(0), (uint)next);
                    return forms.Get<UIWidget>();
                case ObjectType.CharaIcon or ObjectType.NextEvolveIcon when Number(0) != 0:
                    return MakeRow([Number(0)], templates.descriptionCharaIconPrefab, 170, static (icon, id) => icon.Get<UnitIconBase>().EditUnitData(id));
                case ObjectType.EvolveMaterialIcon when Number(0) != 0: return MakeMaterial(Number(0));
                case ObjectType.ItemIcon when piece.paramScripts.Length > 2 && piece.paramScripts.Take(3).All(static number => uint.TryParse(number, out _)):
                    return MakeRow([0u], templates.descriptionItemIconPrefab, 130, (icon, _) =>
                        icon.Get<PresentIconBase>().EditItemData((GameConfig.PresentItemType)Number(0), Number(1), Number(2), 0));
                case ObjectType.TicketIcons or ObjectType.LimitedGemIcons:
                    var kind = piece.objectType == ObjectType.TicketIcons ? GameConfig.PresentItemType.GashaTicket : GameConfig.PresentItemType.Gem_Limited;
                    var ids = piece.paramScripts.Distinct().Where(static id => uint.TryParse(id, out _)).Select(uint.Parse).ToList();
                    return MakeRow(ids, templates.descriptionItemIconPrefab, 130, (icon, id) => icon.Get<PresentIconBase>().EditItemData(kind, id, 0, 0),
                        ids.Count < 5 ? 130 : 110);
                default:
                    Log.WarnOnce($"an explanation can't show its {piece.objectType} {piece.fileName}{string.Join(',', piece.paramScripts)}");
                    return null;
            }
        }

        private T Empty<T>(int width, int height) where T : UIWidget, new()
        {
            var place = new SceneObject("piece") { layer = rootParent.sceneObject.layer };
            place.transform.parent = rootParent.transform;
            place.transform.localScale = Vector3.one;
            var widget = place.Add<T>();
            widget.SetSize(width, height);
            return widget;
        }

        private UILabel MakeLabel(string text, string fontSize, string alignment, string link)
        {
            var label = templates.descriptionLabelPrefab.Copy(rootParent.transform).Get<UILabel>();
            if (int.TryParse(fontSize, out int size)) label.fontSize = size;
            if (Enum.TryParse<TextAlignment>(alignment, out var side)) label.alignment = side;
            label.width = width;
            (label.languageID, label.text) = ("", text);
            label.Get<DescriptionClickURL>().SetUrlText(link, false);
            return label;
        }

        /// <summary>Places up to five icons in a row. They are only shrunk if they need more room.</summary>
        private UIWidget MakeRow(List<uint> ids, SceneObject template, int size, Action<SceneObject, uint> fill, int mostSize = int.MaxValue)
        {
            const int most = 5;
            int lines = (ids.Count + most - 1) / most, cell = Math.Min(Math.Min(size, mostSize), width / Math.Clamp(ids.Count, 1, most));
            var row = Empty<UIWidget>(width, lines * cell);
            foreach (var (place, id) in ids.Index())
            {
                var icon = template.Copy(row.transform);
                int inLine = Math.Min(most, ids.Count - place / most * most);
                icon.transform.localScale = Vector3.one * ((float)cell / size);
                icon.transform.localPosition = new((place % most - (inLine - 1) / 2f) * cell, ((lines - 1) / 2f - place / most) * cell);
                fill(icon, id);
            }
            return row;
        }

        /// <summary>Each button is defined by its caption, its colour and its link.</summary>
        private UIWidget MakeButtons(string[] definitions, bool isAnswer)
        {
            var row = Empty<UIWidget>(width, 90);
            if (isAnswer)
            {
                row.transform.parent = dataDescription.closeBtnParent;
                row.transform.localPosition = Vector3.zero;
            }
            int size = width / Math.Max(2, definitions.Length) - 20;
            foreach (var (place, definition) in definitions.Index())
            {
                var pieces = definition.Split(',', StringSplitOptions.RemoveEmptyEntries);
                var properties = GetTagProperty(pieces.Skip(1));
                properties.Remove("Link", out string link);
                var button = MakeButton(row.transform, pieces.FirstOrDefault() ?? "", properties.Values.LastOrDefault() ?? "", link ?? "", size, isAnswer);
                button.transform.localPosition = new((place - (definitions.Length - 1) / 2f) * (size + 20), 0);
            }
            return row;
        }

        /// <summary>A link to the current page also closes the window.</summary>
        private bool IsCloseButton(string link) => link.Contains("close") || link.Contains("scene=") && previousScene is { } here &&
            here.Equals(TransitParam.GetSceneJumpParam(link));

        private CommonButton MakeButton(Transform parent, string caption, string color, string link, int size, bool isAnswer)
        {
            var button = templates.descriptionButtonPrefab.Copy(parent).Get<CommonButton>();
            button.Init(parent);
            button.setting.SetLabelText(caption);
            button.setting.ResetSize(size, 90);
            if (color is "orange" or "yellow" or "green" or "blueGray") button.setting.SetButtonType(Enum.Parse<ButtonType>(color), false);
            button.callback = () => manager.UrlWorks(link, isAnswer);
            isExistCloseButton |= IsCloseButton(link);
            return button;
        }
    }
}
