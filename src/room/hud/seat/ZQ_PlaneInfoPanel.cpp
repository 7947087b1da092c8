/*
 * Lays out the guns of a table, shows which seats are taken and places the own player's controls.
 * Start binds the widgets by name and hides most of them, Init shows the panel and gives each slot
 * a wheel, and AdjustWeizhi and AddPlayer move things into place through SetPos. Two numberings
 * meet here: a seat is a place at the table, a slot is where it is displayed. m_playerDisPos leads
 * from seat to slot, and pos from slot to the number of its part. Update then ages what is shown
 * for a time.
 */
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"

#include "assets/AssetsUtil.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/input/BoxCollider.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UITexture.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/layout/UIGrid.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/hud/ZhuanPan.h"
#include "ui/kit/Widgets.h"

using Global = ZQ_GlobalData;

namespace {

constexpr float kGunX = 300;  // of a double-sided table
constexpr double kSecondsBetweenSignChecks = 15;
// Compared with the gold before it is multiplied by the bet.
constexpr int64_t kLeastGoldOnWheel = 60;
constexpr float kButtonFromGun = 74;
constexpr const char* kPartyLayer = "ZQ_PartyPlaneInfoPanel";

// MakeWheel and AdjustUpDown find a wheel again by this name, wherever it hangs.
std::string WheelName(int slot) { return fmt::format("zhuanpan_{}", slot); }

// On a double-sided table the target lies 150 further from the middle: y -180 gives -330, and 180
// gives 330. Elsewhere it lies 330 below the part.
Vec3 DropTargetOf(const GameObject& part) {
  const Vec3 place = part.LocalPosition();
  if (!Global::IsDoubleSideRoom()) return place - Vec3(0, 330, 0);
  return place + Vec3(0, place.y < 0 ? -150 : 150, 0);
}

void DressForEnergyRoom(ZQ_PlaneInfoPanel& panel) {
  for (const Ref<GameObject>& part : panel.parts) {
    ShowPicture(*part->Find<UISprite>("bet_bg/gold_bg"), "game_pt_jbd02");
    ShowPicture(*part->Find<UISprite>("bet_bg/gold_bg/Sprite"), "lw_score_bg");
  }
  ShowPicture(*panel.operate_button_obj->Find<UISprite>("changeGun_btn/bq_spr"), "lw_icon_zdzh");
  ShowPicture(*panel.auto_btn->gameObject->Find<UISprite>("auto_spr"), "db_btn02");
  ShowPicture(*panel.change_bet_btn->gameObject->Find<UISprite>("change_bet_spr"), "db_btn01");
  for (GameObject* button : {panel.auto_btn->gameObject, panel.change_bet_btn->gameObject}) {
    // The shift is relative, so a second call for the same buttons would lift them again.
    button->SetLocalPosition(button->LocalPosition() + Vec3(0, 2, 0));
  }
}

}  // namespace

void ZQ_PlaneInfoPanel::Start() {
  REPLACEABLE(this);
  // A second run would bind the clicks and dress the buttons once more.
  if (mBaseStarted) return;
  BasePanel::Start();
  SetVisible(false);
  distance = Global::GetScreenDistance();
  startPosX = -1.5f * distance;
  m_fastMatchBetUp_eff = gameObject->Find("m_fastMatchBetUp_eff");
  HideArrowSpr();
  StartBetPicker();
  StartPlayerInfo();
  StartRelief();

  // The parts have to be known first, as BindOwnButtons hides their bets in a party room. It in
  // turn has to run before StartSlot, which looks for the bets in the layer that it adds there.
  for (int slot = 0; slot < kSlots; ++slot) parts[slot] = gameObject->Find(fmt::format("part_{}", pos[slot]));
  BindOwnButtons();
  for (int slot = 0; slot < kSlots; ++slot) StartSlot(slot);
  weizhi_myself->SetVisible(false);
  lock_spr->SetVisible(false);
}

void ZQ_PlaneInfoPanel::StartBetPicker() {
  gunBetSelect = gunBetBg->gameObject->Parent();
  gunBetSelect->SetActive(false);
  gunBetItemObj = gunBetGrid->gameObject->Find("gunBetItem");
  gunBetItemObj->SetActive(false);
  m_gunBetTweenScale = gunBetBg->gameObject->Get<ScaleTween>();
  m_gunBetTweenAlpha = gunBetBg->gameObject->Get<AlphaTween>();
  m_gunBetTweenScale->PlayReverse();
  m_gunBetTweenAlpha->PlayReverse();
}

