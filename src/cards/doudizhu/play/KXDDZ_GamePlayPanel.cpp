/*
 * Runs the table during a game: it shows the buttons of a turn and the marks of the seats, and
 * turns presses into messages to the server. What the game stands at is read from Table() and
 * Player(), and the button functions bring the widgets into line with it. A press on a turn's
 * button counts only while the clock is open; it sends its message and stops the matching
 * coroutine. When the landlord's hat has landed, LordAnimEndCallBack hands out the base cards and
 * opens the play. ClearDesk makes the panel ready for another deal.
 */
#include "cards/doudizhu/play/KXDDZ_GamePlayPanel.h"

#include "app/GlobalData.h"
#include "app/sound/PlaySound.h"
#include "cards/doudizhu/KXDDZ_GameAssetPath.h"
#include "cards/doudizhu/KXDDZ_Tools.h"
#include "cards/doudizhu/Panels.h"
#include "cards/doudizhu/Widgets.h"
#include "cards/doudizhu/hand/CardSpriteManage.h"
#include "cards/doudizhu/model/KXDDZ_GameGlobalParams.h"
#include "cards/doudizhu/model/KXDDZ_GamePlayerNode.h"
#include "cards/doudizhu/model/KXDDZ_GameTableItem.h"
#include "cards/doudizhu/net/KXDDZMsg.h"
#include "cards/doudizhu/play/KXDDZ_TimerCtrl.h"
#include "cards/doudizhu/rules/KXDDZ_ClueCard.h"
#include "cards/doudizhu/start/KXDDZ_GameStartPanel.h"
#include "engine/motion/TweenGroup.h"
#include "engine/widgets/UIEventRouter.h"

using namespace KXDDZ;

namespace {

// The pictures "zvddz_tips_N": 1 is the pass, and the bids follow from 0 on.
constexpr int kPassMark = 1, kFirstBidMark = 2;

// The suffix picks the grey face: "cp" gives zvddz_gamebet_cp when enabled and zvddz_gamebet_cp_g
// when not.
void SetButton(UIButton& button, UISprite& face, const std::string& name, bool enabled) {
  button.SetInteractable(enabled);
  face.SetSpriteName("zvddz_gamebet_" + name + (enabled ? "" : "_g"));
}

void ShowMark(const Ref<UISprite>& mark, int picture) {
  if (!mark) return;
  mark->SetSpriteName(fmt::format("zvddz_tips_{}", picture));
  mark->gameObject->Restart();
}

// Searched anew at each call, so the answer fits the hand and the table of the moment. tipsIndex
// counts into this list.
KXDDZ_ClueCard::Hints Hints() {
  return KXDDZ_ClueCard::FindAll(Player().iCardsList, Table().iTableType, Table().iTableValue, Table().iTableLength);
}

}  // namespace

void KXDDZ_GamePlayPanel::InitBase() {
  REPLACEABLE(this);
  SingletonPanel::InitBase();
  tipsIndex = 0;
  // Has to come before the lines below, which use clock and landlord_playTween.
  FindParts();
  InitCharacters();
  clock->Add<KXDDZ_TimerCtrl>();
  m_lordAnimEndCallBack = {this, &KXDDZ_GamePlayPanel::LordAnimEndCallBack};
  landlord_playTween->finished.Add(m_lordAnimEndCallBack);
  InitProp();
  HideAllMarks();
  hostSpr->SetVisible(false);
  InitCardReader();
  RefreshCardReader();
}

void KXDDZ_GamePlayPanel::FindParts() {
  PlayerHand = gameObject->FindDeep("PlayerHand");
  DeskHand = gameObject->FindDeep("DeskHand");
  baseCardTf = gameObject->FindDeep("baseCardTf");
  // The row of base cards moves during a game, and ClearDesk brings it back to this place.
  baseRowHome_ = baseCardTf->LocalPosition();
  pos0Tf = gameObject->FindDeep("pos0Tf");
  pos1Tf = gameObject->FindDeep("pos1Tf");
  pos2Tf = gameObject->FindDeep("pos2Tf");
  clock = gameObject->FindDeep("Clock");
  proplist = gameObject->FindDeep("proplist");
  landlord_playTween = dizhuSpr->gameObject->Get<TweenGroup>();
  // The cells are appended in child order, so a second run would list them twice.
  for (const Ref<GameObject>& cell : cardReader->gameObject->Child(0)->Children()) {
    m_listleftNumLab.push_back(cell->Get<UILabel>());
  }
}

