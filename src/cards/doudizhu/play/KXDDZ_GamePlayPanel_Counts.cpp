// What the table shows of the cards that the player doesn't hold: the base cards, the card reader, and how many the
// others have left.

#include "cards/doudizhu/KXDDZ_Tools.h"
#include "cards/doudizhu/Panels.h"
#include "cards/doudizhu/hand/CardSpriteManage.h"
#include "cards/doudizhu/hand/KXDDZ_CardClickCtrl.h"
#include "cards/doudizhu/hand/KXDDZ_CardSprite.h"
#include "cards/doudizhu/model/KXDDZ_GamePlayerNode.h"
#include "cards/doudizhu/model/KXDDZ_GameTableItem.h"
#include "cards/doudizhu/play/KXDDZ_GamePlayPanel.h"
#include "cards/doudizhu/rules/KXDDZ_Define.h"
#include "cards/doudizhu/shows/KXDDZAnimManage.h"
#include "cards/doudizhu/shows/KXDDZ_GameEffPanel.h"
#include "cards/doudizhu/start/KXDDZ_GameStartPanel.h"
#include "engine/motion/Tweens.h"

using namespace KXDDZ;

namespace {

constexpr float kScaleInTheMiddle = 0.5f;
constexpr Vec3 kScaleAtTop{0.28f, 0.28f, 0.1f};
constexpr float kWildcardRowShift = 22.5f;
// Cards lie with their backs out at 180. At 270 only the edge shows, which is the moment to put on
// the face unseen, and 360 looks the same as 0.
constexpr float kFaceDown = 180, kEdgeOn = 270, kFaceUp = 360;
constexpr float kFlipSeconds = 0.8f;
constexpr int kFirstBaseCardDepth = 27;  // after the 17 of the deal

int BaseCardCount() { return Player().m_roomInfo.BaseCardCount(); }
bool IsPlainRoom() { return Player().m_roomInfo.bMode == kPlainMode; }

// A fourth card widens the row to both sides.
Vec3 PlaceInTheMiddle(int index) { return {(IsPlainRoom() ? -124 : -164) + 80 * index, 164, 0}; }
// There it widens the row to the left, which `kWildcardRowShift` makes up for.
Vec3 PlaceAtTop(int index) { return {(IsPlainRoom() ? -94 : -144) + 50 * index, 310, 0}; }

GameObject& AddBaseCard(GameObject& row) {
  return *Table().m_lisBaseCards.emplace_back(CardSpriteManage::CreatCard(row, kScaleInTheMiddle))->gameObject;
}

// Pairs sprite i with card number i, so `AddBaseCard` has to add the sprites in the order of the
// cards. The shorter list sets the end, and nothing happens while either is empty.
void GiveBaseCardsTheirFaces() {
  KXDDZ_GameTableItem& table = Table();
  for (size_t i = 0; i < std::min(table.m_lisBaseCards.size(), table.iListBaseCards.size()); ++i) {
    if (!table.m_lisBaseCards[i]) continue;
    table.m_lisBaseCards[i]->iCardNum = table.iListBaseCards[i];
    table.m_lisBaseCards[i]->SetCardInfo(false, true);
  }
}

void TakeBaseCardsIntoTheHand(GameObject& hand) {
  int depth = kFirstBaseCardDepth;
  for (const int card : Table().iListBaseCards) {
    CardSpriteManage::CreatCard(card, depth++, hand, false, true)->bBack->gameObject->Add<KXDDZ_CardClickCtrl>();
  }
  CardSpriteManage::ResetAllCardPosition(false);
  KXDDZ_CardClickCtrl::bFirstClick = true;
}

int CopiesOf(int value) { return IsJoker(value) ? 1 : 4; }

}  // namespace

// The faces come later, with the flip. Three cards stand at x -124, -44 and 36, four at -164, -84,
// -4 and 76, so both rows have their middle at -44.
void KXDDZ_GamePlayPanel::CreatBaseCards() {
  REPLACEABLE(this);
  DeskHand->DestroyChildren();
  for (int i = 0; i < BaseCardCount(); ++i) {
    GameObject& card = AddBaseCard(*baseCardTf);
    card.SetLocalPosition(PlaceInTheMiddle(i));
    card.SetLocalEuler({0, kFaceDown, 0});
  }
}

// Builds the row as it is after the flip and the move: small, at the top and with its faces on.
// The cards start inactive, and as long as they are, `BaseCardMoveToTop` passes over them.
void KXDDZ_GamePlayPanel::AgainCreatBaseCards() {
  REPLACEABLE(this);
  for (int i = 0; i < BaseCardCount(); ++i) {
    GameObject& card = AddBaseCard(*baseCardTf);
    card.SetLocalPosition(PlaceAtTop(i));
    card.SetLocalScale(kScaleAtTop);
    card.SetActive(false);
  }
  GiveBaseCardsTheirFaces();
  CentreBaseCardsAtTop();
}

