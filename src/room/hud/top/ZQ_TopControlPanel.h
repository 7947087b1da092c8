#pragma once

#include "ui/framework/BasePanel.h"

class UISprite;

// A widget that shares the top of the screen with others.
class TopControlInterface {
 public:
  virtual ~TopControlInterface() = default;
  virtual void ShowThisTop() = 0;
  virtual void HideThisTop() = 0;
};

// Lets one of those widgets be open at a time, and has a button that goes through them while there are several.
class ZQ_TopControlPanel : public BasePanel {
 public:
  Ref<UISprite> changeBtn;
  Ref<TopControlInterface> nowShowTop;
  int showIndex = -1;
  std::vector<Ref<TopControlInterface>> controlPanels;
  int64_t lastRecordTick = 0;  // the second of the last change

  void Start() override;
  // The widget is open when it asks, and is folded unless it is alone or comes to the `top`.
  void AddTop(Ref<TopControlInterface> control, bool top);
  void RemoveTop(Ref<TopControlInterface> control);
  void ShowNextTop(bool hideNowShow);
  void OnClick(GameObject& go) override;

 private:
  int IndexOf(const TopControlInterface* control) const;
};
