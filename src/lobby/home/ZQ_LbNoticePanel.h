#pragma once

#include <memory>
#include <string>
#include <vector>

#include "ui/framework/PopUpPanel.h"

class UIButton;
class UILabel;
class UIPanel;
class UISprite;
class UITable;

// One notice in the panel's list.
class ShowNoticeInfo : public Object {
 public:
  Ref<GameObject> ObjNoticeInfo;
  Ref<UILabel> title_lab;
  Ref<UILabel> content_lab;
  Ref<UILabel> time_lab;
  Ref<UISprite> split_spr;
  int m_iIndex = 0;

  void Init(GameObject& item, int index);
  void SetNoticeInfo(const std::string& title, const std::string& text, const std::string& date);
  void RealeaseAllObjInfo();
};

// The operator's notices in full. It fetches them when it is first asked to show, and appears once they have come.
class ZQ_LbNoticePanel : public PopUpPanel {
 public:
  Ref<UITable> noticeTable;
  Ref<UIPanel> noticeShowPanel;
  Ref<UIButton> close_btn;
  Ref<GameObject> noticeInfo;  // what each item is a copy of
  std::vector<std::shared_ptr<ShowNoticeInfo>> m_listShowNoticeInfo;
  bool bInit = false;  // the fetch has been started, and hasn't failed
  Action closeFunc;

  void Start() override;
  // Showing only keeps `closeFunc`; hiding runs the one that it is given.
  void SetVisible(bool visible, Action closeFunc);
  void SetContent(const std::string& text);
  void CreateObjNoticeInfo(int index);
  void DestoryObjNoticeInfo();
  void OnClick(GameObject& pressed) override;

 private:
  Routine Fetch();
  void Open();
};
