#pragma once

#include <string>
#include <vector>

#include "engine/motion/clips/Clip.h"
#include "engine/scene/GameObject.h"

struct TypeInfo;

// The tracks of a clip, each tied to the property that it names below one object. A track whose object is missing does
// nothing, so that one clip can serve several templates; an unknown property is logged.
class ClipBinding {
 public:
  ClipBinding(const Clip& clip, GameObject& root);

  void Sample(float time, float weight);
  void RestorePose();

 private:
  // From the materials on, each belongs to a component.
  enum class Kind { Position, Rotation, Scale, Active, Alpha, Color, MaterialFloat, MaterialColor, Enabled, Field };
  static constexpr int kAllParts = -1;

  struct Channel {
    const ClipTrack* track = nullptr;
    Ref<GameObject> object;
    Kind kind = Kind::Position;
    int part = kAllParts;
    std::string materialValue;
    Ref<Component> component;
    const TypeInfo* fieldType = nullptr;
    void* field = nullptr;
    Vec4 pose{0};

    bool Resolve();
    bool ResolveField(std::string_view className, std::string_view fieldName);
    bool IsAlive() const { return object && (kind < Kind::MaterialFloat || component); }
    Vec4 Read() const;
    void Write(Vec4 value) const;
    void Blend(Vec4 value, float weight) const;
  };

  std::vector<Channel> channels_;
};
