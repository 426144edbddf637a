/*
 * Holds compile-time strings for scenes, popups, asset types, shop tabs, events and parts of
 * product ids; it has no behaviour and no state. Being constants, they can stand in switch
 * patterns, as in StringUtil.GetAssetSprite, and MoneyData offers two of them under its own names.
 * A constant's value is copied into each assembly that uses it, so after a change of value both
 * client and server have to be rebuilt. The groups are separate vocabularies: RUBY and AVATAR, for
 * example, occur in more than one, so a text alone does not tell which group it belongs to.
 */
namespace Shared;

/// <summary>Names that client and server write the same way.</summary>
public static class Consts
{
    // Scenes, and pages of the lobby
    public const string SCENE_GRADE = "SceneGrade";
    public const string SCENE_INTRO = "SceneIntro";
    public const string SCENE_LOBBY = "SceneLobby";
    /// <summary>
    /// The value contains Player, which the constant's name leaves out, so the one cannot be
    /// derived from the other.
    /// </summary>
    public const string SCENE_PROFILE = "ScenePlayerProfile";
    public const string SCENE_SHOP = "SceneShop";
    public const string SCENE_DATINGLIST = "SceneDatingList";
    public const string SCENE_DATING = "SceneDating";
    public const string SCENE_DATING_RESULT = "SceneDatingResult";
    public const string SCENE_DATING_FILLVIEW = "SceneDatingFillView";
    public const string SCENE_MINIGAME = "SceneMiniGame";
    public const string SCENE_INFO = "SceneInfo";
    public const string SCENE_INBOX = "SceneInbox";
    public const string SCENE_FRIEND = "SceneFriend";
    public const string SCENE_EVENT = "SceneEvent";
    public const string SCENE_MISSION = "SceneMission";
    public const string SCENE_SETTING = "SceneSetting";
    public const string SCENE_JACKPOT = "SceneJackpot";
    public const string SCENE_BADUKI_ROOMLIST = "SceneBadukiRoomList";
    public const string SCENE_BACCARAT_ROOMLIST = "SceneBaccaratRoomList";
    public const string SCENE_HOLDEM_ROOMLIST = "SceneHoldemRoomList";
    public const string SCENE_SLOTMACHINE_ROOMLIST = "SceneSlotmachineRoomList";
    public const string SCENE_ENTER_GAME = "SceneEnterGame";
    public const string SCENE_INGAME_POKER = "SceneInGamePoker";
    public const string SCENE_INGAME_BADUKI = "SceneInGameBaduki";
    public const string SCENE_INGAME_BACCARAT = "SceneInGameBaccarat";
    public const string SCENE_INGAME_HOLDEM = "SceneInGameHoldem";
    public const string SCENE_LAUNCHER = "SceneLauncher";

    // Popups that many open or close by name
    public const string POP_COMMON = "pop_common";
    public const string POP_INGAMELOADING = "pop_inGameLoading";

    // The missions of a date whose goal is an amount of money
    public const string DATING_MISSION_CHIP = "mission_type_name_max_chip";
    public const string DATING_MISSION_COIN = "mission_type_name_max_coin";

    // What is owned and paid with
    public const string ASSET_TYPE_CHIP = "CHIP";
    /// <summary>
    /// Goes in front of the colon in amounts such as RUBY:30, which MoneyData.Parse splits at
    /// colons and PairText.ReadAmounts at commas too; an asset type may therefore contain neither
    /// sign.
    /// </summary>
    public const string ASSET_TYPE_RUBY = "RUBY";
    public const string ASSET_TYPE_COIN = "COIN";
    /// <summary>
    /// GetAssetSprite gives this the same picture as RUBY, img_top_jem, though the two stay
    /// separate keys in a list of amounts.
    /// </summary>
    public const string ASSET_TYPE_FREE = "FREE";
    /// <summary>
    /// GetAssetSprite has no case for this one and returns an empty text.
    /// </summary>
    public const string ASSET_TYPE_CASH = "CASH";

    // Shop tabs
    public const string PRD_CATEGORY_AVATAR = "AVATAR";
    public const string PRD_CATEGORY_CARDPACK = "CARDPACK";
    public const string PRD_CATEGORY_GIRLCHAR = "GIRLCHAR";
    public const string PRD_CATEGORY_RECOMMENDATION = "RECOMMENDATION";
    /// <summary>
    /// Same text as ASSET_TYPE_RUBY, but a shop tab and not a currency; the two are declared apart,
    /// so changing one leaves the other as it is.
    /// </summary>
    public const string PRD_CATEGORY_RUBY = "RUBY";
    public const string PRD_CATEGORY_FIRST = "FIRST";
    public const string PRD_CATEGORY_MEMBERSHIP = "MEMBERSHIP";
    public const string PRD_CATEGORY_LUCKYBOX = "LUCKYBOX";
    public const string PRD_CATEGORY_LOBBYEVENT = "LOBBYEVENT";

