/*
 * Shows a playing card by naming the sprites of its paper, suit and rank, and hands out pooled
 * cards that are ready for this. `Take` places a pooled object and runs `GameInit`, which binds
 * the child sprites. `SetCard` and `Draw` work on those sprites, so the binding has to come first.
 */
#include "cards/holdem/table/DZPK_CardSpritePanel.h"

#include "cards/holdem/DZPK_GameUIMediator.h"
#include "cards/holdem/table/DZPK_PoolManager.h"
#include "engine/widgets/UISprite.h"

namespace {

// An index is suit times 15 plus rank, so the last one, 57, is suit 3 and rank 12.
constexpr int kFacesPerSuit = 15;
constexpr int kLastIndex = 57;

}  // namespace

Ref<DZPK_CardSpritePanel> DZPK_CardSpritePanel::Take(const std::string& poolName, GameObject& parent, float scale) {
  GameObject& source = *dzpk::Mediator().m_cardSpritePanel;
  const auto card = DZPK_PoolManager::GetInstance().Place(source, poolName, parent, scale)->Get<DZPK_CardSpritePanel>();
  // A reused card still carries the state of its last use, so it is reset on each take.
  card->GameInit();
  return card;
}

void DZPK_CardSpritePanel::GameInit() {
  cardIndex = 0;
  x = y = z = scale = angle = 0;
  isSelected = isShadow = isBack = false;
  OnInit();
}

void DZPK_CardSpritePanel::OnInit() {
  cardSprite = gameObject->Find<UISprite>("CardBg");
  shadowSprite = gameObject->Find<UISprite>("ImgShadow");
  selectSprite = gameObject->Find<UISprite>("ImgSelected");
  suitSprite = gameObject->Find<UISprite>("CardBg/Suit");
  weightSprite = gameObject->Find<UISprite>("CardBg/Weight");
}

void DZPK_CardSpritePanel::SetCard(int iTablePos, int iCardPos, int iCardIndex) {
  m_iTablePos = iTablePos;
  m_iCardPos = iCardPos;
  m_iCardIndex = iCardIndex;
  Draw(iCardIndex);
}

void DZPK_CardSpritePanel::Draw(int index, bool keepSuit) {
  const bool faceUp = index >= 0 && index <= kLastIndex;
  cardSprite->SetSpriteName(faceUp ? "dzpk_new_card_bg" : "kxdz_cardback");
  suitSprite->SetVisible(faceUp);
  weightSprite->SetVisible(faceUp);
  if (!faceUp) return;

  // Index 32 is suit 2, rank 2, and gives `dzpk_new_card_num_0_2` and `dzpk_new_card_type_s_2`.
  // Suits 0 and 2 share one set of rank sprites, 1 and 3 the other.
  const int suit = index / kFacesPerSuit;
  weightSprite->SetSpriteName(fmt::format("dzpk_new_card_num_{}_{}", suit % 2, index % kFacesPerSuit));
  if (!keepSuit) suitSprite->SetSpriteName(fmt::format("dzpk_new_card_type_s_{}", suit));
}

void DZPK_CardSpritePanel::SetDepths(int first, int step) {
  int depth = first;
  for (const Ref<UISprite>& sprite : gameObject->GetAllBelow<UISprite>(Search::All)) {
    sprite->SetDepth(depth);
    depth += step;
  }
}
