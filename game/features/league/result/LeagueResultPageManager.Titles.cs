using System.Collections;

/// <summary>The animation of the titles that the player reaches.</summary>
public partial class LeagueResultPageManager
{
    private sealed partial class PageLeagueResultReward
    {
        /// <summary>Fills the bar title by title. Each new title is celebrated, a new league with a larger effect.</summary>
        private IEnumerator ClimbTitles()
        {
            var (title, gained, total, goal) = (result.preTitleId, 0, (int)Math.Min(result.preTitlePoint, MostPoints), (long)standing.title_pt);
            while (total < goal)
            {
                long next = ed.GetLeagueNecessaryTitlePoint(title + 1);
                bool isReached = next > total && goal >= next;
                int from = gained, to = isReached ? gained + (int)next - total : (int)getTitlePoint;
                bool isHurried = isSkip || isReload;
                for (bool isThere = false; !isThere && !isHurried;)
                {
                    isThere = CountStep(from, ref gained, to, ref total, pointFormat, data.getTitlePointLabel, data.titlePointLabel);
                    ShowTitle(title, total);
                    yield return null;
                    isHurried = isSkip;
                }
                if (isHurried || !isReached) break;
                title++;
                yield return Promote(title);
            }
            isSkip = false;
            (data.getTitlePointLabel.text, data.titlePointLabel.text) = (Points(getTitlePoint), Points(goal));
            ShowTitle(standing.title_id, goal);
        }

        /// <summary>Within a league only the plate changes. For a new league, the new plate replaces the old one.</summary>
        private IEnumerator Promote(uint title)
        {
            bool isNewLeague = ed.GetLeagueId(title) != ed.GetLeagueId(title - 1), isOver = false;
            data.preLeaguePlate.SetLeaguePlate(title - 1);
            data.nextLeaguePlate.SetLeaguePlate(title);
            var (old, young) = (data.preLeaguePlate.Get<UIWidget>(), data.nextLeaguePlate.Get<UIWidget>());
            data.uxEffextObject.PlayLeaguePromotionSuccessUX(old, isNewLeague ? young : null, data.maskBg, () => isOver = true);
            Play(SE_Type.SE_RANK_UP_AUDIO);
            while (!isOver) yield return null;
            old.alpha = young.alpha = data.maskBg.alpha = 0;
        }

        /// <summary>Shows a title and the progress to the next one. At the last title, the bar is full.</summary>
        private void ShowTitle(uint title, long points)
        {
            data.currentLeaguePlate.SetLeaguePlate(title);
            long low = ed.GetLeagueNecessaryTitlePoint(title), high = ed.GetLeagueNecessaryTitlePoint(title + 1);
            data.titlePointSlider.value = high <= low ? 1 : Math.Clamp((float)(points - low) / (high - low), 0, 1);
            UpdateFinalJoin(points);
        }

        private void UpdateFinalJoin(long points)
        {
            long final = ed.GetPrelimTitlePt(cycleId);
            data.finalJoinTitlePoint.text = Points(Math.Max(0, final - points));
            data.finalJoinTitleBar.value = final == 0 ? 1 : Math.Clamp((float)points / final, 0, 1);
        }
    }
}
