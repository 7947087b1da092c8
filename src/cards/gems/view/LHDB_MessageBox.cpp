/*
 * Keeps one box on screen at a time and turns a button press or the end of a countdown into a
 * number for the caller. `Show` destroys the earlier box, fills a new copy of the prefab and wires
 * its buttons. The buttons and `Update` end in `Answer`, which removes the box and runs the
 * callback.
 */
#include "cards/gems/view/LHDB_MessageBox.h"

#include "assets/AssetsUtil.h"
#include "cards/gems/LHDB_Sound.h"
#include "engine/core/Clock.h"
#include "engine/core/Strings.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIWindow.h"
#include "engine/widgets/controls/UIButton.h"

namespace {

void ShowAlone(UIButton& button, UIButton& other) {
  other.SetVisible(false);
  LetEscapePress(*button.gameObject, true);
  // Multiplying by `kUp` keeps only the height, so a lone button at (120, -80, 0) moves to (0,
  // -80, 0).
  button.gameObject->SetLocalPosition(button.gameObject->LocalPosition() * kUp);
}

}  // namespace

Ref<LHDB_MessageBox> LHDB_MessageBox::Show(GameObject* parent, const std::string& txt, int iClock, TYPE boxType,
                                           CallBackFunc callBackFunc, int iAutoBtn) {
  CloseTips();
  g_gameTips = AssetsUtil::Instantiate("LHDB_MessageBox_prefab", parent)->Get<LHDB_MessageBox>();
  LHDB_MessageBox& box = *g_gameTips;
  box.SetVisible(true);
  box.m_lbTxt->SetText(str::Replace(txt, "!@", "\n"));
  box.m_lbTime->SetVisible(iClock >= 1);
  box.m_lbTime->SetText(iClock);
  box.m_iClock = iClock;
  box.m_callBackFunc = std::move(callBackFunc);
  box.m_boxType = boxType;
  box.m_iAutoBtn = iAutoBtn;
  box.ShowButtons();
  return g_gameTips;
}

void LHDB_MessageBox::CloseTips() {
  if (g_gameTips) g_gameTips->HideTip();
}

void LHDB_MessageBox::ShowButtons() {
  m_btnOk->onClick.Set({this, &LHDB_MessageBox::OnBtnOk});
  m_btnCancle->onClick.Set({this, &LHDB_MessageBox::OnBtnCancle});
  if (m_boxType == MSG_BOX_OK) ShowAlone(*m_btnOk, *m_btnCancle);
  if (m_boxType == MSG_BOX_CANCLE) ShowAlone(*m_btnCancle, *m_btnOk);
}

void LHDB_MessageBox::Update() {
  if (m_iClock < 1 || (m_fTime += Clock::Delta()) < 1) return;
  // Taking off one second instead of zeroing keeps the remainder: at 1.03 the next second starts
  // from 0.03.
  m_fTime -= 1;
  m_lbTime->SetText(--m_iClock);
  // A box with only OK answers `kOk` even if `m_iAutoBtn` is `kCancel`.
  if (m_iClock == 0) Answer(m_iAutoBtn != kCancel || m_boxType == MSG_BOX_OK ? kOk : kCancel);
}

void LHDB_MessageBox::Answer(int button) {
  LHDB_Sound::PlayEffect(LHDB_Sound::EFT_BTN);
  HideTip();
  m_callBackFunc(button);
}
