#pragma once

#include "engine/core/Callback.h"
#include "net/http/UrlUtil.h"

class LuaTable;

// Calls the web server's game-logic actions for scripts. The session's parameters are added to the caller's, and a
// signature over a chosen part of them. Only a reply that can be read reaches the callback, as 0 and its plain text.
class ZQ_SendGameLogic : public Object {
 public:
  using Handler = Callback<void(int, const std::string&)>;

  // Each throws on a text that it can't decode.
  class CryptoUtil {
   public:
    static std::string Base64Encode(const std::string& plainText);
    static std::string Base64Decode(const std::string& base64EncodedData);
    static std::string Decrypt(const std::string& cipherText);
  };

  static Ref<ZQ_SendGameLogic> Instance();

  // The table's entry "signCheck" names those to sign, joined by "_".
  void LuaSendReq(const LuaTable& paramTable, const std::string& actionName, Handler onResponse, bool encryptResponse);
  // Signs all public fields but those that the record lists in a static `std::set<std::string> NotCheckSign`.
  void SendReq(const Value& dataTransferObject, const std::string& actionName, Handler onResponse,
               bool encryptResponse);
  void SendReq(Parameters parameters, Parameters signCheckParameters, const std::string& actionName, Handler onResponse,
               bool encryptResponse);

  // The request's body. Throws when the caller has used the name of a default parameter, or "sign".
  static std::string PrepareQueryString(Parameters parameters, Parameters signCheckParameters);
  static void AddDefaultParam(Parameters& parameters, Parameters& signCheckParameters);
  // A server may call these two on any thread.
  static std::string GenerateSign(Parameters signCheckParameters);
  static std::string ComputeHash(const std::string& plainText);

 private:
  ZQ_SendGameLogic();

  const std::string apiUrl;
};
