#pragma once

#include "engine/core/Value.h"
#include "engine/motion/BezierMover.h"

// Something that an `ActManager` does with its object over time.
class ActBase {
 public:
  enum STATE { ST_NO, ST_RUN, ST_END };

  uint32_t m_iKey = 0;
  Ref<GameObject> m_gameObject;
  STATE m_iState = ST_NO;
  float m_duration = 0;
  float m_fTime = 0;

  virtual ~ActBase() = default;
  virtual void StartAction();
  virtual void OnUpdate(float dt) {}

 protected:
  explicit ActBase(float duration = 0) : m_duration(duration) {}

  // Moves the clock on, and ends the action when its time is up. False when it wasn't running.
  bool Advance(float dt);
  // From 0 to 1.
  float Rate() const { return m_iState == ST_END ? 1 : m_fTime / m_duration; }
  Vec3 Position(bool isLocal) const;
  void Place(Vec3 position, bool isLocal) const;
};

class ActDelayTime : public ActBase {
 public:
  explicit ActDelayTime(float fduration) : ActBase(fduration) {}
  void OnUpdate(float dt) override { Advance(dt); }
};

// Calls back as soon as it starts.
class ActCallBack : public ActBase {
 public:
  using ActCallBackFunc = Callback<void(GameObject&, const Value& objData)>;

  ActCallBackFunc m_actCallBackFunc;
  Value m_objData;

  ActCallBack(Value objData, ActCallBackFunc callBackFunc)
      : m_actCallBackFunc(std::move(callBackFunc)), m_objData(std::move(objData)) {}
  explicit ActCallBack(Action call);
  void StartAction() override;
};

// Goes evenly from the object's value at the start to another, and ends exactly there.
class ActInterval : public ActBase {
 public:
  void OnUpdate(float dt) override;
  virtual void OnUpdateRate(float fRate) = 0;

 protected:
  using ActBase::ActBase;
};

class ActMoveTo : public ActInterval {
 public:
  Vec3 m_ptInitPos{0};
  Vec3 m_ptEndPos;
  bool m_isLocal;

  ActMoveTo(float duration, Vec3 ptEndPos, bool isLocal)
      : ActInterval(duration), m_ptEndPos(ptEndPos), m_isLocal(isLocal) {}
  void StartAction() override;
  void OnUpdateRate(float fRate) override;
};

// Each angle turns on its own and doesn't wrap, so that 0 to 360 is a full turn.
class ActRotateTo : public ActInterval {
 public:
  Vec3 m_rotInit{0};
  Vec3 m_rotEnd;
  bool m_isLocal;

  ActRotateTo(float duration, Vec3 rotEnd, bool isLocal)
      : ActInterval(duration), m_rotEnd(rotEnd), m_isLocal(isLocal) {}
  void StartAction() override;
  void OnUpdateRate(float fRate) override;
};

class ActScaleTo : public ActInterval {
 public:
  Vec3 m_scaleInit{1};
  Vec3 m_scaleEnd;

  ActScaleTo(float duration, Vec3 scaleEnd) : ActInterval(duration), m_scaleEnd(scaleEnd) {}
  void StartAction() override;
  void OnUpdateRate(float fRate) override;
};

// The two curves count the frame's own time, whatever they are given, and stop a frame short of their end.

// Its place is start + speed × t + ptA × t².
class ActParabolaMove : public ActBase {
 public:
  Vec3 m_ptA;
  Vec3 m_speed;
  Vec3 m_ptInitPos{0};
  bool m_isLocal;

  ActParabolaMove(float duration, Vec3 ptA, Vec3 speed, bool isLocal)
      : ActBase(duration), m_ptA(ptA), m_speed(speed), m_isLocal(isLocal) {}
  void StartAction() override;
  void OnUpdate(float dt) override;
  void OnUpdate(float fTime, bool isLocal);
};

class ActBezierMove : public ActBase, public Easing {
 public:
  using Ease = BezierMover::Ease;
  using EasingFunction = BezierMover::EasingFunction;

  Bezier2Order m_myBezier;
  bool m_isLocal;
  EasingFunction easeFunc;

  ActBezierMove(Vec3 startPoint, Vec3 controlPoint, Vec3 endPoint, bool isLocal, float duration, Ease ease);
  void GetEasingFunction(Ease ease) { easeFunc = BezierMover::EasingOf(ease); }
  void OnUpdate(float dt) override;
  void OnUpdateRate(float rate);
};
