#pragma once

#include <string>

#include "engine/scene/Component.h"

class UILabel;

// Labels that count from the number they show to another, in scaled time. A roll lives on its label's object.
namespace Common::UITool {

// What the rolls with a prefix, a suffix and a callback share.
class LabelRoll : public Component {
 public:
  bool m_bShowComma = false;  // groups of four digits
  std::string m_sStartSplice;
  std::string m_sEndSplice;
  float m_runTime = 0;
  float m_totalTime = 0;
  bool m_bDone = false;
  bool m_bReset = false;  // from a start until `Stop`; while it is set, `ContinueAdd` only moves the target
  Ref<UILabel> m_lab;
  Action onFinish;

 protected:
  // Gives the label's text without its decoration.
  std::string Begin(UILabel& label, float time, bool showComma, const std::string& startSplice,
                    const std::string& endSplice);
  void EndSoon();
  virtual std::string TextAt(float fraction) const = 0;
  virtual std::string FinalText() const = 0;

 private:
  void Update() override;
};

class UILabelNumberAni : public LabelRoll {
 public:
  int64_t m_staNum = 0;
  int64_t m_tarNum = 0;

  static void Add(UILabel& label, int64_t target, float time, bool showComma = false,
                  const std::string& startSplice = "", const std::string& endSplice = "");
  static void ContinueAdd(UILabel& label, int64_t target, float time, bool showComma = false,
                          const std::string& startSplice = "", const std::string& endSplice = "");
  static void ChangeNumberTo(int64_t target, UILabel& label, float duration, Action onChangeFinish,
                             bool showComma = false, const std::string& startSplice = "",
                             const std::string& endSplice = "");
  // The next frame ends the roll.
  static void Stop(UILabel& label);
  void ChangeToNumber(UILabel& label, int64_t target, float time, bool showComma, const std::string& startSplice,
                      const std::string& endSplice);

 private:
  std::string TextAt(float fraction) const override;
  std::string FinalText() const override;
  std::string TextOf(int64_t number) const;
};

// It shows two decimals on its way, and never groups digits.
class UILabelFloatNumberAni : public LabelRoll {
 public:
  float m_staNum = 0;
  float m_tarNum = 0;

  static void Add(UILabel& label, float target, float time, bool showComma = false, const std::string& startSplice = "",
                  const std::string& endSplice = "");
  static void ContinueAdd(UILabel& label, float target, float time, bool showComma = false,
                          const std::string& startSplice = "", const std::string& endSplice = "");
  static void ChangeNumberTo(int64_t target, UILabel& label, float duration, Action onChangeFinish,
                             bool showComma = false, const std::string& startSplice = "",
                             const std::string& endSplice = "");
  static void Stop(UILabel& label);
  void ChangeToNumber(UILabel& label, float target, float time, bool showComma, const std::string& startSplice,
                      const std::string& endSplice);

 private:
  std::string TextAt(float fraction) const override;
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
