#pragma once

#include <string>
#include <vector>

#include "engine/core/Maths.h"
#include "engine/core/Value.h"

// One value that a template hands to a script object. The first of its fields that is set counts.
struct LuaParam {
  static constexpr int kNoEnumValue = -1;

  std::string key;
  Ref<Object> value;
  float floatValue = 0;
  int intValue = 0;
  std::string strValue;
  bool arrayFold = false;
  int arraySize = 0;
  std::vector<Ref<Object>> arrayObjects;
  int boolValue = 0;  // 0 unset, 1 true, -1 false
  int enumValue = kNoEnumValue;
  Value valueObject;

  bool boolWraper() const { return boolValue == 1; }
  void boolWraper(bool flag) { boolValue = flag ? 1 : -1; }
  Color ColorWrapper() const { return valueObject.IsNothing() ? Color{0, 0, 0, 0} : valueObject.As<Color>(); }
  void ColorWrapper(const Color& color) { valueObject = color; }

  void DecObject();
  // Closes the gaps of `arrayObjects`, and cuts or pads it to `arraySize`.
  void SyncArraySize();

  // What it stands for when it is no list.
  Value SingleValue() const;
};
