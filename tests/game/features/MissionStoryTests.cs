using Tests.Data;

namespace Tests.Games;

/// <summary>The stories that are told before, during and after missions.</summary>
public sealed class MissionStoryTests : WorldTest
{
    private int ends;

    public MissionStoryTests() => TableRoad.LoadPacked();

    public override void Dispose()
    {
        InputManager.Delete();
        base.Dispose();
    }

    private StoryDataList Tell(int number)
    {
        var story = Bundle.OpenPacked($"story/mission_story_{number}.prefab").Load<SceneObject>($"story/mission_story_{number}").Copy().Get<StoryDataList>();
        story.Play(() => ends++);
        return story;
    }

    private static IEnumerable<MissionInfo> Missions => ExternalData.instance.GetAllHasDemoStageData(GameConfig.StageCategory.Story)
        .Concat(ExternalData.instance.GetAllHasDemoStageData(GameConfig.StageCategory.SideStory))
        .SelectMany(static stage => stage.missionList).Select(ExternalData.instance.GetMissionInfo);

    private static SceneObject SignOf(StoryDataList story) => story.sceneObject.FindBelow("screenTap");

    [Fact]
    public void PicturesAreFoundByNameAndSomeAreDrawnAsLight()
    {
        var picture = new SceneObject("picture").Add<StoryDataTexture>();
        picture.textureList = [new() { name = "new_txt", category = -1 }, new() { name = "result_climbed_txt.png", category = -1, effect = 1 }];
        picture.ResetTexture();
        StepUntil(() => picture.material != null && picture.textureList.TrueForAll(static one => one.texture != null));
        Assert.Equal(("new_txt.png", "Unlit/Transparent Colored"), (Path.GetFileName(picture.mainTexture.name), picture.shader));
        (picture.atlasId, picture.animeFlag) = (1, true);
        World.Step();
        Assert.Equal(("result_climbed_txt.png", "Custom/VJ/AddTexColor"), (Path.GetFileName(picture.mainTexture.name), picture.shader));
        Assert.Empty(errors);
    }

    [Fact]
    public void EachLineIsCompleteBeforeATouchContinues()
    {
        var stories = Missions.SelectMany(static mission => new[] { mission.prologueEventId, mission.talkEventId, mission.epilogueEventId })
            .Where(static id => id > 0).ToList();
        Assert.True(stories.Count >= 15);
        foreach (int number in stories)
        {
            ends = 0;
            var story = Tell(number);
            var sign = SignOf(story);
            int line = 1;
            for (; ; line++)
            {
                StepUntil(() => sign.isActiveSelf || ends > 0);
                if (ends > 0) break;
                Assert.Equal(ExternalData.instance.GetLanguageData($"story_{number}_{line}"), story.sceneObject.FindBelow($"line{line}")
                    .FindBelow("words").Get<UILabel>().text.Replace("\n", ""));
                World.Step(20); // the story waits until the line has been read
                Assert.True(sign.isActiveSelf);
                Touches.Press(0, new(300, 300));
                World.Step(2);
                Touches.Release(0, new(300, 300));
                Assert.False(sign.isActiveSelf);
            }
            Assert.True(line > 3, $"{number} ends after {line - 1} lines");
            World.Step(60);
            Assert.Equal(1, ends);
            LiveObject.Destroy(story.sceneObject);
        }
        Assert.Empty(errors);
    }

    /// <summary>Fast readers needn't wait for the words, and miss none.</summary>
    [Fact]
    public void FirstTouchCompletesTheLineAndTheNextContinues()
    {
        var story = Tell(1001);
        var sign = SignOf(story);
        for (int line = 1; line <= 3; line++)
        {
            var words = story.sceneObject.FindBelow($"line{line}").FindBelow("words").Get<StoryDataLabel>();
            StepUntil(() => words.isBeingWritten);
            Tap();
            Assert.Equal((true, ExternalData.instance.GetLanguageData($"story_1001_{line}")), (sign.isActiveSelf, words.text.Replace("\n", "")));
            Tap();
            Assert.False(sign.isActiveSelf);
        }
        Assert.Empty(errors);

        static void Tap()
        {
            Touches.Press(0, new(300, 300));
            Touches.Release(0, new(300, 300));
            World.Step(3);
        }
    }

