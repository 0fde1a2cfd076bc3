using System.Collections;
using static TransitMode;

/// <summary>Covers the screen during the search for an opponent, shows the opponent, and stays until the battle is loaded.</summary>
public partial class CommonPageManager
{
    [Serializable]
    public class DataPageCommonLeagueMatching
    {
        public Transform myPlayerAnchor, otherPlayerAnchor, matchingVsAnchor;
        public LeagueMatchingPlayer matchingMyPlayerPrefab, matchingOtherPlayerPrefab;
        public LeagueMatchingVS matchingVsPrefab;
        /// <summary>Shown during the search.</summary>
        public SceneObject searching;
        public UILabel searchingText;
        /// <summary>Shown while the battle is loading.</summary>
        public SceneObject noteLabel;
        public SceneObject cancelButton;
    }

    public Transform rootPageCommonLeagueMatching;
    public DataPageCommonLeagueMatching dataPageCommonLeagueMatching = new();

    public PageCommonLeagueMatching pageCommonLeagueMatching { get; private set; }

    private void AddLeaguePages()
    {
        pages.AddPage(pageCommonLeagueMatching = new(this));
        pages.AddPage(pageLeagueResetDialogWindow = new(this, rootPageLeagueResetDialogWindow));
        pages.AddPage(pageChangeFrameInfoWindow = new(this, rootPageChangeFrameInfoWindow));
    }

    public sealed class PageCommonLeagueMatching(CommonPageManager manager) : PageBase(manager, manager.rootPageCommonLeagueMatching)
    {
        private readonly DataPageCommonLeagueMatching data = manager.dataPageCommonLeagueMatching;
        private LeagueMatchingPlayer myMatchingPlayer, otherMatchingPlayer;
        private LeagueMatchingVS matchingVs;
        private Routine effectCoroutine;
        private Action cancelHandler;
        private bool isOpen, isBuilt, isMatched;

        private static bool isOnTheWay => sm.isTransiting
            || ed.transitParamScene is nameof(SceneList.SceneBattle) or nameof(SceneList.SceneOnDemand)
            || (TransitMode)ed.transitParamTo is League_Matching or League_MatchingFriendBattle or LeagueResult_FriendBattle;

        public bool isMyTeamFinished => myMatchingPlayer != null && myMatchingPlayer.IsFinished;

        public bool isTeamInitializing => myMatchingPlayer == null || otherMatchingPlayer == null
            || myMatchingPlayer.IsInitializing || otherMatchingPlayer.IsInitializing;

        /// <summary>Connection indicators may be shown over this page without closing it.</summary>
        public override bool isOnTransitMode(TransitMode mode) => mode == Common_LeagueMatching || isOpen && isOnTheWay
            && mode is >= Common_None and <= Common_Connecting;

        public void Open(Action cancelHandler)
        {
            (isOpen, isBuilt, isMatched, this.cancelHandler) = (true, false, false, cancelHandler);
            backKey = _ =>
            {
                if (data.cancelButton.isActive) Cancel();
            };
            manager.TransitPage(Common_LeagueMatching);
        }

        public void Cancel() => cancelHandler?.Invoke();

        public override void Update()
        {
            base.Update();
            if (isBuilt && !activateRoot.isActiveSelf && ed.transitParamScene != nameof(SceneList.SceneBattle))
                isBuilt = false; // a dialog was open over it, and no opponent was found in the meantime
            if (isOn && isOpen && !isBuilt) Build();
            if (!isOpen || !isBuilt) return;
            if (!ed.isFriendBattle && isMyTeamFinished && !isMatched && !data.cancelButton.isActiveSelf) data.cancelButton.SetActive(true);
            if (ed.transitParamScene == nameof(SceneList.SceneBattle) && !matchingVs.IsBattleWait) AwaitBattle();
        }

        private void Build()
        {
            isBuilt = true;
            Clear();
            myMatchingPlayer = data.matchingMyPlayerPrefab.Copy(data.myPlayerAnchor);
            otherMatchingPlayer = data.matchingOtherPlayerPrefab.Copy(data.otherPlayerAnchor);
            matchingVs = data.matchingVsPrefab.Copy(data.matchingVsAnchor);
            myMatchingPlayer.Initialize(ed.myLeagueTeam);
            matchingVs.Initialize(ed.myLeagueTeam);
            data.searching.SetActive(!isMatched);
            data.searchingText.text = ed.isFriendBattle && ed.isExistOtherLeagueTeam
                ? ed.GetLanguageData("battle_waits_for", ed.otherLeagueTeam.playerName) : ed.GetLanguageData("league_searching");
            if (isMatched) ShowOpponent();
        }

        private void ShowOpponent()
        {
            otherMatchingPlayer.Initialize(ed.otherLeagueTeam);
            matchingVs.SetOtherPlayer(ed.otherLeagueTeam);
        }

        private void Clear()
        {
            data.cancelButton.SetActive(false);
            data.noteLabel.SetActive(false);
            data.searching.SetActive(false);
            foreach (var anchor in (Transform[])[data.myPlayerAnchor, data.otherPlayerAnchor, data.matchingVsAnchor])
                foreach (var old in anchor) Component.Destroy(old.sceneObject);
            (myMatchingPlayer, otherMatchingPlayer, matchingVs) = (null, null, null);
        }

        /// <summary>Shows the opponent and then the "versus" animation, once both sides are visible.</summary>
        public void StartEffect(Action callback)
        {
            if (!isOpen || !ed.isMatched) return; // the search has ended while the opponent's picture was being downloaded, and another one may have begun
            Play(SE_Type.SE_MATCHING_OK);
            isMatched = true;
            data.cancelButton.SetActive(false);
            data.searching.SetActive(false);
            if (isBuilt) ShowOpponent();
            effectCoroutine = manager.StartRoutine(Meet(callback));
        }

        private IEnumerator Meet(Action callback)
        {
            for (LeagueMatchingVS played = null; !isBuilt || !matchingVs.IsFinished;)
            {
                if (isBuilt && played != matchingVs && myMatchingPlayer.IsFinished && otherMatchingPlayer.IsFinished && matchingVs.IsReady)
                    (played = matchingVs).PlayVs();
                yield return null;
            }
            callback?.Invoke();
        }

        private void AwaitBattle()
        {
            matchingVs.ChangeBattleWait();
            data.noteLabel.SetActive(true);
            foreach (var player in (LeagueMatchingPlayer[])[myMatchingPlayer, otherMatchingPlayer]) player.cardAnchor.sceneObject.SetActive(false);
        }

        /// <summary>Removes the content only after the page has been hidden.</summary>
        public void Close()
        {
            if (!isOpen) return;
            isOpen = false;
            manager.StopRoutine(effectCoroutine);
            if (manager.transitMode == Common_LeagueMatching) manager.TransitPage(sm.IsUseCommonHeader ? Common_In : Common_Out);
            manager.StartRoutine(ClearLater());
        }

        private IEnumerator ClearLater()
        {
            do yield return null;
            while (isOn || activateRoot.isActiveSelf);
            if (!isOpen) Clear();
        }
    }

    public void OnClickLeagueMatchingCancel() => pageCommonLeagueMatching.Cancel();
}
