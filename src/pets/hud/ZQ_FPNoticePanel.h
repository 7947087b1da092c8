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
class WebRequest;

// One notice.
class FPShowNoticeInfo : public Object {
 public:
  Ref<GameObject> ObjNoticeInfo;
  Ref<UILabel> title_lab;
  Ref<UILabel> content_lab;
  Ref<UISprite> split_spr;

  void Init(GameObject& go, int iIndex);
  void SetNoticeInfo(const std::string& szTitle, const std::string& szContent, const std::string& szTime);
  void HideSplit() {}
  void RealeaseAllObjInfo() { ObjNoticeInfo->Destroy(); }
};

// The operator's notices for the aquarium. The device keeps them, and fetches them anew when the server names another
// notice time.
class ZQ_FPNoticePanel : public PopUpPanel {
 public:
  static constexpr const char* kTimeKey = "ZQ_FPNoticeTime";
  static constexpr const char* kTextKey = "ZQ_FPNotice";

  Ref<UITable> noticeTable;
  Ref<GameObject> noticeInfo;  // the entries are copies of it
  Ref<UIPanel> noticeShowPanel;
  Ref<UIButton> close_btn;
  std::vector<std::shared_ptr<FPShowNoticeInfo>> m_listShowNoticeInfo;
  bool bInit = false;  // the notices are shown, or on their way

  void Start() override;
  void SetVisible(bool bVisible);
  void StartWWW();
  // Lists that file's notices. False, with nothing changed, for one whose counts don't fit.
  bool SetContent(const std::string& szNotice);
  void CreateObjNoticeInfo(int iIndex);
  void DestoryObjNoticeInfo();

  void OnClick(GameObject& pressed) override;

 private:
  void OnFetched(WebRequest& page);
};
