#pragma once

#include "engine/core/Callback.h"
#include "engine/core/Maths.h"
#include "engine/core/Object.h"

class ClipPlayer;
class GameObject;
class PositionTween;
class UISprite;

// One of the sixteen cards of the ghost king's game (`ZQ_GhostKingPanel`): it lies face down, is flipped, and flies to
// the result column as a trail of light if it has won.
class GhostCardItem : public Object {
 public:
  // Gets two numbers of its card: its place on the table, and its place among those that fly.
  using FlightCallBack = Callback<void(int, int)>;

  Ref<UISprite> sprIcon;
  Ref<GameObject> goBg;  // the back
  Ref<GameObject> goFlip;
  Ref<GameObject> goChoosed;  // the frame of a winning card, in place of the plain one
  Ref<GameObject> goCicleMask;
  Ref<ClipPlayer> animator;  // flips it whenever it is enabled
  Ref<GameObject> goEffTrail;
  Ref<PositionTween> aniTrail;   // takes the trail to its target
  Ref<PositionTween> aniTrail2;  // bends its way
  Ref<GameObject> line;
  Ref<GameObject> goEffBomb;

  void Init(GameObject& obj, GameObject& tuoWeiEffect);
  void ResetCard();
  void FlipCard(int cardID, bool choosed);
  void DrawLine();
  void PlayTrailEff(int showIndex, int numIndex, Ref<GameObject> targetTrans, float delay, float duration,
                    FlightCallBack startCallback, FlightCallBack completeCallback);

 private:
  void Fly(Vec3 target, float duration);
  void TakeOff();
  void Land();
};
