/*
 * Shows the reward of the day's sign-in: the cards, the combination they make and the gold it
 * brings, either at once for a day already signed or as a timed show. Deal starts the show and
 * ShowHand holds it until the player's click; TurnThirdCard then schedules HighlightCombination
 * and FlyTpTurntabe, which in turn schedules the parts, the total and ShowAward. OnAwardClosed
 * unlocks the page at the end. The steps share m_signedInGotRewardData, and a copy of it in the
 * preferences lets ShowSignedDay show the result again without the animation.
 */
#include "app/effects/EffectTiming.h"
#include "app/sound/MusicManage.h"
#include "app/sound/PlaySound.h"
#include "app/util/GlobalMethod.h"
#include "data/global/GlobalHelpers.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Strings.h"
#include "engine/host/Preferences.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIScrollView.h"
#include "engine/widgets/layout/UIGrid.h"
#include "lobby/welfare/ZQ_LbMonthDailyNewSignPanel.h"
#include "script/lobby/LobbyScripts.h"
#include "ui/dialogs/UINewGetAwardPanel.h"

using global_data::UserKey;

namespace {

using Sign = ZQ_LbMonthDailyNewSignPanel;

constexpr const char* kRewardKey = "SignRewardInfoNew";
constexpr const char* kNumberSound = "TKPR_UI_Number";

std::string Grouped(int64_t gold) { return GlobalMethod::GetGoldNumString(gold * ZQ_GlobalData::CLIENT_BET, ","); }

float DefaultLength(ClipPlayer& player) { return player.Length(player.DefaultClipName()); }

}  // namespace

// Reads back what StoreReward wrote, and returns false if there are not exactly eight fields or a
// number cannot be read. The members are assigned at the end, so a failed try leaves the reward in
// memory as it was.
bool Sign::RecallReward() {
  constexpr size_t kFields = 8;
  const std::vector<std::string> fields = str::Split(Preferences::GetString(UserKey(kRewardKey)), '|');
  if (fields.size() != kFields) return false;
  std::vector<int> numbers;
  // Fields 3 to 5 are the cards' texts and are skipped here, so numbers[3] is field 6 and
  // numbers[4] is field 7. From 4|1000|10|A|B|C|1200|0 come awardIndex 4, basisAward 1000, percent
  // 10, awardNum 1200 and newPercent 0.
  for (const size_t field : {0, 1, 2, 6, 7}) {
    const std::optional<int> number = str::TryParse<int>(fields[field]);
    if (!number) return false;
    numbers.push_back(*number);
  }
  m_signedInGotRewardData = {.awardIndex = numbers[0],
                             .basisAward = numbers[1],
                             .percent = numbers[2],
                             .newPercent = numbers[4],
                             .cardA = fields[3],
                             .cardB = fields[4],
                             .cardC = fields[5],
                             .awardNum = numbers[3]};
  return true;
}

void Sign::StoreReward() const {
  const SignedInGotRewardData& reward = m_signedInGotRewardData;
  // The order is a format shared with RecallReward, so both must change together. A card's text
  // must hold no | of its own, or the count of fields goes wrong.
  Preferences::SetString(UserKey(kRewardKey),
                         fmt::format("{}|{}|{}|{}|{}|{}|{}|{}", reward.awardIndex, reward.basisAward, reward.percent,
                                     reward.cardA, reward.cardB, reward.cardC, reward.awardNum, reward.newPercent));
  Preferences::Save();
}

void Sign::WriteCards() {
  const std::string cards[] = {m_signedInGotRewardData.cardA, m_signedInGotRewardData.cardB,
                               m_signedInGotRewardData.cardC};
  for (int card = 1; card <= CARDNUM; ++card) {
    Write(InSign(fmt::format("top/sign_luck/{}/num/tx", card)), cards[card - 1]);
    Write(InSign(fmt::format("bottom/bg_table/pai_all/pai_{}/pai/num/tx", card)), cards[card - 1]);
  }
}