// hostSpr isn't among them: InitBase hides it on its own, and ClearDesk leaves it as it is.
void KXDDZ_GamePlayPanel::HideAllMarks() {
  for (const Ref<UISprite>& mark :
       {point0Spr, point1Spr, point2Spr, noBiggerSpr, cardReader, leftflag, rightflag, dizhuSpr, againdizhuSpr,
        readySpr0, readySpr1, readySpr2, offlineSpr0, offlineSpr2}) {
    mark->SetVisible(false);
  }
  leftRemainLab->SetVisible(false);
  rightRemainLab->SetVisible(false);
  SetRobPointBtnVisible(false);
  SetSendCardBtnVisible(false);
  SetBiddingPropsVisible(false);
  SetPropVisible(Prop::kCardReaderSlot, false);
}

void KXDDZ_GamePlayPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  // The two views of the card reader can be switched at any time, so they are handled before the
  // clock is asked.
  if (go.Is(yichu_btn) || go.Is(weichu_btn)) {
    m_iShowType = go.Is(yichu_btn) ? kShowCardsOut : kShowCardsPlayed;
    return RefreshCardReader();
  }
  // Once the clock is shut the turn is over, and a late press must not send anything.
  if (!KXDDZ_TimerCtrl::IsOpen()) return;
  if (go.Is(zeroBtn)) return PointbtnClickCallBack(0);
  if (go.Is(onePointBtn)) return PointbtnClickCallBack(1);
  if (go.Is(twoPointBtn)) return PointbtnClickCallBack(2);
  if (go.Is(threePointBtn)) return PointbtnClickCallBack(3);
  if (go.Is(tipsBtn)) return TipsbtnClickCallBack();
  if (go.Is(passBtn)) return PassbtnClickCallBack();
  if (go.Is(dealBtn)) return DealbtnClickCallBack();
}

// The clock wakes when the panel is first shown.
void KXDDZ_GamePlayPanel::OpenClock(int pos, float seconds) {
  Display();
  KXDDZ_TimerCtrl::m_instace->OpenTimer(*GetTransformByPos(pos), seconds);
}

void KXDDZ_GamePlayPanel::SetRobPointBtnVisible(bool bVisible) {
  REPLACEABLE(this, bVisible);
  for (const Ref<UIButton>& button : {zeroBtn, onePointBtn, twoPointBtn, threePointBtn}) button->SetVisible(bVisible);
  if (bVisible) SetRobPointBtnEnable(Table().iFinalPointRob);
}

void KXDDZ_GamePlayPanel::SetRobPointBtnEnable(int lastPoint) {
  REPLACEABLE(this, lastPoint);
  // A bid has to top the last one. After 0 both one and two are open, after 1 one is shut, after 2
  // both are. After 1 the two button isn't touched and keeps its state; zero and three never
  // change here.
  SetButton(*onePointBtn, *onePointSpr, "one", lastPoint != 1 && lastPoint != 2);
  if (lastPoint != 1) SetButton(*twoPointBtn, *twoPointSpr, "two", lastPoint != 2);
}

void KXDDZ_GamePlayPanel::SetSendCardBtnVisible(bool bVisible) {
  REPLACEABLE(this, bVisible);
  for (const Ref<UIButton>& button : {tipsBtn, passBtn, dealBtn}) button->SetVisible(bVisible);
  if (bVisible) SetSendCardBtnStatus();
}

void KXDDZ_GamePlayPanel::SetSendCardBtnStatus() {
  REPLACEABLE(this);
  // When the biggest cards on the table are the player's own, the player leads, and there is
  // nothing to pass on or to look for.
  const bool follows = Table().iBiggestPos != kOwnPos;
  SetButton(*passBtn, *passSpr, "pass", follows);
  SetButton(*tipsBtn, *tipsSpr, "ts", follows);
  SetDealBtnEnable();
  if (!hostSpr->gameObject->ActiveSelf() && IsTipsPass()) noBiggerSpr->SetVisible(true);
}

void KXDDZ_GamePlayPanel::SetDealBtnEnable() {
  REPLACEABLE(this);
  // The answer depends on the selected cards, so this has to run again whenever the selection
  // changes.
  SetButton(*dealBtn, *dealSpr, "cp", KXDDZ_JudgeCard::JudgeSelectCardCanDeal());
}

bool KXDDZ_GamePlayPanel::IsTipsPass() {
  REPLACEABLE(this);
  // The two cheap tests come first, so the search runs only when there are cards to beat. A player
  // who leads is never told to pass.
  return Table().iBiggestPos != kOwnPos && !Table().bFirstSend && Hints().empty();
}

