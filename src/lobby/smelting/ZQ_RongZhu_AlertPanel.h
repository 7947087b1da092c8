#pragma once

#include <string>

#include "engine/core/ListenerList.h"
#include "ui/framework/BasePanelNew.h"

class UIButton;
class UILabel;
class UISprite;

// The smelter's messages and questions. The confirm button does only what the callers have asked for: each closes the
// dialog itself. What an open dialog was to do on confirmation still happens when another text replaces its own.
class ZQ_RongZhu_AlertPanel : public BasePanelNew {
 public:
  using ClickCallBack = Callback<void(GameObject& pressed)>;
  static constexpr int kNoTipKey = -1;

  static inline Ref<ZQ_RongZhu_AlertPanel> m_instance;

  Ref<GameObject> content_0;  // for one line, and for two
  Ref<GameObject> content_1;
  Ref<UILabel> lab_Describe_0;
  Ref<UILabel> lab_Describe_1;
  Ref<UILabel> lab_Describe_2;
  Ref<UIButton> btn_confirm;
  Ref<UIButton> btn_Close;
  Ref<UISprite> noTipAgain_box_spr;
  Ref<UISprite> noTipAgain_click_spr;
  int m_tipKey = 0;

  static Ref<ZQ_RongZhu_AlertPanel> GetInstance();
  void Awake() override;

  // None of these calls `cancelCallBack`: closing the dialog only closes it.
  void ShowAlertPanel(const std::string& des, ClickCallBack okCallBack, ClickCallBack cancelCallBack);
  // A question that the player may have answered for good; then `okCallBack` is called at once.
  void ShowAlertPanel(const std::string& des, int tipKey, ClickCallBack okCallBack, ClickCallBack cancelCallBack);
  // A question, and below it what the answer leads to.
  void ShowAlertPanel(const std::string& des0, const std::string& des1, ClickCallBack okCallBack,
                      ClickCallBack cancelCallBack);
  void CloseAlertPanel();

  void OnClick(GameObject& pressed) override;

 private:
  void Open(bool twoLines, bool withBox, const ClickCallBack& okCallBack);
  void RememberAnswer(GameObject& pressed);

  ListenerList<ClickCallBack> confirmed_;
};
