/*
 * Plays a pig's end, from the first hit to the summary. ChangeToHammer sets the status to 1, each
 * tap runs ShowAni, and ShowStatus adds a crack until the fourth hit reaches BreakApart. Collect
 * then pays out, and GoOn either raises the next pig and asks to break it, or ends in
 * onShowResult. The steps are tied together by delays, so changing one delay can change their
 * order.
 */
#include "app/sound/PlaySound.h"
#include "data/config/Stringutil.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UITexture.h"
#include "engine/widgets/controls/UIButton.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/Lobby.h"
#include "lobby/welfare/ZQ_LbPiggyYinhPanel.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "ui/kit/MouseChange.h"
#include "ui/kit/PanelSounds.h"

using namespace lobby;

namespace {

using Piggy = ZQ_LbPiggyYinhPanel;

constexpr int kBreakingHit = 4;
constexpr Vec3 kHammerPlace{132, -56, 0};

void Play(GameObject& object) {
  const Ref<ClipPlayer> player = object.Get<ClipPlayer>();
  player->Replay(player->DefaultClipName());
}

// Collect starts the fade of such a picture, so the tween has to be stopped and the alpha put back
// before it is shown for another pig.
void ShowWhole(const Ref<UISprite>& picture) {
  picture->gameObject->Get<AlphaTween>()->SetEnabled(false);
  picture->SetAlpha(1);
  picture->SetVisible(true);
}

}  // namespace

void Piggy::ChangeToHammer() {
  REPLACEABLE(this);
  for (const Ref<UIButton>& button : {broken_btn, close_btn, help_btn}) button->SetVisible(false);
  for (const Ref<UILabel>& tip : {tip_0, tip_1, tip_2, tip_5}) tip->SetVisible(false);
  Player().m_iClearPigLeftDay = -1;  // what is saved from now on isn't lost today
  // The count already includes the pig about to be struck, so 5 means the last.
  const bool isLast = Player().m_iOpenPigTime == kPigs;
  tip_3->SetVisible(!isLast);
  tip_4->SetVisible(isLast);
  gold_num_spr->SetVisible(false);
  m_hitEff->SetActive(false);
  hammerNum->SetVisible(false);
  m_iCurStatus = 1;
  m_bShowAni = false;
  m_bShowHammer = true;
  hammer_tex->SetVisible(true);
  m_hammerMouse->SetLocalPosition(kHammerPlace);
  m_hammerMouse->SetActive(false);
}

void Piggy::ShowAni() {
  REPLACEABLE(this);
  // An active hammer means that the previous swing isn't over.
  if (m_iCurStatus > kBreakingHit + 1 || m_hammerMouse->ActiveSelf()) return;
  m_bShowAni = true;
  m_hitEff->SetActive(false);
  m_hammerMouse->SetActive(true);
  Play(*m_hammerMouse);
  const bool breaks = m_iCurStatus >= kBreakingHit;
  if (!breaks) Play(*gameObject->FindDeep("pig_outside"));
  // In a usual hit the sound comes at 0.4, the effect at 0.6, and the crack at 0.8 as the hammer
  // goes. The breaking hit shows its effect at 0.5 and bursts at 0.55, before the hammer has gone.
  Later(&Piggy::ShowHitEff, breaks ? 0.5 : 0.6);
  Later(&Piggy::ShowStatus, breaks ? 0.55 : 0.8);
  Later(&Piggy::HideHammer, 0.8);
  Later(&Piggy::PlayHitSound, 0.4);
}

void Piggy::HideHammer() { m_hammerMouse->SetActive(false); }
void Piggy::PlayHitSound() { PlaySound("lobby_pig_hit_ST"); }
void Piggy::EndHit() { m_bShowAni = false; }

void Piggy::ShowHitEff() {
  REPLACEABLE(this);
  m_hitEff->Restart();
}

void Piggy::ShowStatus() {
  REPLACEABLE(this);
  for (const Ref<GameObject>& stage : m_lisPigStatus) stage->SetActive(false);
  // Returns before the lookup below: the list has the stages 0 to 3, so at(4) would throw.
  if (m_iCurStatus >= kBreakingHit) return BreakApart();
  m_lisPigStatus.at(m_iCurStatus)->SetActive(true);
  if (QZero) QZero->SetActive(false);
  // Status 2 shows stage 2 and becomes 3. The flag m_bShowAni stays set for another 0.3 seconds,
  // so the next hit has to wait for EndHit.
  ++m_iCurStatus;
  Later(&Piggy::EndHit, 0.3);
}

