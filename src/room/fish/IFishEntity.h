#pragma once

#include <cstdint>
#include <vector>

#include "engine/core/Object.h"

class GameObject;
class IFishPrefabInfo;
class ZQ_GameTableItem;
struct FishGeneralInfo;
struct LogicFishExtraDropInfo;
enum class FishRendererStates : int;

// The phases of a fish's life.
enum FishStatus : int {
  NORMAL_FISH_STATUS,      // swims, and may be locked and hit
  DEAD_FISH_STATUS,        // plays its death
  FISH_OUT_BOARD_STATUS,   // fades out, or plays its leave clip
  FISH_DESTROY_STATUS,     // finished: the container takes it back after the step
  ENTER_SCREEN_STATUS,     // plays its appear clip
  HIT_FISH_STATUS,         // flashes, and swims on
  SPASTICITY_FISH_STATUS,  // killed, and waits out the delay before its death
  IDLE_STATUS,             // held still
  LOADING,                 // a component fish waits for its template
};

// Who a fish is.
struct FishEntityData {
  int MainID = 0;
  int SubID = 0;
  int FishID = 0;  // its type
  int Gold = 0;

  FishEntityData() = default;
  FishEntityData(int fishType, int gold, int mainId, int subId)
      : MainID(mainId), SubID(subId), FishID(fishType), Gold(gold) {}
};

// A live fish of any class. Those that implement it are `Object`s, so others hold a `Ref<IFishEntity>`.
class IFishEntity {
 public:
  virtual ~IFishEntity() = default;

  virtual uint32_t TotalBet() const = 0;
  virtual void TotalBet(uint32_t bet) = 0;
  virtual int ShotBet() const = 0;
  virtual void ShotBet(int bet) = 0;
  virtual bool IsLocalFish() const = 0;  // made by the client on its own
  virtual void IsLocalFish(bool local) = 0;
  virtual int64_t LastBetValue() const = 0;  // of the hit that killed it, else -1
  virtual void LastBetValue(int64_t bet) = 0;
  virtual Ref<ZQ_GameTableItem> TableItem() const = 0;
  virtual void TableItem(Ref<ZQ_GameTableItem> table) = 0;
  virtual int DeadPos() const = 0;  // the seat that killed it or its last life, else -1
  virtual void DeadPos(int seat) = 0;
  virtual FishStatus Status() const = 0;
  virtual void Status(FishStatus status) = 0;  // asks for the change, which the fish may refuse
  virtual FishRendererStates RendererState() const = 0;
  virtual void RendererState(FishRendererStates state) = 0;

  // Starts a life. On false the container destroys the fish's scene object and takes the fish back.
  virtual bool SetFishInfo(const FishGeneralInfo& info, GameObject& parent) = 0;
  virtual void BindFishGo(GameObject& body) = 0;
  virtual Ref<GameObject> GetRootNode() const = 0;    // what its track moves
  virtual Ref<GameObject> GetPrefabNode() const = 0;  // empty before `BindFishGo`
  virtual Ref<IFishPrefabInfo> GetFishPrefabInfo() = 0;
  virtual FishEntityData GetFishEntityData() const = 0;

  // The first of its components that is a `T`, or null.
  template <class T>
  T* GetFishComponent() {
    for (int i = 0; Object* component = FishComponentAt(i); ++i) {
      if (T* found = dynamic_cast<T*>(component)) return found;
    }
    return nullptr;
  }

  virtual int64_t GetExtraMoney() const = 0;
  virtual void AddExtraDrop(const LogicFishExtraDropInfo& drop) = 0;
  virtual std::vector<LogicFishExtraDropInfo>& GetExtraDropList() = 0;  // whoever makes the drops clears it
  // Only a script's replacement does anything here.
  virtual void HandleDropByLocal(int64_t iExtraMoney, int iKillerMainID) = 0;

  virtual bool CanBeLocked() = 0;
  virtual float GetSpeed() = 0;  // a factor
  virtual void LogicUpdate() = 0;
  virtual void Hit() = 0;
  virtual void Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) = 0;
  // When the room closes; the fish is never used again.
  virtual void KillEntity() = 0;

 protected:
  // Null past the last.
  virtual Object* FishComponentAt(int index) = 0;
};
