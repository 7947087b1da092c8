#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "net/records/lobby/AccountRecords.h"
#include "ui/framework/PopUpPanel.h"

class UIButton;
class UILabel;
class WebRequest;

// A panel that guards the account by the web server's safety pages. Each step is one request, which is abandoned when
// the panel closes. Its addresses hold secrets, and must never be logged.
class SafetyPanel : public PopUpPanel {
 public:
  Ref<UIButton> alert_code_btn;  // asks for an SMS code
  Ref<UILabel> code_lab;
  int leftTime = 0;  // seconds until it may be pressed again

  void Countdown();
  void SetTimeLab();
  void CacelTime();
  Routine SendSmsCode(std::string phoneNum);

  // For every button that ends the way through the account's security. When the play-time limit has sent the player
  // on that way, this leaves the game.
  static void LeaveSecurity();

 protected:
  using Query = std::vector<std::pair<std::string_view, std::string>>;

  // `page` ends where the query begins: "checkPhone.do?". The second writes the user and the token first.
  static std::string PageUrl(std::string_view page, const Query& query);
  static std::string SessionUrl(std::string_view page, Query query);

  virtual int SmsCodeType() const = 0;
  virtual std::string SmsUrl(const std::string& phone) const;

  // The first that isn't empty.
  static std::string FirstOf(std::initializer_list<std::string> complaints);

  // Shows why a request has failed; a page that refuses has answered.
  static std::optional<SafetyData> AnswerOf(const WebRequest& request);
  // Whether the page has done what it was asked to; shows why not.
  static bool IsDone(const WebRequest& request);
};
