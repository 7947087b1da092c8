/*
 * Plays the card lottery as a chain of states: the prizes lie open, the cards turn down and
 * shuffle, the player picks one, the server names the prize, all cards turn up and the award pops
 * up. m_CurStatus decides which press or answer counts at each point. A countdown runs whenever
 * the player must act, and acts for them when it ends. The dealt prizes keep their order in
 * m_awardID and m_awardNum, while refer tells which of them each card shows.
 */
#include "room/lottery/ZQ_ChooseLottPanel.h"

#include "app/sound/PlaySound.h"
#include "data/global/Features.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/core/Random.h"
#include "engine/host/Preferences.h"
#include "engine/input/BoxCollider.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/broadcast/ZQ_BullPanel.h"
#include "room/lottery/LotteryPrize.h"
#include "trade/awards/ZQ_GetAwardPanel.h"

namespace {

constexpr int kWaitingSeconds = 9;
constexpr int kLastSeconds = 5;  // they tick louder
constexpr double kCardSeconds = 0.1;
constexpr double kSecondsUntilShuffle = 0.4;
constexpr double kSecondsOfShuffle = 1.5;
constexpr double kSecondsUntilOthersTurn = 0.2;

constexpr const char* kTurnUp = "eff_fanpai_2";
constexpr const char* kTurnDown = "eff_lott_panel_fanpai";

}  // namespace

// What the player's guns and wings make of a prize of gold.
int ZQ_ChooseLottPanel::WithBonus(int propId, int count) {
  if (propId != ZQ_PropManage::g_iVoskPoint) return count;
  // Widening before the multiplication keeps a large count from overflowing. At 15 percent, 1000
  // becomes 1150, and fractions are dropped.
  return count + int64_t{count} * ZQ_GlobalData::GetFreeLottAddPercent() / 100;
}

void ZQ_ChooseLottPanel::Start() {
  REPLACEABLE(this);
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  Hide();
  const Ref<GameObject> cards = gameObject->FindDeep("pai_all");
  if (!cards) return Log::Error("get no pai_group!");
  m_aniShuffle = cards->Get<ClipPlayer>();
  m_aniShuffle->SetEnabled(false);
  eff_xipai = gameObject->FindDeep("eff_xipai");
  eff_zhipai_fankai = gameObject->FindDeep("eff_zhipai_fankai");
  eff_xipai->SetActive(false);
  eff_zhipai_fankai->SetActive(false);
  time_count_lab->SetVisible(false);
  for (int card = 0; card < kCards; ++card) FindCard(*cards, card);
}

void ZQ_ChooseLottPanel::FindCard(GameObject& cards, int card) {
  // The holders are named from 1 and the arrays count from 0, so pai_1 is card 0.
  const Ref<GameObject> holder = cards.FindDeep(fmt::format("pai_{}", card + 1));
  // The place is remembered so that ShowPanel can lay the cards out afresh for the next deal.
  m_vOriginalCardPos[card] = holder->LocalPosition();
  m_pai[card] = holder->FindDeep("pai");
  AddClick(m_pai[card]);
  // Cards can't be pressed until StopXiPai switches their colliders on after the shuffle.
  m_pai[card]->Get<BoxCollider>()->SetEnabled(false);
  m_aniCardTurnAround[card] = m_pai[card]->Get<ClipPlayer>();
  eff_zhipai_xuanze[card] = holder->FindDeep("eff_zhipai_xuanze");
  const Ref<GameObject> award = holder->FindDeep("Award");
  m_awardSprs[card] = award->FindDeep("1")->Get<UISprite>();
  m_awardLabs[card] = award->FindDeep("zi")->Get<UILabel>();
  eff_zhipai_xuanze[card]->SetActive(false);
}

Ref<GameObject> ZQ_ChooseLottPanel::Holder(int card) const { return m_pai[card]->Parent(); }

