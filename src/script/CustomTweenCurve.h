#pragma once

#include <memory>
#include <string>

#include "engine/core/Maths.h"
#include "engine/lua/LuaTable.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Component.h"

// Carries its object along a line, a Bezier curve or a parabola in scaled time, and may scale it on the way.
class CustomTweenCurve : public Component {
 public:
  static constexpr int kLine = 1, kQuadratic = 2, kCubic = 3, kParabola = 4;
  static constexpr int kWorldSpace = 1;

  std::string TAG = "CustomTweenCurve ";
  bool bKillComplete = false;
  int iType = kLine;
  int iPosType = kWorldSpace;  // any other is local
  Vec3 pBegin{0};
  Vec3 pC1{0};
  Vec3 pC2{0};
  Vec3 pEnd{0};
  float fDuration = 0;
  float m_fDelay = 0;
  Ease pEase = Ease::Linear;
  // 0 stands for the object's own. Both are read at the first play only.
  float fBeginScale = 0;
  float fEndScale = 0;
  LuaFunction onUpdate;                // (object, progress, and the parameter if there is one)
  LuaFunction onComplete;              // (object, and the parameter if there is one)
  std::shared_ptr<Curve> customCurve;  // in place of `pEase`

  static Vec3 calcBezierPoint1(float t, Vec3 p0, Vec3 p1);
  static Vec3 calcBezierPoint2(float t, Vec3 p0, Vec3 p1, Vec3 p2);
  static Vec3 calcBezierPoint3(float t, Vec3 p0, Vec3 p1, Vec3 p2, Vec3 p3);
  // `p1` is the acceleration's term and `p2` the speed's; z is always 0.
  static Vec3 calcParabolaPoint(float t, Vec3 p0, Vec3 p1, Vec3 p2);

  void init();
  // A run that is under way is completed first.
  void play();
  void reset(bool bShow);
  void togglePause();
  void stop(bool bComplete);
  float getTime() const { return m_fTime; }
  bool getPause() const { return m_bPause; }
  void SetUpdateCallback(LuaFunction func, Value param);
  void SetComplateCallBack(LuaFunction func, Value param);

 private:
  friend class ValueTweenTools;

  void FinishRun();
  Vec3 PathPoint() const;
  void Place(Vec3 point);
  void OnProgress(float progress);
  void OnArrival();

  Tween m_pTweener;
  float m_fTime = 0;
  bool m_bInit = false;
  Vec3 m_pBeginScale{1};
  Vec3 m_pEndScale{1};
  bool m_bPause = false;
  Value m_oUpdateParam;
  Value m_oComplateParam;
};
