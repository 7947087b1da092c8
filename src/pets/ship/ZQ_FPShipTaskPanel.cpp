/*
 * Draws the ship's order from `Me()` and turns clicks into two requests, to deliver the goods or
 * to change the order. It changes neither the order nor its times: `RefreshTime` only reads them
 * again and again while the panel is open. The chosen reward is kept in `Me()`, where
 * `ChooseReward` puts it, `TryFinishTask` reads it and `RefreshData` clears it, so a full redraw
 * makes the player choose anew. `Start` has to run before the rest, since it fills the lists of
 * slots that the other methods index.
 */
#include "pets/ship/ZQ_FPShipTaskPanel.h"

#include "data/profiles/pets/ZQ_PetPropProfiles.h"
#include "engine/core/Random.h"
#include "engine/core/Strings.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UITexture.h"
#include "engine/widgets/controls/UIButton.h"
#include "net/InsideMsgUtil.h"
#include "pets/hud/PanelFrame.h"
#include "pets/hud/ZQ_FPFishInfoPanel.h"
#include "pets/kit/PetWidgets.h"
#include "pets/model/PetRules.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/scene/ZQ_FPMainMediator.h"
#include "pets/scene/ZQ_FPSendingMsgPanel.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/dialogs/ZQ_AlertPanel.h"
#include "ui/kit/PanelSounds.h"

using pets::Me;

namespace {

using Panel = ZQ_FPShipTaskPanel;

constexpr int kGoodSlots = 4;
constexpr int kRewardSlots = 3;
// The times change once a second, so two looks a second show a change at most half a second late.
constexpr double kBetweenTicks = 0.5;
constexpr float kPropScale = 0.5f;
constexpr float kPetScale = 0.75f;
constexpr Color kMet{0, 1, 0, 1};
constexpr Color kUnmet = Color::Rgb(0xf0ce88);
constexpr const char* kUnmetText = "你还未满足订单条件哦！";

// Tool tips: x counts from the slot, but for the first two.
constexpr Vec2 kFirstPropTip{-27, 60};
constexpr Vec2 kBetweenPropTips{77, 0};
constexpr Vec2 kPetTip{64, 107};
constexpr Vec2 kRewardTip{30, -25};
constexpr Vec2 kExtraTip{30, -117};

struct ChangeLook {
  Color caption;
  Color outline;
  Vec3 place;
};
constexpr ChangeLook kChangeLocked{{0.5f, 0.5f, 0.5f, 1}, Color::Rgb(0x194b00), {58, -218, 0}};
constexpr ChangeLook kChangeOpen{{}, Color::Rgb(0x319500), {58, -226, 0}};

// A hint given with one text uses it in both phases, as `arrived` falls back to `sailing`.
struct Hint {
  const char* sailing;
  const char* arrived = sailing;
};
constexpr Hint kHints[] = {
    {"货船到达后就不能更换订单了哦", "只要在货船出发前交货\n就能获得奖励哦"},
    {"现在可以提前准备货物\n但是不能交货哦", "订单中的所有鱼种都必须是成熟的哦"},
    {"可使用鱼币更换订单\n刷新订单鱼种和奖励"},
    {"奖励有概率刷出稀有道具：\n月光石,蓝宝石,祖母绿,海洋之星"},
};
constexpr int kHintCount = std::size(kHints);

const AquariumShipTaskInfo& Order() { return Me().m_aquariumShipTaskInfo; }
// An empty list counts as several rewards here, not as one.
bool HasOneReward() { return Order().m_lisGainPropId.size() == 1; }
// Goods are props or pets under one kind of id. Whatever has no prop profile is taken for a pet.
bool IsProp(int goodId) { return ZQ_PetPropProfiles::GetPetPropAttri(goodId) != nullptr; }
// Of pets only the mature ones count.
int Held(int goodId) { return IsProp(goodId) ? Me().PropCount(goodId) : Me().GetMaturePetNum(goodId); }

// Compares the two lists place by place. If 3 and 2 are wanted and 3 and 1 are held, the second
// place fails and so does the whole. Lists of different lengths also give false, while two empty
// ones give true.
bool HasAllGoods() {
  return std::ranges::equal(Order().m_lisCostFishId, Order().m_lisCostFishNum,
                            [](int id, int wanted) { return Held(id) >= wanted; });
}

// An id of 0 stands for no choice, which is what `RefreshData` sets and `TryFinishTask` looks for.
void Choose(int reward) {
  Me().m_iShipTaskChosenPropId = ItemAt(Order().m_lisGainPropId, reward);
  Me().m_iShipTaskChosenPropNum = ItemAt(Order().m_lisGainPropNum, reward);
}

// Reads the prop back from the picture, so "prop_12" gives 12 and a name without a number gives 0.
// The order's list wouldn't do, because an extra reward beside a single one is shown in a slot
// that the list doesn't cover.
int PropShownBy(const UISprite& picture) {
  return str::TryParse<int>(str::Replace(picture.SpriteName(), "prop_", "")).value_or(0);
}

}  // namespace