void Piggy::BreakApart() {
  for (const Ref<GameObject>& star : pigStarList) star->SetActive(false);
  pig_origin_tex->SetActive(false);
  // Collect and FadeBrokenPig animate this object, so what they may have left behind is undone
  // before it is shown.
  pig_break_tex->Get<ClipPlayer>()->Stop();
  pig_break_tex->Get<AlphaTween>()->SetEnabled(false);
  pig_break_tex->Get<UIWidget>()->SetAlpha(1);
  pig_break_tex->SetActive(true);
  hammer_tex->SetVisible(false);
  ShowWhole(congratulate_spr);
  pig_gold_lab->SetText(Stringutil::GetNumText(m_iGetGold * ZQ_GlobalData::CLIENT_BET, true));
  // At 0, taps on the mask do nothing more; the way on is confirm_btn, which appears a second
  // later.
  m_iCurStatus = 0;
  m_bShowAni = m_bShowHammer = false;
  tip_3->SetVisible(false);
  tip_4->SetVisible(false);
  MouseChange::ShowMouseIcon();
  PlaySound("lobby_pig_smash");
  Later(&Piggy::ShowCollect, 1);
}

void Piggy::ShowCollect() { confirm_btn->SetVisible(true); }

void Piggy::Collect() {
  Lobby().PlayMainPanel()->AddMoney(m_iGetGold);
  // Hidden at once, so that a second press can't add the same gold again.
  confirm_btn->SetVisible(false);
  PlayButtonSound();
  congratulate_spr->gameObject->Get<AlphaTween>()->Replay();
  // Nothing can follow the fifth pig, so the summary comes without a search for another.
  if (Player().m_iOpenPigTime == kPigs) return onShowResult();
  Play(*pig_break_tex);
  Later(&Piggy::GoOn, 0.5);
}

void Piggy::GoOn() {
  if (iHaveNextPig == 0) return Later(&Piggy::TellNoFurtherPig, 0.5);
  PlaySound("lobby_pig_find");
  eff_pig_new_cx->SetActive(true);
  Play(*eff_pig_new_cx->Find("pig_new"));
  Later(&Piggy::FadeBrokenPig, 0.5);
  // The pig must be up before the request for it goes out, hence 1.14 and then 1.15.
  Later(&Piggy::RaiseNextPig, 1.14);
  Later(&Piggy::StrikeNextPig, 1.15);
}

void Piggy::FadeBrokenPig() {
  pig_break_tex->Get<AlphaTween>()->Replay();
  for (const Ref<GameObject>& stage : m_lisPigStatus) stage->SetActive(false);
}

void Piggy::RaiseNextPig() {
  result_tip_lab->SetVisible(false);
  // After 2 pigs this is index 2, the third; the modulo keeps a count of 5 within the list. PutUp
  // changes what the three names below stand for, so these lines act on the new pig.
  PutUp(Player().m_iOpenPigTime % kPigs);
  pig_break_tex->SetActive(false);
  eff_pig_new_cx->SetActive(false);
  pig_origin_tex->SetActive(true);
}

void Piggy::StrikeNextPig() {
  HideOtherPigs(Player().m_iOpenPigTime % kPigs);
  m_iCurStatus = 0;
  // If the pig can't be broken, Open brings back the buttons that ChangeToHammer hid.
  CheckOpenPig() ? AskToBreak() : Open();
}

void Piggy::TellNoFurtherPig() {
  PlaySound("mission_fail");
  result_tip_lab->SetVisible(true);
  Later(&Piggy::onShowResult, 1.5);
}

void Piggy::onShowResult() {
  REPLACEABLE(this);
  result_tip_lab->SetVisible(false);
  // A single pig needs no sum, so the panel just closes.
  if (Player().m_iOpenPigTime < 2) return Leave();
  FadeBrokenPig();
  for (const Ref<GameObject>& pig : smallPigs) pig->SetActive(false);

  const std::vector<int64_t>& log = Player().openPigLog;
  const Ref<GameObject> details = pigGetAwardPanel->gameObject->FindDeep("pig_detail");
  int64_t total = 0;
  for (int pig = 0; pig < kPigs; ++pig) {
    // Pigs beyond the log count as 0: with 3 entries, the fourth and fifth labels show 0.
    const int64_t gold = pig < std::ssize(log) ? log[pig] * ZQ_GlobalData::CLIENT_BET : 0;
    total += gold;
    details->Find<UILabel>(fmt::format("Pig{}/coin_lab", pig + 1))->SetText(gold);
  }
  pigGetAwardPanel->gameObject->FindDeep("total_coin_lab")->Get<UILabel>()->SetText(total);
  // The bonus is only displayed next to the total, which doesn't include it.
  const int percent = ZQ_GlobalData::GetPiggyYinhAddPercent();
  const Ref<GameObject> bonus = pigGetAwardPanel->gameObject->FindDeep("addition_bg");
  bonus->SetActive(percent >= 1);
  bonus->Find<UILabel>("addition_num_lab")->SetText(fmt::format("{}%", percent));
  m_bg->SetActive(false);
  pigGetAwardPanel->SetVisible(true);
  // Ding counts up to exactly 4 and then cancels itself, so the count must start at 0 each time.
  playTime = 0;
  Repeat(&Piggy::Ding, 0.1, 0.1);
}

void Piggy::Ding() {
  constexpr int kDings = 4;
  PlaySound("lb_matchresult");
  if (++playTime == kDings) CancelLater(&Piggy::Ding);
}
