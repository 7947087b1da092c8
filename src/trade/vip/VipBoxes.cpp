/*
 * Looks up by level, counted from 1, what a VIP box holds, how it looks and whether it has been
 * claimed.
 */
#include "trade/vip/VipBoxes.h"

#include "app/util/GlobalMethod.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_OperationProfiles.h"
#include "engine/motion/clips/ClipPlayer.h"

namespace vip {

const VipDailyAwardAttribute& AwardsOf(int level) {
  // Static, so that the reference stays valid after the return.
  static const VipDailyAwardAttribute kNone;
  const auto row = FindRecord(ZQ_OperationProfiles::m_dicVipDailyAttri, level);
  return row ? *row : kNone;
}

bool IsBoxClaimed(int level) {
  const std::vector<bool>& claimed = ZQ_GlobalData::listVipGiftGet;
  // Level 1 is at index 0. A level outside the list counts as unclaimed.
  return level >= 1 && level <= std::ssize(claimed) && claimed[level - 1];
}

// Two levels share a picture.
std::string BoxPictureOf(int level) { return fmt::format("vip_box_{}", (level + 1) / 2); }

std::string GoldText(int gold) { return GlobalMethod::GetNumText(gold * ZQ_GlobalData::CLIENT_BET); }

std::string BoxPromiseOf(int level) { return "最高" + GoldText(AwardsOf(level).iLevelUpMax); }

void ShakeBox(ClipPlayer& box, bool shakes) {
  box.SetEnabled(shakes);
  if (shakes) {
    box.Play("eff_ui_box_tx");
  } else {
    box.Stop();
  }
}

}  // namespace vip