void ZQ_PlaneInfoPanel::StartPlayerInfo() {
  pve = gameObject->FindDeep("pve");
  normal = gameObject->FindDeep("normal");
  pve->SetActive(false);
  normal->SetActive(false);
  m_playerInfoAlpha = PlayerInfoPanel->gameObject->Get<AlphaTween>();
  PlayerInfoPanel->SetVisible(false);
  prop_des_spr->SetVisible(false);
  for (const Ref<UILabel>& level : {skill_1_level, skill_2_level, skill_3_level}) level->SetVisible(false);
}

void ZQ_PlaneInfoPanel::StartRelief() {
  const GameObject& button = *jiuJiBtn->gameObject;
  m_eff_gold = button.Find("eff_gold");
  m_gold_tweenPos = button.Find<PositionTween>("jiuJi_Gold_spr");
  m_glow_tweenAlpha = button.Find<AlphaTween>("jiuJi_glow_tex");
  m_glow_tweenAlpha->SetVisible(false);
  jiuJiBtn->SetVisible(false);
}

void ZQ_PlaneInfoPanel::BindOwnButtons() {
  // The names below are looked up under this object. In a party room it becomes the added layer,
  // which has controls of the same names.
  Ref<GameObject> holder = gameObject;
  if (Global::IsPartyRoom()) {
    // The party room's own controls take the place of these.
    for (const char* name : {"operate_button_obj", "auto_btn", "change_bet_btn"}) holder->Find(name)->SetActive(false);
    for (const Ref<GameObject>& part : parts) part->Find("bet_bg")->SetActive(false);
    holder = AssetsUtil::Instantiate("ZQ_PartyPlaneInfoPanel_prefab", gameObject);
    holder->name = kPartyLayer;
  }
  operate_button_obj = holder->Find("operate_button_obj");
  auto_btn = holder->Find<UIButton>("auto_btn");
  change_bet_btn = holder->Find<UIButton>("change_bet_btn");
  if (Global::IsEnergyRoomNewUI()) DressForEnergyRoom(*this);

  changeGun_btn = operate_button_obj->Find("changeGun_btn");
  chat_btn = operate_button_obj->Find("chat_btn");
  m_buttonShowTween = operate_button_obj->Get<ScaleTween>();
  eff_useShootAuto = auto_btn->gameObject->Find("auto_eff");
  // The chat button may be missing from a layout, so it is checked here and again in Init.
  if (chat_btn) AddClick(chat_btn);
  AddClick({auto_btn->gameObject, change_bet_btn->gameObject, changeGun_btn});

  operate_button_obj->SetActive(false);
  auto_btn->SetVisible(false);
  change_bet_btn->SetVisible(false);
  shootAuto_spr->SetVisible(false);
}

// Only looks widgets up and changes none of them, because AdjustUpDown calls it again in the
// middle of play, once pos may lead to other parts.
void ZQ_PlaneInfoPanel::BindSlot(int slot) {
  parts[slot] = gameObject->Find(fmt::format("part_{}", pos[slot]));
  const GameObject& part = *parts[slot];
  m_weizhi[slot] = part.Find("weizhi");
  m_tweenAlpha[slot] = part.Find<AlphaTween>("weizhi/weizhi_spr");
  m_bg[slot] = part.Find<UISprite>("weizhi/weizhi_spr/bg_spr");
  m_supportBulletTips[slot] = part.Find("eff_skill/SupportBulletTip");
  m_gos[slot] = part.Find("eff_skill/eff_skill_spr_GO");
  m_tisheng[slot] = m_gos[slot]->Find("tisheng");
  m_effSkill[slot] = m_tisheng[slot]->Find<UISprite>("eff_skill_spr");
  m_pochan[slot] = part.Find("pochan_spr");
  m_pochanScale[slot] = m_pochan[slot]->Get<ScaleTween>();
  m_chatSpr[slot] = part.Find<UISprite>("chat_spr");
  m_chatLab[slot] = part.Find<UILabel>("chat_spr/chat_lab");
  m_useExpressionBg[slot] = part.Find("use_expression_bg");
  m_eff_lott[slot] = part.Find("eff_cjz");
  m_eff_jackpot[slot] = part.Find("eff_jackpot_cjz");
  m_eff_cor[slot] = part.Find("eff_zjbpz");
  m_rank_sprs[slot] = part.Find<UISprite>("rank_spr");

  // In a party room the bets hang in the added layer and not below the part, but are numbered by
  // pos in the same way.
  const Ref<GameObject> bet = Global::IsPartyRoom()
                                  ? gameObject->Find(fmt::format("{}/bet_part/bet_bg_{}", kPartyLayer, pos[slot]))
                                  : part.Find("bet_bg");
  m_betBgs[slot] = bet->Get<UISprite>();
  m_betLabs[slot] = bet->Find<UILabel>("bet_lab");
  m_betEffs[slot] = bet->Find<ScaleTween>("bet_lab");
  m_betSmallBgs[slot] = bet->Find<UISprite>("bet_bg_1");
}

