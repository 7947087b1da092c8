/*
 * Lets callers name a buff by its class while the holder works with plain BuffKind values. The
 * public templates turn the class into a BuffKind and pass it to protected virtuals, as a template
 * can't be virtual itself. Listeners go into one event for added buffs and one for removed buffs.
 */
#pragma once

#include "engine/core/ListenerList.h"
#include "room/fish/IFishComponent.h"
#include "room/fish/entity/FishBuffs.h"

// `buffs.AddBuff<FreezeBuff>()`
class IBuffHandler {
 public:
  virtual ~IBuffHandler() = default;

  // Buff needs a default constructor, since BuffKind::Of makes it with make_shared.
  template <class Buff>
  void AddBuff() {
    Add(BuffKind::Of<Buff>());
  }
  template <class Buff>
  void RemoveBuff() {
    Remove(BuffKind::Of<Buff>());
  }
  // Matches the exact class by typeid, so a buff of a derived class doesn't count.
  template <class Buff>
  bool ContainsBuff() const {
    return Contains(BuffKind::Of<Buff>());
  }
  virtual void RemoveAllBuff() = 0;

 protected:
  virtual void Add(BuffKind kind) = 0;
  virtual void Remove(BuffKind kind) = 0;
  virtual bool Contains(BuffKind kind) const = 0;
};

using BuffListener = Callback<void(IBuffLogic&)>;

// The part of a component fish that holds its buffs. Its listeners don't hear of a buff that ends by its time.
class IFishBuffUpdater : public IFishComponent, public IBuffHandler {
 public:
  virtual void RegisterOnBuffAdd(BuffListener listener) = 0;
  virtual void RegisterOnBuffRemove(BuffListener listener) = 0;
  virtual void UnregisterOnBuffAdded(BuffListener listener) = 0;
  virtual void UnregisterOnBuffRemoved(BuffListener listener) = 0;
};

// Its buffs run in OnMonoUpdate alone; the logic update, the load and the death of the fish leave
// them as they are.
class DefaultFishBuffUpdater : public Object, public IFishBuffUpdater {
 public:
  void RegisterOnBuffAdd(BuffListener listener) override { _onBuffAdded.Add(std::move(listener)); }
  void RegisterOnBuffRemove(BuffListener listener) override { _onBuffRemoved.Add(std::move(listener)); }
  void UnregisterOnBuffAdded(BuffListener listener) override { _onBuffAdded.Remove(listener); }
  void UnregisterOnBuffRemoved(BuffListener listener) override { _onBuffRemoved.Remove(listener); }
  void RemoveAllBuff() override;

  void OnFishResetInfo(IFishEntity& fish, const FishGeneralInfo& generalInfo) override;
  void OnFishLoaded() override {}
  void OnLogicUpdate() override {}
  void OnMonoUpdate() override;
  void OnDestroy() override;
  void OnFishDead(bool bMan, int64_t iExtraMoney, int iDeadDelay) override {}

 protected:
  void Add(BuffKind kind) override;
  void Remove(BuffKind kind) override;
  bool Contains(BuffKind kind) const override;

 private:
  // Runs the buff's OnBuffRemove and makes it idle, but tells no listener; callers that want that
  // do it themselves.
  void End(std::shared_ptr<IBuffLogic> buff);

  std::vector<std::shared_ptr<IBuffLogic>> _buffs;  // the oldest first
  // Made at the first OnFishResetInfo and kept through later ones; null until then.
  std::unique_ptr<FishBuffContext> _buffContext;
  Event<IBuffLogic&> _onBuffAdded;
  Event<IBuffLogic&> _onBuffRemoved;
};
