#pragma once

#include "net/IDispatcher.h"
#include "net/Stages.h"

// The three stages of one stream, for either of its ends. One thread may send while another receives.
struct SocketStages {
  std::shared_ptr<IAesDec> m_aesDec;
  std::shared_ptr<IDataPack> m_data;
  std::shared_ptr<ILogicDataPack> m_logicData;

  SocketStages Fresh() const { return {m_aesDec->Fresh(), m_data->Fresh(), m_logicData->Fresh()}; }

  // The two halves of sending: head and cipher, then the frame.
  Bytes Seal(Bytes message, int type);
  Bytes Frame(const Bytes& sealed) { return m_data->Pack(sealed, m_aesDec->IsEnc()); }

  // Appends the messages that the first `count` received bytes complete. Throws when the stream is bad, having appended
  // those before the bad place.
  void Unpack(const Bytes& received, int count, std::vector<Decompression>& messages);
};
