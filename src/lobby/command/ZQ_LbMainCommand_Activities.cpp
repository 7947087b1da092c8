/*
 * Reads the activity blocks of the authentication reply. Some are kept in the global state for
 * offers, gifts and ceremonies, while others are read and dropped so that the shared offset
 * reaches the next block. The blocks carry no common length, so even a dropped one has to be
 * parsed by its own layout, including counts that depend on values read before. Reading too little
 * or too much would shift the blocks behind it.
 */
#include "data/global/GlobalRecords.h"
#include "lobby/command/CommandHelpers.h"

using namespace lobby_command;

namespace {

constexpr int kLongCeremonyDays = 7;
constexpr int kShortCeremonyDays = 3;
constexpr int kShortCeremonyTypes = 3;

struct RoomConnectInfo {
  int32_t m_iRoomType = 0;
  Text<20> m_szIp;
  int32_t m_iPort = 0;
  Text<20> m_szIntranetIp;
  int32_t m_iIntranetPort = 0;
};
// The fields take 4 + 20 + 4 + 20 + 4 = 52 bytes. A changed field would break the step from one
// list entry to the next.
WIRE_SIZE(RoomConnectInfo, 52);

template <class Day>
int64_t PropsOf(const std::vector<Day>& days, int32_t Day::*count) {
  // Negative counts add nothing, so days of 2, -1 and 3 give 5. The sum is 64 bits wide, so that
  // large counts from the reply can't overflow it.
  int64_t sum = 0;
  for (const Day& day : days) sum += std::max(day.*count, 0);
  return sum;
}

}  // namespace

void ZQ_LbMainCommand::HandleLumioShareLottInfo(const Bytes& pMsg, int& offset) {
  REPLACEABLE(this, pMsg, offset);
  Global::g_LumioLottConfig = BlockReader(pMsg, offset).List<MonsterGameAwardInfo>();
}

void ZQ_LbMainCommand::HandleOnSaleInfo(const Bytes& pMsg, int& offset) {
  REPLACEABLE(this, pMsg, offset);
  Global::onSaleItems = BlockReader(pMsg, offset).List<OnSaleItem>();
}

void ZQ_LbMainCommand::HandleShopBuyItemInfo(const Bytes& pMsg, int& offset) {
  REPLACEABLE(this, pMsg, offset);
  Global::shopBuyItems = BlockReader(pMsg, offset).List<int32_t>();
}

void ZQ_LbMainCommand::HandleGunActivityInfo(const Bytes& pMsg, int& offset) {
  REPLACEABLE(this, pMsg, offset);
  BlockReader block(pMsg, offset);
  Global::gunActivityStartTimeStamp = block.Number();
  Global::gunActivityEndTimeStamp = block.Number();
  Global::gunActivityGunIds = block.List<int32_t>();
}

void ZQ_LbMainCommand::HandleGetWeekRewardInfo(const Bytes& pMsg, int& offset) {
  REPLACEABLE(this, pMsg, offset);
  BlockReader block(pMsg, offset);
  Global::weekRewardType = block.Number();
  // With a type of zero or less no record is read, and the offset stays right behind the type.
  if (Global::weekRewardType <= 0) return;
  Global::weekRewardInfo = std::make_shared<WeekRewardDef>(block.Read<WeekRewardDef>());
  // A positive type tells readers that the record is complete, so a cut one takes the type back to
  // 0.
  if (block.Failed()) Global::weekRewardType = 0;
}

void ZQ_LbMainCommand::HandlePrivilegeGiftInfo(const Bytes& pMsg, int& offset) {
  REPLACEABLE(this, pMsg, offset);
  BlockReader block(pMsg, offset);
  if (block.AtEnd()) return;
  const int taken = block.Number();
  const auto gifts = block.ReadList<PrivilegeGiftDef>(PrivilegeGiftDef::kLevels);
  // The gifts and their marks are used side by side, so a cut block must change neither.
  if (block.Failed()) return;
  Global::listPrivilegeGiftGet = BitsOf(taken, PrivilegeGiftDef::kLevels);
  Global::listPrivilegeGiftDef = gifts;
}

