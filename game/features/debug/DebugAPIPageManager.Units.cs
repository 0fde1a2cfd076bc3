using Net;
using static TransitMode;

/// <summary>Adds, changes and sells the player's units, and fills the album.</summary>
public partial class DebugAPIPageManager
{
    /// <summary>The highest number of entries in a request, and of units that are sold at once.</summary>
    private const int MostInRequest = 255, MostSold = 20;

    private const uint MostUnits = 99, MostMaterials = 9999;

    public DataPageAddCharaParam dataPageAddCharaParam;

    /// <summary>The units that can be browsed: one of each kind, or all units of the player.</summary>
    private List<CharaData> choice = [];
    private int chosen;
    private uint addCharaCount = 1;
    /// <summary>The last selection on each page: the id of a kind, or the number of a player's unit.</summary>
    private readonly Dictionary<TransitMode, ulong> left = [];
    private bool isLeagueStatus;

    // ---- filters for the kinds ----------------------------------------------------------------------------------

    private readonly HashSet<int> hiddenRarities = [], hiddenAttributes = [];
    private bool onlyMaterials, onlyTokkou, withoutDebugUnits;
    private string nameFilter = "";

    private IEnumerable<DebugRow> FilterRows()
    {
        yield return new DebugField("名前入力", () => nameFilter, text => Filter(() => nameFilter = text), filter: InputFilter.None) { isWhole = true };
        yield return new($"ヒット数：{choice.Count}");
        yield return new(onlyMaterials ? "素材のみ表示" : "素材以外表示", () => Filter(() => onlyMaterials = !onlyMaterials));
        yield return Switch("特攻キャラのみ", () => onlyTokkou, () => onlyTokkou = !onlyTokkou);
        yield return new(withoutDebugUnits ? "デバッグキャラ除く" : "デバッグキャラ含む", () => Filter(() => withoutDebugUnits = !withoutDebugUnits));
        for (int i = 1; i <= 6; i++) yield return Mask(hiddenRarities.Contains(i) ? $"- {i}" : $"★{i}", hiddenRarities, i);
        for (int i = 1; i <= 5; i++) yield return Mask($"属性{i}", hiddenAttributes, i);
        yield return new("全属性を表示", () => Filter(hiddenAttributes.Clear));

        DebugRow Mask(string text, HashSet<int> hidden, int value) => Switch(text, () => !hidden.Contains(value), () =>
        {
            if (!hidden.Remove(value)) hidden.Add(value);
        });

        DebugRow Switch(string text, Func<bool> isOn, Action change) => new(text, () => Filter(change), () => isOn() ? "✓" : "");

        void Filter(Action change)
        {
            change();
            ChooseKind(choice.ElementAtOrDefault(chosen)?.chara_id ?? 0);
            ShowUnitRows();
        }
    }

    private bool CheckFilter(Unit unit, HashSet<uint> tokkou) => unit.IsBattleUnit() != onlyMaterials && !hiddenRarities.Contains(unit.rare)
        && !hiddenAttributes.Contains(unit.attr) &&
        !(withoutDebugUnits && ed.IsDebugChara(unit.id)) && (tokkou == null || tokkou.Contains(unit.id)) &&
        (nameFilter == "" || new[] { unit.langId, unit.langId2 }
            .Any(name => ed.GetLanguageData(name).Contains(nameFilter, StringComparison.OrdinalIgnoreCase)));

    /// <summary>Keeps the selected kind if it passes the filters.</summary>
    private void ChooseKind(uint kept)
    {
        var tokkou = onlyTokkou ? ed.GetTokkouStageInChara().Select(static entry => entry.unit.id).ToHashSet() : null;
        bool isLimit = transitMode == Debug_AddExLimitChara;
        choice = [.. ed.gameUnits.Values.Where(unit => unit.enabled && (isLimit ? unit.IsExLimitEnabled() : CheckFilter(unit, tokkou)))
            .Select(static unit => new CharaData(unit.id))];
        (chosen, addCharaCount) = (Math.Max(0, choice.FindIndex(unit => unit.chara_id == kept)), 1);
        ShowUnit();
    }

    // ---- card ---------------------------------------------------------------------------------------------------

    public void OnClickCharaSelectLeft() => StepUnit(-1);
    public void OnClickCharaSelectRight() => StepUnit(1);

    private void StepUnit(int step)
    {
        if (choice.Count == 0) return;
        Play(SE_Type.SE_SELECT);
        Choose((chosen + step + choice.Count) % choice.Count);
    }