void ZQ_PlaneInfoPanel::StartSlot(int slot) {
  BindSlot(slot);
  // In a single row the slots are spread by RowX at height 0. A double-sided table keeps the
  // places of its layout.
  if (!Global::IsDoubleSideRoom()) parts[slot]->SetLocalPosition({RowX(slot), 0, 0});
  AddClick(m_weizhi[slot]);
  m_weizhi[slot]->SetActive(true);
  ShowWeiZhi(slot, true);
  m_betEffs[slot]->ResetToBeginning();
  for (const auto* objects : {&m_supportBulletTips, &m_tisheng, &m_gos, &m_pochan, &m_eff_lott, &m_eff_jackpot,
                              &m_eff_cor, &m_useExpressionBg}) {
    (*objects)[slot]->SetActive(false);
  }
  for (const auto* sprites : {&m_effSkill, &m_chatSpr, &m_betBgs, &m_rank_sprs}) (*sprites)[slot]->SetVisible(false);
}

void ZQ_PlaneInfoPanel::Init() {
  REPLACEABLE(this);
  normal->SetActive(true);
  SetVisible(true);
  m_bAlreadyShowArrowTip = false;
  m_bIsInStatusPoCan = false;

  // The common wheel is just the pattern for the clones, so it is switched off itself.
  const Ref<GameObject> sharedWheel = gameObject->Find("zhuanpan");
  if (sharedWheel) sharedWheel->SetActive(false);
  for (int slot = 0; slot < kSlots; ++slot) {
    m_tweenAlpha[slot]->Replay();
    MakeWheel(slot, sharedWheel);
  }

  if (Global::canChat == 0 && chat_btn) chat_btn->SetActive(false);
  m_bAllowUseExpression = true;
  // Without this, a second Init would leave two repeated checks running. The new one starts
  // without delay.
  CancelLater(&ZQ_PlaneInfoPanel::CheckWeiZhi);
  Repeat(&ZQ_PlaneInfoPanel::CheckWeiZhi, 0, kSecondsBetweenSignChecks);
}

void ZQ_PlaneInfoPanel::MakeWheel(int slot, const Ref<GameObject>& shared) {
  Ref<GameObject> wheel = parts[slot]->Find(WheelName(slot));
  // A slot that already has its wheel keeps it, and the pattern is needed only for one that has
  // none.
  if (!wheel) {
    wheel = Clone(*shared, parts[slot]);
    wheel->name = WheelName(slot);
    wheel->SetLocalScale(Vec3(1));
    wheel->SetLocalPosition({0, -160, 0});
    // The pattern was switched off before it was cloned, so the copy has to be switched on.
    wheel->SetActive(true);
  }
  m_zhuanpan[slot] = std::make_shared<ZhuanPan>(*wheel, slot);
}

void ZQ_PlaneInfoPanel::MatchAdjust() {
  REPLACEABLE(this);
  m_bIsInMatchRoom = true;
}

int ZQ_PlaneInfoPanel::OwnSlot() const { return room::Me().m_iDisplayPos; }

int ZQ_PlaneInfoPanel::SlotOf(int seat) const {
  // The result is kNoSlot both for a number that is no seat and for a seat that RemovePlayer has
  // cleared, so callers check it before they use it as an index.
  return ZQ_GameTableItem::IsRoomSeat(seat) ? m_playerDisPos[seat] : kNoSlot;
}

float ZQ_PlaneInfoPanel::OwnGunX() const {
  if (!Global::IsDoubleSideRoom()) return RowX(OwnSlot());
  return ZQ_GameTableItem::IsRightSlot(OwnSlot()) ? kGunX : -kGunX;
}

