using System.Collections;

public partial class GameManager
{
    /// <summary>The choice of a team, and the replacement of one team by another.</summary>
    public sealed partial class BattleProcessTower
    {
        private static readonly Color Beaten = new(0.5f, 0.5f, 0.5f, 1);

        /// <summary>Shows where a front unit will stand: a pin, and the ring below it.</summary>
        private sealed record DeployMarker(SpriteEffectController front, SpriteEffectController back);

        /// <summary>One for each of the three places.</summary>
        private readonly List<DeployMarker> deployMarkers = [];

        /// <summary>Lets the player choose a team. Defeated teams are grey. The player can't leave the tower before its first fight.</summary>
        private void StartChangeDeck()
        {
            for (int team = 0; team < Teams; team++)
            {
                foreach (var buddy in teams[team]) buddy.color = deckHP[team].value < 1 ? Beaten : Color.white;
            }
            if (deckHP[deckIdx].value < 1) ed.DefeatUsedTowerTeam();
            btMng.isWithdrawal = deckHP[deckIdx].value < 1 || gm.mapIndex != 0;
            btMng.SelectTeam(Array.ConvertAll(deckHP, static hp => hp.value), ShowTeam, SelectDeck);
            gm.UpdateAutoIcon();
            btMng.DecidePosition();
            ShowButtons(true);
            gm.bpMng.EnableMenuButton(false);
            gm.UpdateInterruption();
            phase = Phase.ChangeWait;
            UpdateDeployMarker(viewDeckIdx);
        }

        private static void ShowButtons(bool isSeen)
        {
            btMng.EnableDecideButton(isSeen);
            btMng.EnableWithDrawalButton(isSeen);
        }

        private void ShowTeam(int number) => ChangeDeck(number - 1);

        /// <summary>Shows the HP and the places of a team. Except during the choice, this can only be the team that fights.</summary>
        private void ChangeDeck(int team)
        {
            if (phase is not (Phase.ChangeDeck or Phase.ChangeWait) && team != deckIdx)
            {
                btMng.ChangeTeam(deckIdx + 1);
                return;
            }
            viewDeckIdx = team;
            gm.SetSelectHP(deckHP[team], deckMaxHP[team]);
            UpdateDeployMarker(phase == Phase.ChangeWait ? team : null);
            if (phase != Phase.ChangeWait) return;
            foreach (var buddy in deck.Where(static buddy => buddy.isFront)) buddy.front.ShowFigure(team == deckIdx && buddy.front.isAlive);
        }

        private void SelectDeck(int number)
        {
            int chosen = number - 1;
            phase = Phase.ChangeStart;
            gm.bpMng.EnableMenuButton(true);
            ed.UpdateUsedTowerTeam((uint)number);
            ed.SendTowerTeam((uint)number);
            if (ed.isBattleCharaDetail) gm.bpMng.CloseCharaDetail();
            if (chosen != deckIdx)
            {
                Replace(chosen);
                return;
            }
            PlayOnce(gm.CreateSortiePressEffect());
            phase = Phase.RefreshWait;
            UpdateDeployMarker(null);
            gm.UpdateAutoIcon(true);
        }

        // ---- replacing the team ---------------------------------------------------------------------------------

        private void Replace(int chosen)
        {
            PreBuddyLastUpdate();
            (index, currentBuddy) = (-1, null);
            var before = teams[deckIdx];
            deckIdx = chosen;
            foreach (var buddy in before.Where(static buddy => buddy.isFront && buddy.front.isAlive))
            {
                gm.AddUnitAction(new CharacterUnit.TeleportUnitData(buddy.front, GameUtility.BackPosition, static () => false));
                gm.tempUnitUpdate.Add(buddy.front);
            }
            if (gm.tempUnitUpdate.Count > 0) Play(SE_Type.SE_BUDDY_CHANGE_AUDIO);
            ChangeDeck(chosen);
            gm.StartRoutine(ReloadUnitWaitSync(before));
        }

        private IEnumerator ReloadUnitWaitSync(BuddyUnit[] before)
        {
            while (gm.unitAction.Count > 0) yield return null;
            gm.tempUnitUpdate.Clear();
            foreach (var unit in BuddyUnit.GetBuddyUnits(before))
            {
                unit.UnMountController();
                unit.RemoveSpriteController();
            }
            yield return gm.LoadMeanwhile(gm.ReloadMap());
            MemberIn();
            gm.SetupAutoPlayPlate(); // the new team may have other techniques
            phase = Phase.RefreshWait;
            UpdateDeployMarker(null);
            gm.UpdateAutoIcon(true);
        }

        /// <summary>Lets the team that fights run onto the field.</summary>
        private void MemberIn()
        {
            foreach (var (place, buddy) in deck.Index())
            {
                if (!buddy.isFront || !buddy.front.isAlive) continue;
                buddy.front.mapPosition = Map.ToPosition(gm.container.map.deployFloors[place]);
                gm.MountMyUnit(buddy.front);
                gm.MoveInUnit(buddy.front);
            }
            gm.MountBackUnits();
        }

        // ---- markers of the places ------------------------------------------------------------------------------

        private void CreateMarkers()
        {
            for (int place = 0; place < Places; place++)
                deployMarkers.Add(new(Ready(gm.CreateDeployFrontMarkerEffect(), place), Ready(gm.CreateDeployBackMarkerEffect(), place)));
            PlaceMarkers();

            static SpriteEffectController Ready(SpriteEffectController marker, int place)
            {
                if (marker == null) return null;
                marker.OffsetFrame(2);
                marker.PlayEffectLabelNext(ref place, true);
                marker.SetActive(false);
                return marker;
            }
        }

        private void PlaceMarkers()
        {
            foreach (var (place, (pin, ring)) in deployMarkers.Index())
            {
                var floor = MapToAreaCenter(Map.ToPosition(gm.container.map.deployFloors[place]));
                foreach (var marker in (SpriteEffectController[])[pin, ring])
                {
                    if (marker != null) marker.transform.localPosition = new(floor.x, -floor.y);
                }
            }
        }

        /// <param name="team">The team to show; null hides all markers.</param>
        private void UpdateDeployMarker(int? team)
        {
            foreach (var (place, (pin, ring)) in deployMarkers.Index())
            {
                bool isSeen = team is { } shown && teams[shown][place].isFront;
                if (pin != null) pin.SetActive(isSeen);
                if (ring != null) ring.SetActive(isSeen);
            }
        }
    }
}
