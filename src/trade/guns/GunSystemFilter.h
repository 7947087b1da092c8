#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/Object.h"

// What the collection's filters see of one of its entries.
class GunSystemFilterData {
 public:
  virtual ~GunSystemFilterData() = default;
  virtual int GetItemID() const = 0;
  virtual bool IsLocked() const = 0;
};

// One condition of a filter menu's entry.
class GunSystemFilter : public Object {
 public:
  using List = std::vector<std::shared_ptr<GunSystemFilter>>;

  bool isReversed = false;

  virtual bool DoFilter(const GunSystemFilterData& data) const = 0;
  // Turns it into its negation, for good. Throws for one that has none.
  virtual GunSystemFilter& Reverse();
};

// A condition on the item's id alone.
class GunSystemLeafFilter : public GunSystemFilter {
 public:
  bool DoFilter(const GunSystemFilterData& data) const override;
  GunSystemFilter& Reverse() override;

 protected:
  // Nothing rejects the item, reversed or not.
  virtual std::optional<bool> Test(int itemId) const = 0;
};

// These three go by what the player owns.
class CommonFilter_IsLocked : public GunSystemLeafFilter {
  std::optional<bool> Test(int itemId) const override;
};
class CommonFilter_IsForever : public GunSystemLeafFilter {
  std::optional<bool> Test(int itemId) const override;
};
class CommonFilter_IsExpired : public GunSystemLeafFilter {
  std::optional<bool> Test(int itemId) const override;
};

// And these by the item's row in the configuration.
class GunFilter_HaveSpecialEffect : public GunSystemLeafFilter {
  std::optional<bool> Test(int itemId) const override;
};
class GunFilter_HaveLevelUpFunction : public GunSystemLeafFilter {
  std::optional<bool> Test(int itemId) const override;
};
class GunFilter_CanCloseSpecialEffect : public GunSystemLeafFilter {
  std::optional<bool> Test(int itemId) const override;
};
class WingsFilter_HaveSpecialEffect : public GunSystemLeafFilter {
  std::optional<bool> Test(int itemId) const override;
};
class WingsFilter_HaveLevelUpFunction : public GunSystemLeafFilter {
  std::optional<bool> Test(int itemId) const override;
};
class WingsFilter_CanCloseSpecialEffect : public GunSystemLeafFilter {
  std::optional<bool> Test(int itemId) const override;
};

// One of its members is enough. Without any, it lets everything pass.
class FilterLogic_Or : public GunSystemFilter {
 public:
  explicit FilterLogic_Or(const List& filters = {}) : _filters(filters) {}
  bool DoFilter(const GunSystemFilterData& data) const override;

 private:
  List _filters;
};

// An entry of a filter menu: an item passes when all members let it, asked in their order.
class FilterChain : public Object {
 public:
  explicit FilterChain(const std::string& name = "", const GunSystemFilter::List& filters = {})
      : _name(name), _filters(filters) {}

  const std::string& GetFilterChainName() const;
  bool DoFilter(const GunSystemFilterData& data) const;

  using Table = std::vector<std::shared_ptr<FilterChain>>;
  static Table OfGuns();
  static Table OfWings();

 private:
  std::string _name;
  GunSystemFilter::List _filters;
};