// Leaves nothing of another day while this one's state is on its way.
void Sign::ClearDay() {
  for (int card = 1; card <= CARDNUM; ++card) {
    InSign(fmt::format("top/sign_luck/{}/num", card))->SetActive(false);
    InSign(fmt::format("bottom/bg_table/card_0{}", card))->SetActive(true);
  }
  InSign("top/sign_luck/tipsPanel/tip_spr")->SetActive(false);
  for (const char* part : {"node", "node/base/eff", "node/new/eff", "node/vip/eff", "res_labe/eff", "signedTips"}) {
    InSign("bottom/cur_reward/bg")->Find(part)->SetActive(false);
  }
  Write(InSign("bottom/cur_reward/bg/res_labe"), "");
  ShowCombinations();
  InSign("top/itemArray")->Get<UIScrollView>()->ResetPosition();
}

// That the day is signed comes from the server's state, but the cards and amounts come from the
// stored preferences. Without a readable record the signedTips stand in for them.
void Sign::ShowSignedDay() {
  const bool isKnown = RecallReward();
  InSign("bottom/cur_reward/bg/node")->SetActive(isKnown);
  InSign("bottom/cur_reward/bg/signedTips")->SetActive(!isKnown);
  InSign("bottom/cur_reward/Eff_zishen_glow02")->SetActive(isKnown);
  if (isKnown) {
    const SignedInGotRewardData& reward = m_signedInGotRewardData;
    WriteCards();
    for (int card = 1; card <= CARDNUM; ++card) {
      const Ref<GameObject> number = InSign(fmt::format("top/sign_luck/{}/num", card));
      // The numbers are to stand there at once, so the delay that TurnThirdCard switches on for
      // the show is off before they become active.
      number->Get<Z1_Delay>()->SetEnabled(false);
      number->SetActive(true);
    }
    LayOutReward();
    HighlightCombination();
    Write(InSign("bottom/cur_reward/bg/node/base/spr/base_labe"), Grouped(reward.basisAward));
    Write(InSign("bottom/cur_reward/bg/node/vip/spr/vip_mul_labe"), fmt::format("{}%", reward.percent));
    Write(InSign("bottom/cur_reward/bg/node/new/spr/new_mul_labe"), fmt::format("{}%", reward.newPercent));
    Write(InSign("bottom/cur_reward/bg/res_labe"), Grouped(reward.awardNum));
  }
  InSign("goto/effect")->SetActive(false);
  ClearTable();
  InSign("bottom/bg_table/signed")->SetActive(true);
}

// Takes the cards away that lie there until the day's are dealt.
void Sign::ClearTable() {
  for (int card = 1; card <= CARDNUM; ++card) InSign(fmt::format("bottom/bg_table/card_0{}", card))->SetActive(false);
}

// A newcomer's bonus takes a part of its own.
void Sign::LayOutReward() {
  // The newcomer's part adds two cells, add1 and new, so the cells shrink from 120 to 85, the row
  // starts at -80 instead of -100 and the total moves from 235 to 268. Reposition comes after the
  // switches and the width, since it lays the cells out by them.
  const bool hasNewcomerPart = m_signedInGotRewardData.newPercent >= 1;
  const Ref<GameObject> parts = InSign("bottom/cur_reward/bg/node");
  parts->Find("add1")->SetActive(hasNewcomerPart);
  parts->Find("new")->SetActive(hasNewcomerPart);
  parts->SetLocalPosition({hasNewcomerPart ? -80 : -100, 0, 0});
  parts->Get<UIGrid>()->cellWidth = hasNewcomerPart ? 85 : 120;
  parts->Get<UIGrid>()->Reposition();
  InSign("bottom/cur_reward/bg/res_labe")->SetLocalPosition({hasNewcomerPart ? 268 : 235, 0, 0});
  parts->SetActive(true);
}

void Sign::Deal() {
  // Leaving Asking tells Update that the answer has come; otherwise it would unlock the buttons in
  // the middle of the show.
  phase_ = Phase::Resting;
  WriteCards();
  LayOutReward();
  for (const char* label :
       {"node/base/spr/base_labe", "node/new/spr/new_mul_labe", "node/vip/spr/vip_mul_labe", "res_labe"}) {
    Write(InSign("bottom/cur_reward/bg")->Find(label), "?");
  }
  SetClickable(false);
  ClearTable();
  InSign("bottom/bg_table/pai_all")->SetActive(true);
  InSign("bottom/bg_table/eff_choupai")->SetActive(true);
  const Ref<ClipPlayer> cards = InSign("bottom")->Get<ClipPlayer>();
  cards->Replay("ZQ_LbMonthDailyNewSignPanel_fanpai_101_cx");
  Later(&Sign::ShowHand, DefaultLength(*cards));
  MusicManage::Play2DEffMusic("other/cardFlip");
  MusicManage::Play2DEffMusic("other/cardFlip", 0.36f);
}

