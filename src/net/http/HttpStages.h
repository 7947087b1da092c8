#pragma once

#include "net/DefaultStages.h"
#include "net/http/SignedRequest.h"
#include "net/records/lobby/AccountRecords.h"

// The stages of the message channel to the web server.

// Writes the head `LBMsgHeadDef`. Replies have none.
class HttpLogicDataPackDefault : public ILogicDataPack {
 public:
  HttpLogicDataPackDefault(int iUserID, std::string szUserToken)
      : m_iUserID(iUserID), m_szUserToken(std::move(szUserToken)) {}

  void Pack(Bytes& pData, int iMsgType) override;
  int UnPack(const Bytes& pData) override { return 0; }
  std::shared_ptr<ILogicDataPack> Fresh() const override { return std::make_shared<HttpLogicDataPackDefault>(*this); }

 private:
  int m_iUserID;
  std::string m_szUserToken;
};

class HttpDataPackDefault : public DefaultHttpDataPack {};

namespace HttpImpl {

class HttpLogicDataPackDefault : public ::HttpLogicDataPackDefault {
 public:
  HttpLogicDataPackDefault(int iUserID, std::string szUserToken)
      : ::HttpLogicDataPackDefault(iUserID, std::move(szUserToken)) {}
};

class HttpDataPackDefault : public DefaultHttpDataPack {};

// Leaves the bytes as they are.
class HttpAesDecDefault : public DefaultAesDec {
 public:
  static inline std::array<std::string, 16> m_strTable = DefaultHttpDataPack::strTable;
  int m_iGameId;

  explicit HttpAesDecDefault(int iGameID) : m_iGameId(iGameID) {}

  bool IsEnc() const override { return true; }
  std::shared_ptr<IAesDec> Fresh() const override { return std::make_shared<HttpAesDecDefault>(*this); }
};

}  // namespace HttpImpl

using RPG_VOSK_HEAD = VOSK_HEAD;

using RPG_ResetPwdReqDef = ResetPwdReqDef;

// Stands in the cipher's place and turns a request into a `SignedRequest`. Of the head it keeps only the type: user and
// token are those of the session at that moment. Replies pass untouched.
class ZQ_HttpAesDecMd5 : public DefaultAesDec {
 public:
  Bytes Encrypt(Bytes data) override;
  bool IsEnc() const override { return true; }
  std::shared_ptr<IAesDec> Fresh() const override { return std::make_shared<ZQ_HttpAesDecMd5>(); }

  // The signed text for the page that resets a password.
  static std::string Encrypt(const ResetPwdReqDef& obj);
};

// The same without session and device.
class HttpAesDecMD5 : public DefaultAesDec {
 public:
  Bytes Encrypt(Bytes data) override;
  bool IsEnc() const override { return true; }
  std::shared_ptr<IAesDec> Fresh() const override { return std::make_shared<HttpAesDecMD5>(); }

  static std::string Encrypt(const RPG_ResetPwdReqDef& obj);
};