void ZQ_PlaneInfoPanel::AdjustWeizhi() {
  REPLACEABLE(this);
  isInit = true;
  SetPos();
  // For a newcomer the arrow tip counts as already shown.
  if (Global::s_bIsNewer) m_bAlreadyShowArrowTip = true;
  StopAutoFire();
}

// Runs again for each player who is added, so its steps have to bear repetition. The targets are
// computed after the adjustments, because these may bind other parts to the slots.
void ZQ_PlaneInfoPanel::SetPos() {
  REPLACEABLE(this);
  if (Global::IsDoubleSideRoom()) {
    AdjustUpDown();
    AdjustLeftRight();
  } else {
    AdjustSuperRooms();
  }
  for (int slot = 0; slot < kSlots; ++slot) m_arrChangeGunPos[slot] = DropTargetOf(*parts[slot]);
  ChangeBtnPosNew();
}

void ZQ_PlaneInfoPanel::AdjustUpDown() {
  REPLACEABLE(this);
  // Swaps the two sides: slot 0 takes part_2, and slot 3 takes part_1. The order is set outright
  // and not toggled, so a repeated call changes nothing more.
  if (room::Me().IsNeedAdjustPos() && Global::IsDoubleSideRoom()) pos = {2, 3, 0, 1};
  for (int slot = 0; slot < kSlots; ++slot) {
    BindSlot(slot);
    // A wheel belongs to its slot, and so goes along to the other side.
    const Ref<GameObject> wheel = gameObject->FindDeep(WheelName(slot));
    // The local place is kept, so the wheel stands at the new part just as it stood at the old
    // one.
    if (wheel && wheel->Parent() != parts[slot]) wheel->SetParent(parts[slot], Keep::Local);
  }
}

void ZQ_PlaneInfoPanel::AdjustLeftRight() {
  REPLACEABLE(this);
  const bool right = ZQ_GameTableItem::IsRightSlot(OwnSlot());
  // True only while the controls are on the wrong side. The mirroring below negates places, so
  // without this check the next call would undo it.
  if (m_bLeftPos == right) {
    m_bLeftPos = !right;
    PlaceOwnControls(right ? kGunX : -kGunX);
    // Kept before it is overwritten, since the two buttons trade places as they are mirrored:
    // automatic fire at -208 on the left puts the bet button at 208 on the right.
    const Vec3 autoPlace = auto_btn->gameObject->LocalPosition();
    SetX(*auto_btn->gameObject, -change_bet_btn->gameObject->LocalPosition().x);
    change_bet_btn->gameObject->SetLocalPosition({-autoPlace.x, autoPlace.y, autoPlace.z});
    if (m_fastMatchBetUp_eff) SetX(*m_fastMatchBetUp_eff, -m_fastMatchBetUp_eff->LocalPosition().x);
  }
  if (ZQ_GameTableItem::IsRoomSeat(OwnSlot())) showWeizhiSelf(right);
}

void ZQ_PlaneInfoPanel::AdjustSuperRooms() {
  REPLACEABLE(this);
  const float x = parts.at(room::OwnSeat())->LocalPosition().x;
  PlaceOwnControls(x);
  // Both places are computed from the gun and not from where the buttons were, so this can run
  // repeatedly. For a gun at -384 they are -310 and -458.
  SetX(*auto_btn->gameObject, x + kButtonFromGun);
  SetX(*change_bet_btn->gameObject, x - kButtonFromGun);
  m_bLeftPos = false;
  if (ZQ_GameTableItem::IsRoomSeat(OwnSlot())) showWeizhiSelfSuper();
  for (const Ref<GameObject>& bubble : m_useExpressionBg) {
    bubble->SetLocalEuler(Vec3(0));
    bubble->Child(0)->SetLocalEuler(Vec3(0));
    bubble->Child(0)->SetLocalPosition({-2, 14, 0});
  }
}

void ZQ_PlaneInfoPanel::PlaceOwnControls(float x) {
  SetX(*jiuJiBtn->gameObject, x);
  SetX(*operate_button_obj, x);
  SetX(*shootAuto_spr->gameObject, x);
  gunBetSelect->SetLocalPosition({x, gunBetSelect->LocalPosition().y, 0});
}

