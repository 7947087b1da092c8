/*
 * Sends signed game-logic requests and decodes their replies. Both a Lua table and a reflected
 * record are reduced to two lists, the parameters to send and those to sign, which meet in the
 * last `SendReq`. `PrepareQueryString` then adds the session's defaults to both lists, signs the
 * second and encodes the first as the body. The reply is decoded before the handler sees it.
 */
#include "net/http/ZQ_SendGameLogic.h"

#include <algorithm>
#include <set>

#include "app/CenterServerManage.h"
#include "data/global/Ticks.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Hashes.h"
#include "engine/core/Log.h"
#include "engine/core/Strings.h"
#include "engine/host/Settings.h"
#include "engine/lua/LuaTable.h"
#include "net/Cipher.h"
#include "net/http/HttpUtil.h"
#include "net/http/SignedRequest.h"
#include "platform/PlatformAPI.h"

namespace {

void Add(Parameters& parameters, const std::string& name, const Value& value) {
  if (std::any_of(parameters.begin(), parameters.end(), [&](const auto& own) { return own.first == name; })) {
    throw std::invalid_argument("the parameter " + name + " is given twice");
  }
  parameters.emplace_back(name, value);
}

// As the server sorts: without regard to case first, then small letters before capitals.
void SortByName(Parameters& parameters) {
  std::sort(parameters.begin(), parameters.end(), [](const auto& a, const auto& b) {
    const int order = str::Lower(a.first).compare(str::Lower(b.first));
    // Names that differ only in case fall back to a reversed comparison, as "a" is greater than
    // "A" in ASCII: b, A, B, a becomes a, A, b, B.
    return order != 0 ? order < 0 : a.first > b.first;
  });
}

}  // namespace

std::string ZQ_SendGameLogic::CryptoUtil::Base64Encode(const std::string& plainText) {
  return base64::Encode(plainText);
}

std::string ZQ_SendGameLogic::CryptoUtil::Base64Decode(const std::string& base64EncodedData) {
  const std::optional<std::string> text = base64::Decode(base64EncodedData);
  if (!text) throw std::invalid_argument("the text isn't Base64");
  return *text;
}

std::string ZQ_SendGameLogic::CryptoUtil::Decrypt(const std::string& cipherText) {
  // A new cipher for each text, so that the CBC chain starts from the IV again.
  Cipher aes(Cipher::Kind::AesCbc, Cipher::Direction::Decrypt, Settings::Get("game_logic_aes_key"),
             Settings::Get("game_logic_aes_iv"));
  return aes.Run(Base64Decode(cipherText));
}

// The address is read once, when `Instance` is first called, so `ServerUrl` must be set before
// then.
ZQ_SendGameLogic::ZQ_SendGameLogic() : apiUrl(CenterServerManage::ServerUrl + "/gameLogic/") {}

Ref<ZQ_SendGameLogic> ZQ_SendGameLogic::Instance() {
  static ZQ_SendGameLogic& instance = *new ZQ_SendGameLogic;
  return &instance;
}

void ZQ_SendGameLogic::LuaSendReq(const LuaTable& paramTable, const std::string& actionName, Handler onResponse,
                                  bool encryptResponse) {
  Parameters parameters, toSign;
  // "uid_level" signs `uid` and `level`. A name that itself contains "_" can't be listed, and one
  // listed twice throws.
  for (const std::string& name : str::SplitSkippingEmpty(paramTable.Get("signCheck").ToString(), '_')) {
    Add(toSign, name, paramTable.Get(name));
  }
  for (const Value& key : paramTable.Keys()) {
    // Entries with other keys, such as the numbers of an array part, are not sent.
    if (key.GetKind() == Value::Kind::Text) Add(parameters, key.As<std::string>(), paramTable.Get(key));
  }
  SendReq(parameters, toSign, actionName, std::move(onResponse), encryptResponse);
}

void ZQ_SendGameLogic::SendReq(const Value& dataTransferObject, const std::string& actionName, Handler onResponse,
                               bool encryptResponse) {
  const Parameters parameters = UrlUtil::FieldsOf(dataTransferObject);
  Parameters toSign = parameters;
  if (const auto* exempt = UrlUtil::StaticFieldOf<std::set<std::string>>(dataTransferObject, "NotCheckSign")) {
    // Exempt fields leave only the signed copy; they are still sent.
    std::erase_if(toSign, [&](const auto& parameter) { return exempt->contains(parameter.first); });
  }
  SendReq(parameters, toSign, actionName, std::move(onResponse), encryptResponse);
}

void ZQ_SendGameLogic::SendReq(Parameters parameters, Parameters signCheckParameters, const std::string& actionName,
                               Handler onResponse, bool encryptResponse) {
  const std::string body = PrepareQueryString(std::move(parameters), std::move(signCheckParameters));
  HttpUtil::Post(apiUrl + actionName, body, [=](int result, const std::string& text) {
    // A failed request is only logged, so the handler can't count on being called.
    if (result != 0) return Log::Error("httpFailed -> {}", actionName);
    if (onResponse) onResponse(0, encryptResponse ? CryptoUtil::Decrypt(text) : CryptoUtil::Base64Decode(text));
  });
}

std::string ZQ_SendGameLogic::PrepareQueryString(Parameters parameters, Parameters signCheckParameters) {
  AddDefaultParam(parameters, signCheckParameters);
  // Added after the defaults and only to the sent list, since the signature can't cover itself.
  Add(parameters, "sign", GenerateSign(std::move(signCheckParameters)));
  SortByName(parameters);
  // Values are escaped first, so an "&" or "=" inside one can't be taken for a separator once the
  // Base64 is undone.
  return "req=" + CryptoUtil::Base64Encode(UrlUtil::GetQueryString(parameters, true));
}

void ZQ_SendGameLogic::AddDefaultParam(Parameters& parameters, Parameters& signCheckParameters) {
  // Read once for both lists: a second reading of the clock could sign another time than the one
  // sent.
  const Parameters defaults = {
      {"userId", ZQ_GlobalData::m_iUserId},
      {"userToken", ZQ_GlobalData::m_szUserToken},
      {"agentId", CenterServerManage::m_iAgentID},
      {"platform", CenterServerManage::m_iLoginType},
      {"mac", PlatformAPI::GetMacAddress()},
      {"timeStamp", ticks::LocalNow()},
      {"version", CenterServerManage::m_fClientVersion},
  };
  for (const auto& [name, value] : defaults) {
    // `Add` throws on a name that the caller has used already, so a default is neither doubled nor
    // overridden.
    Add(parameters, name, value);
    Add(signCheckParameters, name, value);
  }
}

std::string ZQ_SendGameLogic::GenerateSign(Parameters signCheckParameters) {
  // Only values enter the hash, without names or separators, so both sides must agree on the
  // order. For b=2 and a=1 the text is "12", followed by the salt. The values are unescaped here,
  // unlike in the query.
  SortByName(signCheckParameters);
  std::string values;
  for (const auto& [name, value] : signCheckParameters) values += value.ToString();
  return ComputeHash(values + SignedRequest::Salt());
}

std::string ZQ_SendGameLogic::ComputeHash(const std::string& plainText) {
  return hex::Encode(digest::Sha256(plainText));
}
