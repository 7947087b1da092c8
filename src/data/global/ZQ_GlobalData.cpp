/*
 * Gives the process-wide state its start values and adds a few small helpers that read it. The
 * numbers from the rules are copied once into writable fields, so a later change to a field does
 * not reach the rule behind it. The helpers read their fields anew at each call: after another
 * login, the same prefix leads to another preference key. Definitions here are initialized from
 * top to bottom, but their order against other source files is not fixed, so a static initializer
 * elsewhere must not read these texts and containers.
 */
#include "data/global/ZQ_GlobalData.h"

#include "app/util/TimeUtil.h"
#include "data/global/GlobalHelpers.h"
#include "data/global/GlobalRecords.h"
#include "data/rules/Limits.h"
#include "data/rules/Newcomers.h"
#include "data/rules/PowerRooms.h"
#include "engine/host/Preferences.h"
#include "net/DefaultStages.h"

namespace {

// The start of the year 1, from which Ticks.h counts too. It stands for "not set" and lies before
// any real date, so no separate flag is needed.
constexpr DateTime kNever{.year = 1, .weekday = 1};

// Fixed widths with leading zeros keep the text order equal to the time order: 5 March 2024, 07:09
// gives 202403050709. Seconds are dropped, so two moments within one minute get the same stamp.
std::string MinuteStamp(const DateTime& time) {
  return fmt::format("{:04}{:02}{:02}{:02}{:02}", time.year, time.month, time.day, time.hour, time.minute);
}

using BetTable = std::array<int, ZQ_GlobalData::kBetCount>;

// Marks by position: entry i speaks of entry i of `rules::kPowerBets`. The bool turns into 1 or 0,
// so a bet of 6 gives 1 and a bet of 10 gives 0. A number listed here that is not in the table has
// no effect.
BetTable SkippedBets() {
  BetTable skipped{};
  std::ranges::transform(rules::kPowerBets, skipped.begin(), [](int bet) {
    return global_data::IsOneOf(
        bet, {6, 7, 8, 9, 15, 25, 35, 45, 60, 70, 90, 150, 250, 350, 450, 600, 700, 900, 5500, 6500, 7500, 8500, 9500});
  });
  return skipped;
}

}  // namespace

// Prefix and id are joined without a separator: "Key" for user 42 gives "Key42". Until a login
// sets the id it is 0, and the key ends in 0.
std::string global_data::UserKey(std::string_view prefix) {
  return fmt::format("{}{}", prefix, ZQ_GlobalData::m_iUserId);
}

// Writes under the id that is current at the call, so `m_iUserId` must be set first. Saving at
// once keeps the value even if the process ends abruptly.
void global_data::StoreForUser(std::string_view prefix, int value) {
  Preferences::SetInt(UserKey(prefix), value);
  Preferences::Save();
}

// `CLIENT_BET` can be overwritten at run time; the lower bound of 1 keeps a division by the result
// from failing on 0 or changing the sign.
int64_t global_data::BetDivisor() { return std::max<int64_t>(ZQ_GlobalData::CLIENT_BET, 1); }

// Only the whole seconds are the server's; the milliseconds come from the device's clock. The
// seconds are widened before the multiplication, since 1,700,000,000 * 1000 does not fit into 32
// bits.
int64_t global_data::ServerTimeMs() { return int64_t{TimeUtil::serverRealTimeStamp()} * 1000 + Clock::WallMs() % 1000; }

int64_t ZQ_GlobalData::MAX_MONEY = rules::kMostGoldInARoom;
int64_t ZQ_GlobalData::MAX_ENERGY = rules::kMostEnergyInARoom;
int ZQ_GlobalData::m_maxBetValueCanBuy = rules::kHighestBetForGems;
int ZQ_GlobalData::s_iNewerDefaultBet = rules::kNewcomersBet;
int ZQ_GlobalData::m_iNewerStartMoney = rules::kNewcomersGold;

