#pragma once

#include <functional>
#include <map>
#include <source_location>
#include <stdexcept>

#include "net/XConvert.h"

namespace localserver {

// What no honest client sends. It ends the connection or the web request, and isn't logged as an error.
class BadMessage : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

// Warns once for each `what`, so that a request which nobody answers doesn't go unnoticed.
void LogUnhandled(const std::string& what);

// The next record of a request, which must be there.
template <WireRecord Request>
Request Take(RecordReader& reader) {
  const std::optional<Request> request = reader.TryRead<Request>();
  if (!request) throw BadMessage("a message is too short");
  return *request;
}

// The handlers of one channel, by message type. Each theme lists its own in a constant of its file:
//   const RoomHandlers kHandlers = {{GIFT_REQ_MSG, GiveGift}, {PING_MSG, Ping}};
// A handler has one of three forms; a message too short for its record never reaches it.
//   Result Ping(Context&);
//   Result GiveGift(Context&, const GiftReqDef&);
//   Result GiveGifts(Context&, const GiftsReqDef&, RecordReader& rest);
// `Channel` only tells apart the channels that have the same context.
template <class Context, class Result, class Channel = void>
class Handlers {
 public:
  using Handler = std::function<Result(Context&, RecordReader&)>;

  struct Row {
    Row(int type, Result (*handle)(Context&))
        : type(type), handler([handle](Context& context, RecordReader&) { return handle(context); }) {}
    template <WireRecord Request>
    Row(int type, Result (*handle)(Context&, const Request&))
        : type(type),
          handler([handle](Context& context, RecordReader& reader) { return handle(context, Take<Request>(reader)); }) {
    }
    template <WireRecord Request>
    Row(int type, Result (*handle)(Context&, const Request&, RecordReader&))
        : type(type), handler([handle](Context& context, RecordReader& reader) {
            return handle(context, Take<Request>(reader), reader);
          }) {}

    int type;
    Handler handler;
  };

  Handlers(std::initializer_list<Row> rows, std::source_location feature = std::source_location::current()) {
    for (const Row& row : rows) {
      if (All().emplace(row.type, row.handler).second) continue;
      throw std::logic_error(fmt::format("{}: type {} has a handler already", feature.file_name(), row.type));
    }
  }

  static bool Has(int type) { return All().contains(type); }
  // A type without a handler is logged, and gives the result's default.
  static Result Handle(int type, Context& context, ByteView message) {
    const auto found = All().find(type);
    if (found == All().end()) {
      LogUnhandled(fmt::format("type {} of {}", type, TypeName(typeid(Handlers))));
      return Result();
    }
    RecordReader reader = RecordReader::Quiet(message);
    return found->second(context, reader);
  }

 private:
  static std::map<int, Handler>& All() {
    static std::map<int, Handler> all;
    return all;
  }
};

}  // namespace localserver
