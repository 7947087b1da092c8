/*
 * Builds the Chinese texts that the lobby shows, and the name of the portrait's picture.
 * `GetDailyTaskTips` takes the first unfinished task and joins what `GetDailyTaskContent` and
 * `GetItemName` make of it; the leave question and the portrait stand alone. All of them only read
 * the node, the global data and the tables.
 */
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "data/tables/TbFishBaseConfig.h"
#include "engine/reflect/Replaceable.h"
#include "models/lobby/ZQ_LbPlayerNode.h"

namespace {

enum DailyTaskType { kScalesWithBet = 1, kKillAtHighestBet = 2 };
constexpr int kWinGold = 15;  // a sub-type

// The texts of the daily tasks, by their sub-type, which counts from 1.
constexpr const char* kTaskTexts[] = {
    "完成{}次大奖赛",           "完成{}次8人免费场快速赛",  "完成{}次8人中级场快速赛",  "完成{}次8人高级场快速赛",
    "完成{}次40人初级场快速赛", "完成{}次40人中级场快速赛", "完成{}次免费赛",           "完成{}次普通及以上的抽奖",
    "完成{}次青铜及以上的抽奖", "完成{}次白银及以上的抽奖", "完成{}次黄金及以上的抽奖", "完成{}次白金及以上的抽奖",
    "完成{}次钻石抽奖",         "邀请{}次好友进入捕鱼",     "捕鱼获得{}金币",
};

// Numbers up to 100,000 are written out. Above that, whole multiples of 10,000 get no decimal
// (120,000 is "12W") and others are rounded to one: 123,456 gives 123 tenths, "12.3W".
std::string ShortNumber(int64_t number) {
  constexpr int kLongestPlain = 100'000;
  constexpr int kWan = 10'000;
  if (number <= kLongestPlain) return std::to_string(number);
  if (number % kWan == 0) return fmt::format("{}W", number / kWan);
  const int64_t tenths = (number + kWan / 20) / (kWan / 10);
  return fmt::format("{}.{}W", tenths / 10, tenths % 10);
}

// Multiplies in 64 bits and clamps, so a large need times a high bet stops at the largest int
// instead of wrapping.
int Scaled(int number, int factor) { return std::clamp<int64_t>(int64_t{number} * factor, INT32_MIN, INT32_MAX); }

}  // namespace

std::string ZQ_LbPlayerNode::GetItemName(int iItemId, int iNum) const {
  REPLACEABLE(this, iItemId, iNum);
  if (iItemId == ZQ_PropManage::g_iVoskPoint) return fmt::format("{}金币", iNum * ZQ_GlobalData::CLIENT_BET);
  // Props are looked up before guns, and an id that neither knows gives an empty text. For a gun
  // the number means days.
  if (const auto prop = ZQ_PropManage::GetPropDes(iItemId)) {
    if (iItemId == ZQ_PropManage::g_iRedGemID) return fmt::format("{}{}", iNum, prop->GetPropName());
    return fmt::format("{}{}x{}", prop->bBound ? "绑定" : "", prop->GetPropName(), iNum);
  }
  const auto gun = ZQ_SpecialGunProfiles::GetEquipmentBaseAtt(iItemId);
  return gun ? fmt::format("{}{}天", gun->m_szName, iNum) : "";
}

std::string ZQ_LbPlayerNode::GetDailyTaskContent(int iTaskType, int iSubtaskType, int iNeedNum) const {
  REPLACEABLE(this, iTaskType, iSubtaskType, iNeedNum);
  // In a kill task the sub-type is a fish, so a 15 there has nothing to do with gold.
  const bool isGold = iTaskType != kKillAtHighestBet && iSubtaskType == kWinGold;
  const std::string number = ShortNumber(isGold ? iNeedNum * ZQ_GlobalData::CLIENT_BET : iNeedNum);
  if (iTaskType == kKillAtHighestBet) {
    const auto& fish = TbFishBaseConfig::Instance;
    const std::string name = fish ? fish->GetFishName(iSubtaskType, ZQ_GlobalData::m_serverRoomType) : "";
    return fmt::format("使用最大倍率击杀{}只{}", number, name);
  }
  // Sub-types count from 1: 7 picks `kTaskTexts[6]`, the free match.
  if (iSubtaskType < 1 || iSubtaskType > std::ssize(kTaskTexts)) return "";
  return fmt::format(fmt::runtime(kTaskTexts[iSubtaskType - 1]), number);
}

std::string ZQ_LbPlayerNode::GetDailyTaskTips() const {
  REPLACEABLE(this);
  for (const DailyTaskInfoDef& task : m_listDailyTaskInfo) {
    // Need and award grow by the same factor: at bet 100, a need of 20 becomes 2000. While the bet
    // is 0 the need is 0 too, and the task is passed over as done.
    const int factor = task.iTaskType == kScalesWithBet ? m_iGunBetValue : 1;
    const int need = Scaled(task.iNeedNum, factor);
    if (task.iTaskProgress >= need) continue;
    return GetDailyTaskContent(task.iTaskType, task.iSubtaskType, need) + ",即可获得" +
           GetItemName(task.iAwardId, Scaled(task.iAwardNum, factor));
  }
  return "";
}

std::string ZQ_LbPlayerNode::GetLeaveGameTip() const {
  REPLACEABLE(this);
  if (!ZQ_GlobalData::isIntoGame && ZQ_GlobalData::needFCM != 1) return "您一局游戏都还没玩，是否进入房间进行游戏？";
  // Past this line the player has no gold in hand or in the safe box, and relief is open.
  if (m_iMoney != 0 || m_iYinhMoney != 0 || !ZQ_GlobalData::ifOpenReliefMoney) return "真的不想再多玩一会了吗？";
  if (m_iRemainReceiveTimes < 1) return "金币打完了，别在意！\n记得明天再来领免费金币哦！\n你不来我们会很想念你的！";
  if (m_bCanReceiveRelief) return "您还有免费招财金可领哦，是否现在要退出？";
  return "你真的想现在就走吗？\n马上就可以领取免费金币了哦！";
}

std::string ZQ_LbPlayerNode::PortraitName() const {
  constexpr unsigned kMen = 3;
  // Genders 0 to 2 give man01 to man03, and 3 gives woman01.
  return static_cast<unsigned>(m_iGender) < kMen ? fmt::format("lw_icon_man0{}", m_iGender + 1)
                                                 : fmt::format("lw_icon_woman0{}", m_iGender - 2);
}
