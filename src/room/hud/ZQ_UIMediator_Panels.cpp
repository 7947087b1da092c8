/*
 * Gives access to the room HUD's panels, with one slot in the mediator for each panel class. Most
 * getters pass an anchor to Lazy and leave the recipe to its defaults; a few name the object or
 * prefab themselves, some choose a template by room type through LazyWithSuperVariant, and two
 * call PanelRecipe::Fill directly. Setters that share a getter's name write the same slot, so a
 * panel made elsewhere can be put in or taken out. Slots go by type and not by method name, so two
 * getters for one class would share a panel. LoadPanel stands apart, as it uses no slot.
 */
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "room/hud/ZQ_UIMediator.h"

// The path comes first here, but the recipe lists the name first: LoadPanel("A_prefab", "A",
// parent) gives a recipe with name A and key A_prefab. The object goes to the caller and into no
// slot, so a second call with the same arguments asks for another object.
Ref<GameObject> ZQ_UIMediator::LoadPanel(const std::string& path, const std::string& name, Ref<GameObject> parent) {
  REPLACEABLE(this, path, name, parent);
  const Ref<GameObject> object = PanelRecipe{.name = name, .key = path}.TryCreateObject(parent);
  // A failed load is logged under its path and the empty Ref is still returned, so callers have to
  // test the result before using it.
  if (!object) Log::Error("加载面板{}错误！", path);
  return object;
}

// Super rooms, and the energy room with the new layout, have a template of their own for these panels.
template <class Panel>
Ref<Panel> ZQ_UIMediator::LazyWithSuperVariant(GameObject* anchor) {
  // The slot is tested first: once it holds a panel, the room isn't looked at and no key is built.
  // A later change of room type therefore doesn't ask for the other template until the slot has
  // been emptied.
  if (Slot<Panel>() || (!ZQ_GlobalData::IsSuperRoom() && !ZQ_GlobalData::IsEnergyRoomNewUI()))
    return Lazy<Panel>(anchor);
  // The key follows from the class, so ZQ_AwardPoolPanel asks for ZQ_AwardPoolPanel_Super_prefab,
  // and a class sent through here needs a prefab of that name. Taking typeid of the pointer type
  // works even where Panel is only forward declared, which typeid(Panel) would not. The recipe's
  // name keeps its default.
  return Lazy<Panel>(anchor, {.key = PanelRecipe::ClassName(typeid(Panel*)) + "_Super_prefab"});
}

// Unlike the others it isn't started here, but by its first frame.
Ref<ZQ_AntiGamingAddictionPanel> ZQ_UIMediator::AntiGamingAddictionPanel() {
  REPLACEABLE(this);
  // Name and key differ by more than the suffix: the object's name has Lb in it and the prefab's
  // key doesn't. Both are therefore spelled out, and changing one doesn't call for changing the
  // other.
  const PanelRecipe recipe{.name = "ZQ_LbAntiGamingAddictionPanel", .key = "ZQ_AntiGamingAddictionPanel_prefab"};
  // Fill gets the slot itself to write to, and runs on every call because nothing here tests
  // whether the slot is taken. The slot is read again afterwards, so if Fill leaves it empty the
  // caller gets an empty Ref.
  recipe.Fill(Slot<ZQ_AntiGamingAddictionPanel>(), *this, m_centerAnchor);
  return Slot<ZQ_AntiGamingAddictionPanel>();
}

// This is the one panel here that hangs from the top right anchor.
Ref<ZQ_AwardBroadCastPanel> ZQ_UIMediator::AwardBroadCastPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_AwardBroadCastPanel>(m_topRightAnchor);
}

Ref<ZQ_AwardFishPanel> ZQ_UIMediator::AwardFishPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_AwardFishPanel>(m_centerAnchor);
}

// The room type matters only while the slot is empty. Passing null to the setter of the same name
// makes the next call choose between the plain and the super template again.
Ref<ZQ_AwardPoolPanel> ZQ_UIMediator::AwardPoolPanel() {
  REPLACEABLE(this);
  return LazyWithSuperVariant<ZQ_AwardPoolPanel>(m_topLeftAnchor);
}

