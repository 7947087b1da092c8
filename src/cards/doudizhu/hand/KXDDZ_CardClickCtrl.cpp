/*
 * Turns a press, a drag and a release on the cards of the hand into raised or lowered cards. The
 * press notes where the finger started, `Update` marks the stretch up to the card under the
 * pointer frame by frame, and the release flips that stretch or the play found in it. The state of
 * the gesture is static, so the components of the cards share one gesture.
 */
#include "cards/doudizhu/hand/KXDDZ_CardClickCtrl.h"

#include "cards/doudizhu/hand/CardSpriteManage.h"
#include "cards/doudizhu/hand/KXDDZ_CardSprite.h"
#include "cards/doudizhu/model/KXDDZ_GamePlayerNode.h"
#include "cards/doudizhu/model/KXDDZ_GameTableItem.h"
#include "cards/doudizhu/rules/KXDDZ_ClueCard.h"
#include "engine/input/BoxCollider.h"
#include "engine/input/Input.h"

using namespace KXDDZ;

namespace {

using Touches = KXDDZ_CardClickCtrl;

int IndexInHand(const KXDDZ_CardSprite& card) {
  const Cards& hand = Player().iCardsList;
  const auto found = std::ranges::find(hand, card.iCardNum);
  return found == hand.end() ? -1 : found - hand.begin();
}

Ref<KXDDZ_CardSprite> CardUnderPointer() {
  // Gives null over whatever has no such component, such as the bare table.
  const std::optional<RayHit> hit = Raycast(Camera::Main()->ScreenPointToRay(Input::PointerPosition()));
  const Ref<Touches> touch = hit ? hit->collider->gameObject->Get<Touches>() : nullptr;
  return touch ? touch->sprite : nullptr;
}

void ForgetStretch() {
  Touches::selectIndex.clear();
  Touches::selectList.clear();
}

}  // namespace

void KXDDZ_CardClickCtrl::Start() {
  REPLACEABLE(this);
  curClickCard = gameObject->Parent()->Parent();
  sprite = curClickCard->Get<KXDDZ_CardSprite>();
  if (!sprite) Log::Error("not found cardSprite {}", curClickCard->name);
  // The lists are static and would otherwise carry cards over from before this one was set up.
  ForgetStretch();
}

void KXDDZ_CardClickCtrl::OnPress(bool bpress) {
  REPLACEABLE(this, bpress);
  if (!Enabled() || !sprite) return;
  if (!bpress) return Release();
  down = true;
  sprite->bShadow->SetAlpha(1);
  KXDDZ_CardManage::SortCard(false);
  // Taken after the sort, because the index counts in the sorted hand.
  start_index = IndexInHand(*sprite);
}

void KXDDZ_CardClickCtrl::Update() {
  REPLACEABLE(this);
  // `down` is shared, so the other cards get this far as well; the one at `start_index` does the
  // work for them.
  if (!down || !sprite || start_index < 0 || IndexInHand(*sprite) != start_index) return;
  const Ref<KXDDZ_CardSprite> touched = CardUnderPointer();
  if (!touched) return;
  end_index = IndexInHand(*touched);
  // Off the hand, the last stretch stays as it was.
  if (end_index < 0) return;
  // The stretch is built anew in each frame, so swiping back makes it shorter.
  CardSpriteManage::CloseAllCardsShadow();
  ForgetStretch();
  // A swipe from 7 back to 3 gives first 3 and last 7: `take(8)` and `drop(3)` leave the cards 3
  // to 7.
  const auto [first, last] = std::minmax(start_index, end_index);
  for (const int number : Player().iCardsList | std::views::take(last + 1) | std::views::drop(first)) {
    const Ref<KXDDZ_CardSprite> card = CardSpriteManage::Showing(number);
    if (!card) continue;  // a base card that hasn't arrived yet
    card->bShadow->SetAlpha(1);
    selectList.push_back(card);
    selectIndex.push_back(number);
  }
}

void KXDDZ_CardClickCtrl::Release() {
  if (!std::exchange(down, false)) return;
  CardSpriteManage::CloseAllCardsShadow();
  // Must come before the flip, which would otherwise start from base cards that are still raised,
  // and before the stretch is forgotten.
  if (std::exchange(bFirstClick, false)) FirstClick();
  const KXDDZ_ClueCard::Hints hidden = KXDDZ_ClueCard::AutoFindCards(selectIndex);
  CardSpriteManage::ReverseSelectCards(hidden.empty() ? selectIndex
                                                      : KXDDZ_JudgeCard::FilterPokerData(selectIndex, hidden.front()));
  start_index = end_index = -1;
  ForgetStretch();
}

// Lowers the base cards, if they are still raised. Where nothing else was touched, the release itself flips those that
// were.
void KXDDZ_CardClickCtrl::FirstClick() {
  REPLACEABLE(this);
  const Cards& baseCards = Table().iListBaseCards;
  // Also true for an empty stretch; then the loop lowers the base cards and the release has
  // nothing to flip.
  const bool onlyBaseCards =
      std::ranges::all_of(selectIndex, [&](int touched) { return std::ranges::count(baseCards, touched) > 0; });
  for (const int number : baseCards) {
    if (onlyBaseCards && std::ranges::count(selectIndex, number) > 0) continue;
    if (const Ref<KXDDZ_CardSprite> card = CardSpriteManage::Showing(number)) card->BSelected(false);
  }
}
