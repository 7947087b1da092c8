/*
 * Starts the tweens that run straight from one value to another, and ends or queries tweens by
 * target. A start function picks a constant `TweenKind`, takes a `TweenState` from
 * `TweenState::Start`, stores there what the kind's functions will read, and returns a handle.
 * Values travel as `Vec4` whatever their real type, except integers, which have 64-bit fields of
 * their own. The start value is read when the tween begins, not when it is created, so settings
 * may still be filled in after `Start` returns.
 */
#include "engine/motion/Tweens.h"

#include "engine/draw/Material.h"
#include "engine/motion/Tint.h"
#include "engine/motion/TweenState.h"

namespace tween_kind {

Vec4 ReadPosition(const TweenState& state) { return Vec4(state.object->LocalPosition(), 0); }
void WritePosition(TweenState& state, Vec4 localPosition) { state.object->SetLocalPosition(localPosition); }
Vec4 ReadScale(const TweenState& state) { return Vec4(state.object->LocalScale(), 0); }
void WriteScale(TweenState& state, Vec4 scale) { state.object->SetLocalScale(scale); }

Vec4 ReadPlace(const TweenState& state) {
  return state.path.space == Space::Local ? ReadPosition(state) : Vec4(state.object->Position(), 0);
}

void WritePlace(TweenState& state, Vec4 place) {
  if (state.path.space == Space::Local) return WritePosition(state, place);
  state.object->SetPosition(place);
}

void WriteRotation(TweenState& state, Quat rotation) {
  if (state.path.space == Space::Local) return state.object->SetLocalRotation(rotation);
  state.object->SetRotation(rotation);
}

}  // namespace tween_kind

