#pragma once

#include <memory>
#include <vector>

#include "lobby/home/RoomChooser.h"

class UIButton;
class UILabel;
class UIPanel;
class UIScrollView;

// One tile of the classic chooser.
class ShowSceneInfo : public Object {
 public:
  Ref<GameObject> ObjSceneInfo;  // its holder
  Ref<GameObject> jackpotObj;
  Ref<UILabel> jackpot_num_lab;

  void Init(GameObject& go, GameObject& room);
  // Does nothing unless a script replaces it.
  void SetShowSceneInfo(bool isOpen);
};

// The chooser of the classic rooms: a row of tiles that scrolls, and the season's room beside it.
class ZQ_LbChooseScenePanel : public RoomChooser {
 public:
  static constexpr const char* LB_CALL_ENTER_SCENE = "lbCallEnterScene";
  static constexpr const char* LB_JUDGE_EQUIPED_GUN_OVERDUE = "lbJudgeEquipedGunOverdue";

  static inline bool m_bWaitYinhMoneyEnterRoom = false;  // gold from the safe box is to start a game

  Ref<UIButton> return_btn;
  Ref<UIPanel> ShowView;
  Ref<UIScrollView> showViewScrollView;
  Ref<GameObject> maskQuad;
  Ref<UIButton> shenhai_btn;  // to the tables of the deep sea
  bool m_bWaitReliefEnterRoom = false;
  int m_curNewRoomType = 0;  // the season's

  // By tile; the season's is the last.
  std::vector<int> m_arrShowRoomType;
  std::vector<std::shared_ptr<ShowSceneInfo>> m_listShowSceneInfo;

  // By jackpot. The growth and its step are in gold as it is shown.
  std::vector<Ref<UILabel>> jackpot_nums;
  std::vector<int64_t> m_iShowMoney;
  std::vector<int64_t> m_iLoopAddMoneyNum;
  std::vector<int64_t> m_iMaxMoneyNum;
  std::vector<int64_t> m_iMinMoneyNum;
  std::vector<int64_t> m_iAddMoneyOnce;

  void Start() override;
  void Init();
  void InitRoom(GameObject& item, GameObject& room, int iRoomType);
  void SetVisible(bool bVisible);
  void FuncAfterActivePanel() override;
  void ResetRoomBtnPos();
  // How far to scroll, so that the best room within the player's reach is seen.
  float GetShowPercent();
  void reflashBet();
  void OnClick(GameObject& pressed) override;
  bool SetMoveTween(float& offsetX, float& offsetY, float& duration, int& method) override;
  bool SetAlphaTween(float& startAlpha, float& endAlpha, float& duration, int& method) override;

  std::vector<int> GetRecommendRoomList();
  bool CanEnterRoomXinShou();
  void ChooseRoom(int iIndex);
  void SetEnterRoomType(int iEnterRoomType);
  void QuickStartGame();
  // The same without the entry check.
  void ClickStartBtn();
  void EnterRoom(int iRoomType) override;
  void ClickChooseRoom();
  void SwitchNormalRoom();
  void CallCrgePanel();
  void CrgeMoney();

  void PlayjackpotAni();
  void AddWinNum();
  void HideJackpot();

 private:
  const std::vector<int>& TileRooms() const override { return m_arrShowRoomType; }
  Ref<GameObject> TileAt(int index) const override { return m_listShowSceneInfo.at(index)->ObjSceneInfo; }

  void WidenView();
  void BuildTiles();
  void SettleOnTile();
  void TakeDeepSeaButton(GameObject& room);
  void MarkAccess();
  void ReturnToModes();

  float rowStart_ = 0;  // the row's place while its first tile is the leftmost
};
