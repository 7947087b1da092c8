#include "net/RecordLayout.h"

#include <stdexcept>

RecordLayout::RecordLayout(void (*describe)(RecordLayout&), size_t size) {
  describe(*this);
  if (mask_.size() != size) throw std::logic_error("a record is not laid out by the rules of the wire");
}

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
    reached = offset + size;
  }
  return reached;
}
