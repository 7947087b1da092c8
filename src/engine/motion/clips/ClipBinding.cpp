/*
 * Ties the tracks of a clip to live properties and writes sampled values into them. The
 * constructor turns the tracks it can resolve into channels, which remember their target and the
 * value it had then. `Sample` blends the tracks' values in, and `RestorePose` writes the
 * remembered ones back. Values travel as a `Vec4` whatever the property's type, with a single
 * number read from x. Channels point into the clip, so it must outlive the binding.
 */
#include "engine/motion/clips/ClipBinding.h"

#include "engine/core/Strings.h"
#include "engine/draw/Renderer.h"
#include "engine/motion/Tint.h"
#include "engine/reflect/ClassInfo.h"

namespace {

// Meant for the material kinds, whose component `Resolve` took from `Get<Renderer>`; the cast
// relies on that.
Material& MaterialOf(const Ref<Component>& renderer) { return *static_cast<Renderer&>(*renderer).OwnMaterial(); }

float ReadNumber(const TypeInfo& type, const void* field) {
  if (type.kind == TypeKind::Bool) return *static_cast<const bool*>(field);
  return ReadValue(type, field).As<float>();
}

// Blended values can be fractions, so a bool is true from 0.5 up and an integer is rounded: 2.7 is
// written as 3.
void WriteNumber(const TypeInfo& type, void* field, float number) {
  if (type.kind == TypeKind::Bool) return WriteValue(type, field, number >= 0.5f);
  WriteValue(type, field, type.kind == TypeKind::Float ? Value(number) : Value(RoundToInt(number)));
}

}  // namespace

ClipBinding::ClipBinding(const Clip& clip, GameObject& root) {
  for (const ClipTrack& track : clip.tracks) {
    Channel channel{&track, track.path.empty() ? Ref(&root) : root.Find(track.path)};
    if (!channel.object) continue;
    if (!channel.Resolve()) {
      Log::Error("clip {}: {} has no property {}", clip.name, channel.object->Path(), track.property);
      continue;
    }
    // Read before anything is sampled through this binding, so it is what the object showed when
    // the binding was made.
    channel.pose = channel.Read();
    channels_.push_back(std::move(channel));
  }
}

void ClipBinding::Sample(float time, float weight) {
  for (const Channel& channel : channels_) {
    // Checked at each call, as `field` is a bare pointer into the component and must not be used
    // once that is gone.
    if (channel.IsAlive()) channel.Blend(channel.track->ValueAt(time), weight);
  }
}

void ClipBinding::RestorePose() {
  for (const Channel& channel : channels_) {
    if (channel.IsAlive()) channel.Write(channel.pose);
  }
}

bool ClipBinding::Channel::Resolve() {
  static const std::map<std::string, Kind> kKinds{{"position", Kind::Position}, {"rotation", Kind::Rotation},
                                                  {"scale", Kind::Scale},       {"active", Kind::Active},
                                                  {"alpha", Kind::Alpha},       {"color", Kind::Color}};
  const std::vector<std::string> words = str::Split(track->property, '.');
  if (const auto known = kKinds.find(words[0]); known != kKinds.end()) {
    kind = known->second;
    if (words.size() == 1) return true;
    const size_t axis = std::string_view(kind == Kind::Color ? "rgba" : "xyz").find(words[1]);
    part = axis;
    // `find` also accepts an empty word or a longer run such as "xy", so the length is checked
    // too.
    return words[1].size() == 1 && axis != std::string_view::npos;
  }
  if (words.size() != 2) return false;
  if (words[0] != "material") return ResolveField(words[0], words[1]);
  // The first key decides: {0, 1} is a number, {0, 1, 0, 0, 1} a colour.
  kind = !track->keys.empty() && track->keys[0].size() > 2 ? Kind::MaterialColor : Kind::MaterialFloat;
  materialValue = words[1];
  component = object->Get<Renderer>();
  return component != nullptr;
}

bool ClipBinding::Channel::ResolveField(std::string_view className, std::string_view fieldName) {
  const ClassInfo* wanted = ClassInfo::Find(className);
  if (!wanted) return false;
  for (const Ref<Component>& candidate : object->GetAll<Component>()) {
    const Instance instance = Instance::Of(*candidate);
    const BoundField found = instance && instance.type->IsA(*wanted->id) ? instance.FindField(fieldName) : BoundField();
    if (!found) continue;
    kind = fieldName == "enabled" ? Kind::Enabled : Kind::Field;
    component = candidate;
    fieldType = found.info->type;
    field = found.address;
    // A field of another kind makes `Resolve` fail, and its track is logged and dropped.
    const TypeKind number = fieldType->kind;
    return number == TypeKind::Float || number == TypeKind::Signed || number == TypeKind::Bool;
  }
  return false;
}

Vec4 ClipBinding::Channel::Read() const {
  switch (kind) {
    case Kind::Position:
      return Vec4(object->LocalPosition(), 0);
    case Kind::Rotation:
      return Vec4(object->LocalEuler(), 0);
    case Kind::Scale:
      return Vec4(object->LocalScale(), 0);
    case Kind::Active:
      return Vec4(object->ActiveSelf());
    case Kind::Alpha:
      return Vec4(AlphaOf(*object));
    case Kind::Color:
      return ToVec4(ColorOf(*object));
    case Kind::MaterialFloat:
      return Vec4(MaterialOf(component).GetFloat(materialValue));
    case Kind::MaterialColor:
      return ToVec4(MaterialOf(component).GetColor(materialValue));
    case Kind::Enabled:
      return Vec4(component->Enabled());
    case Kind::Field:
      return Vec4(ReadNumber(*fieldType, field));
  }
  return {};
}

void ClipBinding::Channel::Write(Vec4 value) const {
  switch (kind) {
    case Kind::Position:
      return object->SetLocalPosition(value);
    case Kind::Rotation:
      return object->SetLocalEuler(value);
    case Kind::Scale:
      return object->SetLocalScale(value);
    case Kind::Active:
      // Blending starts from 0 or 1, so an inactive object on its way to active turns on once the
      // weight reaches 0.5.
      return object->SetActive(value.x >= 0.5f);
    case Kind::Alpha:
      return SetAlphaOf(*object, value.x);
    case Kind::Color:
      return SetColorOf(*object, ToColor(value));
    case Kind::MaterialFloat:
      return MaterialOf(component).SetFloat(materialValue, value.x);
    case Kind::MaterialColor:
      return MaterialOf(component).SetColor(materialValue, ToColor(value));
    case Kind::Enabled:
      return component->SetEnabled(value.x >= 0.5f);
    case Kind::Field:
      return WriteNumber(*fieldType, field, value.x);
  }
}

void ClipBinding::Channel::Blend(Vec4 value, float weight) const {
  // One part is changed inside the whole present value, so tracks for `position.x` and
  // `position.y` can run side by side.
  if (part != kAllParts) {
    // Angles read back from a rotation flip beyond a quarter turn about x, so that part starts from the pose.
    Vec4 whole = kind == Kind::Rotation && part == 0 ? pose : Read();
    whole[part] = value.x;
    value = whole;
  }
  if (weight >= 1) return Write(value);
  // Moves on from what is shown now: 15 toward 100 at weight 0.5 gives 57.5.
  if (kind != Kind::Rotation) return Write(Lerp(Read(), value, weight));
  // Rotations blend as quaternions, which takes the short way: from 350 to 10 degrees about one
  // axis passes through 0, not 180.
  object->SetLocalRotation(glm::slerp(object->LocalRotation(), FromEuler(value), weight));
}
