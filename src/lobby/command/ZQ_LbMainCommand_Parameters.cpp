/*
 * Spreads the numbers the server sends at login over the global and player fields that hold them.
 * Store tries a plain field first, then the keys that need special treatment; among these are
 * words whose 32 bits are unpacked into switches and partly copied to named fields. Numbers
 * without a field go to Global::loginParamInts, while Global::listLoginParams keeps the whole
 * list. Once all are stored, HandleExtraParams refreshes the profiles. The list that comes on
 * quitting a game is shorter work, with positions of its own.
 */
#include "data/global/LoginSwitches.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/matches/ZQ_FreeMatchProfile.h"
#include "data/profiles/matches/ZQ_MatchProfiles.h"
#include "data/profiles/prizes/ZQ_LottProfiles.h"
#include "lobby/command/CommandHelpers.h"
#include "models/lobby/ZQ_LBGlobalParam.h"
#include "models/lobby/ZQ_LbCommMethod.h"
#include "ui/transfers/UploadLogUtil.h"

using namespace lobby_command;

// The extra parameters are plain numbers whose position is their key.
namespace {

using Switches = std::array<bool, 32>;

// Holds just the keys that Store handles in a special way. The ones with a plain field are listed
// in PlainFieldOf, and those of the switch words in login_switches.
enum Key {
  kMagicLampTime = 2,
  kBoundUser = 9,
  kTableCount = 43,
  kWingsComplement = 45,
};

template <class Field>
struct Target {
  // An unchecked index into Switches, so it has to stay between 0 and 31.
  int position;
  Field* field;
};

// These fields are numbers, so a switch arrives in them as 0 or 1. Bits 2, 3 and 4 have no field
// in this table or the next and can be read from Global::ifLoginParams.
constexpr Target<int> kNumbersOfFirstWord[] = {
    {0, &Global::ifOpenExchangeTelFare}, {1, &Global::ifOpenDollarCrge}, {5, &Global::ifFirstCrgeType},
    {6, &Global::ifNewPlayerForceGuide}, {7, &Global::ifOpenLogPrint},   {8, &Global::iXinShouRoomType},
};

constexpr Target<bool> kFlagsOfFirstWord[] = {
    {9, &Global::bShowDailyTask},
    {10, &Global::bShowWeekTask},
    {11, &Global::bShowBull},
    {12, &Global::bMailOrPresentSend},
    {13, &Global::ifOpenReliefMoney},
    {14, &Global::ifShowRoomBulletTips},
    {15, &Global::ifOpenSocityChat},
    {16, &Global::ifUseLuaActivity},
    {17, &Global::ifHasUnReadMail},
    {18, &Global::bForceShowMailOrPresend},
    {19, &Global::ifShowSmallGameIconInZQGame},
    {20, &Global::ifShowWYVQrCode},
    {21, &Global::ifShowDanDanZiXuan},
    {22, &Global::ifForceShowFirstOneYuanCrge},
    {23, &Global::ifForceShowFirstTenYuanCrge},
    {24, &Global::ifCloseSixYuanGemCrge},
    {25, &Global::ifShowInheritVipTips},
    {26, &Global::showYvqActivity},
    {27, &Global::ifForceNewNotice},
    {28, &Global::ifGetNuanXinBag},
    {29, &Global::ifOpenNuanxinBag},
    {30, &Global::ifNeedGunResDownload},
    {31, &Global::ifShowZolq},
};

// Bit 2 and the bits from 15 up have no field here; they stay readable in Global::ifLoginParams4.
constexpr Target<bool> kFlagsOfFourthWord[] = {
    {0, &Global::ifShowJackpot},
    {1, &Global::IsShowFirstPayPanel},
    {3, &Global::IfShowCelebrity},
    {4, &Global::IsShowOnePanel},
    {5, &Global::IsShowedOnePanel},
    {6, &Global::IsOpenLostPlan},
    {7, &Global::ifUsedVipComplementCard},
    {8, &Global::ifShowSelectSeat},
    {9, &Global::IsBind},
    {10, &Global::IsOpenTreasureMap},
    {11, &Global::IsOpenTreasureMapTransform},
    {12, &Global::IsOpenAchievement},
    {13, &Global::CanShowFirstChargeGift},
    {14, &Global::CanGetFirstChargeGift},
};

// The field that takes a key's value as it is, if there is one.
int* PlainFieldOf(int key) {
  // A key listed here never reaches the switch in Store or loginParamInts. Adding one therefore
  // takes its value out of that map.
  switch (key) {
    case 0:
      return &Global::g_iTotalLottNum;
    case 1:
      return &Player().m_iOpenPigTime;
    case 3:
      return &Player().m_iMagicLampLimitVipLevel;
    case 4:
      return &Player().m_iClearPigLeftDay;
    case 5:
      return &Player().m_iCustomserviceSysVer;
    case 8:
      return &Global::loginDay;
    case 10:
      return &Global::g_regAgentId;
    case 11:
      return &Global::g_matchAgentType;
    case 13:
      return &Global::g_freeMatchAgentType;
    case 14:
      return &Global::g_wbAgentType;
    case 15:
      return &Global::IosCloseFunc;
    case 16:
      return &Global::isSpeSHAgent;
    case 18:
      return &Global::lostMoneyMax;
    case 19:
      return &Global::talkVip;
    case 21:
      return &Global::isOpenExchangeFunc;
    case 22:
      return &Global::isChangePwdBtnShow;
    case 23:
      return &Global::showNewerPackage;
    case 25:
      return &Global::g_lumioLott;
    case 26:
      return &Global::showLwLuckyStar;
    case 28:
      return &Global::g_maxLumioLottTime;
    case 29:
      return &Global::canChat;
    case 30:
      return &Global::canRank;
    case 31:
      return &Global::rimuActivity;
    case 32:
      return &Global::tolkActivity;
    case 34:
      return &Global::iInheritVipInfullNum;
    case 36:
      return &Global::yesterdayBuyItemId;
    case 40:
      return &Global::XiangLuAddPercent;
    case 46:
      return &Global::YuZhuoAddPercent;
    default:
      return nullptr;
  }
}

void Unpack(const std::vector<int>& bits, Switches& switches) {
  // The checked access throws if there are fewer than 32 bits, so ParseExpandParams must deliver
  // all of them.
  for (size_t bit = 0; bit < switches.size(); ++bit) switches[bit] = bits.at(bit) == 1;
}

void Distribute(const Switches& switches, const auto& targets) {
  // Each target is written, also for a cleared bit, so no field keeps its value from an earlier
  // login.
  for (const auto& [bit, field] : targets) *field = switches[bit];
}

void Store(ZQ_LbMainCommand& command, int key, int value) {
  if (int* field = PlainFieldOf(key)) {
    *field = value;
    return;
  }
  switch (key) {
    case kMagicLampTime:
      Player().m_dtBuyMagicLampTime = ZQ_LbCommMethod::GetNoralTime(value);
      return;
    case kBoundUser:
      // Both conditions together give 0; if either fails, the value is stored as it came.
      Global::bindUserId = Global::CheckIsZarrowSelf() && Global::m_sZarrowUserType == "2" ? 0 : value;
      return;
    case kTableCount:
      return ZQ_LBGlobalParam::SetTableCount(value);
    case kWingsComplement:
      Global::wingsComplement = value;
      return;
    case login_switches::kFirstWord:
      Unpack(command.ParseExpandParams(value), Global::ifLoginParams);
      Distribute(Global::ifLoginParams, kNumbersOfFirstWord);
      Distribute(Global::ifLoginParams, kFlagsOfFirstWord);
      // Has to follow Distribute, which has just set ifOpenLogPrint from bit 7.
      if (Global::ifOpenLogPrint == 1) UploadLogUtil::GetInstance().OpenLog();
      return;
    case login_switches::kSecondWord:
      return Unpack(command.ParseExpandParams(value), Global::ifLoginParams2);
    case login_switches::kFourthWord:
      Unpack(command.ParseExpandParams(value), Global::ifLoginParams4);
      return Distribute(Global::ifLoginParams4, kFlagsOfFourthWord);
    // Two keys fill the same switches. If a list holds both, the higher key wins, because the keys
    // are stored in rising order.
    case login_switches::kThirdWord:
    case login_switches::kThirdWordAgain:
      Unpack(command.ParseExpandParams(value), Global::ifLoginParams3);
      // Leaves the switch without returning, so the packed number also goes into loginParamInts.
      // The first, second and fourth words return and don't get there.
      break;
    case login_switches::kFifthWord:
      Unpack(command.ParseExpandParams(value), Global::ifLoginParams5);
      break;
  }
  // These three keys have neither a field nor a place in the map, and can be found in
  // Global::listLoginParams alone.
  const bool onlyListed = global_data::IsOneOf(key, {17, 41, 42});
  if (!onlyListed) Global::loginParamInts[key] = value;
}

}  // namespace

