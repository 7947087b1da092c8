#pragma once

#include <string>

#include "engine/scene/Component.h"

class UILabel;

// Labels that count from the number they show to another, in scaled time. A roll lives on its label's object.
namespace Common::UITool {

// A roll with a prefix, a suffix and a callback. `Roll` is the deriving class.
template <class Roll, class Number>
class LabelRoll : public Component {
 public:
  bool m_bShowComma = false;  // groups of four digits
  std::string m_sStartSplice;
  std::string m_sEndSplice;
  Number m_staNum = 0;
  Number m_tarNum = 0;
  float m_runTime = 0;
  float m_totalTime = 0;
  bool m_bDone = false;
  bool m_bReset = false;  // from a start until `Stop`; while it is set, `ContinueAdd` only moves the target
  Ref<UILabel> m_lab;
  Action onFinish;

  static void Add(UILabel& label, Number target, float time, bool showComma = false,
                  const std::string& startSplice = "", const std::string& endSplice = "");
  static void ContinueAdd(UILabel& label, Number target, float time, bool showComma = false,
                          const std::string& startSplice = "", const std::string& endSplice = "");
  static void ChangeNumberTo(int64_t target, UILabel& label, float duration, Action onChangeFinish,
                             bool showComma = false, const std::string& startSplice = "",
                             const std::string& endSplice = "");
  // The next frame ends the roll.
  static void Stop(UILabel& label);
  void ChangeToNumber(UILabel& label, Number target, float time, bool showComma, const std::string& startSplice,
                      const std::string& endSplice);

 private:
  void Update() override;
  virtual std::string TextOnTheWay(float value) const = 0;
  virtual std::string FinalText() const = 0;
};

class UILabelNumberAni : public LabelRoll<UILabelNumberAni, int64_t> {
 private:
  std::string TextOnTheWay(float value) const override;
  std::string FinalText() const override;
  std::string TextOf(int64_t number) const;
};

// It shows two decimals on its way, and never groups digits.
class UILabelFloatNumberAni : public LabelRoll<UILabelFloatNumberAni, float> {
 private:
  std::string TextOnTheWay(float value) const override;
  std::string FinalText() const override;
};

// A plain roll that may start late.
class LYUILabelNumberAni : public Component {
 public:
  int m_staNum = 0;
  int m_tarNum = 0;
  float m_runTime = 0;
  float m_totalTime = 0;
  bool m_bDone = true;
  int m_iPlaceHolder = 0;  // 0 rounds, 1 truncates, and any other pads to two digits as well
  Ref<UILabel> m_lab;

  static void Add(UILabel& label, int target, float time, int iPlaceHolder = 0, float delayTime = 0);
  static void Stop(UILabel& label);
  // A running roll takes the new values without delay.
  void ChangeToNumber(UILabel& label, int target, float time, int iPlaceHolder, float delayTime);
  Routine AddLabel(Ref<UILabel> label, int target, float time, int iPlaceHolder, float delayTime);
  void Begin();
  void Stop();

 private:
  void Update() override;
  void Aim(UILabel& label, int target, float time, int iPlaceHolder);
  void Show(double value);
};

}  // namespace Common::UITool

// Prints `num`, which a clip drives, into the label on its object.
class TextAnimation : public Component {
 public:
  Ref<UILabel> text;
  float num = 0;

  void Start() override;

 private:
  void Update() override;
  virtual std::string Printed() const;
};

// The same, as a whole number.
class TextCanvasAnimation : public TextAnimation {
 private:
  std::string Printed() const override;
};
