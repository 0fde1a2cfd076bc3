using static GameConfig;
using static Tests.Data.TableRoad;

namespace Tests.Contents;

/// <summary>Tests the packed units of the game as the client loads them.</summary>
public sealed class UnitTableTests : WorldTest
{
    private ExternalData Fill(string language)
    {
        var store = ExternalData.instance;
        foreach (var (set, bundle) in new (Action<DataAsset, Action<bool>>, string)[]
        {
            (store.SetLanguageString, $"language/{language}/stringbin/languagestring"),
            (store.SetUnitList, $"language/{language}/unitdata/unitlist.bytes"), (store.SetEnemyUnitList, $"language/{language}/unitdata/enemyunitlist.bytes"),
            (store.SetSkillList, "unitdatabin/skilllist.bytes"), (store.SetAbilityList, "unitdatabin/abilityskilllist.bytes"),
            (store.SetBuddySkillList, "unitdatabin/buddyskilllist.bytes"), (store.SetFieldSkillList, "unitdatabin/fieldskilllist.bytes"),
            (store.SetConnectSkillList, "unitdatabin/connectskill.bytes"), (store.SetEvoAbilityTree, "unitdatabin/evolutionabilitytable.bytes"),
            (store.SetCircleData, "circledatabin/circledata.bytes"), (store.SetAIData, "aidatabin/aidata.bytes"),
        }) Assert.True(Load(set, Bundle.OpenPacked(bundle).Load<DataAsset>(Path.GetFileName(bundle))), bundle);
        return store;
    }

    [Theory]
    [InlineData("en", "Kite-Post Courier Ren", "Lantern Imp", "Kite Drop", "Enemies in reach: ×1.8 damage, 40% chance of attack -14% for 2 turns")]
    [InlineData("ja", "凧便りのレン", "提灯小僧", "凧落とし", "範囲内の敵：1.8倍のダメージ、40%で攻撃力-14%（2ターン）")]
    [InlineData("ko", "연 우편 배달부 렌", "초롱 도깨비", "연 떨구기", "범위 안의 적: 1.8배 피해, 40% 확률로 공격력 -14% (2턴)")]
    public void UnitsAndSkillsAreTranslated(string language, string ren, string imp, string skill, string explanation)
    {
        var store = Fill(language);
        Assert.Equal([ren, imp], new uint[] { 10013, 50001 }.Select(id => store.units[id].GetName()));
        Assert.EndsWith(store.GetLanguageData(store.units[10013].langId2), ren);
        var master = store.GetSkill(store.units[10013].skillId);
        Assert.Equal([skill, explanation], new[] { master.langNameID, master.langInfoID }.Select(store.GetLanguageData));
    }

    [Fact]
    public void EverythingAUnitRefersToExists()
    {
        var store = Fill("en");
        foreach (var unit in store.units.Values.Where(unit => unit.CanBattle))
        {
            Assert.True(unit.GetHp(unit.GetMaxLevel()) > unit.GetHp(1) && store.GetCircleData(unit.circleNormalId).IsFindCircle());
            Assert.All(unit.abilityID.TakeWhile(id => id != 0), id => Assert.True(store.abilitySkills.ContainsKey(id)));
            Assert.All(unit.GetRecipe().Concat(unit.GetRecipe2()).Concat(unit.GetRecipe3())
                .Where(id => id != 0), id => Assert.False(store.units[id].CanBattle));
        }
        Assert.All(store.teamUnits.Values, unit => Assert.True(
            store.IsExistSkill(unit.skillId) && store.IsExistSkill(unit.sSkillId) && store.buddySkills.ContainsKey(unit.buddySkillId)
                && store.fieldSkills.ContainsKey(unit.fieldSkillId)));
        Assert.All(ResourceManager.instance.aiDatas.Values.SelectMany(mind => mind.FindSkillIds()), id => Assert.True(store.IsExistSkill(id)));
    }

    [Fact]
    public void BuffActionsHaveADurationForEachValue()
    {
        Fill("en");
        var deeds = ResourceManager.instance.aiDatas.Values.SelectMany(static mind => mind.m_AIPatternList).SelectMany(static mood => mood.m_AIPattenData)
            .Select(static deed => deed.m_Data).Where(static deed => deed.m_Action == (int)AIPattern.AIAction.Type.Buff).Select(static deed => deed.m_ComParam).ToList();
        Assert.NotEmpty(deeds);
        Assert.All(deeds, static gifts => Assert.Equal(
            (gifts.buffAtkUpValue > 0, gifts.buffProtectValue > 0, gifts.buffBarrierValue > 0),
            (gifts.buffAtkUpTurn > 0, gifts.buffProtectTurn > 0, gifts.buffBarrierTurn > 0)));
    }

