/*
 * Decides which guns or wings an entry of a filter menu lets through. OfGuns and OfWings fill the
 * same table of eight named chains with the filters of their kind. A chain asks its filters in
 * order and stops at the first refusal, and a leaf filter looks its answer up by item id, in the
 * owned records or in the configuration. The chains keep no item state, so one table serves on
 * after the player's gear has changed.
 */
#include "trade/guns/GunSystemFilter.h"

#include <algorithm>

#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "data/profiles/ZQ_WingProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "trade/guns/GearText.h"
#include "trade/guns/OwnedGear.h"

namespace {

using List = GunSystemFilter::List;

template <class Filter>
std::shared_ptr<GunSystemFilter> Is() {
  return std::make_shared<Filter>();
}

template <class Filter>
std::shared_ptr<GunSystemFilter> IsNot() {
  const auto filter = Is<Filter>();
  // A filter without a negation of its own throws here, while the table is being built, and not
  // when an item is asked about.
  filter->Reverse();
  return filter;
}

std::shared_ptr<FilterChain> Chain(const std::string& name, const List& filters) {
  return std::make_shared<FilterChain>(name, filters);
}

// What reads the owned record stands behind the question whether there is one.
template <class HasEffect, class HasStars, class HasSwitch>
FilterChain::Table Chains() {
  using Locked = CommonFilter_IsLocked;
  using ForEver = CommonFilter_IsForever;
  using Expired = CommonFilter_IsExpired;
  // Gear held for ever passes whatever its end time says, while rented gear needs more than 0
  // seconds left. With endsAt 1000 and a server time of 1000, SecondsLeft gives 0 and the item
  // fails.
  const auto usable = std::make_shared<FilterLogic_Or>(List{Is<ForEver>(), IsNot<Expired>()});
  return {Chain("全部", {}),
          Chain("可装备", {IsNot<Locked>(), usable}),
          Chain("特殊效果", {Is<HasEffect>()}),
          Chain("升星加成", {Is<HasStars>()}),
          Chain("技能开关", {Is<HasSwitch>()}),
          Chain("永久有效", {IsNot<Locked>(), Is<ForEver>()}),
          Chain("已过期", {IsNot<Locked>(), IsNot<ForEver>(), Is<Expired>()}),
          Chain("未拥有", {Is<Locked>()})};
}

bool HasEffect(const std::optional<GearText>& gear) {
  return gear && (gear->skill == GearText::kFixedSkill || gear->skill == GearText::kSkillWithSwitch);
}
bool HasSwitch(const std::optional<GearText>& gear) { return gear && gear->skill == GearText::kSkillWithSwitch; }

}  // namespace

GunSystemFilter& GunSystemFilter::Reverse() {
  REPLACEABLE(this);
  throw std::logic_error("该过滤器未实现反向过滤方法！！");
}

bool GunSystemLeafFilter::DoFilter(const GunSystemFilterData& data) const {
  REPLACEABLE(this, data);
  const std::optional<bool> passes = Test(data.GetItemID());
  // Reversing swaps only true and false. An empty answer fails either way, so IsNot<Expired>()
  // doesn't let through gear that the player lacks.
  return passes && *passes != isReversed;
}

GunSystemFilter& GunSystemLeafFilter::Reverse() {
  REPLACEABLE(this);
  // Set and not toggled: a second call leaves the filter reversed.
  isReversed = true;
  return *this;
}

std::optional<bool> CommonFilter_IsLocked::Test(int itemId) const {
  // While nothing is known of the player, an item counts neither as locked nor as owned, so this
  // filter and its negation both refuse it.
  if (!owned_gear::IsKnown()) return std::nullopt;
  return !owned_gear::Find(itemId);
}

std::optional<bool> CommonFilter_IsForever::Test(int itemId) const {
  const auto owned = owned_gear::Find(itemId);
  return owned ? std::optional(owned->isForEver) : std::nullopt;
}

std::optional<bool> CommonFilter_IsExpired::Test(int itemId) const {
  const auto owned = owned_gear::Find(itemId);
  return owned ? std::optional(owned->SecondsLeft() <= 0) : std::nullopt;
}

std::optional<bool> GunFilter_HaveSpecialEffect::Test(int itemId) const { return HasEffect(GearText::OfGun(itemId)); }
std::optional<bool> GunFilter_CanCloseSpecialEffect::Test(int itemId) const {
  return HasSwitch(GearText::OfGun(itemId));
}
std::optional<bool> GunFilter_HaveLevelUpFunction::Test(int itemId) const {
  return ZQ_SpecialGunProfiles::GetGunCanUpgrad(itemId);
}
std::optional<bool> WingsFilter_HaveSpecialEffect::Test(int itemId) const {
  return HasEffect(GearText::OfWing(itemId));
}
std::optional<bool> WingsFilter_CanCloseSpecialEffect::Test(int itemId) const {
  return HasSwitch(GearText::OfWing(itemId));
}
std::optional<bool> WingsFilter_HaveLevelUpFunction::Test(int itemId) const {
  return ZQ_WingProfiles::GetWingCanUpgrad(itemId);
}

bool FilterLogic_Or::DoFilter(const GunSystemFilterData& data) const {
  REPLACEABLE(this, data);
  // any_of gives false for an empty list, so that case has to be asked about first.
  return _filters.empty() || std::ranges::any_of(_filters, [&](const auto& filter) { return filter->DoFilter(data); });
}

const std::string& FilterChain::GetFilterChainName() const {
  REPLACEABLE(this);
  return _name;
}

bool FilterChain::DoFilter(const GunSystemFilterData& data) const {
  REPLACEABLE(this, data);
  // all_of gives true for an empty list, which is how the table's first chain passes everything.
  return std::ranges::all_of(_filters, [&](const auto& filter) { return filter->DoFilter(data); });
}

FilterChain::Table FilterChain::OfGuns() {
  return Chains<GunFilter_HaveSpecialEffect, GunFilter_HaveLevelUpFunction, GunFilter_CanCloseSpecialEffect>();
}

FilterChain::Table FilterChain::OfWings() {
  return Chains<WingsFilter_HaveSpecialEffect, WingsFilter_HaveLevelUpFunction, WingsFilter_CanCloseSpecialEffect>();
}
