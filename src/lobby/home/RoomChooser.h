#pragma once

#include <deque>
#include <string>
#include <vector>

#include "ui/framework/BasePanel.h"

struct FishLobbyInfoDef;

// What the choosers of classic, super and energy rooms share: tiles that download their room's modules, and the way
// from a chosen room over a server and the equipment check to the request that starts the game.
class RoomChooser : public BasePanel {
 public:
  using Servers = std::vector<std::shared_ptr<FishLobbyInfoDef>>;

  int m_iEnterRoomType = 0;
  int m_iFindRoomResult = 0;  // of the last entry check
  int m_CurClickType = 0;     // the room whose tables are wanted
  bool bStarted = false;

  // By tile.
  std::vector<Ref<GameObject>> m_arrDownloadBtn;
  std::vector<Ref<GameObject>> m_arrCircleProgress;
  std::vector<bool> m_arrIsDownloading;
  std::deque<int> m_queWaitForDownload;
  bool m_bIsDownloading = false;
  bool m_bWaitingEnterGame = false;  // the running download leads into its room

  // With the chooser's own entry check.
  virtual void EnterRoom(int iRoomType) = 0;
  void ClickChooseRoomToDownload(int roomType);
  // From here on nothing is checked. The room is `m_iEnterRoomType`.
  void CallEnterGame();
  void downloadCallBack(bool isSuccess);
  // Replaces what has expired. The last reply to that starts the game, or else this does.
  void JudgeEquipedGunOverdue();
  void ChangeGun();
  void ChangeGunBase();

  void UpdateTopRightDownloadIcon();
  // Shows that tile's progress circle alone, and gives it.
  Ref<GameObject> UpdateCenterCircleShow(int index);
  void HideTopRightDownloadIcon(int index);
  void CallDownloadGame(int index, Callback<void(bool)> callback);

  static void SayRoomIsClosed();
  // Who has too much gold for any room is told of the safe box.
  static void SayRefusal(const std::string& reason);
  // The `m_CurClickType` of the chooser of that `SCENE_TYPE`.
  static int ClickedRoomType(int sceneType);
  // Whether the player's bet reaches the room's. If not, an alert offers to raise it.
  static bool BetAdmitsOrOffers(int roomType);
  // Lets the next room begin with a bet that suits what the player owns by now, rather than what he came with.
  static void FitStartingBet();
  static std::vector<std::string> ModulesOf(int roomType);
  // The mode tiles, the menus and the light, all of which have made way for another chooser.
  static void BringBackHome();

 protected:
  // The room types in the order of their tiles, and the object that has a tile's "dl_icon".
  virtual const std::vector<int>& TileRooms() const = 0;
  virtual Ref<GameObject> TileAt(int index) const = 0;
  // Those on which a game may start.
  virtual Servers OpenServersOf(int roomType);

  // False, after the alert that ends the session, when the lobby knows of no room at all.
  static bool HasRoomsOrExits();
  // -1 without one.
  int TileOf(int roomType) const;
  // False when the room is closed or the player's bet too low, which an alert has said.
  bool PressTile(int index);
  // Makes the one of them that fits the player the room to enter. False, after an alert, when there is none.
  bool ChooseFitRoom(const std::vector<int>& rooms);
  // Ends a pending switch of rooms, whose room becomes `m_CurClickType`.
  void TakeRoomToSwitchTo();
  static void OfferBetUpgrade(const std::string& text);
  // For a player without gold. `awaitsWithdrawal` is a static flag, raised when the safe box is to pay for the entry.
  void OfferGold(Action recharge, bool& awaitsWithdrawal);
  // Fetches the room list instead when it is old.
  static void OpenTableChooser();
  // An answer to `SetAlphaTween`.
  static bool FadeIn(float& startAlpha, float& endAlpha, float& duration, int& method);

 private:
  static bool AdmitsOrExplains(int roomType);
  void EnterOrDownload(int index);
  void FinishTileDownload(int index, bool succeeded);
};
