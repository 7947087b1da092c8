/*
 * Keeps one group of cards in two lists: sprites with their card numbers, which are sorted for the
 * layout, and card panels, whose order decides what covers what. A touch found in `Update` goes to
 * the owning panel, which answers by calling `RemoveCard` on this layer and `AddCard` on another.
 * `InitData` has to come first, as the layout and the touches depend on the kind, step, width and
 * owner it stores.
 */
#include "cards/holdem/panels/DZPK_PeiPaiCardLayer.h"

#include "cards/holdem/panels/DZPK_PeiPaiPanel.h"
#include "cards/holdem/panels/Touches.h"
#include "cards/holdem/rules/DZPK_JudgeCardController.h"
#include "cards/holdem/table/DZPK_CardSpritePanel.h"
#include "engine/core/MergeSort.h"
#include "engine/input/BoxCollider.h"
#include "engine/widgets/UISprite.h"

namespace {

using Card = Ref<DZPK_CardSpritePanel>;

constexpr int kPileColumns = 15;
constexpr int kTargetColumns = 5;
constexpr int kPileIndent = 25;
constexpr int kTargetIndent = 30;
constexpr int kFirstRowY = 20;
constexpr int kRowHeight = 70;
constexpr int kFirstZ = -1000;
constexpr int kSlotMargin = 40;  // by which a target's frame is wider than `m_iWidth`

}  // namespace

void DZPK_PeiPaiCardLayer::InitData(int8_t cType, DZPK_PeiPaiPanel* owner, int iCardSpace, int iWidth) {
  m_cType = cType;
  m_pDlgPeiPai = owner;
  m_iCardSpace = iCardSpace;
  m_iWidth = iWidth;
  m_lstAllCard.clear();
  m_lstAllCardPanel.clear();
  m_pSpirSel = gameObject->Find<UISprite>("PeiPaiSelected");

  const Ref<UISprite> slot = gameObject->Find<UISprite>("Slot");
  slot->SetVisible(cType == kTarget);
  for (const Ref<UISprite>& frame : {slot, m_pSpirSel}) frame->SetWidth(iWidth + kSlotMargin);
}

void DZPK_PeiPaiCardLayer::AddCard(int iCardIndex, bool bResetPos) {
  const Card card = DZPK_CardSpritePanel::Take("peipaicard", *gameObject, 1);
  card->cardIndex = iCardIndex;
  card->Draw(iCardIndex);
  card->cardSprite->gameObject->Add<BoxCollider>()->size = {card->cardSprite->Size(), 0};
  m_lstAllCard.push_back({card->cardSprite, iCardIndex});
  m_lstAllCardPanel.push_back(card);
  if (bResetPos) ResetCardPos();
}

void DZPK_PeiPaiCardLayer::RemoveCard(int iCardIndex, bool bResetPos) {
  const auto entry = std::ranges::find(m_lstAllCard, iCardIndex, &PeiPaiCardInfoDef::iCardIndex);
  if (entry == m_lstAllCard.end()) return;
  // Taken before the erase, which invalidates `entry`. A number that isn't in the layer has
  // already returned without a change.
  const Card card = entry->pSpriCard->gameObject->GetAbove<DZPK_CardSpritePanel>();
  m_lstAllCard.erase(entry);
  std::erase(m_lstAllCardPanel, card);
  card->gameObject->Destroy();
  if (bResetPos) ResetCardPos();
}

void DZPK_PeiPaiCardLayer::ResetCardPos() {
  std::ranges::sort(m_lstAllCard, {}, &PeiPaiCardInfoDef::iCardIndex);
  const bool pile = m_cType == kPile;
  const int columns = pile ? kPileColumns : kTargetColumns;
  // The pile's fifteen columns with a step of 50 start at 25 - 375 = -350 and end at 350; card 15
  // opens the second row, at y = 20 - 70 = -50. A target 200 wide starts at 30 - 100 = -70.
  const int firstX = pile ? kPileIndent - columns * m_iCardSpace / 2 : kTargetIndent - m_iWidth / 2;
  for (int i = 0; i < GetCardCnt(); ++i) {
    m_lstAllCard[i].pSpriCard->gameObject->SetLocalPosition(
        {firstX + i % columns * m_iCardSpace, kFirstRowY - i / columns * kRowHeight, kFirstZ - i});
  }
}

void DZPK_PeiPaiCardLayer::SetDepth(int depth, bool bResort) {
  const auto xOf = [](const Card& card) { return card->cardSprite->gameObject->LocalPosition().x; };
  // Reads the x that `ResetCardPos` has set, so the layout must come first. That tells a target's
  // cards apart, as they fit in one row; in a full pile the rows share their x values.
  if (bResort) MergeSort(m_lstAllCardPanel, [&](const Card& a, const Card& b) { return xOf(a) - ToInt(xOf(b)); });
  for (const Card& card : m_lstAllCardPanel) {
    card->SetDepths(depth);
    depth += DZPK_CardSpritePanel::kDepthsPerCard;
  }
}

void DZPK_PeiPaiCardLayer::SetSel(bool bSel) { m_pSpirSel->SetVisible(bSel); }

bool DZPK_PeiPaiCardLayer::IsSel() const { return m_pSpirSel && m_pSpirSel->gameObject->ActiveSelf(); }

void DZPK_PeiPaiCardLayer::GetCards(std::vector<int8_t>& lstCards) const {
  lstCards.clear();
  for (const PeiPaiCardInfoDef& card : m_lstAllCard)
    lstCards.push_back(DZPK_JudgeCardController::MakeCardNumToChar(card.iCardIndex));
}

void DZPK_PeiPaiCardLayer::Update() {
  const Ref<GameObject> touched = dzpk::JustTouched();
  if (!touched || !touched->IsBelow(*gameObject)) return;
  // The first touch on an unselected target only selects it, even when it lands on a card; the
  // next one can take a card out.
  if (m_cType == kTarget && !IsSel()) return m_pDlgPeiPai->CallBackTouchInCardLayer(*this);
  const auto card =
      std::ranges::find_if(m_lstAllCard, [&](const PeiPaiCardInfoDef& card) { return touched->Is(card.pSpriCard); });
  if (card != m_lstAllCard.end()) m_pDlgPeiPai->CallBackTouchCard(*this, card->iCardIndex);
}