// The show waits here for the player, without a time limit. The phase is set only now, so clicks
// made while the cards are still being dealt do nothing.
void Sign::ShowHand() {
  InSign("bottom/bg_table/hand")->SetActive(true);
  card3Click->SetVisible(true);
  phase_ = Phase::CardsDealt;
}

void Sign::TurnThirdCard() {
  // Leaving CardsDealt first keeps a second click on the card from scheduling the whole reward
  // twice.
  phase_ = Phase::Resting;
  for (int card = 1; card <= CARDNUM; ++card) {
    const Ref<GameObject> number = InSign(fmt::format("top/sign_luck/{}/num", card));
    number->Get<Z1_Delay>()->SetEnabled(true);
    number->Find(fmt::format("Eff_zishen_shifang0{}", card))->SetActive(true);
    number->SetActive(true);
  }
  InSign("bottom/bg_table/hand")->SetActive(false);
  card3Click->SetVisible(false);
  const Ref<ClipPlayer> cards = InSign("bottom")->Get<ClipPlayer>();
  cards->Replay("ZQ_LbMonthDailyNewSignPanel_fanpai_102_cx");
  const float length = DefaultLength(*cards);
  Later(&Sign::HighlightCombination, length + 1);
  Later(&Sign::FlyTpTurntabe, length + 1.3);
}

void Sign::HighlightCombination() {
  constexpr int kRowsInView = 2;
  constexpr float kGap = 18, kStrength = 8;
  const int won = m_signedInGotRewardData.awardIndex;
  const Ref<GameObject> tip = InSign("top/sign_luck/tipsPanel/tip_spr");
  tip->Get<UISprite>()->SetSpriteName("pic_" + NewSignRewardItem::KindOf(won));
  tip->SetActive(true);
  tip->Get<ClipPlayer>()->Replay(tip->Get<ClipPlayer>()->DefaultClipName());
  for (const auto& row : m_lisNewSignRewardItem) {
    if (row->Index != won) continue;
    row->ShowChoosedEff();
    // Indexes up to 2 are taken to be in view already, so the list is not moved for them.
    if (won <= kRowsInView) return;
    UIScrollView& list = *InSign("top/itemArray")->Get<UIScrollView>();
    list.ResetPosition();
    const float below =
        list.Panel()->FinalClipRegion().y - list.gameObject->PointToLocal(row->GoRewardItem->Position()).y;
    const float cell = InSign("top/itemArray/grid")->Get<UIGrid>()->cellHeight;
    // This is how far the list can go before its end shows: 8 rows of 60 in a view of 150 give
    // 330. The floor of 0 covers a list shorter than the view, as clamp needs its bounds in order.
    const float farthest = std::max(m_lisNewSignRewardItem.size() * cell - list.Panel()->ViewSize().y, 0.0f);
    // With those numbers, a row 240 below scrolls the list by 240 + 60 - 18 = 282; one 300 below
    // would give 342 and is held to 330.
    list.SpringTo(list.gameObject->LocalPosition() + Vec3{0, std::clamp(below + cell - kGap, 0.0f, farthest), 0},
                  kStrength);
  }
}

