/*
 * Polls from Update for the whale and brings its entrance and the hunt's music in line with
 * m_taskState. ST_READY leads to the show, whose callback moves the state on to ST_SHOT_KUN_OPERA;
 * a pending recovery goes before all else.
 */
#include "room/bosses/kunopera/ZQ_KunOperaTask.h"

#include "app/sound/SoundManager.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Clock.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/FishTypes.h"
#include "room/bosses/kunopera/ZQ_KunOpera.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/net/ZQ_MusicMediator.h"

namespace {

constexpr int kFramesBetweenRecoveries = 21;
constexpr int kFramesBetweenLooks = 11;

}  // namespace

void ZQ_KunOperaTask::Update() {
  REPLACEABLE(this);
  if (m_bWaitReover) return Recover();
  if (m_taskState == ST_NO) FadeMusic();
  if (m_taskState == ST_READY) Begin();
}

bool ZQ_KunOperaTask::TakeLook(int frames) {
  // With 11 frames, ten calls fail and the eleventh succeeds. Both searches share the counter.
  if (++m_iFramIndex < frames) return false;
  m_iFramIndex = 0;
  return true;
}

// The server's number for it; the party room has fish numbers of its own.
Ref<ZQ_KunOpera> ZQ_KunOperaTask::FindWhale() const {
  return m_fishContain->GetFishByTypeOne(ZQ_GlobalData::GET_CLIENT_FISH_TYPE(FishTypes::m_sc_iHDKunOpera))
      .As<ZQ_KunOpera>();
}

void ZQ_KunOperaTask::Recover() {
  if (!TakeLook(kFramesBetweenRecoveries)) return;
  if (m_taskState == ST_SHOT_KUN_OPERA) {
    const Ref<ZQ_KunOpera> whale = FindWhale();
    // The flag stays set, so the search is repeated 21 frames later. In other states there is
    // nothing to take up and the flag is simply cleared.
    if (!whale) return;
    whale->RecoveKunOpera();
    SoundManager::GetInstance().PlayMusic(ZQ_MusicMediator::WU_KONG_KUN, 1);
  }
  m_bWaitReover = false;
}

void ZQ_KunOperaTask::Begin() {
  if (!TakeLook(kFramesBetweenLooks)) return;
  const Ref<ZQ_KunOpera> whale = FindWhale();
  if (!whale) return;
  whale->ShowKunOperaAppear({this, &ZQ_KunOperaTask::OnKunOperaAppearAnimEnd});
  // Keeps Update from starting the show again. The callback comes by timers, so it can't arrive
  // before this.
  m_taskState = ST_WAIT_KUN_OPERA_APPEAR_ANIM;
}

void ZQ_KunOperaTask::FadeMusic() {
  if (m_fNormalBgMusciDelay <= 0) return;
  m_fNormalBgMusciDelay -= Clock::Delta();
  if (m_fNormalBgMusciDelay > 0) return;
  // Exactly 0 means no countdown, so the music is stopped once. The time runs only in ST_NO.
  m_fNormalBgMusciDelay = 0;
  SoundManager::GetInstance().StopMusic(ZQ_MusicMediator::WU_KONG_KUN);
}

void ZQ_KunOperaTask::OnKunOperaAppearAnimEnd() {
  REPLACEABLE(this);
  // The state may have been set anew during the entrance, and that must stand.
  if (m_taskState == ST_WAIT_KUN_OPERA_APPEAR_ANIM) m_taskState = ST_SHOT_KUN_OPERA;
}