void ZQ_FPShipTaskPanel::Start() {
  // A second run would append every slot to the lists again.
  if (mBaseStarted) return;
  BasePanel::Start();
  FindSlots();
  extra_award_part = gameObject->FindDeep("extra_award_part");
  say_spr = gameObject->FindDeep("say_spr");
  AddSparkle(*extra_award_bg_spr->gameObject);
  // Both atlases are taken from the first slots, so `FindSlots` must come before. It also has to
  // happen before an order is drawn, because `ShowGood` swaps the atlas of the goods' pictures.
  fishPetToolsAtlas = lisAwardPropSpr[0]->Atlas();
  fishPetAtlas = lisCostFishSpr[0]->Atlas();
  HideTips();
  AskForChoice(false);
  Hide();
}

// Appends in the order of the slots, so that one index fits all the lists of goods, and likewise
// all those of rewards.
void ZQ_FPShipTaskPanel::FindSlots() {
  for (int i = 0; i < kGoodSlots; ++i) {
    GameObject& slot = *gameObject->FindDeep(fmt::format("cost_fish_{}", i));
    AddClick(lisCostFishSpr.emplace_back(slot.Find<UISprite>("fish_spr"))->gameObject);
    lisCostFishLab.push_back(slot.Find<UILabel>("fish_num"));
    AddSparkle(slot);
  }
  for (int i = 0; i < kRewardSlots; ++i) {
    GameObject& slot =
        *lisTransAward.emplace_back(gameObject->FindDeep("award_part")->Find(fmt::format("award_{}", i)));
    AddClick(lisAwardPropSpr.emplace_back(slot.Find<UISprite>("award_spr"))->gameObject);
    lisAwardPropLab.push_back(slot.Find<UILabel>("award_lab"));
    lisAwardBgSpr.push_back(slot.Find<UISprite>("award_bg_spr"));
    // A reward's sparkle stands in two lists, as `AddSparkle` has already put it into the common
    // one. That one ends up with 8: four goods, three rewards and the extra one.
    m_listEffAwardIcon.push_back(AddSparkle(slot));
  }
}

Ref<GameObject> ZQ_FPShipTaskPanel::AddSparkle(GameObject& parent) {
  const Ref<GameObject> sparkle = m_listEffIcon.emplace_back(pets::AddEffect("eff_FP_icon_prefab", parent));
  sparkle->SetActive(false);
  return sparkle;
}

void ZQ_FPShipTaskPanel::ShowPanel() {
  RefreshData();
  // Called directly because the first repetition comes only after half a second, and the old time
  // would show until then.
  RefreshTime();
  // Keeps a panel that is shown twice from running two repetitions.
  CancelLater(&Panel::RefreshTime);
  Repeat(&Panel::RefreshTime, kBetweenTicks, kBetweenTicks);
  Show();
  RefreshSay();
  PlayPanelOpenSound();
}

void ZQ_FPShipTaskPanel::HidePanel() {
  PlayPanelCloseSound();
  CancelLater(&Panel::RefreshTime);
  Hide();
}

// `RefreshData` switches the sparkles off, so a redraw for the changed order has to come before
// this call, not after it.
void ZQ_FPShipTaskPanel::OnRefreshTask() {
  for (const Ref<GameObject>& sparkle : m_listEffIcon) sparkle->SetActive(true);
}