Ref<ZQ_BaoFuPanel> ZQ_UIMediator::BaoFuPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_BaoFuPanel>(m_centerAnchor);
}

Ref<ZQ_BigWinPanel> ZQ_UIMediator::BigWinPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_BigWinPanel>(m_centerAnchor);
}

// The slot belongs to ZQ_BombDisposalPanelNew, although the method's name lacks the New; code that
// uses Slot directly has to give the full type.
Ref<ZQ_BombDisposalPanelNew> ZQ_UIMediator::BombDisposalPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_BombDisposalPanelNew>(m_centerAnchor);
}

Ref<ZQ_BombFishPanel> ZQ_UIMediator::BombFishPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_BombFishPanel>(m_centerAnchor);
}

Ref<ZQ_BombFishSmallPanel> ZQ_UIMediator::BombFishSmallPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_BombFishSmallPanel>(m_centerAnchor);
}

Ref<ZQ_BossComingPanel> ZQ_UIMediator::BossComingPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_BossComingPanel>(m_centerAnchor);
}

Ref<ZQ_BossCornucopiaComingPanel> ZQ_UIMediator::BossCornucopiaComingPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_BossCornucopiaComingPanel>(m_centerAnchor);
}

Ref<ZQ_BossMachineComingPanel> ZQ_UIMediator::BossMachineComingPanel() {
  REPLACEABLE(this);
  // The room test comes before Lazy, so no panel is built in other room types. It also comes
  // before any look at the slot: outside ROOM_MACHINE the result is null even if the panel already
  // exists, so callers must be ready for null.
  if (ZQ_GlobalData::m_serverRoomType != ROOM_MACHINE) return nullptr;
  return Lazy<ZQ_BossMachineComingPanel>(m_centerAnchor);
}

Ref<ZQ_BulletSelectPanel> ZQ_UIMediator::BulletSelectPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_BulletSelectPanel>(m_centerAnchor);
}

Ref<ZQ_BullPanel> ZQ_UIMediator::BullPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_BullPanel>(m_bottomAnchor);
}

Ref<ZQ_CallSnakePanel> ZQ_UIMediator::CallSnakePanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_CallSnakePanel>(m_centerAnchor);
}

Ref<ZQ_CentTipsPanel> ZQ_UIMediator::CentTipsPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_CentTipsPanel>(m_centerAnchor);
}

Ref<ZQ_ChatPanel> ZQ_UIMediator::ChatPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_ChatPanel>(m_topLeftAnchor);
}

Ref<ZQ_ChooseLottPanel> ZQ_UIMediator::ChooseLottPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_ChooseLottPanel>(m_centerAnchor);
}

Ref<ZQ_DropPanel> ZQ_UIMediator::DropPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_DropPanel>(m_centerAnchor);
}

Ref<ZQ_FairyDragonTurntablePanel> ZQ_UIMediator::FairyDragonTurntablePanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_FairyDragonTurntablePanel>(m_centerAnchor);
}

Ref<ZQ_FireLordBossComingPanel> ZQ_UIMediator::FireLordBossComingPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_FireLordBossComingPanel>(m_centerAnchor);
}

Ref<ZQ_FireLordZhuaZhuaLePanel> ZQ_UIMediator::FireLordZhuaZhuaLePanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_FireLordZhuaZhuaLePanel>(m_centerAnchor);
}

Ref<ZQ_FreeMatchBoardPanel> ZQ_UIMediator::FreeMatchBoardPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_FreeMatchBoardPanel>(m_centerAnchor);
}

// The free match panels are classes of their own beside ZQ_MatchPanel, ZQ_MatchBoardPanel and
// ZQ_MatchResultPanel. Filling or clearing a slot in one family leaves the other untouched.
Ref<ZQ_FreeMatchPanel> ZQ_UIMediator::FreeMatchPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_FreeMatchPanel>(m_centerAnchor);
}