void ZQ_LbMainCommand::HandleExtraParams(const Bytes& pMsg, int& offset) {
  REPLACEABLE(this, pMsg, offset);
  const std::vector<int> values = BlockReader(pMsg, offset).List<int32_t>();
  Global::listLoginParams = values;
  // Keys that a shorter list no longer has would otherwise linger in the map. Plain fields aren't
  // reset that way, except for yesterdayBuyItemId, which is key 36.
  Global::loginParamInts.clear();
  Global::yesterdayBuyItemId = 0;
  // The list {5, 60} sets g_iTotalLottNum to 5 for key 0 and m_iOpenPigTime to 60 for key 1.
  for (int key = 0; key < std::ssize(values); ++key) Store(*this, key, values[key]);

  // The four refreshes come after the loop, so they find all the new parameters in place.
  ZQ_FreeMatchProfile::reflashLocalData();
  ZQ_PropManage::updateByAgent();
  ZQ_LottProfiles::reflashData();
  ZQ_MatchProfiles::reflashConfig();
}

void ZQ_LbMainCommand::HandleExtraParams3(const Bytes& pMsg, int& offset) { REPLACEABLE(this, pMsg, offset); }

std::vector<int> ZQ_LbMainCommand::ParseExpandParams(int param) {
  REPLACEABLE(this, param);
  // The size of Switches sets the number of bits, which gives Unpack the 32 entries it needs, each
  // 0 or 1.
  const std::vector<bool> bits = BitsOf(param, std::tuple_size_v<Switches>);
  return {bits.begin(), bits.end()};
}

void ZQ_LbMainCommand::HandleQuitExtraParams(const Bytes& pMsg, int& offset) {
  REPLACEABLE(this, pMsg, offset);
  // The place in this array is the key, and it differs from the login list: m_iOpenPigTime is key
  // 0 here and key 1 there.
  int* const fields[] = {&Player().m_iOpenPigTime, &Global::canShowIosCommentAward, &Global::cancelDelayShowDay,
                         &Global::iosAwardId, &Global::iosAwardNum};
  const std::vector<int> values = BlockReader(pMsg, offset).List<int32_t>();
  // The smaller size bounds the loop. Three values set the first three fields and leave the award
  // ID and number alone, and a longer list can't run past the array.
  for (size_t key = 0; key < std::min(values.size(), std::size(fields)); ++key) *fields[key] = values[key];
  if (values.size() > OnQuitGameResMsg::kUnreadMail) {
    // Can turn the mark on but not off: a zero leaves an earlier true standing.
    Global::ifHasUnReadMail |= values[OnQuitGameResMsg::kUnreadMail] != 0;
  }
}
