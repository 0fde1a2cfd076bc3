public partial class NotesPageManager
{
    private sealed class PageTop(NotesPageManager manager, Transform root) : PageBase(manager, root)
    {
        private bool isMove;

        public override bool isOnTransitMode(TransitMode mode) => mode == TransitMode.Notes_Top;

        public override void End()
        {
            base.End();
            (manager.wait, isMove) = (0, false);
        }

        public override void Update()
        {
            base.Update();
            if (!isOn || isMove) return;
            manager.wait += Time.delta;
            if (manager.wait > manager.dataNotesPageTop.moveTime) MoveNextScene();
        }

        /// <summary>Returns false if it is too early.</summary>
        public bool MoveNextScene()
        {
            if (isMove || manager.wait < manager.dataNotesPageTop.moveLockTime) return false;
            isMove = true;
            if (ed.userInfo.isAgreeEula(ed.playerParamInfo.ruleVersion) && !ed.IsLocalPlayMode) sm.Go(TransitMode.Title_AgreementCheck);
            else if (ed.IsOpenGDPRAgreement()) LoadGDPR();
            else
            {
                AttributionManager.TrackingManualStartGlobal();
                OpenNoticeOrTitle();
            }
            return true;
        }

        /// <summary>Opens the page about data protection if it can be reached. Otherwise the player is asked at the next start.</summary>
        private void LoadGDPR()
        {
            cm.ConnectOpen();
            nm.GetURLStatusCode(Go, _ => Go(false));

            void Go(bool isThere)
            {
                cm.ConnectClose();
                if (isThere) sm.Go(TransitMode.Title_GDPRAgreementConfirm);
                else OpenNoticeOrTitle();
            }
        }

        private static void OpenNoticeOrTitle() =>
            sm.Go(ed.IsOpenImportantNotice() ? TransitMode.Title_Webview : TransitMode.Title_Title);
    }
}
