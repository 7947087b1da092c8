#pragma once

#include <array>
#include <cstdint>
#include <map>
#include <memory>
#include <optional>
#include <set>
#include <string>
#include <vector>

#include "data/global/AccountData.h"
#include "data/global/Editions.h"
#include "data/global/Features.h"
#include "data/global/GameIds.h"
#include "data/global/GameState.h"
#include "data/global/RoomTypes.h"
#include "engine/core/Callback.h"
#include "engine/core/Clock.h"
#include "engine/core/Maths.h"
#include "engine/core/OrderedMap.h"
#include "engine/core/Value.h"

class DefaultHttpDataPack;
class SimpleMsgDispatchCenter;
class Texture;
class UILabel;
class ZQ_GamePlayerNode;
class ZQ_LbPlayerNode;
class ZQ_LoadingRoot;

// To look into these records, include "data/global/GlobalRecords.h".
struct LottAwardInfo;
struct LuckyItemInfoDetail;
struct LuckyStarItem;
struct MonsterGameAwardInfo;
struct NewDailyTaskConfig;
struct NewPlayerActivityConfig;
struct NewWeekTaskConfig;
struct OnSaleItem;
struct PrivilegeGiftDef;
struct SmallGameInfo;
struct SmallGameNameInfo;
struct SuperTaskConfig;
struct SuperTaskInfo;
struct ThreeDayCeremonyRewardDef;
struct ThreeDayCeremonyRewardOneDayDef;
struct ThreeDayCeremonyRewardPropDef;
struct WeekRewardDef;

// The state of the whole process: who is logged in, what the servers have switched on, and what one scene hands to the
// next. What `AccountData` holds ends with the account; nothing resets the rest, a new login overwrites it. Scripts may
// read and write every field, and some are theirs alone.
//
// This header is closed: new state belongs to its feature.
// Nearly every file includes this header. So texts and containers have their start values in ZQ_GlobalData.cpp: inline,
// each of them would be compiled once for every file. So do the numbers that the rules give, since those headers
// change.
class ZQ_GlobalData : public AccountData {
 public:
  using GameState = ::GameState;
  using SERVER_ROOM_TYPE = ::SERVER_ROOM_TYPE;
  using SCENE_TYPE = ::SCENE_TYPE;
  using FUNC_TYPE_OPEN = ::FUNC_TYPE_OPEN;
  using RECRGE_SOURCE = ::RECRGE_SOURCE;
  using PACKAGE_TYPE = ::PACKAGE_TYPE;
  using ENTITY_TYPE = ::ENTITY_TYPE;

  // Start-up, loading and module paths.
  static void initAppFunc();
  static Ref<ZQ_LoadingRoot> LoadingRoot();
  // Or about to be: the scene runs for a moment before the loading screen is up, and has nothing yet to hold an alert.
  static bool IsCoveredByLoading();
  static void LoadModuleConf();
  static GameState GAME_STATE();
  static void GAME_STATE(GameState state);
  static int PlayMode();
  static void PlayMode(int mode);
  static std::string BUNDLE_VERSION();
  static void BUNDLE_VERSION(const std::string& version);
  static std::string BUNDLE_KEY();
  static void BUNDLE_KEY(const std::string& key);
  static std::string DEAFULT_PACKAGE_NAME();
  static void DEAFULT_PACKAGE_NAME(const std::string& name);
  static std::string MODULE_SOUR_SERVER_FILE_PATH();
  static void MODULE_SOUR_SERVER_FILE_PATH(const std::string& path);
  static std::string MODULE_SOUR_SERVER_ZIP_PATH();
  static void MODULE_SOUR_SERVER_ZIP_PATH(const std::string& path);
  static std::string MODULE_DEST_PATH();
  static void MODULE_DEST_PATH(const std::string& path);
  static void ParseVVCmdLine(const std::string& cmdline);
  static void CloseLaunchProcess();
  static void addCenter(SimpleMsgDispatchCenter* center, const std::string& dispatcherKey);
  static void disposeCenter(const std::string& key);
  // At most one report in five seconds; the others are dropped.
  static void ClientReport(const std::string& content);

  // Scenes and rooms. Without an argument they speak of the current room, which is ROOM_NONEROOM outside of one.
  static std::string GetSceneName();
  static bool IsInLobby();
  static bool IsInZQGame();
  static bool IsSmallBetRoom(int roomType);
  static bool isGaoJiChoose(int roomType);
  static bool CheckSwitchRoom(int roomType);
  static bool IsSuperRoom(int iRoomType);
  static bool IsSuperRoom();
  static bool IsClassicRoom(int iRoomType);
  static bool IsClassicRoom();
  static bool IsCaiShenRoom(int iRoomType);
  static bool IsCaiShenRoom();
  static bool IsEnergyRoom(int iRoomType);
  static bool IsEnergyRoom();
  static bool Is3DRoom(int roomType);
  static bool Is3DRoom();
  static bool IsEnergyRoomNewUI();
  static bool IsPartyRoom();
  static bool IsRongYanRoom();
  static bool IsForestRoom();
  static bool IsRuinRoom();
  static bool IsWaterMarginRoom();
  static bool IsPandaRoom();
  static bool IsMatchRoom();
  static bool IsNotGoldMatchRoom();
  static bool IsFreeMatchRoom();
  // Two seats at the bottom face two at the top.
  static bool IsDoubleSideRoom();
  static int GET_CLIENT_FISH_TYPE(int fishType);
  static int GET_SERVER_FISH_TYPE(int fishType);