Ref<ZQ_FreeMatchResultPanel> ZQ_UIMediator::FreeMatchResultPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_FreeMatchResultPanel>(m_centerAnchor);
}

Ref<ZQ_GameSettingsPanel> ZQ_UIMediator::GameSettingsPane() {
  REPLACEABLE(this);
  return Lazy<ZQ_GameSettingsPanel>(m_centerAnchor);
}

// Uses the super template under the same conditions as the award pool, but has no setter in this
// group, so its slot can't be replaced by a call of the same name.
Ref<ZQ_GameTipPanel> ZQ_UIMediator::GameTipPanel() {
  REPLACEABLE(this);
  return LazyWithSuperVariant<ZQ_GameTipPanel>(m_centerAnchor);
}

Ref<ZQ_GetAwardPanel> ZQ_UIMediator::GetAwardPanel() {
  REPLACEABLE(this);
  // The string is given by position and so goes to the recipe's first member. That can't be the
  // key, since name is declared ahead of it; the key stays at its default.
  return Lazy<ZQ_GetAwardPanel>(m_centerAnchor, {"ZQ_NewGetAwardPanel"});
}

// Unlike the others it isn't started here, but by its first frame.
Ref<ZQ_GhostKingPanel> ZQ_UIMediator::GhostKingPanel() {
  REPLACEABLE(this);
  // An empty recipe gives neither name nor key, so both are left to the recipe's defaults. As with
  // the anti-addiction panel, the slot is read only after Fill has had its chance to write it.
  PanelRecipe().Fill(Slot<ZQ_GhostKingPanel>(), *this, m_centerAnchor);
  return Slot<ZQ_GhostKingPanel>();
}

// The slot's type is ZQ_LbGhostRewardPanel, separate from the slot of GhostKingPanel, so either
// panel can be present without the other.
Ref<ZQ_LbGhostRewardPanel> ZQ_UIMediator::GhostKingRewardPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_LbGhostRewardPanel>(m_centerAnchor);
}

// Hangs from m_anchor instead of one of the placed anchors, as do the guide task, screen effect,
// select and task panels.
Ref<ZQ_GlobinPanel> ZQ_UIMediator::GlobinPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_GlobinPanel>(m_anchor);
}

Ref<ZQ_InfullPanel> ZQ_UIMediator::InfullPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_InfullPanel>(m_centerAnchor);
}

Ref<ZQ_JackpotLottSmallPanel> ZQ_UIMediator::JackpotLottSmallPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_JackpotLottSmallPanel>(m_centerAnchor);
}

Ref<ZQ_JackpotRecordPanel> ZQ_UIMediator::JackpotRecordPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_JackpotRecordPanel>(m_centerAnchor);
}

Ref<ZQ_JackpotRulePanel> ZQ_UIMediator::JackpotRulePanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_JackpotRulePanel>(m_centerAnchor);
}

Ref<ZQ_JackpotTopPanel> ZQ_UIMediator::JackpotTopPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_JackpotTopPanel>(m_centerAnchor);
}

Ref<ZQ_JackpotTurnTablePanel> ZQ_UIMediator::JackpotTurnTablePanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_JackpotTurnTablePanel>(m_centerAnchor);
}

Ref<ZQ_KillFishNoticePanel> ZQ_UIMediator::KillFishNoticePanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_KillFishNoticePanel>(m_centerAnchor);
}

Ref<ZQ_KingKongPanel> ZQ_UIMediator::KingKongPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_KingKongPanel>(m_centerAnchor);
}

Ref<ZQ_KirinUIPanel> ZQ_UIMediator::KirinUIPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_KirinUIPanel>(m_centerAnchor);
}

Ref<ZQ_KunOperaPanel> ZQ_UIMediator::KunOperaPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_KunOperaPanel>(m_centerAnchor);
}

Ref<ZQ_LockBetPanel> ZQ_UIMediator::LockBetPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_LockBetPanel>(m_topLeftAnchor);
}

Ref<ZQ_LottPanel> ZQ_UIMediator::LottPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_LottPanel>(m_centerAnchor);
}