    [Fact]
    public void TouchWithTheSkipButtonIsIgnored()
    {
        var story = Tell(1001);
        StepUntil(() => story.sceneObject.GetAllBelow<StoryDataLabel>().Exists(static words => words.isBeingWritten));
        story.Skip();
        Touches.Press(0, new(300, 300));
        World.Step(2);
        Touches.Release(0, new(300, 300));
        Assert.Equal(1, ends);
        Assert.Empty(errors);
    }

    [Fact]
    public void RainSoundLastsUntilTheStoryEnds()
    {
        var story = Tell(2052);
        World.Step(600);
        Assert.True(IsRaining());
        story.StopNoises();
        Assert.False(IsRaining());
        Assert.Empty(errors);

        static bool IsRaining() => AudioSource.playing.Any(static sound => sound.clip.name == "SE_story_rain");
    }

    /// <summary>The victory has stopped the music of the battle.</summary>
    [Fact]
    public void EpilogueHasItsOwnMusic() =>
        Assert.All(Missions.Select(static mission => mission.epilogueEventId).Where(static id => id > 0), number =>
            Assert.Contains(Tell(number).sceneObject.GetAllBelow<IStoryElement>(alsoInactive: true)
                .SelectMany(static element => element.audio.storyAudioParam), static sound => !sound.isSe));

    [Theory]
    [InlineData(0, "")]
    [InlineData(0.5f, "AB")]
    [InlineData(0.7f, "ABCD")]
    [InlineData(1, "ABCDE")]
    public void LabelShowsTheShareOfLettersSetByTheClip(float share, string shown)
    {
        var label = new SceneObject("words").Add<StoryDataLabel>();
        (label.text, label.animeFlag, label.textLen) = ("ABCDE", true, share);
        World.Step();
        Assert.Equal(shown, label.text);
    }

    [Fact]
    public void WordsStayOnTheirLineWhileTheTextAppears()
    {
        var label = new SceneObject("words").Add<StoryDataLabel>();
        label.overflow = LabelOverflow.ResizeHeight;
        (label.width, label.text, label.animeFlag, label.textLen) = (200, "They were all walking home", true, 1);
        World.Step();
        string whole = label.text;
        Assert.Contains('\n', whole);
        label.textLen = 0.5f;
        World.Step();
        Assert.StartsWith(label.text, whole);
    }

    [Fact]
    public void SkippedStoryEndsOnceAndPlaysNoMoreSounds()
    {
        var story = Tell(1001);
        StepUntil(() => SignOf(story).isActiveSelf);
        story.Skip();
        story.Skip();
        World.Step(60);
        Assert.Equal(1, ends);
        Assert.All(story.sceneObject.GetAllBelow<IStoryElement>(alsoInactive: true)
            .SelectMany(static element => element.audio.storyAudioParam), static sound => Assert.True(sound.isPlay));
        Assert.Empty(errors);
    }

    [Fact]
    public void WipeHidesTheSceneChangeAndBlocksTouches()
    {
        var story = Tell(1001); // its second scene comes after the third line
        for (int line = 0; line < 3; line++)
        {
            StepUntil(() => SignOf(story).isActiveSelf);
            Touches.Press(0, new(300, 300));
            World.Step(2);
            Touches.Release(0, new(300, 300));
        }
        var wipe = story.sceneObject.GetBelow<BattleWipe>();
        StepUntil(() => wipe.isWipeIn);
        Assert.True(story.sceneObject.FindBelow("scene1").isActive);
        float frame = story.currentTime;
        Touches.Press(0, new(300, 300));
        World.Step(5);
        Touches.Release(0, new(300, 300));
        Assert.Equal(frame, story.currentTime);
        StepUntil(() => wipe.isWipeOut);
        World.Step(2);
        Assert.False(story.sceneObject.FindBelow("scene1").isActive);
        Assert.True(story.sceneObject.FindBelow("scene2").isActive);
        Assert.Equal(MathF.Round(frame) + 1, MathF.Round(story.currentTime));
        Assert.Empty(errors);
    }
}