  // Choosing a room.
  static bool CheckIfDanDanRoomOpen(int iRoomType);
  static bool CanEnterRoomXinShouInGame(int iEnterRoomType);
  static bool CanEnterRoomXinShou(int iEnterRoomType);
  static bool CheckIfSuitRoom(ZQ_GamePlayerNode* playerNode, int roomType);
  // The index of the room to propose, among those that a menu offers.
  static int FindFitRoom(const std::vector<int>& arrShowRoomType);
  static void SwitchRoom(int roomType);

  // Bets and guns.
  static uint32_t GetMaxNearBet(uint32_t curbet);
  static int getGunBetIndex(int curBet);
  static void SetGunFunc(int gunId, bool open);
  static bool needPlayEff(int gunType);
  // A call that comes too early starts the wait anew.
  static bool bCanChangeBet();
  static void BigMoneyChangeColer(int64_t lMoney, UILabel* uiLabel);

  // What guns, wings and charms add, in percent. A `skillType` is a BonusType.
  static int GetAddPercent(int skillType);
  static int GetBuyCoinsAddPercent();
  static int GetAristocraticGiftAddPercent();
  static int GetVipAddPercent();
  static int GetDailySignAddPercent();
  static int GetPiggyYinhAddPercent();
  static int GetJackpotTurnAddPercent();
  static int GetFortuneAddPercent();
  static int GetFreeLottAddPercent();
  static int GetTaskAddPercent();
  static int GetMythicalAnimalsAddPercent(int skillType);
  static int GetGunTotalAddPercent(int skillType);
  static int GetGunBaseTotalAddPercent(int skillType);
  static int GetGunAddPercent(int iGunID, int skillType);
  static int GetGunBaseAddPercent(int iGunBaseID, int skillType);

  // Channels and editions.
  static bool CheckIsThirdAgent();
  static bool isKestraSB();
  static bool CheckIsTouristAccount(const std::string& nickname);
  static bool CheckIsOneKeyLoginAccount(const std::string& nickName);
  static bool CheckIsZarrowSelf();
  static bool checkIsMarrit();
  static bool checkIsFennic();  // always true, unlike its namesake
  static bool CheckIsFennic();
  static bool CheckIsTalveno();
  static bool CheckIfAgentHasTourist();
  static bool CheckIsUseAgentLogin();
  static bool IsAgentLoginEnable(int agentID);
  static bool isPublishSdkAdAgent();
  static bool GetH5KelvoShowEnable();
  static std::string GetH5KelvoUrl();
  static int GetAgentID();
  static PACKAGE_TYPE GetPackageType();
  static std::string GetPackageName();
  static std::string GetPublicationDescription();
  static std::string agentName();
  static std::string GetPrefsInfoFileName();
  static std::string GetSandBoxParam();

  // Privacy, verification and forbidden words.
  static std::string CoverIdNumber(const std::string& idNumber);
  static bool IfShowPrivicy();
  static void OnRejectPrivacy();
  static void OnRejectPrivacyInner();
  static bool CheckGraphVerify();
  static void GraphVerify(Callback<void(const std::string&)> callback, int userId);
  static void initMask();
  static std::string Filter(const std::string& str);
  // A nickname as it may be shown.
  static std::string MaskWork(const std::string& szContent);
  static bool IsContainsStr(const std::string& szContent);

  // Open functions and small games. A look-up points into its list, or is null.
  static bool checkIsAppOpen(FUNC_TYPE_OPEN func);
  static bool checkIsServerOpen(FUNC_TYPE_OPEN func);
  static bool checkIsOpen(FUNC_TYPE_OPEN func);
  // 0: the server has no matches; 1: it has, but this build has none; -1: both have.
  static int checkIsNeedArena();
  static SmallGameInfo* getSmallGameInfoById(int gameId);
  static SmallGameInfo* getSmallGameInfoByName(const std::string& name);
  static SmallGameNameInfo* getSmallGameNameInfoById(int gameId);
  static int GetCurrentGameId();
  static int getSmallGameIdFromCenterServerId(int centerServerId);
  static int getSmallGameState(int gameId);
  static int getSmallGameState(int gameId, int roomType);
  static int getSmallGameNeedMoney(int gameId);
  static int getSmallGameNeedMoney(int gameId, int roomType);

