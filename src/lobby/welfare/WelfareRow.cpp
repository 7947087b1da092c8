/*
 * Switches a row between claimed, claimable and still to do, and draws its bar and bonus.
 * ShowClaimed and ShowButton each set the same three widgets, so a reused row keeps nothing of its
 * former state.
 */
#include "lobby/welfare/WelfareRow.h"

#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"

namespace {

constexpr Color kClaimRim = Color::Rgb(0xA0350B);
constexpr Color kGoRim = Color::Rgb(0x006C1C);

}  // namespace

void WelfareRow::ShowClaimed() {
  light->SetVisible(false);
  receive_btn->SetVisible(false);
  finish_spr->SetVisible(true);
}

void WelfareRow::ShowButton(bool isClaimable) {
  light->SetVisible(false);
  finish_spr->SetVisible(false);
  receive_btn->SetVisible(true);
  receive_text_spr->SetText(isClaimable ? "领取" : "去完成");
  receive_text_spr->SetEffectColor(isClaimable ? kClaimRim : kGoRim);
  receive_spr->SetSpriteName(isClaimable ? "lw_login_btn_01" : "lw_login_btn_02");
}

void WelfareRow::SetBar(UISprite& bar, float share) {
  // The first width seen counts as full, unless the row has set one before.
  if (fullLen == 0) fullLen = bar.Width();
  bar.SetVisible(share > 0);
  // At 0 the bar is hidden and its width left alone; a share above 1 is cut.
  if (share > 0) bar.SetWidth(static_cast<int>(std::min(share, 1.0f) * fullLen));
}

int64_t WelfareRow::WithBonus(int propId, int64_t count, UISprite& arrow) {
  const int percent = ZQ_GlobalData::GetTaskAddPercent();
  const bool isRaised = propId == ZQ_PropManage::g_iVoskPoint && percent >= 1;
  arrow.SetVisible(isRaised);
  // The division rounds down: 150 with 5 percent gives 157.
  return isRaised ? count + count * percent / 100 : count;
}
