/*
 * Slides in a banner for the start or the stop of betting, takes it down after a fixed time and
 * reports which of the two has ended. `Play` stores the kind and the listener and clears the
 * message buffer. A caller may then fill that buffer, and the scheduled `CallBackAniEnd` hands it
 * over, for the stop kind only.
 */
#include "cards/holdem/table/DZPK_AniStartEndDemand.h"

#include "cards/holdem/table/Motions.h"
#include "engine/widgets/UISprite.h"

namespace {

constexpr double kStartSeconds = 47 / 24.0;
constexpr double kStopSeconds = 50 / 24.0;

void SlideIn(UISprite& sprite) {
  sprite.SetVisible(true);
  dzpk::Replay<PositionTween>(*sprite.gameObject);
  dzpk::Replay<AlphaTween>(*sprite.gameObject);
}

}  // namespace

void DZPK_AniStartEndDemand::Play(int iType, DZPK_IAniEvent* aniEventListener) {
  m_iType = iType;
  m_aniEventListener = aniEventListener;
  m_szMsgBuffer.assign(kBufferSize, 0);

  const bool starts = iType == START_DEMAND;
  m_moveAniWgt->SetActive(true);
  dzpk::Replay<PositionTween>(*m_moveAniWgt);
  SlideIn(*m_imgFrame);
  SlideIn(starts ? *m_imgStartMove : *m_imgStopMove);
  (starts ? m_imgStopMove : m_imgStartMove)->SetVisible(false);
  m_effectLayer->SetActive(starts);

  Reschedule(&DZPK_AniStartEndDemand::CallBackAniEnd, starts ? kStartSeconds : kStopSeconds);
}

void DZPK_AniStartEndDemand::SetStopDemanCallBackBuff(const Bytes& szBuff, int iLen) {
  // A negative length copies nothing, and a long one is cut to both source and buffer: 2000 asked
  // of 1500 bytes copies 1024.
  std::copy_n(szBuff.begin(), std::clamp(iLen, 0, std::min<int>(szBuff.size(), kBufferSize)), m_szMsgBuffer.begin());
}

void DZPK_AniStartEndDemand::CallBackAniEnd() {
  if (m_aniEventListener && m_iType == STOP_DEMAND) m_aniEventListener->CallBackAniStopDemandEnd(m_szMsgBuffer);
  if (m_aniEventListener && m_iType == START_DEMAND) m_aniEventListener->CallBackAniStartDemandEnd();
  for (const Ref<UISprite>& sprite : {m_imgFrame, m_imgStartMove, m_imgStopMove}) sprite->SetVisible(false);
  m_effectLayer->SetActive(false);
  m_moveAniWgt->SetActive(false);
}
