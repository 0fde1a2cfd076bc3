/// <summary>The music that several scenes use.</summary>
internal static class Music
{
    public const string Menu = "bgm_1_menu_home", Title = "BGM_2_tittle", Arena = "bgm_3_menu_pvp", League = "BGM_014_butou_top", Gasha = "bgm_7_gasha";
}
