/*
 * Gathers a fish model's aim points, hit points and animator, and answers questions about them.
 * Each default info fills itself in FindInfo and can be emptied by ClearInfo. FishPrefabInfo owns
 * the infos: GetInfo searches its list and turns to AddDefault when a kind is missing. Clear
 * empties the infos but keeps them listed, and OnDestroy drops them too.
 */
#include "room/fish/FishPrefabInfo.h"

#include <algorithm>

#include "engine/core/Strings.h"
#include "engine/motion/clips/StateAnimator.h"
#include "engine/reflect/Replaceable.h"
#include "room/camera/CameraService.h"

namespace {

constexpr int kNoPoint = -1;

bool IsOnScreen(const Ref<GameObject>& point) { return point && CameraService::IsInView(point->Position()); }

// "stem" or "stem_…", in any case.
bool IsNamed(const GameObject& node, const std::string& stem) {
  // The underscore keeps the two kinds of aim point apart: "AutoFire_2" belongs to the stem
  // "autofire", but "AutoFire3D_2" only to "autofire3d".
  const std::string name = str::Lower(node.name);
  return name == stem || name.starts_with(stem + "_");
}

}  // namespace

// An empty first entry means no point at all, even if later entries are set. A single point is
// taken without asking whether it is in view. With three points of which only the last is in view,
// the result is 2.
int DefaultFishAutoFireInfo::ChoosePoint() const {
  if (autoFirePoints.empty() || !autoFirePoints.front()) return kNoPoint;
  if (autoFirePoints.size() == 1) return 0;
  const auto shown = std::ranges::find_if(autoFirePoints, IsOnScreen);
  return shown == autoFirePoints.end() ? kNoPoint : shown - autoFirePoints.begin();
}

int DefaultFishAutoFireInfo::GetAutoFireCount() const {
  REPLACEABLE(this);
  return autoFirePoints.size();
}

int DefaultFishAutoFireInfo::GetAutoFireIndex() const {
  REPLACEABLE(this);
  // No point is reported as 0 here, so a caller that must know whether there is one has to ask
  // GetAutoFireTrans.
  return std::max(ChoosePoint(), 0);
}

Ref<GameObject> DefaultFishAutoFireInfo::GetAutoFireTrans() const {
  REPLACEABLE(this);
  const int chosen = ChoosePoint();
  return chosen == kNoPoint ? nullptr : autoFirePoints[chosen];
}

Ref<GameObject> DefaultFishAutoFireInfo::GetAutoFireTrans(int index) const {
  REPLACEABLE(this, index);
  return index >= 0 && index < std::ssize(autoFirePoints) ? autoFirePoints[index] : nullptr;
}

Vec3 DefaultFishAutoFireInfo::GetAutoFirePos() const {
  REPLACEABLE(this);
  const Ref<GameObject> point = GetAutoFireTrans();
  return point ? point->Position() : Vec3(0);
}

Vec3 DefaultFishAutoFireInfo::GetAutoFirePos(int index) const {
  REPLACEABLE(this, index);
  const Ref<GameObject> point = GetAutoFireTrans(index);
  // A bad index or an empty entry falls back to the point chosen without an index, and to zero
  // only if there is none either.
  return point ? point->Position() : GetAutoFirePos();
}

void DefaultFishAutoFireInfo::AddAutoFireTrans(Ref<GameObject> point) {
  REPLACEABLE(this, point);
  autoFirePoints.push_back(point);
}

void DefaultFishAutoFireInfo::AddAutoFire3DTrans(Ref<GameObject> point) {
  REPLACEABLE(this, point);
  autoFire3DPoints.push_back(point);
}

void DefaultFishAutoFireInfo::FindInfo(GameObject& go) {
  REPLACEABLE(this, go);
  // Without this, a second search would append the same points again.
  ClearInfo();
  go.Walk(Search::All, [this](GameObject& node) {
    if (IsNamed(node, "autofire")) autoFirePoints.push_back(&node);
    if (IsNamed(node, "autofire3d")) autoFire3DPoints.push_back(&node);
    return true;
  });
}

void DefaultFishAutoFireInfo::ClearInfo() {
  REPLACEABLE(this);
  autoFirePoints.clear();
  autoFire3DPoints.clear();
}

