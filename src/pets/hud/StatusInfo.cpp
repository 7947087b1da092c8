/*
 * Turns a pet's status into an icon above it, or into none. SetStatus suits a call at each
 * refresh: it moves and redraws the icon, but starts the tweens only when the icon comes out of
 * hiding. Init has to run first, since it finds the sprites and tweens.
 */
#include "pets/hud/StatusInfo.h"

#include "engine/core/Random.h"
#include "engine/motion/WidgetTween.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "pets/hud/PanelFrame.h"
#include "pets/protocol/PetRecords.h"

void StatusInfo::Init(GameObject& obj, int iSeqId) {
  m_obj = &obj;
  m_iPetSeqId = iSeqId;
  obj.name = fmt::format("pet_status_{}", iSeqId);
  status_spr = obj.FindDeep("status_spr")->Get<UISprite>();
  buff_spr = obj.FindDeep("buff_spr")->Get<UISprite>();
  m_tweens = obj.GetAllBelow<WidgetTween>(Search::All);
  Hide();
}

void StatusInfo::SetStatus(Vec3 position, int status) {
  if (UIEventRouter::Pressed() != m_obj) m_obj->SetLocalPosition(pets::SignPlaceOver(position));
  if (status != HUNGRY_STATUS && status != HARVEST_STATUS && status != kCrowded) return Hide();
  // Crowding gets prop_431 here too, but the next line hides this sprite and buff_spr shows in its
  // stead.
  status_spr->SetSpriteName(status == HUNGRY_STATUS ? "prop_386" : "prop_431");
  status_spr->SetVisible(status != kCrowded);
  buff_spr->SetVisible(status == kCrowded);
  m_obj->Get<UIButton>()->SetInteractable(status != HUNGRY_STATUS);  // it can't feed the pet
  // Without this return, each refresh would draw new delays and start the tweens over.
  if (m_obj->ActiveSelf()) return;
  m_obj->SetActive(true);
  for (const Ref<WidgetTween>& tween : m_tweens) {
    tween->delay = Random::Range(0.f, tween->duration);  // so that the icons don't bob in step
    tween->Replay();
  }
}
