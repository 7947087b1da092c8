/*
 * Runs a particle effect in small time steps and turns its particles into quads. Begin starts an
 * emission and resets its clock and chance; AnimationUpdate then passes scaled time to Simulate,
 * which alternates MoveParticles and EmitDue. EmitDue turns bursts and the rate into calls of
 * Emit, which fills particles_ through NewParticle. Emission and life are separate: emitting_ may
 * end while particles_ still holds some, and the system counts as alive until both are over.
 */
#include "engine/draw/ParticleSystem.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Clock.h"
#include "engine/scene/GameObject.h"

namespace {

constexpr float kLongestStep = 0.05f;
constexpr float kLongestSimulation = 60;
constexpr float kShortestRound = 0.01f;

// The keys divide a life into equal parts: with 3 keys, progress 0.75 gives 1.5, halfway from the
// second to the third. At progress 1 the min keeps the upper index inside the list.
template <class T>
T OverLife(const std::vector<T>& keys, float progress, T unchanged) {
  if (keys.empty()) return unchanged;
  const float at = Clamp01(progress) * (keys.size() - 1);
  const size_t before = at;
  return Lerp(keys[before], keys[std::min(before + 1, keys.size() - 1)], at - before);
}

Vec2 Heading(float degrees) { return {std::cos(glm::radians(degrees)), std::sin(glm::radians(degrees))}; }

}  // namespace

template <class Act>
void ParticleSystem::ForEachSystem(bool withChildren, Act act) {
  if (!withChildren) return act(*this);
  for (ParticleSystem* system : gameObject->GetAllBelow<ParticleSystem>()) act(*system);
}

void ParticleSystem::Play(bool withChildren) {
  ForEachSystem(withChildren, [](ParticleSystem& system) {
    // A paused system that is still alive just goes on. One that has stopped emitting but still
    // shows old particles starts a new round beside them.
    const bool resumes = std::exchange(system.paused_, false) && system.IsAlive();
    if (!resumes && !system.emitting_) system.Begin();
  });
}

void ParticleSystem::Pause(bool withChildren) {
  ForEachSystem(withChildren, [](ParticleSystem& system) { system.paused_ = true; });
}

void ParticleSystem::Stop(bool withChildren) {
  // Lifting the pause as well lets the remaining particles age and die.
  ForEachSystem(withChildren, [](ParticleSystem& system) { system.emitting_ = system.paused_ = false; });
}

void ParticleSystem::Clear(bool withChildren) {
  ForEachSystem(withChildren, [](ParticleSystem& system) { system.particles_.clear(); });
}

void ParticleSystem::Emit(int count) {
  // What exceeds maxParticles is dropped, not kept for later.
  for (; count > 0 && ParticleCount() < maxParticles; --count) particles_.push_back(NewParticle());
}

void ParticleSystem::Simulate(float seconds) {
  // Long times are cut up so that motion and emission stay even: 0.12 s runs as 0.05, 0.05 and
  // 0.02. Moving comes before emitting, so newborns stay at their birthplace until the next step.
  for (float left = std::min(seconds, kLongestSimulation); left > 0 && IsAlive(); left -= kLongestStep) {
    const float step = std::min(left, kLongestStep);
    MoveParticles(step);
    EmitDue(step);
  }
}

void ParticleSystem::OnEnable() {
  Renderer::OnEnable();
  Stop(false);
  Clear(false);
  if (playOnAwake) Begin();
}

void ParticleSystem::OnDisable() {
  Renderer::OnDisable();
  Stop(false);
  Clear(false);
}

void ParticleSystem::AddQuads(QuadBatch& batch, Color tint) {
  const Mat4 axes = PlaneToWorld(plane, batch.GetCamera());
  const Vec3 right(axes[0]);
  const Vec3 up(axes[1]);
  const Mat4 toWorld = worldSpace ? Mat4(1) : gameObject->LocalToWorld();
  const Vec2 pictureSize = Picture().Size();
  // The corners below are already in world space.
  batch.SetTransform(Mat4(1));

  for (const Particle& particle : particles_) {
    const float progress = particle.age / particle.life;
    const Rect uv = FrameUv(FrameOf(particle));
    const float half = particle.size * OverLife(sizeOverLife, progress, 1.f) / 2;
    // The 0 as fourth component keeps the object's position out of a direction.
    const Vec3 motion(toWorld * Vec4(particle.velocity, 0));
    const float flight = alignToMotion ? glm::degrees(std::atan2(glm::dot(motion, up), glm::dot(motion, right))) : 0;
    const Vec2 heading = Heading(particle.rotation + flight);
    const Vec3 along = (right * heading.x + up * heading.y) * (half * stretch);
    // The height follows the frame's proportions in pixels: a quarter of a 256 by 64 strip is 64
    // by 64, so it stays square. Stretch lengthens only the other side.
    const Vec3 across =
        (up * heading.x - right * heading.y) * (half * uv.height * pictureSize.y / (uv.width * pictureSize.x));

    Color shade = tint * particle.color * OverLife(colorOverLife, progress, Color{});
    shade.a *= OverLife(alphaOverLife, progress, 1.f);
    const Vec3 middle(toWorld * Vec4(particle.position, 1));
    batch.Add({{{middle - along - across, {uv.x, uv.y + uv.height}, shade},
                {middle - along + across, {uv.x, uv.y}, shade},
                {middle + along + across, {uv.x + uv.width, uv.y}, shade},
                {middle + along - across, {uv.x + uv.width, uv.y + uv.height}, shade}}});
  }
}

