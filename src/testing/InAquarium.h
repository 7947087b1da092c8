#pragma once

#include <vector>

#include "localserver/pets/Aquarium.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "testing/InLobby.h"

class ZQ_FPMainMediator;
class ZQ_PetBase;

// A fresh account, whose aquarium has a newcomer's two ripe pets. Set up `Kept()`, then call `EnterAquarium`.
class BeforeAquarium : public BeforeLobby {
 protected:
  // Loads the aquarium's scene, and returns when its menus take input. Throws when it doesn't get that far.
  static void EnterAsANewcomer();
  // Likewise, but with neither the day's award nor the guide in the way.
  void EnterAquarium();
  // By the return button and its confirmation.
  void LeaveAquarium();

  // The server's side.
  localserver::Aquarium& Kept() { return localserver::Aquarium::Of(user.account); }
  // Puts hungry pets of these kinds in place of the first two, with the ids 1, 2 and so on.
  void Stock(const std::vector<int>& kinds);
  void RipenAll();
  // The day's first entry is made beforehand, since from some level on it brings a neighbour who helps a pet.
  void SetLevel(int level);

  static ZQ_FPMainMediator& Panels();
  static ZQ_PetBase& Pet(int id);
  static void Tap(int petId);
  // A reply as if the web server had sent it.
  static void Receive(int type, const Bytes& reply);
  // Waits until it can be pressed, and then for what it opens to have come in.
  static void PressAndWait(std::string_view name);
  // Waits for the alert, answers it, and gives its text.
  static std::string TakeAlert(std::string_view button = "alert_confirm_btn");
  // Until no drop flies, no pellet is in the water, and the server has heard of everything.
  static void Settle();
  // Settles, and compares the model and the counters with the server's aquarium.
  void ExpectAgreement();

 private:
  void BeginTheDay();
};

// A newcomer's aquarium, without the guide.
class InAquarium : public BeforeAquarium {
 protected:
  void SetUp() override { EnterAquarium(); }
};