void ZQ_ChooseLottPanel::ShowPanel(const std::array<uint16_t, kCards>& usAwardID,
                                   const std::array<uint32_t, kCards>& uiAwardNum) {
  REPLACEABLE(this, usAwardID, uiAwardNum);
  ShowButton("点击抽奖");
  m_CurStatus = WAIT_BEGAN;
  Show();
  for (int card = 0; card < kCards; ++card) {
    Holder(card)->SetLocalPosition(m_vOriginalCardPos[card]);
    m_awardID[card] = usAwardID[card];
    m_awardNum[card] = uiAwardNum[card];
    // Here card and prize share the same number; refer comes into play only once the server has
    // answered.
    ShowPrize(card, m_awardID[card], m_awardNum[card]);
    m_aniCardTurnAround[card]->Replay(kTurnUp);
  }
  BeginCountDown();
}

void ZQ_ChooseLottPanel::ShowPrize(int card, int propId, int count) {
  ShowLotteryPrize(*m_awardSprs[card], propId, count);
  m_awardLabs[card]->SetText(ZQ_PropManage::getItemNumText(propId, count, false, true, true));
}

void ZQ_ChooseLottPanel::ShowButton(const std::string& caption) {
  confirm_lab->SetText(caption);
  confirm_btn->SetVisible(true);
}

void ZQ_ChooseLottPanel::SetPickEffects(bool shown) {
  for (const Ref<GameObject>& effect : eff_zhipai_xuanze) effect->SetActive(shown);
}

// Used for each of the three waits: before the draw, for the pick and at the end. Scale and alpha
// are reset because the pulse clip may have been cut off halfway, and the old timer is cancelled
// so that two never count together.
void ZQ_ChooseLottPanel::BeginCountDown() {
  REPLACEABLE(this);
  m_iTimeCountDown = kWaitingSeconds;
  time_count_lab->SetText(m_iTimeCountDown);
  time_count_lab->SetAlpha(1);
  time_count_lab->gameObject->SetLocalScale(Vec3(1));
  time_count_lab->gameObject->Get<ClipPlayer>()->Stop();
  time_count_lab->SetVisible(true);
  CancelLater(&ZQ_ChooseLottPanel::TimeCount);
  Repeat(&ZQ_ChooseLottPanel::TimeCount, 1, 1);
}

void ZQ_ChooseLottPanel::StopCountDown() {
  REPLACEABLE(this);
  time_count_lab->SetVisible(false);
  CancelLater(&ZQ_ChooseLottPanel::TimeCount);
}

void ZQ_ChooseLottPanel::TimeCount() {
  REPLACEABLE(this);
  // The first tick comes after a second and shows 8. Ticks 8 to 6 sound soft, 5 to 1 pulse, and
  // the ninth shows no number but acts for the player.
  if (--m_iTimeCountDown <= 0) {
    StopCountDown();
    return TimeHandle();
  }
  time_count_lab->SetText(m_iTimeCountDown);
  const bool isLast = m_iTimeCountDown <= kLastSeconds;
  if (isLast) time_count_lab->gameObject->Get<ClipPlayer>()->Replay("pulse");
  PlaySound(isLast ? "lott_count_1_5" : "lott_count_6_9");
}

// The first card has two of seven chances.
void ZQ_ChooseLottPanel::TimeHandle() {
  REPLACEABLE(this);
  // Goes through OnClick, so that running out of time has the same effect as a press.
  if (m_CurStatus == WAIT_BEGAN || m_CurStatus == WAIT_OVER) OnClick(*confirm_btn->gameObject);
  // The range yields 0 to 6, and 6 wraps round to card 0.
  if (m_CurStatus == WAIT_CHOOSE) OnClick(*m_pai[Random::Range(0, kCards + 1) % kCards]);
}

