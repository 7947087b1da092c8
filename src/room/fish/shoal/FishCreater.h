#pragma once

#include <vector>

#include "engine/scene/GameObject.h"

// A tool for checking tracks, and no part of the room: it marks the points of those that "track.txt" lists, two folders
// above the data folder, and logs where a track stands still.
class FishCreater : public Component {
 public:
  // The markers to copy
  Ref<GameObject> p0Go;  // for either end
  Ref<GameObject> p1Go;  // for a point that repeats the one before
  Ref<GameObject> p2Go;  // for any other
  int ServerRoomType = 5;
  bool bShowSpe = false;
  bool bShowBig = false;  // only the special tracks are ever drawn
  bool bShowMid = false;
  bool bShowSma = false;

  // The four lines of the file
  std::vector<int> speTrackIDList;
  std::vector<int> bigTrackIDList;
  std::vector<int> middleTrackIDList;
  std::vector<int> smallTrackIDList;
  std::vector<Ref<GameObject>> goList;
  Vec4 lastV4{0};

  void OnEnable() override;

 private:
  void ReadTrackLists();
  void MarkTrack(int id);
  void Mark(GameObject* marker, Vec3 at);
};
