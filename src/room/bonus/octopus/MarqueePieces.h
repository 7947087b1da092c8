#pragma once

#include <memory>

#include "engine/scene/GameObject.h"

class AlphaTween;
class PositionTween;
class UILabel;

// Counts the hits on one multiple, below the ring.
class ScoreItem : public Object {
 public:
  Ref<GameObject> scoreObj;
  Ref<GameObject> activeObj;
  Ref<GameObject> maskObj;
  Ref<GameObject> icon;
  Ref<GameObject> eff_touxiang;  // its hit effect
  Ref<UILabel> txtCountLabel;
  Ref<UILabel> txtScoreLabel;
  int txtCount = 0;
  int txtScore = 0;  // its multiple

  ScoreItem(GameObject& item, int multiple);
  void ResetState();
  void ShowSelect();
};

// One lamp of the ring. A question mark has no multiple, no score item and nothing that flies.
class MarqueeItem : public Object {
 public:
  Ref<GameObject> marqueeObj;
  Ref<GameObject> selectBorderObj;
  Ref<AlphaTween> tweenAlpha;  // fades that border out, or backward in
  Ref<GameObject> eff1;        // flashes as the light comes
  Ref<GameObject> effBKObj;    // the hit effect
  Ref<PositionTween> tween;    // flies the multiple to its score item
  int currentBets = 0;
  std::shared_ptr<ScoreItem> scoreItem;

  MarqueeItem(GameObject& item, std::shared_ptr<ScoreItem> score);
  void ResetState();
  void LightUp();
  void FadeOut();
  // Of a question mark: which of its three signs shows.
  void ShowSign(const char* sign);
};
