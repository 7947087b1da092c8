/*
 * Draws one offer of the exchange counter and sends the request for it. Init collects the widgets
 * and has to come first; SetExchangeInfo can then be called again and again, as the cell is reused
 * for other offers, and so clears the last reward before it shows a pet, gold or a prop.
 * OnTryExchange counts the materials anew when pressed, so it doesn't depend on what was last
 * drawn. Nothing is taken or given here: that is left to the answer to the request.
 */
#include "pets/shop/ExchangeItem.h"

#include "app/sound/PlaySound.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/pets/ZQ_AquariumInfoProfiles.h"
#include "data/profiles/pets/ZQ_FishPetProfiles.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "net/InsideMsgUtil.h"
#include "pets/hud/PanelFrame.h"
#include "pets/kit/PetWidgets.h"
#include "pets/model/PetRules.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/scene/ZQ_FPSendingMsgPanel.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/framework/BindWidgets.h"
#include "ui/kit/ZQ_AtlasManager.h"

using pets::Me;

namespace {

constexpr int kMaterials = 3;
// 64 bits wide, so that the product with an int amount can't overflow. An offer of 50,000 gold
// gets the heap of 500,000.
constexpr int64_t kHeapExaggeration = 10;
constexpr Color kEnough{0, 1, 0, 1};
constexpr Color kShort{0.98f, 0.325f, 0.325f, 1};

bool IsPet(int id) { return ZQ_FishPetProfiles::GetFishPetAttri(id) != nullptr; }

}  // namespace

void ExchangeItem::Init(GameObject& obj) {
  m_obj = &obj;
  BindWidgets(*this, obj);
  // Kept before ShowProp can put another atlas on the sprite.
  aquariumProps_ = reward_spr->Atlas();
  pet.Init(*obj.Find("FishObj"), {"exhange_fishTrans_", "exhange_fishTrans_"});
  // Appends, so it is meant to run once per item. CheckCanExchange relies on there being
  // kMaterials entries in both lists.
  for (int i = 0; i < kMaterials; ++i) {
    lisMaterialSpr.push_back(obj.Find<UISprite>(fmt::format("material_spr_{}", i)));
    lisMaterialLab.push_back(obj.Find<UILabel>(fmt::format("material_lab_{}", i)));
  }
  PositionTween& pointing = *arrow_spr->gameObject->Get<PositionTween>();
  pointing.from = {-100, -96, 0};
  pointing.to = {-120, -96, 0};
}

// Null hides the cell and leaves its widgets as they were. CheckCanExchange reads the offer
// without a test, so it comes after the return.
void ExchangeItem::SetExchangeInfo(std::shared_ptr<AquariumExchangeInfo> exchangeInfo) {
  m_exchangeInfo = std::move(exchangeInfo);
  m_obj->SetActive(m_exchangeInfo != nullptr);
  if (!m_exchangeInfo) return;
  CheckCanExchange();
  for (const auto& sprite : {reward_spr, reward_money_spr, arrow_spr}) sprite->SetVisible(false);
  pet.GiveBack();

  const int id = m_exchangeInfo->iGainPropId;
  if (IsPet(id)) return ShowPet(id);
  id == pets::kGold ? ShowGold(m_exchangeInfo->iGainPropNum) : ShowProp(id, m_exchangeInfo->iGainPropNum);
}

void ExchangeItem::ShowPet(int kind) {
  name_lab->SetText(pets::PetName(kind));
  pet.Show(kind);
  pet.DrawBeside(name_lab, 1);
}

void ExchangeItem::ShowGold(int gold) {
  reward_money_spr->SetSpriteName(pets::GoldHeapSprite(gold * kHeapExaggeration));
  reward_money_spr->SetVisible(true);
  name_lab->SetText(ZQ_PropManage::getItemNumText(pets::kGold, gold) + "金币");
}

void ExchangeItem::ShowProp(int propId, int count) {
  // A prop of the general catalogue brings its own atlas. For others the aquarium's is set again,
  // since the offer shown before may have replaced it.
  const bool catalogued = ZQ_PropManage::GetPropDes(propId) != nullptr;
  reward_spr->SetAtlas(catalogued ? ZQ_AtlasManager::GetInstance().GetPropAtlas(propId) : aquariumProps_);
  reward_spr->SetSpriteName(pets::PropSprite(propId));
  reward_spr->SetVisible(true);
  name_lab->SetText(fmt::format("{}×{}", pets::PropName(propId), count));
}

// Goes on after the first shortage, so that each material gets its number and colour. Holding 2
// where 3 are needed shows 2/3 in kShort and makes the result false. Places beyond the offer's
// materials are hidden and don't count.
bool ExchangeItem::CheckCanExchange() {
  bool allEnough = true;
  for (int i = 0; i < kMaterials; ++i) {
    const bool wanted = i < std::ssize(m_exchangeInfo->listCostPropId);
    lisMaterialSpr[i]->SetVisible(wanted);
    lisMaterialLab[i]->SetVisible(wanted);
    if (!wanted) continue;
    const int id = m_exchangeInfo->listCostPropId[i];
    const int held = Me().PropCount(id);
    const int cost = ItemAt(m_exchangeInfo->listCostPropNum, i);
    lisMaterialSpr[i]->SetSpriteName(pets::PropSprite(id));
    lisMaterialLab[i]->SetText(pets::OutOf(held, cost));
    lisMaterialLab[i]->SetColor(held >= cost ? kEnough : kShort);
    allEnough &= held >= cost;
  }
  return allEnough;
}

// Materials are checked before room, so a player who lacks both hears about the materials. Room
// matters for pets alone: with 7 pets and a capacity of 7 the exchange is refused, while gold and
// props pass.
bool ExchangeItem::OnTryExchange() {
  if (!m_exchangeInfo) return false;
  if (!CheckCanExchange()) {
    PlaySound("not_enough_tip");
    ShowBriefAlert("道具不足，不能兑换！");
    return false;
  }
  if (IsPet(m_exchangeInfo->iGainPropId) && Me().GetAllFishPetNum() >= Me().GetTotalCapacity()) {
    ShowBriefAlert("仓库已满，不能兑换！");
    return false;
  }
  const AquariumShopReqDef order{.iItemType = pets::kExchange, .iItemID = m_exchangeInfo->iExchangeId, .iItemNum = 1};
  InsideMsgUtil::SendInsideMsg(ZQ_FPSendingMsgPanel::SEND_SHOP_REQ, order);
  return true;
}
