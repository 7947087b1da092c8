#pragma once

#include "cards/holdem/rules/Terms.h"
#include "net/Wire.h"

// How the table's animations tell that they have ended. Hold a listener as a `Ref`.
class DZPK_IAniEvent {
 public:
  virtual ~DZPK_IAniEvent() = default;

  virtual void CallBackChipResultAnimEnd(const dzpk::PerSeat<bool>& bHasGetChip) = 0;
  virtual void CallBackAniStartDemandEnd() = 0;
  // With the message that has waited for the banner.
  virtual void CallBackAniStopDemandEnd(const Bytes& szMsg) = 0;
  virtual void CallBackDearFlyCardEnd(int iTablePos, int iCardPos, int iCardIndex) = 0;
  // A hand's type has been shown.
  virtual void CallBackBaseCardEnd(int iTablePos) = 0;
};

// What the banker and the players do at the table, each known by an animation and one of its frames. No clip raises
// these, only scripts.
class DZPK_IHeadAnimEvent {
 public:
  virtual ~DZPK_IHeadAnimEvent() = default;

  virtual void OnYinhAnimEventFrame(int iAnimID, int iFrameIndex, int iLastLoop, int iData1, int iData2) = 0;
  virtual void OnYinhAnimEventEnd(int iAnimID) = 0;
  virtual void OnPlayerAnimEventFrame(int iPlayerID, int iTablePos, int iAnimID, int iFrameIndex, int iLastLoop) = 0;
  virtual void OnPlayerAnimEventEnd(int iPlayerID, int iTablePos, int iAnimID) = 0;
};
