// The guide's stage: its dialogue box, its spotlights and its sound. The guides themselves are in the other file.
#include "pets/guide/ZQ_FPNewGuiderPanel.h"

#include "app/sound/MusicManage.h"
#include "app/sound/SoundManager.h"
#include "app/sound/VolumeKeys.h"
#include "assets/AssetsUtil.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioSource.h"
#include "engine/core/Strings.h"
#include "engine/host/Preferences.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "pets/scene/ZQ_FPMainMediator.h"
#include "pets/scene/ZQ_FPSendingMsgPanel.h"

namespace {

using Global = ZQ_GlobalData;

constexpr float kBlockerAlpha = 0.01f;  // what is quite clear takes no clicks
constexpr double kBetweenCharacters = 0.1;
// Both margins of one direction together, so an area of 220 by 340 gets a frame of 234 by 354.
constexpr float kFrameMargins = 14;
constexpr float kVolumeUnderTheVoice = 0.5f;

// Neither is stored, so what the player has chosen comes back.
void SetEffectVolume(float volume) {
  Global::g_f2DEffVolum = volume;
  MusicManage::Change2DEffMusicVolum(volume);
  SoundManager::GetInstance().SetUnstoredEffectVolume(volume);
}

void SetMusicVolume(float volume) {
  Global::g_fBgVolum = volume;
  MusicManage::ChangeBgMusicVolum(volume);
  SoundManager::GetInstance().SetUnstoredMusicVolume(volume);
}

}  // namespace

void ZQ_FPNewGuiderPanel::Start() {
  if (!StartOnce(Grow{})) return;
  collider_spr->SetAlpha(kBlockerAlpha);
  mask_obj = gameObject->Find("mask_obj");
  square_mask = gameObject->Find("square_mask");
  m_maskTween = mask_spr->gameObject->Get<ScaleTween>();
  m_squareMaskTween = square_mask_spr->gameObject->Get<ScaleTween>();
  // Comes after the lookups above, as it uses both masks.
  ClearScreen();

  // Outside the panel, the voice goes on when the panel hides.
  m_audioSource = gameObject->Find<AudioSource>("NewGuider_source");
  m_audioSource->gameObject->SetParent(Scene::Find(MusicManage::EFF_2D_MUSIC_KEY), Keep::Local);
  m_audioSource->gameObject->ResetLocal();
  Hide();
}

// The typing timer and the voice go on. A line that is hidden halfway is still typed to its end,
// and until then OnClick lets only leave_area through.
void ZQ_FPNewGuiderPanel::ClearScreen() {
  bg_spr->SetVisible(false);
  mouse_spr->SetVisible(false);
  mask_obj->SetActive(false);
  square_mask->SetActive(false);
}

// Leaves the square spotlight as it is, so whoever comes from that one clears the screen first.
void ZQ_FPNewGuiderPanel::ShowMaskObj(Vec2 vShowPos) {
  mask_obj->SetLocalPosition({vShowPos, 0});
  mask_obj->SetActive(true);
  m_maskTween->Replay();
}

// Each side is moved half the area away from the centre. For 220 by 340 the left and right ones go
// to -110 and 110, the lower and upper ones to -170 and 170, and these two become 220 wide.
void ZQ_FPNewGuiderPanel::ShowSquareMask(Vec2 vShowPos, Vec2 vShowArea) {
  const Vec2 half = vShowArea / 2.f;
  left_mask_spr->gameObject->SetLocalPosition({-half.x, 0, 0});
  right_mask_spr->gameObject->SetLocalPosition({half.x, 0, 0});
  down_mask_spr->gameObject->SetLocalPosition({0, -half.y, 0});
  up_mask_spr->gameObject->SetLocalPosition({0, half.y, 0});
  down_mask_spr->SetWidth(ToInt(vShowArea.x));
  up_mask_spr->SetWidth(ToInt(vShowArea.x));
  square_frame_spr->SetSize(ToInt(vShowArea.x + kFrameMargins), ToInt(vShowArea.y + kFrameMargins));
  square_frame_spr->SetVisible(false);

  // With the round spotlight off, OnSpotlightClick does nothing more, and the next click has to
  // land on the blocker.
  mask_obj->SetActive(false);
  square_mask->SetLocalPosition({vShowPos, 0});
  square_mask->SetActive(true);
  m_squareMaskTween->Replay();
}

// A line without a voice doesn't stop the voice of the line before.
void ZQ_FPNewGuiderPanel::Say(Line line) {
  ShowGuideContent(line.text);
  if (line.voice) PlayDialogue(line.voice);
}

// Starts the typing afresh, even in the middle of another line. "abc" shows as "a_" at once, then
// as "ab_", "abc_" and "abc", a tenth of a second apart.
void ZQ_FPNewGuiderPanel::ShowGuideContent(const std::string& szGuideContent) {
  bg_spr->SetVisible(true);
  m_szGuideContent = szGuideContent;
  m_iGuideContentIndex = 0;
  CancelLater(&ZQ_FPNewGuiderPanel::CheckContentText);
  Repeat(&ZQ_FPNewGuiderPanel::CheckContentText, kBetweenCharacters, kBetweenCharacters);
  // Must follow Repeat: an empty text is finished in this very call, which then has a timer to
  // cancel.
  CheckContentText();
}

// The timer itself is the sign that a line is being typed. It ends one pass after the last
// character, together with the underscore.
void ZQ_FPNewGuiderPanel::CheckContentText() {
  if (m_iGuideContentIndex < str::Length(m_szGuideContent)) {
    return tip_lab->SetText(str::Sub(m_szGuideContent, 0, ++m_iGuideContentIndex) + "_");
  }
  tip_lab->SetText(m_szGuideContent);
  CancelLater(&ZQ_FPNewGuiderPanel::CheckContentText);
}

void ZQ_FPNewGuiderPanel::PlayDialogue(const std::string& szMusicPath) {
  if (!Global::GetGameEffMusicOnOff()) return;
  m_audioSource->clip = AssetsUtil::GetAsset<AudioClip>(szMusicPath + "_mp3");
  // Takes the stored volume and not g_f2DEffVolum, which BeginGuiderMusic lowers, so the voice
  // stands out from the other effects.
  m_audioSource->volume = Preferences::GetFloat(volume_keys::kEffects, 1);
  m_audioSource->Play();
}

// Lowers but never raises: 1 becomes 0.5, while 0.3 stays. A second call therefore changes
// nothing.
void ZQ_FPNewGuiderPanel::BeginGuiderMusic() {
  if (Global::GetGameEffMusicOnOff()) SetEffectVolume(std::min(Global::g_f2DEffVolum, kVolumeUnderTheVoice));
  SetMusicVolume(std::min(Global::g_fBgVolum, kVolumeUnderTheVoice));
}

// Finish calls this for guides that didn't lower the volumes as well.
void ZQ_FPNewGuiderPanel::EndGuiderMusic() { Global::initSound(); }

void ZQ_FPNewGuiderPanel::OnClick(GameObject& pressed) {
  // Comes before the check for typing, so the player can leave in the middle of a sentence.
  if (pressed.Is(leave_area)) return ZQ_FPMainMediator::Instance()->m_pFPSendingMsgPanel->OnLeave();
  if (IsPending(&ZQ_FPNewGuiderPanel::CheckContentText)) return;
  if (pressed.Is(collider_spr)) OnBlockerClick();
  if (pressed.Is(mask_spr)) OnSpotlightClick();
}