// Updates the goods alone, so the chosen reward and its frame stay, unlike with `RefreshData`.
void ZQ_FPShipTaskPanel::CountGoods() {
  for (int slot = 0; slot < kGoodSlots; ++slot) ShowGood(slot);
}

void ZQ_FPShipTaskPanel::RefreshData() {
  CountGoods();
  ShowRewards();
  Me().m_iShipTaskChosenPropId = 0;
  for (const Ref<UISprite>& frame : lisAwardBgSpr) frame->SetVisible(false);
  for (const Ref<GameObject>& sparkle : m_listEffIcon) sparkle->SetActive(false);
  HideTips();
  AskForChoice(false);
}

void ZQ_FPShipTaskPanel::ShowGood(int slot) {
  UISprite& picture = *lisCostFishSpr[slot];
  const bool ordered = slot < std::ssize(Order().m_lisCostFishId);
  // The parent is the whole slot, so number and sparkle go with the picture when the order has
  // fewer goods than slots.
  picture.gameObject->Parent()->SetActive(ordered);
  if (!ordered) return;
  const int id = Order().m_lisCostFishId[slot];
  // Set on each redraw, since a slot may hold a pet in one order and a prop in the next.
  picture.SetAtlas(IsProp(id) ? fishPetToolsAtlas : fishPetAtlas);
  picture.SetSpriteName(IsProp(id) ? pets::PropSprite(id) : pets::PetSprite(id));
  picture.MakePixelPerfect();
  picture.gameObject->SetLocalScale(Vec3(IsProp(id) ? kPropScale : kPetScale));

  // There must be a number for each id: `at` throws if that list is shorter.
  const int wanted = Order().m_lisCostFishNum.at(slot);
  lisCostFishLab[slot]->SetText(pets::OutOf(Held(id), wanted));
  lisCostFishLab[slot]->SetColor(Held(id) < wanted ? kUnmet : kMet);
}

// A single reward leaves no choice, so the extra one stands beside it.
void ZQ_FPShipTaskPanel::ShowRewards() {
  const AquariumShipTaskInfo& order = Order();
  for (int slot = 0; slot < kRewardSlots; ++slot) {
    // Hidden first, so that nothing remains of an earlier order with more rewards.
    lisTransAward[slot]->SetActive(false);
    if (slot < std::ssize(order.m_lisGainPropId))
      ShowReward(slot, order.m_lisGainPropId[slot], order.m_lisGainPropNum.at(slot));
  }
  award_lab_spr->SetVisible(HasOneReward());
  chosen_award_lab_spr->SetVisible(!HasOneReward());

  const bool hasExtra = !order.m_lisExtraGainPropId.empty();
  extra_award_part->SetActive(hasExtra && !HasOneReward());
  if (!hasExtra) return;
  const int id = order.m_lisExtraGainPropId[0];
  const int count = order.m_lisExtraGainPropNum.at(0);
  // A single reward takes slot 0, which leaves slot 1 free for the extra one.
  if (HasOneReward()) return ShowReward(1, id, count);
  extra_award_spr->SetSpriteName(pets::PropSprite(id));
  extra_award_lab->SetText(count);
}

void ZQ_FPShipTaskPanel::ShowReward(int slot, int propId, int count) {
  lisTransAward[slot]->SetActive(true);
  lisAwardPropSpr[slot]->SetSpriteName(pets::PropSprite(propId));
  lisAwardPropLab[slot]->SetText(count);
}

void ZQ_FPShipTaskPanel::RefreshTime() {
  const bool sailing = Order().IsSailing();
  time_lab->SetText(sailing ? "货船到达倒计时：" : "货船出发倒计时：");
  change_btn->SetVisible(sailing);
  confirm_btn->SetVisible(!sailing);
  if (sailing) DressChangeButton();
  // A time may have run below zero before the next phase or order begins, hence the lower bound.
  // 3,725 seconds are shown as 01, 02 and 05: 3725 / 3600 = 1, 62 % 60 = 2 and 3725 % 60 = 5.
  const int seconds = std::max(sailing ? Order().m_iBeginLeftTime : Order().m_iEndLeftTime, 0);
  hour_lab->SetText(fmt::format("{:02}", seconds / 3600));
  minute_lab->SetText(fmt::format("{:02}", seconds / 60 % 60));
  second_lab->SetText(fmt::format("{:02}", seconds % 60));
}

