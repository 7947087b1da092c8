#pragma once

#include "net/Stages.h"
#include "net/XConvert.h"

// Texts to and from capital hexadecimal digits.
class HexText {
 public:
  static inline const std::string digits = "0123456789ABCDEF";

  // 0 for anything that isn't in `digits`.
  static uint8_t ToDigit(char ch);
  static std::string EncodeHex(const std::string& str);
  static std::string DecodeHex(const std::string& str);

 protected:
  // Both throw when a stage hasn't been set.
  static Bytes Sealed(ILogicDataPack* head, IAesDec* cipher, Bytes record, int type);
  static std::string AsHex(IHttpDataPack* text, const Bytes& bytes);
};

// `GetHexString(XConvert::ToByte(record), type)` is what the message channel would post after "hex=", for web pages
// that take a signed request. The lobby sets the stages of this one.
namespace Common::Util {
class HexUtil : public HexText {
 public:
  static inline std::shared_ptr<ILogicDataPack> m_logicDataPack;
  static inline std::shared_ptr<IAesDec> m_aesDec;
  static inline std::shared_ptr<IHttpDataPack> m_httpDataPack;

  static std::string GetHexString(const Bytes& bytes) { return AsHex(m_httpDataPack.get(), bytes); }
  // What scripts give, as `XConvert::ToByte` takes it.
  static std::string GetHexString(const Value& obj, int iType) { return GetHexString(XConvert::ToByte(obj), iType); }
  static std::string GetHexString(const Bytes& obj, int iType) {
    return GetHexString(Sealed(m_logicDataPack.get(), m_aesDec.get(), obj, iType));
  }
};
}  // namespace Common::Util

// Scripts set the stages of this one.
namespace Framework::Net::Util {
class HexUtil : public HexText {
 public:
  static inline std::shared_ptr<ILogicDataPack> m_logicDataPack;
  static inline std::shared_ptr<IAesDec> m_aesDec;
  static inline std::shared_ptr<IHttpDataPack> m_httpDataPack;

  static std::string GetHexString(const Bytes& bytes) { return AsHex(m_httpDataPack.get(), bytes); }
  // What scripts give, as `XConvert::ToByte` takes it.
  static std::string GetHexString(const Value& obj, int iType) { return GetHexString(XConvert::ToByte(obj), iType); }
  static std::string GetHexString(const Bytes& obj, int iType) {
    return GetHexString(Sealed(m_logicDataPack.get(), m_aesDec.get(), obj, iType));
  }
};
}  // namespace Framework::Net::Util
