/*
 * Runs a dropped item from its appearance to its arrival at a seat. SetDropPropInfo builds the
 * hidden body, and Update moves it through the states: waiting to appear, bobbing, ready for
 * pick-up and flying. PickUp starts the flight and, for the own player, books the item at once
 * through HandleLogicItem, before it has arrived. TweenCallBack ends the flight, refreshes the HUD
 * and destroys the drop; it is reached by the tween or by a limit of frames, whichever comes
 * first.
 */
#include "room/drops/ZQ_Item.h"

#include "app/sound/PlaySound.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/motion/Moves.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "models/room/FishSocket.h"
#include "models/room/Me.h"
#include "models/room/RoomClock.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/ZQ_GameContain.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/bar/ZQ_OperationPanel.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/hud/tips/ZQ_TipsPanel.h"
#include "trade/TradeScene.h"
#include "trade/guns/ZQ_GunSystemPanel.h"
#include "ui/kit/PropSlots.h"
#include "ui/kit/ZQ_AtlasManager.h"

namespace {

using Props = ZQ_PropManage;

constexpr int kIconSize = 90;
constexpr float kFlightDelay = 0.3f;
constexpr float kFlightSeconds = 0.8f;
constexpr float kLimitTipReach = 280;  // from the middle, so that the long text stays on the screen

// What lies beyond an edge of the play field is mirrored back into it.
Vec3 FoldedIntoField(Vec3 place) {
  // Mirrored at the edge: x of -600 becomes -500, and y of 300 becomes 200.
  constexpr float kLeft = -550, kRightEdge = 500, kTop = 250, kBottom = -300;
  if (place.x < kLeft) place.x = 2 * kLeft - place.x;
  if (place.x > kRightEdge) place.x = 2 * kRightEdge - place.x;
  if (place.y > kTop) place.y = 2 * kTop - place.y;
  if (place.y < kBottom) place.y = 2 * kBottom - place.y;
  return place;
}

void ShowTip(const std::string& text, Vec3 place) { ZQ_UIMediator::Instance()->TipsPanel()->AddSubTips(text, place); }

}  // namespace

void ZQ_Item::SetDropPropInfo(const PropGeneralInfo& generalInfo, Vec3 vAimPos, GameObject& parent) {
  REPLACEABLE(this, generalInfo, vAimPos, parent);
  ZQ_PropBase::SetDropPropInfo(generalInfo, vAimPos, parent);
  m_iDropPropStatus = DELAY_ADD;
  m_propFlayType = ZQ_GameGlobalParam::PROP_FLAY_NORMAL;
  // Folded before SetProp, which puts the body at this place.
  m_vAppearPos = FoldedIntoField(m_vAppearPos);
  SetProp();
  AddShowTween();
  m_goLight = m_bSelf ? AddLight(*m_dropPropObj) : nullptr;

  // The count runs up to m_iReadyAppearTime. If that were 10, an extra delay of 5 would start it
  // at -5 and take 15 updates; without the usual delay it would start at 5 and take 5. With
  // neither, the first update shows the item. A negative extra counts as none.
  m_iCurReadyAppearTime =
      (generalInfo.m_bIsDelayShow ? 0 : m_iReadyAppearTime) - std::max(generalInfo.m_iExtraDelayTime, 0);
  m_iCurJumpTime = 0;
  m_iCurFrame = 0;
  m_bIsAlreadyCallBack = false;
  m_bIsBullet = Props::IsBullet(m_iPropId) && generalInfo.m_iExtraData == 0;
  // TakeBody has switched the body on; it stays hidden from here until Appear.
  m_dropPropObj->SetActive(false);
}

void ZQ_Item::SetProp() {
  REPLACEABLE(this);
  // TakeBody uses this key to fetch the body, so it is set first.
  m_key = GetKey();
  m_dropPropObj = TakeBody(kFirstScale);
  ShowIcon(*m_dropPropObj);
  // Comes after ShowIcon, which sizes the sprite to its picture, so that all icons end up equally
  // large.
  m_dropPropObj->Get<UISprite>()->SetSize(kIconSize, kIconSize);
}

