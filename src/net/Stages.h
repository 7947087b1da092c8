#pragma once

#include <memory>
#include <optional>

#include "net/Wire.h"

// A message leaves through three stages, head, cipher, and frame (socket) or text (HTTP), and arrives through the same
// in reverse. A stage throws when it can't do its work. `Fresh` gives another of the same kind and settings that holds
// nothing of any stream: every connection works on its own.

class ILogicDataPack {
 public:
  virtual ~ILogicDataPack() = default;
  // Writes the head into the start of the message.
  virtual void Pack(Bytes& pData, int iMsgType) = 0;
  // The type in the head.
  virtual int UnPack(const Bytes& pData) = 0;
  virtual std::shared_ptr<ILogicDataPack> Fresh() const = 0;
};

class IAesDec {
 public:
  virtual ~IAesDec() = default;
  virtual Bytes Encrypt(Bytes data) = 0;
  virtual Bytes Decrypt(Bytes data) = 0;
  virtual bool IsEnc() const = 0;
  virtual bool IsDec() const = 0;
  virtual std::shared_ptr<IAesDec> Fresh() const = 0;
};

class IDataPack {
 public:
  virtual ~IDataPack() = default;
  virtual Bytes Pack(const Bytes& data, bool bEncrypt) = 0;
  // Takes the first `iLen` received bytes. Gives the count of whole payloads that wait, or -1 when the stream is bad;
  // the payloads before the bad place can still be taken.
  virtual int PushData(const Bytes& data, int iLen) = 0;
  virtual std::optional<Bytes> GetData() = 0;
  virtual std::shared_ptr<IDataPack> Fresh() const = 0;
};

class IHttpDataPack {
 public:
  virtual ~IHttpDataPack() = default;
  virtual std::string Pack(const Bytes& bytes) = 0;
  virtual Bytes unPack(const std::string& data) = 0;
};
