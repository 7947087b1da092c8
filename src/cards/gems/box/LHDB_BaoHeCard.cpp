/*
 * Shows one prize and turns the card over, at once or after a delay. SetPropInfo fills the face,
 * OpenCard plays the card's clip or simply hides the back, and Update counts down a delayed
 * opening before it calls OpenCard again. Start must have found the widgets before a prize is set.
 */
#include "cards/gems/box/LHDB_BaoHeCard.h"

#include "cards/gems/LHDB_Msg.h"
#include "engine/core/Clock.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "net/session/Gold.h"

namespace {

using Prize = LHDB_PROP_ID;

// Empty for a prize that has none.
std::string IconOf(int prize) {
  if (prize == Prize::PROP_ID_MONEY) return "lhdb_money_icon_big";
  if (prize == Prize::PROP_ID_SECOND_MONEY) return "lhdb_diamond_icon_big";
  const bool isWarhead = prize >= Prize::PROP_ID_DT_BAI_JINE && prize <= Prize::PROP_ID_DT_HUANG_JIN;
  return isWarhead ? fmt::format("lhdb_baohe_prop_{}", prize) : "";
}

// Whole multiples of 10,000 are shortened: 120,000 becomes "X12万", while 140 stays "X140" and
// 12,345 stays "X12345".
std::string CountText(int64_t count) {
  constexpr int kWan = 10'000;
  return count % kWan == 0 ? fmt::format("X{}万", count / kWan) : fmt::format("X{}", count);
}

}  // namespace

void LHDB_BaoHeCard::Start() {
  prop_name = baohe_card_face->FindDeep("prop_name")->Get<UISprite>();
  prop_icon = baohe_card_face->FindDeep("prop_icon")->Get<UISprite>();
  prop_num = baohe_card_face->FindDeep("prop_num")->Get<UILabel>();
  black_bg = gameObject->FindDeep("black_bg")->Get<UISprite>();
  card_glow = gameObject->FindDeep("card_glow");
}

void LHDB_BaoHeCard::SetPropInfo(int iPropID, int64_t iPropNum) {
  m_iPropID = iPropID;
  m_iPropNum = iPropNum;
  if (const std::string icon = IconOf(iPropID); !icon.empty()) prop_icon->SetSpriteName(icon);
  prop_icon->MakePixelPerfect();
  prop_name->SetSpriteName(fmt::format("lhdb_baohe_prop_n_{}", iPropID));
  // Gold is converted to the amount shown to players before it is shortened; other prizes are
  // plain counts.
  prop_num->SetText(CountText(iPropID == Prize::PROP_ID_MONEY ? Gold(iPropNum).GetClientGold() : iPropNum));
}

void LHDB_BaoHeCard::OpenCard(float fDelayTime, bool bAnim) {
  // A delay is only noted here, with the way to open. A later call with a delay replaces one that
  // is still waiting.
  if (fDelayTime > 0) {
    m_fDelayTimeOpenAnim = fDelayTime;
    m_bOpenUseAnim = bAnim;
  } else if (bAnim) {
    // The clip is chosen by m_iCardIndex, so the owner must have set that before the card is
    // opened.
    gameObject->Get<ClipPlayer>()->Replay(fmt::format("eff_baohe_card{}", m_iCardIndex));
  } else {
    baohe_card_bk->SetActive(false);
  }
}

void LHDB_BaoHeCard::Update() {
  // The first test keeps an idle card at rest. Once the time has dropped to 0 or below it fails
  // from then on, so the card opens once per delay.
  if (m_fDelayTimeOpenAnim > 0 && (m_fDelayTimeOpenAnim -= Clock::Delta()) <= 0) OpenCard(0, m_bOpenUseAnim);
}

void LHDB_BaoHeCard::ShowBlackBg(bool bShow) { black_bg->SetVisible(bShow); }
