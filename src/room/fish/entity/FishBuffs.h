#pragma once

#include <map>
#include <memory>
#include <typeindex>
#include <vector>

#include "app/Singleton.h"
#include "engine/core/Maths.h"
#include "engine/core/Object.h"

class GameObject;
class IFishEntity;

class IBuffContext {
 public:
  virtual ~IBuffContext() = default;
};

class FishBuffContext : public IBuffContext {
 public:
  const Ref<IFishEntity> Entity;

  explicit FishBuffContext(Ref<IFishEntity> entity) : Entity(entity) {}
};

// Something that befalls a component fish for a while.
class IBuffLogic {
 public:
  virtual ~IBuffLogic() = default;

  // A fish holds only one buff of each id.
  virtual int GetTypeID() = 0;
  // Seconds left.
  virtual float GetDuration() = 0;
  virtual bool CanCreate(IBuffContext& context) = 0;
  virtual void OnBuffCreate(IBuffContext& context) = 0;
  virtual void OnBuffRefresh(IBuffContext& context) = 0;
  // Every frame.
  virtual void BuffUpdate(IBuffContext& context) = 0;
  virtual void OnBuffRemove(IBuffContext& context) = 0;
};

// A class of buff, as a value.
struct BuffKind {
  std::type_index type;
  std::shared_ptr<IBuffLogic> (*make)();

  template <class Buff>
  static BuffKind Of() {
    return {typeid(Buff), []() -> std::shared_ptr<IBuffLogic> { return std::make_shared<Buff>(); }};
  }
  bool Covers(const IBuffLogic& buff) const { return type == typeid(buff); }
};

// The flash of a hit. A frozen fish doesn't get it.
class HitBuff : public IBuffLogic {
 public:
  static constexpr int BUFF_ID = 0;
  static constexpr float BUFF_DURATION = 0.1f;

  int GetTypeID() override { return BUFF_ID; }
  float GetDuration() override { return _duration; }
  bool CanCreate(IBuffContext& context) override;
  void OnBuffCreate(IBuffContext& context) override;
  void OnBuffRefresh(IBuffContext& context) override {}
  void BuffUpdate(IBuffContext& context) override;
  void OnBuffRemove(IBuffContext& context) override;

 private:
  float _duration = BUFF_DURATION;
};

// Holds a fish still, from the moment that it swims until the buff is removed.
class FreezeBuff : public IBuffLogic {
 public:
  static constexpr int BUFF_ID = 0;
  static constexpr float BUFF_DURATION = 0.3f;  // and never runs down

  int GetTypeID() override { return BUFF_ID; }
  float GetDuration() override { return BUFF_DURATION; }
  bool CanCreate(IBuffContext& context) override;
  void OnBuffCreate(IBuffContext& context) override;
  void OnBuffRefresh(IBuffContext& context) override {}
  void BuffUpdate(IBuffContext& context) override;
  void OnBuffRemove(IBuffContext& context) override;

 private:
  static void CreatFreezeBuff(IFishEntity& fish);
  static Ref<GameObject> GetFreezeEffObj(GameObject* parent, Vec3 worldPos);
};

// The idle buffs of a room, so that a hit allocates nothing.
class BuffSystem : public Singleton<BuffSystem> {
 public:
  // One that has begun; null when it refuses the context.
  std::shared_ptr<IBuffLogic> GetBuff(BuffKind kind, IBuffContext& context);
  // Ends it first.
  void ReturnBuff(std::shared_ptr<IBuffLogic> buff, IBuffContext& context);
  // Takes back one whose work another has taken over.
  void KeepIdle(std::shared_ptr<IBuffLogic> buff);

 private:
  std::map<std::type_index, std::vector<std::shared_ptr<IBuffLogic>>> _buffs;
};