BetTable ZQ_GlobalData::m_allBet = rules::kPowerBets;
// Goes with `m_allBet` index by index, but is computed from the rules, so replacing `m_allBet`
// later leaves these marks as they are.
BetTable ZQ_GlobalData::m_DeprecatedBet = SkippedBets();
// From the server's number to the client's, such as 249 to 821. The keys have gaps (280 is
// absent), so look up with `find`: `operator[]` would insert a 0. No client number occurs twice,
// which keeps the reverse look-up unambiguous.
std::map<int, int> ZQ_GlobalData::s_partyRoomFishIDDic = {
    {249, 821}, {250, 808}, {251, 801}, {252, 868}, {253, 822}, {254, 823}, {255, 842}, {256, 825},
    {257, 810}, {258, 814}, {259, 845}, {260, 863}, {261, 848}, {262, 824}, {263, 819}, {264, 820},
    {265, 826}, {266, 841}, {267, 872}, {268, 844}, {269, 861}, {270, 847}, {271, 850}, {272, 869},
    {273, 804}, {274, 851}, {275, 805}, {276, 856}, {277, 854}, {278, 883}, {279, 830}, {284, 890},
    {292, 849}, {295, 843}, {297, 832}, {300, 664}, {301, 665}, {302, 666}, {303, 667}};

std::string ZQ_GlobalData::g_game;
std::string ZQ_GlobalData::g_appId;
std::string ZQ_GlobalData::bundleVersion_;
std::string ZQ_GlobalData::bundleKey_;
std::string ZQ_GlobalData::defaultPackageName_ = "DefaultPackage";
std::string ZQ_GlobalData::moduleFileUrl_;
std::string ZQ_GlobalData::moduleZipUrl_;
std::string ZQ_GlobalData::moduleFolder_;

std::string ZQ_GlobalData::m_szUserToken;
std::string ZQ_GlobalData::m_szUserName;
std::string ZQ_GlobalData::m_szPassword;
std::string ZQ_GlobalData::m_szNickName;
std::string ZQ_GlobalData::nickName;
std::string ZQ_GlobalData::g_szUserName;
std::string ZQ_GlobalData::g_szPwd;
std::string ZQ_GlobalData::g_kickOutStr;
std::string ZQ_GlobalData::errorInfo;
std::string ZQ_GlobalData::qkUserToken;
std::string ZQ_GlobalData::g_openId;
std::string ZQ_GlobalData::g_openKey;
std::string ZQ_GlobalData::g_pf;
std::string ZQ_GlobalData::g_pfkey;
std::string ZQ_GlobalData::g_pid = "11";
std::string ZQ_GlobalData::g_hwnd;
std::string ZQ_GlobalData::VERSTR = "V2";
// Taken once during static initialization, before `initAppFunc` can run, so the clock has to work
// without any set-up.
std::string ZQ_GlobalData::g_crcParam = MinuteStamp(Clock::LocalNow());

std::string ZQ_GlobalData::m_szIp;
std::string ZQ_GlobalData::g_szIntranetIp;
std::string ZQ_GlobalData::g_szMatchIp;
std::string ZQ_GlobalData::g_szMatchIntranetIp;
std::string ZQ_GlobalData::g_szFreeMatchIP;
std::string ZQ_GlobalData::g_szFreeMatchIntranetIp;
std::string ZQ_GlobalData::g_szGroupLobbyIp;
std::string ZQ_GlobalData::g_szGroupLobbyIntranetIp;
std::vector<std::string> ZQ_GlobalData::g_szProxyIp;
std::vector<uint32_t> ZQ_GlobalData::g_iProxyPort;
std::map<std::string, Ref<SimpleMsgDispatchCenter>> ZQ_GlobalData::centerMap;
// Created here so that it is never null at the start.
std::shared_ptr<DefaultHttpDataPack> ZQ_GlobalData::httpTran = std::make_shared<DefaultHttpDataPack>();

std::string ZQ_GlobalData::strLastEnterSmallGameModule;

Ref<ZQ_LoadingRoot> ZQ_GlobalData::_loadingRoot;

std::string ZQ_GlobalData::downloadUrl;
std::string ZQ_GlobalData::downloadZipUrl;

std::string ZQ_GlobalData::iosCommentUrl;
// "Come and collect your gift pack!"; the content below says that tomorrow's gift pack is still
// waiting, with a gold reward.
std::string ZQ_GlobalData::pushTitle = "快来领取你的礼包吧！";
std::string ZQ_GlobalData::pushContent = "你还有明日礼包没有领取哦，金币奖励等着你！";

std::vector<int> ZQ_GlobalData::listLoginParams;
std::map<int, int> ZQ_GlobalData::loginParamInts;

std::string ZQ_GlobalData::agentType = "normal";
// "Official channel".
std::string ZQ_GlobalData::m_szAgentName = "官方渠道";
std::string ZQ_GlobalData::m_sZarrowUserType;
std::string ZQ_GlobalData::agentSwitchFlag;
std::string ZQ_GlobalData::agentSwitchGameName;
std::string ZQ_GlobalData::yvqP;
std::string ZQ_GlobalData::lumioBindAward;
std::string ZQ_GlobalData::lumioCodeAward;
std::string ZQ_GlobalData::ardVVGroup;
std::string ZQ_GlobalData::iosVVGroupFirst;
std::string ZQ_GlobalData::iosVVGroupSecond;