void ZQ_PlaneInfoPanel::ChangeBtnPosNew() {
  REPLACEABLE(this);
  changeGun_btn->SetParent(gameObject, Keep::Local);
  changeGun_btn->SetActive(false);
  // The chat button leaves this parent below, so from the second call on it is not found here and
  // stays where it was put.
  if (!operate_button_obj->Find("chat_btn")) return;
  const Vec3 fromEdge = Global::IsDoubleSideRoom() ? Vec3(45, -140, 0) : Vec3(50, -260, 0);
  chat_btn->SetParent(gameObject, Keep::Local);
  // The place is counted from the left edge, at minus the screen width, and moved inwards by the
  // notch.
  chat_btn->SetLocalPosition(fromEdge + Vec3(NotchWidth() - Global::g_iScreenW(), 0, 0));
}

void ZQ_PlaneInfoPanel::showWeizhiSelf(bool bIsAdjustRight) {
  REPLACEABLE(this, bIsAdjustRight);
  ShowOwnMarker({bIsAdjustRight ? kGunX : -kGunX, -280, 0});
}

void ZQ_PlaneInfoPanel::showWeizhiSelfSuper() {
  REPLACEABLE(this);
  ShowOwnMarker({RowX(OwnSlot()), -292, 0});
}

void ZQ_PlaneInfoPanel::ShowOwnMarker(Vec3 place) {
  // SetPos comes here with each player who is added, but the marker is played only the first time.
  if (!std::exchange(m_bIsFirstShowPos, false)) return;
  GameObject& marker = *weizhi_myself->gameObject;
  marker.SetActive(true);
  marker.SetLocalPosition(place);
  marker.Get<ScaleTween>()->Replay();
  marker.Get<AlphaTween>()->Replay();
}

void ZQ_PlaneInfoPanel::hideWeizhiAni() {
  REPLACEABLE(this);
  weizhi_myself->SetVisible(false);
}

void ZQ_PlaneInfoPanel::AddPlayer(int iPos) {
  REPLACEABLE(this, iPos);
  // Comes first, as it may bind the slots to other parts, and all that follows works on the slots.
  SetPos();
  JudgeCollider(iPos, true);
  const Ref<ZQ_GamePlayerNode> player = PlayerAt(iPos);
  if (!player || !ZQ_GameTableItem::IsRoomSeat(player->m_iDisplayPos)) return;

  const int slot = m_playerDisPos[iPos] = player->m_iDisplayPos;
  const bool isOwn = IsOwnSeat(iPos);
  ShowWeiZhi(slot, false);
  // At other seats just the big sprite is switched off. Its object stays shown, because the label
  // with the bet hangs below it; the small background takes its place where the layout has one.
  m_betBgs[slot]->SetEnabled(isOwn);
  m_betBgs[slot]->SetVisible(true);
  if (m_betSmallBgs[slot]) m_betSmallBgs[slot]->SetEnabled(!isOwn);
  SetLottStatus(iPos, false);
  m_eff_jackpot[slot]->SetActive(false);
  m_chatSpr[slot]->SetVisible(false);
  OnChangeBet(player->m_iCurBetValue, slot);

  // The own player gets the controls and leaves here, so the mark for a player without gold is set
  // below only for others.
  if (isOwn) return ShowOwnControls();
  if (player->getMoney() == 0) ShowPoCan(slot, false);
}

void ZQ_PlaneInfoPanel::ShowOwnControls() {
  auto_btn->SetVisible(true);
  change_bet_btn->SetVisible(true);
  if (globalParam()->m_iRoomType != ROOM_FREE_MATCH) Global::ClearReliefTimestamp(Global::m_iUserId);
  // The flag is cleared as it is read, so a relief lowers the bet once and not at each later
  // entry.
  if (std::exchange(Global::g_bReceiveRelief, false)) room::Me().ChangeMinBet();
}

void ZQ_PlaneInfoPanel::RemovePlayer(int iPos) {
  REPLACEABLE(this, iPos);
  const int slot = SlotOf(iPos);
  if (!ZQ_GameTableItem::IsRoomSeat(slot)) return;
  ShowWeiZhi(slot, true);
  HidePoCan(slot);
  SetLottStatus(iPos, false);
  HideExpression(slot);
  for (const auto* sprites : {&m_chatSpr, &m_betBgs, &m_effSkill}) (*sprites)[slot]->SetVisible(false);
  for (const auto* objects : {&m_eff_jackpot, &m_eff_cor, &m_gos}) (*objects)[slot]->SetActive(false);
  HideSupportTip(slot);
  // The slot is forgotten only after all that stands at it is hidden. A second removal of the seat
  // then ends at the check above.
  m_playerDisPos[iPos] = kNoSlot;
  if (!IsOwnSeat(iPos)) return;
  auto_btn->SetVisible(false);
  change_bet_btn->SetVisible(false);
}

