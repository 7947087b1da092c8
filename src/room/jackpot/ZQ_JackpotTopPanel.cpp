/*
 * Drives the jackpot's bar, which has two independent parts. RefreshJackpot now and then takes the
 * pools' figures and restarts AddWinNum, which then lets them climb on its own between the
 * server's figures and hands them to the wheel, if there is one. RefreshJackpotProgress sets the
 * player's count against uiPlayerLottNeed and from that sets the bar's width, the sign that a draw
 * is due and the wheel's own progress.
 */
#include "room/jackpot/ZQ_JackpotTopPanel.h"

#include "app/util/GlobalMethod.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Random.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "net/records/room/LotteryRecords.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/jackpot/ZQ_JackpotTurnTablePanel.h"

namespace {

constexpr int kRefreshesSkipped = 600;
constexpr int64_t kStepsOfAClimb = 1'257'891;
constexpr double kClimbTick = 0.05;
constexpr int kFullBarWidth = 226;
constexpr const char* kEntrance = "eff_JackpotTop_cx";
constexpr const char* kExit = "eff_JackpotTop_xs";

int64_t AnyBetween(int64_t least, int64_t most) {
  // The way through float keeps about seven digits, so large figures come out rounded.
  return static_cast<int64_t>(Random::Range(static_cast<float>(least), static_cast<float>(most)));
}

}  // namespace

void ZQ_JackpotTopPanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanel::Start();
  moveAni = gameObject->Get<ClipPlayer>();
  lott_eff = turntable_btn->gameObject->Find("eff");
  lott_eff->SetActive(false);
  Hide();
}

void ZQ_JackpotTopPanel::Show() {
  REPLACEABLE(this);
  BasePanel::Show();
  moveAni->Replay(kEntrance);
}

void ZQ_JackpotTopPanel::ShowThisTop() {
  REPLACEABLE(this);
  moveAni->Replay(kEntrance);
}

// Only plays the exit clip; unlike Hide, it doesn't close the panel.
void ZQ_JackpotTopPanel::HideThisTop() {
  REPLACEABLE(this);
  moveAni->Replay(kExit);
}

void ZQ_JackpotTopPanel::RefreshJackpotInfo(const ServerJackpotInfoNotice& info) {
  REPLACEABLE(this, info);
  RefreshJackpot(info.iJackPotMoneyNums[kMinor], info.iJackPotMoneyNums[kMajor], info.iJackPotMoneyNums[kGrand]);
  // The need must be stored first, since the progress is measured against it.
  uiPlayerLottNeed = info.uiPlayerLottNeed;
  RefreshJackpotProgress(info.uiPlayerJackPotNum);
}

void ZQ_JackpotTopPanel::RefreshJackpot(int64_t minorNum, int64_t majorNum, int64_t grandNum) {
  REPLACEABLE(this, minorNum, majorNum, grandNum);
  // The counter rises before the test, so 600 calls return here and the 601st goes on.
  if (++RefreshIndex <= kRefreshesSkipped) return;
  RefreshIndex = 0;
  const std::array pools{minorNum, majorNum, grandNum};
  for (int pool = 0; pool < kPools; ++pool) {
    m_iMinMoneyNum[pool] = pools[pool];
    m_iMaxMoneyNum[pool] = 2 * pools[pool];
    // The step comes from how far the shown figure had run ahead, so it must be worked out before
    // that figure is overwritten. Shown 5,000,000 and told 1,000,000 gives 4,000,000 / 1,257,891 =
    // 3 a tick. If the pool has grown past the shown figure, the result is 0 or less and becomes
    // 1.
    m_iAddMoneyOnce[pool] = std::max<int64_t>((m_iShowMoney[pool] - pools[pool]) / kStepsOfAClimb, 1);
    m_iShowMoney[pool] = pools[pool];
  }
  // The old repetition must end first, or two would run and the figures climb twice as fast.
  CancelLater(&ZQ_JackpotTopPanel::AddWinNum);
  Repeat(&ZQ_JackpotTopPanel::AddWinNum, 0, kClimbTick);
}

void ZQ_JackpotTopPanel::AddWinNum() {
  REPLACEABLE(this);
  const auto wheel = ZQ_UIMediator::Instance()->Existing<ZQ_JackpotTurnTablePanel>();
  for (int pool = 0; pool < kPools; ++pool) {
    int64_t& shown = m_iShowMoney[pool];
    shown += m_iAddMoneyOnce[pool];
    // At twice the told figure the climb starts again from a random point between the two, so it
    // doesn't run away while no new figures are taken.
    if (shown >= m_iMaxMoneyNum[pool]) shown = AnyBetween(m_iMinMoneyNum[pool], m_iMaxMoneyNum[pool]);
    if (wheel) wheel->UpdateJackpotNum(pool, shown);
  }
  jackpot_num->SetText(GlobalMethod::GetGoldNumString(m_iShowMoney[kGrand] * ZQ_GlobalData::CLIENT_BET, "，"));
}

void ZQ_JackpotTopPanel::RefreshJackpotProgress(uint32_t num) {
  REPLACEABLE(this, num);
  uiPlayerJackPotNum = num;
  // Asking CanLottey first caps the ratio at 1 and also keeps a need of 0 from being divided by,
  // as any count reaches it.
  const float ratio = CanLottey() ? 1 : static_cast<float>(num) / uiPlayerLottNeed;
  lott_eff->SetActive(CanLottey());
  progress->SetWidth(static_cast<int>(ratio * kFullBarWidth));
  // The width is cut to whole units: 50 of 200 gives 56, but 1 of 300 gives 0, and then the bar is
  // hidden.
  progress->SetVisible(progress->Width() > 0);
  ZQ_UIMediator::Instance()->JackpotTurnTablePanel()->RefreshJackpotProgress(ratio);
}

void ZQ_JackpotTopPanel::RefreshLottMsg(const ServerJackpotLottRes& res) {
  REPLACEABLE(this, res);
  RefreshJackpotProgress(res.uiServerJpNum);
}

bool ZQ_JackpotTopPanel::CanLottey() const {
  REPLACEABLE(this);
  return uiPlayerJackPotNum >= uiPlayerLottNeed;
}

void ZQ_JackpotTopPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  if (go.Is(turntable_btn)) ZQ_UIMediator::Instance()->JackpotTurnTablePanel()->SendOpenTurnTable();
}
