/*
 * Controls particle systems from outside in three independent ways. One rewrites particle
 * velocities every frame so that they meet a target at the end of their life, and reports arrivals
 * to a script. One rebuilds systems at a chosen moment and holds them there. One looks up the
 * highest widget of a panel in every late update and moves its renderers just in front of it.
 */
#include "app/effects/ParticleControls.h"

#include "engine/core/Log.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/motion/Curve.h"
#include "engine/scene/GameObject.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/UIWidget.h"

namespace {

// A particle counts as arriving while less than this is left of its life, so at 60 frames a second
// it is reported in about six frames.
constexpr float kArrivingSeconds = 0.1f;

// The widgets below `object` that are drawn by the same panel.
void CollectRenderQueues(const GameObject& object, std::vector<int>& queues) {
  if (const auto widget = object.Get<UIWidget>()) queues.push_back(ParticleChange::kFirstRenderQueue + widget->Depth());
  for (int i = 0; i < object.ChildCount(); ++i) {
    const GameObject& child = *object.Child(i);
    // Skipping a child drops its whole subtree. The object that the walk starts from isn't tested,
    // as it holds the panel itself.
    if (child.ActiveSelf() && !child.Get<UIPanel>()) CollectRenderQueues(child, queues);
  }
}

}  // namespace

float MinMaxCurve::Evaluate(float shareOfLife) const { return constant * (curve ? curve->Evaluate(shareOfLife) : 1); }

void ParticleSystemFlyToTarget::SetMoveEndCallBack(LuaTable luaTarget, LuaFunction moveEndCallBack) {
  m_luaTarget = std::move(luaTarget);
  m_moveEndCallBack = std::move(moveEndCallBack);
}

void ParticleSystemFlyToTarget::Start() {
  if (!m_particleSystem) m_particleSystem = gameObject->Get<ParticleSystem>();
}

void ParticleSystemFlyToTarget::Update() {
  if (!m_particleSystem) return;
  ParticleSystem& system = *m_particleSystem;
  // The target must be in the same space as the particles' positions: the world's, or else the
  // system's own.
  const Vec3 target = system.worldSpace ? m_target : system.gameObject->PointToLocal(m_target);
  const Vec3 drift = system.DriftVelocity();
  int arriving = 0;
  for (int i = 0; i < std::min(system.ParticleCount(), m_maxParticleCount); ++i) {
    Particle& particle = system.Particles()[i];
    particle.velocity = VelocityOf(particle, target, drift);
    // Adds 1 or 0. A particle whose life has run out counts too, as its remainder is below the
    // limit.
    arriving += particle.life - particle.age < kArrivingSeconds;
  }
  // The script is called last, since it may stop the system or destroy this object.
  const LuaTable table = m_luaTarget;
  // Local copies keep the loop independent of the members, which a call may replace or destroy
  // along with this object.
  const LuaFunction arrive = m_moveEndCallBack;
  for (; table && arriving > 0; --arriving) arrive(table);
}

Vec3 ParticleSystemFlyToTarget::VelocityOf(const Particle& particle, Vec3 target, Vec3 drift) const {
  const float remainingLife = particle.life - particle.age;
  // Without this, a particle at the end of its life would divide by zero.
  if (remainingLife <= 0) return Vec3(0);
  const Vec3 way = target - particle.position;
  // The speed that covers the rest of the way in the rest of the life: 6 units in 2 seconds give
  // 3. It is worked out anew each frame, so earlier deviations are made up for.
  const Vec3 straight = way / remainingLife;
  // The same vector turned by a quarter in the XY plane, at the same length while z is 0: (3, 0,
  // 0) gives (0, -3, 0).
  const Vec3 sideways(straight.y, -straight.x, 0);
  // Points against the sideways part of the drift. With a way of (6, 0, 0), 2 seconds left, a
  // drift of (0, -1, 0) and intensity 1, the dot product is 3 and the push is (0, 54, 0). A
  // threshold of 1 cuts it to (0, 1, 0), and the sum below is (3, 2, 0) before the curve.
  Vec3 push = -(m_normalVelocityIntensity * glm::length(way) * glm::dot(drift, sideways)) * sideways;
  const float strength = glm::length(push);
  if (strength > m_normalVelocityThreshold && strength > 0) push *= m_normalVelocityThreshold / strength;
  return (push + straight - drift) * m_curveFinalVelocityIntensity.Evaluate(particle.age / particle.life);
}