void ParticleSystem::AnimationUpdate() {
  if (IsPlaying()) Simulate((ignoreTimeScale ? Clock::UnscaledDelta() : Clock::Delta()) * simulationSpeed);
}

void ParticleSystem::Begin() {
  static uint32_t plays = 0;
  // The final bit keeps the state from being 0, from which Chance would never get away.
  chance_ = (randomSeed != 0 ? randomSeed : ++plays) * 2654435761u | 1;
  emitting_ = true;
  time_ = -startDelay;
  owed_ = 0;
  // A delay of 1 and a life of 2 to 4 run 5 seconds ahead, within the limit of Simulate.
  if (prewarm && loop) Simulate(startDelay + life.y);
}

void ParticleSystem::MoveParticles(float seconds) {
  if (particles_.empty()) return;
  const Vec3 pull = FromPlane(gravity) * seconds;
  const Vec3 current = DriftVelocity();
  // The exponential makes drag independent of the step: two half steps keep as much speed as one
  // whole. The current is added to the position only, so drag never slows it.
  const float kept = std::exp(-drag * seconds);
  for (Particle& particle : particles_) {
    particle.velocity = particle.velocity * kept + pull;
    particle.position += (particle.velocity + current) * seconds;
    particle.rotation += particle.spin * seconds;
    particle.age += seconds;
  }
  // Negated, the test also removes a particle whose age or life isn't a number.
  std::erase_if(particles_, [](const Particle& particle) { return !(particle.age < particle.life); });
}

void ParticleSystem::EmitDue(float seconds) {
  // A round of no length would use up no time, and the loop below would never end.
  const float round = duration > kShortestRound ? duration : kShortestRound;
  while (emitting_ && seconds > 0) {
    const float from = time_;
    const bool roundEnds = from + seconds >= round;
    time_ = roundEnds ? round : from + seconds;
    // The rest goes to the next round: with a duration of 1, a step of 0.05 from 0.98 leaves 0.03.
    // The max keeps time from growing if the duration was shortened below the clock.
    seconds = roundEnds ? seconds - std::max(round - from, 0.f) : 0;

    for (const ParticleBurst& burst : bursts) {
      // Including the start but not the end fires a burst once where two steps meet. One set
      // exactly at the round's end doesn't fire.
      if (from <= burst.time && burst.time < time_) Emit(burst.count);
    }
    // Only time after the delay earns particles. At a rate of 30, a step of 0.05 earns 1.5: one is
    // born and 0.5 is carried over.
    owed_ = std::min<float>(maxParticles, owed_ + rate * std::max(time_ - std::max(from, 0.f), 0.f));
    if (owed_ >= 1) Emit(std::exchange(owed_, std::fmod(owed_, 1.f)));

    if (roundEnds) {
      time_ = 0;
      emitting_ = loop;
    }
  }
}

Particle ParticleSystem::NewParticle() {
  const Vec2 heading = Heading(direction + (Chance() - 0.5f) * spread);
  const Vec2 inArea = (Vec2{Chance(), Chance()} - 0.5f) * area;
  const Vec3 origin = worldSpace ? gameObject->Position() : Vec3(0);
  // Braced lists are evaluated from left to right, so a fixed seed gives the same sequence of
  // values. Adding or moving a draw of chance changes every later one.
  return {.position = origin + FromPlane(inArea + heading * Between(radius)),
          .velocity = FromPlane(heading * Between(speed)),
          .life = Between(life),
          .size = Between(size),
          .rotation = Between(rotation),
          .spin = Between(spin),
          .firstFrame = randomFrame ? Chance() * FrameCount() : 0,
          .color = palette.empty() ? startColor : startColor * palette[static_cast<size_t>(Chance() * palette.size())]};
}

Vec3 ParticleSystem::FromPlane(Vec2 vector) const {
  const Vec3 local = plane == Plane::XZ ? Vec3(vector.x, 0, vector.y) : Vec3(vector, 0);
  return worldSpace ? Vec3(gameObject->LocalToWorld() * Vec4(local, 0)) : local;
}

int ParticleSystem::FrameOf(const Particle& particle) const {
  const int count = FrameCount();
  if (count == 1) return 0;
  if (framesPerSecond == 0 && !randomFrame) return Clamp01(particle.age / particle.life) * count;
  // The frames wrap around: with 4 of them, a start at 2.5 and 10 a second, age 0.3 gives 5.5,
  // which becomes 1.5. At a rate of 0 the first frame stays.
  return ToInt(std::fmod(particle.firstFrame + particle.age * framesPerSecond, count));
}

// From 0 up to, but never, 1.
float ParticleSystem::Chance() {
  chance_ ^= chance_ << 13;
  chance_ ^= chance_ >> 17;
  chance_ ^= chance_ << 5;
  // Sixteen bits fit a float exactly, so the division can't round up to 1, and an index made from
  // it stays inside the palette.
  return (chance_ >> 16) / 65536.f;
}
