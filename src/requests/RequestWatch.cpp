/*
 * Follows requests by type and number, from `Begin` to an answer, a failure or the time limit. The
 * send times live in the sender's own map, which `giveUp_` shortens, while the numbers stay here.
 * Numbers given up are kept, so that a reply that still comes can be recognised as late.
 */
#include "requests/RequestWatch.h"

#include "engine/core/Clock.h"
#include "net/http/HttpDispatcher.h"
#include "ui/kit/ZQ_LbScreenColliderPanel.h"

RequestWatch::RequestWatch(std::map<int, double>& sent, void (*giveUp)(int type)) : sent_(sent), giveUp_(giveUp) {
  // The listener holds `this` and isn't removed here, so the watch must last as long as failures
  // are announced.
  HttpDispatcher::RequestFailed.Add([this](int type, int number) { NoteFailure(type, number); });
}

void RequestWatch::Begin(int type) {
  sent_[type] = Clock::Now();
  // Reads the number posted last, so `Begin` must directly follow the sending.
  numbers_[type] = HttpDispatcher::lastPosted;
}

void RequestWatch::NoteFailure(int type, int number) {
  if (IsUnderWay(type, number)) giveUp_(type);
  // A request that has failed gets no late reply, so its number needn't be kept.
  givenUp_.erase(number);
}

void RequestWatch::Update() {
  constexpr double kLongestWait = ZQ_LbScreenColliderPanel::NORMAL_LOCK_DELAY_TIME;
  // Loops over a copy, because `giveUp_` erases from `sent_`; the second test skips types that
  // went meanwhile.
  for (const auto& [type, sent] : std::map(sent_)) {
    if (Clock::Now() <= sent + kLongestWait || !sent_.contains(type)) continue;
    // Noted before `giveUp_`, whose listeners may send the type again. If 7 is given up and 8 goes
    // out, 7 must be the one noted.
    givenUp_.insert(numbers_[type]);
    giveUp_(type);
  }
}

bool RequestWatch::IsAnySlow() const {
  return std::ranges::any_of(sent_, [](const auto& request) { return Clock::Now() - request.second >= kSlow; });
}

bool RequestWatch::IsUnderWay(int type, int number) const {
  const auto last = numbers_.find(type);
  return sent_.contains(type) && last != numbers_.end() && last->second == number;
}

// What wasn't received by the web channel, but made up by a script, has no number, and answers any.
bool RequestWatch::IsAnswered(int type) const {
  return HttpDispatcher::answered == 0 ? sent_.contains(type) : IsUnderWay(type, HttpDispatcher::answered);
}

bool RequestWatch::TakeLate() {
  if (givenUp_.erase(HttpDispatcher::answered) == 0) return false;
  late_ = HttpDispatcher::answered;
  return true;
}

// Stays true while the same reply is handled. The test for 0 keeps made-up replies, which have no
// number, from counting as late.
bool RequestWatch::IsLate() const { return late_ != 0 && late_ == HttpDispatcher::answered; }

void RequestWatch::Clear() {
  // `numbers_` may stay, since a number counts only while its type is in `sent_`.
  sent_.clear();
  givenUp_.clear();
}
