/*
 * Fades the music out, calls back while it is silent, fades it in again and calls back at the end.
 * Update drives both phases by their remaining seconds: Close starts the opening when its own time
 * is up, and Open ends the curtain.
 */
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
  // Comes first, so that the old curtain has set the music back to full before the new one notes
  // the volume.
  TakeAway();
  g_animChangeLv = AssetsUtil::Instantiate("LHDB_AnimChangeLV_prefab", parent)->Get<LHDB_AnimChangeLV>();
  g_animChangeLv->m_callBackClosed = std::move(callBackClosed);
  g_animChangeLv->m_callBackEnd = std::move(callBackEnd);
  g_animChangeLv->SetVisible(true);
  return g_animChangeLv;
}

void LHDB_AnimChangeLV::TakeAway() {
  if (g_animChangeLv) g_animChangeLv->Finish();
}

void LHDB_AnimChangeLV::Awake() {
  m_fCloseTime = kClosingSeconds;
  m_fBgMusicVolumSrc = MusicManage::GetBgMusicVolum();
}

void LHDB_AnimChangeLV::Update() {
  if (m_fCloseTime > 0) Close();
  // Not an else: the frame that ends the closing also starts the opening.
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
  // Rises as the time runs down: with 0.5 of 2 seconds left the share is 0.75.
  SetLoudness(1 - m_fOpenTime / kOpeningSeconds);
  if (m_fOpenTime <= 0) OnAnimEnd();
}

void LHDB_AnimChangeLV::OnAnimEnd() {
  m_callBackEnd();
  Finish();
}

void LHDB_AnimChangeLV::Finish() {
  // A curtain that is cut short leaves in mid-fade, so the volume is restored here for both ways
  // out.
  SetLoudness(1);
  gameObject->Destroy();
}

// The last frame of a phase can overshoot, which puts the share slightly below 0 or above 1.
void LHDB_AnimChangeLV::SetLoudness(float share) { LHDB_Sound::HoldMusicAt(m_fBgMusicVolumSrc * Clamp01(share)); }
