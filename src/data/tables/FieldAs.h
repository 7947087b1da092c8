#pragma once

#include "engine/reflect/ClassInfo.h"

// The field as a `T`; null when it is of another type.
template <class T>
T* FieldAs(const BoundField& field) {
  const std::type_info* pointerId = field.info->type->pointerId;
  return pointerId && *pointerId == typeid(T*) ? static_cast<T*>(field.address) : nullptr;
}

inline std::vector<BoundField> PublicFields(Instance record) {
  std::vector<BoundField> fields = record.Fields();
  std::erase_if(fields, [](const BoundField& field) { return !field.info->isPublic; });
  return fields;
}