// Called with each look at the time while the ship sails, so a level gained meanwhile unlocks the
// button in the open panel.
void ZQ_FPShipTaskPanel::DressChangeButton() {
  const bool open = Me().m_iAquariumLevel >= pets::kFirstLevelToChangeOrders;
  const ChangeLook& look = open ? kChangeOpen : kChangeLocked;
  change_btn->SetInteractable(open);
  change_btn->gameObject->SetLocalPosition(look.place);
  change_lab->SetColor(look.caption);
  change_lab->SetEffectColor(look.outline);
  change_tips_lab->SetVisible(!open);
}

// The last hint is never the first to be given.
void ZQ_FPShipTaskPanel::RefreshSay() {
  // The upper bound is exclusive, so with four hints the first is 0, 1 or 2. After that they go
  // round in order: 2, 3, 0 and so on.
  m_iTips = m_iTips < 0 ? Random::Range(0, kHintCount - 1) : (m_iTips + 1) % kHintCount;
  PlayTipsAnim();
}

void ZQ_FPShipTaskPanel::PlayTipsAnim() {
  // Before the first `RefreshSay` the index is still -1, which the clamp turns into the first
  // hint.
  const Hint& hint = kHints[std::clamp(m_iTips, 0, kHintCount - 1)];
  say_lab->SetText(Order().IsSailing() ? hint.sailing : hint.arrived);
  say_spr->SetActive(true);
  ClipPlayer& bubble = *say_spr->Get<ClipPlayer>();
  bubble.Replay(bubble.DefaultClipName());
}

void ZQ_FPShipTaskPanel::OnClick(GameObject& pressed) {
  if (const auto reward = pets::PlaceAmong(lisAwardPropSpr, pressed)) {
    ChooseReward(*reward);
  } else if (pressed.Is(close_btn)) {
    HidePanel();
  } else if (pressed.Is(confirm_btn)) {
    TryFinishTask();
  } else if (pressed.Is(change_btn)) {
    AskToChange();
  } else if (pressed.Is(say_tex)) {
    RefreshSay();
  }
}

void ZQ_FPShipTaskPanel::ChooseReward(int slot) {
  // `TryFinishTask` takes a single reward by itself. The neighbouring slot may show the extra
  // reward, which isn't in the list that `Choose` reads, so a click on it must not count as a
  // choice.
  if (HasOneReward()) return;
  if (Order().IsSailing()) return pets::Tip(HasAllGoods() ? "要等到货船到达后才能选择奖励哦！" : kUnmetText);
  AskForChoice(false);
  Choose(slot);
  // Exactly the chosen slot keeps its frame, so a new choice replaces the old.
  for (int i = 0; i < kRewardSlots; ++i) lisAwardBgSpr[i]->SetVisible(i == slot);
}

void ZQ_FPShipTaskPanel::AskForChoice(bool ask) {
  choose_tips_spr->SetVisible(ask);
  select_spr->SetVisible(ask);
}

// The checks go from what the player can only wait for to what he can still do, and the first that
// fails ends the attempt. Only a missing choice brings up the marks of `AskForChoice` instead of
// an alert.
void ZQ_FPShipTaskPanel::TryFinishTask() {
  if (Me().m_bSendingMessage) return;
  if (!Order().IsShipIn()) return ShowBriefAlert("货船还没到达,请耐心等待哦！");
  if (!HasAllGoods()) return ShowBriefAlert(kUnmetText);
  // Has to come before the check for 0, or an order with one reward would ask for a choice that
  // `ChooseReward` doesn't accept.
  if (HasOneReward()) Choose(0);
  if (Me().m_iShipTaskChosenPropId == 0) return AskForChoice(true);
  ZQ_FPMainMediator::Instance()->m_pFPFishInfoPanel->HarvestAtOnce();  // what ripe pets bear doesn't go with them
  const AquariumShipTaskFinishReqDef delivery{.iTaskID = Order().m_iTaskId,
                                              .iChosenPropID = Me().m_iShipTaskChosenPropId};
  InsideMsgUtil::SendInsideMsg(ZQ_FPSendingMsgPanel::SEND_SHIP_TASK_FINISH_REQ, delivery);
}