void KXDDZ_GamePlayPanel::PointbtnClickCallBack(int8_t point) {
  REPLACEABLE(this, point);
  KXDDZMsg::SendPointMsg(point);
  // Hidden at once, without waiting for the server, so a second press can't bid again.
  SetRobPointBtnVisible(false);
  Tools().StopPointCoroutine();
}

// After the last hint comes a press that selects nothing.
void KXDDZ_GamePlayPanel::TipsbtnClickCallBack() {
  REPLACEABLE(this);
  if (IsTipsPass()) return PassbtnClickCallBack();
  const KXDDZ_ClueCard::Hints hints = Hints();
  if (hints.size() == 1 && UIEventRouter::IsHasty()) return;  // a double click would take the only one back
  KXDDZ_GamePlayerNode& me = Player();
  // With two hints, the first press selects hint 0 and the second hint 1; the third clears the
  // selection and sets the index back to 0, so the fourth starts over.
  if (tipsIndex < std::ssize(hints)) {
    me.iListClueCards = KXDDZ_JudgeCard::FilterPokerData(me.iCardsList, hints.at(tipsIndex++));
  } else {
    me.iListClueCards.clear();
    tipsIndex = 0;
  }
  CardSpriteManage::SelectCards(me.iListClueCards);
}

void KXDDZ_GamePlayPanel::PassbtnClickCallBack() {
  REPLACEABLE(this);
  KXDDZMsg::SendPassMsg();
  Tools().StopDealCoroutine();
  // Cards picked before the pass would otherwise stay selected.
  CardSpriteManage::ResetAllSelectCard();
}

void KXDDZ_GamePlayPanel::DealbtnClickCallBack() {
  REPLACEABLE(this);
  KXDDZMsg::SendSendCardMsg(CardSpriteManage::GetSelectCards());
  Tools().StopDealCoroutine();
}

// A position that is no seat gives null, which ShowMark and BlankSeatMark skip.
Ref<UISprite> KXDDZ_GamePlayPanel::SeatMark(int pos) const {
  return pos == kLeftPos ? point0Spr : pos == kOwnPos ? point1Spr : pos == kRightPos ? point2Spr : nullptr;
}

void KXDDZ_GamePlayPanel::ShowLandPoint(int pos, int point) {
  REPLACEABLE(this, pos, point);
  // A bid of 0 shows zvddz_tips_2 and a bid of 2 shows zvddz_tips_4.
  if (point != -1) return ShowMark(SeatMark(pos), kFirstBidMark + point);
  // Counts on the seats being numbered from 0 to kSeats - 1, as the marks are used here without a
  // null test.
  for (int seat = 0; seat < kSeats; ++seat) SeatMark(seat)->SetVisible(false);
}

void KXDDZ_GamePlayPanel::ShowPass(int pos) {
  REPLACEABLE(this, pos);
  ShowMark(SeatMark(pos), kPassMark);
}

void KXDDZ_GamePlayPanel::BlankSeatMark(int pos) {
  if (const Ref<UISprite> mark = SeatMark(pos)) mark->SetSpriteName("");
}

// The place is an offset from a widget at the screen's edge. On a screen with a notch the own and
// the left mark move further in, and the right one stays. Without a landlord it is the origin.
Vec3 KXDDZ_GamePlayPanel::PlaceOfLandlordMark() const {
  const bool notch = GlobalData::IsNotch();
  const float inward = KXDDZ_GameGlobalParams::f_iponeXmoveDis60;
  switch (Table().iLandlordPos) {
    case kRightPos:
      return PlaceOf(*right_center) + Vec3(-35, 110, 0);
    case kOwnPos:
      return PlaceOf(*left_bottom) + (notch ? Vec3(inward + 38, 200, 0) : Vec3(38, 245, 0));
    case kLeftPos:
      return PlaceOf(*left_center) + (notch ? Vec3(inward + 35, 101, 0) : Vec3(35, 110, 0));
  }
  return Vec3(0);
}

void KXDDZ_GamePlayPanel::NoticeLandAnim(bool again) {
  REPLACEABLE(this, again);
  // On coming back nothing flies, so LordAnimEndCallBack isn't reached from here.
  if (again) {
    againdizhuSpr->SetVisible(true);
    return againdizhuSpr->gameObject->SetLocalPosition(PlaceOfLandlordMark());
  }
  // The target has to be set before the replay, since it differs from game to game.
  dizhuSpr->gameObject->Get<PositionTween>()->to = PlaceOfLandlordMark();
  Replay(*landlord_playTween);
  PlaySound(KXDDZ_GameAssetPath::s_music_landlord);
}