void Z1_ParticleSystemTool::OnEnable() {
  _playbackTime = 0;
  // Taken anew at each enabling, so a system added later is missed until the next one.
  ParticleSystems = gameObject->GetAllBelow<ParticleSystem>();
}

void Z1_ParticleSystemTool::SetPlaybackTime(float time) {
  // Only stores the moment; the systems move there at the next `Pause`.
  if (time > 0) _playbackTime = time;
}

void Z1_ParticleSystemTool::OnPlayerStateChanged(ParticlePlayerStates state) {
  ParticlePlayerState = state;
  // Empty references go first, since the loops call through every entry.
  std::erase_if(ParticleSystems, [](const Ref<ParticleSystem>& system) { return !system; });
  switch (state) {
    case ParticlePlayerStates::Stop:
      for (ParticleSystem* system : ParticleSystems) {
        system->Stop();
        system->Clear();
      }
      return;
    case ParticlePlayerStates::Playing:
      return;
    case ParticlePlayerStates::Pause:
      return HoldAtPlaybackTime();
    case ParticlePlayerStates::Restart:
      _playbackTime = 0;
      HoldAtPlaybackTime();
      ParticlePlayerState = ParticlePlayerStates::Playing;
      return;
  }
  // Reached only with a value outside the enum, as each case returns.
  throw std::out_of_range("state");
}

void Z1_ParticleSystemTool::HoldAtPlaybackTime() {
  // The list already holds the nested systems, so each call is kept to one system instead of
  // reaching its children repeatedly.
  constexpr bool kWithChildren = false;
  for (ParticleSystem* system : ParticleSystems) {
    system->Stop(kWithChildren);
    system->Clear(kWithChildren);
    system->Play(kWithChildren);
    system->Simulate(_playbackTime);
    system->Pause(kWithChildren);
  }
}

void ParticleChange::Start() {
  if (!changeRenderQ) return;
  _mainPanel = gameObject->GetAbove<UIPanel>();
  if (!_mainPanel) return Log::Error("there is no UIPanel component in parent!");
  // Set only once a panel is found; until then `LateUpdate` does nothing.
  _registCallBack = true;
  renderers_ = gameObject->GetAllBelow<Renderer>(Search::All);
  _listMaterials.clear();
  for (Renderer* renderer : renderers_) _listMaterials.push_back(renderer->OwnMaterial());
}

// Drawing goes by the widgets' depths, which may change in any frame.
void ParticleChange::LateUpdate() {
  if (!_registCallBack || !_mainPanel) return;
  std::vector<int> queues;
  CollectRenderQueues(*_mainPanel->gameObject, queues);
  // Ascending, because `DrawCallChange` takes the last entry as the highest.
  std::ranges::sort(queues);
  DrawCallChange(kFirstRenderQueue, queues);
}

void ParticleChange::DrawCallChange(int startRenderQ, const std::vector<int>& drawCalls) {
  if (!drawCalls.empty()) startRenderQ = drawCalls.back();
  // Nothing is written unless the highest queue changes. Depths 2 and 7 give 3007, so the
  // materials get 3008 and the renderers order 8; without widgets it is 3001 and 1.
  if (std::exchange(_currentRenderQ, startRenderQ) == startRenderQ) return;
  for (const auto& material : _listMaterials) material->renderQueue = startRenderQ + 1;
  // What is drawn goes by a renderer's host and order, not by its material.
  for (Renderer* renderer : renderers_) {
    if (!renderer) continue;
    renderer->host = _mainPanel.Get();
    renderer->sortingOrder = startRenderQ + 1 - kFirstRenderQueue;
  }
}
