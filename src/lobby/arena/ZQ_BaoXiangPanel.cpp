/*
 * Plays a treasure chest's opening with its sounds, and hides it when the time is up. Display
 * picks a row of kOpenings by the amount; the row gives PlayMusic its number of jumps and AnimEnd
 * its moment, unless the caller has set a time above 0.
 */
#include "lobby/arena/ZQ_BaoXiangPanel.h"

#include "app/sound/MusicManage.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "ui/framework/PanelRecipe.h"

namespace {

struct Opening {
  int64_t leastMoney;
  int jumps;
  float seconds;
};
// Sorted from the largest amount down, as the first row that fits is taken: 35'000 gets 3 jumps
// and 8 seconds. The 0 at the end ensures that a row is found.
constexpr Opening kOpenings[] = {{40'000, 4, 12}, {30'000, 3, 8}, {0, 2, 5}};

constexpr float kLidOpens = 0.5f;
constexpr float kJumps[] = {1.5f, 3.5f, 6.5f, 9};

}  // namespace

Ref<ZQ_BaoXiangPanel> ZQ_BaoXiangPanel::GetInstance() {
  return PanelRecipe{"ZQ_BaoXiangPanel", -80, {"Anchor"}}.Instance(m_instance);
}

void ZQ_BaoXiangPanel::Start() {
  REPLACEABLE(this);
  // A later call must not reach Hide, which would close a chest that is showing.
  if (std::exchange(m_bStart, true)) return;
  BasePanel::Start();
  m_animCoin = gameObject->Find<ClipPlayer>("bx_all");
  Hide();
}

void ZQ_BaoXiangPanel::Display(int64_t iMoney, float fTime) {
  REPLACEABLE(this, iMoney, fTime);
  if (iMoney < 1) return;
  const Opening& opening = *std::ranges::find_if(kOpenings, [=](const Opening& o) { return iMoney >= o.leastMoney; });
  Show();  // a hidden object's clip would not play
  m_animCoin->Replay(fmt::format("eff_lb_baoxiang_{}", iMoney));
  PlayMusic(opening.jumps);
  Reschedule(&ZQ_BaoXiangPanel::AnimEnd, fTime > 0 ? fTime : opening.seconds);
}

void ZQ_BaoXiangPanel::PlayMusic(int iJumpTimes) {
  REPLACEABLE(this, iJumpTimes);
  MusicManage::Play2DEffMusic("baoxiang_luodi");
  MusicManage::Play2DEffMusic("baoxiang_dakai", kLidOpens);
  MusicManage::Play2DEffMusic("baoxiang_szsz", kJumps[0]);
  // More jumps than kJumps has entries would read past its end.
  if (iJumpTimes < 2 || iJumpTimes > std::ssize(kJumps)) return;
  // For 3 jumps, both sounds of the loop fall at 1.5 and 3.5 seconds, the very first having been
  // queued above, and the closing one at 6.5.
  for (int jump = 0; jump < iJumpTimes - 1; ++jump) {
    if (jump > 0) MusicManage::Play2DEffMusic("baoxiang_szsz", kJumps[jump]);
    MusicManage::Play2DEffMusic("baoxiang_szzttd", kJumps[jump]);
  }
  MusicManage::Play2DEffMusic("baoxiang_sszztd", kJumps[iJumpTimes - 1]);
}

void ZQ_BaoXiangPanel::AnimEnd() {
  REPLACEABLE(this);
  Hide();
}
