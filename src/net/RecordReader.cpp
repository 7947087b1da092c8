/*
 * Reads byte runs, texts and records that may be cut short, and keeps the failure state. A failure
 * moves the offset to the end, so that later reads find nothing left.
 */
#include "net/RecordReader.h"

#include "engine/core/Log.h"

RecordReader RecordReader::Quiet(ByteView bytes) {
  RecordReader reader(bytes);
  reader.quiet_ = true;
  return reader;
}

ByteView RecordReader::ReadBytes(int64_t length) {
  if (length < 0 || length > std::ssize(Rest())) {
    Fail(fmt::format("a run of {} bytes", length));
    return {};
  }
  const ByteView run = Rest().first(length);
  offset_ += length;
  return run;
}

std::string RecordReader::ReadText(int64_t length) {
  const std::string_view text = AsText(ReadBytes(length));
  return std::string(text.substr(0, text.find('\0')));
}

void RecordReader::TakeFields(const RecordLayout& layout, void* record, size_t size, const std::type_info& type) {
  // A peer may leave out the padding at the very end of a message.
  if (layout.CopyFields(Rest(), record) < layout.End()) return Fail(type);
  // Capped for missing padding: a record of 16 with 13 bytes left advances 13.
  offset_ += std::min(size, Left());
}

void RecordReader::Fail(const std::type_info& type) { Fail(TypeName(type)); }

void RecordReader::Fail(std::string_view what) {
  // Logged before the offset moves, so that it names the place of the failure.
  if (!failed_ && !quiet_) Log::Error("a message of {} bytes doesn't hold {} at {}", bytes_.size(), what, offset_);
  failed_ = true;
  offset_ = bytes_.size();
}
