// The codes that players exchange for rewards, and the one by which the operator recognises a player.

#include "localserver/lobby/account/ExchangeCodes.h"

#include "engine/core/Strings.h"
#include "engine/host/Settings.h"
#include "localserver/Calendar.h"
#include "localserver/economy/Grants.h"
#include "localserver/lobby/Arrival.h"
#include "net/records/lobby/AccountRecords.h"
#include "net/records/lobby/TaskRecords.h"

namespace localserver {

namespace {

constexpr int kRefused = 1;
constexpr size_t kMostAwards = 4;  // the reply always has so many

struct ExchangedCodes {
  std::vector<std::string> codes;
};

// The setting lists them as "code:idxcount,idxcount|code:…".
Items AwardsOf(const std::string& code) {
  for (const std::string& entry : str::Split(Settings::Get("exchange_codes"), '|')) {
    const std::vector<std::string> parts = str::Split(entry, ':');
    if (parts.at(0) != code || code.empty()) continue;
    Items awards;
    for (const std::string& award : str::Split(parts.at(1), ',')) {
      const std::vector<std::string> numbers = str::Split(award, 'x');
      awards.push_back({str::Parse<int>(numbers.at(0)), str::Parse<int64_t>(numbers.at(1))});
    }
    return awards;
  }
  throw Refusal(kRefused, "兑换码不存在或已过期");
}

Bytes Exchange(Caller& caller, const ExchangeCodeReqDef& request) {
  const std::string code = request.szExchangeCode;
  const Items awards = AwardsOf(code);
  std::vector<std::string>& used = caller.account.Get<ExchangedCodes>().codes;
  if (std::ranges::count(used, code) > 0) throw Refusal(kRefused, "您已经使用过该兑换码");
  if (!HasRoomFor(caller.account, awards)) throw Refusal(kRefused, "道具已达到数量上限，请使用后再来兑换");
  used.push_back(code);
  std::vector<ExchangeCodeAward> records;
  for (const Item& award : Grant(caller.account, awards)) {
    records.push_back({award.id, static_cast<int32_t>(award.count)});
  }
  records.resize(kMostAwards);
  return XConvert::ToByte(ExchangeCodeResDef{}, records);
}

// The client shows nothing but digits and small letters.
std::string DrawBindCode(Chance& chance) {
  constexpr std::string_view kCharacters = "23456789abcdefghjkmnpqrstuvwxyz";
  constexpr int kLength = 8;
  std::string code;
  while (code.size() < kLength) code += kCharacters[chance.Range(0, kCharacters.size())];
  return code;
}

void OfferExchange(Caller&, AuthenticationReply& reply) {
  constexpr int kExchange = 21, kWithBindCode = 1;
  reply.parameters.Set(kExchange, kWithBindCode);
}

const LobbyHandlers kHandlers = {{ZQ_LbMsgType::EXCHANGE_CODE, Exchange}};
const ArrivalHooks kHooks({.authenticating = OfferExchange});

}  // namespace

int BindCode::SecondsLeft() const { return std::max<int64_t>(expiresAt - calendar::Now(), 0); }

const BindCode& CurrentBindCode(Caller& caller) {
  constexpr int64_t kLifetime = 600;
  BindCode& current = caller.account.Get<BindCode>();
  if (current.SecondsLeft() == 0) {
    current = {DrawBindCode(caller.server.chance.Of("bind codes")), calendar::Now() + kLifetime};
  }
  return current;
}

}  // namespace localserver
