#pragma once

#include <deque>
#include <map>
#include <memory>

#include "engine/scene/Component.h"

class AssetHandle;
class IFishComingPanel;
namespace EventTypes {
struct BlockUIPopUpEvent;
struct CreateFishEvent;
}  // namespace EventTypes

// Shows the banners that announce fish, one at a time and in the order of their arrival.
class FishComingManager : public Component {
 public:
  void AddShowData(int fishID);
  void AddShowData(const EventTypes::CreateFishEvent& data);
  // Whether it waits for its turn; the banner being shown doesn't.
  bool ContainsFishID(int fishID) const;
  void HandleBlockUI(const EventTypes::BlockUIPopUpEvent& data);

  void Awake() override;
  void OnDestroy() override;

 private:
  static constexpr int kNone = -1;

  struct ComingPanelData {
    int FishID = 0;
    bool IsPlaying = false;
    Ref<IFishComingPanel> Panel;
    Ref<GameObject> PanelGo;
    std::shared_ptr<AssetHandle> LoadHandle;
  };

  void Update() override;
  void TakeNext();
  void Play(ComingPanelData& data);
  void FindPanelAgain(ComingPanelData& data);
  void Build(ComingPanelData& data);
  void GiveUp(ComingPanelData& data);

  bool _block = false;
  std::deque<int> _panelPopQueue;
  std::map<int, ComingPanelData> _panelDataDic;
  int _currentPanelID = kNone;
};
