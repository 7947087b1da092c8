#pragma once

#include <string>
#include <vector>

// The input rules of the account screens. A `Verify…` gives 0 for acceptable input, else a code and a line in the log;
// a `Check…` gives the empty text for acceptable input, else the message for the player.
class ZQ_RegexHelper {
 public:
  static int VerifyNickname(const std::string& text);  // 1 width, 2 form
  static int VerifyPassword(const std::string& text);
  static int VerifyName(const std::string& text);          // takes any
  static int VerifyIDNumber(const std::string& text);      // 1 form, 2 region, 3 check character
  static bool VerifyPhoneNumber(const std::string& text);  // unlike the others: true when acceptable
  static int VerifyVoskAccount(const std::string& text);
  static int VerifyForgetAccount(const std::string& text);
  static int VerifyVoskPassword(const std::string& text);
  static int VerifySmsCode(const std::string& text);

  static std::string CheckNickname(const std::string& text);
  static std::string CheckPassword(const std::string& text);
  static std::string CheckName(const std::string& text);
  static std::string CheckIDNumber(const std::string& text);
  static std::string CheckPhoneNumber(const std::string& text);
  static std::string CheckVoskAccount(const std::string& text);
  static std::string CheckForgetAccount(const std::string& text);
  static std::string CheckVoskPassword(const std::string& text);
  static std::string CheckSmsCode(const std::string& text);

  // Tourists are named "qp_" and digits. The first asks only for that beginning.
  static bool JudgeIsTourist(const std::string& name);
  static bool JudgeIsTouristEx(const std::string& name);
  // The first ten such names in a text.
  static std::vector<std::string> CheckTouristAccount(const std::string& content);

  // Without white space and "&".
  static std::string deleteBlank(const std::string& text);
  // "?" and every character outside ASCII count twice.
  static int GetLength(const std::string& text);
};
