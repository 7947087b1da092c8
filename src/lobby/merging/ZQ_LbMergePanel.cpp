/*
 * Fills three slots from the recipe of the chosen item, checks the player's means and sends the
 * merge request. showPanelByNeedItem() reaches realReflash() through reflash(kNoReply), which sets
 * targetMerge and needItemTip; Merge() relies on both. A reply comes back through reflash() with
 * its number of successes: the screen is locked, the effects play, and playEnd() unlocks it and
 * fills the slots again. The backpack's frame updates resume when the panel closes, when it can't
 * open, or when the show ends.
 */
#include "lobby/merging/ZQ_LbMergePanel.h"

#include "app/sound/PlaySound.h"
#include "assets/AssetsUtil.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "lobby/backpack/ZQ_LbBackPackPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/panels/ZQ_LbTipsPanel.h"
#include "lobby/scene/Lobby.h"
#include "lobby/shop/OpenShop.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/records/lobby/InventoryKinds.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/effects/SZUIRenderQueueToWidget.h"
#include "ui/kit/PanelSounds.h"
#include "ui/kit/PropSlots.h"
#include "ui/kit/ZQ_LbScreenColliderPanel.h"

using namespace lobby;

namespace {

using Props = ZQ_PropManage;

// Counted from the reply to the outcome effect, which then lasts kOutcomeSeconds: a success takes
// 1.3 + 1 = 2.3 seconds in all, a failure 2 + 1 = 3.
constexpr double kSecondsToSuccess = 1.3;
constexpr double kSecondsToFailure = 2;
constexpr double kOutcomeSeconds = 1;

// True when one more would exceed the maximum: with a maximum of 99, holding 99 gives 99 < 100,
// holding 98 doesn't. An item without a description counts as unlimited.
bool IsAtLimit(int itemId) {
  return Props::GetPropDes(itemId) && Props::GetPropMaxNum(itemId) < Player().GetPropNum(itemId) + 1;
}

std::string NamesOf(const std::vector<int>& itemIds) {
  std::vector<std::string> names;
  for (const int id : itemIds) names.push_back(Props::getItemName(id));
  return fmt::format("{}", fmt::join(names, "、"));
}

}  // namespace

void ZQ_LbMergePanel::Start() {
  REPLACEABLE(this);
  if (!StartOnce(Grow{}, Fade{0.3f, kLinear})) return;
  // The three lists share the slot as their index, and the size of itemSprList is also the limit
  // that FindRecipe() puts on a recipe.
  itemSprList = {item_01_spr, item_02_spr, item_03_spr};
  itemNumList = {item_01_name_lab, item_02_name_lab, item_03_name_lab};
  skillLabList = {skill_01_lab, skill_02_lab, skill_03_lab};
  target_item_spr->SetVisible(false);
  Hide();
}

void ZQ_LbMergePanel::showPanelByNeedItem(int itemId) {
  REPLACEABLE(this, itemId);
  currentItemId = itemId;
  if (!reflash(kNoReply)) {
    Lobby().BackPackPanel()->needUpdateFrame = true;  // it had stopped for the merge
    // Without a recipe realReflash() has already shown its own alert. Here the recipe exists but a
    // material is missing, so the alert names all of its materials, not just the missing ones.
    if (targetMerge) ShowAlert("合成需要" + NamesOf(targetMerge->needItemId) + "各1个");
    return;
  }
  EnterScene();
  PlayPanelOpenSound();
}

// The result matters only for kNoReply, where it tells whether the panel may open. Since kNoReply
// is -1, a failed merge has to arrive as 0.
bool ZQ_LbMergePanel::reflash(int successNum) {
  REPLACEABLE(this, successNum);
  if (successNum == kNoReply) return realReflash();
  lastSuccessNum = successNum;
  Lobby().ScreenColliderPanel()->SetLockScreen(-1);
  eff_merge = AddEffect("eff_hecheng_KS_prefab");
  const bool failed = successNum < 1;
  const auto outcome = failed ? &ZQ_LbMergePanel::playFaild : &ZQ_LbMergePanel::playSuccess;
  // Drops an outcome of the same kind that is still waiting, so that it can't play twice.
  CancelLater(outcome);
  Later(outcome, failed ? kSecondsToFailure : kSecondsToSuccess);
  PlaySound("merge_sound");
  return true;
}

Ref<GameObject> ZQ_LbMergePanel::AddEffect(const std::string& key) {
  const Ref<GameObject> effect = AssetsUtil::Instantiate(key, gameObject);
  effect->SetLocalScale(Vec3(1));
  // Ties the effect's render order to the title sprite.
  for (const auto& sorter : effect->GetAllBelow<SZUIRenderQueueToWidget>(Search::All)) sorter->widget = title_spr;
  return effect;
}

void ZQ_LbMergePanel::playSuccess() {
  REPLACEABLE(this);
  eff_success = AddEffect("eff_hecheng_CG_prefab");
  Later(&ZQ_LbMergePanel::playEnd, kOutcomeSeconds);
}

void ZQ_LbMergePanel::playFaild() {
  REPLACEABLE(this);
  eff_faild = AddEffect("eff_hecheng_SB_prefab");
  Later(&ZQ_LbMergePanel::playEnd, kOutcomeSeconds);
}