void KXDDZ_GamePlayPanel::LordAnimEndCallBack() {
  REPLACEABLE(this);
  HideSeatMarks();
  StartPanel().SetTuoGuanBtnVisible(true);
  // With bShowBaseCards set the base cards go to the landlord at once; otherwise they go by way of
  // ShowBaseCards.
  if (Table().bShowBaseCards) {
    AddBaseCards();
  } else {
    ShowBaseCards(true);
  }
  Table().iGameState = KXDDZ_SEND;
}

void KXDDZ_GamePlayPanel::UpdateReadyVisible(int delayTime, int iPos, bool bShow) {
  REPLACEABLE(this, delayTime, iPos, bShow);
  if (iPos == kLeftPos) readySpr0->SetVisible(bShow);
  if (iPos == kRightPos) readySpr2->SetVisible(bShow);
  if (iPos != kOwnPos) return;
  readySpr1->SetVisible(bShow);
  if (!bShow) return;
  // Cleared for each new wait, or a deal from an earlier game would make PVPWaitTimeOut give up.
  // The delay matters only for the own seat.
  bStartGame = false;
  Reschedule(&KXDDZ_GamePlayPanel::PVPWaitTimeOut, delayTime);
}

void KXDDZ_GamePlayPanel::PVPWaitTimeOut() {
  REPLACEABLE(this);
  // EndWaitForCompany doesn't cancel the scheduled call, so it may still arrive after a deal; the
  // flag then stops it from asking for computers.
  if (bStartGame) return;
  Table().iTableNumExtra = 0;
  KXDDZMsg::SendForcePVEReq();
}

void KXDDZ_GamePlayPanel::EndWaitForCompany() {
  bStartGame = true;
  for (int pos = 0; pos < kSeats; ++pos) UpdateReadyVisible(0, pos, false);
}

void KXDDZ_GamePlayPanel::UpdateOffLineVisible(int iPos, bool bShow) {
  REPLACEABLE(this, iPos, bShow);
  if (iPos == kLeftPos) offlineSpr0->SetVisible(bShow);
  if (iPos == kRightPos) offlineSpr2->SetVisible(bShow);
}

Ref<GameObject> KXDDZ_GamePlayPanel::GetTransformByPos(int pos) {
  REPLACEABLE(this, pos);
  // Every position but the own and the left one ends up at the right seat, so the result says
  // nothing about whether the position is valid.
  return pos == kOwnPos ? pos1Tf : pos == kLeftPos ? pos0Tf : pos2Tf;
}

bool KXDDZ_GamePlayPanel::HasCards() const { return PlayerHand->ChildCount() + DeskHand->ChildCount() > 0; }

void KXDDZ_GamePlayPanel::ClearSendCardsByPos(int pos) {
  REPLACEABLE(this, pos);
  const std::vector<Ref<GameObject>> children = GetTransformByPos(pos)->Children();
  // The first child belongs to the seat itself. The hat and the clock may hang here too and are
  // used again in the next game, so they are spared by name.
  for (const Ref<GameObject>& child : children | std::views::drop(1)) {
    if (child->name != "dizhuSpr" && child->name != "Clock") child->Destroy();
  }
}

void KXDDZ_GamePlayPanel::ClearDesk() {
  REPLACEABLE(this);
  tipsIndex = 0;
  // Stopped before the cards are destroyed below, so the flip can't go on turning them.
  baseCardsFlip_.Kill();
  bSetCardValue = false;
  baseCardTf->SetLocalPosition(baseRowHome_);
  dizhuSpr->gameObject->SetLocalPosition(Vec3(0));
  // A bid of 0 opens both one and two again for the next bidding.
  SetRobPointBtnEnable(0);
  HideAllMarks();
  for (int pos = 0; pos < kSeats; ++pos) ClearSendCardsByPos(pos);
  for (const Ref<GameObject>& row : {DeskHand, PlayerHand, baseCardTf}) row->DestroyChildren();
  InitCardReader();
}

void KXDDZ_GamePlayPanel::PlayDealCardAnim() {
  REPLACEABLE(this);
  CardSpriteManage::Instance().OpenCardAnim(*DeskHand, *PlayerHand);
  // This also sets the characters idling again, which the end of the last game had stopped.
  SetModelVisible(true);
}

void KXDDZ_GamePlayPanel::AgainLoginCreatCard() {
  REPLACEABLE(this);
  CardSpriteManage::Instance().AgainLoginCreatCard(*PlayerHand);
}