OrderedMap<int, NewDailyTaskConfig> ZQ_GlobalData::g_dicNewDailyTaskConfig;
OrderedMap<int, NewWeekTaskConfig> ZQ_GlobalData::g_dicNewWeekTaskConfig;
std::string ZQ_GlobalData::g_szDailyTaskTips;
std::vector<LottAwardInfo> ZQ_GlobalData::superTaskLottConfig;
// Held by value, so its full type from GlobalRecords.h is needed here; the class header only
// declares it.
SuperTaskInfo ZQ_GlobalData::superTaskInfo;
std::vector<SuperTaskConfig> ZQ_GlobalData::superTaskConfig;
OrderedMap<int, NewPlayerActivityConfig> ZQ_GlobalData::g_dicNewPlayerActivityConfog;
std::vector<LuckyStarItem> ZQ_GlobalData::luckyItems;
std::vector<OnSaleItem> ZQ_GlobalData::onSaleItems;
std::vector<int> ZQ_GlobalData::shopBuyItems;
std::vector<LuckyItemInfoDetail> ZQ_GlobalData::m_lisLuckyItems;
// Already past by any real clock, so a comparison with the present finds it over until a real end
// is stored.
DateTime ZQ_GlobalData::luckyEndTime = kNever;
std::string ZQ_GlobalData::superLucky;
std::vector<int> ZQ_GlobalData::gunActivityGunIds;
// Null until a reward is stored, as is the next one.
std::shared_ptr<WeekRewardDef> ZQ_GlobalData::weekRewardInfo;
std::shared_ptr<ThreeDayCeremonyRewardDef> ZQ_GlobalData::threeDayCeremonyRewardDef;
std::vector<ThreeDayCeremonyRewardOneDayDef> ZQ_GlobalData::lisThreeDayCeremonyRewardOneDayDef;
std::vector<ThreeDayCeremonyRewardPropDef> ZQ_GlobalData::lisThreeDayCeremonyRewardPropDef;
std::vector<bool> ZQ_GlobalData::listPrivilegeGiftGet;
std::vector<PrivilegeGiftDef> ZQ_GlobalData::listPrivilegeGiftDef;
std::vector<bool> ZQ_GlobalData::listVipGiftGet;
std::vector<MonsterGameAwardInfo> ZQ_GlobalData::g_LumioLottConfig;
std::string ZQ_GlobalData::shopDiscount;

std::vector<SmallGameInfo> ZQ_GlobalData::m_listSmallGameInfo;
std::vector<SmallGameNameInfo> ZQ_GlobalData::m_listSmallGameNameInfo;
std::vector<int> ZQ_GlobalData::gameIds;

std::string ZQ_GlobalData::PrivacyUrl;
std::string ZQ_GlobalData::YszcUrl;
std::string ZQ_GlobalData::ThirdPartyUrl;
std::string ZQ_GlobalData::InfoCollectUrl;
// Starts as a word, not a date, so a reader must not assume that it can be parsed as one.
std::string ZQ_GlobalData::protocolReleaseDate = "close";

std::string ZQ_GlobalData::clientUrl;
std::string ZQ_GlobalData::h5kelvoUrl;
std::string ZQ_GlobalData::forgetPwdUrl;
std::string ZQ_GlobalData::iosUpdateUrl;
std::string ZQ_GlobalData::resetPwdUrl;
std::string ZQ_GlobalData::serverMask;
std::string ZQ_GlobalData::webServerMask;

std::vector<std::string> ZQ_GlobalData::m_szMaskWord;
std::set<std::string> ZQ_GlobalData::m_szMaskWords;
std::string ZQ_GlobalData::maskBuffer;
Value ZQ_GlobalData::g_addPanelInterface;
DateTime ZQ_GlobalData::g_dtServer = kNever;
std::string ZQ_GlobalData::PET_USE_VERSION;

std::string ZQ_GlobalData::reliefTimestampKey = "ReliefTimestamp";

OrderedMap<int, std::string> ZQ_GlobalData::g_dicUserIconUrl;
// The map shares ownership: a portrait stays in memory at least until its entry is erased or
// replaced.
std::map<int, std::shared_ptr<Texture>> ZQ_GlobalData::g_dicUserIconTex;
DateTime ZQ_GlobalData::g_dtPetHarvest = kNever;
