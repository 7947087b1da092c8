// The draw: the cards are shown, turned down, shuffled and offered; the picked one turns up and flies to its counter.

#include "app/sound/MusicManage.h"
#include "app/sound/PlaySound.h"
#include "cards/doudizhu/KXDDZ_GameAssetPath.h"
#include "cards/doudizhu/KXDDZ_Tools.h"
#include "cards/doudizhu/Panels.h"
#include "cards/doudizhu/Widgets.h"
#include "cards/doudizhu/draw/KXDDZ_RewardPoolPanel.h"
#include "cards/doudizhu/net/KXDDZMsg.h"
#include "cards/doudizhu/rules/KXDDZ_Define.h"
#include "cards/doudizhu/start/KXDDZ_GameStartPanel.h"
#include "engine/content/Template.h"
#include "engine/core/Random.h"
#include "engine/input/BoxCollider.h"
#include "engine/motion/clips/StateAnimator.h"

using namespace KXDDZ;

namespace {

using Sounds = KXDDZ_GameAssetPath;

constexpr float kSecondsToLook = 10, kSecondsToPick = 6;
constexpr float kSecondsBetweenCards = 0.05f, kTurnDownSeconds = 1, kMoveSeconds = 0.4f, kShuffleSeconds = 1.8f;
// The sparkle waits as long as a quarter turn in PropPool lasts, 0.2 seconds, so it starts about
// when the prize comes into view.
constexpr float kSecondsUntilSparkle = 0.2f, kSecondsUntilTheOthersTurn = 0.3f, kPrizeSeconds = 2.4f;
constexpr float kFadeSeconds = 1, kFlightSeconds = 0.7f, kScaleAtTheCounter = 0.2f;
constexpr Vec3 kPile{350, 0, 0};

template <class... Components>
void Strip(GameObject& object) {
  const auto remove = [](const auto& component) {
    if (component) component->DestroyComponent();
  };
  (remove(object.Get<Components>()), ...);
}

// A picture of the card, which can neither turn nor be picked. The last part of its glow is the "pick me" sign.
Ref<GameObject> CopyOf(const PropPool& card) {
  const Ref<GameObject> copy = Clone(*card.propGo, card.propGo->Parent());
  Strip<RotationTween, StateAnimator, BoxCollider, KXDDZ_RewardAnimEvent, AlphaTween>(*copy);
  copy->Child(3)->Child(4)->SetActive(false);
  return copy;
}

void AfterTheFade(WidgetTween& tween) {
  tween.delay = kFadeSeconds;
  tween.ignoreTimeScale = false;
}

}  // namespace

// RefreshPanel goes before the loop, since the cards copy what propList shows. Both lists need at
// least six entries. The cards stay still until the countdown leads to StartShuffle.
void KXDDZ_RewardPoolPanel::StartDraw() {
  main_panel->SetActive(false);
  tips_panel->SetActive(false);
  RefreshPanel(kCurrentTier);
  for (int slot = 0; slot < kCards; ++slot) propGirdList[slot]->Show(propList[slot]->Shown());
  second_panel->SetActive(true);
  nowbtn->SetVisible(true);
  bFirstTimer = true;
  StartCountdown(kSecondsToLook);
  PlaySound(Sounds::s_music_btn_normal);
}

// Both countdowns share leftTime and deltaTime, so StartShuffle clears the first before OfferCards
// begins the second. StepDraw comes last and so acts on a new state in the same frame.
void KXDDZ_RewardPoolPanel::Update() {
  REPLACEABLE(this);
  if (bFirstTimer && CountDown()) StartShuffle();
  if (bSecondTimer && CountDown()) Pick(Random::Range(0, kCards));
  StepDraw();
}

void KXDDZ_RewardPoolPanel::StartCountdown(float seconds) {
  leftTime = seconds;
  timeLab->SetText(AmountText(leftTime));
}

// True at its end.
bool KXDDZ_RewardPoolPanel::CountDown() {
  // What goes beyond a full second is dropped, and a long frame still takes off just 1. From 6 the
  // label runs 5, 4, 3, 2, 1, 0, and the sixth step returns true.
  if ((deltaTime += Clock::Delta()) >= 1) {
    deltaTime = 0;
    timeLab->SetText(AmountText(--leftTime));
  }
  return leftTime <= 0;
}

