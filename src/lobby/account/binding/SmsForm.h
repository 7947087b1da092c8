#pragma once

#include <string>

#include "ui/framework/PopUpPanel.h"

class UIButton;
class UIInput;
class UILabel;

// A form of the lobby's message channel with a phone number and an SMS code. All of them share one wait for the next
// code, which begins when the server has sent one, and which closing them doesn't end.
class SmsForm : public PopUpPanel {
 public:
  bool countDownEnable = false;
  int cdSeconds = 0;  // as shown

  void UpdateCodeTime();
  // The lobby's mediator calls it for the form that is open.
  virtual void OnSMSCodeSuccess();
  // The server has bound the phone that this form has sent.
  void KeepPhone();

 protected:
  // Shows what is left of the wait, unless that is hardly anything.
  void ResumeCountdown();
  // The player types the code next, so its field gets the keyboard.
  void SendCodeTo(const std::string& phone, const std::string& sessionId, const std::string& code);

  virtual UIButton& CodeButton() = 0;
  virtual UILabel& CodeCaption() = 0;
  virtual UIInput& CodeInput() = 0;
  virtual std::string WaitText() const;

  std::string sentPhone_;

 private:
  void Update() override;
};
