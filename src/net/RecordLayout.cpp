/*
 * Builds a record's field list and padding mask, from a C++ type's description or from reflected
 * class data, and copies received bytes by that list. While building, the mask's size is the write
 * position, so fields must be added in memory order.
 */
#include "net/RecordLayout.h"

#include <stdexcept>

#include "engine/reflect/ClassInfo.h"

RecordLayout::RecordLayout(void (*describe)(RecordLayout&), size_t size) {
  describe(*this);
  if (mask_.size() != size) throw std::logic_error("a record is not laid out by the rules of the wire");
}

RecordLayout::RecordLayout(const ClassInfo& type) { AddFields(type); }

void RecordLayout::AddFields(const ClassInfo& type) {
  const size_t start = Size();
  const size_t fieldsBefore = fields_.size();
  for (const FieldInfo& field : type.fields) {
    if (field.IsStatic()) continue;
    // Offsets count from this class's own start: in a record nested at 8, a field at 4 lands at
    // 12, and the gap before it becomes padding.
    mask_.resize(start + field.offset, 0);
    try {
      AddDescribed(*field.type);
    } catch (const std::invalid_argument&) {
      throw std::invalid_argument(fmt::format("{}::{} not support typeof {}", type.name, field.name, field.type->name));
    }
  }
  if (type.isPolymorphic || !type.baseNames.empty() || fields_.size() == fieldsBefore) {
    throw std::invalid_argument(fmt::format("{} is no record", type.name));
  }
  mask_.resize(start + type.size, 0);
}

void RecordLayout::AddDescribed(const TypeInfo& type) {
  using enum TypeKind;
  if (type.kind == Signed || type.kind == Unsigned || type.kind == Float || type.kind == FixedText) {
    AddField(type.size, type.kind == FixedText);
  } else if (type.kind == Array) {
    // For an array, `size` counts elements.
    for (size_t i = 0; i < type.size; ++i) AddDescribed(*type.element);
  } else if (type.kind == Record && type.Class()) {
    AddFields(*type.Class());
  } else {
    throw std::invalid_argument("not a wire type");
  }
}

// Rounds up: 13 aligned to 4 gives 16.
void RecordLayout::Align(size_t alignment) { mask_.resize((mask_.size() + alignment - 1) / alignment * alignment, 0); }

void RecordLayout::AddField(size_t size, bool isText) {
  fields_.push_back({mask_.size(), size, isText});
  mask_.resize(mask_.size() + size, 0xFF);
}

size_t RecordLayout::CopyFields(ByteView bytes, void* record) const {
  size_t reached = 0;
  for (const auto& [offset, size, isText] : fields_) {
    if (offset + size > bytes.size()) break;
    if (!isText || bytes[offset] != 0) std::memcpy(static_cast<uint8_t*>(record) + offset, &bytes[offset], size);
    // Counts a skipped empty text too, or a record that ends in one would seem cut short.
    reached = offset + size;
  }
  return reached;
}