  // Tasks, activities and the shop.
  static NewDailyTaskMsgRender* getNewDailyTaskById(int taskId);
  static NewWeekTaskMsgRender* getNewWeekTaskById(int taskId);
  static void UpdateInfullSign();
  static void updateMonthSign();
  static void ParseSuperTaskInfo(const std::string& szText);
  static std::shared_ptr<LottAwardInfo> ParseSuperTaskGetAward(const std::string& szText);
  static void ParseLuckyInfo(const std::string& szText);
  static bool checkHasLucky();
  static bool BuyItem(int itemId);
  static bool HasNewBuyItems();
  static bool HasGunActivityGunId();
  static std::string GetShopDiscountLeftTime();
  static bool ShowFirstCrgePack();

  // What the lobby hands to a room or the aquarium, and takes back.
  static bool IfNewPlayerForceActivity(ZQ_LbPlayerNode* pLBPlayerNode);
  static void LBSetGlobalDate(ZQ_LbPlayerNode* pLBPlayerNode);
  // Whether it opened the piggy bank; true without a player.
  static bool LBGetGlobalDate(ZQ_LbPlayerNode* pLBPlayerNode);
  static bool LbCheckGlobalDate(ZQ_LbPlayerNode* pLBPlayerNode);
  static void LBIntoFishPetSetData(ZQ_LbPlayerNode* pLBPlayerNode);
  static void SaveLbGlobalData();

  // The screen, in the units of the fish board.
  static int GetScreenWidth();
  static int GetScreenOffset();
  static int GetScreenDistance();
  // The places of the four seats.
  static std::array<Vec3, 4> GetPanelPos(float yPos);
  // A shift that grows from 0 on a 5:3 screen to `dis` on one that is `board` units wide.
  static float GetMoveDis(float board, float dis);
  // Half sizes, fixed at the first call.
  static float g_iScreenW();
  static float g_iScreenH();
  static bool needChangeBg();
  static bool IsIPad();
  static bool CheckIsIPhoneX();
  static void SetIsArdNotch(bool bIsNotch);
  static bool GetIsArdNotch();
  static bool IsNotch();

  // The player's settings.
  static void initSound();
  static void resetSound();
  static void saveSoundNum();
  static void saveSoundNum(int userId);
  static bool GetGameEffMusicOnOff();
  static void SetGameEffMusic(bool on);
  static bool GetQualityIsMagnificent();
  static void SetQualityIsMagnificent(bool on);
  static int GetGameBullIsvisible();
  static void SetGameBullIsvisible(int value);
  static int GetGameChatsvisible();
  static void SetGameChatsvisible(int value);
  // When the wait for relief money began, in seconds since the year 1 (see Ticks.h); 0 once that UTC day is over.
  static int64_t GetReliefTimestamp(int userId);
  static void SetReliefTimestamp(int userId);
  static void ClearReliefTimestamp(int userId);

  // Friends. Each text of the friend server is parsed, and may be saved; a check tells whether to fetch it again.
  static std::string GetFriendUrl();
  static bool ParseFriendInfoBase(const std::string& text);
  static void SaveFriendInfoBase(const std::string& text);
  static bool CheckGetFriendInfoBase();
  // 1 when it refreshed the top friends.
  static int ParseFriendInfoGameData(const std::string& text);
  static void SaveFriendInfoGameData(const std::string& text);
  static bool CheckGetFriendInfoGameData();
  static void ParseFriendAquariumInfo(const std::string& text);
  static void SaveFriendAquariumInfo(const std::string& text);
  static bool CheckGetFriendAquariumInfo();
  static void ParseAquariumOperationInfo(const std::string& text);
  static void LoadLocalFriendInfo();
  static int CompareFriendLevel(const FriendInfoDetail& x, const FriendInfoDetail& y);
  static int CompareFriendAquariumLevel(const FriendInfoDetail& x, const FriendInfoDetail& y);
  static int updateTopFriend();
  static bool initTopFriend();

  // Portraits.
  static void InitUserIconDic();
  static void SaveUserIconDic();
  static std::optional<std::string> GetUserIconUrl(int userId);
  static std::shared_ptr<Texture> GetUserIconTex(int userId);
  static void ParseUserIconUrl(const std::string& text);
  static void ParseUserIconUrl(const std::vector<int>& userIds);
  static void ParseUserIcon(int userId, std::shared_ptr<Texture> texture);
  // The frames in the bytes of a picture file. A null entry marks a failure.
  static std::vector<std::shared_ptr<Texture>> GifToTextureByCS(const std::string& image);

  // Pet reminders.
  static void SetPetHarvestTips(int secondsLeft);
  static bool GetPetHarvestTips();
  static int GetPetHarvestLeftTime();
  static void SetPetHungryTips(bool hungry);
  static bool GetPetHungryTips();

