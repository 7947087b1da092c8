#include "requests/RequestWatch.h"

#include "engine/core/Clock.h"
#include "net/http/HttpDispatcher.h"
#include "ui/kit/ZQ_LbScreenColliderPanel.h"

RequestWatch::RequestWatch(const std::map<int, double>& sent, void (*giveUp)(int type)) : sent_(sent), giveUp_(giveUp) {
  HttpDispatcher::RequestFailed.Add([this](int type) { NoteFailure(type); });
}

// Of two of a type the older fails first, and that was given up before the other went out.
void RequestWatch::NoteFailure(int type) {
  if (!TakeLate(type) && sent_.contains(type)) giveUp_(type);
}

void RequestWatch::Update() {
  constexpr double kLongestWait = ZQ_LbScreenColliderPanel::NORMAL_LOCK_DELAY_TIME;
  for (const auto& [type, sent] : std::map(sent_)) {
    if (Clock::Now() <= sent + kLongestWait || !sent_.contains(type)) continue;
    givenUp_.insert(type);
    giveUp_(type);
  }
}

bool RequestWatch::IsAnySlow() const {
  constexpr double kSlow = 1;
  return std::ranges::any_of(sent_, [](const auto& request) { return Clock::Now() - request.second >= kSlow; });
}