Ref<GameObject> ZQ_Item::TakeBody(float scale) const {
  const Ref<GameObject> body = ZQ_GameContain::Instance()->GetGameObject(m_key);
  body->SetParent(m_parent, Keep::Local);
  body->SetLocalPosition(m_vAppearPos);
  body->SetLocalScale(Vec3(scale));
  body->SetActive(true);
  return body;
}

void ZQ_Item::ShowPicture(UISprite& sprite, const std::string& name) {
  sprite.SetSpriteName(name);
  const Vec2 size = sprite.PictureSize();
  sprite.SetSize(RoundToInt(size.x), RoundToInt(size.y));
}

void ZQ_Item::ShowIcon(GameObject& body) const {
  UISprite& icon = *body.Get<UISprite>();
  const std::string name = GetSpriteName();
  // If no atlas is found for the name, the sprite keeps the one it has.
  if (const auto atlas = ZQ_AtlasManager::GetInstance().GetPropAtlas(name)) icon.SetAtlas(atlas);
  ShowPicture(icon, name);
  icon.SetAlpha(1);

  const Ref<UILabel> level = body.Find<UILabel>("skill_lab");
  if (!level) return;
  level->gameObject->SetActive(Props::isBook(m_iPropId));
  level->SetText(Props::getBookLevel(m_iPropId));
}

Ref<GameObject> ZQ_Item::AddLight(GameObject& body) const {
  const Ref<GameObject> light = ZQ_GameContain::Instance()->GetGameObject(GetEffectKey());
  // Zero means not recorded yet. The light's own scale is read before it is hung under the body,
  // and then set again under the new parent.
  if (m_goLightScale == Vec3(0)) m_goLightScale = light->LocalScale();
  light->SetParent(&body, Keep::Local);
  light->SetLocalPosition(Vec3(0));
  light->SetLocalScale(m_goLightScale);
  light->SetActive(true);
  return light;
}

void ZQ_Item::ReturnLight(Ref<GameObject> light) const {
  if (!light) return;
  // Taken off the body first, so that the light goes back without depending on what becomes of the
  // body.
  light->SetParent(m_parent, Keep::Local);
  ZQ_GameContain::Instance()->ReturnGameObject(GetEffectKey(), light);
}

void ZQ_Item::AddShowTween() {
  REPLACEABLE(this);
  Moves::PunchPosition(*m_dropPropObj, {0, 0.3f, 0}, {.time = 1.5f});
  Moves::ScaleAdd(*m_dropPropObj, m_globalScale, {.time = 1});
}

std::string ZQ_Item::GetKey() const {
  REPLACEABLE(this);
  return m_bSelf ? "prop_prefab" : "prop_2_prefab";
}

std::string ZQ_Item::GetEffectKey() const {
  REPLACEABLE(this);
  return "effect_zhiyuan_tixing_prefab";
}

std::string ZQ_Item::GetSpriteName() const {
  REPLACEABLE(this);
  // These two cards borrow the pictures of their counterparts; other items use their own id.
  if (m_iPropId == Props::m_sc_iFreeViolentCard) return DropPicture(Props::m_sc_iViolentCard);
  if (m_iPropId == Props::m_sc_iFreeAvatarCard) return DropPicture(Props::m_sc_iAvatarCard);
  return DropPicture(m_iPropId);
}

