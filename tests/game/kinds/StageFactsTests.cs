using System.Reflection;
using static GameConfig;

namespace Tests.Kinds;

/// <summary>What the game knows about each kind of stage, as stages.txt has it.</summary>
public sealed class StageFactsTests : WorldTest
{
    private static ExternalData ed => ExternalData.instance;

    [Fact]
    public void StagesAreAsTheyWere()
    {
        ResourceManager.instance.getLanguageString = new();
        var lists = typeof(ExternalData).GetFields().Where(static field => field.Name.StartsWith("progress")).Select(static field => (field.Name, list: field.GetValue(ed))).ToList();
        foreach (var (name, list) in lists)
            if (list is OrderedDictionary<int, OrderedDictionary<int, bool>> missions) missions[7] = new() { [name.Length * 1000 + name[8]] = true };
        var facts = new FactFile("stages.txt");
        var (frame, roll, row, subject) = (Make<UISprite>(), Make<UISprite>(), Make<MissionListItem>(), Make<MissionSubject>());
        foreach (string field in new[] { "itemBg", "itemFude", "itemAlpha", "itemCloud" }) typeof(MissionListItem).GetField(field).SetValue(row, Make<UISprite>());
        (subject.bgFrame, subject.leftRoll, subject.rightRoll, subject.stage, subject.mission) = (frame, roll, Make<UISprite>(), Make<UILabel>(), Make<UILabel>());
        foreach (var kind in Enum.GetValues<StageCategory>())
        {
            (ed.userInfo.selectMissionData.category, ed.stageTypeIndex) = ((int)kind, (int)kind);
            facts.Note(kind, "progress", $"{lists.Find(list => list.list == (object)ed.getCategoryProgressList(kind)).Name} {string.Join(' ', ed.GetMissionList(kind, 7).Keys)} {ed.IsNewStage(kind, 7)}");
            facts.Note(kind, "names", $"{ExternalData.GetCategoryText(kind)} {SceneLabelContentsData.getMissionPlayModeBackLanguage}");
            var back = SceneLabelContentsData.getMissionPlayModeBackTransit;
            facts.Note(kind, "pages", $"{StageKind.Of(kind).stages} {StageKind.Of(kind).missions} {StageKind.ListedOn(StageKind.Of(kind).missions)?.category} {back.scene} {(TransitMode)back.to}");
            (frame.color, roll.spriteName) = (Color.white, "");
            foreach (var sprite in new[] { row.itemBg, row.itemFude, row.itemAlpha, row.itemCloud }) sprite.color = Color.white;
            typeof(MissionListItem).GetMethod("Paint", BindingFlags.Instance | BindingFlags.NonPublic).Invoke(row, [kind]);
            subject.SetMissionData(new() { category = (int)kind, stage_public_id = 3, mission_public_id = 4, name = "chosen" }, null);
            facts.Note(kind, "looks", $"{roll.spriteName} {frame.color} {row.itemBg.color} {row.itemFude.color} {row.itemAlpha.color} {row.itemCloud.color} {SceneLabelContentsData.getMissionPlayModeBackColor}");
            facts.Note(kind, "subject", $"{subject.stage.text} {subject.mission.text}");
        }
        facts.Compare();

        static T Make<T>() where T : Component, new() => new SceneObject("part").Add<T>();
    }
}
