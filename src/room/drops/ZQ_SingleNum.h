#pragma once

#include <memory>
#include <string>

#include "engine/core/ListenerList.h"
#include "engine/scene/GameObject.h"

class AlphaTween;
class AssetHandle;
class PositionTween;
class ScaleTween;
class UILabel;

enum class SingleNumType { NUM_GOLD, NUM_SILVER, NUM_ENERGY };

// The amount that rises over a killed fish.
class ZQ_SingleNum : public Object {
 public:
  static inline Vec3 vY53{0, 53, 0};       // its rise
  static inline Vec3 vP00{0.4f, 0.4f, 1};  // its first scale
  static inline Vec3 vP06{0.2f, 0.2f, 1};  // the same for a special kill
  // Its last scale, by the amount
  static inline Vec3 vP01{0.8f, 0.8f, 1};
  static inline Vec3 vP02{0.85f, 0.85f, 1};
  static inline Vec3 vP03{0.9f, 0.9f, 1};
  static inline Vec3 vP04{0.95f, 0.95f, 1};
  static inline Vec3 vP05{1};
  // The same by `SetScale`
  static inline Vec3 vP07{1};
  static inline Vec3 vP08{1.5f};
  static inline Vec3 vP09{2};

  Event<ZQ_SingleNum&> OnPlayOver;
  SingleNumType m_eNumType;
  std::string resKey;
  Ref<GameObject> _numGo;
  Ref<UILabel> m_lab;
  Ref<PositionTween> m_tweenPos;
  Ref<AlphaTween> m_tweenAlpha;
  Ref<ScaleTween> m_tweenScale;
  Vec3 m_vOriginSize{1};

  explicit ZQ_SingleNum(SingleNumType eNumType);
  void Preload();
  void InitRes();
  // `iGoldVal` only chooses its size.
  void Show(GameObject& parent, int64_t iGoldVal, const std::string& sb, Vec3 showPos, bool bSpeKill);
  void SetScale(int scaleLevel);
  void DoneCallback();

 private:
  std::shared_ptr<AssetHandle> _preloadHandle;
};

// The small gain that rises beside a seat's counter.
class SingleRiseNum {
 public:
  // Where it ends, the fastest first
  static inline Vec3 s_vecV1{0, 200, 0};
  static inline Vec3 s_vecV2{0, 80, 0};
  static inline Vec3 s_vecV3{0, 60, 0};

  Ref<GameObject> m_go;
  Ref<UILabel> m_lab;
  Ref<AlphaTween> m_tweenAlpha;
  Ref<PositionTween> m_tweenPosition;
  Ref<ScaleTween> m_tweenScale;

  // The label and its three tweens are on the first child.
  explicit SingleRiseNum(GameObject& go);
  void Show(const std::string& strNumber, int iSpeedUpBet);
  bool IfShowOver() const;
};