int DefaultFishCollisionInfo::GetCollisionPointCount() const {
  REPLACEABLE(this);
  return collisionPoints.size();
}

Vec3 DefaultFishCollisionInfo::GetCollisionPointPos(int index) const {
  REPLACEABLE(this, index);
  if (index < 0 || index >= std::ssize(collisionPoints)) return Vec3(0);
  if (!collisionPoints[index]) throw std::out_of_range(fmt::format("未找到指定索引的碰撞点,index:{0}", index));
  return collisionPoints[index]->Position();
}

void DefaultFishCollisionInfo::AddCollisionTrans(Ref<GameObject> point) {
  REPLACEABLE(this, point);
  collisionPoints.push_back(point);
}

void DefaultFishCollisionInfo::FindInfo(GameObject& go) {
  REPLACEABLE(this, go);
  ClearInfo();
  go.Walk(Search::All, [this](GameObject& node) {
    // Renames the node in the model itself, so "Collsion_1" is "Collision_1" for later lookups as
    // well. This must come before the test below, which knows only the right spelling. That test
    // is looser than IsNamed, since it takes any name with the prefix, such as "collision3".
    if (node.name.starts_with("Collsion")) node.name = str::Replace(node.name, "Collsion", "Collision");
    if (str::Lower(node.name).starts_with("collision")) collisionPoints.push_back(&node);
    return true;
  });
}

void DefaultFishCollisionInfo::ClearInfo() {
  REPLACEABLE(this);
  collisionPoints.clear();
}

Ref<StateAnimator> DefaultFishAnimatorInfo::GetFishAnimator() const {
  REPLACEABLE(this);
  return fishAnimator;
}

void DefaultFishAnimatorInfo::SetFishAnimator(Ref<StateAnimator> animator) {
  REPLACEABLE(this, animator);
  fishAnimator = animator;
}

void DefaultFishAnimatorInfo::FindInfo(GameObject& go) {
  REPLACEABLE(this, go);
  // The assignment replaces the earlier animator, so nothing has to be cleared first.
  fishAnimator = go.GetBelow<StateAnimator>();
}

void DefaultFishAnimatorInfo::ClearInfo() {
  REPLACEABLE(this);
  fishAnimator = nullptr;
}

// Matches the exact interface type, and gives null for any other without adding to the list. The
// list shares ownership, so the returned pointer stays valid while the entry is there, and the
// next GetInfo finds it instead of adding another.
IFishInfo* FishPrefabInfo::AddDefault(const std::type_info& kind) {
  std::shared_ptr<IFishInfo> info;
  if (kind == typeid(IFishAutoFireInfo)) info = std::make_shared<DefaultFishAutoFireInfo>();
  if (kind == typeid(IFishCollisionInfo)) info = std::make_shared<DefaultFishCollisionInfo>();
  if (kind == typeid(IFishAnimatorInfo)) info = std::make_shared<DefaultFishAnimatorInfo>();
  if (info) _fishInfos.push_back(info);
  return info.get();
}

void FishPrefabInfo::Clear() {
  REPLACEABLE(this);
  for (const std::shared_ptr<IFishInfo>& info : _fishInfos) {
    if (info) info->ClearInfo();
  }
}

bool FishPrefabInfo::CheckDuplicateInfo(const std::vector<std::shared_ptr<IFishInfo>>& infos) {
  REPLACEABLE(infos);
  // An empty list or an empty last entry passes. This also makes the step back from the end below
  // valid.
  if (infos.empty() || !infos.back()) return true;
  const IFishInfo& last = *infos.back();
  // Only the last entry is compared, by its concrete class: A, B, A fails, but A, A, B passes. To
  // catch every duplicate, the check has to follow each addition.
  return std::none_of(infos.begin(), infos.end() - 1, [&](const std::shared_ptr<IFishInfo>& info) {
    const IFishInfo* earlier = info.get();
    return earlier && typeid(*earlier) == typeid(last);
  });
}

void FishPrefabInfo::OnDestroy() {
  REPLACEABLE(this);
  // Emptied before they are dropped, so that an info still shared elsewhere keeps no references to
  // the model.
  Clear();
  _fishInfos.clear();
}
