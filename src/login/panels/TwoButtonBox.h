#pragma once

#include <string>

#include "engine/core/Maths.h"
#include "ui/dialogs/MessageCallBack.h"

class GameObject;
class UIButton;
class UILabel;
class UISprite;

// What the login's message boxes share: a title, a text, and one or two buttons whose looks follow their places.
class TwoButtonBox {
 public:
  MessageCallBack confirmCallback;
  MessageCallBack cancelCallback;
  Vec3 m_v3LeftPos;
  Vec3 m_v3CenterPos;
  Vec3 m_v3RightPos;

  virtual ~TwoButtonBox() = default;

 protected:
  struct Texts {
    std::string title;
    std::string content;
    std::string confirm;
    std::string cancel;
  };

  explicit TwoButtonBox(Vec2 rightPlace);

  void Write(const Texts& texts);
  // Confirm stands at the right, unless `convertPos` swaps the two or it is alone.
  void PlaceButtons(bool yesOrNo, bool convertPos);
  // Runs the callback of the pressed button; false when it is neither of the two.
  bool Answer(const GameObject& pressed);

  Ref<UIButton> alert_confirm_btn;
  Ref<UIButton> alert_cancel_btn;
  Ref<UILabel> alert_content_lab;
  Ref<UILabel> tips;
  Ref<UILabel> confirm_lab;
  Ref<UILabel> cancel_lab;
  Ref<UISprite> confirm_bg;
  Ref<UISprite> cancel_bg;
};
