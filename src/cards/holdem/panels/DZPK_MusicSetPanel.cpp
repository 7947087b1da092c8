/*
 * Lets the player set the music and effect volumes with two sliders. OnInit finds the widgets and
 * sets the sliders from the player's data, and has to run before AddEventListner, which attaches
 * handlers to them. When a slider is released, its value goes to the player's data, to GlobalData
 * and to the sound classes.
 */
#include "cards/holdem/panels/DZPK_MusicSetPanel.h"

#include "app/GlobalData.h"
#include "cards/holdem/model/DZPK_PlayerData.h"
#include "cards/holdem/sound/DZPK_AudioMgr.h"
#include "cards/holdem/sound/DZPK_SoundMgr.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UISlider.h"

void DZPK_MusicSetPanel::GameInit() {
  OnInit();
  AddEventListner();
}

void DZPK_MusicSetPanel::OnInit() {
  m_sliderMusic = gameObject->Find<UISlider>("MusicSlider");
  m_sliderMusicEffect = gameObject->Find<UISlider>("MusicEffectSlider");
  m_btnClose = gameObject->Find<UIButton>("BtnClose");
  // Read from the same fields that the setters write, so a panel that is built again starts from
  // the last choice.
  m_sliderMusic->SetValue(dzpk::Me().m_fSoundVolume);
  m_sliderMusicEffect->SetValue(dzpk::Me().m_fSoundEffectVolume);
}

void DZPK_MusicSetPanel::AddEventListner() {
  m_btnClose->onClick.Set({this, &DZPK_MusicSetPanel::onBtnClose});
  m_sliderMusic->onDragFinished.Set({this, [this] { SetMusicVolume(m_sliderMusic->GetValue()); }});
  m_sliderMusicEffect->onDragFinished.Set({this, [this] { SetMusicEffectVolume(m_sliderMusicEffect->GetValue()); }});
}

void DZPK_MusicSetPanel::onBtnClose() {
  dzpk::PlayButtonSound();
  SetVisible(false);
}

void DZPK_MusicSetPanel::SetMusicVolume(float volume) {
  // All the stores have to be written together, or the slider, the game and the lobby would
  // disagree.
  dzpk::Me().m_fSoundVolume = volume;
  GlobalData::SetMusicVolume(volume);
  DZPK_SoundMgr::Instance().SetVolumeInfo(DZPK_AudioMgr::kMusic, volume);
}

void DZPK_MusicSetPanel::SetMusicEffectVolume(float volume) {
  dzpk::Me().m_fSoundEffectVolume = volume;
  GlobalData::SetEffectVolume(volume);
  DZPK_AudioMgr::GetInstance().SetEffectVolume(DZPK_AudioMgr::kMusic, volume);
}