void ZQ_LbMainCommand::HandleGetThreeDayCeremonyRewardInfo(const Bytes& pMsg, int& offset) {
  REPLACEABLE(this, pMsg, offset);
  BlockReader block(pMsg, offset);
  if (block.AtEnd()) return;
  const int day = Global::threeDayCeremonyDay = block.Number();
  const int type = Global::threeDayCeremonyType = block.Number();
  // The day and the type are stored by now, even if no rewards follow; the earlier reward data
  // then stays in place.
  if (day < 0 || type < 1 || type > kShortCeremonyTypes || block.AtEnd()) return;
  const auto bets = block.Read<ThreeDayCeremonyRewardDef>();
  const auto days = block.ReadList<ThreeDayCeremonyRewardOneDayDef>(kShortCeremonyDays);
  // The props of all days lie in one run without a count of its own. Days with 2, 0 and 3 props
  // make it 5 long.
  const auto props =
      block.ReadList<ThreeDayCeremonyRewardPropDef>(PropsOf(days, &ThreeDayCeremonyRewardOneDayDef::iNum));
  // Each day names its share of the props, so a cut block must change neither list.
  if (block.Failed()) return;
  Global::threeDayCeremonyRewardDef = std::make_shared<ThreeDayCeremonyRewardDef>(bets);
  Global::lisThreeDayCeremonyRewardOneDayDef = days;
  Global::lisThreeDayCeremonyRewardPropDef = props;
}

void ZQ_LbMainCommand::HandleActivityInfoNotice(const Bytes& pMsg, int& offset) {
  REPLACEABLE(this, pMsg, offset);
  // The result is dropped; the call is here for the offset it moves.
  BlockReader(pMsg, offset).List<ActivityInfo>();
}

void ZQ_LbMainCommand::HandleVVGameLobbyInfoRes(const Bytes& pMsg, int& offset) {
  REPLACEABLE(this, pMsg, offset);
  BlockReader(pMsg, offset).Number();
}

void ZQ_LbMainCommand::HandleOstrelInfoRes(const Bytes& pMsg, int& offset) {
  REPLACEABLE(this, pMsg, offset);
  BlockReader block(pMsg, offset);
  // The three records are in the reply only behind a positive number.
  if (block.Number() > 0) block.ReadList<CheckHaveNext>(3);
}

void ZQ_LbMainCommand::HandleDravimoInfoRes(const Bytes& pMsg, int& offset) {
  REPLACEABLE(this, pMsg, offset);
  BlockReader(pMsg, offset).Number();
}

void ZQ_LbMainCommand::HandleCarinvalActivityDate(const Bytes& pMsg, int& offset) {
  REPLACEABLE(this, pMsg, offset);
  BlockReader(pMsg, offset).Read<CarnivalActivityDate>();
}

void ZQ_LbMainCommand::HandleMonsterGameInfo(const Bytes& pMsg, int& offset) {
  REPLACEABLE(this, pMsg, offset);
  BlockReader block(pMsg, offset);
  if (block.Number() > 0) block.Read<MonsterGameInfo>();
}

void ZQ_LbMainCommand::HandlePropMatchServerInfo(const Bytes& pMsg, int& offset) {
  REPLACEABLE(this, pMsg, offset);
  BlockReader block(pMsg, offset);
  // Two single records come before the list, which brings its own count.
  block.ReadList<CheckHaveNext>(2);
  block.List<RoomConnectInfo>();
}

void ZQ_LbMainCommand::HandleGetNewerPackageInfoReq(const Bytes& pMsg, int& offset) {
  REPLACEABLE(this, pMsg, offset);
  BlockReader block(pMsg, offset);
  // Here a negative number also announces the four records, unlike the blocks that test for a
  // positive one.
  if (block.Number() != 0) block.ReadList<CheckHaveNext>(4);
}

void ZQ_LbMainCommand::HandleGetSevenDayCeremonyRewardInfo(const Bytes& pMsg, int& offset) {
  REPLACEABLE(this, pMsg, offset);
  BlockReader block(pMsg, offset);
  if (block.AtEnd()) return;
  const int day = block.Number();
  // Days 0 to 7 are followed by rewards. For another day the block ends here, and reading on would
  // eat into the next one.
  if (day < 0 || day > kLongCeremonyDays) return;
  block.Read<SevenDayCeremonyRewardDef>();
  // The days are kept just long enough to work out how many prop records have to be passed over.
  const auto days = block.ReadList<SevenDayCeremonyRewardOneDayDef>(kLongCeremonyDays);
  block.ReadList<SevenDayCeremonyRewardPropDef>(PropsOf(days, &SevenDayCeremonyRewardOneDayDef::iPropTypeNum));
}
