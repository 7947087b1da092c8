/*
 * Opens, moves and closes the speech bubble above one pet. One clip serves both ways: forward from
 * its start to open, backward to close, with m_bHide telling which of the two was asked for last.
 * Init has to run first, since it finds the widgets that the other methods use.
 */
#include "pets/hud/SpeakInfo.h"

#include "engine/motion/clips/ClipPlayer.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/controls/UIButton.h"
#include "pets/hud/PanelFrame.h"

namespace {

constexpr float kFullyOpen = 1 / 6.f;  // seconds into the clip

}  // namespace

void SpeakInfo::Init(GameObject& obj, int iSeqId) {
  m_obj = &obj;
  m_iPetSeqId = iSeqId;
  obj.name = fmt::format("pet_speak_{}", iSeqId);
  speak_lab = obj.FindDeep("speak_lab")->Get<UILabel>();
  button = obj.FindDeep("bubble")->Get<UIButton>();
  popUp_ = obj.Get<ClipPlayer>();
}

void SpeakInfo::SetSpeak(Vec3 vPos, const std::string& szSpeak) {
  // A bubble that is just closing opens again, or it would stay shrunk for the whole speech.
  if (std::exchange(m_bHide, false) || !m_obj->ActiveSelf()) {
    m_obj->SetActive(true);
    PlayFrom(0, 1);
  }
  SetPos(vPos);
  speak_lab->SetText(szSpeak);
}

void SpeakInfo::SetPos(Vec3 vPos) {
  // A bubble under a press stays put, so that it doesn't slip from under the pointer before the
  // release.
  if (UIEventRouter::Pressed() != button->gameObject) m_obj->SetLocalPosition(pets::SignPlaceOver(vPos));
}

void SpeakInfo::Hide() {
  if (!m_obj->ActiveSelf() || popUp_->IsPlaying()) return;
  // The flag's old value picks the step: false starts the closing clip, true means that this clip
  // has run out.
  std::exchange(m_bHide, true) ? m_obj->SetActive(false) : PlayFrom(kFullyOpen, -1);
}

void SpeakInfo::PlayFrom(float time, float speed) {
  ClipState& clip = *popUp_->State(popUp_->DefaultClipName());
  clip.time = time;
  clip.speed = speed;
  popUp_->Play();
}
