using static GameConfig;

/// <summary>Shows where a material can be found: a text, with the banners of stages and the units in between.</summary>
public partial class TutorialPageManager
{
    public abstract partial class PageDescriptionBase
    {
        private const string ObjectMark = "$(OBJECT)";

        /// <summary>Objects are written as $(OBJECT)5001$ or $(OBJECT)unit_12$.</summary>
        public static List<DescriptionObject> ReadObjectList(string text)
        {
            var pieces = new List<DescriptionObject>();
            foreach (var (place, part) in text.Split(ObjectMark).Index())
            {
                var words = part.Split('$', StringSplitOptions.RemoveEmptyEntries);
                bool isObject = place > 0 && words.Length > 0;
                if (isObject) pieces.Add(new(ObjectType.Texture) { fileName = words[0] });
                foreach (string said in words.Skip(isObject ? 1 : 0).Select(static said => said.Trim('\r', '\n')).Where(static said => said != ""))
                    pieces.Add(new(ObjectType.Label) { labelString = $"[000000]{said}[-]" });
            }
            return pieces;
        }

        /// <summary>The name is the id of a stage, or the kind and id of a unit, such as unit_12.</summary>
        private UIWidget MakeSource(string name)
        {
            if (int.TryParse(name, out int stage)) return MakeStageBanner(stage);
            return uint.TryParse(name.Split('_').ElementAtOrDefault(1), out uint unit) ? MakeMaterial(unit) : null;
        }

        private UIWidget MakeStageBanner(int id)
        {
            if (ed.GetStageData(id) is not { } stage) return null;
            var banner = Empty<UITexture>(512, 130);
            banner.sceneObject.Add<StageBannerLoader>().LoadStageTexture((StageCategory)stage.category, stage.id, stage.imageId);
            banner.color = ed.IsOpenStage((uint)stage.id) ? Color.white : Color.grey;
            return banner;
        }

        /// <summary>Shows a unit with its name and its stars.</summary>
        private UIWidget MakeMaterial(uint id)
        {
            const int cell = 120;
            if (ed.GetUnit(id, BattleMode.Normal) is not { id: not 0 } unit) return null;
            var row = MakeRow([id], templates.descriptionCharaIconPrefab, 170, static (icon, shown) => icon.Get<UnitIconBase>().EditUnitData(shown), cell);
            row.transform.GetChild(0).localPosition = new((cell - width) / 2f, 0);
            var name = MakeLabel($"[000000]{ed.GetFullName(unit.id)} ★{unit.rare:#,0}", "", "Left", "");
            name.width = width - cell - Gap;
            name.transform.parent = row.transform;
            name.transform.localPosition = new((cell + Gap) / 2f, 0);
            return row;
        }
    }
}