    private void Choose(int place)
    {
        if (place < 0 || place >= choice.Count) return;
        (chosen, addCharaCount) = (place, 1);
        ShowUnitRows();
    }

    /// <summary>The rows depend on the current unit and its limits.</summary>
    private void ShowUnitRows() => unitList.Show([.. menus[transitMode]()], false);

    private Unit ChosenMaster => ed.GetUnit(choice[chosen].chara_id, isLeagueStatus ? GameConfig.BattleMode.League : GameConfig.BattleMode.Normal);

    private void ShowUnit()
    {
        dataPageAddCharaParam.sceneObject.SetActive(choice.Count > 0);
        if (choice.Count == 0) return;
        left[transitMode] = transitMode == Debug_ModChara ? choice[chosen].chara_no : choice[chosen].chara_id;
        string note = transitMode == Debug_ModChara ? ""
            : $"所持数：{ed.userCharas.Values.Count(unit => unit.chara_id == choice[chosen].chara_id)}" + (ChosenMaster.albumId == 0 ? "  図鑑なし" : "");
        dataPageAddCharaParam.Show(ChosenMaster, choice[chosen], $"{chosen + 1}/{choice.Count}  {note}");
    }

    private DebugRow StatusRow() => new(DataPageAddCharaParam.NameOf(isLeagueStatus), OnClickStatusChangeButton);

    private void OnClickStatusChangeButton()
    {
        isLeagueStatus = !isLeagueStatus;
        ShowUnitRows();
    }

    // ---- adding -------------------------------------------------------------------------------------------------

    private IEnumerable<DebugRow> UnitRows() =>
    [
        .. Menu(ed.playerParamInfo.getdebugCharaDataList, OnClickAddChara, OnClickAddExLimitChara, OnClickAddCharaAll, OnClickAddCharaAllOnMaxValue,
            OnClickAddCharaTokkou, OnClickSellCharaList, static () => sm.Go(Debug_ModChara), static () => sm.Go(Debug_ModBook)),
        new("素材【一括追加】", OnClickAddMaterialAll), To(Debug_CheckConnectSkill),
    ];

    private void OnClickAddChara() => OpenAdding(Debug_AddChara);

    private void OnClickAddExLimitChara() => OpenAdding(Debug_AddExLimitChara);

    private void OnClickAddCharaAll() => OpenCommonDialog("全キャラ一括で追加します\nよろしいですか？", () => AddCharaAll(isMax: false));

    private void OnClickAddCharaAllOnMaxValue() => OpenCommonDialog("全キャラ最大値で一括追加します\nよろしいですか？", () => AddCharaAll(isMax: true));

    private void OnClickAddCharaTokkou() => OpenCommonDialog("特攻キャラを一括で追加します\nよろしいですか？",
        () => ExecuteAddCharacter(ed.GetTokkouStageInChara().Select(static entry => entry.unit), true));

    private void OnClickSellCharaList() =>
        OpenCommonDialog("チーム編成していない、お気に入り登録していない\n全キャラクターを解任します\nよろしいですか？", CallSaleAPI);

    private void OnClickAddMaterialAll() => OpenCommonDialog("素材を一括で追加します\nよろしいですか？\n※デバッグキャラを除く", ExecuteAddMaterialAll);

    private void OpenAdding(TransitMode page)
    {
        isForPresentBox = false;
        sm.Go(page);
    }

    private IEnumerable<DebugRow> AddCharaRows()
    {
        ShowUnit();
        yield return new DebugField("ID", () => $"{choice.ElementAtOrDefault(chosen)?.chara_id}",
            text => Choose(choice.FindIndex(unit => $"{unit.chara_id}" == text))) { isWhole = true };
        if (choice.Count > 0)
        {
            var (unit, master) = (choice[chosen], ChosenMaster);
            uint most = master.IsBattleUnit() ? MostUnits : MostMaterials;
            yield return new DebugField($"追加数 (最大 {most})", () => $"{addCharaCount}",
                text => addCharaCount = Math.Clamp(uint.TryParse(text, out uint count) ? count : most, 1, most));
            yield return new("追加", OnClickAddCharaStart);
            if (master.IsBattleUnit())
            {
                foreach (var value in GrownValues.Concat(BuiltValues)) yield return Field(value, master, unit);
                yield return new("一括最大", () => Fill(GrownValues, master, unit, true));
                yield return new("一括最小", () => Fill(GrownValues, master, unit, false));
                yield return Recipe("覚醒", master.GetRecipe(), "覚醒できません", "覚醒素材追加に失敗しました");
                yield return Recipe("グリマックス覚醒", master.GetRecipe2(), "グリマックス覚醒できません", "グリマックス覚醒素材追加に失敗しました");
                yield return Recipe("原点回帰", master.GetRecipe3(), "原点回帰できません", "原点回帰素材追加に失敗しました");
                yield return Recipe("限界突破", Enumerable.Range(0, master.exLimitMax)
                    .SelectMany(count => master.GetExLimitRecipe(new CharaData(master.id) { exlimit_count = (ushort)count })),
                    "このキャラクターは限界突破できません", "限界突破素材に失敗しました");
                yield return StatusRow();
            }
            foreach (var row in SkillRows(master)) yield return row;
        }
        if (transitMode == Debug_AddExLimitChara) yield break;
        foreach (var row in FilterRows()) yield return row;
    }

