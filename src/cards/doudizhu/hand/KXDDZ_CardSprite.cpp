/*
 * Draws one card from its number. `SetCardInfo` splits `iCardNum` into suit and value, picks one
 * of four looks, names the pictures for it and finally shows either the small or the large face.
 * `Assignment` has to find the parts first, since the drawing methods use them unchecked, and
 * `iCardNum` has to be set before `SetCardInfo`. Raising a card moves the large face alone and has
 * the play button checked.
 */
#include "cards/doudizhu/hand/KXDDZ_CardSprite.h"

#include "cards/doudizhu/Panels.h"
#include "cards/doudizhu/Widgets.h"
#include "cards/doudizhu/play/KXDDZ_GamePlayPanel.h"
#include "cards/doudizhu/rules/KXDDZ_Define.h"
#include "ui/framework/BindWidgets.h"

using namespace KXDDZ;

namespace {

constexpr int kWildcardSuit = 4;
constexpr int kTen = 10, kKing = 13;
constexpr float kRaise = 15;

}  // namespace

void KXDDZ_CardSprite::Assignment() {
  sCardTf = gameObject->FindDeep("sCard");
  bCardTf = gameObject->FindDeep("bCard");
  sNormal = gameObject->FindDeep("sNormal");
  BindWidgets(*this, *gameObject);
}

void KXDDZ_CardSprite::SetCardInfo(bool bSmall, bool land) {
  bHide->SetAlpha(0);
  bShadow->SetAlpha(0);
  // Set before the choice of the face, because the small face hides the mark again.
  landflag->SetVisible(land);
  const int suit = KXDDZ_CardManage::GetCardType(iCardNum);
  const int face = KXDDZ_CardManage::GetCardValue(iCardNum);
  // Either the suit or the value can make a card wild, so this is asked before jokers and ranks.
  if (suit == kWildcardSuit || face == kWild) {
    OnMagic();
  } else if (IsJoker(face)) {
    ShowJoker(face);
  } else if (face >= 1 && face <= kKing) {
    ShowRank(face, suit);
  }
  // A card of the wildcard suit gets the large face even where a small one was asked for.
  ShowSmallOrBig(bSmall && suit != kWildcardSuit);
}

// The pictures count the ranks from 0, and the odd suits are the red ones.
void KXDDZ_CardSprite::ShowRank(int face, int suit) {
  // A queen, face 12, of suit 3 gives "new_card_num_1_11", and an ace, face 1, ends in 0.
  const std::string rank = fmt::format("new_card_num_{}_{}", suit % 2, face - 1);
  const std::string largeSuit = KXDDZ_Define::BCARD_BCOLOR_HEADNAME + std::to_string(suit);
  bNum->SetSpriteName(rank);
  sNum->SetSpriteName(rank);
  bsColor->SetSpriteName(KXDDZ_Define::BCARD_SCOLOR_HEADNAME + std::to_string(suit));
  sColor->SetSpriteName(largeSuit);
  if (face <= kTen) {
    OnNormalCard();
    bbColor->SetSpriteName(largeSuit);
  } else {
    OnOverTen();
    // Court pictures share the name series of the large suit marks, with the numbers 10 to 12 for
    // jack, queen and king.
    bOverTen->SetSpriteName(KXDDZ_Define::BCARD_BCOLOR_HEADNAME + std::to_string(face - 1));
  }
}

void KXDDZ_CardSprite::ShowJoker(int face) {
  // Carries the distance from the black joker over from values to card numbers: the black joker
  // gives `kBlackJokerCard` itself, and the value above it the next number.
  const std::string number = std::to_string(face - kBlackJoker + kBlackJokerCard);
  OnJoker();
  bJoker->SetSpriteName(KXDDZ_Define::BCARD_BCOLOR_HEADNAME + number);
  bJokerColor->SetSpriteName("new_card_num_0_" + number);
  sJoker->SetSpriteName("show_cards_" + number);
}

void KXDDZ_CardSprite::BSelected(bool selected) {
  // The move below is relative, so a repeated call with the same state must not shift the card
  // another 15.
  if (selected == bSelected || !bCardTf) return;
  bCardTf->SetLocalPosition(bCardTf->LocalPosition() + Vec3(0, selected ? kRaise : -kRaise, 0));
  // Stored before the button is checked, so that the check meets the new state.
  bSelected = selected;
  PlayPanel().SetDealBtnEnable();
}

void KXDDZ_CardSprite::ShowSmallOrBig(bool bSmall) {
  sCardTf->SetActive(bSmall);
  bCardTf->SetActive(!bSmall);
  if (!bSmall) return;
  landflag->SetVisible(false);
  bHide->SetAlpha(0);
}

void KXDDZ_CardSprite::OnMagic() { SetLook(Look::Wildcard); }
void KXDDZ_CardSprite::OnNormalCard() { SetLook(Look::Normal); }
void KXDDZ_CardSprite::OnOverTen() { SetLook(Look::Court); }
void KXDDZ_CardSprite::OnJoker() { SetLook(Look::Joker); }

// Ranks up to ten and court cards share rank and small suit mark; they differ in the picture, a
// large suit mark or a figure.
void KXDDZ_CardSprite::SetLook(Look look) {
  const bool wild = look == Look::Wildcard;
  const bool ranked = look == Look::Normal || look == Look::Court;
  bBack->SetSpriteName(wild ? KXDDZ_Define::MAGIC_BCARDBACK_SPRNAME : KXDDZ_Define::NORMAL_BCARDBACK_SPRNAME);
  sBack->SetSpriteName(KXDDZ_Define::COMMON_SCARD_BACK_SPRNAME);
  bNum->SetVisible(ranked);
  bsColor->SetVisible(ranked);
  bbColor->SetVisible(look == Look::Normal);
  bOverTen->SetVisible(look == Look::Court);
  bJoker->SetVisible(look == Look::Joker);
  bJokerColor->SetVisible(look == Look::Joker);
  sNormal->SetActive(!wild);
  // The small parts hang under `sNormal`, which is hidden by now, so they can keep their old
  // state.
  if (wild) return;
  sJoker->SetVisible(look == Look::Joker);
  sNum->SetVisible(ranked);
  sColor->SetVisible(ranked);
}

// Repeated calls add up: with an index of 10, a part at depth 1 goes to 11 and then to 21.
// `ResetDepth` brings the large face back to its base depths.
void KXDDZ_CardSprite::SetDepth(int index) {
  std::vector<Ref<UISprite>> parts = gameObject->GetAllBelow<UISprite>();
  parts.insert(parts.end(), {landflag, bHide});
  for (const Ref<UISprite>& part : parts) part->SetDepth(part->Depth() + index);
}

// From the paper at the bottom, over marks and pictures, the landlord's mark and the shadow, to
// the back, which covers the rest.
void KXDDZ_CardSprite::ResetDepth() {
  bBack->SetDepth(0);
  for (const Ref<UISprite>& part : {bNum, bsColor, bOverTen, bbColor, bJoker, bJokerColor}) part->SetDepth(1);
  landflag->SetDepth(2);
  bShadow->SetDepth(3);
  bHide->SetDepth(4);
}
