#pragma once

#include "lobby/account/safety/SafetyPanel.h"

class UIInput;

// A form that ends with a phone number and the SMS code that was sent to it.
class SafetyForm : public SafetyPanel {
 public:
  Ref<UIButton> alert_cancel_btn;
  Ref<UIInput> phone_number_input;
  Ref<UIInput> verfication_code_input;

  // The form starts hidden.
  void Start() override;
  virtual void ShowPanel();
  virtual void ClosePanel();
  // Empties every field.
  void Clear();
  bool CheckInput();
  Routine ConfirmCoroutine(std::string url);

 protected:
  void Open();
  void AskForCode();
  void Send();
  // The fields with which each confirming query ends.
  Query WithCode(Query query) const;
  // Of the last two fields.
  std::string CodeComplaint() const;

  virtual std::string PhoneComplaint() const;
  virtual std::string FirstComplaint() const = 0;
  virtual std::string ConfirmUrl() const = 0;
  virtual void OnConfirmed() = 0;
  virtual void OnUnreachable() {}
};
