#pragma once

#include "room/bosses/standby/ZQ_StandbyEffFish.h"

// The boss of a room with depth. It stands in one place, and tells its room when to move the cameras and to send the
// other fish away (docs/depth.md).
class RoomBoss : public ZQ_StandbyEffFish {
 public:
  float m_deltaTime = 0;  // the time of nine frames, by which its death is slowed

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void HandleOutBoard() override;
  // Its bonus game pays the prize.
  void HandleDrop(int64_t iExtraMoney) override;
  bool GetIfNeedDeadScaleEff() override;
  // For the next of its kind, unless this one is dying.
  void DestoryObj();

 protected:
  virtual void StartToLeave() = 0;
  // Once a life. A tide sets only the status, so the first step of leaving must call it too.
  void StartToLeaveOnce();

  // `m_iSpecialBossStatus` is 1 until its end, and no other fish comes.
  void OccupyRoom();
  void Tell(const std::string& message, const Value& content) const;
  std::vector<Ref<RoomBoss>> OthersOfItsKind() const;
  void ReplaceOthers() const;

  void Stand(Vec3 place, Vec3 angles) const;
  void PlayAfresh(const std::string& clip);
  Ref<GameObject> Part(const std::string& path) const { return m_pFishBodyInfo->Find(path); }
  void AimAt(std::initializer_list<int> points) const;
  // Slow motion from the 10th step of a death to `lastStep`: the stronger, the more frames the game draws.
  void SlowDeath(int step, int lastStep);

 private:
  bool leaves_ = false;
};
