#pragma once

#include <memory>
#include <vector>

#include "ui/framework/PopUpPanel.h"

class UIButton;
class UIGrid;
class UILabel;
class UIPanel;
class UISprite;
class UITexture;
struct AquariumFriendRecordDef;

// One visitor, and what they did.
class ShowRecordInfo : public Object {
 public:
  Ref<GameObject> ObjRecordInfo;
  Ref<UILabel> lv_lab;
  Ref<UILabel> op_lab;
  Ref<UILabel> nickname_lab;
  Ref<UITexture> portrait_tex;
  Ref<UIButton> visit_btn;
  int m_iIndex = 0;

  void Init(GameObject& go, int iIndex);
  // With null it hides.
  void SetRecordInfo(const AquariumFriendRecordDef* friendRecord);
  void RealeaseAllObjInfo() { ObjRecordInfo->Destroy(); }
};

// Who has helped in the player's aquarium. A friend's visit can be returned from here.
class ZQ_FPFriendVisitPanel : public PopUpPanel {
 public:
  Ref<UISprite> single_record;  // the rows are copies of it
  Ref<UIGrid> record_grid;
  Ref<UIPanel> visitRecordPanel;
  Ref<UIButton> close_btn;
  Ref<UILabel> none_lab;
  Ref<UITexture> none_tex;
  std::vector<std::shared_ptr<ShowRecordInfo>> m_listShowRecordInfo;

  void Start() override;
  // The rows are those of the first list that wasn't empty.
  void Display();
  void RefreshFriendInfo();
  void CreateObjFriendInfo(int iIndex);
  void RepositRecord();
  void ResetRecord();

  void OnClick(GameObject& pressed) override;

 private:
  void ReturnVisitOf(int userId);
};