void Sign::FlyTpTurntabe() {
  REPLACEABLE(this);
  struct Sound {
    const char* name;
    float delay;
  };
  constexpr Sound kSounds[] = {{"other/cardBloom1", 0.58f},    {"other/cardFlip", 0.72f},
                               {"other/cardBloom2", 0.94f},    {"other/cardBloom3", 1.3f},
                               {"other/cardFlyToLucky", 2.1f}, {"other/cardFlyToLott", 2.6f},
                               {"other/turntableBloom", 3.3f}};
  const SignedInGotRewardData& reward = m_signedInGotRewardData;
  // The value is widened before the multiplication, and each share is rounded down on its own: 15%
  // of 1250 gives 187 and a newcomer's 100% gives 1250, so the sum is 2687 before CLIENT_BET is
  // applied.
  const auto shareOf = [&](int percent) { return int64_t{reward.basisAward} * percent / 100; };
  const bool isNewcomer = reward.newPercent >= 1;
  m_basicRewardCoin = reward.basisAward * ZQ_GlobalData::CLIENT_BET;
  m_finalCoinWithoutAddPercent =
      (reward.basisAward + shareOf(reward.percent) + shareOf(isNewcomer ? reward.newPercent : 0)) *
      ZQ_GlobalData::CLIENT_BET;

  InSign("goto/effect")->SetActive(true);
  InSign("goto/effect/Eff_shifang")->SetActive(true);
  const Ref<ClipPlayer> flight = InSign("goto")->Get<ClipPlayer>();
  flight->Replay(flight->DefaultClipName());
  const float landed = DefaultLength(*flight);
  // ParseReceiveData has already added the points; the bar takes them up only now, as the flight
  // lands.
  Later(&Sign::ShowProgress, landed);
  Later(&Sign::ShowBasePart, landed + 1.0);
  if (isNewcomer) Later(&Sign::ShowNewcomerPart, landed + 1.2);
  // The steps stay even either way: 1.0, 1.2, 1.4 and 1.6 with the newcomer's part, 1.0, 1.3 and
  // 1.6 without it.
  Later(&Sign::ShowVipPart, landed + (isNewcomer ? 1.4 : 1.3));
  Later(&Sign::ShowTotalPart, landed + 1.6);
  Later(&Sign::ShowRewardBurst, landed + 2.0);
  Later(&Sign::ShowAward, landed + 2.5);
  for (const Sound& sound : kSounds) MusicManage::Play2DEffMusic(sound.name, sound.delay);
}

void Sign::ShowRewardPart(const char* label, const std::string& text, const char* effect) {
  const Ref<GameObject> parts = InSign("bottom/cur_reward/bg");
  Write(parts->Find(label), text);
  parts->Find(effect)->Restart();
  PlaySound(kNumberSound);
}

void Sign::ShowBasePart() {
  // CLIENT_BET is already in this amount, hence no Grouped, which would apply it twice.
  ShowRewardPart("node/base/spr/base_labe", GlobalMethod::GetGoldNumString(m_basicRewardCoin, ","), "node/base/eff");
}

void Sign::ShowNewcomerPart() {
  ShowRewardPart("node/new/spr/new_mul_labe", fmt::format("{}%", m_signedInGotRewardData.newPercent), "node/new/eff");
}

void Sign::ShowVipPart() {
  ShowRewardPart("node/vip/spr/vip_mul_labe", fmt::format("{}%", m_signedInGotRewardData.percent), "node/vip/eff");
}

void Sign::ShowTotalPart() {
  ShowRewardPart("res_labe", GlobalMethod::GetGoldNumString(m_finalCoinWithoutAddPercent, ","), "res_labe/eff");
}

void Sign::ShowRewardBurst() {
  InSign("bottom/cur_reward/Eff_zishen_shifang01")->SetActive(true);
  InSign("bottom/cur_reward/Eff_zishen_glow02")->SetActive(true);
  PlaySound(kNumberSound);
}

// What is paid has the bonus of the player's guns, too, which the page's parts leave out.
void Sign::ShowAward() {
  Write(InSign("bottom/cur_reward/bg/res_labe"), Grouped(m_signedInGotRewardData.awardNum));
  const int64_t unit = global_data::BetDivisor();
  // The sum in m_finalCoinWithoutAddPercent was multiplied by CLIENT_BET, so it is divided again
  // for the dialog, while awardNum and basisAward go as they came.
  UINewGetAwardPanel::GetInstance().ZfAwardDisplay(m_signedInGotRewardData.awardNum, {this, &Sign::OnAwardClosed},
                                                   m_finalCoinWithoutAddPercent / unit,
                                                   m_signedInGotRewardData.basisAward);
}

// Runs as the award dialog's callback and ends the lock held since Deal, after which Update may
// reopen an outdated page. The delays and bursts that TurnThirdCard switched on are switched off
// again.
void Sign::OnAwardClosed() {
  SetClickable(true);
  InSign("goto/effect")->SetActive(false);
  for (int card = 1; card <= CARDNUM; ++card) {
    const Ref<GameObject> number = InSign(fmt::format("top/sign_luck/{}/num", card));
    number->Get<Z1_Delay>()->SetEnabled(false);
    number->Find(fmt::format("Eff_zishen_shifang0{}", card))->SetActive(false);
  }
  RunLobbyScript("EventSystem.SendEvent('RefreshSeasonSupplyRedDotMsg')");
}
