using static GameConfig;

/// <summary>Shows a phantom in an explanation, with its rank, its units and their strength.</summary>
public partial class TutorialPageManager
{
    public abstract partial class PageDescriptionBase
    {
        private const string PhantomItem = "DescriptionPhantomInfoItem";
        private const int PhantomEdge = 40, PhantomSize = 116;

        /// <param name="parameters">The phantom's id, and whether the window can be scrolled by dragging the phantom. The second value isn't used, because
        /// dragging always works.</param>
        private UIWidget CreatePhantomInfo(string[] parameters)
        {
            if (parameters.Length != 2) return Refuse("Description Scripts Length Error");
            if (!uint.TryParse(parameters[0], out uint id)) return Refuse("Unit Num null");
            if (ed.GetPvPPhantomData(id) is not { } phantom) return Refuse("Phantom null");
            var strengths = phantom.eStatus_id.Select(static id => ed.GetUnit(id, BattleMode.Normal)).ToArray();
            string rank = PhantomRankNameAddColorDictionary.GetValueOrDefault(phantom.phantomRank, "");
            var parts = new List<UIWidget>
            {
                MakeLabel($"[FFFFFF]{ed.GetLanguageData("common_name_880", rank)}", "30", "Center", ""),
                MakeRow([.. phantom.chara_id.Where(static id => id != 0)], templates.descriptionCharaIconPrefab, 170,
                    (icon, unit) => ShowPhantom(icon.Get<UnitIconBase>(), unit, strengths[Array.IndexOf(phantom.chara_id, unit)]), PhantomSize),
                MakeLabel($"[FFFFFF]{ed.GetLanguageData("system_1237")}", "22", "Center", ""),
            };
            if (strengths[0].abilityID.FirstOrDefault() is not 0 and var ability)
                parts.Add(MakeLabel($"[FFFFFF]{ed.GetAbilitySkillInfoText(ability)}", "22", "Center", ""));
            var whole = templates.phantomGround.Copy(rootParent.transform);
            whole.spriteName = PhantomInfoDialogBGDictionary.GetValueOrDefault(phantom.phantomRank, whole.spriteName);
            whole.SetSize(width, parts.Sum(static part => part.height + Gap) - Gap + 2 * PhantomEdge);
            float y = whole.height / 2f - PhantomEdge;
            foreach (var part in parts)
            {
                part.transform.parent = whole.transform;
                part.transform.localPosition = new(0, y - part.height / 2f);
                y -= part.height + Gap;
            }
            return whole;
        }

        private static UIWidget Refuse(string reason)
        {
            Log.Warning($"[CreatePhantomInfo] {reason}");
            return null;
        }

        /// <summary>Shows the attribute of the unit whose strength is used.</summary>
        private static void ShowPhantom(UnitIconBase icon, uint unit, Unit strength)
        {
            icon.EditUnitData(unit);
            icon.statusBgSprite.sceneObject.SetActive(false);
            if (strength.attr > 0) icon.iconTypeSprite1.spriteName = mainAttrIconLargeNameList[strength.attr];
        }
    }
}
