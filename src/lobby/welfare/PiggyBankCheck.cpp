/*
 * Decides whether the pig can be broken, from the player's state and hammer parts, and words the
 * count of parts.
 */
#include "lobby/welfare/PiggyBankCheck.h"

#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "lobby/scene/Lobby.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "ui/dialogs/ShowAlert.h"

using namespace lobby;

namespace {

constexpr int kMostPigs = 99;

int Parts() { return Player().GetPropNum(ZQ_PropManage::g_iHammerPart); }

// Gives the first obstacle that applies, or an empty text when there is none.
std::string ObstacleToBreaking() {
  const ZQ_LbPlayerNode& player = Player();
  if (player.m_iIsCanOpenPig == 0) return "现在还不能打开，明天再来打开储蓄罐吧！";
  if (player.m_iPigGold == 0) return "储蓄罐中还没有存放金币！";
  // From 1 to 99 no parts are needed; at 0 or from 100 on they are.
  const bool isInChain = player.m_iOpenPigTime >= 1 && player.m_iOpenPigTime <= kMostPigs;
  return isInChain || Parts() >= ZQ_GlobalData::g_OpenPigNeed ? "" : "锤子碎片数量不足，可以通过每日登录获得！";
}

}  // namespace

namespace piggy_bank {

bool CanBreakOrSaysWhy() {
  const std::string obstacle = ObstacleToBreaking();
  if (!obstacle.empty()) ShowBriefAlert(obstacle);
  return obstacle.empty();
}

std::string PartsText() {
  const int needed = ZQ_GlobalData::g_OpenPigNeed;
  // Capped, so 5 parts of 3 needed show as 3/3.
  return fmt::format("[50ff50]{}/{}", std::min(Parts(), needed), needed);
}

}  // namespace piggy_bank
