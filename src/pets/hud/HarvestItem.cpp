/*
 * Takes a dropped prop from its pet to its counter, one state after another. Init finds the parts
 * once; SetPropInfo then starts a drop in the state it is given, and Refresh carries it on, pass
 * by pass. A pointer on the picture cuts the sinking or lying short through OnHover. The states
 * share m_iDelayDropTime, so whatever enters a timed state must set it. Only OnArrive gives the
 * prop to the player model, and it leaves the object hidden and idle, ready for another
 * SetPropInfo.
 */
#include "pets/hud/HarvestItem.h"

#include "app/sound/PlaySound.h"
#include "data/profiles/pets/ZQ_AquariumInfoProfiles.h"
#include "data/profiles/pets/ZQ_PetPropProfiles.h"
#include "engine/core/Random.h"
#include "engine/input/BoxCollider.h"
#include "engine/motion/WidgetTween.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "net/InsideMsgUtil.h"
#include "pets/hud/PanelFrame.h"
#include "pets/kit/PetWidgets.h"
#include "pets/model/PetRules.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/scene/ZQ_FPMainMediator.h"

using pets::Me;
using pets::Tip;

namespace {

// Passes
constexpr int kPassesASecond = 100;
constexpr int kShortestWait = 90;
constexpr int kLongestWait = 99;
constexpr int kLongestLying = 201;
constexpr int kBetweenSpeedUps = 20;

constexpr double kSecondsOfAClick = 0.2;
constexpr int kLongestFall = 300;
constexpr int kLowestRest = -250;
constexpr int kHighestRest = -50;
constexpr int kMostSpeedUps = 3;
constexpr Vec3 kCountOffset{0, 30, 0};
constexpr Vec3 kCountRise{0, 50, 0};

struct Counter {
  Vec2 place;
  const char* sound = "FP_prop";
  bool shrinks = false;  // the item, on its way there
};

// On a visit the player's own counters are hidden, and their props fly off to the right.
Counter CounterOf(int propId) {
  constexpr Vec2 kAway{544, -200};
  const bool away = Me().IsVisiting();
  if (propId == pets::kExperience) return {away ? kAway : Vec2(-416, 304), "FP_exp", true};
  if (propId == pets::kFishMoney) return {away ? kAway : Vec2(-404, 258), "FP_gold", true};
  if (ZQ_PetPropProfiles::GetFishFoodAttri(propId)) return {{440, -220}};
  if (propId == pets::kLove) return {{-402, 224}};
  return {away ? kAway : Vec2(544, -150)};
}

// With a limit of 99 and 95 held, a drop of 10 is cut to 4. If more than the limit is held it
// becomes 0, not negative. A prop without a profile, or of which the player has no record yet,
// passes uncut.
void CutToWhatFits(FishPetPropInfoDef& prop) {
  const auto row = ZQ_PetPropProfiles::GetPetPropAttri(prop.iPropId);
  const FishPetPropInfoDef* held = Me().GetFishPetPropInfo(prop.iPropId);
  if (!row || !held || held->iPropNum + prop.iPropNum <= row->m_iMaxNum) return;
  prop.iPropNum = std::max(row->m_iMaxNum - held->iPropNum, 0);
  Tip(row->m_szName + "达到数量上限，无法继续获得");
}

}  // namespace

void HarvestItem::Init(GameObject& obj) {
  m_obj = &obj;
  m_posObj = obj.Find("obj_0/obj_1");
  harvest_spr = m_posObj->Find<UISprite>("obj_2/harvest_spr");
  touchArea_ = harvest_spr->gameObject->Get<BoxCollider>();
  m_sprPosTween = m_posObj->Get<PositionTween>();
  m_sprScaleTween = m_posObj->Get<ScaleTween>();
  m_sprPosTween->SetEnabled(false);
  m_sprScaleTween->SetEnabled(false);
  harvest_lab = obj.Find<UILabel>("obj_0/harvest_lab");
  m_labPosTween = harvest_lab->gameObject->Get<PositionTween>();
  m_labAlphaTween = harvest_lab->gameObject->Get<AlphaTween>();
  harvest_lab->SetVisible(false);
  m_effPaoFly = pets::AddEffect("eff_FP_paopao_fly_prefab", *m_posObj);
  obj.SetActive(false);
}

void HarvestItem::SetPropInfo(const FishPetPropInfoDef& propInfo, Vec3 vPetPos, Vec3 vShowPos, int iState) {
  m_propInfo = propInfo;
  harvest_spr->SetSpriteName(pets::PropSprite(propInfo.iPropId));
  m_obj->SetLocalPosition(vPetPos);
  m_posObj->SetLocalPosition({0, vShowPos.y, vShowPos.x});
  // Undoes the shrinking of an earlier flight.
  m_posObj->SetLocalScale(Vec3(1));
  m_effPaoFly->SetActive(false);
  m_obj->SetActive(true);
  m_iState = iState;
  touchArea_->SetEnabled(iState == kLying);
  // An item that starts out lying counts up from here: from 95 it leaves after 106 passes, whereas
  // one that has sunk lies for 201.
  m_iDelayDropTime = Random::Range(kShortestWait, kLongestWait + 1);
}

