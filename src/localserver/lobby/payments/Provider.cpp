// The pretend payment provider: the page that an order's QR code leads to, and its one button.
#include "data/profiles/ZQ_InfullProfiles.h"
#include "engine/core/Strings.h"
#include "localserver/GameData.h"
#include "localserver/economy/Recharge.h"
#include "localserver/lobby/payments/PayPages.h"
#include "localserver/lobby/payments/TopUps.h"

namespace localserver {

namespace {

// Page puts its content in place of $content. The no-referrer rule matters because the page's
// address carries the order's signature, which a browser could otherwise pass on.
constexpr const char* kFrame = R"(<!doctype html>
<html lang="zh-CN"><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<meta name="referrer" content="no-referrer"><title>模拟支付</title>
<style>
  body { margin: 0; min-height: 100vh; display: grid; place-items: center; font-family: sans-serif; text-align: center;
         color: #d9f5ff; background: linear-gradient(#12479a, #04122e); }
  main { width: 20em; padding: 1.5em 2em; border: 3px solid #ffd24a; border-radius: 1.2em; background: #0a2558; }
  h1, .price { color: #ffd24a; }
  .price { font-size: 2.6em; margin: 0.3em; }
  button { width: 100%; padding: 0.6em; border: 0; border-radius: 2em; font-size: 1.3em; font-weight: bold;
           color: #fff; background: linear-gradient(#4fc62e, #23901c); cursor: pointer; }
  small { display: block; margin-top: 1.5em; color: #8fbbe6; }
</style>
<main><h1>模拟支付</h1>$content
<small>这是本地服务器的模拟支付，不会扣除任何真实货币。</small></main>
</html>)";

// Turns the five characters that HTML gives a meaning into numeric references, so "<" becomes
// "&#60;". They are all ASCII, so the bytes of Chinese text pass through whole.
std::string Escaped(std::string_view text) {
  std::string escaped;
  for (const char c : text) {
    escaped += str::Contains("<>&\"'", {&c, 1}) ? fmt::format("&#{};", int{c}) : std::string(1, c);
  }
  return escaped;
}

// The content goes in as it stands, so whoever builds it must have escaped it already.
HttpAnswer Page(const std::string& content, int status = 200) {
  return {str::Replace(kFrame, "$content", content), status, "text/html; charset=utf-8"};
}

std::string Notice(std::string_view text) { return fmt::format("<p>{}</p>", Escaped(text)); }

// The price is the order's first goods entry, which OpenTopUp fills with hundredths of a point. A
// count of 3000 shows as ￥30, one yuan to the point.
std::string Bill(const Order& order) {
  NeedGameData();
  return Notice(ZQ_InfullProfiles::GetProductInfoByItemID(order.goodsId).m_szName) +
         fmt::format(R"(<p class="price">￥{}</p>)", order.goods.at(0).count / kOnePoint) +
         Notice("订单号 " + order.id);
}

// The form sends the order and its signature back, since Pay checks both again and keeps nothing
// from the page shown before.
std::string Button(const Order& order, const std::string& signature) {
  return fmt::format(R"(<form method="post" action="/pay/confirm"><input type="hidden" name="order" value="{}">)"
                     R"(<input type="hidden" name="sign" value="{}"><button>确认支付</button></form>)",
                     Escaped(order.id), Escaped(signature));
}

HttpAnswer ShowOrder(LocalServer& server, const HttpRequest& request) {
  const Order* order = SignedOrder(server.ledger, request.Parameter("order"), request.Parameter("sign"));
  if (!order) return Page(Notice("订单不存在，或签名错误"), kForbidden);
  // The owner needs no null check: SignedOrder has just found the order through it.
  const bool isPaid = IsPaid(*OwnerOfOrder(server.ledger, order->id), order->id);
  return Page(Bill(*order) + (isPaid ? "<h2>支付成功，请返回游戏</h2>" : Button(*order, request.Parameter("sign"))));
}

// A wrong signature changes nothing here and falls through to ShowOrder, which gives the forbidden
// page. An order paid before also falls through, and is shown as paid.
HttpAnswer Pay(LocalServer& server, const HttpRequest& request) {
  if (const Order* order = SignedOrder(server.ledger, request.Parameter("order"), request.Parameter("sign"))) {
    try {
      MarkPaid(*OwnerOfOrder(server.ledger, order->id), order->id);
    } catch (const Refusal& refusal) {
      return Page(Notice(refusal.what()), kForbidden);
    }
  }
  return ShowOrder(server, request);
}

const Pages kPages = {{"/pay", ShowOrder}, {"/pay/confirm", Pay}};

}  // namespace

}  // namespace localserver
