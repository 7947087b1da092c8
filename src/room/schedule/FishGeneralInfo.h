#pragma once

// One fish to create. The records are pooled, so a fish copies what it needs. Times are 50 ms steps.
struct FishGeneralInfo {
  int iFishType = 0;
  bool bBigFish = false;  // its track is looked for among the big fish's first
  int iMainID = 0;        // the server's, of the fish or of its group
  int iSubID = 0;
  int iTrackID = 0;  // 0: it has none
  float fXMov = 0;   // its place in a formation, added to every point of the track
  float fYMov = 0;
  float fZMov = 0;
  int iNowFrameIndex = 0;  // how long it has lived already
  bool bCycle = false;
  bool bGroupSubFish = false;    // a member within a group fish
  int iFreeFishExistFrames = 0;  // the life of one without a track

  void Rest() { *this = {}; }
};