    private void OnClickAddCharaStart()
    {
        var unit = choice[chosen];
        const string done = "キャラクターを追加しました", failed = "キャラクター追加に失敗しました";
        if (isForPresentBox) ExecAddBox([new EventInfoData(unit) { type = (uint)GameConfig.PresentItemType.Charactor, num = addCharaCount, luck = Math.Max(1, unit.luck) }], Debug_AddChara);
        else if (ChosenMaster.IsBattleUnit())
            Give([new EventInfoData(unit) { type = (uint)GameConfig.PresentItemType.Charactor, num = addCharaCount, luck = Math.Max(1, unit.luck) }],
                Report(done, failed, transitMode));
        else Give([new CharaMaterialData(unit.chara_id, addCharaCount)], Report(done, failed, transitMode));
    }

    /// <summary>Adds the materials for a step in the unit's growth. A material that is needed twice is added twice.</summary>
    private DebugRow Recipe(string name, IEnumerable<uint> ids, string never, string failed) => new($"{name}素材を追加", () =>
    {
        CharaMaterialData[] materials = [.. ids.Where(static id => id != 0).CountBy(static id => id)
            .Select(static entry => new CharaMaterialData(entry.Key, (uint)entry.Value))];
        if (materials.Length == 0) OpenConfirmDialog(never);
        else Give(materials, Report($"{name}素材を追加しました", failed, transitMode));
    });

    private void AddCharaAll(bool isMax) => ExecuteAddCharacter(ed.gameUnits.Values, isMax);

    private void ExecuteAddCharacter(IEnumerable<Unit> units, bool isMax)
    {
        var given = new List<EventInfoData>();
        foreach (var master in units.Where(static unit => unit.enabled && unit.CanBattle && !ed.IsDebugChara(unit.id)))
        {
            var unit = new CharaData(master.id) { exlimit_count = isMax ? master.exLimitMax : (ushort)0 };
            foreach (var value in isMax ? GrownValues : []) value.set(unit, value.most(master, unit));
            given.Add(new EventInfoData(unit) { type = (uint)GameConfig.PresentItemType.Charactor, num = 1, luck = Math.Max(1, unit.luck) });
        }
        if (given.Count == 0) OpenConfirmDialog(NothingToGive);
        else Give(given, Report("キャラクターを一括で追加しました", "キャラクター一括追加に失敗しました", Debug_CharaAPI));
    }

    private void ExecuteAddMaterialAll()
    {
        var materials = ed.gameUnits.Values.Where(static unit => unit.enabled && !unit.CanBattle && !ed.IsDebugChara(unit.id))
            .ToLookup(static unit => unit.albumId != 0, static unit => unit.id);
        string left = materials[false].Any() ? "\n以下IDは図鑑ID未登録のため除外" : "";
        foreach (uint[] four in materials[false].Chunk(4)) left += "\n" + string.Concat(four.Select(static id => $"{id},  "));
        Give(materials[true].Select(static id => new CharaMaterialData(id, 1)), Report($"素材を一括で追加しました{left}", "一括追加に失敗しました", Debug_CharaAPI));
    }

    /// <summary>Sends as many requests as needed. Everything that the player hasn't had before is marked as new.</summary>
    private void Give(IEnumerable<EventInfoData> units, Action<CommonData> report)
    {
        var had = ed.userCharas.Keys.ToHashSet();
        StartRoutine(Fill([.. units.Chunk(MostInRequest).Select(static part => (Action<Action<CommonData>>)(answered =>
        {
            for (int i = 0; i < part.Length; i++) part[i].seq = (uint)i + 1;
            nm.AddChara(new(part.Select(static unit => KeyValuePair.Create($"{unit.seq}", unit))), answered);
        }))], answer =>
        {
            foreach (var (key, unit) in ed.userCharas)
                if (!had.Contains(key)) ed.userInfo.AddNewChara(unit);
            report(answer);
        }));
    }

