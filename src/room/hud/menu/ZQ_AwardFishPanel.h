#pragma once

#include <memory>

#include "room/net/RoomModels.h"
#include "ui/framework/PopUpPanel.h"

class UIButton;
class UIScrollView;
class UISprite;
class UITable;
class UIWidget;
struct RoomAttribute;

// The pay table: the room's bosses, special fish and normal fish on three tabs, filled at the first opening.
class ZQ_AwardFishPanel : public PopUpPanel, public RoomModels {
 public:
  enum FishTableType : int { NULL_TABLE, NORMAL, SPECIAL, BOSS };

  Ref<UIButton> cancel_btn;
  Ref<UIButton> normalFishButton;
  Ref<UIButton> specialFishButton;
  Ref<UIButton> bossFishButton;
  Ref<UIWidget> information;  // explains the bosses
  Ref<UIScrollView> fishTypeScrollView;
  Ref<UITable> normalFish_tab;
  Ref<UITable> specialFish_tab;
  Ref<UITable> bossFish_tab;  // the two greatest
  Ref<UITable> boss2Fish_tab;

  // What the tables' cells are copied from
  Ref<UIWidget> awardFishItem;
  Ref<UIWidget> normalFishItem;
  Ref<UIWidget> specialFishItem;
  Ref<UIWidget> topFloatFishItem;
  Ref<UIWidget> floatFishItem;
  Ref<UISprite> unusedItem;
  Ref<UISprite> unusedSpecialItem;
  Ref<UISprite> unusedBossItem;

  std::shared_ptr<RoomAttribute> curRoomAttribute;
  FishTableType m_curFishTableType = NULL_TABLE;
  FishTableType firstOpenShow = BOSS;
  bool bInited = false;

  void Start() override;
  void ShowPanel(bool bIsShow);

  void Init();
  void SetSprite(int fishId, int index, int roomType, UITable& table, UIWidget& item, bool isFloatFish);
  void FillWithUnusedItem(int count, UITable& table, UIWidget& placeholder, int minRows);
  // Both put the more valuable fish first, and never answer 0.
  int CompareFish(int a, int b) const;
  int CompareFloatFish(int a, int b) const;

  void UpdateTableByType(FishTableType type);
  void HideCurTable();
  void UpdateAllBtnState();
  void ResetScrollView();

  void OnClick(GameObject& go) override;

 private:
  void FillSpecialTable(int roomType);
  void FillBossTables(int roomType);
  void FillNormalTable(int roomType);
  void RemoveBossTab();
  void RemoveSpecialTab();
  void FitPicture(UISprite& picture, const UITable& table) const;
  void SetTablesVisible(FishTableType type, bool visible);
  Ref<UIButton> TabOf(FishTableType type) const;
};