void ZQ_Item::Update() {
  REPLACEABLE(this);
  switch (m_iDropPropStatus) {
    case DELAY_ADD:
      if (++m_iCurReadyAppearTime >= m_iReadyAppearTime) Appear();
      break;
    case PROP_NORMAL:
      if (++m_iCurJumpTime < m_iItemJumpMaxTime) break;
      // PickUp accepts an item in this state alone, so the state is set first. The item is thus
      // collected without a click once its time is up.
      m_iDropPropStatus = PROP_WAIT_CLICK;
      PickUp(m_dropPropObj);
      break;
    case PROP_WAIT_CLICK:
    case PROP_MOVE_TARGET:
      // A limit on frames, so that the drop also ends if the tween never reports back.
      if (++m_iCurFrame >= m_iItemMaxFrame) TweenCallBack();
      break;
    default:
      break;
  }
}

void ZQ_Item::Appear() {
  m_dropPropObj->SetActive(true);
  m_iDropPropStatus = PROP_NORMAL;
  if (!m_bIsBullet) return;
  // Sent when the item becomes visible, not when the drop is set up.
  room::Raise(GUN_BASE_ADD, Value::ListOf(m_iPropId, m_iPropNum, m_iPos));
}

void ZQ_Item::AddWaitClickTime(int delay) {
  REPLACEABLE(this, delay);
  // Setting the count back moves the limit in Update further off: a delay of 2 allows two more
  // seconds of room steps.
  m_iCurFrame -= delay * kRoomStepsASecond;
}

void ZQ_Item::PickUp(Ref<GameObject> go) {
  REPLACEABLE(this, go);
  // The state changes right below, so a second call does nothing and the item cannot be booked
  // twice.
  if (m_iDropPropStatus != PROP_WAIT_CLICK || go != m_dropPropObj) return;
  m_iDropPropStatus = PROP_MOVE_TARGET;
  MoveTarget(0);
  if (m_bSelf) HandleLogicItem(*go);
}

void ZQ_Item::PickUpAtOnce() {
  // Goes through Appear rather than skipping it, so that the event for bullets is still raised. An
  // item that is already flying is left alone.
  if (m_iDropPropStatus == DELAY_ADD) Appear();
  if (m_iDropPropStatus != PROP_NORMAL) return;
  m_iDropPropStatus = PROP_WAIT_CLICK;
  PickUp(m_dropPropObj);
}

void ZQ_Item::HandleLogicItem(GameObject& go) {
  REPLACEABLE(this, go);
  const auto entry = Props::GetPropDes(m_iPropId);
  if (!entry) return Log::Info("Dont Have PropId{}", m_iPropId);
  const PropInfoDef* owned = room::Me().GetPropIDInfo(m_iPropId);
  // What still fits below the item's maximum; it can be negative if the player holds more than
  // that.
  const int64_t room = int64_t{entry->iMaxNum} - (owned ? int{owned->iPropNum} : 0);
  const Vec3 place = go.LocalPosition();

  // With a maximum of 100 and 95 owned, a drop of 10 gives 5 and shows the limit tip. A drop of
  // exactly 5 takes this path too and is given in full. Drops marked m_bIsFromInfull are exempt
  // from the limit.
  if (m_iPropNum >= room && !m_bIsFromInfull) {
    ShowTip(entry->GetPropName() + "达到数量上限，无法继续获得",
            {std::clamp(place.x, -kLimitTipReach, kLimitTipReach), place.y + 30, place.z});
    if (room > 0) Give(room);
    return;
  }
  if (!m_bIsShowTip) return;
  ShowTip(entry->GetPropName() + " X" + Props::getItemNumText(m_iPropId, m_iPropNum) + Props::getItemNameStr(m_iPropId),
          place + Vec3(0, 70, 0));
  // This coin just sets a flag and is not added to the player's props here.
  if (m_iPropId == Props::g_iActivityCoin) {
    ZQ_GlobalData::g_bIsGetActivityCoin = true;
  } else if (m_iPropId != Props::g_iRedGemID || !m_bIsFromInfull) {  // a recharge has added its gems already
    Give(m_iPropNum);
  }
}