    // Events
    public const string EVT_ATTENDANCE = nameof(EVT_ATTENDANCE);
    /// <summary>
    /// With nameof the identifier itself is the value: this one is the text EVT_SPECIALREWARD.
    /// Renaming such a constant therefore changes the text as well, and a side still using the
    /// former text no longer matches.
    /// </summary>
    public const string EVT_SPECIALREWARD = nameof(EVT_SPECIALREWARD);
    public const string EVT_PIGGYBANK = nameof(EVT_PIGGYBANK);
    public const string EVT_LINKEDINVITE = nameof(EVT_LINKEDINVITE);
    public const string EVT_REWARDLEVELUP = nameof(EVT_REWARDLEVELUP);
    public const string EVT_REWARD10DAYS = nameof(EVT_REWARD10DAYS);
    public const string EVT_GOALRWD_PLAYGAME = nameof(EVT_GOALRWD_PLAYGAME);
    public const string EVT_GOALRWD_WINGAME = nameof(EVT_GOALRWD_WINGAME);
    public const string EVT_GOALRWD_ALLINWIN = nameof(EVT_GOALRWD_ALLINWIN);
    public const string EVT_SELECTPRIZE = nameof(EVT_SELECTPRIZE);
    public const string EVT_SPECIALMISSION = nameof(EVT_SPECIALMISSION);
    public const string EVT_GOALRWD_BCRT_PLAY = nameof(EVT_GOALRWD_BCRT_PLAY);
    public const string EVT_GOALRWD_BCRT_WIN = nameof(EVT_GOALRWD_BCRT_WIN);
    public const string EVT_GOALRWD_SLOT_SPIN = nameof(EVT_GOALRWD_SLOT_SPIN);
    public const string EVT_GOALRWD_SLOT_BIGWIN = nameof(EVT_GOALRWD_SLOT_BIGWIN);

    // Kinds of popup records
    public const string POPUP_LOTTERY_TICKET = "LOTTERYTICKET";
    public const string POPUP_REFILL = "REFILL";
    public const string POPUP_SAVED_TYPE_PRDMADE = "PRDMADE";
    /// <summary>
    /// Equal to the type constant above it, so one switch cannot list both: the compiler rejects
    /// the second case as already handled.
    /// </summary>
    public const string POPUP_SAVED_ID_PRDMADE = "PRDMADE";
    public const string POPUP_SAVED_TYPE_PRDHEAL = "PRDHEAL";
    public const string POPUP_SAVED_ID_PRDHEAL = "PRDHEAL";
    /// <summary>
    /// The saved id, a # and the text of PRD_CATEGORY_GIRLCHAR; it is written out in full, so it
    /// does not follow when either part changes.
    /// </summary>
    public const string POPUP_SAVED_ID_PRDMADE_GIRLCHAR = "PRDMADE#GIRLCHAR";
    public const string POPUP_SAVED_ID_PRDHEAL_GIRLCHAR = "PRDHEAL#GIRLCHAR";
    public const string POPUP_LOBBY_NOTICE = "NOTICE";
    public const string POPUP_TXT = "TXT";
    public const string POPUP_CHANNEL = "CHANNEL";
    public const string POPUP_RWD = "RWD";
    public const string POPUP_TOAST_MID = "TOAST_MID";
    public const string POPUP_TOAST_TOP = "TOAST_TOP";
    public const string POPUP_BLOCKED = "BLOCKED";
    public const string POPUP_MAINTENANCE = "MAINTENANCE";
    public const string POPUP_LOWVERSION = "LOWVERSION";
    public const string POPUP_VERIFYADULT = "VERIFYADULT";
    public const string POPUP_RESTORE = "RESTORE";
    public const string POPUP_PRD = "PRD";
    public const string POPUP_IMG = "IMG";
    /// <summary>
    /// The value spells IMAGE in full, unlike the constant's name and unlike POPUP_IMG.
    /// </summary>
    public const string POPUP_IMGLINK = "IMAGELINK";
    public const string POPUP_MAX_ALERT = "MAX_ALERT";
    public const string POPUP_PASSWORD = "PASSWORD";

    // Kinds of items that are asked for again once they have run out
    public const string REFRESH_EXPIRED_MEMBERSHIP = "MEMBERSHIP";
    public const string REFRESH_EXPIRED_AVATAR = "AVATAR";
    public const string REFRESH_EXPIRED_GIRLCHAR = "GIRLCHAR";

    /// <summary>A link that stands for the address of the customer centre.</summary>
    public const string SUPPORT_URL = "SUPPORT_URL";

    /// <summary>The option with which a refusal says that no friends' room has the number.</summary>
    public const string WRONG_ROOM = "WRONG_ROOM";

    // Parts of the product ids of the two packages
    public const string PATTERN_EVT_LEVELUP = "ov_evt_lvup";
    /// <summary>
    /// A fragment of an id, so comparing it for equality with a longer product id fails.
    /// </summary>
    public const string PATTERN_EVT_10DAYS_ATTEND = "ov_evt_10day";
}
