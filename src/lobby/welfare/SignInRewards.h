#pragma once

#include <string>
#include <vector>

// The JSON texts of reply 294, the monthly sign-in's. Gold is in the server's unit.

struct NewSignVipData {
  int increasePercent = 0;
  int vipLevel = 0;
};

// One of the five combinations that three cards can make.
struct NewSignAwardData {
  int index = 0;
  std::string awardStr;
  int awardNum = 0;
};

// A prize of the wheel, and the reply to a spin.
struct NewSignLottData {
  int expendPoint = 0;  // what the next spin costs
  int awardId = 0;      // the slot on which the wheel stops
  int propId = 0;
  int propNum = 0;
};

// Some servers write the keys with "lottery" for "lott".
struct NewSignInfoData {
  int alreadySign = 0;
  int awardPoint = 0;
  int expendPoint = 0;
  int lottNum = 0;
  std::vector<NewSignVipData> vipConfig;
  std::vector<NewSignAwardData> awardConfig;
  std::vector<NewSignLottData> lottAwardConfig;
  std::string lottRule;
  bool haveNewWelfare = false;
};

// The gold for having signed in.
struct SignedInGotRewardData {
  int awardIndex = 0;  // of the combination
  int basisAward = 0;
  int percent = 0;     // of the VIP level
  int newPercent = 0;  // of a newcomer
  std::string cardA;
  std::string cardB;
  std::string cardC;
  int awardNum = 0;  // all in all
  int addPoint = 0;  // towards the next spin
};

// What request and reply are about.
struct SignInRequest {
  static constexpr int kState = 11;
  static constexpr int kSignIn = 12;
  static constexpr int kSpin = 13;
};
