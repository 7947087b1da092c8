/*
 * Picks the value that a parameter stands for, and keeps its object list in step with `arraySize`.
 */
#include "script/LuaParam.h"

void LuaParam::DecObject() {
  if (arraySize <= 0) return;
  --arraySize;
  SyncArraySize();
}

void LuaParam::SyncArraySize() {
  // Gaps go before the resize, so a shorter list loses empty places before it loses objects.
  std::erase_if(arrayObjects, [](const Ref<Object>& object) { return !object; });
  arrayObjects.resize(std::max(arraySize, 0));
}

Value LuaParam::SingleValue() const {
  if (value) return value;
  // Zero means unset, so a parameter of 0 falls through to the later fields.
  if (floatValue != 0) return floatValue;
  if (intValue != 0) return intValue;
  if (!strValue.empty()) return strValue;
  if (boolValue != 0) return boolWraper();
  return enumValue == kNoEnumValue ? valueObject : Value(enumValue);
}
