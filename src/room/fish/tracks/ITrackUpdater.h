#pragma once

#include "engine/core/Maths.h"
#include "room/fish/IFishComponent.h"

// The part of a component fish that counts its frames and places it on its track.
class ITrackUpdater : public IFishComponent {
 public:
  virtual bool IsCycleTrack() const = 0;
  virtual void SetPause(bool pause) = 0;
  // Pauses the placing alone, where the updater tells the two apart.
  virtual void SetMonoUpdatePause(bool pause) = 0;
  virtual bool IsMonoPause() const = 0;
  virtual bool IsPause() const = 0;
  virtual int GetTotalFrames() const = 0;
  virtual int GetCurrentFrame() const = 0;
  // As the track stores it: not mirrored, and without the fish's offset. Zero beyond the track.
  virtual Vec3 GetPosByFrameIndex(int frameIndex) const = 0;
  // Its rank among the fish of a flat room, from 1 for the nearest.
  virtual void SetDepth(int depth) = 0;
};
