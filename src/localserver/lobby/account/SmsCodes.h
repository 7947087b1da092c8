#pragma once

#include <string>
#include <vector>

#include "localserver/Calendar.h"
#include "localserver/States.h"

namespace localserver {

struct Account;
class Chance;

// The codes that prove who has a phone. There is no telephone here, so each is delivered twice: as a letter to its
// account, and as the file "sms/<phone>.txt" of the data folder, for those who can't log in. The setting "sms_code"
// fixes the digits for scripts.
class SmsCodes : public State {
 public:
  // `type` is an `SmsPurpose`. Throws a `Refusal` when it is asked too often, or for what is no phone.
  void Send(Account& account, const std::string& phone, int type, Chance& chance);
  // A code is good once, for its account, phone and type. Throws a `Refusal`, and a few misses end the code. Call it
  // after all other checks, since a request that fails doesn't give the code back.
  void Spend(const Account& account, const std::string& phone, int type, const std::string& digits);

 private:
  struct Code {
    int accountId = 0;
    int type = 0;
    std::string phone;
    std::string digits;  // empty once it is spent
    int64_t sentAt = 0;  // Unix seconds
    int misses = 0;
    Daily<int> sentToday;
  };

  Code& Of(const Account& account, int type);

  std::vector<Code> codes_;  // the last one of each account and type
};

// Whole numbers of eleven digits only; the client's own rule lets more pass.
bool IsPhone(const std::string& text);

}  // namespace localserver
