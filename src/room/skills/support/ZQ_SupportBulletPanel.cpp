/*
 * Lends out the launch effects of warheads, already placed for the seat that fires. Start
 * registers the children of one node as templates, which must happen before GetShowEff can find
 * them in the pool. LaunchOf picks the template and the mirroring for a seat, and HideEff takes
 * the effect back.
 */
#include "room/skills/support/ZQ_SupportBulletPanel.h"

#include "app/sound/PlaySound.h"
#include "assets/OldGameObjectPool.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GameTableItem.h"

namespace {

// The templates start at the left, from the bottom or from the top of the screen.
enum Variant { kFromBottom = 1, kFromTop = 2 };

struct Launch {
  Variant variant;
  bool mirrored;
  Vec3 place;
};

// Seen from seat 0 or 1, seats 0 to 3 launch from bottom left, bottom right, top right and top
// left. Seen from seat 2 or 3 the table is turned by half, so seat 2 launches from bottom left and
// seat 0 from top right.
Launch LaunchOf(int seat) {
  using Panel = ZQ_SupportBulletPanel;
  if (ZQ_GlobalData::IsSuperRoom()) return {kFromBottom, !Panel::IsBottom(seat), Panel::GetPos(seat)};
  const bool viewIsUnturned = Panel::IsBottom(room::OwnSeat());
  const bool rightOfTable = seat == 1 || seat == 2;
  return {Panel::IsBottom(seat) == viewIsUnturned ? kFromBottom : kFromTop, rightOfTable == viewIsUnturned, Vec3(0)};
}

}  // namespace

void ZQ_SupportBulletPanel::Start() {
  REPLACEABLE(this);
  if (std::exchange(mStart, true)) return;
  BasePanel::Start();
  for (const Ref<GameObject>& launch : gameObject->Find("eff_ui_prop_cx")->Children()) {
    OldGameObjectPool::AddPrefab(*launch);
  }
}

Ref<GameObject> ZQ_SupportBulletPanel::GetShowEff(int propId, int cPos) {
  REPLACEABLE(this, propId, cPos);
  const Launch launch = LaunchOf(cPos);
  const std::string name = fmt::format("prop_{}_{}", propId, static_cast<int>(launch.variant));
  const Ref<GameObject> effect = OldGameObjectPool::GetGameObject("eff_" + name);
  if (!effect) return nullptr;
  PlaySound(name);
  // Set for unmirrored launches as well, since a pooled effect may still be mirrored from its last
  // use.
  effect->SetLocalScale({launch.mirrored ? -1 : 1, 1, 1});
  effect->SetLocalPosition(launch.place);
  return effect;
}

void ZQ_SupportBulletPanel::HideEff(int propId, int cPos, Ref<GameObject> go) {
  REPLACEABLE(this, propId, cPos, go);
  if (go) OldGameObjectPool::ReturnGameObject(*go);
}

Vec3 ZQ_SupportBulletPanel::GetPos(int cPos) {
  REPLACEABLE(cPos);
  constexpr float kOffsets[] = {-63, 177, -177, 63};
  return {ZQ_GameTableItem::IsRoomSeat(cPos) ? kOffsets[cPos] : 0, 0, 0};
}

bool ZQ_SupportBulletPanel::IsBottom(int cPos) {
  REPLACEABLE(cPos);
  return cPos == 0 || cPos == 1;
}