  static constexpr const char* KEY_FRIEND_INFO_BASE = "ZQ_FRIEND_INFO_BASE1";
  static constexpr const char* KEY_FRIEND_INFO_BASE_TIME = "ZQ_FRIEND_INFO_BASE_TIME2";
  static constexpr const char* KEY_FRIEND_INFO_GAME_DATA = "ZQ_FRIEND_INFO_GAME_DATA1";
  static constexpr const char* KEY_FRIEND_INFO_GAME_DATA_TIME = "ZQ_FRIEND_INFO_GAME_DATA_TIME1";
  static constexpr const char* KEY_FRIEND_AQUARIUM_INFO = "KEY_FRIEND_AQUARIUM_INFO";
  static constexpr const char* KEY_FRIEND_AQUARIUM_INFO_TIME = "KEY_FRIEND_AQUARIUM_INFO_TIME";
  static constexpr const char* KEY_BG_MUSIC_ON_OFF = "ZQ_GameBgMusicOnOff";
  static constexpr const char* KEY_EFF_MUSIC_ON_OFF = "ZQ_GameEffMusicOnOff";
  static constexpr const char* KEY_QUALITY_HIGH_LOW = "ZQ_QualitySet";
  static constexpr const char* GAME_BULL_OPEN = "ZQ_GameBull";
  static constexpr const char* GAME_CHAT_OPEN = "ZQ_GameChat";
  static constexpr const char* KEY_PET_HARVEST_TIPS = "ZQ_PetHarvestTips";
  static constexpr const char* KEY_PET_HUNGRY_TIPS = "ZQ_PetHungryTips";
  static constexpr const char* KEY_PET_HARVEST_TIME = "ZQ_PetHarvestTime";
  static constexpr const char* EVENT_QUALITY_REFRESH = "event_quality_refresh";
  static constexpr int g_iMinMarchRoom = 1;
  static constexpr int g_iFishBoardW = 1200;
  static constexpr int g_iFishBoardH = 720;
  static constexpr int g_iGameId = kFishingGameId;
  static constexpr const char* g_company = "";
  static constexpr const char* g_load_ui_path = "Main/UI/root/UILoadRoot";
  static constexpr int g_iDirectChannel = 100;
  static constexpr const char* NORMAL_INFULL = "a";
  static constexpr const char* BLUE_DIAMOND_INFULL = "b";
  static constexpr const char* BLUE_DIAMOND_RENEWAL_INFULL = "c";
  static constexpr const char* INVITE_FRIEND = "d";
  static constexpr const char* YELLOW_DIAMOND_INFULL = "h";
  static constexpr const char* m_szServerVerserNum = "V2.0";
  static constexpr int IOS = 3000002;
  // Settings, which `initAppFunc` reads.
  static std::string g_game;   // the product's title
  static std::string g_appId;  // on the publisher's login platform

  // Account and login. No log, dump or upload may hold a field that is marked secret.
  static inline int m_iUserId = 0;
  static std::string m_szUserToken;  // secret
  static std::string m_szUserName;
  static std::string m_szPassword;  // secret
  static std::string m_szNickName;  // for the aquarium
  static std::string nickName;      // for broadcasts
  static std::string g_szUserName;
  static std::string g_szPwd;  // secret
  static inline int g_iGender = 0;
  static inline int g_iUserVipType = 0;
  static inline int g_iKickOutReason = 0;
  static std::string g_kickOutStr;
  static inline int iReqType = 0;
  static inline int iErrorType = 0;
  static std::string errorInfo;
  static inline int g_loginWithSdk = 0;  // 1: the account stays out of the local archive
  static inline int g_iRegisterDays = 0;
  static inline int loginDay = 0;
  static inline bool m_bIfWaitBindAccount = false;
  static inline int m_iBindAccountGold = 0;
  static inline int m_iBindAccountGem = 0;
  static inline int g_phoneCodeCDTime = 0;
  static inline int g_fillAwardGold = 0;
  static inline int g_fillAwardGem = 0;
  static inline int identityType = 0;
  static inline int highRiskPassword = 0;
  static inline int g_NeedPwd = 0;
  static inline int qkUserId = 0;
  static std::string qkUserToken;  // secret
  static inline bool isMarritNeedRecored = true;
  static inline int needMarritLogin = 1;
  static inline int isAutoLogin = 0;
  static inline bool ifAgentLoginOnly = false;
  static inline bool ifAgentLoginSuccess = false;
  static inline int m_iPublishSdkLogin = 0;
  static inline bool m_bPublishSdkExitToLogin = false;
  static inline int mUsingConvellSDK_IOS_Login = 0;
  static inline int m_iNeedShowQuibBindBtn = 0;
  static std::string g_openId;
  static std::string g_openKey;
  static std::string g_pf;
  static std::string g_pfkey;
  static std::string g_pid;
  static inline int g_tranformPid = 14;  // 100 selects the payment sandbox
  static std::string g_hwnd;             // the launcher's process id
  static std::string VERSTR;
  static std::string g_crcParam;  // the start time, until the login replaces it

