/*
 * Shows a multiple for 3.3 seconds, then hides the panel and calls the caller's callback.
 */
#include "room/bonus/ghostking/ZQ_LbGhostRewardPanel.h"

#include "app/sound/MusicManage.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"

namespace {

constexpr double kShown = 3.3;

}  // namespace

void ZQ_LbGhostRewardPanel::Awake() {
  BasePanel::Start();
  m_labBet = gameObject->Find<UILabel>("root/root/labBet");
  Hide();
}

void ZQ_LbGhostRewardPanel::OpenPanel(int bet, Action callback) {
  REPLACEABLE(this, bet, callback);
  m_labBet->SetText(fmt::format("{}倍", bet));
  finished_ = callback;
  Show();
  MusicManage::Play2DEffMusic("1604_reward");
  Later(&ZQ_LbGhostRewardPanel::Finish, kShown);
}

void ZQ_LbGhostRewardPanel::Finish() {
  ClosePanel();
  // `finished_` is emptied before the call, so that the callback may open the panel again and set
  // a new one.
  std::exchange(finished_, {})();
}

void ZQ_LbGhostRewardPanel::ClosePanel() {
  REPLACEABLE(this);
  Hide();
}
