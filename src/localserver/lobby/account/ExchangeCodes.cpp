// The codes that players exchange for rewards, and the one by which the operator recognises a player.

#include "localserver/lobby/account/ExchangeCodes.h"

#include "engine/core/Regex.h"
#include "engine/core/Strings.h"
#include "engine/host/CheckedSetting.h"
#include "localserver/Calendar.h"
#include "localserver/GameData.h"
#include "localserver/economy/Grants.h"
#include "localserver/lobby/Arrival.h"
#include "localserver/lobby/account/Phones.h"
#include "net/records/lobby/AccountRecords.h"
#include "net/records/lobby/TaskRecords.h"

namespace localserver {

namespace {

constexpr size_t kMostAwards = 4;  // the reply always has so many

struct ExchangedCodes {
  std::vector<std::string> codes;
};

// Of the game that this one replaces, each for one player.
struct MovedAccounts {
  std::vector<std::string> codes;
};

// Written as "idxcount,idxcount".
Items ItemsIn(const std::string& text) {
  Items items;
  for (const std::string& item : str::Split(text, ',')) {
    const std::vector<std::string> numbers = str::Split(item, 'x');
    items.push_back({str::Parse<int>(numbers.at(0)), str::Parse<int64_t>(numbers.at(1))});
  }
  return items;
}

// Whether each entry has so many fields, and ends with items that the game knows.
bool AreCodes(const std::string& setting, size_t fieldCount) {
  const Regex items("^[0-9]{1,9}x[1-9][0-9]{0,8}(,[0-9]{1,9}x[1-9][0-9]{0,8})*$");
  return std::ranges::all_of(str::SplitSkippingEmpty(setting, '|'), [&](const std::string& entry) {
    const std::vector<std::string> fields = str::Split(entry, ':');
    return fields.size() == fieldCount && items.IsMatch(fields.back()) &&
           (!HasGameData() || std::ranges::all_of(ItemsIn(fields.back()), IsKnown, &Item::id));
  });
}

const CheckedSetting kExchangeCodes("exchange_codes", "\"code:idxcount,…|…\" with ids of the game",
                                    [](const auto& text) { return AreCodes(text, 2); });
const CheckedSetting kMigratedAccounts("migrated_accounts", "\"code:nickname:idxcount,…|…\" with ids of the game",
                                       [](const auto& text) { return AreCodes(text, 3); });

// The fields of one; none when it isn't there.
std::vector<std::string> EntryOf(const CheckedSetting& setting, const std::string& code) {
  for (const std::string& entry : str::Split(setting.Text(), '|')) {
    const std::vector<std::string> fields = str::Split(entry, ':');
    if (!code.empty() && fields.at(0) == code) return fields;
  }
  return {};
}

// What the player has won here makes way for what the other game's account held. What was paid for stays.
void ReplaceBelongings(Account& account, const Items& items) {
  account.props.clear();
  account.gold = account.gems = 0;
  Grant(account, items);
}

// The client can't know all that has changed, so it must log in again.
Bytes Migrate(Caller& caller, const std::string& code, const std::vector<std::string>& source) {
  std::vector<std::string>& moved = caller.server.ledger.Get<MovedAccounts>().codes;
  if (!caller.account.Get<BoundPhone>().isKnown) throw Refusal("必须绑定账号才能进行迁移哦");
  if (std::ranges::count(moved, code) > 0) throw Refusal("该账号已经迁移过了");
  moved.push_back(code);
  caller.account.nickName = source.at(1);
  ReplaceBelongings(caller.account, ItemsIn(source.at(2)));
  caller.server.LogIn(caller.account);
  return Refusal(Refusal::kBadSession, "账号迁移成功，请重新登录").ToErrorBlock();
}

Bytes Exchange(Caller& caller, const ExchangeCodeReqDef& request) {
  const std::string code = request.szExchangeCode;
  if (const auto source = EntryOf(kMigratedAccounts, code); !source.empty()) return Migrate(caller, code, source);
  const std::vector<std::string> entry = EntryOf(kExchangeCodes, code);
  if (entry.empty()) throw Refusal("兑换码不存在或已过期");
  const Items awards = ItemsIn(entry.at(1));
  std::vector<std::string>& used = caller.account.Get<ExchangedCodes>().codes;
  if (std::ranges::count(used, code) > 0) throw Refusal("您已经使用过该兑换码");
  if (!HasRoomFor(caller.account, awards)) throw Refusal("道具已达到数量上限，请使用后再来兑换");
  used.push_back(code);
  auto records = RecordsOf<ExchangeCodeAward>(Grant(caller.account, awards));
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