// Expects an id that has an entry, which HandleLogicItem has checked. Gems are a plain balance on
// the player and not a prop, so they are added there and return early.
void ZQ_Item::Give(int64_t count) const {
  FactoryPlayerNode& player = room::Me();
  if (m_iPropId == Props::g_iRedGemID) return player.m_iIntegral(player.m_iIntegral() + count);
  player.AddProp(m_iPropId, count, 0, 0);
  // A purchase looks for coupons in the lobby's bag.
  if (Props::GetPropDes(m_iPropId)->RunsOut()) TradeScene::Current().AskForProperty();
}

void ZQ_Item::MoveTarget(float fAddDelay) {
  REPLACEABLE(this, fAddDelay);
  m_iDropPropStatus = PROP_MOVE_TARGET;
  // Finishes the tweens under way before new ones are started on the same body.
  Tweens::Complete(m_dropPropObj);
  // With no added delay the flight starts after 0.3 seconds and ends after 1.1.
  Fly(*m_dropPropObj, m_vAimGLPos, fAddDelay + kFlightDelay).OnComplete({this, &ZQ_Item::TweenCallBack});
}

Tween ZQ_Item::Fly(GameObject& body, Vec3 worldTarget, float delay) const {
  // A zero target means none was given, so the item flies to its seat in local coordinates
  // instead.
  const Tween move = worldTarget == Vec3(0) ? Tweens::LocalMove(body, m_vAimPos, kFlightSeconds)
                                            : Tweens::Move(body, worldTarget, kFlightSeconds);
  // What is left of its bobbing would fight the flight.
  move.SetDelay(delay).SetEase(Ease::InBack).OnStart({&body, [&body] { Moves::Stop(body); }});
  // The scale tween is returned in place of the move. Both have the same delay and length, so its
  // completion also marks the end of the flight.
  return Tweens::Scale(body, m_globalLastScale, kFlightSeconds).SetDelay(delay).SetEase(Ease::Linear);
}

void ZQ_Item::TweenCallBack() {
  REPLACEABLE(this);
  // The tween and the frame limit can both get here; the first one wins.
  if (std::exchange(m_bIsAlreadyCallBack, true)) return;
  const bool isGem = m_iPropId == Props::g_iRedGemID;
  ZQ_UIMediator::Instance()->OperationPanel()->UpdatePropNum();
  // Gems are added to the seat's display just when someone is there to receive them; the rest of
  // the arrival runs regardless.
  if (const Ref<ZQ_GamePlayerNode> player = Receiver(); player && isGem) {
    ZQ_UIMediator::Instance()->PlayMainPanel()->AddGem(m_iPropNum, player->m_iDisplayPos);
  }
  ZQ_UIMediator::Instance()->PlaneInfoPanel()->ItemToPlayer(m_iPos);
  if (m_bSelf) {
    if (ZQ_GunSystemPanel::IsInit()) ZQ_GunSystemPanel::GetInstance()->ShowProperty();
    HandleOtherTweenCallBack();
    PlaySound(isGem ? "game_item_diamond_M" : "game_item_otheritem_M");
  }
  Destroy();
}

// Empty here; TweenCallBack calls it for the own player's items, before the sound and before the
// drop is destroyed.
void ZQ_Item::HandleOtherTweenCallBack() { REPLACEABLE(this); }

void ZQ_Item::Destroy() {
  REPLACEABLE(this);
  // The exchange clears the field, so a repeated call cannot hand the same light back twice.
  ReturnLight(std::exchange(m_goLight, nullptr));
  if (m_dropPropObj) RestItem(*m_dropPropObj);
  ZQ_PropBase::Destroy();
}

void ZQ_Item::RestItem(GameObject& go) {
  REPLACEABLE(this, go);
  Moves::StopBelow(go);
  // Motion has to stop before the scale is reset, or a running tween would overwrite it and the
  // pooled body would carry it into its next use.
  Tweens::Kill(&go);
  go.SetLocalScale(m_globalScale);
}
