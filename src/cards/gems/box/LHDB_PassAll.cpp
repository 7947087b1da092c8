/*
 * Shows one dialog at a time and passes its confirmation on to the callback. A press and the auto
 * play countdown both end in OnBtnPassAll, which calls back and then destroys the dialog.
 */
#include "cards/gems/box/LHDB_PassAll.h"

#include "assets/AssetsUtil.h"
#include "cards/gems/LHDB_GamePlayerNode.h"
#include "cards/gems/LHDB_Sound.h"
#include "engine/core/Clock.h"
#include "engine/widgets/controls/UIButton.h"

namespace {

constexpr float kAutoPlayPatience = 10;

}  // namespace

Ref<LHDB_PassAll> LHDB_PassAll::Show(GameObject* parent, Action callBackOk) {
  if (g_dlgBig) return g_dlgBig;
  g_dlgBig = AssetsUtil::Instantiate("LHDB_PassAll_prefab", parent)->Get<LHDB_PassAll>();
  g_dlgBig->m_callBackOk = std::move(callBackOk);
  g_dlgBig->SetVisible(true);
  return g_dlgBig;
}

void LHDB_PassAll::Start() {
  openButton->onClick.Set({this, &LHDB_PassAll::OnBtnPassAll});
  // Read once, as the dialog starts: auto play that is switched on later doesn't set the
  // countdown.
  if (LHDB_GamePlayerNode::GetInstance()->m_bGuaJi) m_fAutoPlayTime = kAutoPlayPatience;
  LHDB_Sound::PlayEffect(LHDB_Sound::EFT_PASS_ALL);
}

void LHDB_PassAll::Update() {
  if (m_fAutoPlayTime > 0 && (m_fAutoPlayTime -= Clock::Delta()) <= 0) OnBtnPassAll();
}

void LHDB_PassAll::OnBtnPassAll() {
  LHDB_Sound::PlayEffect(LHDB_Sound::EFT_BTN);
  m_callBackOk();
  gameObject->Destroy();
}