namespace {

using namespace tween_kind;

constexpr TweenKind kNothing;

// Without a getter the read gives back `from` unchanged, so the start that `Tweens::Float` stored
// survives.
constexpr TweenKind kFloat{[](const TweenState& state) { return state.getFloat ? Vec4(state.getFloat()) : state.from; },
                           [](TweenState& state, Vec4 value) { state.setFloat(value.x); }};

// Stands in for `read`, which this kind lacks, so a relative end is worked out here too: a start
// of 40 and an end of 10 make it 50.
void BeginInteger(TweenState& state) {
  if (state.getInteger) state.fromInteger = state.getInteger();
  if (state.relative) state.toInteger += state.fromInteger;
}

void ShowInteger(TweenState& state, float progress) {
  // Subtracted as doubles because the distance between two far ends of opposite sign could
  // overflow int64_t.
  const double way = double(state.toInteger) - double(state.fromInteger);
  // Doubles lose single units beyond 2^53, so the end is passed on as stored. From 3 to 10 at
  // progress 0.5, 3.5 rounds to 4 and the setter gets 7.
  state.setInteger(progress == 1 ? state.toInteger : state.fromInteger + ToInt64(std::round(way * progress)));
}

constexpr TweenKind kInteger{.begin = BeginInteger, .show = ShowInteger};

constexpr TweenKind kPosition{ReadPlace, WritePlace};
constexpr TweenKind kLocalPosition{ReadPosition, WritePosition};
constexpr TweenKind kLocalScale{ReadScale, WriteScale};

constexpr TweenKind kAxis{[](const TweenState& state) { return Vec4(ReadPlace(state)[state.count]); },
                          [](TweenState& state, Vec4 value) {
                            // The place is read afresh for each write and one component replaced,
                            // so tweens on different axes of one object can run side by side.
                            Vec4 place = ReadPlace(state);
                            place[state.count] = value.x;
                            WritePlace(state, place);
                          }};

Quat RotationOf(const TweenState& state) {
  return state.path.space == Space::Local ? state.object->LocalRotation() : state.object->Rotation();
}

Vec4 ReadEuler(const TweenState& state) { return Vec4(ToEuler(RotationOf(state)), 0); }
void WriteEuler(TweenState& state, Vec4 degrees) { WriteRotation(state, FromEuler(degrees)); }
// The modes that add angles build on this rotation, so their `from` keeps its zeros and `to` is
// the turn to make.
void KeepRotation(TweenState& state) { state.startRotation = RotationOf(state); }

void TakeShortWay(TweenState& state) {
  if (state.relative) return;
  for (int axis = 0; axis < 3; ++axis) {
    // The remainder lies between -180 and 180. From 350 to 10 the difference of -340 becomes 20,
    // so the axis runs on to 370 instead of turning back. A relative turn skips this, or 270 would
    // become -90.
    state.to[axis] = state.from[axis] + std::remainder(state.to[axis] - state.from[axis], 360.f);
  }
}

// Picked by index, so a new mode needs its entry at the same position. In the last two the order
// of the product decides the axes: a turn on the left acts about the outer axes, one on the right
// about the object's own.
constexpr TweenKind kRotations[] = {
    // in the order of `RotateMode`
    {ReadEuler, WriteEuler, TakeShortWay},
    {ReadEuler, WriteEuler},
    {nullptr, [](TweenState& state, Vec4 by) { WriteRotation(state, FromEuler(by) * state.startRotation); },
     KeepRotation},
    {nullptr, [](TweenState& state, Vec4 by) { WriteRotation(state, state.startRotation * FromEuler(by)); },
     KeepRotation},
};

constexpr TweenKind kAlpha{[](const TweenState& state) { return Vec4(AlphaOf(*state.object)); },
                           [](TweenState& state, Vec4 value) { SetAlphaOf(*state.object, value.x); }};

constexpr TweenKind kColor{[](const TweenState& state) { return ToVec4(ColorOf(*state.object)); },
                           [](TweenState& state, Vec4 value) { SetColorOf(*state.object, ToColor(value)); }};

constexpr TweenKind kMaterialColor{
    [](const TweenState& state) { return ToVec4(state.material->GetColor(state.property)); },
    [](TweenState& state, Vec4 value) { state.material->SetColor(state.property, ToColor(value)); }};

constexpr TweenKind kMaterialAlpha{
    [](const TweenState& state) { return Vec4(state.material->GetColor(state.property).a); },
    [](TweenState& state, Vec4 value) {
      // Fetched at each write, so red, green and blue keep what something else has set meanwhile.
      Color color = state.material->GetColor(state.property);
      color.a = value.x;
      state.material->SetColor(state.property, color);
    }};

constexpr TweenKind kMaterialFloat{
    [](const TweenState& state) { return Vec4(state.material->GetFloat(state.property)); },
    [](TweenState& state, Vec4 value) { state.material->SetFloat(state.property, value.x); }};

constexpr TweenKind kMaterialOffset{
    [](const TweenState& state) { return Vec4(state.material->mainTextureOffset, 0, 0); },
    [](TweenState& state, Vec4 value) { state.material->mainTextureOffset = value; }};

Tween StartRotation(GameObject& object, Vec3 degrees, float seconds, RotateMode mode, Space space) {
  // A mode outside the enum falls back to the first entry; a negative one becomes a huge size_t
  // and fails the same test.
  const TweenKind& kind = kRotations[size_t(mode) < std::size(kRotations) ? size_t(mode) : 0];
  TweenState& state = TweenState::Start(kind, object, degrees, seconds);
  state.path.space = space;
  return state.Handle();
}

Tween StartOnMaterial(const TweenKind& kind, std::shared_ptr<Material> material, std::string_view property, Vec4 to,
                      float seconds) {
  // Checked before `Start`, so a refused call leaves no half-filled tween in the list.
  if (!material) throw std::invalid_argument("a tween needs its material");
  TweenState& state = TweenState::Start(kind, seconds);
  state.material = std::move(material);
  state.property = property;
  state.to = to;
  // The pointer comes from `state.material` since the parameter has been moved from. With the
  // material as target, `Tweens::Kill` and its siblings can find the tween by it.
  return state.Handle().SetTarget(state.material.get());
}

// Not those that the visits start.
template <class Visit>
void ForEachOf(const Object* target, Visit visit) {
  // The count is taken once and the list is indexed, because a visit can run callbacks that start
  // tweens: those lie beyond `count`, and an iterator would break if the vector grew.
  for (size_t i = 0, count = TweenState::All().size(); i < count; ++i) {
    TweenState& state = *TweenState::All()[i];
    // A null target matches nothing. Killed states can still be in the list, hence the check for
    // life.
    if (target && state.target == target && !state.isMove && state.IsAlive()) visit(state.Handle());
  }
}

}  // namespace

Tween Tweens::Delay(float seconds, Action call) {
  return TweenState::Start(kNothing, seconds).Handle().OnComplete(std::move(call));
}

Tween Tweens::Sequence() { return TweenState::Start(kNothing, 0).Handle().SetEase(Ease::Linear); }