void ZQ_FPShipTaskPanel::AskToChange() {
  if (Order().m_iLeftRefreshTimes < 1) return ShowBriefAlert("更换订单次数已到达上限！");
  const std::string question = fmt::format("是否花费[ffff00]{}[-]鱼币更换此次订单?\n（剩余[ffff00]{}[-]次）",
                                           Order().m_iRefreshCostCoin, Order().m_iLeftRefreshTimes);
  ZQ_AlertPanel::GetInstance()->Display(question, "", {this, &Panel::ConfirmChange}, true, {}, 0, {}, true, false);
}

// Checks again when the answer comes, since time goes on while the question is up: the ship may
// have arrived, the money may be spent or another request may be on its way.
void ZQ_FPShipTaskPanel::ConfirmChange() {
  if (Me().m_bSendingMessage) return;
  if (Me().m_iFishMoney < Order().m_iRefreshCostCoin) return ShowBriefAlert("鱼币不足，快去养鱼获得鱼币吧！");
  if (!Order().IsSailing()) return ShowBriefAlert("货船已经到达，不能更换订单！");
  InsideMsgUtil::SendInsideMsg(ZQ_FPSendingMsgPanel::SEND_SHIP_TASK_REFRESH_REQ, AquariumShipTaskRefreshReqDef{});
}

// Lets a press bring up the same tips as the pointer, with `HoversAfter` deciding whether they
// stay when it ends.
void ZQ_FPShipTaskPanel::OnPress(GameObject& object, bool down) { OnHover(object, pets::HoversAfter(object, down)); }

void ZQ_FPShipTaskPanel::OnHover(GameObject& object, bool over) {
  // The old tip goes first, whether the pointer leaves or moves on to another picture.
  HideTips();
  if (!over) return;
  if (const auto good = pets::PlaceAmong(lisCostFishSpr, object)) {
    ShowGoodTip(*good);
  } else if (const auto reward = pets::PlaceAmong(lisAwardPropSpr, object)) {
    ShowNameTip(pets::PropName(PropShownBy(*lisAwardPropSpr[*reward])), *lisAwardPropSpr[*reward], kRewardTip);
  } else if (object.Is(extra_award_spr)) {
    ShowNameTip(pets::PropName(pets::kExperience), *extra_award_spr, kExtraTip);
  }
}

void ZQ_FPShipTaskPanel::HideTips() {
  tips_bg_spr->SetVisible(false);
  prop_tip_lab->SetVisible(false);
}

void ZQ_FPShipTaskPanel::ShowGoodTip(int slot) {
  const int id = ItemAt(Order().m_lisCostFishId, slot);
  // A pet's tip is only its name, while a prop's tells where to get it and uses the other, boxed
  // label.
  if (!IsProp(id)) return ShowNameTip(pets::PetName(id), *lisCostFishSpr[slot], kPetTip);
  // Counted from the first slot, not from the picture: the third slot gives x = -27 + 2 * 77 =
  // 127, with y still 60.
  const Vec2 place = kFirstPropTip + kBetweenPropTips * float(slot);
  pets::ShowBoxedTip(*prop_tip_lab, *prop_tips_bg_spr, pets::SourcesText(id), place);
}

void ZQ_FPShipTaskPanel::ShowNameTip(const std::string& name, const Component& picture, Vec2 offset) {
  tips_lab->SetText(name);
  // Only x follows the slot, while y is the offset alone. For a pet in a slot at x = 100 the tip
  // is placed at 164, 107.
  tips_bg_spr->gameObject->SetLocalPosition({picture.gameObject->Parent()->LocalPosition().x + offset.x, offset.y, 0});
  tips_bg_spr->SetVisible(true);
}
