// The pages on which a player reads the mail and claims its awards.

#include "engine/core/Clock.h"
#include "engine/core/Strings.h"
#include "engine/reflect/Json.h"
#include "localserver/lobby/mail/Mailbox.h"
#include "localserver/pages/Web.h"
#include "net/records/lobby/MailRecords.h"

namespace localserver {

namespace {

constexpr const char* kNoSuchAward = "这封邮件没有可以领取的奖励";

template <class Reply>
HttpAnswer Json(const Reply& reply) {
  return {.body = ToJsonText(reply), .contentType = "application/json"};
}

// Refusals of awards are ordinary JSON answers with a reason that the client can show, unlike the
// refusal of a stranger.
HttpAnswer Refuse(const std::string& reason) { return Json(AwardInfo{AwardInfo::kRefused, reason}); }

std::string TimeText(int64_t unixSeconds) {
  // The letters keep seconds, while the clock takes milliseconds. Month, day and time are padded
  // to two digits, so 9:05 becomes 09:05.
  const DateTime time = DateTime::Local(unixSeconds * 1000);
  return fmt::format("{}-{:02}-{:02} {:02}:{:02}", time.year, time.month, time.day, time.hour, time.minute);
}

SystemDataItem RecordOf(const MailedLetter& letter) {
  // Ids and counts become two texts joined by commas, in which the same position belongs to the
  // same award.
  const auto [ids, counts] = TextsOf(letter.awards, ",");
  const int status = letter.isClaimed ? SystemDataItem::kClaimed : SystemDataItem::kClaimable;
  return {.id = letter.id,
          .logDate = TimeText(letter.sentAt),
          .content = letter.text,
          .awardId = ids,
          .awardNum = counts,
          .awardStatus = letter.awards.empty() ? SystemDataItem::kNoAward : status};
}

AwardDataItem RecordOf(const RankingLetter& letter) {
  return {.rankDate = letter.place.date,
          .rankNum = letter.place.rank,
          .ifFree = letter.place.kind,
          .awardId = letter.award.id,
          .awardNum = static_cast<int>(letter.award.count),
          .awardIsGet = letter.isClaimed ? AwardDataItem::kClaimed : AwardDataItem::kClaimable};
}

// The type of the letter picks the RecordOf above, whose result must fit the data of List. An
// empty mailbox is marked by `ret` as well as by the empty list.
template <class List>
HttpAnswer Listed(const auto& letters) {
  List list{.ret = letters.empty() ? kNoLetters : 0};
  for (const auto& letter : letters) list.data.push_back(RecordOf(letter));
  return Json(list);
}

HttpAnswer ListLetters(Account& account, const HttpRequest&) {
  // The hooks run before the letters are looked up, so whatever they change in the mailbox is
  // already in this list.
  MailHooks::RaiseOpening(account);
  std::vector<MailedLetter>& letters = account.Get<Mailbox>().letters;
  // Opening the page counts as reading all of it; no letter is marked singly.
  for (MailedLetter& letter : letters) letter.isRead = true;
  return Listed<SystemData>(letters);
}

HttpAnswer ListRankingLetters(Account& account, const HttpRequest&) {
  return Listed<AwardData>(account.Get<Mailbox>().rankingLetters);
}

// All or nothing, since the client books what the letter says.
HttpAnswer Pay(Account& account, const Items& awards, bool& isClaimed) {
  // The flag is a reference into the letter itself, so setting it below is what stops a second
  // claim. It is set only after the room was checked and the awards granted, so a player without
  // room can come back later.
  if (isClaimed) return Refuse("这封邮件的奖励已经领取过了");
  if (!HasRoomFor(account, awards)) return Refuse("道具已达到数量上限，请使用后再来领取");
  Grant(account, awards);
  isClaimed = true;
  return Json(AwardInfo{});
}

HttpAnswer ClaimLetter(Account& account, const HttpRequest& request) {
  // Text that is no number leaves this empty, which equals no letter's id, so the search ends in
  // the refusal below.
  const std::optional<int> id = str::TryParse<int>(request.Parameter("rankId"));
  for (MailedLetter& letter : account.Get<Mailbox>().letters) {
    if (letter.id == id && !letter.awards.empty()) return Pay(account, letter.awards, letter.isClaimed);
  }
  return Refuse(kNoSuchAward);
}

HttpAnswer ClaimRankingLetter(Account& account, const HttpRequest& request) {
  const std::optional<int> rank = str::TryParse<int>(request.Parameter("rankNum"));
  const std::optional<int> kind = str::TryParse<int>(request.Parameter("rankType"));
  // Both must be present before they are dereferenced for the place.
  if (!rank || !kind) return Refuse(kNoSuchAward);
  const RankingPlace place{request.Parameter("rankDate"), *rank, *kind};
  for (RankingLetter& letter : account.Get<Mailbox>().rankingLetters) {
    // Ranking letters have no id of their own here; date, rank and kind together tell them apart.
    if (letter.place == place) return Pay(account, {letter.award}, letter.isClaimed);
  }
  return Refuse(kNoSuchAward);
}

// A stranger is refused by the status, since the client would take a list with any `ret` for the player's mail.
template <HttpAnswer (*page)(Account&, const HttpRequest&)>
HttpAnswer ForOwner(LocalServer& server, const HttpRequest& request) {
  // The page gets the account of the session's owner and never looks one up from a parameter.
  Account* account = OwnerOf(server, request);
  return account ? page(*account, request) : HttpAnswer{"登录已失效，请重新登录", kForbidden};
}

// The page is a template argument, so each entry here goes through the check of the owner first. A
// page added without ForOwner would lack it.
const Pages kPages = {
    {"/h5/getSystemMsgs.do", ForOwner<ListLetters>},
    {"/h5/getAwardMsgs.do", ForOwner<ListRankingLetters>},
    {"/h5/getSystemAward.do", ForOwner<ClaimLetter>},
    {"/h5/getMatchAward.do", ForOwner<ClaimRankingLetter>},
};

}  // namespace

}  // namespace localserver
