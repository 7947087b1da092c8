#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/core/Object.h"

class IFishEntity;

// Says which fish types a class serves. One stands in the source file of each such class:
//   const FishMetaInfo kFishTypes(std::type_identity<ZQ_Egg>(), {525, 526});
class FishMetaInfo {
 public:
  const std::vector<int> FishType;

  template <class Fish>
  FishMetaInfo(std::type_identity<Fish>, std::vector<int> fishTypes)
      : FishType(std::move(fishTypes)),
        type_(typeid(Fish)),
        make_([]() -> std::shared_ptr<IFishEntity> { return std::make_shared<Fish>(); }) {
    All().push_back(this);
  }
  FishMetaInfo(const FishMetaInfo&) = delete;
  ~FishMetaInfo() { std::erase(All(), this); }

  static std::vector<const FishMetaInfo*>& All() {
    static std::vector<const FishMetaInfo*> all;
    return all;
  }

  // A fish that is a component is made by this name, with `CreateComponent`.
  std::string ClassName() const { return TypeName(type_); }
  std::shared_ptr<IFishEntity> Make() const { return make_(); }

 private:
  const std::type_info& type_;
  std::shared_ptr<IFishEntity> (*make_)();
};
