#pragma once

#include <string>

// The prize web page. Its address holds the user's token, so it must never be logged.
class ZQ_OpenRewardProfiles {
 public:
  // Scripts set both. The first ends with the separator that the query follows.
  static std::string PrizeUrl1() { return prizeUrl1_; }
  static void PrizeUrl1(const std::string& value) { prizeUrl1_ = value; }
  static std::string PrizeUrl2() { return prizeUrl2_; }
  static void PrizeUrl2(const std::string& value) { prizeUrl2_ = value; }

  static std::string GetUrl(int iUserId, const std::string& szToken, const std::string& szMac);
  static void ShowReward(int iUserID, const std::string& szUserToken);

 private:
  static inline std::string prizeUrl1_;
  static inline std::string prizeUrl2_;
};
