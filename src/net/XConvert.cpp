/*
 * Turns records into wire bytes through their layouts, and reads them back with checks on the
 * bounds. Script values find their layout at run time from their class, while the typed templates
 * know theirs; both kinds of parsing meet in `ParseFields`. A JSON reply varies in length, so it
 * bypasses the layouts and goes through a reader instead.
 */
#include "net/XConvert.h"

#include <stdexcept>

#include "engine/reflect/ClassInfo.h"

namespace {

Instance RecordIn(const Value& value) {
  const Instance record = Instance::Of(value);
  if (!record) throw std::invalid_argument("a record is needed");
  return record;
}

}  // namespace

Bytes XConvert::ToByte(const Value& obj) {
  Bytes bytes;
  if (obj.GetKind() == Value::Kind::List) {
    // Nested lists are flattened in order, and an empty list gives no bytes.
    for (const Value& item : obj.Items()) Append(bytes, ToByte(item));
    return bytes;
  }
  if (obj.GetKind() == Value::Kind::Text) return CopyOf(AsBytes(obj.As<std::string>()));
  const Instance record = RecordIn(obj);
  const RecordLayout layout(*record.type);
  bytes.resize(layout.Size());
  CopyMasked(record.address, layout.Mask(), bytes.size(), bytes.data());
  return bytes;
}

int XConvert::ParseObject(const Value& record, ByteView bytes, int offset) {
  if (auto* reply = record.Peek<HandleMsgJsonRes>()) {
    RecordReader reader = RecordReader::Quiet(bytes);
    reader.Seek(offset);
    HandleMsgJsonRes read = ReadJsonReply(reader);
    // The check comes before the assignment, so a reply that is cut short leaves the caller's
    // record as it was.
    if (reader.Failed()) throw std::out_of_range("a message ends inside HandleMsgJsonRes");
    // Only the text is kept from the old reply; `ret` and `lenOfJson` are still replaced, so a
    // length of 0 can stand beside a text that isn't empty.
    if (read.jsonStr.empty()) read.jsonStr = reply->jsonStr;
    *reply = std::move(read);
    return reader.Offset();
  }
  const auto [type, address] = RecordIn(record);
  if (type->fields.empty()) return offset;
  const RecordLayout layout(*type);
  ParseFields(layout, address, bytes, offset, *type->id);
  return offset + layout.Size();
}

void XConvert::AppendTo(Bytes& bytes, const HandleMsgJsonRes& reply) {
  // The length sent is counted from the text, so the value in `reply.lenOfJson` has no effect.
  Append(bytes, ToByte(reply.ret, static_cast<int32_t>(reply.jsonStr.size()), AsBytes(reply.jsonStr)));
}

Bytes XConvert::Join(const std::vector<Bytes>& records) {
  Bytes bytes;
  for (const Bytes& record : records) Append(bytes, record);
  return bytes;
}

HandleMsgJsonRes XConvert::ReadJsonReply(RecordReader& reader) {
  HandleMsgJsonRes reply;
  reply.ret = reader.Read<int32_t>();
  reply.lenOfJson = reader.Read<int32_t>();
  reply.jsonStr = reader.ReadText(reply.lenOfJson);
  return reply;
}

void XConvert::ParseFields(const RecordLayout& layout, void* record, ByteView bytes, int offset,
                           const std::type_info& type) {
  // The offset is tested first because a `subspan` that starts beyond the end is undefined. An
  // offset equal to the size is allowed, and gives an empty span.
  if (offset >= 0 && offset <= std::ssize(bytes) && layout.CopyFields(bytes.subspan(offset), record) == layout.End()) {
    return;
  }
  throw std::out_of_range("a message ends inside " + TypeName(type));
}

std::string XConvert::ParseStrFromByte(const Bytes& bytes, int& offset, int length, int alignment) {
  RecordReader reader = RecordReader::Quiet(bytes);
  reader.Seek(offset);
  std::string text = reader.ReadText(length);
  if (reader.Failed()) throw std::out_of_range("a message ends inside a text");
  // With a length of 5 and an alignment of 4 this adds (5 + 3) / 4 * 4 = 8. Only the 5 bytes of
  // text were checked, so the offset may pass the end when the padding is absent.
  offset += alignment > 1 ? (length + alignment - 1) / alignment * alignment : length;
  return text;
}

std::string XConvert::GetStringWithoutZero(const std::string& text) { return text.c_str(); }

std::string XConvert::ByteArray2Str(const std::string& text) { return GetStringWithoutZero(text); }

int64_t XConvert::ChangeHighAndLow(uint32_t sourceLow, uint32_t sourceHigh, bool needRevent) {
  // Each half is reversed within itself; the halves don't change places. A low half of 0x01000000
  // becomes 1.
  if (needRevent) return ChangeHighAndLow(ByteSwapped(sourceLow), ByteSwapped(sourceHigh), false);
  // The high half is widened before the shift, which would otherwise be undefined for 32 bits. Low
  // 5 and high 1 give 4294967301.
  return static_cast<int64_t>(uint64_t{sourceHigh} << 32 | sourceLow);
}
