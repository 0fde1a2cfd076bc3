using static OnDemandManager.OnDemandType;
using static SceneList;
using static TransitMode;

/// <summary>The pages that play stories.</summary>
internal static class StoryPages
{
    public static readonly SceneKind[] Scenes =
    [
        new(SceneStoryPlayer)
        {
            music = null, scenery = Scenery.Stories, hasBackground = false, layers = Layers.Bars | Layers.Stories, hasBars = false, refusesBackKey = true,
            pages =
            [
                new(StoryPlayer_Top) { needs = ToStory },
                new(EventDemo),
            ],
        },
    ];
}
