using System.Collections;
using static ExternalData;

/// <summary>Cards that were found: they fall onto the table, and turn over one by one.</summary>
public sealed class DropViewController : LanguageUtil
{
    private const int cNextIndent = 5, Rows = 3;
    private const float cIconInterval = 150, cDropViewNext = 0.1f, cDropViewWait = 0.5f;

    public DropCard cardPrefab;
    public DropIntroduction introduction;

    public readonly List<DropCard> drops = [];

    private bool skip;

    /// <summary>A tap turns the rest over at once.</summary>
    public void OnClickDrops() => skip = true;

    /// <summary>The place after the last card.</summary>
    public Vector3 GetLastIconPosition() => PlaceOf(drops.Count);

    private static Vector3 PlaceOf(int index) => new((index % cNextIndent - cNextIndent / 2) * cIconInterval, -index / cNextIndent * cIconInterval);

    /// <summary>Puts the cards onto the table, face down.</summary>
    /// <param name="extra">How many more places are needed.</param>
    public IEnumerator Lay(List<DropResultData> results, int extra)
    {
        int rows = (results.Count + extra + cNextIndent - 1) / cNextIndent;
        if (rows > Rows) transform.localScale *= (float)Rows / rows;
        foreach (var result in results)
        {
            var card = cardPrefab.Copy(transform);
            card.transform.localPosition = PlaceOf(drops.Count);
            card.Show(result);
            drops.Add(card);
        }
        Routine last = null;
        for (int i = 0; i < drops.Count; i++) last = StartRoutine(drops[i].Land(cDropViewWait + i * cDropViewNext));
        if (last != null) yield return last;
    }

    /// <summary>Turns them over. Whoever is new to the player is introduced, however much he hurries.</summary>
    public IEnumerator TurnOver()
    {
        skip = false;
        foreach (var card in drops)
        {
            if (skip && !card.drop.isFirst) StartRoutine(card.TurnOver());
            else yield return card.TurnOver();
            if (card.drop.isFirst) yield return introduction.Show(card.drop);
        }
    }
}