Ref<ZQ_MagicCattlePanel> ZQ_UIMediator::MagicCattlePanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_MagicCattlePanel>(m_centerAnchor);
}

Ref<ZQ_MakoMermaidsPanel> ZQ_UIMediator::MakoMermaidsPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_MakoMermaidsPanel>(m_centerAnchor);
}

Ref<ZQ_MakoMermaidsSmallPanel> ZQ_UIMediator::MakoMermaidsSmallPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_MakoMermaidsSmallPanel>(m_centerAnchor);
}

Ref<ZQ_MatchBoardPanel> ZQ_UIMediator::MatchBoardPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_MatchBoardPanel>(m_centerAnchor);
}

Ref<ZQ_MatchPanel> ZQ_UIMediator::MatchPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_MatchPanel>(m_centerAnchor);
}

Ref<ZQ_MatchResultPanel> ZQ_UIMediator::MatchResultPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_MatchResultPanel>(m_centerAnchor);
}

Ref<ZQ_MatchRulePanel> ZQ_UIMediator::MatchRulePanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_MatchRulePanel>(m_centerAnchor);
}

Ref<ZQ_MermaidsRulePanel> ZQ_UIMediator::MermaidsRulePanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_MermaidsRulePanel>(m_centerAnchor);
}

Ref<ZQ_MermaidsTreasurePanel> ZQ_UIMediator::MermaidsTreasurePanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_MermaidsTreasurePanel>(m_centerAnchor);
}

Ref<ZQ_NewGuideTaskPanel> ZQ_UIMediator::NewGuideTaskPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_NewGuideTaskPanel>(m_anchor);
}

Ref<ZQ_NextRoomPanel> ZQ_UIMediator::NextRoomPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_NextRoomPanel>(m_centerAnchor);
}

Ref<ZQ_OctopusPanel> ZQ_UIMediator::OctopusPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_OctopusPanel>(m_centerAnchor);
}

// The message handlers for props and skills call this anew for each step instead of keeping a Ref,
// so a panel swapped in through the setter is used from the next step on.
Ref<ZQ_OperationPanel> ZQ_UIMediator::OperationPanel() {
  REPLACEABLE(this);
  return LazyWithSuperVariant<ZQ_OperationPanel>(m_bottomAnchor);
}

Ref<ZQ_OptionPanel> ZQ_UIMediator::OptionPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_OptionPanel>(m_topLeftAnchor);
}

Ref<ZQ_PandaFishPanel> ZQ_UIMediator::PandaFishPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_PandaFishPanel>(m_centerAnchor);
}

Ref<ZQ_PanTaoTreePanel> ZQ_UIMediator::PanTaoTreePanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_PanTaoTreePanel>(m_centerAnchor);
}

// Skill labels for the seats are shown through this panel, for other players as well as the own
// seat.
Ref<ZQ_PlaneInfoPanel> ZQ_UIMediator::PlaneInfoPanel() {
  REPLACEABLE(this);
  return LazyWithSuperVariant<ZQ_PlaneInfoPanel>(m_centerAnchor);
}

Ref<ZQ_PlaneResetFishPanel> ZQ_UIMediator::PlaneResetFishPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_PlaneResetFishPanel>(m_centerAnchor);
}

// The choice of template is made on the first call that finds the slot empty, so the room type has
// to be known by then; a later call won't correct it.
Ref<ZQ_PlayMainPanel> ZQ_UIMediator::PlayMainPanel() {
  REPLACEABLE(this);
  return LazyWithSuperVariant<ZQ_PlayMainPanel>(m_centerAnchor);
}

Ref<ZQ_PoChanGuide> ZQ_UIMediator::PoChanGuide() {
  REPLACEABLE(this);
  return Lazy<ZQ_PoChanGuide>(m_centerAnchor);
}

Ref<ZQ_PowerExchangePanel> ZQ_UIMediator::PowerExchangePanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_PowerExchangePanel>(m_centerAnchor);
}

Ref<ZQ_ReadygoPanel> ZQ_UIMediator::ReadygoPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_ReadygoPanel>(m_centerAnchor);
}