Tween Tweens::Float(float from, float to, float seconds, Callback<void(float)> set) {
  TweenState& state = TweenState::Start(kFloat, seconds);
  state.from = Vec4(from);
  state.to = Vec4(to);
  state.setFloat = std::move(set);
  return state.Handle();
}

Tween Tweens::Integer(int64_t from, int64_t to, float seconds, Callback<void(int64_t)> set) {
  TweenState& state = TweenState::Start(kInteger, seconds);
  state.fromInteger = from;
  state.toInteger = to;
  state.setInteger = std::move(set);
  return state.Handle();
}

Tween Tweens::FloatTo(Callback<float()> get, Callback<void(float)> set, float to, float seconds) {
  const Tween tween = Float(0, to, seconds, std::move(set));
  // The 0 given to `Float` is a placeholder that the getter's value replaces when the tween
  // begins. That has yet to happen here, so adding the getter now is early enough.
  TweenState::Of(tween)->getFloat = std::move(get);
  return tween;
}

Tween Tweens::IntegerTo(Callback<int64_t()> get, Callback<void(int64_t)> set, int64_t to, float seconds) {
  const Tween tween = Integer(0, to, seconds, std::move(set));
  TweenState::Of(tween)->getInteger = std::move(get);
  return tween;
}

Tween Tweens::Move(GameObject& object, Vec3 to, float seconds) {
  return TweenState::Start(kPosition, object, to, seconds).Handle();
}

Tween Tweens::LocalMove(GameObject& object, Vec3 to, float seconds) {
  return TweenState::Start(kLocalPosition, object, to, seconds).Handle();
}

Tween Tweens::MoveAxis(GameObject& object, Axis axis, float to, float seconds, Space space) {
  TweenState& state = TweenState::Start(kAxis, object, Vec3(to), seconds);
  // `count` is the index into the place, so an axis outside the enum is clamped to X or Z.
  state.count = std::clamp(int(axis), 0, 2);
  state.path.space = space;
  return state.Handle();
}

Tween Tweens::Scale(GameObject& object, Vec3 to, float seconds) {
  return TweenState::Start(kLocalScale, object, to, seconds).Handle();
}

Tween Tweens::Rotate(GameObject& object, Vec3 degrees, float seconds, RotateMode mode) {
  return StartRotation(object, degrees, seconds, mode, Space::World);
}

Tween Tweens::LocalRotate(GameObject& object, Vec3 degrees, float seconds, RotateMode mode) {
  return StartRotation(object, degrees, seconds, mode, Space::Local);
}

Tween Tweens::Fade(GameObject& object, float alpha, float seconds) {
  return TweenState::Start(kAlpha, object, Vec3(alpha), seconds).Handle();
}

Tween Tweens::Tint(GameObject& object, Color to, float seconds) {
  TweenState& state = TweenState::Start(kColor, object, {}, seconds);
  // `Start` takes three components, so the colour with its alpha is put in afterwards.
  state.to = ToVec4(to);
  return state.Handle();
}

Tween Tweens::MaterialColor(std::shared_ptr<Material> material, Color to, float seconds, std::string name) {
  return StartOnMaterial(kMaterialColor, std::move(material), name, ToVec4(to), seconds);
}

Tween Tweens::MaterialFade(std::shared_ptr<Material> material, float alpha, float seconds, std::string name) {
  return StartOnMaterial(kMaterialAlpha, std::move(material), name, Vec4(alpha), seconds);
}

Tween Tweens::MaterialFloat(std::shared_ptr<Material> material, std::string name, float to, float seconds) {
  return StartOnMaterial(kMaterialFloat, std::move(material), name, Vec4(to), seconds);
}

Tween Tweens::MaterialOffset(std::shared_ptr<Material> material, Vec2 to, float seconds) {
  return StartOnMaterial(kMaterialOffset, std::move(material), "", Vec4(to, 0, 0), seconds);
}

void Tweens::Kill(const Object* target, bool complete) {
  ForEachOf(target, [&](Tween tween) { tween.Kill(complete); });
}

void Tweens::Complete(const Object* target) {
  ForEachOf(target, [](Tween tween) { tween.Complete(); });
}

bool Tweens::IsTweening(const Object* target) {
  bool playing = false;
  ForEachOf(target, [&](Tween tween) { playing |= tween.IsPlaying(); });
  return playing;
}

// Goes past `ForEachOf`, so tweens started by `Moves` end as well, and none is asked to complete.
void Tweens::KillAll() {
  for (TweenState* state : TweenState::All()) state->Kill();
}
