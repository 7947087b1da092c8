// The markers over the fish that a warhead may be thrown at.

#include "engine/content/Template.h"
#include "engine/draw/Camera.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UITexture.h"
#include "room/ZQ_GameContain.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/shots/Sights.h"
#include "room/skills/support/ZQ_BulletSelectPanel.h"

namespace {

// Later on the marker follows the pointer from fish to fish, and would never come to rest.
constexpr int kFramesWithEntrance = 10;

// The templates are hidden by HideOwnWidgets, so a copy has to be activated explicitly. ResetLocal
// drops whatever placement came along from the template.
template <class Marker>
Ref<Marker> CopyOf(Marker& source, GameObject& parent) {
  const Ref<GameObject> copy = Clone(*source.gameObject, &parent);
  copy->ResetLocal();
  copy->SetActive(true);
  return copy->Get<Marker>();
}

void PlaceOver(Vec3 fishPoint, GameObject& marker) {
  const ZQ_GameContain& driver = *ZQ_GameContain::Instance();
  const Vec3 place = Sights::Carry(fishPoint, *driver.m_fishCamera, *driver.m_uiCamera);
  // The depth is set to zero so that markers lie in one plane, however deep the fish swims.
  marker.SetPosition({place.x, place.y, 0});
}

}  // namespace

std::vector<Ref<IFishEntity>> ZQ_BulletSelectPanel::GetAimFish() const {
  REPLACEABLE(this);
  // After a choice the list holds the chosen fish or nothing. That reference may be empty, which
  // is why the filter tests for null before it asks for a status.
  std::vector<Ref<IFishEntity>> candidates =
      HasChosen() ? std::vector{m_selectFish} : ZQ_FishContain::m_instance->GetAwardFishInScreenNoBoss();
  std::erase_if(candidates, [](const Ref<IFishEntity>& fish) {
    return !fish || !IsFishStatusCanBeLock(fish->Status()) ||
           ZQ_FishContain::bDontSelectFish(fish->GetFishEntityData().FishID);
  });
  return candidates;
}

bool ZQ_BulletSelectPanel::IsFishStatusCanBeLock(FishStatus status) {
  REPLACEABLE(status);
  return Sights::IsInPlay(status);
}

// Slots are matched before newcomers are placed, so a slot freed in this pass can be used again at
// once. If the slots hold A and B and the candidates are B and C, slot 0 is freed, slot 1 follows
// B, and C moves into slot 0. Matched fish are erased from the list, which is therefore taken by
// value, and what remains is new.
void ZQ_BulletSelectPanel::MarkFish(std::vector<Ref<IFishEntity>> candidates) {
  for (size_t slot = 0; slot < m_lisAwardFishMainID.size(); ++slot) {
    const auto marked = std::ranges::find_if(candidates, [&](const auto& fish) { return IsInSlot(*fish, slot); });
    if (marked == candidates.end()) {
      FreeSlot(slot);
      continue;
    }
    FollowFish(slot, **marked);
    candidates.erase(marked);
  }
  for (const Ref<IFishEntity>& newcomer : candidates) BeginToMark(FreeOrNewSlot(), *newcomer);
}

void ZQ_BulletSelectPanel::FollowFish(size_t slot, IFishEntity& fish) {
  PlaceMarkers(slot, fish);
  const bool isCurrent = m_curFish.Get() == &fish;
  // This has to be read before SetVisible below changes the marker's state, or the entrance would
  // never be noticed.
  const bool enters = isCurrent && !m_lisAwardFishAim[slot]->gameObject->ActiveSelf();
  m_lisAwardFishAim[slot]->SetVisible(isCurrent);
  m_lisAwardFishAim2[slot]->SetVisible(!isCurrent);
  if (!enters || m_normal_stop_moving_time > kFramesWithEntrance) return;
  m_lisAimTweenRotation[slot]->Replay();
  m_lisAimTweenScale[slot]->Replay();
}

