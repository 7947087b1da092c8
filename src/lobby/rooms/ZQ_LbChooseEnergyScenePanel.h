#pragma once

#include <memory>
#include <string>
#include <vector>

#include "lobby/home/RoomChooser.h"
#include "lobby/rooms/RoomTile.h"

class UIButton;
class UISprite;
class ZQ_LbPlayerNode;

// One tile of the energy chooser.
class ShowEnergySceneInfo : public RoomTile {
 public:
  Ref<GameObject> m_activePart;
  Ref<UIButton> chooseBtn;  // these two are left to scripts
  Ref<UIButton> chooseStaticBtn;

  void Init(GameObject& go, int iIndex, int iRoomType);
  // An open room looks open, whatever the player's bet.
  void SetShowSceneInfo(int iMinGunLimit, const std::string& szRoomName, bool isOpen);
};

// The chooser of the rooms that are played for energy. They take no gold, and so have an entry check of their own.
class ZQ_LbChooseEnergyScenePanel : public RoomChooser {
 public:
  static constexpr const char* LB_CALL_ENTER_SCENE = "lbCallEnterScene";
  static constexpr const char* LB_JUDGE_EQUIPED_GUN_OVERDUE = "lbJudgeEquipedGunOverdue";

  // The results of `CheckEnterRoom`.
  static constexpr int kMayEnter = 0;
  static constexpr int kUnavailable = 2;
  static constexpr int kOutOfLimits = 3;

  Ref<UIButton> return_btn;
  // To the tables of each room, and what stands there while tables can't be chosen.
  Ref<UIButton> patry_btn;
  Ref<UIButton> energy_17_btn;
  Ref<UISprite> patry_decrote_spr;
  Ref<UISprite> energy_17_decrote_spr;

  // By tile.
  std::vector<int> m_arrShowRoomType;
  std::vector<std::shared_ptr<ShowEnergySceneInfo>> m_listShowSceneInfo;
  std::vector<Vec3> m_listRoomPos;

  void Start() override;
  void Init();
  void SetVisible(bool bVisible);
  void ResetRoomBtnPos();
  void OnClick(GameObject& pressed) override;
  bool SetAlphaTween(float& startAlpha, float& endAlpha, float& duration, int& method) override;

  bool CheckIfSuitRoom(ZQ_LbPlayerNode& player, int roomType);
  // Makes the last room that suits, or else the first, the one to enter, and gives its tile.
  int FindFitRoom();
  void ChooseRoom(int iIndex);
  void QuickStartGame();
  void EnterRoom(int iRoomType) override;
  int CheckEnterRoom(int iRoomType, std::string& szReason);
  Servers GetOpenRoom(const Servers& pFishLobbyInfo);
  void ClickChooseRoom();
  void SwitchNormalRoom();

 private:
  const std::vector<int>& TileRooms() const override { return m_arrShowRoomType; }
  Ref<GameObject> TileAt(int index) const override { return m_listShowSceneInfo.at(index)->ObjSceneInfo; }
  Servers OpenServersOf(int roomType) override;

  void AddTile(int index, int roomType);
};
