#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/core/ListenerList.h"
#include "engine/scene/Component.h"
#include "models/lobby/ShopPanel_Model.h"

class Commodity_Artillery;
class Commodity_Base;
class Template;
class UIGrid;
class ZQ_ShopPanel;
struct InfullAttribute;
struct QuibPointItemAttribute;
struct ShopGunAttribute;
struct ShopGunBaseAttribute;

// A tab of the shop, on its button. It owns a strip of commodities in the content that all tabs share. They are made
// once; a tab whose template is missing has no strip, and does nothing.
class ShopItemBase : public Component {
 public:
  std::shared_ptr<Template> CommodityPrefab;
  Ref<GameObject> RedDot;
  float CommodityWidth = 270;
  float CommodityHeight = 386;
  std::vector<Ref<Commodity_Base>> CommodityList;
  Event<ShopItemBase&> OnItemShow;
  Ref<UIGrid> ItemGrid;
  Ref<ZQ_ShopPanel> MyPanel;
  Ref<ZQ_ShopPanel> byShopPanel;  // the same, for scripts; the gold tab has none
  bool isAscendingOrder = true;

  virtual std::string CommodityName() const = 0;
  virtual void ShowItem();
  virtual void HideItem();
  virtual void Init(ZQ_ShopPanel* panel, GameObject& content);
  virtual Vec3 SpringCallBack(Vec3 target);
  virtual void RePosition();
  virtual void Refresh();
  virtual bool CheckRedDotState();
  virtual void CreateCommodity() = 0;
  virtual void SortCommodity(std::vector<Ref<Commodity_Base>>& list, bool ascending);
  virtual void SortCommodityLayer();
  virtual std::vector<Ref<GameObject>> AddClickAction();
  virtual void OnClicked(GameObject& go);
  virtual void OnPressItem(GameObject& go);

  bool IsAscendingOrder() const { return isAscendingOrder; }
  void IsAscendingOrder(bool ascending);

 protected:
  // Both log what is missing. `goods` is what the template shows, as players call it.
  static bool LoadTemplate(std::shared_ptr<Template>& into, std::string_view goods, std::string_view kind);
  bool TakePanel();
  template <class Commodity>
  Commodity& Append(const Template& prefab, GameObject& grid);

 private:
  std::vector<Ref<Commodity_Base>> Living() const;
};

class Item_GoldCoin : public ShopItemBase {
 public:
  std::shared_ptr<Template> HeartwarmingGiftPrefab;
  std::shared_ptr<Template> VipGiftPrefab;

  std::string CommodityName() const override { return "金币"; }
  void Init(ZQ_ShopPanel* panel, GameObject& content) override;
  void CreateCommodity() override;
  void CreateHeartwarmingGift(GameObject& grid);
  void CreatVipGift(GameObject& grid, ZQ_ShopPanel* panel);
  void CreateCommodityGoldCoin(const ShopPanel_Model::GoldCoin& row, int index, ZQ_ShopPanel* panel, GameObject& grid);
  void CreateCommodityGoldCoin(const InfullAttribute& row, int index, ZQ_ShopPanel* panel, GameObject& grid);
};

class Item_Diamond : public ShopItemBase {
 public:
  std::shared_ptr<Template> VipGiftPrefab;

  std::string CommodityName() const override { return "钻石"; }
  void Init(ZQ_ShopPanel* panel, GameObject& content) override;
  void CreateCommodity() override;
  void CreatVipGift(GameObject& grid, ZQ_ShopPanel* panel);
  void CreateCommodityDiamond(const InfullAttribute& row, int index, ZQ_ShopPanel* panel, GameObject& grid);
};

class Item_QuibPoint : public ShopItemBase {
 public:
  std::string CommodityName() const override { return "点券"; }
  void Init(ZQ_ShopPanel* panel, GameObject& content) override;
  void CreateCommodity() override;
  void SortCommodityLayer() override;
  void CreateCommodityQuibPoint(const QuibPointItemAttribute& row, ZQ_ShopPanel* panel, GameObject& grid);
};

class Item_Artillery : public ShopItemBase {
 public:
  std::string CommodityName() const override { return "炮台"; }
  void Init(ZQ_ShopPanel* panel, GameObject& content) override;
  void ShowItem() override;
  void RePosition() override {}
  bool CheckRedDotState() override;
  void CreateCommodity() override;
  void CreateCommodityArtillery(std::shared_ptr<ShopGunAttribute> row, ZQ_ShopPanel* panel, GameObject& grid);
  // Empty when that gun isn't in the strip.
  Ref<Commodity_Artillery> CommodityOf(int gunId) const;
};

class Item_Barbette : public ShopItemBase {
 public:
  std::string CommodityName() const override { return "翅膀"; }
  void Init(ZQ_ShopPanel* panel, GameObject& content) override;
  void RePosition() override {}
  void CreateCommodity() override;
  void CreateCommodityArtillery(std::shared_ptr<ShopGunBaseAttribute> row, ZQ_ShopPanel* panel, GameObject& grid);
  // Whether this build is for one of the two app stores that sell the wing with lottery tickets.
  bool IsRimuTolkAgentId();
};
