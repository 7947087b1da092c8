#include "cards/gems/view/LHDB_AnimChangeLV.h"

#include "app/sound/MusicManage.h"
#include "assets/AssetsUtil.h"
#include "cards/gems/LHDB_Sound.h"
#include "engine/core/Clock.h"

namespace {

constexpr float kClosingSeconds = 1;
constexpr float kOpeningSeconds = 2;

}  // namespace

Ref<LHDB_AnimChangeLV> LHDB_AnimChangeLV::Show(GameObject* parent, Action callBackClosed, Action callBackEnd) {
  const Ref<LHDB_AnimChangeLV> curtain =
      AssetsUtil::Instantiate("LHDB_AnimChangeLV_prefab", parent)->Get<LHDB_AnimChangeLV>();
  if (const Ref<LHDB_AnimChangeLV> running = std::exchange(g_animChangeLv, curtain)) {
    curtain->m_fBgMusicVolumSrc = running->m_fBgMusicVolumSrc;
    running->gameObject->Destroy();
  }
  curtain->m_callBackClosed = std::move(callBackClosed);
  curtain->m_callBackEnd = std::move(callBackEnd);
  curtain->SetVisible(true);
  return curtain;
}

void LHDB_AnimChangeLV::Start() {
  m_fCloseTime = kClosingSeconds;
  if (!m_fBgMusicVolumSrc) m_fBgMusicVolumSrc = MusicManage::GetBgMusicVolum();
}

void LHDB_AnimChangeLV::Update() {
  if (m_fCloseTime > 0) Close();
  if (m_fOpenTime > 0) Open();
}

void LHDB_AnimChangeLV::Close() {
  m_fCloseTime -= Clock::Delta();
  SetLoudness(m_fCloseTime / kClosingSeconds);
  if (m_fCloseTime > 0) return;
  OnClosed();
  m_fOpenTime = kOpeningSeconds;
}

void LHDB_AnimChangeLV::Open() {
  m_fOpenTime -= Clock::Delta();
  SetLoudness(1 - m_fOpenTime / kOpeningSeconds);
  if (m_fOpenTime <= 0) OnAnimEnd();
}

void LHDB_AnimChangeLV::OnAnimEnd() {
  m_callBackEnd();
  SetLoudness(1);
  gameObject->Destroy();
}

void LHDB_AnimChangeLV::SetLoudness(float share) { LHDB_Sound::HoldMusicAt(*m_fBgMusicVolumSrc * Clamp01(share)); }