// A peek only turns the cards. With `bAddBaseCard`, the end of the turn also hands them to the
// landlord and unlocks the messages.
void KXDDZ_GamePlayPanel::ShowBaseCards(bool bAddBaseCard) {
  REPLACEABLE(this, bAddBaseCard);
  baseCardsFlip_ = Tweens::Float(kFaceDown, kFaceUp, kFlipSeconds, {this, &KXDDZ_GamePlayPanel::OnUpdateRotate});
  if (bAddBaseCard) baseCardsFlip_.OnComplete({this, &KXDDZ_GamePlayPanel::AddBaseCards});
}

void KXDDZ_GamePlayPanel::PeedCardEvent() {
  REPLACEABLE(this);
  ShowBaseCards(false);
}

void KXDDZ_GamePlayPanel::OnUpdateRotate(float value) {
  REPLACEABLE(this, value);
  // A step may jump over 270, say from 262 to 281, so the test is for at least that. The flag is
  // set only once the angle is reached, and then keeps later steps from giving the faces again.
  if (value >= kEdgeOn && !std::exchange(bSetCardValue, true)) GiveBaseCardsTheirFaces();
  for (const Ref<GameObject>& card : baseCardTf->Children()) card->SetLocalEuler({0, value, 0});
}

void KXDDZ_GamePlayPanel::AddBaseCards() {
  REPLACEABLE(this);
  const int landlord = Table().iLandlordPos;
  if (landlord == kOwnPos) TakeBaseCardsIntoTheHand(*PlayerHand);
  if (landlord == kLeftPos || landlord == kRightPos) {
    RefreshPCRemainNum(landlord, KXDDZ_Define::PLAYER_CARD_NUM + BaseCardCount());
  }
  // This runs whoever the landlord is, and last, so that the hand or the count is already up to
  // date when messages flow again.
  Tools().UnLockMsg();
}

void KXDDZ_GamePlayPanel::BaseCardMoveToTop() {
  REPLACEABLE(this);
  for (int i = 0; i < baseCardTf->ChildCount(); ++i) {
    GameObject& card = *baseCardTf->Child(i);
    if (!card.ActiveSelf()) continue;
    PositionTween::Begin(card, KXDDZAnimManage::BASECARD_TO_TOP_TIME, PlaceAtTop(i));
    ScaleTween::Begin(card, KXDDZAnimManage::BASECARD_TO_TOP_TIME, kScaleAtTop)->finished.Add([] {
      StartPanel().basespr->SetVisible(false);
    });
  }
  CentreBaseCardsAtTop();
}

// Four cards at the top run from x -144 to 6, with the middle at -69. The shift brings it to
// -46.5, near the -44 of three cards. It is added to the row's home and not to its present place,
// so repeated calls don't move the row further.
void KXDDZ_GamePlayPanel::CentreBaseCardsAtTop() {
  if (Player().m_roomInfo.bMode != kWildcardMode) return;
  baseCardTf->SetLocalPosition(baseRowHome_ + Vec3(kWildcardRowShift, 0, 0));
}

void KXDDZ_GamePlayPanel::InitCardReader() {
  REPLACEABLE(this);
  for (int value = kThree; value <= kRedJoker; ++value) m_listleftNumLab.at(value - kThree)->SetText(CopiesOf(value));
}

void KXDDZ_GamePlayPanel::RefreshCardReader() {
  REPLACEABLE(this);
  if (!IsPlainRoom()) return;
  const bool showsCardsOut = m_iShowType == kShowCardsOut;
  for (int value = kThree; value <= kRedJoker; ++value) {
    // With three nines played, the label of the nine reads 1 when it shows the cards still out and
    // 3 when it shows those played.
    const int played = Table().m_dicCardReader[value];
    m_listleftNumLab.at(value - kThree)->SetText(showsCardsOut ? CopiesOf(value) - played : played);
  }
  weichu_btn->SetVisible(showsCardsOut);
  yichu_btn->SetVisible(!showsCardsOut);
}

void KXDDZ_GamePlayPanel::CardReaderEvent(bool bUse) {
  REPLACEABLE(this, bUse);
  if (!IsPlainRoom()) return;
  cardReader->SetVisible(bUse);
  RefreshCardReader();
}

void KXDDZ_GamePlayPanel::RefreshPCRemainNum(int pos, int num) {
  REPLACEABLE(this, pos, num);
  leftRemainLab->SetVisible(true);
  rightRemainLab->SetVisible(true);
  if (pos != kLeftPos && pos != kRightPos) return;
  const bool left = pos == kLeftPos;
  (left ? leftRemainLab : rightRemainLab)->SetText(num);
  KXDDZ_GameTableItem& table = Table();
  const bool warning = AreFew(num) && table.iGameState == KXDDZ_SEND;
  (left ? leftflag : rightflag)->SetVisible(warning);
  // True in `bNeedWarning` means that this seat has already had its warning. It is set only when a
  // warning is due, so the animation plays once until the entry is cleared.
  if (!warning || std::exchange(table.bNeedWarning[pos], true)) return;
  EffPanel().PlayCarAnim();
  // Against an own landlord the other two are partners, so neither cries over the other's few
  // cards.
  if (table.iLandlordPos != kOwnPos) PlayOthAction(left ? kRightPos : kLeftPos, KXDDZAnimType::cry, false);
}
