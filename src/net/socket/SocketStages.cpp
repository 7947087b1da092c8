/*
 * Takes outgoing messages through head and cipher, and received bytes back through frame, cipher
 * and head.
 */
#include "net/socket/SocketStages.h"

#include <stdexcept>

Bytes SocketStages::Seal(Bytes message, int type) {
  m_logicData->Pack(message, type);
  return m_aesDec->Encrypt(std::move(message));
}

void SocketStages::Unpack(const Bytes& received, int count, std::vector<Decompression>& messages) {
  const bool bad = m_data->PushData(received, count) < 0;
  while (std::optional<Bytes> payload = m_data->GetData()) {
    Bytes message = m_aesDec->Decrypt(std::move(*payload));
    const int type = m_logicData->UnPack(message);
    // Taken before the next line moves the message away, which could leave it empty.
    const int length = message.size();
    messages.push_back({type, std::move(message), length});
  }
  if (bad) throw std::runtime_error("the stream is out of step");
}
