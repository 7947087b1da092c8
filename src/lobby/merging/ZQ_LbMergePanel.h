#pragma once

#include <string>
#include <vector>

#include "data/profiles/collecting/ZQ_MergeProfiles.h"
#include "ui/framework/PopUpPanel.h"

class UIButton;
class UILabel;
class UISprite;

// Merges up to three items, some gold and some gems into another item. The server draws whether it succeeds.
class ZQ_LbMergePanel : public PopUpPanel {
 public:
  static constexpr int kNoReply = -1;

  Ref<UISprite> title_spr;
  Ref<UIButton> close_btn;
  Ref<UISprite> item_01_bg_spr;
  Ref<UISprite> item_01_spr;
  Ref<UILabel> item_01_name_lab;
  Ref<UILabel> skill_01_lab;
  Ref<UISprite> item_02_bg_spr;
  Ref<UISprite> item_02_spr;
  Ref<UILabel> item_02_name_lab;
  Ref<UILabel> skill_02_lab;
  Ref<UISprite> item_03_bg_spr;
  Ref<UISprite> item_03_spr;
  Ref<UILabel> item_03_name_lab;
  Ref<UILabel> skill_03_lab;
  Ref<UIButton> merge_btn;
  Ref<UILabel> merge_btn_lab;
  Ref<UISprite> target_item_bg_spr;
  Ref<UISprite> target_item_spr;
  Ref<UILabel> skill_target_lab;
  Ref<UILabel> terms_lab;  // what a merge costs

  int currentItemId = 0;
  std::string needItemTip;  // the names of what the player lacks
  std::vector<Ref<UISprite>> itemSprList;
  std::vector<Ref<UILabel>> itemNumList;
  std::vector<Ref<UILabel>> skillLabList;
  std::shared_ptr<MergeAttribute> targetMerge;
  int lastSuccessNum = 0;
  Ref<GameObject> eff_merge;
  Ref<GameObject> eff_faild;
  Ref<GameObject> eff_success;

  void Start() override;
  // Stays hidden unless the player has each kind of item that the recipe needs.
  void showPanelByNeedItem(int itemId);
  // With the number of a reply's successes it plays the show; with `kNoReply` it only fills the panel.
  bool reflash(int successNum);
  bool realReflash();
  void OnClick(GameObject& pressed) override;
  void playSuccess();
  void playFaild();
  void playEnd();
  void openCrgeGoldPanel();
  void openCrgeGemPanel();

 private:
  std::shared_ptr<MergeAttribute> FindRecipe() const;
  void ShowMaterial(int slot, int itemId, int needed);
  void Merge();
  void Close();
  Ref<GameObject> AddEffect(const std::string& key);
};
