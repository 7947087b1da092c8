#pragma once

#include <deque>

#include "net/MsgHeads.h"
#include "net/Stages.h"

// The stages that a dispatcher has unless it is given others. They touch nothing but themselves, so any thread, and a
// server too, may have its own.

// Leaves the bytes as they are.
class DefaultAesDec : public IAesDec {
 public:
  Bytes Encrypt(Bytes data) override { return data; }
  Bytes Decrypt(Bytes data) override { return data; }
  bool IsEnc() const override { return false; }
  bool IsDec() const override { return false; }
  std::shared_ptr<IAesDec> Fresh() const override { return std::make_shared<DefaultAesDec>(); }
};

// The head `MsgHeadDef`.
class DefaultLogicPacker : public ILogicDataPack {
 public:
  void Pack(Bytes& pData, int iMsgType) override;
  int UnPack(const Bytes& pData) override;
  std::shared_ptr<ILogicDataPack> Fresh() const override { return std::make_shared<DefaultLogicPacker>(); }
};

// The socket frame: the version, 1 for a plain payload or 0, the whole length in two big-endian bytes, the payload.
class DefaultDataPack : public IDataPack {
 public:
  static constexpr int HEADER_SIZE = 4;
  static constexpr int BUFFER_SIZE = 40960;
  static constexpr int kLongestFrame = INT16_MAX;

  DefaultDataPack() { buffer.reserve(BUFFER_SIZE); }

  Bytes Pack(const Bytes& data, bool bEncrypt) override;
  int PushData(const Bytes& data, int iLen) override;
  std::optional<Bytes> GetData() override;
  std::shared_ptr<IDataPack> Fresh() const override { return std::make_shared<DefaultDataPack>(); }

 private:
  void FinishHeldFrame(ByteView& received);
  void CutFrames(ByteView received);

  Bytes buffer;  // the start of an unfinished frame
  std::deque<Bytes> list;
  bool broken_ = false;  // nothing marks where the next frame starts, so a bad stream stays bad
};

// Two capital hexadecimal digits for each byte. Reading takes either case, and gives no bytes for a text with any other
// character: an error page must not pass for a reply.
class DefaultHttpDataPack : public IHttpDataPack {
 public:
  static inline std::array<std::string, 16> strTable = {"0", "1", "2", "3", "4", "5", "6", "7",
                                                        "8", "9", "A", "B", "C", "D", "E", "F"};

  std::string Pack(const Bytes& bytes) override;
  Bytes unPack(const std::string& data) override;
};