void KXDDZ_RewardPoolPanel::ClearCountdown() {
  bFirstTimer = bSecondTimer = false;
  deltaTime = 0;
  timeLab->SetText("");
}

void KXDDZ_RewardPoolPanel::StartShuffle() {
  ClearCountdown();
  PlaySound(Sounds::s_music_startAward);
  nowbtn->SetVisible(false);
  anim_state = kBeginning;
}

// Returns true in just the one frame in which the state changes, so the action tied to it in
// StepDraw runs once.
bool KXDDZ_RewardPoolPanel::AdvanceAfter(float seconds, int nextState) {
  if ((anim_timer += Clock::Delta()) < seconds) return false;
  anim_timer = 0;
  anim_state = nextState;
  return true;
}

// From kBeginning to kPicking takes about 1 + 0.4 + 1.8 + 0.4 = 3.6 seconds. kPicking and
// kPrizeFlies have no case here: the first waits for ShowAward, the second for the end of the
// flight, which sets kEnding.
void KXDDZ_RewardPoolPanel::StepDraw() {
  switch (anim_state) {
    case kBeginning:
      KXDDZ_Tools::prizeAnimation.Stop();
      KXDDZ_Tools::prizeAnimation = StartRoutine(TurnCardsDown());
      anim_timer = 0;
      anim_state = kTurningDown;
      break;
    case kTurningDown:
      if (AdvanceAfter(kTurnDownSeconds, kGathering)) GatherCards();
      break;
    case kGathering:
      if (!AdvanceAfter(kMoveSeconds, kShuffling)) break;
      eff_choujiang_choupai->SetActive(true);
      MusicManage::Play2DEffMusicLoop(Sounds::s_music_cuoPai);
      break;
    case kShuffling:
      if (AdvanceAfter(kShuffleSeconds, kSpreading)) SpreadCards();
      break;
    case kSpreading:
      if (AdvanceAfter(kMoveSeconds, kPicking)) OfferCards();
      break;
    case kShowingThePrize:
      if (AdvanceAfter(kPrizeSeconds, kPrizeFlies)) FlyPrizeToItsCounter();
      break;
    case kEnding:
      EndDraw();
      break;
  }
}

Routine KXDDZ_RewardPoolPanel::TurnCardsDown() {
  for (const Ref<StateAnimator>& card : grid_Animators) {
    card->SetTrigger("tParm");
    co_await Wait::Seconds(kSecondsBetweenCards);
  }
}

// From both ends of the row. Where the panel was closed meanwhile, some cards still lie open.
void KXDDZ_RewardPoolPanel::GatherCards() {
  for (const auto& card : propGirdList) card->propGo->Get<KXDDZ_RewardAnimEvent>()->ChangeSprite();
  std::vector<Ref<StateAnimator>> cards = grid_Animators;
  std::reverse(cards.begin() + cards.size() / 2, cards.end());
  // SpreadCards reverses whatever is in this list, so it may hold the moves of this draw only.
  // Played backwards, each tween returns its card to the place it started from.
  tp_list.clear();
  for (const Ref<StateAnimator>& card : cards) {
    tp_list.emplace_back(PositionTween::Begin(*card->gameObject, kMoveSeconds, kPile))->ignoreTimeScale = false;
  }
}

void KXDDZ_RewardPoolPanel::SpreadCards() {
  MusicManage::Stop2DEffMusicLoop();
  eff_choujiang_choupai->SetActive(false);
  for (const Ref<PositionTween>& move : tp_list) move->PlayReverse();
}

void KXDDZ_RewardPoolPanel::OfferCards() {
  for (const auto& card : propGirdList) card->SetPickable(true);
  bSecondTimer = true;
  StartCountdown(kSecondsToPick);
}