void ZQ_ChooseLottPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  if (m_CurStatus == WAIT_CHOOSE) {
    SetPickEffects(false);
    const auto card = std::ranges::find_if(m_pai, [&](const Ref<GameObject>& pai) { return go.Is(pai); });
    if (card != m_pai.end()) Pick(card - m_pai.begin());
  } else if (go.Is(confirm_btn) && m_CurStatus == WAIT_BEGAN) {
    BeginDraw();
  } else if (go.Is(confirm_btn) && m_CurStatus == WAIT_OVER) {
    StopCountDown();
    m_CurStatus = OVER;
    confirm_btn->SetVisible(false);
    AddLottAward();
  }
}

// The status stays WAIT_BEGAN until the shuffle starts, and meanwhile the button is hidden.
void ZQ_ChooseLottPanel::BeginDraw() {
  StopCountDown();
  m_iCurTurnCardNum = 0;
  confirm_btn->SetVisible(false);
  PlaySound("lott_come_out");
  Reschedule(&ZQ_ChooseLottPanel::TurnBackCards, kCardSeconds);
}

// The card only tells where the prize will appear. Which prize it is comes from the server, and
// ShowChoice accepts that answer only in WAIT_AWARD.
void ZQ_ChooseLottPanel::Pick(int card) {
  StopCountDown();
  m_iChooseCardNum = card;
  room::Me().ChooseLottAward(card);
  m_CurStatus = WAIT_AWARD;
}

// Calls itself once for each card and once more to shuffle. The cards turn at 0.1 to 0.6 seconds
// after the press, and the shuffle starts at 1.0, which leaves the last card time to finish
// turning.
void ZQ_ChooseLottPanel::TurnBackCards() {
  REPLACEABLE(this);
  CancelLater(&ZQ_ChooseLottPanel::TurnBackCards);
  if (m_iCurTurnCardNum < kCards) {
    m_aniCardTurnAround[m_iCurTurnCardNum]->Replay(kTurnDown);
    const bool isLast = ++m_iCurTurnCardNum == kCards;
    return Later(&ZQ_ChooseLottPanel::TurnBackCards, isLast ? kSecondsUntilShuffle : kCardSeconds);
  }
  m_aniShuffle->SetEnabled(true);
  m_aniShuffle->Replay(m_aniShuffle->DefaultClipName());
  eff_xipai->SetActive(true);
  m_CurStatus = BEGAN_SHUFFLE;
  Reschedule(&ZQ_ChooseLottPanel::StopXiPai, kSecondsOfShuffle);
}

void ZQ_ChooseLottPanel::StopXiPai() {
  REPLACEABLE(this);
  CancelLater(&ZQ_ChooseLottPanel::StopXiPai);
  // Only a shuffle that is still the current state may open the cards for picking.
  if (m_CurStatus != BEGAN_SHUFFLE) return;
  m_aniShuffle->Stop();
  SetPickEffects(true);
  for (const Ref<GameObject>& card : m_pai) card->Get<BoxCollider>()->SetEnabled(true);
  m_CurStatus = WAIT_CHOOSE;
  BeginCountDown();
}

void ZQ_ChooseLottPanel::ShowChoice(int iAwardNum) {
  REPLACEABLE(this, iAwardNum);
  const bool isPrize = iAwardNum >= 0 && iAwardNum < kCards;
  // An answer is refused before anything changes if no card was picked, none is awaited or the
  // number isn't 0 to 5.
  if (m_iChooseCardNum < 0 || m_CurStatus != WAIT_AWARD || !isPrize) {
    return Log::Error("Show Award Error,status or choose wrong!");
  }
  // Only swaps are used, so refer still holds each prize exactly once and the search below can't
  // fail.
  for (int& entry : refer) std::swap(entry, refer[Random::Range(0, kCards)]);
  // Puts the drawn prize under the picked card. With refer at 3 1 4 0 5 2, prize 4 and card 0, it
  // becomes 4 1 3 0 5 2.
  std::swap(*std::ranges::find(refer, iAwardNum), refer[m_iChooseCardNum]);
  for (int card = 0; card < kCards; ++card) {
    const int propId = m_awardID[refer[card]], count = m_awardNum[refer[card]];
    // Only the picked card shows the bonus; the others show what was dealt.
    ShowPrize(card, propId, card == m_iChooseCardNum ? WithBonus(propId, count) : count);
  }
  m_aniCardTurnAround[m_iChooseCardNum]->Replay(kTurnUp);
  Reschedule(&ZQ_ChooseLottPanel::TurnFrontCards, kSecondsUntilOthersTurn);
  PlaySound("congratulate");
}

