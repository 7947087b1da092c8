#pragma once

#include "engine/scene/Component.h"

class UIButton;
class UILabel;

// The gem game's question or notice. A new one takes the place of the last, whose callback is then never called.
class LHDB_MessageBox : public Component {
 public:
  enum TYPE { MSG_BOX_OK_CANCLE, MSG_BOX_OK, MSG_BOX_CANCLE };
  static constexpr int kCancel = 0;
  static constexpr int kOk = 1;
  using CallBackFunc = Callback<void(int iBtnType)>;

  static inline Ref<LHDB_MessageBox> g_gameTips;

  Ref<UILabel> m_lbTime;
  Ref<UILabel> m_lbTxt;
  Ref<UIButton> m_btnOk;
  Ref<UIButton> m_btnCancle;
  int m_iClock = 0;  // seconds; below 1 it waits for the player
  float m_fTime = 0;
  CallBackFunc m_callBackFunc;
  TYPE m_boxType = MSG_BOX_OK_CANCLE;
  int m_iAutoBtn = kOk;  // what the end of the countdown presses

  // "!@" in the text breaks the line.
  static Ref<LHDB_MessageBox> Show(GameObject* parent, const std::string& txt, int iClock, TYPE boxType,
                                   CallBackFunc callBackFunc = {}, int iAutoBtn = kOk);
  static void CloseTips();

  void OnBtnOk() { Answer(kOk); }
  void OnBtnCancle() { Answer(kCancel); }
  void HideTip() { gameObject->Destroy(); }

 private:
  void Update() override;
  void ShowButtons();
  void Answer(int button);
};
