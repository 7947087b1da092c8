#pragma once

#include <vector>

#include "ui/framework/PopUpPanel.h"

class UIGrid;
class UISprite;
class UIWidget;

// Shows a room's fish before the player enters it: the bosses and a few others at length, and the rest as a strip of
// icons.
class ZQ_LbRoomFishTypePanel : public PopUpPanel {
 public:
  static constexpr int kMostBosses = 6;

  // Each model is the first child of its grid.
  Ref<UIWidget> previewUpItem;
  Ref<UIWidget> previewDownItem;
  Ref<UIGrid> previewDownGrid;
  Ref<UIGrid> previewUpGrid;
  Ref<UISprite> mask;
  int m_iCurRoomType = -1;
  bool bInited = false;

  void Start() override;
  void ShowPanel(int iRoomType, bool bIsShow);
  void Init(int iRoomType);
  int CompareFish(int a, int b) const;
  void OnClick(GameObject& pressed) override;

 private:
  void FillUpperList(const std::vector<int>& bosses, const std::vector<int>& highlights);
  void FillLowerStrip(std::vector<int> fish);
  void Describe(GameObject& entry, int fishId, bool isBoss) const;
};

// A button on a room's tile that opens that panel.
class RoomPreviewButton : public Component {
 public:
  int roomType = 0;

  void Awake() override;

 private:
  void Open();
};