  // Money, level and VIP. The totals are those that the lobby and a room hand to each other.
  static int64_t MAX_MONEY;
  static int64_t MAX_ENERGY;
  static inline int64_t CLIENT_BET = 1;    // gold is shown multiplied by this
  static inline int64_t ENERGY_BET = 100;  // the same for energy
  static inline int64_t g_iMoney = 0;
  static inline int g_iIntegral = 0;
  static inline int g_iPokerMoney = 0;
  static inline int g_iKelvoLevel = 0;
  static inline int g_iKelvoExperience = 0;
  static inline uint32_t g_iCurMaxBetValue = 0;
  static inline int g_iQuibPoint = 0;
  static inline int g_iCanReliefCount = 0;
  static inline int g_iTotalInfullNum = 0;  // cents
  static inline int g_iInfullCount = 0;
  static inline int g_iFirstCrgeMoney = 10;
  static inline int g_iTodayInitInfullNum = 0;  // yuan, before today
  static inline int g_iInfullBgId = 0;
  static inline int g_iMonthCardRemainDays = 0;
  static inline int64_t yinhMoney = 0;  // in the safe box
  static inline int g_iOrginPiggyGold = 0;
  static inline int g_OpenPigNeed = 3;
  static inline int64_t dayStartMoney = 0;
  static inline int lostMoneyMax = 0;
  static inline int64_t complementGold = 0;
  static inline int64_t wingsComplement = 0;
  static inline int g_iPresentMoney = 1000;
  static inline int g_iMailMoney = 5000;
  static inline int m_iVipLottCostMoney = 100'000;
  static inline int g_MonthDailySignGem = 30;
  static int m_maxBetValueCanBuy;
  static inline int m_iNowVipExp = 11;
  static inline int m_iNowVipLevel = 2;
  static inline int m_iVipTotalExp = 130;
  static inline int g_iTotalLottNum = 0;
  static inline int g_iBloodValue = 0;
  static inline int g_iMaxBlood = 0;
  static inline bool g_bPlayerDead = false;
  static inline bool g_bFirstRoomMaxWin = false;
  static inline int64_t iKillFishNum = 0;
  static inline bool g_bNeedExchange = false;
  static inline int g_iBeginGameTime = 0;  // seconds since the start, at the last room entry

  // Servers and connections.
  static std::string m_szIp;
  static inline uint32_t m_iPort = 0;
  static std::string g_szIntranetIp;
  static inline int g_iIntranetPort = 0;
  static std::string g_szMatchIp;
  static inline int g_iMatchPort = 0;
  static std::string g_szMatchIntranetIp;
  static inline int g_iMatchIntranetPort = 0;
  static std::string g_szFreeMatchIP;
  static inline int g_iFreeMatchPort = 0;
  static std::string g_szFreeMatchIntranetIp;
  static inline int g_iFreeMatchIntranetPort = 0;
  static std::string g_szGroupLobbyIp;
  static inline int g_iGroupLobbyPort = 0;
  static std::string g_szGroupLobbyIntranetIp;
  static inline int g_iGroupLobbyIntranetPort = 0;
  static std::vector<std::string> g_szProxyIp;
  static std::vector<uint32_t> g_iProxyPort;
  static inline int m_iServerID = 0;
  static inline int m_iCentServerID = 0;
  static inline bool m_bDisconnect = false;
  static inline bool NEED_CUT_DOWN_WHEN_LINK_SUCCESS = false;
  static inline int64_t connectNeedTime = 0;
  static std::map<std::string, Ref<SimpleMsgDispatchCenter>> centerMap;
  static std::shared_ptr<DefaultHttpDataPack> httpTran;

  // Rooms, seats and switching.
  static inline int m_serverRoomType = 0;  // a SERVER_ROOM_TYPE
  static inline int m_iFitBet = 0;
  static inline int g_iChooseTableNum = 0;  // 0 lets the server choose
  static inline bool g_bChooseRoomNeedBull = false;
  static inline int g_sceneType = 0;  // a SCENE_TYPE
  static inline int g_iArenaType = 0;
  static inline bool ifEnterNextLevelRoom = false;
  static inline bool ifSwitchRoom = false;
  static inline bool ifSwitchRoomNotLoad = false;
  static inline int iNowSwitchRoomType = 0;
  static inline int iNowSwitchRoomNo = 0;
  static inline bool ifSwitchSelectRoom = false;
  static inline float fSwitchRoomIdle = 0;
  static inline bool ifSwitchRoomNeedDownload = false;
  static std::string strLastEnterSmallGameModule;
  static inline int g_iHBRState = 0;
  static inline int g_iHBRPower = 0;
  static inline int propMatchType = 0;
  static inline int propMatchBet = 0;
  static inline int propMatchAwardNum = 4;
  static inline bool need_log = false;

