#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/core/Maths.h"
#include "engine/motion/Tween.h"

class GameObject;
class Material;

enum class Space { World, Local };
enum class Axis { X, Y, Z };
enum class RotateMode {
  Fast,           // the short way to the angles
  FastBeyond360,  // all the way to the angles
  WorldAxisAdd,   // by the angles, about the world's axes
  LocalAxisAdd,   // by the angles, about its own
};
enum class PathType { Linear, Smooth, Bezier };  // Bezier: two control points before each point to reach

struct PathOptions {
  PathType type = PathType::Linear;
  Space space = Space::World;
  int resolution = 10;     // samples for each curved piece, by which the speed is kept even
  bool faceAhead = false;  // turns the object's z axis along the path
};

// Starts value tweens: `Tweens::LocalMove(*coin, purse, 0.8f).SetEase(Ease::InBack).OnComplete({this, &Coin::Land})`.
// They count scaled time, ease out by default, and run on while their object is inactive. Starting one allocates
// nothing once as many have run before (a lambda as callback does; a method doesn't).
class Tweens {
 public:
  static Tween Delay(float seconds, Action call);
  static Tween Sequence();

  static Tween Float(float from, float to, float seconds, Callback<void(float)> set);
  // Rounds to the nearest, and is exact at both ends.
  static Tween Integer(int64_t from, int64_t to, float seconds, Callback<void(int64_t)> set);
  // These two ask for the start value when they start.
  static Tween FloatTo(Callback<float()> get, Callback<void(float)> set, float to, float seconds);
  static Tween IntegerTo(Callback<int64_t()> get, Callback<void(int64_t)> set, int64_t to, float seconds);

  static Tween Move(GameObject& object, Vec3 to, float seconds);
  static Tween LocalMove(GameObject& object, Vec3 to, float seconds);
  static Tween MoveAxis(GameObject& object, Axis axis, float to, float seconds, Space space = Space::Local);
  static Tween LocalJump(GameObject& object, Vec3 to, float height, int jumps, float seconds, bool snapping = false);
  // From where it is, through the points, at an even speed.
  static Tween Path(GameObject& object, const std::vector<Vec3>& points, float seconds, PathOptions options = {});
  static Tween Scale(GameObject& object, Vec3 to, float seconds);
  static Tween Rotate(GameObject& object, Vec3 degrees, float seconds, RotateMode mode = RotateMode::Fast);
  static Tween LocalRotate(GameObject& object, Vec3 degrees, float seconds, RotateMode mode = RotateMode::Fast);

  // These swing about the local value and end where they began. `vibrato` is swings a second, `elasticity` how far a
  // punch swings back past its start (0 to 1), `randomness` how many degrees a shake may stray from straight back.
  static Tween PunchPosition(GameObject& object, Vec3 amount, float seconds, int vibrato = 10, float elasticity = 1);
  static Tween PunchScale(GameObject& object, Vec3 amount, float seconds, int vibrato = 10, float elasticity = 1);
  static Tween ShakePosition(GameObject& object, Vec3 strength, float seconds, int vibrato = 10, float randomness = 90,
                             bool fadeOut = true);

  // What `AlphaOf` and `ColorOf` name: a widget, a draw panel or a renderer.
  static Tween Fade(GameObject& object, float alpha, float seconds);
  static Tween Tint(GameObject& object, Color to, float seconds);
  // The tween keeps the material alive. Give it a target if it should end with an object.
  static Tween MaterialColor(std::shared_ptr<Material> material, Color to, float seconds, std::string name = "_Color");
  static Tween MaterialFade(std::shared_ptr<Material> material, float alpha, float seconds,
                            std::string name = "_Color");
  static Tween MaterialFloat(std::shared_ptr<Material> material, std::string name, float to, float seconds);
  static Tween MaterialOffset(std::shared_ptr<Material> material, Vec2 to, float seconds);

  // The value tweens of one target. What `Moves` started is not among them.
  static void Kill(const Object* target, bool complete = false);
  static void Complete(const Object* target);
  static bool IsTweening(const Object* target);
  static void KillAll();
};