// Does nothing unless a script replaces it. AddPlayer calls it before it looks for the player, so
// a replacement also runs for a seat where none is found.
void ZQ_PlaneInfoPanel::JudgeCollider(int iPos, bool bDisplay) { REPLACEABLE(this, iPos, bDisplay); }

void ZQ_PlaneInfoPanel::CheckWeiZhi() {
  REPLACEABLE(this);
  // All slots are first marked free and the taken ones then cleared; the other order would leave
  // the signs on at taken seats.
  for (int slot = 0; slot < kSlots; ++slot) ShowWeiZhi(slot, true);
  for (int seat = 0; seat < kSlots; ++seat) {
    const Ref<ZQ_GamePlayerNode> player = PlayerAt(seat);
    // While a newcomer is guided, the seats of the other players keep the sign of a free seat.
    if (player && (IsOwnSeat(seat) || !tableItem()->m_bNewerGuiding)) ShowWeiZhi(player->m_iDisplayPos, false);
  }
}

void ZQ_PlaneInfoPanel::ShowWeiZhi(int iDisPlayPos, bool bIsShow) {
  REPLACEABLE(this, iDisPlayPos, bIsShow);
  // Callers such as CheckWeiZhi pass a player's slot unchecked, so one outside the table is
  // dropped here.
  if (!ZQ_GameTableItem::IsRoomSeat(iDisPlayPos)) return;
  GetWeizhiSpr(iDisPlayPos)->SetVisible(bIsShow);
  m_weizhi[iDisPlayPos]->Get<BoxCollider>()->SetEnabled(!bIsShow);  // at a free seat, a press is a shot
}

Ref<UISprite> ZQ_PlaneInfoPanel::GetWeizhiSpr(int iIndex) const {
  REPLACEABLE(this, iIndex);
  return m_weizhi.at(iIndex)->Find<UISprite>("weizhi_spr");
}

// Lasts until the next CheckWeiZhi, which switches the collider on again at each seat whose sign
// it hides.
void ZQ_PlaneInfoPanel::CloseOtherPlayWeiziCollision() {
  REPLACEABLE(this);
  for (int slot = 0; slot < kSlots; ++slot) {
    if (slot != OwnSlot()) m_weizhi[slot]->Get<BoxCollider>()->SetEnabled(false);
  }
}

void ZQ_PlaneInfoPanel::ShowAllWeizi() {
  REPLACEABLE(this);
  CheckWeiZhi();
}

void ZQ_PlaneInfoPanel::ShowZhuanPan(int64_t iGoldVal, int64_t iBetValue, int iPos, int iGunBaseID) {
  REPLACEABLE(this, iGoldVal, iBetValue, iPos, iGunBaseID);
  // A win of 50 without a gun ID shows no wheel, however high the bet. One of 60 at a bet of 100
  // plays as 6000. With a gun ID the wheel plays for less, too.
  if (!ZQ_GameTableItem::IsRoomSeat(iPos) || !m_zhuanpan[iPos] || (iGoldVal < kLeastGoldOnWheel && iGunBaseID == 0))
    return;
  m_zhuanpan[iPos]->Play(iGoldVal * iBetValue, iGunBaseID);
}

void ZQ_PlaneInfoPanel::ShowSpeFishKilled(int iPos, int fishType) {
  REPLACEABLE(this, iPos, fishType);
  if (ZQ_GameTableItem::IsRoomSeat(iPos) && m_zhuanpan[iPos]) m_zhuanpan[iPos]->PlaySpeFish(fishType);
}

void ZQ_PlaneInfoPanel::Update() {
  REPLACEABLE(this);
  for (int slot = 0; slot < kSlots; ++slot) {
    // A wheel that has ended rests until it is played again.
    if (m_zhuanpan[slot] && !m_zhuanpan[slot]->bEnd()) m_zhuanpan[slot]->Update();
    AgeBubbles(slot);
    AgeTips(slot);
    AgeEffects(slot);
  }
  CloseWhatIsPressedBeside();
}