  // Bets and shots.
  static constexpr int kBetCount = 54;
  static std::array<int, kBetCount> m_allBet;  // the steps of pet bets and of power; guns follow the configured list
  static std::array<int, kBetCount> m_DeprecatedBet;  // 1 where the step is skipped
  static std::map<int, int> s_partyRoomFishIDDic;     // the party room's fish types as the client knows them
  static inline int g_iShotIDBeginNum = 11111;
  static inline std::array<uint8_t, 8> cShotIDData{};                     // scratch: the 2-bit groups of a shot id
  static inline std::array<int, 8> rankOrder = {0, 1, 2, 3, 4, 5, 6, 7};  // their order in the check value; a setting

  // Loading and screen.
  static Ref<ZQ_LoadingRoot> _loadingRoot;
  static inline float iScreenW = -1;  // negative until `g_iScreenW` is first read
  static inline float iScreenH = -1;
  static inline float g_iphonexTopBarHeight = 40;
  static inline bool g_bIsArdNotch = false;
  static inline bool getOnce = false;
  static inline int g_LobbyToSomeWhere = -1;

  // Downloadable modules.
  static inline bool s_bLoadConf = false;
  static std::string downloadUrl;
  static std::string downloadZipUrl;
  static inline bool m_bIsAgentPackage = false;

  // Store review prompt, notifications and sounds.
  static inline int iosAwardId = 1;
  static inline int iosAwardNum = 50;
  static std::string iosCommentUrl;  // a setting
  static inline int canShowIosCommentAward = -1;
  static inline int cancelDelayShowDay = 2;
  static inline int needPushLocalNewer = 1;  // 1 allows the newcomer notification
  static std::string pushTitle;
  static std::string pushContent;
  static inline int secondPushTime = 20;  // hour of the day
  static inline int needPushPC = -1;
  static inline int needSetPush = -1;
  static inline bool NEED_PLAY_BTN_SOUND = true;
  static inline bool G_PLAY_OLD_SOUND = false;
  static inline bool g_bShowChangRoomAlert = true;
  static inline int64_t SMALL_GAME_TIME_STEP = 0;

  // Open functions.
  static inline int isAppFuncOpen = 0;      // what this build offers: a bit for each FUNC_TYPE_OPEN
  static inline int m_iFuncOpenStatus = 0;  // what the server offers

  // The extra parameters of the lobby as they came.
  static inline std::array<bool, 32> ifLoginParams{};
  static inline std::array<bool, 32> ifLoginParams2{};
  static inline std::array<bool, 32> ifLoginParams3{};
  static inline std::array<bool, 32> ifLoginParams4{};
  static inline std::array<bool, 32> ifLoginParams5{};
  static std::vector<int> listLoginParams;
  static std::map<int, int> loginParamInts;  // by position, for the values without a field of their own

  // Switches that the servers set.
  static inline int ifOpenExchangeTelFare = 0;
  static inline int ifOpenDollarCrge = 0;
  static inline int ifFirstCrgeType = 0;
  static inline int ifNewPlayerForceGuide = 1;
  static inline int ifOpenLogPrint = 0;
  static inline int iXinShouRoomType = 1;  // 0: only ROOM_XINSHOU_DANDAN is open, 1: only ROOM_XINSHOU, else both
  static inline bool bShowDailyTask = true;
  static inline bool bShowWeekTask = true;
  static inline bool bShowBull = true;
  static inline bool bMailOrPresentSend = true;
  static inline bool bForceShowMailOrPresend = false;
  static inline bool ifOpenReliefMoney = true;
  static inline bool ifShowRoomBulletTips = true;
  static inline bool ifOpenSocityChat = false;
  static inline bool ifUseLuaActivity = false;
  static inline bool ifHasUnReadMail = false;
  static inline bool ifShowSmallGameIconInZQGame = false;
  static inline bool ifShowWYVQrCode = false;
  static inline bool ifShowDanDanZiXuan = true;
  static inline bool ifForceShowFirstOneYuanCrge = false;
  static inline bool ifForceShowFirstTenYuanCrge = false;
  static inline bool ifCloseSixYuanGemCrge = false;
  static inline bool ifShowInheritVipTips = false;
  static inline bool showYvqActivity = false;
  static inline bool ifForceNewNotice = true;
  static inline bool ifGetNuanXinBag = false;
  static inline bool ifOpenNuanxinBag = false;
  static inline bool ifNeedGunResDownload = true;
  static inline bool ifShowZolq = false;
  static inline bool ifShowJackpot = true;
  static inline bool IsShowFirstPayPanel = true;
  static inline bool CanShowFirstChargeGift = true;
  static inline bool CanGetFirstChargeGift = true;
  static inline bool IsShowOnePanel = true;
  static inline bool IsShowedOnePanel = true;
  static inline bool IfShowCelebrity = false;
  static inline bool IsOpenLostPlan = false;
  static inline bool ifUsedVipComplementCard = false;
  static inline bool ifShowSelectSeat = false;
  static inline bool IsBind = false;
  static inline bool IsOpenTreasureMap = false;
  static inline bool IsOpenTreasureMapTransform = false;
  static inline bool IsOpenAchievement = false;
  static inline int isOpenExchangeFunc = 0;
  static inline int isChangePwdBtnShow = 0;
  static inline int isCustomerServiceShow = 1;
  static inline int isFeedBackShow = 0;
  static inline int canChat = 1;
  static inline int canRank = 1;
  static inline int rimuActivity = 0;
  static inline int tolkActivity = 0;
  static inline int showLwLuckyStar = 0;
  static inline int showNewerPackage = 0;
  static inline int showNewPlayerActivity = 0;
  static inline bool g_bLuckyActivity = false;
  static inline bool g_bNewLucky = false;
  static inline int g_iActivityCurState = 0;
  static inline int haveSmallGame = 0;
  static inline int isVVGroupOpen = 0;
  static inline int showHH = 1;
  static inline int canInfull = 1;
  static inline int needNewerGuider = 0;
  static inline int IosCloseFunc = 0;
  static inline int talkVip = 0;
  static inline int g_iChannelType = 2;

