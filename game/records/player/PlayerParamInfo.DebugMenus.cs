using static MenuListItemData;

/// <summary>The menus for developers. Their labels are texts instead of keys.</summary>
public partial class PlayerParamInfo
{
    public List<MenuListItemData> m_debugSystemList =
    [
        new(0, 0, RomType.All, "アカウント削除", ""),
        new(1, 1, RomType.All, "プレゼントボックス追加", ""),
        new(2, 2, RomType.All, "チュートリアル進行更新", ""),
        new(3, 3, RomType.All, "ログイン回数更新", ""),
        new(4, 4, RomType.All, "機能説明閲覧データリセット", ""),
        new(5, 5, RomType.All, "初心者忍トライアル初回閲覧データリセット", ""),
        new(6, 6, RomType.All, "忍ランク値チェックデータリセット", ""),
        new(7, 7, RomType.All, "利用規約閲覧データリセット", ""),
        new(8, 8, RomType.All, "イベントストーリーデモ閲覧データリセット", ""),
        new(9, 9, RomType.All, "お知らせ訴求閲覧データリセット", ""),
        new(10, 10, RomType.All, "課金APIデバッグモードON", ""),
        new(11, 11, RomType.All, "課金APIデバッグモードOFF", ""),
        new(12, 12, RomType.All, "初心者マークスクロール閲覧データリセット", ""),
        new(13, 13, RomType.GlobalOnly, "GDPR最終同意時刻リセット", ""),
        new(14, 14, RomType.All, "忍トライアルNEWフラグリセット", ""),
        new(15, 15, RomType.All, "各種ダイアログ表示確認", ""),
        new(16, 16, RomType.All, "初心者トライアル進捗更新", ""),
        new(17, 17, RomType.All, "ユーザー詳細表示確認", ""),
    ];

    public List<MenuListItemData> m_debugDialogList =
    [
        new(0, 0, RomType.All, "抽選券報酬ダイアログ", ""),
        new(1, 1, RomType.All, "フレームダイアログ", ""),
        new(2, 2, RomType.All, "称号リセットダイアログ", ""),
        new(3, 3, RomType.All, "シーズン開始ダイアログ", ""),
        new(4, 4, RomType.All, "期間更新ダイアログ", ""),
        new(5, 5, RomType.All, "アプリ再起動期間更新ダイアログ", ""),
        new(6, 6, RomType.All, "アドバイスダイアログ", ""),
        new(7, 7, RomType.All, "ヴォスレルリーグ参加権獲得ダイアログ", ""),
        new(8, 8, RomType.All, "ヴォスレルリーグ参加権未獲得ダイアログ", ""),
    ];

    public List<MenuListItemData> m_debugCharaList =
    [
        new(0, 0, RomType.All, "キャラクター追加", ""),
        new(1, 1, RomType.All, "キャラクター追加【限界突破】", ""),
        new(2, 2, RomType.All, "キャラクター追加【一括追加】", ""),
        new(3, 3, RomType.All, "キャラクター【最大値一括追加】", ""),
        new(4, 4, RomType.All, "キャラクター追加【特効一括追加】", ""),
        new(5, 5, RomType.All, "一括削除【キャラリスト内】", ""),
        new(6, 6, RomType.All, "キャラクター更新", ""),
        new(7, 7, RomType.All, "キャラクター【図鑑更新】", ""),
    ];

    public List<MenuListItemData> m_debugAPITopList =
    [
        new(0, 0, RomType.All, "フレンド関連API", ""),
        new(1, 1, RomType.All, "プレイヤー関連API", ""),
        new(2, 2, RomType.All, "キャラクター関連API", ""),
        new(3, 3, RomType.All, "ミッション関連API", ""),
        new(4, 4, RomType.All, "ザルモア関連API", ""),
        new(5, 5, RomType.All, "ターンウォルド頂上決戦関連API", ""),
        new(6, 6, RomType.All, "システム関連API", ""),
        new(7, 7, RomType.All, "ガシャ関連API", ""),
    ];
}
