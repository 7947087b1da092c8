#pragma once

#include "localserver/pages/Web.h"

// What the pages of the pay server are written with.
namespace localserver {

// Of points that an account may buy in a day, and of those that it may spend.
inline constexpr int kMostPointsADay = 5000;
inline constexpr const char* kDailyLimitReached = "今日充值已经达到上限啦，请明天继续吧！";
inline constexpr const char* kNotForSale = "该商品暂未出售";
inline constexpr const char* kNoSuchOrder = "订单不存在";

[[noreturn]] inline void Refuse(const std::string& text) { throw Refusal(1, text); }

// The account that "userId" names; it refuses unless "userToken" is that account's.
Account& AskerOf(LocalServer& server, const HttpRequest& request);
// Nothing when the parameter is missing or no number.
std::optional<int> NumberIn(const HttpRequest& request, const std::string& name);

// Makes a page of one that may throw a `Refusal`. Its changes are undone then, and `word` gives the answer for the
// text.
template <auto page, auto word>
HttpAnswer Refusing(LocalServer& server, const HttpRequest& request) {
  try {
    return {page(server, request)};
  } catch (const Refusal& refusal) {
    server.ledger.Undo();
    return {word(refusal.what())};
  }
}

}  // namespace localserver