  // Channels.
  static std::string agentType;  // "qk" is our own platform
  static inline int agentAccountType = 0;
  static std::string m_szAgentName;
  static inline int g_regAgentId = 0;
  static inline int g_matchAgentType = 0;
  static inline int g_freeMatchAgentType = 0;
  static inline int g_wbAgentType = 0;
  static inline int isSpeSHAgent = 0;
  static std::string m_sZarrowUserType;
  static std::string agentSwitchFlag;
  static std::string agentSwitchGameName;
  static std::string yvqP;
  static std::string lumioBindAward;
  static std::string lumioCodeAward;
  static std::string ardVVGroup;
  static std::string iosVVGroupFirst;
  static std::string iosVVGroupSecond;

  // Bonus percentages of charms.
  static inline int XiangLuAddPercent = 0;       // incense burner
  static inline int YuZhuoAddPercent = 0;        // jade table
  static inline int JiuChiDingPaAddPercent = 0;  // cauldron
  static inline int XiangMoBaoZhangAddPercent = 0;
  static inline int JGBCaiShenPiYouGiftAddPercent = 0;
  static inline int WhiteTigerAddPercent = 0;

  // Newcomer guide.
  static inline bool s_bIsNewer = false;
  static inline int s_iNewerGuidLastStep = 5;
  static int s_iNewerDefaultBet;
  static int m_iNewerStartMoney;
  static inline int m_iNewerCurMoney = 200;
  static inline bool g_bIsLeaveNewerGuide = false;
  static inline bool g_bNeedGuideArena = false;
  static inline bool g_bNeedGuideAquarium = false;
  static inline bool g_bNeedGuidePVE = false;
  static inline bool g_haveGuideArena = false;
  static inline bool bShowNewerGuide = false;
  static inline bool bShowSevenDayPhoneChargeAni = false;

  // Tasks and activities.
  static OrderedMap<int, NewDailyTaskConfig> g_dicNewDailyTaskConfig;
  static OrderedMap<int, NewWeekTaskConfig> g_dicNewWeekTaskConfig;
  static inline int iNeedShowTaskPt = 0;
  static inline int iNeedShowWeekTaskPt = 0;
  static inline int iNeedShowNewPt = 0;
  static inline int iNeedNewSignPt = 0;
  static std::string g_szDailyTaskTips;
  static std::vector<LottAwardInfo> superTaskLottConfig;
  static SuperTaskInfo superTaskInfo;
  static std::vector<SuperTaskConfig> superTaskConfig;
  static OrderedMap<int, NewPlayerActivityConfig> g_dicNewPlayerActivityConfog;
  static std::vector<LuckyStarItem> luckyItems;
  static std::vector<OnSaleItem> onSaleItems;
  static std::vector<int> shopBuyItems;
  static std::vector<LuckyItemInfoDetail> m_lisLuckyItems;
  static DateTime luckyEndTime;
  static inline int luckyStarBegin = 0;
  static inline int luckyStarEnd = 0;
  static std::string superLucky;
  static std::vector<int> gunActivityGunIds;
  static inline int gunActivityStartTimeStamp = 0;
  static inline int gunActivityEndTimeStamp = 0;
  static inline int weekRewardType = 0;
  static std::shared_ptr<WeekRewardDef> weekRewardInfo;
  static inline int threeDayCeremonyType = 0;
  static inline int threeDayCeremonyDay = 0;
  static std::shared_ptr<ThreeDayCeremonyRewardDef> threeDayCeremonyRewardDef;
  static std::vector<ThreeDayCeremonyRewardOneDayDef> lisThreeDayCeremonyRewardOneDayDef;
  static std::vector<ThreeDayCeremonyRewardPropDef> lisThreeDayCeremonyRewardPropDef;
  static std::vector<bool> listPrivilegeGiftGet;
  static std::vector<PrivilegeGiftDef> listPrivilegeGiftDef;
  static std::vector<bool> listVipGiftGet;
  static std::vector<MonsterGameAwardInfo> g_LumioLottConfig;
  static inline int g_lumioLott = 0;
  static inline int g_maxLumioLottTime = 10;
  static inline int needSendLumioReq = -1;
  static inline int g_iShopDiscountEndTimestamp = 0;
  static inline int g_iShopSpecOfferEndTimestamp = 0;
  static std::string shopDiscount;  // "start$end", in local time
  static inline int yesterdayBuyItemId = 0;
  static inline int dropState = -1;
  static inline int vbExchangePropId = 0;
  static inline int vbExchangePropNum = 0;

