#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/core/OrderedMap.h"
#include "ui/framework/BasePanel.h"

class HarvestItem;
class SpeakInfo;
class StatusInfo;
class UIButton;
class UILabel;
class UISprite;
class ZQ_PetBase;
struct FishPetPropInfoDef;

// The layer over the water: the pets' icons and speech bubbles, the card of a pet that is tapped, and the harvest with
// what it drops. Pets are named by their unique ids.
class ZQ_FPFishInfoPanel : public BasePanel {
 public:
  static constexpr const char* STATIC_TIPS_SHOW = "fpStaticTipsShow";
  static constexpr const char* STATIC_TIPS_HIDE = "fpStaticTipsHide";
  static constexpr const char* TIPS_SHOW = "fpTipsShow";
  static constexpr const char* PROP_FLY = "fpPropFly";  // carries the id, the number, and where it starts
  static constexpr const char* FP_CALL_FETTERS_PANEL = "fpCallFettersPanel";

  // The card.
  Ref<GameObject> pet_info;
  Ref<UISprite> pet_info_spr;
  Ref<UILabel> fish_name;
  Ref<UILabel> grow_level_lab;
  Ref<UILabel> mature_time_lab;
  Ref<UISprite> charm_spr;
  Ref<UILabel> charm_lab;
  Ref<UILabel> buff_name_lab;
  Ref<UIButton> fetters_btn;
  std::vector<Ref<UISprite>> harvest_spr;
  std::vector<Ref<UILabel>> harvest_num_lab;
  Ref<PositionTween> m_petInfoTween;
  int m_iPetInfoSeqId = 0;
  bool m_bPetInfoInShow = false;

  Ref<UISprite> tip_spr;
  Ref<UILabel> tip_lab;
  Ref<AlphaTween> m_tipAlphaTween;

  // Hidden originals, and their copies.
  Ref<UIButton> pet_status_btn;
  Ref<UISprite> status_spr;
  Ref<GameObject> speak_obj;
  Ref<GameObject> harvest_obj;
  OrderedMap<int, std::shared_ptr<StatusInfo>> m_dicPetStatus;
  OrderedMap<int, std::shared_ptr<SpeakInfo>> m_dicTips;
  std::vector<std::shared_ptr<HarvestItem>> m_listHarvestItems;

  std::vector<Ref<ZQ_PetBase>> m_listHarvestPet;  // those that the automatic harvest has yet to come to
  // Where drops appear around their pet.
  std::vector<Vec3> m_dropPos{{34.5, -54, 0}, {-58.6, -48, 0}, {74, 12, 0},
                              {-76, 17, 0},   {-27, 73, 0},    {31.6, 45.6, 0}};

  void Start() override;
  void Init();
  void SetInfoShow(bool show);
  void RefreshData();

  // For scripts. The scene's own tips are those of `ZQ_FPSendingMsgPanel`.
  void DisplayTips(const std::string& content);
  void TipsFinal();

  // A ripe pet is harvested; any other shows its card and its bond.
  void OnClickPet(int iPetSeqId);
  void ShowPetInfo();
  void HidePetInfo();

  void ShowHarvest(ZQ_PetBase& pet);
  void HarvestAll();
  void AutoHarvest();
  // In one go, before pets are given away.
  void HarvestAtOnce();
  void ShowDrop(int iPetSeqID, const std::vector<int>& listOutputPropId, const std::vector<int>& listOutputPropNum);
  void ShowDrop(int iPetSeqID, const std::vector<FishPetPropInfoDef>& props);
  void AddHarvestItem(int iPropId, int iPropNum, Vec3 vPetPos, Vec3 vDropPos, int iState);

  void OnClick(GameObject& pressed) override;
  void OnHover(GameObject& object, bool over) override;

 private:
  void Update() override;
  void ForgetPetsThatLeft();
  void AddSigns(int petId);
  void RefreshSigns(const ZQ_PetBase& pet);
  void RefreshHarvestItems();
  void TapPet(ZQ_PetBase& pet);
  void ShowBondOf(const ZQ_PetBase& pet);
  static void ClearBond();
  static std::vector<Ref<ZQ_PetBase>> RipePets();
  void OnClickStatus(const StatusInfo& icon);
  void HelpHarvest(ZQ_PetBase& pet);
  std::vector<Vec3> ShuffledDropPlaces() const;
};