// A newcomer gets the marker of the others, even if it is the current fish. In that case
// FollowFish swaps the marker on the next Update and plays the entrance.
void ZQ_BulletSelectPanel::BeginToMark(size_t slot, IFishEntity& fish) {
  m_lisAwardFishMainID[slot] = fish.GetFishEntityData().MainID;
  m_lisAwardFishSubID[slot] = fish.GetFishEntityData().SubID;
  PlaceMarkers(slot, fish);
  m_lisAwardFishAim[slot]->SetVisible(false);
  m_lisAwardFishAim2[slot]->SetVisible(true);
  m_lisAimTweenRotation2[slot]->Replay();
  m_lisAimTweenScale2[slot]->Replay();
}

void ZQ_BulletSelectPanel::PlaceMarkers(size_t slot, IFishEntity& fish) {
  const Vec3 point = Sights::AimPointOn(fish);
  RefreshAimPos(point, *m_lisAwardFishAim[slot]);
  RefreshAimPosUITexture(point, *m_lisAwardFishAim2[slot]);
}

void ZQ_BulletSelectPanel::RefreshAimPos(Vec3 fishPos, UISprite& aimSpr) {
  REPLACEABLE(this, fishPos, aimSpr);
  PlaceOver(fishPos, *aimSpr.gameObject);
}

void ZQ_BulletSelectPanel::RefreshAimPosUITexture(Vec3 fishPos, UITexture& aimTex) {
  REPLACEABLE(this, fishPos, aimTex);
  PlaceOver(fishPos, *aimTex.gameObject);
}

void ZQ_BulletSelectPanel::Clear() {
  REPLACEABLE(this);
  for (size_t slot = 0; slot < m_lisAwardFishMainID.size(); ++slot) FreeSlot(slot);
}

// The markers are only hidden and stay in their vectors for the next fish. A main id of 0 is what
// FreeOrNewSlot takes as free, so a marked fish must not have that id.
void ZQ_BulletSelectPanel::FreeSlot(size_t slot) {
  m_lisAwardFishMainID[slot] = m_lisAwardFishSubID[slot] = 0;
  m_lisAwardFishAim[slot]->SetVisible(false);
  m_lisAwardFishAim2[slot]->SetVisible(false);
}

size_t ZQ_BulletSelectPanel::FreeOrNewSlot() {
  // When no slot is free, this equals the size of the list, which is also the index of the slot
  // appended below.
  const size_t slot = std::ranges::find(m_lisAwardFishMainID, 0) - m_lisAwardFishMainID.begin();
  if (slot < m_lisAwardFishMainID.size()) return slot;

  // The eight vectors share one index, so each must grow by one element here. Leaving one out
  // would make the other methods read past its end.
  const GameObject& current = *m_lisAwardFishAim.emplace_back(GetNewAimSpr())->gameObject;
  m_lisAimTweenRotation.push_back(current.Get<RotationTween>());
  m_lisAimTweenScale.push_back(current.Get<ScaleTween>());
  const GameObject& other = *m_lisAwardFishAim2.emplace_back(GetNewAimTex())->gameObject;
  m_lisAimTweenRotation2.push_back(other.Get<RotationTween>());
  m_lisAimTweenScale2.push_back(other.Get<ScaleTween>());
  m_lisAwardFishMainID.push_back(0);
  m_lisAwardFishSubID.push_back(0);
  return slot;
}

Ref<UISprite> ZQ_BulletSelectPanel::GetNewAimSpr() {
  REPLACEABLE(this);
  return CopyOf(*award_fish_aim, *gameObject);
}

Ref<UITexture> ZQ_BulletSelectPanel::GetNewAimTex() {
  REPLACEABLE(this);
  return CopyOf(*award_fish_aim2, *gameObject);
}

bool ZQ_BulletSelectPanel::IsInSlot(const IFishEntity& fish, size_t slot) const {
  const FishEntityData data = fish.GetFishEntityData();
  return data.MainID == m_lisAwardFishMainID[slot] && data.SubID == m_lisAwardFishSubID[slot];
}

// The slots hold what the last MarkFish put there, so a fish that GetAimFish has filtered out
// can't be picked by pointer or click.
bool ZQ_BulletSelectPanel::IsMarked(const IFishEntity& fish) const {
  for (size_t slot = 0; slot < m_lisAwardFishMainID.size(); ++slot) {
    if (IsInSlot(fish, slot)) return true;
  }
  return false;
}
