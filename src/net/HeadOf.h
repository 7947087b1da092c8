#pragma once

#include <stdexcept>

#include "net/XConvert.h"

// The head at the start of a message, for head stages. Throws when the message is shorter.
template <WireRecord Head>
Head HeadOf(ByteView message) {
  if (message.size() < sizeof(Head)) throw std::out_of_range("a message is shorter than its head");
  return RecordReader(message).Read<Head>();
}
