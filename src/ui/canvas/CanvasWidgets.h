#pragma once

#include <string>
#include <vector>

#include "engine/core/Maths.h"
#include "engine/scene/Component.h"
#include "engine/widgets/UIEventReceiver.h"

class UILabel;
class UIPicture;

// Small components for the graphics of a canvas.

// Types a text into the label of its object, letter by letter.
class UITextTypewritingEffect : public Component {
 public:
  enum class State { Idle, Typewriting, QuickTypewriting, Complete };

  State STATE() const { return m_state; }
  void STATE(State state);
  void Write(const std::string& content, Action callback);
  void SpeedUp();

  void Awake() override;

 private:
  void Update() override;

  Ref<UILabel> m_text;
  State m_state = State::Idle;
  std::string m_content;
  Action m_callback;
  float m_curTime = 0;
  float m_typingTime = 0;
};

// Darkens the pictures on and below its object while it is pressed.
class UIButtonColor : public Component, public UIEventReceiver {
 public:
  void SetColor(Color normalColor, Color pressColor);

  void Awake() override;

 private:
  void OnPress(bool down) override;

  Color m_normalColor;
  Color m_pressColor{0.5f, 0.5f, 0.5f, 1};
  std::vector<Ref<UIPicture>> m_imgs;
};

// Shrinks its object while it is pressed.
class UIButtonScale : public Component, public UIEventReceiver {
 public:
  void SetScale(Vec2 normalScale, Vec2 pressScale);

  void Awake() override;

 private:
  void OnPress(bool down) override;

  Vec2 m_normalScale{1};
  Vec2 m_pressScale{1};
};

// Scales the graphic of its object over the whole screen, whenever it is enabled.
class UIGraphicFullScreen : public Component {
 public:
  bool m_bUniformScale = true;
  Vec2 m_screenSize{0};  // as it was at the creation

  void Awake() override;
  void OnEnable() override;
};

// Keeps a picture a margin larger than a text.
class UIImageFitterText : public Component {
 public:
  Ref<UIPicture> image;     // else the one on its object
  Ref<UILabel> targetText;  // else the first below its object
  Vec2 sizeOffset{16, 4};   // on each side
  bool useSuggestTextSetting = true;
  bool useTextScale = true;

  void Refresh();

  void Start() override;

 private:
  void Update() override;
  Vec2 PreferredTextSize() const;

  Vec2 textScale{1};
  Vec2 lastTextSize{0};
};