// Both outcomes end here. The screen stays locked until this runs, so a new path through the show
// must end here too.
void ZQ_LbMergePanel::playEnd() {
  REPLACEABLE(this);
  for (Ref<GameObject>* effect : {&eff_merge, &eff_faild, &eff_success}) {
    if (*effect) (*effect)->Destroy();
  }
  Lobby().BackPackPanel()->needUpdateFrame = true;
  Lobby().BackPackPanel()->RefrushPropInfo(false);
  Lobby().ScreenColliderPanel()->UnlockScreen();
  // The merge's own reply has too little room for much gold.
  ZQ_LbHttpMsgReq::SendGetPropAndEquipmentReq(inventory::kPropsAndMoney);
  const bool canGoOn = realReflash();
  const bool succeeded = lastSuccessNum > 0;
  // Has to follow realReflash(), which hides the target's picture.
  target_item_spr->SetVisible(succeeded);
  Lobby().TipsPanel()->DisplayMainTips(succeeded ? "合成成功!" : "合成失败!");
  if (!canGoOn) Close();
}

// A recipe of more items than the panel has slots is none.
std::shared_ptr<MergeAttribute> ZQ_LbMergePanel::FindRecipe() const {
  const auto recipes = ZQ_MergeProfiles::getListByBookId(currentItemId);
  if (!recipes || recipes->empty() || (*recipes)[0]->needItemId.size() > itemSprList.size()) return nullptr;
  return (*recipes)[0];
}

bool ZQ_LbMergePanel::realReflash() {
  REPLACEABLE(this);
  needItemTip.clear();
  target_item_spr->SetVisible(false);
  // Stored even when null, so that OnClick() can't merge by the recipe of an item chosen earlier.
  const auto recipe = targetMerge = FindRecipe();
  if (!recipe) {
    ShowAlert("该道具不能用于合成！");
    return false;
  }
  std::map<int, int> needed;
  bool hasEach = true;
  for (int slot = 0; slot < std::ssize(itemSprList); ++slot) {
    const bool isUsed = slot < std::ssize(recipe->needItemId);
    const int itemId = isUsed ? recipe->needItemId[slot] : 0;
    // Counts repeats: a recipe of 350, 350, 351 passes 1, 2, 1. A player with a single 350 sees
    // the second slot empty.
    ShowMaterial(slot, itemId, isUsed ? ++needed[itemId] : 0);
    // Asks for one of each kind only. A player short of a repeated item still gets the panel, and
    // Merge() refuses by needItemTip.
    if (isUsed) hasEach = hasEach && Player().GetPropNum(itemId) > 0;
  }
  terms_lab->SetText(fmt::format("每次消耗{}金币和{}钻石，合成可能失败",
                                 int64_t{recipe->needGold} * ZQ_GlobalData::CLIENT_BET, recipe->needGem));
  ShowPropPicture(*target_item_spr, Props::getBookBaseSprite(recipe->targetItemId));
  skill_target_lab->SetText(Props::getBookLevel(recipe->targetItemId));
  return hasEach;
}

// `needed` counts this slot and those before it with the same item; 0 leaves the slot empty.
void ZQ_LbMergePanel::ShowMaterial(int slot, int itemId, int needed) {
  const bool isThere = needed > 0 && Player().GetPropNum(itemId) >= needed;
  itemSprList[slot]->SetVisible(isThere);
  itemNumList[slot]->SetText(isThere ? "1" : "");
  if (isThere) {
    ShowPropPicture(*itemSprList[slot], Props::getBookBaseSprite(itemId));
    skillLabList[slot]->SetText(Props::getBookLevel(itemId));
  } else if (const std::string name = Props::getItemName(itemId);
             needed > 0 && needItemTip.find(name) == std::string::npos) {
    needItemTip += name;
  }
}

void ZQ_LbMergePanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(close_btn)) Close();
  if (pressed.Is(merge_btn) && targetMerge) Merge();
}

// Materials, gold, gems and the target's limit are checked in that order; the first that fails
// shows its alert and nothing is sent. The two money alerts lead to the shop when confirmed.
void ZQ_LbMergePanel::Merge() {
  PlayButtonSound();
  if (!needItemTip.empty()) return ShowAlert("缺少" + needItemTip + "技能书");
  if (Player().m_iMoney.gold < targetMerge->needGold)
    return ShowAlert("金币不足", {.confirmed = {this, &ZQ_LbMergePanel::openCrgeGoldPanel}, .closable = true});
  if (Player().m_iIntegral() < targetMerge->needGem)
    return ShowAlert("钻石不足", {.confirmed = {this, &ZQ_LbMergePanel::openCrgeGemPanel}, .closable = true});
  const int target = targetMerge->targetItemId;
  if (IsAtLimit(target)) return ShowAlert(Props::getItemName(target) + "已达到上限");
  // Clears the picture left by an earlier success before the new outcome is known.
  target_item_spr->SetVisible(false);
  ZQ_LbHttpMsgReq::SendMergeReq(target, 1);
}

void ZQ_LbMergePanel::Close() {
  PlayPanelCloseSound();
  LeaveScene();
  Lobby().BackPackPanel()->needUpdateFrame = true;
}

// Runs when the gold alert is confirmed; OpenShop() takes false for gold and true for gems.
void ZQ_LbMergePanel::openCrgeGoldPanel() {
  REPLACEABLE(this);
  OpenShop(false);
}

void ZQ_LbMergePanel::openCrgeGemPanel() {
  REPLACEABLE(this);
  OpenShop(true);
}
