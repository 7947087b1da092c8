#pragma once

#include "engine/scene/GameObject.h"

class UIButton;
class UILabel;
class UIToggle;

// Shows the gold that the own player's model holds beside the gold that the screen shows, and can log every change.
// The seat or the lobby's player that it attaches itself to tells it of them.
class PlayerDebugDataPanel : public Component {
 public:
  static inline Ref<GameObject> instanceObj;

  Ref<UILabel> Text_UserID;
  Ref<UILabel> Text_ViewGoldNum;
  Ref<UILabel> Text_DataGoldNum;
  Ref<UIToggle> Toggle_EnableGoldLog;
  Ref<UIToggle> Toggle_isOutPutOriginalGoldData;
  Ref<UIButton> Button_Refresh;
  Ref<UIButton> Button_Close;
  bool isOutPutOriginalGoldData = true;  // without the factor by which the client shows gold

  static void ShowPanel() { instanceObj->SetActive(true); }
  static void ClosePanel();
  void ClosePanelNew() { ClosePanel(); }
  void Awake() override;

  int64_t DataGoldCoinNum() const { return _dataGoldCoinNum; }
  void DataGoldCoinNum(int64_t gold);
  int64_t ViewGoldCoinNum() const { return _viewGoldCoinNum; }
  void ViewGoldCoinNum(int64_t gold);

  void SetUserID(int userID);
  void InitData(int64_t dataDataGoldCoinNum, int64_t viewGoldCoinNum);
  void RefreshData();
  // Both take the server's count.
  void SetDataGoldCoin(int64_t goldCoinNum);
  void SetViewGoldCoin(int64_t goldCoinNum);

 private:
  void Update() override;
  void WireControls();
  void AttachToPlayer();
  void TakePlaceOf(Ref<PlayerDebugDataPanel>& attached);
  int64_t Figure(int64_t gold) const;
  int64_t NoteChange(const char* kind, int64_t before, int64_t goldCoinNum) const;
  void OnDragStart(GameObject& root);
  void OnDrag(GameObject& root, Vec2 pixels);

  bool _enableDebugLog = false;
  int _userID = 0;
  int64_t _dataGoldCoinNum = 0;
  int64_t _viewGoldCoinNum = 0;
  Vec2 _dragOffset{0};
  float m_totalTime = 0;  // since the last refresh
};

class DebugPanel : public Component {};
