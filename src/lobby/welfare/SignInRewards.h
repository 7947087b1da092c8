#pragma once

#include <string>

// The JSON texts of reply 294 that grant something.

// A draw of the monthly sign-in.
struct NewSignLottData {
  int expendPoint = 0;
  int awardId = 0;
  int propId = 0;
  int propNum = 0;
};

// The gold for having signed in.
struct SignedInGotRewardData {
  int awardIndex = 0;
  int basisAward = 0;
  int percent = 0;
  int newPercent = 0;
  std::string cardA;
  std::string cardB;
  std::string cardC;
  int awardNum = 0;
  int addPoint = 0;
};