void ZQ_ChooseLottPanel::TurnFrontCards() {
  REPLACEABLE(this);
  CancelLater(&ZQ_ChooseLottPanel::TurnFrontCards);
  for (int card = 0; card < kCards; ++card) {
    // The picked card was turned by ShowChoice 0.2 seconds earlier, and turning it again would
    // replay its clip.
    if (card != m_iChooseCardNum) m_aniCardTurnAround[card]->Replay(kTurnUp);
  }
  eff_zhipai_fankai->SetParent(m_pai[m_iChooseCardNum], Keep::Local);
  eff_zhipai_fankai->ResetLocal();
  eff_zhipai_fankai->SetActive(true);
  ShowButton("结束抽奖");
  m_CurStatus = WAIT_OVER;
  BeginCountDown();
}

void ZQ_ChooseLottPanel::AddLottAward() {
  REPLACEABLE(this);
  // The prize is looked up through refer, and the bonus is worked out as ShowChoice did, so the
  // pop-up shows the same amount as the card.
  const int prize = refer[m_iChooseCardNum], propId = m_awardID[prize];
  const int count = WithBonus(propId, m_awardNum[prize]);
  eff_zhipai_fankai->SetActive(false);
  LottFinish();
  ZQ_GetAwardPanel::OfScene()->Display({.addPercentSkillType = kBonusFreeLottery,
                                        .addPercent = ZQ_GlobalData::GetFreeLottAddPercent(),
                                        .awardId = {propId},
                                        .awardNum = {count}},
                                       {this, [this, propId, count] { OnAwardClosed(propId, count); }});
}

void ZQ_ChooseLottPanel::OnAwardClosed(int propId, int count) {
  using Props = ZQ_PropManage;
  if (propId == Props::m_sc_iFishingTicket) {
    const std::string key = fmt::format("ZQ_have_fishticket{}", ZQ_GlobalData::m_iUserId);
    // Written only if the key is absent, once for each user id, so a later ticket leaves the entry
    // as it is.
    if (!Preferences::HasKey(key)) Preferences::SetString(key, "first");
  }
  if (propId == Props::m_sc_iGoldGunBase) ZQ_UIMediator::Instance()->BullPanel()->Display(0, propId, count);
}

void ZQ_ChooseLottPanel::LottFinish() {
  REPLACEABLE(this);
  HidePanel();
  // The round may be ended without a pick, and a negative number must not be used as an index.
  if (m_iChooseCardNum >= 0) {
    Holder(m_iChooseCardNum)->SetLocalPosition(m_vChooseCardPos);
    Holder(m_iChooseCardNum)->SetLocalScale(Vec3(1));
  }
  eff_zhipai_fankai->SetActive(false);
  eff_xipai->SetActive(false);
  m_aniShuffle->SetEnabled(false);
}

void ZQ_ChooseLottPanel::HidePanel() {
  REPLACEABLE(this);
  Hide();
}

void ZQ_ChooseLottPanel::GuiderLott(int iType) {
  REPLACEABLE(this, iType);
  constexpr int kPickACard = 4, kPressTheButton = 3, kThirdCard = 2;
  // Both cases pass through OnClick, so the status still decides: picking the third card does
  // nothing outside WAIT_CHOOSE.
  if (iType == kPickACard) OnClick(*m_pai[kThirdCard]);
  if (iType == kPressTheButton && confirm_btn->gameObject->ActiveSelf()) OnClick(*confirm_btn->gameObject);
}
