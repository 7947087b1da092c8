/*
 * Runs the ring stage as a chain of timed routines. Reset has to come first, as it clears the sum
 * and keeps the base score. PlayEffWithGivenBetArr then plays the light once for each multiplier
 * and starts the matching cell's own routine, which adds to the shared mCurBetSum when its number
 * has landed. After the last one PlayFinalEff flies the sum over and hands it to the panel
 * together with the base score.
 */
#include "room/bonus/wheel/LightGameCtrl.h"

#include "app/sound/PlaySound.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "room/bonus/wheel/ZQ_ZhuanPanFishPanel.h"

namespace {

// Seconds
constexpr double kBeforeFirstChase = 2.2;
// Has to outlast a cell's routine: 0.2 and 0.5 seconds plus the clip of the flying number.
// Otherwise the sum would be read before the last number is in it.
constexpr double kAfterAChase = 3;
constexpr double kBeforeChoice = 0.2;
constexpr double kChoiceShown = 0.5;

std::string TextOf(int multiplier) { return "X" + LightGameCtrl::NumberOf(multiplier); }

// Waits for the length of the clip, not for a signal from the player.
Routine PlayToEnd(Ref<ClipPlayer> player) {
  const std::string clip = player->DefaultClipName();
  player->Replay(clip);
  co_await Wait::Seconds(player->Length(clip));
}

}  // namespace

LightItem::LightItem(LightGameCtrl& controller, GameObject& cell, int bet)
    : controller(&controller),
      bet(bet),
      eff_xuanzhong(cell.Find("Eff_xuanzhong")),
      scoreAnim(cell.Find<ClipPlayer>(cell.name)),
      displayNumLab(cell.Get<UILabel>()),
      animNumLab(cell.Find<UILabel>(cell.name + "/shuzi")) {
  displayNumLab->SetText(TextOf(bet));
  animNumLab->SetText(TextOf(bet));
  eff_xuanzhong->SetActive(false);
}

Routine LightItem::PlayScoreAnim() {
  co_await Wait::Seconds(kBeforeChoice);
  eff_xuanzhong->Restart();
  PlaySound("zhuanpanfish_mult_confirm");
  co_await Wait::Seconds(kChoiceShown);
  scoreAnim->SetVisible(true);
  eff_xuanzhong->SetActive(false);
  co_await PlayToEnd(scoreAnim);
  // The sum grows only now, when the number has arrived.
  controller->SetShowBetScoreLab(true, bet);
  PlaySound("zhuanpanfish_mult_add");
}

LightGameCtrl::LightGameCtrl(ZQ_ZhuanPanFishPanel& panel, GameObject& ring, const std::vector<int>& multipliers)
    : mPanel(&panel),
      lightAnim(ring.Get<ClipPlayer>()),
      betScoreAnim(ring.Parent()->Find<ClipPlayer>("zp_frame_zx")),
      betScoreLab(betScoreAnim->gameObject->Find<UILabel>("bet_lab")),
      effBetScoreLab(betScoreAnim->gameObject->Find<UILabel>("eff_bet_lab")),
      baodian(betScoreAnim->gameObject->Find("baodian")),
      eff_ui_glow(ring.Parent()->Find("eff_ui_glow")) {
  for (int cell = 0; cell < kCells; ++cell) {
    // Cells beyond the configured list get 0. They are not chosen, since a 0 ends the list of
    // prizes before it is compared with the cells.
    const int multiplier = cell < std::ssize(multipliers) ? multipliers[cell] : 0;
    allLightArr[cell] = std::make_shared<LightItem>(*this, *ring.Find(fmt::format("bet_0{0}", cell + 1)), multiplier);
  }
  // The light must wait for its first chase and not start by itself when the ring becomes active.
  lightAnim->Stop();
  lightAnim->playOnEnable = false;
  betScoreAnim->Stop();
}

std::string LightGameCtrl::NumberOf(int hundredths) {
  // Rounds to the nearest tenth: 150 gives 15 and "1.5", 125 gives 13 and "1.3".
  const int tenths = (hundredths + 5) / 10;
  return fmt::format("{}.{}", tenths / 10, tenths % 10);
}

void LightGameCtrl::Reset(int baseScore) {
  REPLACEABLE(this, baseScore);
  mBaseScore = baseScore;
  mCurBetSum = 0;
  betScoreLab->SetText(TextOf(0));
  betScoreLab->SetVisible(true);
  baodian->SetActive(false);
  eff_ui_glow->SetActive(false);
  effBetScoreLab->SetVisible(false);
}

// The list is taken by value because the routine goes on reading it after its waits, when the
// caller's temporary is gone.
Routine LightGameCtrl::PlayEffWithGivenBetArr(std::vector<int> multipliers) {
  eff_ui_glow->Restart();
  co_await Wait::Seconds(kBeforeFirstChase);
  for (size_t i = 0; i < multipliers.size() && multipliers[i] != 0; ++i) {
    if (i > 0) co_await Wait::Seconds(kAfterAChase);
    PlaySound("zhuanpanfish_wheel_2");
    co_await PlayToEnd(lightAnim);
    for (const auto& cell : allLightArr) {
      // Started beside this routine and not awaited, so the number flies during the wait that
      // follows. The multipliers of the ring should differ, as each cell that matches adds its
      // own.
      if (cell->bet == multipliers[i]) mPanel->StartRoutine(cell->PlayScoreAnim());
    }
  }
  co_await Wait::Seconds(kAfterAChase);
  co_await PlayFinalEff();
}

void LightGameCtrl::SetShowBetScoreLab(bool show, int bet) {
  REPLACEABLE(this, show, bet);
  mCurBetSum += bet;
  betScoreLab->SetText(TextOf(mCurBetSum));
  baodian->Restart();
  betScoreLab->SetVisible(show);
}

Routine LightGameCtrl::PlayFinalEff() {
  effBetScoreLab->SetText(TextOf(mCurBetSum));
  effBetScoreLab->SetVisible(true);
  PlaySound("zhuanpanfish_mult_fly");
  co_await PlayToEnd(betScoreAnim);
  co_await mPanel->ShowFinalScore(mCurBetSum, mBaseScore);
}
