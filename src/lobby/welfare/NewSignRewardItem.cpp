/*
 * Fills one row of the sign-in's list: Init finds the widgets and must come first,
 * SetRewardItemInfo writes the reward, and ShowChoosedEff lights the frame.
 */
#include "lobby/welfare/NewSignRewardItem.h"

#include "data/config/Stringutil.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"

namespace {

// The order is that of the combinations, which count from 1.
constexpr const char* kKinds[] = {"lzsy", "sxry", "hscs", "xyyd", "yqpp"};

std::string HeapFor(int gold) {
  constexpr int kHeaps[] = {1000, 10'000, 20'000, 700'000};
  // Counts the thresholds that gold has reached: 999 gives picture 1, 1000 gives 2, and 700,000
  // gives 5.
  const int heap = std::ranges::upper_bound(kHeaps, gold) - kHeaps;
  return fmt::format("lw_recharge_icon_gold{}", heap + 1);
}

}  // namespace

std::string NewSignRewardItem::KindOf(int index) {
  return index >= 1 && index <= std::ssize(kKinds) ? kKinds[index - 1] : "";
}

void NewSignRewardItem::Init(GameObject& row) {
  REPLACEABLE(this, row);
  GoRewardItem = &row;
  highlight_ = row.Find("eff_xuankuang");
  icon_ = row.Find<UISprite>("reward/icon_gold");
  amount_ = row.Find<UILabel>("reward/icon_label");
  title_ = row.Find<UISprite>("spr/frame_font");
  description_ = row.Find<UILabel>("spr/label");
  highlight_->SetActive(false);
}

void NewSignRewardItem::SetRewardItemInfo(const std::string& awardStr, int awardNum, int index) {
  REPLACEABLE(this, awardStr, awardNum, index);
  // Without a text the row keeps what it showed before.
  if (awardStr.empty()) return Log::Error("获取奖励配置错误！！");
  Index = index;
  title_->SetSpriteName("font_" + KindOf(index));
  description_->SetText(awardStr);
  amount_->SetText(Stringutil::GetNumText(ZQ_GlobalData::CLIENT_BET * awardNum, true));
  // The picture goes by the plain number, while the text above shows it times CLIENT_BET.
  icon_->SetSpriteName(HeapFor(awardNum));
}

void NewSignRewardItem::ShowChoosedEff() {
  REPLACEABLE(this);
  highlight_->SetActive(true);
}
