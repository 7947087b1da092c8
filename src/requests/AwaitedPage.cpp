/*
 * Sends requests for plain web pages and remembers when each was asked, so that the lobby can tell
 * when one is slow. The list holds weak pointers: it doesn't keep a request alive, and one that is
 * finished or destroyed no longer counts.
 */
#include "requests/AwaitedPage.h"

#include "engine/core/Clock.h"
#include "requests/RequestWatch.h"
#include "ui/kit/ZQ_LbScreenColliderPanel.h"

namespace {

struct AwaitedPage {
  std::weak_ptr<WebRequest> request;
  double askedAt = 0;

  bool IsAwaited() const {
    const auto underWay = request.lock();
    return underWay && !underWay->IsDone();
  }
};
std::vector<AwaitedPage> pages;

}  // namespace

std::shared_ptr<WebRequest> AskPage(const std::string& url, WebRequest::Handler onDone) {
  // Dropping ended pages here keeps the list from growing with each page asked.
  std::erase_if(pages, [](const AwaitedPage& page) { return !page.IsAwaited(); });
  const auto request = WebRequest::Create(url);
  // The limit and the handler are set before `Send`, so they hold from the start.
  request->silenceLimit = ZQ_LbScreenColliderPanel::NORMAL_LOCK_DELAY_TIME;
  request->onDone = std::move(onDone);
  request->Send();
  pages.push_back({request, Clock::Now()});
  return request;
}

bool IsAnyPageSlow() {
  return std::ranges::any_of(pages, [](const AwaitedPage& page) {
    // Ended pages stay listed until the next `AskPage`, hence the first test. A page asked at 100
    // counts as slow from 101 on.
    return page.IsAwaited() && Clock::Now() - page.askedAt >= RequestWatch::kSlow;
  });
}