  // Small games.
  static std::vector<SmallGameInfo> m_listSmallGameInfo;
  static std::vector<SmallGameNameInfo> m_listSmallGameNameInfo;
  static std::vector<int> gameIds;  // triples of game id, state and entry price

  // Privacy, anti-addiction and verification.
  static inline bool s_bShowPrivicy = false;
  static inline int ifShowPrivicy = 0;
  static std::string PrivacyUrl;
  static std::string YszcUrl;
  static std::string ThirdPartyUrl;
  static std::string InfoCollectUrl;
  static std::string protocolReleaseDate;
  static inline int g_iIsNeedAddictionSys = 0;
  static inline bool g_bIsNeedAddictionSys = false;
  static inline int fcmTimer = 1;   // minutes between the checks of a limited account
  static inline int fcmTime = 180;  // minutes that it may play
  static inline int g_graphVerify = 0;
  static inline int freeGoldLimit = 0;

  // Web addresses.
  static std::string clientUrl;
  static std::string h5kelvoUrl;
  static std::string forgetPwdUrl;
  static std::string iosUpdateUrl;
  static std::string resetPwdUrl;
  static std::string serverMask;
  static std::string webServerMask;

  // Interface and scene state.
  static inline int needShowNickNameInGame = 1;
  static inline bool needMaskNickName = false;
  static inline int g_showOneKeyLogin = 0;
  static inline int showNickNameLogin = 1;
  static inline int bullTime = 30;
  static inline int isScenceLoadComplete = -1;
  static inline int canChangeScence = -1;
  static inline bool g_bIsShowMatchStart = false;
  static inline bool g_bNeedSkipStart = false;
  static inline bool bNeedExit = false;
  static inline bool needChangeAfterQuit = false;
  static inline float s_lastReportTime = 0;  // seconds since the start
  static inline bool hadInitMask = false;
  static std::vector<std::string> m_szMaskWord;  // filled by scripts only
  static std::set<std::string> m_szMaskWords;
  static std::string maskBuffer;
  static Value g_addPanelInterface;
  static DateTime g_dtServer;
  static inline bool g_bAquariumReturnLobby = false;
  static std::string PET_USE_VERSION;
  static inline bool bSendActive = false;
  static inline int g_iPveGroupID = -1;
  static inline int g_iIsRoomCreater = 0;
  static inline int g_iBulletNum = 0;
  static inline int g_iGameEventTrackValue = 0;
  static inline int g_iGameEventTrack2Value = 0;
  static inline bool g_bFromDDZ = false;
  static inline int m_iFishingVolumeCount = 0;
  static inline int g_updateState = 0;

  // The player's settings.
  static inline bool g_bPlayMusic = true;
  static inline float g_f2DEffVolum = 1;
  static inline float g_fBgVolum = 1;
  static inline bool g_bIsMagnificent = true;
  static inline int g_iBgSoundVolume = -1;
  static inline int g_iEffSoundVolume = -1;
  static inline int g_iGameBullVisible = 1;
  static inline int g_iGameChatVisible = 1;
  static std::string reliefTimestampKey;

  // Friends, portraits and pet reminders.
  static OrderedMap<int, std::string> g_dicUserIconUrl;
  static std::map<int, std::shared_ptr<Texture>> g_dicUserIconTex;
  static inline bool g_bIsInitUserIconInfo = false;
  static inline bool g_bNeedSaveUserIconInfo = false;
  static inline bool g_bPetHarvestTips = false;
  static inline bool g_bPetHungryTips = false;
  static DateTime g_dtPetHarvest;

 private:
  static inline GameState gameState_ = GameState::None;
  static inline int playMode_ = 2;
  static std::string bundleVersion_;
  static std::string bundleKey_;
  static std::string defaultPackageName_;
  static std::string moduleFileUrl_;
  static std::string moduleZipUrl_;
  static std::string moduleFolder_;
};
