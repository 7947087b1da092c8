#pragma once

#include <array>
#include <memory>
#include <string>
#include <vector>

#include "lobby/home/RoomChooser.h"
#include "lobby/rooms/RoomTile.h"

class UIButton;
class UILabel;
class UIPanel;
class UISprite;

// One tile of the super chooser.
class ShowSuperSceneInfo : public RoomTile {
 public:
  Ref<GameObject> m_staticPart;
  Ref<UILabel> unlock_spr;        // may be missing
  Ref<UISprite> zi;               // the room's name; may be missing
  Ref<UIButton> chooseStaticBtn;  // to the room's tables
  Ref<UILabel> jackpot_num;

  void Init(GameObject& go, int iIndex, int iRoomType);
  // Writes the gold and the bets that the room is meant for.
  void SetLimit();
  // Unlocks the tile once the player may enter. Nothing locks it again.
  void SetShowSceneInfo(int iMinGunLimit, const std::string& szRoomName, bool isOpen);
  void HideJackPot();
};

// The chooser of the four super rooms.
class ZQ_LbSuperScenePanel : public RoomChooser {
 public:
  static inline std::vector<int> m_arrShowRoomType;      // by tile
  static inline bool m_bWaitYinhMoneyEnterRoom = false;  // gold from the safe box is to start a game

  Ref<UIButton> return_btn;
  Ref<UISprite> start_btn;
  Ref<UIPanel> ShowView;
  bool m_bWaitReliefEnterRoom = false;

  // By tile.
  std::vector<std::shared_ptr<ShowSuperSceneInfo>> m_listShowSceneInfo;
  std::vector<Ref<PositionTween>> m_listTweenPos;
  std::array<Vec3, 5> m_listRoomPos{};

  // By jackpot.
  std::vector<Ref<UILabel>> jackpot_nums;
  std::vector<int64_t> m_iShowMoney;
  std::vector<int64_t> m_iMaxMoneyNum;
  std::vector<int64_t> m_iMinMoneyNum;
  std::vector<int64_t> m_iAddMoneyOnce;

  void Start() override;
  void Init();
  void SetVisible(bool bVisible);
  void ResetRoomBtnPos();
  void CheckLock();
  void OnClick(GameObject& pressed) override;

  std::vector<int> GetRecommendRoomList();
  void QuickStartGame();
  void EnterRoom(int iRoomType) override;
  void ClickChooseRoom(int roomType);
  void SwitchNormalRoom();
  void SwitchNormalRoomDelay();
  void CallCrgePanel();
  void CrgeMoney();
  void GetReliefBeforeEnterRoom();

  void PlayjackpotAni();
  void AddWinNum();
  void HideJackpot();

 private:
  const std::vector<int>& TileRooms() const override { return m_arrShowRoomType; }
  Ref<GameObject> TileAt(int index) const override { return m_listShowSceneInfo.at(index)->ObjSceneInfo; }

  void AddTile(int index, int roomType);
  void AddJackpot(const ShowSuperSceneInfo& tile);
  void GiveUpSwitch();
};
