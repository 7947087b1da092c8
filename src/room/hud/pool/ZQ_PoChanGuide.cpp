/*
 * Places three hint labels and shows each on request, until HidePanel hides them all together.
 * Start has to come first, as it finds the labels.
 */
#include "room/hud/pool/ZQ_PoChanGuide.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "ui/kit/Widgets.h"

using Global = ZQ_GlobalData;

void ZQ_PoChanGuide::Start() {
  REPLACEABLE(this);
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  task_guild = gameObject->Find<UILabel>("task_guild");
  award_guild = gameObject->Find<UILabel>("award_guild");
  unlock_guild = gameObject->Find<UILabel>("unlock_guild");

  // The two keep their distance from the left edge.
  constexpr float kAuthoredHalfWidth = 600;
  // The shift is added to the present places, so bStarted has to keep it from running twice. With
  // no notch and g_iScreenW() at 640, both labels move 40 to the left; at 600 they stay.
  const Vec3 shift(NotchWidth() + kAuthoredHalfWidth - Global::g_iScreenW(), 0, 0);
  Vec3 unlock = unlock_guild->gameObject->LocalPosition() + shift;
  Vec3 award = award_guild->gameObject->LocalPosition() + shift;
  if (Global::m_serverRoomType == ROOM_XINSHOU) unlock = {unlock.x, 20, 0};
  // Tested last, so these heights win over the one above; x keeps the shift in each case.
  if (Global::IsSuperRoom()) {
    unlock.y = 233;
    award.y = 144;
  }
  unlock_guild->gameObject->SetLocalPosition(unlock);
  award_guild->gameObject->SetLocalPosition(award);
}

void ZQ_PoChanGuide::ShowTaskGuide() {
  REPLACEABLE(this);
  task_guild->SetVisible(true);
}

void ZQ_PoChanGuide::ShowAwardGuide() {
  REPLACEABLE(this);
  award_guild->SetVisible(true);
}

void ZQ_PoChanGuide::ShowunlockGuide() {
  REPLACEABLE(this);
  unlock_guild->SetVisible(true);
}

void ZQ_PoChanGuide::HidePanel() {
  REPLACEABLE(this);
  for (const Ref<UILabel>& hint : {task_guild, award_guild, unlock_guild}) hint->SetVisible(false);
}
