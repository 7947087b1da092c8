// The prop bar.

#include "cards/doudizhu/Widgets.h"
#include "cards/doudizhu/model/KXDDZ_GamePlayerNode.h"
#include "cards/doudizhu/model/KXDDZ_GameTableItem.h"
#include "cards/doudizhu/net/KXDDZMsg.h"
#include "cards/doudizhu/play/KXDDZ_GamePlayPanel.h"
#include "engine/widgets/UIEventListener.h"

using namespace KXDDZ;

namespace {

constexpr float kLongPressSeconds = 1;

}  // namespace

void KXDDZ_GamePlayPanel::InitProp() {
  REPLACEABLE(this);
  for (int i = 0; i < proplist->ChildCount(); ++i) {
    // The touch handlers below keep a reference to this `Prop`. The shared pointer owns the
    // object, so the reference survives when the list grows, but not when the entry is removed.
    Prop& prop = *m_listProp.emplace_back(std::make_shared<Prop>(*proplist->Find(fmt::format("prop{}", i))));
    // The id comes first, because the picture, the visibility and the tip are all looked up by it.
    prop.iPropId = Prop::GetIPropIdByIndex(i);
    prop.SetSpr();
    SetPropVisible(i, false);
    UIEventListener& touches = UIEventListener::Get(*prop.prop_spr->gameObject);
    touches.onClick.Add({this, [this, &prop](GameObject&) { PropClickCallBack(prop); }});
    touches.onPress.Add(
        {this, [this, &prop](GameObject&, bool down) { down ? PropPressCallBack(prop) : PropReleaseCallBack(prop); }});
  }
}

void KXDDZ_GamePlayPanel::SetPropCanClick(bool b) {
  REPLACEABLE(this, b);
  for (const auto& prop : m_listProp) SetTouchable(*prop->prop_spr, b);
}

void KXDDZ_GamePlayPanel::SetPropInfo() {
  REPLACEABLE(this);
  for (const auto& prop : m_listProp) {
    prop->SetPropLab();
    prop->SetShadow();
  }
}

// What the player doesn't own is only offered at a known price.
void KXDDZ_GamePlayPanel::SetPropVisible(int index, bool b) {
  REPLACEABLE(this, index, b);
  Prop& prop = *m_listProp.at(index);
  prop.tf->SetActive(b && (Player().m_roomInfo.arePricesKnown || Player().GetPropNum(prop.iPropId) > 0));
  // Also hides a tip left from a long press.
  prop.SetTipsLab();
}

void KXDDZ_GamePlayPanel::SetBiddingPropsVisible(bool visible) {
  SetPropVisible(Prop::kPeepSlot, visible);
  SetPropVisible(Prop::kGoodCardSlot, visible);
}

// A wildcard room has no card reader to open.
void KXDDZ_GamePlayPanel::OfferCardReader() {
  SetPropVisible(Prop::kCardReaderSlot, Player().m_roomInfo.bMode == kPlainMode);
}

void KXDDZ_GamePlayPanel::PropClickCallBack(Prop& prop) {
  REPLACEABLE(this, prop);
  if (prop.prop_tips_lab->gameObject->ActiveSelf()) return;  // a long press only asks for its name
  if (prop.iPropId == KXDDZ_PROP_CARDREADER) {
    if (Table().iGameState == KXDDZ_WAIT_END) return;
    // The slot goes before the request does, so a second tap can't send it again.
    prop.tf->SetActive(false);
  }
  KXDDZMsg::SendUsePropReq(prop.iPropId);
}

void KXDDZ_GamePlayPanel::PropPressCallBack(Prop& prop) {
  REPLACEABLE(this, prop);
  // While one press is held, another is ignored, and `pCurClickProp` stays with the first slot.
  if (std::exchange(bPress, true)) return;
  pCurClickProp = &prop;
  timer_count = 0;  // a slot that was hidden under the finger has heard of no release
  prop.SetTipsLab();
}

// Ends the count but leaves a shown tip alone, because `PropClickCallBack` tells a long press by
// it. The next press hides it.
void KXDDZ_GamePlayPanel::PropReleaseCallBack(Prop& prop) {
  REPLACEABLE(this, prop);
  bPress = false;
  timer_count = 0;
}

void KXDDZ_GamePlayPanel::Update() {
  REPLACEABLE(this);
  // The count grows only while `bPress` is set. A touch of 0.4 seconds never gets past this line
  // and stays a plain click. From 1 second on the tip appears, and clearing `bPress` ends the
  // count.
  if (!bPress || (timer_count += Clock::Delta()) < kLongPressSeconds) return;
  pCurClickProp->prop_tips_lab->SetVisible(true);
  bPress = false;
}
