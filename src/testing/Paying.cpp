/*
 * Plays the payer by calling the local server's pages directly, with no browser or socket between,
 * and puts coupons into the catalogue that a payment can draw on.
 */
#include "testing/Paying.h"

#include "data/profiles/ZQ_PropManage.h"
#include "engine/core/Strings.h"
#include "engine/host/WebRequest.h"
#include "localserver/GameData.h"
#include "localserver/pages/Web.h"

namespace paying {

localserver::HttpAnswer Visit(localserver::LocalServer& server, const std::string& path,
                              const std::map<std::string, std::string>& parameters) {
  // Commits what the ledger has pending before the page is answered.
  server.ledger.Commit();
  return localserver::Pages::Answer(server, {path, parameters});
}

localserver::HttpAnswer PayAt(localserver::LocalServer& server, const std::string& address) {
  std::map<std::string, std::string> form;
  // "?a=1&b=x%20y" becomes a = "1" and b = "x y". Unescaping comes after the splitting, so an
  // escaped "&" or "=" stays inside its value. An address without "?" throws.
  for (const std::string& member : str::Split(str::Split(address, '?').at(1), '&')) {
    const std::vector<std::string> sides = str::Split(member, '=');
    form[sides.at(0)] = WebRequest::Unescape(sides.at(1));
  }
  return Visit(server, "/pay/confirm", form);
}

void AddCoupon(int id, int discount, int leastPrice) {
  localserver::NeedGameData();
  // Replaces any entry with the same id.
  ZQ_PropManage::m_dicPropDes[id] = std::make_shared<PropDescription>(PropDescription{
      .iPropID = id,
      .iMaxNum = 99,
      .strPropDepict = {fmt::format("{}点券优惠券", discount), "", fmt::format("满{}点券可用", leastPrice)},
      .iLimit = leastPrice,
      .iDiscount = discount,
      .bIsCoupons = 1});
}

}  // namespace paying
