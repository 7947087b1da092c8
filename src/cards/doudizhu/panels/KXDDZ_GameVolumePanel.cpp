/*
 * Ties two sliders to the player's volumes. They start from the stored values, each change takes
 * effect at once, and the close button saves.
 */
#include "cards/doudizhu/panels/KXDDZ_GameVolumePanel.h"

#include "app/GlobalData.h"
#include "cards/doudizhu/Panels.h"
#include "cards/doudizhu/model/KXDDZ_GameGlobalParams.h"
#include "cards/doudizhu/shows/KXDDZ_GameEffPanel.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/widgets/controls/UISlider.h"

void KXDDZ_GameVolumePanel::InitBase() {
  REPLACEABLE(this);
  SingletonPanel::InitBase();
  // Both values are set before the handlers are added, so this first fill doesn't run them.
  effect_vol_bg->SetValue(GlobalData::GetEffectVolume());
  bg_vol_bg->SetValue(GlobalData::GetMusicVolume());
  effect_vol_bg->onChange.Add({this, &KXDDZ_GameVolumePanel::OnEffectVolume});
  bg_vol_bg->onChange.Add({this, &KXDDZ_GameVolumePanel::OnMusicVolume});
}

void KXDDZ_GameVolumePanel::OnEffectVolume() {
  REPLACEABLE(this);
  KXDDZ_GameGlobalParams::SetEffectVolume(effect_vol_bg->GetValue());
  // The voices have a volume of their own in the effect panel, so the one slider has to set both.
  KXDDZ::EffPanel().SetPeopleVolume(effect_vol_bg->GetValue());
}

void KXDDZ_GameVolumePanel::OnMusicVolume() {
  REPLACEABLE(this);
  KXDDZ_GameGlobalParams::SetMusicVolume(bg_vol_bg->GetValue());
}

void KXDDZ_GameVolumePanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  if (!go.Is(closeBtn)) return;
  SetVisible(false);
  ZQ_GlobalData::saveSoundNum(GlobalData::m_iUserId);
}
