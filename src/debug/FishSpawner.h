#pragma once

#include <vector>

#include "app/MonoSingleton.h"

// Lets a fish that the server doesn't know swim through the room, and plays its death as a special kill. Outside a room
// it does nothing.
class FishSpawner : public MonoSingleton<FishSpawner> {
 public:
  bool isTest = true;  // X spawns, and Y kills
  int FishType = 176;
  int Score = 3000;
  int FishKind = 0;  // of the notice; 0 takes the one that suits the type
  // The first eight of each go into the notice.
  std::vector<int> FishValues1;
  std::vector<int> FishValues2;
  std::vector<int> FishValues3;
  int FishMainID = 0;  // of the last one
  int TrackId = 23;
  bool isPerformFish = false;  // has no effect

  void GenerateFish();
  void KillFish();

 private:
  void Update() override;
  int NoticeKind() const;
};
