#pragma once

#include <cstdint>
#include <vector>

#include "engine/draw/Renderer.h"

struct Particle {
  Vec3 position{0};  // in the object's space, or in the world's where the system says so
  Vec3 velocity{0};
  float age = 0;
  float life = 1;
  float size = 1;
  float rotation = 0;
  float spin = 0;
  float firstFrame = 0;
  Color color;
};

struct ParticleBurst {
  float time = 0;
  int count = 0;
};

// Sparks, bubbles, coins: small pictures that fly within a plane of the object; soft dots unless it is given a picture.
// Each particle takes its own value from a pair {least, most}. A list "over life" is spread evenly from birth to death.
// It has its own source of chance, so an effect never changes what the game draws from `Random`.
class ParticleSystem : public Renderer {
 public:
  float duration = 1;  // of the emission
  bool loop = false;
  bool playOnAwake = true;  // and at every activation
  bool prewarm = false;     // starts as if it had looped for a while
  float startDelay = 0;
  float simulationSpeed = 1;
  bool ignoreTimeScale = false;
  uint32_t randomSeed = 0;  // 0: different at every play

  float rate = 0;  // a second
  std::vector<ParticleBurst> bursts;
  int maxParticles = 500;

  Plane plane = Plane::XY;
  bool worldSpace = false;  // particles stay behind when the object moves
  Vec2 area{0};             // they are born anywhere in this rectangle,
  Vec2 radius{0};           // and this far along their direction
  float direction = 90;     // degrees from the plane's right toward its top
  float spread = 360;
  Vec2 speed{1};
  Vec2 gravity{0};
  Vec2 drift{0};   // a current: it carries every particle along, on top of its own velocity
  float drag = 0;  // the share of their speed that they lose in a second, continuously

  Vec2 life{1};
  Vec2 size{1};  // the width; the height follows the picture
  Vec2 rotation{0};
  Vec2 spin{0};
  bool alignToMotion = false;  // the picture's right points where it flies
  float stretch = 1;           // of the width
  Color startColor;
  std::vector<Color> palette;  // each takes one
  std::vector<float> sizeOverLife;
  std::vector<float> alphaOverLife;
  std::vector<Color> colorOverLife;
  float framesPerSecond = 0;  // 0: the frames pass once in a life
  bool randomFrame = false;   // starts on any frame, and with no frame rate keeps it

  // Each of these acts on the systems below the object too, unless told not to. `Play` goes on after `Pause`, and does
  // nothing to one that is emitting. After `Stop`, the particles live to their end.
  void Play(bool withChildren = true);
  void Pause(bool withChildren = true);
  void Stop(bool withChildren = true);
  void Clear(bool withChildren = true);

  void Emit(int count);
  // Moves it on by hand, also while it is paused.
  void Simulate(float seconds);

  bool IsPlaying() const { return IsAlive() && !paused_; }
  bool IsAlive() const { return emitting_ || !particles_.empty(); }
  int ParticleCount() const { return particles_.size(); }
  // Code may steer them, and end one by its age.
  std::vector<Particle>& Particles() { return particles_; }
  // `drift` in the space of the particles.
  Vec3 DriftVelocity() const { return FromPlane(drift); }
  // Of one play, until the last particle can have died.
  float Length() const { return startDelay + duration + life.y; }

  void OnEnable() override;
  void OnDisable() override;

 protected:
  const Texture* DefaultPicture() const override { return Texture::Glow().get(); }
  void AddQuads(QuadBatch& batch, Color tint) override;

 private:
  void AnimationUpdate() override;
  template <class Act>
  void ForEachSystem(bool withChildren, Act act);
  void Begin();
  void MoveParticles(float seconds);
  void EmitDue(float seconds);
  Particle NewParticle();
  Vec3 FromPlane(Vec2 vector) const;
  int FrameOf(const Particle& particle) const;
  float Chance();
  float Between(Vec2 range) { return Lerp(range.x, range.y, Chance()); }

  std::vector<Particle> particles_;
  bool emitting_ = false;
  bool paused_ = false;
  float time_ = 0;  // within this round of the emission; negative during the delay
  float owed_ = 0;  // the part of a particle that the rate has earned
  uint32_t chance_ = 1;
};
