#pragma once

#include <cstdint>
#include <memory>
#include <vector>

#include "engine/core/Maths.h"
#include "engine/lua/LuaTable.h"
#include "engine/scene/Component.h"

class Curve;
class Material;
class ParticleSystem;
class Renderer;
class UIPanel;
struct Particle;

// A number over a particle's life: a constant, or that times a curve from 0 to 1.
struct MinMaxCurve {
  float constant = 1;
  std::shared_ptr<Curve> curve;

  float Evaluate(float shareOfLife) const;
};

// Steers the particles of an effect so that each reaches a point when its life ends, such as coins into a counter.
class ParticleSystemFlyToTarget : public Component {
 public:
  Ref<ParticleSystem> m_particleSystem;  // else that of its object
  Vec3 m_target{0};                      // in the world
  int m_maxParticleCount = 50;           // any further ones fly on unsteered
  MinMaxCurve m_curveFinalVelocityIntensity;
  // How hard a particle that drifts sideways is pushed back, and the most that this push may be.
  float m_normalVelocityIntensity = 1;
  float m_normalVelocityThreshold = 1;
  LuaTable m_luaTarget;
  LuaFunction m_moveEndCallBack;

  // The function is called with the table for each particle that is about to arrive, in every frame until it has.
  void SetMoveEndCallBack(LuaTable luaTarget, LuaFunction moveEndCallBack);

  void Start() override;

 private:
  void Update() override;
  Vec3 VelocityOf(const Particle& particle, Vec3 target, Vec3 drift) const;
};

enum class ParticlePlayerStates { Stop, Playing, Pause, Restart };

class IParticleSystemPlayer {
 public:
  virtual ~IParticleSystemPlayer() = default;
  virtual void OnPlayerStateChanged(ParticlePlayerStates state) = 0;
  virtual float GetPlaybackTime() const = 0;
  virtual void SetPlaybackTime(float time) = 0;
  virtual void SetRandomSeed(uint32_t seed) = 0;
};

// Stops, holds and restarts all particle systems on and below its object.
class Z1_ParticleSystemTool : public Component, public IParticleSystemPlayer {
 public:
  ParticlePlayerStates ParticlePlayerState = ParticlePlayerStates::Stop;
  float _playbackTime = 0;  // the moment that `Pause` shows
  std::vector<Ref<ParticleSystem>> ParticleSystems;
  uint32_t _randomSeed = 1;  // only kept

  void OnPlayerStateChanged(ParticlePlayerStates state) override;
  float GetPlaybackTime() const override { return _playbackTime; }
  void SetPlaybackTime(float time) override;  // ignores one that isn't positive
  void SetRandomSeed(uint32_t seed) override { _randomSeed = seed; }

  void OnEnable() override;

 private:
  void HoldAtPlaybackTime();
};

// Keeps the renderers on and below its object in front of all widgets of the panel that holds them.
class ParticleChange : public Component {
 public:
  static constexpr int kFirstRenderQueue = 3000;  // a widget's is this plus its depth

  bool changeRenderQ = true;
  std::vector<std::shared_ptr<Material>> _listMaterials;
  Ref<UIPanel> _mainPanel;
  bool _registCallBack = false;
  int _currentRenderQ = 0;

  // `drawCalls` are the render queues of the panel's widgets, in the order of drawing.
  void DrawCallChange(int startRenderQ, const std::vector<int>& drawCalls);
  void OnDestory() { _registCallBack = false; }

  void Start() override;

 private:
  void LateUpdate() override;

  std::vector<Ref<Renderer>> renderers_;
};