Ref<ZQ_RoomSwitchPanel> ZQ_UIMediator::RoomSwitchPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_RoomSwitchPanel>(m_centerAnchor);
}

Ref<ZQ_LbScreenColliderPanel> ZQ_UIMediator::ScreenColliderPanel() {
  REPLACEABLE(this);
  // Here the Lb is in the key and not in the name, the reverse of the anti-addiction panel. Both
  // are given so that neither falls back to its default.
  return Lazy<ZQ_LbScreenColliderPanel>(m_centerAnchor,
                                        {.name = "ZQ_ScreenColliderPanel", .key = "ZQ_LbScreenColliderPanel_prefab"});
}

Ref<ZQ_ScreenEffPanel> ZQ_UIMediator::ScreenEffPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_ScreenEffPanel>(m_anchor);
}

Ref<ZQ_SelectPanel> ZQ_UIMediator::SelectPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_SelectPanel>(m_anchor);
}

// The small form is a class with its own slot, not a mode of ZQ_KingKongPanel, so the two can
// exist side by side. The same goes for the other pairs of a full and a small panel here.
Ref<ZQ_SmallKingKongPanel> ZQ_UIMediator::SmallKingKongPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_SmallKingKongPanel>(m_centerAnchor);
}

Ref<ZQ_SmallKunOperaPanel> ZQ_UIMediator::SmallKunOperaPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_SmallKunOperaPanel>(m_centerAnchor);
}

Ref<ZQ_SmallRobotFishPanel> ZQ_UIMediator::SmallRobotFishPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_SmallRobotFishPanel>(m_centerAnchor);
}

Ref<ZQ_SmallSnakePanel> ZQ_UIMediator::SmallSnakePanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_SmallSnakePanel>(m_centerAnchor);
}

Ref<ZQ_SmallThorPanel> ZQ_UIMediator::SmallThorPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_SmallThorPanel>(m_centerAnchor);
}

Ref<ZQ_SpecialBossComePanel> ZQ_UIMediator::SpecialBossComePanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_SpecialBossComePanel>(m_centerAnchor);
}

Ref<ZQ_SpeFishNotice> ZQ_UIMediator::SpeFishNotice() {
  REPLACEABLE(this);
  return Lazy<ZQ_SpeFishNotice>(m_centerAnchor);
}

Ref<ZQ_SpeFishSnakePanel> ZQ_UIMediator::SpeFishSnakePanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_SpeFishSnakePanel>(m_centerAnchor);
}

Ref<ZQ_StormSkillSmallPanel> ZQ_UIMediator::StormSkillSmallPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_StormSkillSmallPanel>(m_centerAnchor);
}

Ref<ZQ_SunWuKongScorePanel> ZQ_UIMediator::SunWuKongScorePanel() {
  REPLACEABLE(this);
  // As in GetAwardPanel, the string fills the recipe's first member and leaves the key at its
  // default.
  return Lazy<ZQ_SunWuKongScorePanel>(m_centerAnchor, {"ZQ_190CriticalHitPanel"});
}

Ref<ZQ_SupportBulletPanel> ZQ_UIMediator::SupportBulletPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_SupportBulletPanel>(m_centerAnchor);
}

Ref<ZQ_TaiyiPanel> ZQ_UIMediator::TaiyiPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_TaiyiPanel>(m_centerAnchor);
}

Ref<ZQ_TaskPanel> ZQ_UIMediator::TaskPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_TaskPanel>(m_anchor);
}

Ref<ZQ_TaskStartPanel> ZQ_UIMediator::TaskStartPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_TaskStartPanel>(m_centerAnchor);
}

Ref<ZQ_ThorPanel> ZQ_UIMediator::ThorPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_ThorPanel>(m_centerAnchor);
}

Ref<ZQ_TipsPanel> ZQ_UIMediator::TipsPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_TipsPanel>(m_centerAnchor);
}

Ref<ZQ_TopControlPanel> ZQ_UIMediator::TopControlPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_TopControlPanel>(m_centerAnchor);
}

