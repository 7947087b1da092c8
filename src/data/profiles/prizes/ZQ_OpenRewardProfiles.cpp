/*
 * Builds the signed address of the prize page from the user's id, token and the device's MAC
 * address, and opens it in a web view.
 */
#include "data/profiles/prizes/ZQ_OpenRewardProfiles.h"

#include "engine/core/Hashes.h"
#include "engine/host/Settings.h"
#include "engine/host/WebRequest.h"
#include "engine/reflect/Replaceable.h"
#include "platform/PlatformAPI.h"
#include "platform/WebView.h"

constexpr int kGameIdOnPrizePage = 77;

std::string ZQ_OpenRewardProfiles::GetUrl(int iUserId, const std::string& szToken, const std::string& szMac) {
  REPLACEABLE(iUserId, szToken, szMac);
  // The digest takes the token unescaped, though the query carries it escaped: user 5 with token
  // ab signs "5_ab_" followed by the salt. Game id and MAC address stay outside it.
  const std::string signature =
      hex::Encode(digest::Md5(fmt::format("{}_{}_{}", iUserId, szToken, Settings::Get("prize_page_salt"))));
  return fmt::format("{}userId={}&token={}&gameId={}&encrypt={}&deviceMac={}", PrizeUrl1(), iUserId,
                     WebRequest::Escape(szToken), kGameIdOnPrizePage, signature, WebRequest::Escape(szMac));
}

void ZQ_OpenRewardProfiles::ShowReward(int iUserID, const std::string& szUserToken) {
  REPLACEABLE(iUserID, szUserToken);
  JolviWebView::OpenWebView(GetUrl(iUserID, szUserToken, PlatformAPI::GetMacAddress()), PrizeUrl2(), "奖品", "1");
}
