/*
 * Counts the bytes under way on each connection in a `Link` that its two ends share, and holds the
 * clock while that link is busy. The client's end files the link under the pair of ports, and the
 * server's end takes it out again by the same pair. Changes to a link are made under the mutex of
 * the `Book` and followed by `Refresh`.
 */
#include "net/Traffic.h"

#include <array>
#include <map>
#include <mutex>
#include <set>

namespace {
constexpr int kClient = 0;
constexpr int kServer = 1;
}  // namespace

struct Traffic::Link {
  std::array<int64_t, 2> unhandled{};  // the bytes on their way to each side
  std::array<bool, 2> closed{};
  bool accepted = false;
  Clock::Hold hold;

  // A hold wears off, so each step of the exchange takes a new one.
  void Refresh() {
    // A request of 12 bytes makes `unhandled[kServer]` 12. The server announces an answer of 14
    // before it reports the 12 as handled, so one of the two counts is above zero until the client
    // has handled the 14.
    const bool busy = !accepted || closed[kClient] || closed[kServer] || unhandled[kClient] || unhandled[kServer];
    hold = busy && !(closed[kClient] && closed[kServer]) ? Clock::TakeHold() : nullptr;
  }
};

struct Traffic::Book {
  std::mutex mutex;
  std::multiset<uint16_t> ports;
  std::map<std::pair<uint16_t, uint16_t>, std::shared_ptr<Link>> unaccepted;  // by server and client port

  // Never destroyed, since sockets' threads may outlast the program's statics.
  static Book& Get() {
    static Book& book = *new Book;
    return book;
  }
};

Traffic::Port::Port(uint16_t number) : number_(number) {
  Book& book = Book::Get();
  const std::lock_guard lock(book.mutex);
  book.ports.insert(number);
}

Traffic::Port::~Port() {
  Book& book = Book::Get();
  const std::lock_guard lock(book.mutex);
  // Takes out one entry only; `erase` by number would drop every announcement of that port.
  book.ports.extract(number_);
  std::erase_if(book.unaccepted, [&](const auto& entry) {
    if (entry.first.first != number_) return false;
    // No server's end will come for this link, so its side is closed here and the client's close
    // can release the hold.
    entry.second->closed[kServer] = true;
    entry.second->Refresh();
    return true;
  });
}

Traffic::End Traffic::End::OfClient(uint16_t serverPort, uint16_t clientPort) {
  End end;
  Book& book = Book::Get();
  const std::lock_guard lock(book.mutex);
  if (!Clock::IsSimulated() || !book.ports.contains(serverPort)) return end;
  end.link_ = book.unaccepted[{serverPort, clientPort}] = std::make_shared<Link>();
  end.side_ = kClient;
  end.link_->Refresh();
  return end;
}

Traffic::End Traffic::End::OfServer(uint16_t serverPort, uint16_t clientPort) {
  End end;
  Book& book = Book::Get();
  const std::lock_guard lock(book.mutex);
  const auto entry = book.unaccepted.extract({serverPort, clientPort});
  if (!entry) return end;
  end.link_ = entry.mapped();
  end.side_ = kServer;
  end.link_->accepted = true;
  end.link_->Refresh();
  return end;
}

Traffic::End& Traffic::End::operator=(End&& other) {
  // A plain move would drop the old link without closing its side.
  Close();
  link_ = std::move(other.link_);
  side_ = other.side_;
  return *this;
}

void Traffic::End::Sending(size_t count) {
  if (!link_) return;
  const std::lock_guard lock(Book::Get().mutex);
  link_->unhandled[1 - side_] += count;
  link_->Refresh();
}

void Traffic::End::Handled(size_t count) {
  if (!link_) return;
  const std::lock_guard lock(Book::Get().mutex);
  link_->unhandled[side_] -= count;
  link_->Refresh();
}

void Traffic::End::Close() {
  if (!link_) return;
  const std::lock_guard lock(Book::Get().mutex);
  // A second close, such as the destructor's, changes nothing.
  if (!std::exchange(link_->closed[side_], true)) link_->Refresh();
}

void Traffic::End::Abandon() {
  if (!link_) return;
  const std::lock_guard lock(Book::Get().mutex);
  link_->closed = {true, true};
  link_->Refresh();
}
