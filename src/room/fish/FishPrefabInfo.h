#pragma once

#include <memory>
#include <vector>

#include "engine/scene/GameObject.h"

class StateAnimator;

// One thing that a fish's template tells about its model.
class IFishInfo {
 public:
  virtual ~IFishInfo() = default;

  // Fills it from the names and components of the model.
  virtual void FindInfo(GameObject& go) = 0;
  virtual void ClearInfo() = 0;
};

// Where to aim.
class IFishAutoFireInfo : public IFishInfo {
 public:
  virtual int GetAutoFireCount() const = 0;
  // Without an index: the only point, or else the first that is on the screen. No point is at zero, with index 0.
  virtual Vec3 GetAutoFirePos() const = 0;
  virtual int GetAutoFireIndex() const = 0;
  virtual Vec3 GetAutoFirePos(int index) const = 0;
  virtual Ref<GameObject> GetAutoFireTrans() const = 0;
  virtual Ref<GameObject> GetAutoFireTrans(int index) const = 0;
  virtual void AddAutoFireTrans(Ref<GameObject> point) = 0;
  virtual void AddAutoFire3DTrans(Ref<GameObject> point) = 0;
};

// Where it can be hit.
class IFishCollisionInfo : public IFishInfo {
 public:
  virtual int GetCollisionPointCount() const = 0;
  // Zero for an index that it doesn't have; throws for a point that has been destroyed.
  virtual Vec3 GetCollisionPointPos(int index) const = 0;
  virtual void AddCollisionTrans(Ref<GameObject> point) = 0;
};

// What plays it.
class IFishAnimatorInfo : public IFishInfo {
 public:
  virtual Ref<StateAnimator> GetFishAnimator() const = 0;
  virtual void SetFishAnimator(Ref<StateAnimator> animator) = 0;
};

class DefaultFishAutoFireInfo : public Object, public IFishAutoFireInfo {
 public:
  std::vector<Ref<GameObject>> autoFirePoints;
  std::vector<Ref<GameObject>> autoFire3DPoints;

  int GetAutoFireCount() const override;
  Vec3 GetAutoFirePos() const override;
  int GetAutoFireIndex() const override;
  Vec3 GetAutoFirePos(int index) const override;
  Ref<GameObject> GetAutoFireTrans() const override;
  Ref<GameObject> GetAutoFireTrans(int index) const override;
  void AddAutoFireTrans(Ref<GameObject> point) override;
  void AddAutoFire3DTrans(Ref<GameObject> point) override;
  void FindInfo(GameObject& go) override;
  void ClearInfo() override;

 private:
  int ChoosePoint() const;  // -1 for none
};

class DefaultFishCollisionInfo : public Object, public IFishCollisionInfo {
 public:
  std::vector<Ref<GameObject>> collisionPoints;

  int GetCollisionPointCount() const override;
  Vec3 GetCollisionPointPos(int index) const override;
  void AddCollisionTrans(Ref<GameObject> point) override;
  void FindInfo(GameObject& go) override;
  void ClearInfo() override;
};

class DefaultFishAnimatorInfo : public Object, public IFishAnimatorInfo {
 public:
  Ref<StateAnimator> fishAnimator;

  Ref<StateAnimator> GetFishAnimator() const override;
  void SetFishAnimator(Ref<StateAnimator> animator) override;
  void FindInfo(GameObject& go) override;
  void ClearInfo() override;
};

class IFishPrefabInfo {
 public:
  virtual ~IFishPrefabInfo() = default;

  // Its first `T`. Of the three kinds above, a missing one is added empty.
  template <class T>
  Ref<T> GetInfo() {
    for (const std::shared_ptr<IFishInfo>& info : Infos()) {
      if (T* found = dynamic_cast<T*>(info.get())) return found;
    }
    return dynamic_cast<T*>(AddDefault(typeid(T)));
  }
  virtual void Clear() = 0;

 protected:
  virtual const std::vector<std::shared_ptr<IFishInfo>>& Infos() const = 0;
  virtual IFishInfo* AddDefault(const std::type_info& kind) = 0;
};

// Stands on the top object of a fish's template.
class FishPrefabInfo : public Component, public IFishPrefabInfo {
 public:
  std::vector<std::shared_ptr<IFishInfo>> _fishInfos;

  void Clear() override;
  // False when the last entry is of the class of an earlier one.
  static bool CheckDuplicateInfo(const std::vector<std::shared_ptr<IFishInfo>>& infos);

  void OnDestroy() override;

 protected:
  const std::vector<std::shared_ptr<IFishInfo>>& Infos() const override { return _fishInfos; }
  IFishInfo* AddDefault(const std::type_info& kind) override;
};
