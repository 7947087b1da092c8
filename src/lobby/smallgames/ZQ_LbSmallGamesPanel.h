#pragma once

#include <string>

#include "net/records/lobby/ServerRecords.h"
#include "ui/framework/PopUpPanel.h"

class UIButton;
class UISprite;

// The door to the games that aren't fishing rooms: a tile for each that the server offers. It checks a game's state and
// price, downloads it, tells it where its server is, and loads its scene. A game is named by its code, such as "DZPK".
class ZQ_LbSmallGamesPanel : public PopUpPanel {
 public:
  static constexpr int kUnlockBet = 100;  // opens the games in the lobby; the rooms offer them above it

  Ref<UIButton> closeBtn;
  Ref<UISprite> szgBtn;  // the aquarium
  Ref<UISprite> kxddzBtn;
  Ref<UISprite> dzpkBtn;
  Ref<UISprite> lhdbBtn;
  Ref<UISprite> zzmjBtn;
  Ref<UISprite> yzzjBtn;
  int blockCenterServer = -1;  // the server on which the player still has a seat
  SmallGameInfo blockSmallGameInfo;

  // Whether the game has a tile.
  static bool CheckBtnShow(const std::string& gameName);

  void Start() override;
  void SetVisible(bool bVisible);
  void OnClick(GameObject& go) override;

  void EnterSmallGame(const std::string& gameName);
  void DoEnterSmallGame(const std::string& gameName);
  // Chooses a server of that room type, or with -1 any, and leaves it in `GlobalData`. False when the game has none.
  bool SetGlobalConfData(const std::string& module, int roomTypeId);

  // Into the game that the player has asked for in a fishing room.
  void AutoEnterSmallGame();
  // Back into the game that holds the player.
  void onBlockInSmallGame(int iCenterServerID, const SmallGameInfo& info);

 private:
  void ReturnToModeTiles();
  void LoadGame(const std::string& gameName);
};