    private void Give(IEnumerable<CharaMaterialData> materials, Action<CommonData> report)
    {
        var had = ed.userMaterialCharas.Keys.ToHashSet();
        StartRoutine(Fill([.. materials.Chunk(MostInRequest).Select(static part => (Action<Action<CommonData>>)(answered =>
            nm.ModCharaMaterial(new(part.Select(static material => KeyValuePair.Create($"{material.chara_id}", material))), true, answered)))], answer =>
        {
            foreach (var (key, material) in ed.userMaterialCharas)
                if (!had.Contains(key)) ed.userInfo.AddNewCharaMaterial(material);
            report(answer);
        }));
    }

    // ---- changing and selling -----------------------------------------------------------------------------------

    /// <summary>Copies the player's units, so that the player's record doesn't change before the server has agreed.</summary>
    private void ReadUnits()
    {
        choice = [.. ed.userCharas.Values.Select(static unit => unit.Clone())];
        chosen = Math.Max(0, choice.FindIndex(unit => unit.chara_no == left.GetValueOrDefault(Debug_ModChara)));
    }

    private IEnumerable<DebugRow> ModCharaRows()
    {
        ShowUnit();
        if (choice.Count == 0) yield break;
        var (edited, master) = (choice[chosen], ChosenMaster);
        yield return new DebugField("番号", () => $"{chosen + 1}", text => Choose(int.TryParse(text, out int number) ? number - 1 : -1)) { isWhole = true };
        yield return new("更新", OnClickModCharaStart);
        foreach (var value in GrownValues) yield return Field(value, master, edited);
        yield return new("一括最大", () => Fill(GrownValues, master, edited, true));
        yield return StatusRow();
        yield return Skill("忍術", master.skillId, master.chakuraMax);
        yield return Skill("奥義", master.sSkillId, 2 * master.chakuraMax);
        foreach (var row in SkillRows(master)) yield return row;
    }

    private void OnClickModCharaStart()
    {
        var edited = choice[chosen];
        nm.ModChara(new() { [$"{edited.chara_no}"] = edited }, Report("キャラクターを更新しました", "キャラクター更新に失敗しました", Debug_ModChara));
    }

    private static DebugRow Skill(string name, uint id, int cost) => id == 0 ? new($"{name}( )：")
        : new($"{name}({cost})：", () => Read(name, [ed.GetSkillInfoText(id)]));

    /// <summary>Sells all units that aren't in a team, favourites or the helper, a few at a time.</summary>
    private void CallSaleAPI()
    {
        ed.unitListCategory = ExternalData.UnitListCategory.Chara;
        List<ulong> sold = [.. ed.userCharas.Values.Where(static unit => unit.favorite_flag == 0
            && unit.chara_no != ed.helperCharaNo && !ed.IsExsistAllTeamMember(unit.chara_no)).Select(static unit => unit.chara_no).Take(MostSold)];
        if (sold.Count == 0) OpenConfirmDialog("全キャラクターを解任しました");
        else nm.Sale([.. sold], new(), ed.GetSellCoin(sold), answer =>
        {
            if (IsDone(answer)) CallSaleAPI();
            else OpenConfirmDialog("解任に失敗しました", static () => sm.Go(Debug_PlayerAPI));
        });
    }

    // ---- album --------------------------------------------------------------------------------------------------

    private IEnumerable<DebugRow> BookRows()
    {
        var marked = new HashSet<uint>();
        yield return new("更新", () => OnClickModBookOk(marked));
        yield return new("全て登録", OnClickCharaSelectAll);
        foreach (uint[] five in ed.albumUnits.Values.Where(static unit => unit.enabled).Select(static unit => unit.id).Chunk(5))
            yield return new DebugPortraits(five, id => ed.IsAlbumChara(id) || marked.Contains(id), id =>
            {
                if (!ed.IsAlbumChara(id) && !marked.Remove(id)) marked.Add(id);
            });
    }

    private void OnClickCharaSelectAll() =>
        OpenCommonDialog("図鑑を一括更新されますか？", () => OnClickModBookOk(ed.albumUnits.Values.Select(static unit => unit.id)));

    private void OnClickModBookOk(IEnumerable<uint> ids)
    {
        var book = new OrderedDictionary<string, CharaBookData>(ids.Select(static id => KeyValuePair.Create($"{id}", new CharaBookData(id, 1))));
        if (book.Count > 0) nm.ModCharaBook(book, Report("キャラクター図鑑を更新しました", "キャラクター図鑑更新に失敗しました", Debug_CharaAPI));
    }
}