    [Fact]
    public void CharacterEvolvesThroughAllItsForms()
    {
        var store = Fill("en");
        Assert.Equal([10013u, 110013u, 210013u, 310013u], ResourceManager.instance.evoAbilityTree.Find(110013));
        Assert.Equal((110013u, 210013u, 310013u), (store.units[10013].evoId, store.units[110013].evo2Id, store.units[210013].evoId));
        Assert.Equal([4, 5, 6, 6], new uint[] { 10013, 110013, 210013, 310013 }.Select(id => store.units[id].abilityCount));
        // The last form keeps what the awakened one has, except for a stronger last resort, and can't be reverted.
        var (awakened, last) = (store.units[210013], store.units[310013]);
        Assert.Equal((awakened.type2, awakened.buddySkillId, awakened.fieldSkillId), (last.type2, last.buddySkillId, last.fieldSkillId));
        Assert.True(awakened.sSkillId_2 != 0 && last.sSkillId_2 != 0 && awakened.sSkillId_2 != last.sSkillId_2);
        Assert.Equal((true, false), (awakened.IsDegEnabled(), last.IsDegEnabled()));
        Assert.Equal(["Kogane"], store.units.Values.Where(static unit => unit.IsLegendaryType() && unit.type2 == (int)UnitType2.Legend).Select(static unit => unit.name2));
    }

    [Theory]
    [InlineData("en", "level {0}", "rarity")]
    [InlineData("ja", "レベル{0}", "レア度")]
    [InlineData("ko", "레벨 {0}", "희귀도")]
    public void EvolutionQuestionsAreCorrectForEveryUnit(string language, string level, string rarity)
    {
        var store = Fill(language);
        store.userInfo.playerData = new() { u_chara_material = new() };
        foreach (var spirit in store.units.Values.Where(static unit => unit.IsMaterialUnit()))
            store.userInfo.playerData.u_chara_material[$"{spirit.id}"] = new(spirit.id, 9);
        foreach (var unit in store.units.Values)
            foreach (var way in unit.GetEvoSetList(EvolveType.None))
            {
                store.SetSelectCharaData(new Net.CharaData(unit) { chara_level = unit.GetMaxLevel(0) });
                var after = store.GetCharaDataAfterChange(way);
                string asked = string.Join(' ', new[] { store.FindEvolveQuestion(unit.id, way), store.FindRareQuestion(unit.id, way) }
                    .Where(static key => key != null)
                    .Select(key => string.Format(store.GetLanguageData(key), way == EvolveType.Revert ? after.chara_level : 3)));
                Assert.Equal(after.chara_level < unit.GetMaxLevel(0), asked.Contains(string.Format(level, after.chara_level)));
                Assert.Equal(store.GetEvolveRareMaterialCharas(unit.id, way, 3).Count > 0, asked.Contains(rarity));
                if (way == EvolveType.Glimmax) Assert.NotEqual(0u, store.units[after.chara_id].sSkillId_2); // as its page promises
            }
    }

    [Fact]
    public void BattleUsesTheValuesShownInTheMenus()
    {
        var store = Fill("en");
        new SceneObject("battle").Add<GameManager>();
        foreach (var master in store.teamUnits.Values)
        {
            var chara = new Net.CharaData(master) { chara_level = master.GetMaxLevel(), ability_count = 9, plus_s = 7, plus_a = 5, plus_sp = 3 };
            var unit = new SceneObject("unit").Add<CharacterUnit>();
            unit.SetUnitData(chara, null, false);
            Assert.Equal(master.GetHpWithPlusAndAbility(chara.chara_level, chara), unit.hp);
            // Menus round down, displays in a battle round up.
            Assert.InRange(unit.viewSpd - store.GetAbilitySpd(chara, master.GetSpeed(chara.chara_level) + 3), 0, 1);
            Assert.Equal([master.skillId, master.sSkillId], new[] { unit.skill.id, unit.secret.id });
            Assert.True(unit.current_chakra <= unit.max_chakra * 2 && unit.range > 0 && unit.skillText != "");
        }
    }
}
