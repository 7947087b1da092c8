#include "net/XConvert.h"

#include <stdexcept>

#include "engine/core/Object.h"

void XConvert::AppendTo(Bytes& bytes, const HandleMsgJsonRes& reply) {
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
  offset += alignment > 1 ? (length + alignment - 1) / alignment * alignment : length;
  return text;
}

std::string XConvert::GetStringWithoutZero(const std::string& text) { return text.c_str(); }

std::string XConvert::ByteArray2Str(const std::string& text) { return GetStringWithoutZero(text); }

int64_t XConvert::ChangeHighAndLow(uint32_t sourceLow, uint32_t sourceHigh, bool needRevent) {
  if (needRevent) return ChangeHighAndLow(ByteSwapped(sourceLow), ByteSwapped(sourceHigh), false);
  return static_cast<int64_t>(uint64_t{sourceHigh} << 32 | sourceLow);
}
