/*
 * Shows a VIP the daily limits of the made-up gold, in one of two layouts: a single figure at the
 * highest level, or three figures below it. Display keeps the caller's callback and calls Show,
 * which chooses the layout and fills it. Hide runs the callback, unless the button to the VIP
 * panel has passed it on.
 */
#include "lobby/vip/ZQ_LbVipCompletedPanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_OperationProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/session/GDUtil.h"
#include "trade/vip/VipBoxes.h"
#include "trade/vip/ZQ_VipPanel.h"
#include "ui/kit/PanelSounds.h"

namespace {

// From this level on there is no next level to show, so Show uses centerMax alone.
constexpr int kHighestLevel = 15;

struct Pair {
  const char* card;
  const char* chest;
};
constexpr std::array kPairs{Pair{"center/left/card_left", "center/left/chest_left"},
                            Pair{"centerMax/card_mid", "centerMax/chest_mid"},
                            Pair{"center/right/card_right", "center/right/chest_right"}};

std::string MostOf(int level) { return "最高" + vip::GoldText(vip::AwardsOf(level).iDailyAwardMax); }

}  // namespace

void ZQ_LbVipCompletedPanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanelNew::Start();
  centerMax = gameObject->Find("centerMax");
  center = gameObject->Find("center");
  BasePanelNew::Hide();
}

void ZQ_LbVipCompletedPanel::Display(MessageCallBack afterCloseFunc) {
  REPLACEABLE(this, afterCloseFunc);
  callBackFunc = afterCloseFunc;
  Show();
}

void ZQ_LbVipCompletedPanel::Show() {
  REPLACEABLE(this);
  BasePanelNew::Show();
  CheckVipComplementCard();
  const int level = GDUtil::LobbyPlayerNode()->m_iVipLevel();
  const bool isHighest = level >= kHighestLevel;
  centerMax->SetActive(isHighest);
  center->SetActive(!isHighest);
  if (isHighest) return center_max_num->SetText(MostOf(level));
  // Five levels share a picture: 1 to 5 give 1, 6 to 10 give 2, and 11 to 14 give 3.
  for (const auto& box : {vip_box_left, vip_box_right})
    box->SetSpriteName(fmt::format("vip_complement_box_{}", (level + 4) / 5));
  now_num->SetText(MostOf(level));
  // level + 1 stays within kHighestLevel, because the highest level has returned above.
  next_num->SetText(MostOf(level + 1));
  max_num->SetText(MostOf(kHighestLevel));
}

// Without the card that doubles them, the chests stand alone.
void ZQ_LbVipCompletedPanel::CheckVipComplementCard() {
  REPLACEABLE(this);
  if (ZQ_GlobalData::ifUsedVipComplementCard) return;
  for (const Pair& pair : kPairs) {
    gameObject->Find(pair.card)->SetActive(false);
    // With its card hidden, the chest moves to the origin of its parent.
    gameObject->Find(pair.chest)->SetLocalPosition(Vec3(0));
  }
}

void ZQ_LbVipCompletedPanel::Hide() {
  REPLACEABLE(this);
  BasePanelNew::Hide();
  // The member is emptied before the call, so the callback runs once, and a new one set during the
  // call is kept. It may be empty here, so an empty MessageCallBack must be callable.
  std::exchange(callBackFunc, {})();
}

void ZQ_LbVipCompletedPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(btn_tsvip)) {
    // The VIP panel takes the callback over, which leaves nothing for the Hide below to run;
    // whatever waits for this panel now waits for that one.
    ZQ_VipPanel::GetInstance()->Display(GDUtil::LobbyPlayerNode()->m_iTotalInfullNumYuan,
                                        std::exchange(callBackFunc, {}));
  }
  if (pressed.Is(btn_close)) PlayPanelCloseSound();
  if (pressed.Is(btn_tsvip) || pressed.Is(btn_close)) Hide();
}