Ref<ZQ_UpgradePanel> ZQ_UIMediator::UpgradePanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_UpgradePanel>(m_centerAnchor);
}

Ref<ZQ_ZhuanPanFishPanel> ZQ_UIMediator::ZhuanPanFishPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_ZhuanPanFishPanel>(m_centerAnchor);
}

// Not to be confused with ZhuanPanFishPanel just above, which differs in the capital P and has
// another type and slot. Only this one has a setter.
Ref<ZQ_ZhuanpanPanel> ZQ_UIMediator::ZhuanpanPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_ZhuanpanPanel>(m_centerAnchor);
}

Ref<ZQ_ZhuBaJiePanel> ZQ_UIMediator::ZhuBaJiePanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_ZhuBaJiePanel>(m_centerAnchor);
}

Ref<ZQ_GunDamPanel> ZQ_UIMediator::zq_GunDamPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_GunDamPanel>(m_centerAnchor);
}

Ref<ZQ_LuckyPotionPanel> ZQ_UIMediator::zq_LuckyPotionPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_LuckyPotionPanel>(m_centerAnchor);
}

Ref<ZQ_SmallGunDamPanel> ZQ_UIMediator::zq_smallGunDamPanel() {
  REPLACEABLE(this);
  return Lazy<ZQ_SmallGunDamPanel>(m_centerAnchor);
}

// Replaces whatever the slot held, without a test, and null empties it. The other setters work
// this way too, except for DropPanel.
void ZQ_UIMediator::AwardBroadCastPanel(Ref<ZQ_AwardBroadCastPanel> panel) {
  REPLACEABLE(this, panel);
  Slot<ZQ_AwardBroadCastPanel>() = panel;
}

void ZQ_UIMediator::AwardPoolPanel(Ref<ZQ_AwardPoolPanel> panel) {
  REPLACEABLE(this, panel);
  Slot<ZQ_AwardPoolPanel>() = panel;
}

void ZQ_UIMediator::DropPanel(Ref<ZQ_DropPanel> panel) {
  REPLACEABLE(this, panel);
  // Null is ignored here, so unlike the other setters this one can replace a panel but can't clear
  // the slot.
  if (panel) Slot<ZQ_DropPanel>() = panel;
}

// After a null the next getter call starts from an empty slot and picks the template for the room
// type of that moment; the same holds for the plane info and play main setters.
void ZQ_UIMediator::OperationPanel(Ref<ZQ_OperationPanel> panel) {
  REPLACEABLE(this, panel);
  Slot<ZQ_OperationPanel>() = panel;
}

void ZQ_UIMediator::OptionPanel(Ref<ZQ_OptionPanel> panel) {
  REPLACEABLE(this, panel);
  Slot<ZQ_OptionPanel>() = panel;
}

void ZQ_UIMediator::PlaneInfoPanel(Ref<ZQ_PlaneInfoPanel> panel) {
  REPLACEABLE(this, panel);
  Slot<ZQ_PlaneInfoPanel>() = panel;
}

void ZQ_UIMediator::PlayMainPanel(Ref<ZQ_PlayMainPanel> panel) {
  REPLACEABLE(this, panel);
  Slot<ZQ_PlayMainPanel>() = panel;
}

// A panel stored here is returned as it is, so the name and key given in the getter have no
// bearing on it.
void ZQ_UIMediator::ScreenColliderPanel(Ref<ZQ_LbScreenColliderPanel> panel) {
  REPLACEABLE(this, panel);
  Slot<ZQ_LbScreenColliderPanel>() = panel;
}

void ZQ_UIMediator::SelectPanel(Ref<ZQ_SelectPanel> panel) {
  REPLACEABLE(this, panel);
  Slot<ZQ_SelectPanel>() = panel;
}

void ZQ_UIMediator::ZhuanpanPanel(Ref<ZQ_ZhuanpanPanel> panel) {
  REPLACEABLE(this, panel);
  Slot<ZQ_ZhuanpanPanel>() = panel;
}