Ref<GameObject> HarvestItem::GetColliderObj() const { return harvest_spr->gameObject; }

bool HarvestItem::OnHover(GameObject& go) {
  if (!go.Is(harvest_spr)) return false;
  // While it flies, another touch must not start the flight again. The picture is still reported
  // as its own.
  if (m_iState == kSinking || m_iState == kLying) FlyAway();
  return true;
}

void HarvestItem::Refresh() {
  if (m_iState == kWaiting) {
    if (--m_iDelayDropTime <= 0) BeginSinking();
  } else if (m_iState == kSinking) {
    Sink();
  } else if (m_iState == kLying) {
    if (++m_iDelayDropTime >= kLongestLying) FlyAway();
  } else if (m_iState == kFlying) {
    if (--m_iDelayDropTime <= 0) OnArrive();
  }
}

void HarvestItem::BeginSinking() {
  // It falls 300, but comes to rest between -250 and -50: from 200 it sinks to -100, from 300 only
  // to -50, and from 0 to -250.
  m_iDropPosY = std::clamp(ToInt(m_obj->LocalPosition().y - kLongestFall), kLowestRest, kHighestRest);
  m_iState = kSinking;
  m_iDelayDropTime = 0;
  touchArea_->SetEnabled(true);
}

void HarvestItem::Sink() {
  Vec3 place = m_posObj->LocalPosition();
  // The whole-number division makes it faster in steps: 0.5 a pass for the first 19 passes, 1.5
  // from the 20th, 2.5 from the 40th and 3.5 from the 60th on.
  place.y -= std::min(++m_iDelayDropTime / kBetweenSpeedUps, kMostSpeedUps) + 0.5f;
  m_posObj->SetLocalPosition(place);
  // The moving part's place is relative to m_obj, while the resting height is measured like
  // m_obj's own, so the two are added.
  if (place.y + m_obj->LocalPosition().y >= m_iDropPosY) return;
  m_iState = kLying;
  m_iDelayDropTime = 0;
  harvest_spr->gameObject->Get<ClipPlayer>()->Play();
}

void HarvestItem::FlyAway() {
  m_effPaoFly->SetActive(true);
  m_iState = kFlying;
  // The flight's length in passes, so that OnArrive comes when the tween ends: 0.8 seconds make
  // 80.
  m_iDelayDropTime = ToInt(m_sprPosTween->duration * kPassesASecond);
  harvest_spr->gameObject->Get<ClipPlayer>()->Stop();
  // It flies as soon as the pointer comes, and the click that may follow isn't meant for what lies behind.
  touchArea_->Later({touchArea_, [area = touchArea_] { area->SetEnabled(false); }}, kSecondsOfAClick);

  const Counter counter = CounterOf(m_propInfo.iPropId);
  // The tween works inside m_obj, so the counter is taken relative to it. From (100, -50) to
  // (-416, 304) the way is (-516, 354), which gives a y of 354 and a z of -516.
  const Vec2 way = counter.place - Vec2(m_obj->LocalPosition());
  m_sprPosTween->from = m_posObj->LocalPosition();
  m_sprPosTween->to = {m_sprPosTween->from.x, way.y, way.x};
  m_sprPosTween->Replay();
  if (counter.shrinks) m_sprScaleTween->Replay();
  PlaySound(counter.sound);
  ShowCount();
}

// Shows the number as it was dropped. OnArrive may still cut it, so the player can get less than
// this.
void HarvestItem::ShowCount() {
  harvest_lab->SetText(fmt::format("+{}", m_propInfo.iPropNum));
  m_labPosTween->from = m_posObj->LocalPosition() + kCountOffset;
  m_labPosTween->to = m_labPosTween->from + kCountRise;
  m_labPosTween->Replay();
  m_labAlphaTween->Replay();
  harvest_lab->SetVisible(true);
}

void HarvestItem::OnArrive() {
  m_obj->SetActive(false);
  m_iState = kIdle;
  // Cut only now, because other props may have landed during the flight.
  CutToWhatFits(m_propInfo);
  // With the affection full, love is dropped: the model gets nothing and no message goes out.
  if (m_propInfo.iPropId == pets::kLove && Me().m_iFriendlyDegree >= ZQ_AquariumFriendProfiles::m_iMaxFriendlyDegree) {
    return Tip("爱心值达到上限，无法继续获得，快去抽奖吧！");
  }
  // Added before the message, so whoever handles that finds the new number in the model.
  Me().AddFishPetProp(m_propInfo);
  InsideMsgUtil::SendInsideMsg(ZQ_FPMainMediator::ON_ADD_PROP, m_propInfo.iPropId);
}