// Reached by a click on a card, or from Update when the time runs out. Clearing the countdown
// keeps a pick by chance from following the player's own. The slot is stored for ShowAward, as the
// prize isn't known yet.
void KXDDZ_RewardPoolPanel::Pick(int card) {
  ClearCountdown();
  showPos = card;
  KXDDZMsg::SendAwardReq(JudgeCurrentRewardPool());
}

// With no pick on record the call changes nothing. Otherwise the prizes are dealt while the cards
// are still face down, and only then does the picked one turn.
void KXDDZ_RewardPoolPanel::ShowAward(int propType, float propNum) {
  REPLACEABLE(this, propType, propNum);
  if (showPos == kNoPick) return;
  ClearCountdown();
  for (const auto& card : propGirdList) card->SetPickable(false);
  DealPrizesAround(PropPool::Prize::Of(propType, propNum));
  PropPool& picked = *propGirdList.at(showPos);
  picked.TurnOver();
  // Both callbacks hold a plain reference, so propGirdList has to keep this card until they have
  // run.
  const auto sparkle = [&picked] {
    PlaySound(Sounds::s_music_fanpai);
    picked.eff_choujiang_shan->SetActive(true);
  };
  const auto turnTheOthers = [this, &picked] {
    for (const auto& card : propGirdList) {
      if (card.get() == &picked) continue;
      card->eff_choujiang_shan->SetActive(false);
      card->TurnOver();
    }
    anim_timer = 0;
    anim_state = kShowingThePrize;
  };
  Later(sparkle, kSecondsUntilSparkle);
  Later(turnTheOthers, kSecondsUntilTheOthersTurn);
}

// In a random order, but with the one that was won on the picked card.
void KXDDZ_RewardPoolPanel::DealPrizesAround(const PropPool::Prize& won) {
  std::vector<PropPool::Prize> prizes;
  for (const auto& item : propList)
    prizes.insert(prizes.begin() + Random::Range(0, int(prizes.size()) + 1), item->Shown());
  // Swaps the prize on the picked slot with the first one equal to the win. With A B C D E F, slot
  // 1 picked and D won, the cards show A D C B E F. A win that isn't in the list replaces the
  // prize on that slot.
  if (const auto place = std::ranges::find(prizes, won); place != prizes.end()) *place = prizes.at(showPos);
  prizes.at(showPos) = won;
  for (int slot = 0; slot < kCards; ++slot) propGirdList[slot]->Show(prizes[slot]);
}

void KXDDZ_RewardPoolPanel::FlyPrizeToItsCounter() {
  const PropPool& picked = *propGirdList.at(showPos);
  picked.eff_choujiang_shan->SetActive(false);
  // Copied before the cards begin to fade and after the sparkle is off, so the prize alone stays
  // in sight.
  const Ref<GameObject> prize = CopyOf(picked);
  const std::string picture = picked.Shown().picture;
  // The new parent is the counter, so a move to local 0 ends there, and keeping the world position
  // avoids a jump at the start. A prize with another picture stays under the cards' parent and
  // flies to its origin.
  if (picture == KXDDZ_Define::SPRITE_NAME_RUBY) prize->SetParent(ruby_pos->gameObject, Keep::World);
  if (picture == KXDDZ_Define::SPRITE_NAME_COIN) prize->SetParent(coin_pos->gameObject, Keep::World);
  AfterTheFade(*ScaleTween::Begin(*prize, kFlightSeconds, Vec3(kScaleAtTheCounter)));
  PositionTween& flight = *PositionTween::Begin(*prize, kFlightSeconds, Vec3(0));
  AfterTheFade(flight);
  flight.finished.Add([this, prize] {
    StartPanel().RefreshUserInfo(true);
    prize->Destroy();
    anim_state = kEnding;
  });
  for (const auto& card : propGirdList) AlphaTween::Begin(*card->propGo, kFadeSeconds, 0);
}

void KXDDZ_RewardPoolPanel::EndDraw() {
  // The same cards serve the next draw and would otherwise still be faded out.
  for (const auto& card : propGirdList) card->propGo->Get<UISprite>()->SetAlpha(1);
  second_panel->SetActive(false);
  gameObject->SetActive(false);
  anim_state = kIdle;
}
