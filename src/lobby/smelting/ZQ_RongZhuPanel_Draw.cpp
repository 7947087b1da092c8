/*
 * Carries a draw from the server's reply to the released buttons. `TakeDraw` books the result into
 * `m_baseInfo` and `prizes_`, then `PlayDraw` runs the effects and `AwardDraw` opens the award
 * panel. That panel calls back `ShowLuck`, which schedules the redraw and `EndDraw`, where
 * `Running` is cleared. `prizes_` marks a draw that is booked but not yet awarded, and `AwardDraw`
 * empties it so that each draw is awarded once.
 */
#include "app/sound/PlaySound.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/controls/UIToggle.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/smelting/SmeltingChannel.h"
#include "lobby/smelting/ZQ_RongZhuPanel.h"
#include "trade/awards/ZQ_GetAwardPanel.h"
#include "trade/guns/ZQ_GunSystemPanel.h"

namespace {

constexpr double kSuspenseSeconds = 3;
constexpr double kFlashSeconds = 1;  // before the award, and once more after it
constexpr double kViewDelay = 0.3;
constexpr double kLuckSeconds = 1;

// With a free draw the price label is hidden and the caption has the button to itself; otherwise
// it moves 52 units left to make room.
constexpr Vec3 kCaptionAlone{0, 3, 0};
constexpr Vec3 kCaptionBesidePrice{-52, 3, 0};

}  // namespace

void ZQ_RongZhuPanel::TakeDraw(const RongZhuInfoRespDef& reply) {
  const auto draw = smelting::TextOf<RongLianDuoBaoData>(reply);
  if (!draw) return TakeFailure(reply);
  awaited_.Arrived();
  Running = true;  // again, if the answer is late
  // Keeps the local count in step until the next information reply replaces it.
  if (reply.reqType == kFreeDraw) --m_baseInfo.Free;
  smelting::AskForBelongings();
  // Must come before the assignment below, which would overwrite prizes that have not been
  // awarded.
  AwardDraw();  // of a draw before, whose late answer is still being shown
  prizes_ = Book(*draw);
  // An inactive panel cannot play the show, so the prizes are awarded directly. The cast to void
  // gives both branches the same type.
  gameObject->ActiveInHierarchy() ? void(StartRoutine(PlayDraw())) : AwardDraw();
}

// Before the show, since the server may be asked for all these numbers while it runs. Gold and the other props come
// with the list of belongings that the draw has asked for.
GetAwardStruct ZQ_RongZhuPanel::Book(const RongLianDuoBaoData& draw) {
  m_baseInfo.Lucky = draw.Lucky;
  // The price goes off first and coins won are added in the loop: 50 coins, a price of 10 and a
  // prize of 15 leave 55.
  m_baseInfo.Badge -= draw.Price;
  GetAwardStruct prizes;
  // Ids and counts are paired by position; if one list is longer, its surplus is ignored.
  for (size_t i = 0; i < std::min(draw.PropIds.size(), draw.propNums.size()); ++i) {
    const int id = draw.PropIds[i];
    const int count = draw.propNums[i];
    if (id == kCrystalCore) m_baseInfo.Core += count;
    if (id == kCastingCoin) m_baseInfo.Badge += count;
    prizes.awardId.push_back(id);
    prizes.awardNum.push_back(count);
  }
  return prizes;
}

Routine ZQ_RongZhuPanel::PlayDraw() {
  // With the animation the award comes after 3 + 1 seconds and the effects are cleared a second
  // later. When it is skipped, the award comes at once.
  if (!toggle_SkipAnim->GetValue()) {
    eff_zsd->Play("eff_ui_zsd_qh");
    PlaySound("rong_zhu_duo_bao");
    eff_qh->SetActive(true);
    co_await Wait::Seconds(kSuspenseSeconds);
    eff_zsd->Play("eff_ui_zsd_ct");
    eff_bk->SetActive(true);
    co_await Wait::Seconds(kFlashSeconds);
  }
  AwardDraw();
  co_await Wait::Seconds(kFlashSeconds);
  HideDrawEffects();
}

void ZQ_RongZhuPanel::AwardDraw() {
  // Takes the prizes out before showing them, so a second call, from `OnDisable` or from the end
  // of `PlayDraw`, finds none and does nothing.
  const auto prizes = std::exchange(prizes_, {});
  const auto lobby = ZQ_LbMainMediator::Instance();
  if (prizes && lobby) lobby->GetAwardPanel()->Display(*prizes, {this, &ZQ_RongZhuPanel::ShowLuck});
}

void ZQ_RongZhuPanel::ShowLuck() {
  eff_tx_xyz->SetActive(true);
  // Both delays are counted from here: the new numbers appear after 0.3 seconds, while the effect
  // still plays, and the buttons return after 1 second.
  Later(&ZQ_RongZhuPanel::UpdateView, kViewDelay);
  Later(&ZQ_RongZhuPanel::EndDraw, kLuckSeconds);
}

void ZQ_RongZhuPanel::EndDraw() {
  eff_tx_xyz->SetActive(false);
  Running = false;
}

void ZQ_RongZhuPanel::HideDrawEffects() {
  eff_qh->SetActive(false);
  eff_bk->SetActive(false);
}

void ZQ_RongZhuPanel::UpdateView() {
  lab_ZhuBi_Num->SetText(m_baseInfo.Badge);
  lab_JinHe_Num->SetText(m_baseInfo.Core);
  // Prices and luck are known only from an information reply, so they read as dashes while
  // `m_isDirty` is set: x10 becomes x--. The two balances above are always drawn as numbers.
  const auto told = [this](int number) { return m_isDirty ? "--" : std::to_string(number); };  // never in a room
  lab_Buy_0_CoinNum->SetText("x" + told(m_baseInfo.Config.OncePrice));
  lab_Buy_1_CoinNum->SetText("x" + told(m_baseInfo.Config.FiveTimesPrice));
  lab_XyzNum->SetText(told(m_baseInfo.Lucky));
  const bool isFree = m_baseInfo.Free != 0;
  spr_RedDot->SetActive(isFree);
  lab_Buy_0_CoinNum->SetVisible(!isFree);
  lab_LeftBtn->gameObject->SetLocalPosition(isFree ? kCaptionAlone : kCaptionBesidePrice);
  lab_LeftBtn->SetText(isFree ? "免费熔铸" : "熔铸 1 次");
  // The free draw is also announced outside this panel, which is why `UpdateView` matters even
  // when the smelter is not visible.
  ZQ_GunSystemPanel::GetInstance()->SetRongZhuRedDot(isFree);
  if (const auto lobby = ZQ_LbMainMediator::Instance()) lobby->PlayMainPanel()->SetForgeRedDot(isFree);
}
