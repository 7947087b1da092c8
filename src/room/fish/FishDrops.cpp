#include "room/fish/FishDrops.h"

#include "engine/draw/Camera.h"
#include "engine/draw/Screen.h"
#include "net/records/room/LogicRecords.h"
#include "net/session/GDUtil.h"
#include "room/ZQ_GameContain.h"
#include "room/camera/CameraService.h"
#include "room/drops/PropGeneralInfo.h"
#include "room/model/ZQ_GamePlayerNode.h"
#include "room/model/ZQ_GameTableItem.h"

namespace fish_drops {
namespace {

constexpr Vec2 kCanvas{1200, 720};
constexpr Vec3 kSecondPropOffset{100, 0, 0};
constexpr Vec3 kEquipmentOffset{50, 100, 0};

std::shared_ptr<PropGeneralInfo> NewDrop(const Source& source) {
  auto drop = ZQ_GameContain::Instance()->GetIdlePropGeneral();
  drop->position = source.at;
  drop->iPos = source.seat;
  if (const auto killer = GDUtil::GameTableItem()->PlayerAt(source.seat)) drop->PlayerGuid = killer->Guid();
  drop->iShotId = source.shotId;
  drop->m_iFishtype = source.fishType;
  drop->m_bDisplayGoldNum = false;
  return drop;
}

}  // namespace

// Every fish asks in every step, and the locator goes by name.
Ref<Camera> MainCamera() {
  static Ref<Camera> camera;
  if (camera) return camera;
  const ServiceLocator& services = *ServiceLocator::Current;
  return camera = services.ContainsService("ICameraService") ? services.Get<ICameraService>()->GetMainCamera()
                                                             : Camera::Main();
}

Vec3 ScreenPointOf(const GameObject* body) {
  const Ref<Camera> camera = MainCamera();
  return body && camera ? camera->WorldToScreenPoint(body->Position()) : Vec3(Screen::Size() / 2.f, 0);
}

Vec3 CanvasPoint(Vec3 screenPoint) { return {Vec2(screenPoint) * kCanvas / Screen::Size() - kCanvas / 2.f, 0}; }

std::shared_ptr<PropGeneralInfo> NewGold(const Source& source, int64_t bet, const LogicFishDeadInfo& kill) {
  auto drop = NewDrop(source);
  drop->iBetValue = bet;
  drop->bIsKilledBySpeFish = kill.bIsKilledBySpeFish;
  drop->iKillerID = kill.uiNumbFishMainID;
  return drop;
}

std::shared_ptr<PropGeneralInfo> NewItem(const Source& source, Vec3 offset, int id, int count, int clickId) {
  auto drop = NewDrop(source);
  drop->position += offset;
  drop->iPropId = id;
  drop->iPropNum = count;
  drop->iClickId = clickId;
  drop->m_iExtraDelayTime = source.propDelay;
  return drop;
}

void Queue(std::shared_ptr<PropGeneralInfo> drop) { ZQ_GameContain::Instance()->AddPropGeneralInfo(std::move(drop)); }

void QueueItemsOf(const LogicFishDeadInfo& kill, const Source& source) {
  if (kill.iPropOneId != 0) {
    const auto drop = NewItem(source, Vec3(0), kill.iPropOneId, kill.iPropOneNum, kill.iPropOneClickId);
    drop->m_iExtraData = kill.sPropID1Extra;
    Queue(drop);
  }
  if (kill.iPropTwoId != 0) {
    const auto drop = NewItem(source, kSecondPropOffset, kill.iPropTwoId, kill.iPropTwoNum, kill.iPropTwoClickId);
    drop->m_iExtraData = kill.sPropID2Extra;
    drop->m_bIsDelayShow = false;
    Queue(drop);
  }
  if (kill.iEquipmentID != 0) {
    const auto drop = NewItem(source, kEquipmentOffset, kill.iEquipmentID, 1, kill.iEquipClickID);
    drop->m_iExtraDelayTime = 0;
    Queue(drop);
  }
}

}  // namespace fish_drops
