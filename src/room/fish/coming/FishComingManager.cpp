/*
 * Turns fish-creation events into a queue of banners and works through it in Update. A request
 * puts the fish ID in the queue, and the first one for a fish also starts an asynchronous load,
 * kept in a map entry under that ID. Update takes an ID, waits for its load, builds the panel,
 * plays it until it reports itself closed and then takes the next. Built panels stay in the map,
 * so a later request for the same fish shows the same object again.
 */
#include "room/fish/coming/FishComingManager.h"

#include <algorithm>

#include "data/tables/Tables.h"
#include "engine/content/Content.h"
#include "engine/content/Template.h"
#include "engine/reflect/Replaceable.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "room/fish/coming/FishComingPanels.h"
#include "room/hud/ZQ_UIMediator.h"

namespace {

using OnCreateFish = void (FishComingManager::*)(const EventTypes::CreateFishEvent&);
// AddShowData is overloaded, so the type of this constant picks the version that takes the event.
// Adding and removing the listener both use it and so name the same method.
constexpr OnCreateFish kOnCreateFish = &FishComingManager::AddShowData;

}  // namespace

void FishComingManager::Awake() {
  REPLACEABLE(this);
  gameObject->SetParent(ZQ_UIMediator::Instance()->m_centerAnchor, Keep::Local);
  gameObject->ResetLocal();
  EventUtils::AddListener<EventTypes::CreateFishEvent>({this, kOnCreateFish});
  EventUtils::AddListener<EventTypes::BlockUIPopUpEvent>({this, &FishComingManager::HandleBlockUI});
}

void FishComingManager::OnDestroy() {
  REPLACEABLE(this);
  EventUtils::RemoveListener<EventTypes::CreateFishEvent>({this, kOnCreateFish});
  EventUtils::RemoveListener<EventTypes::BlockUIPopUpEvent>({this, &FishComingManager::HandleBlockUI});
  // Each entry has a load handle from the moment AddShowData creates it, but a panel object only
  // after Build, hence the one test.
  for (const auto& [id, data] : _panelDataDic) {
    if (data.PanelGo) data.PanelGo->Destroy();
    data.LoadHandle->Release();
  }
  _panelDataDic.clear();
  _panelPopQueue.clear();
}

void FishComingManager::HandleBlockUI(const EventTypes::BlockUIPopUpEvent& data) {
  REPLACEABLE(this, data);
  _block = data.isBlock;
}

void FishComingManager::AddShowData(const EventTypes::CreateFishEvent& data) {
  REPLACEABLE(this, data);
  if (const auto row = TbFishComingConfig::Instance->GetOrDefault(data.FishID)) AddShowData(row->ID);
}

void FishComingManager::AddShowData(int fishID) {
  REPLACEABLE(this, fishID);
  if (!TbFishBaseConfig::Instance->ContainsFishByID(fishID)) return;
  if (!_panelDataDic.contains(fishID)) {
    const std::string key = fmt::format("ZQ_{}ComingPanel_prefab", fishID);
    // Checked before the map entry is made, so a missing prefab leaves neither an entry nor a
    // place in the queue.
    if (!Content::Has(key)) return Log::Error("Could not find {}", key);
    ComingPanelData& data = _panelDataDic[fishID];
    data.FishID = fishID;
    data.LoadHandle = AssetHandle::LoadAsync(key, AssetKind::Of<Template>());
  }
  // The queue may hold a fish several times, while all its turns share one map entry.
  _panelPopQueue.push_back(fishID);
}

bool FishComingManager::ContainsFishID(int fishID) const {
  REPLACEABLE(this, fishID);
  return std::ranges::count(_panelPopQueue, fishID) > 0;
}

void FishComingManager::Update() {
  REPLACEABLE(this);
  // A block holds up the queue, not the requests, which are still added. A banner that is already
  // open runs on and closes by itself; that is noticed once the block ends.
  if (_block) return;
  if (_currentPanelID == kNone) TakeNext();
  const auto found = _panelDataDic.find(_currentPanelID);
  // Reached with an empty queue, and also for an ID whose entry is gone: if 49 is queued twice and
  // its load fails, the first turn erases the entry and the second ends here.
  if (found == _panelDataDic.end()) {
    _currentPanelID = kNone;
    return;
  }
  ComingPanelData& data = found->second;
  // Each frame does one stage, so a panel built in this frame is first shown in the next.
  if (data.Panel) {
    Play(data);
  } else if (data.PanelGo) {
    FindPanelAgain(data);
  } else if (data.LoadHandle->IsDone()) {
    Build(data);
  }
}

void FishComingManager::TakeNext() {
  _currentPanelID = kNone;
  if (_panelPopQueue.empty()) return;
  _currentPanelID = _panelPopQueue.front();
  _panelPopQueue.pop_front();
}

void FishComingManager::Play(ComingPanelData& data) {
  // Limits the show and its event to one per turn. The flag has to be cleared at the end, or the
  // next turn of this fish would skip ShowPanel, find the panel still closed and pass over it.
  if (!data.IsPlaying) {
    data.Panel->ShowPanel();
    EventUtils::Dispatch(EventTypes::OnFishComingPanelShow{data.FishID});
    data.IsPlaying = true;
  }
  if (!data.Panel->IsClosed()) return;
  data.IsPlaying = false;
  TakeNext();
}

void FishComingManager::FindPanelAgain(ComingPanelData& data) {
  data.Panel = data.PanelGo->Get<IFishComingPanel>();
  if (data.Panel) return data.Panel->SetPanelInfo(data.FishID);
  Log::Error("The current panel{0} is not a IFishComingPanel", data.PanelGo->name);
  data.PanelGo->Destroy();
}

void FishComingManager::Build(ComingPanelData& data) {
  const auto source = std::static_pointer_cast<Template>(data.LoadHandle->GetAsset());
  if (!source) {
    Log::Error("ComingPanelData LoadHandle Failed, PanelID:{0}", data.FishID);
    return GiveUp(data);
  }
  data.PanelGo = source->Instantiate(gameObject);
  data.Panel = data.PanelGo->Get<IFishComingPanel>();
  data.IsPlaying = false;
  if (data.Panel) return data.Panel->SetPanelInfo(data.FishID);
  Log::Error("The current panel{} is not a IFishComingPanel", data.PanelGo->name);
  data.PanelGo->Destroy();
  GiveUp(data);
}

// `data` is the very entry erased here, since Update looked it up by _currentPanelID. The handle
// is therefore released first, and callers must not touch `data` afterwards.
void FishComingManager::GiveUp(ComingPanelData& data) {
  data.LoadHandle->Release();
  _panelDataDic.erase(_currentPanelID);
  TakeNext();
}
