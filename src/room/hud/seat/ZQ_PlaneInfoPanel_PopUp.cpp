/*
 * Shows a player's details while a seat marker is pressed, explains the skill icons, and closes
 * what is open when a press lands elsewhere. OnPress turns the marker into a display slot,
 * HandleSelectPlayer finds the seat, ShowPlayerInfo fills in the labels, and ShowPlayerInfoNow
 * fades the panel in a moment later. CloseDetailSprite fades it out and HidePlayerInfo ends that.
 * m_iCurDisPlayInfoPos holds the slot the details belong to. Opening and closing both run through
 * delayed calls, so each side cancels the other's.
 */
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "engine/core/Strings.h"
#include "engine/draw/Camera.h"
#include "engine/input/Input.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UIHit.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/ZQ_GameContain.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "ui/kit/Widgets.h"

using Global = ZQ_GlobalData;

namespace {

constexpr double kSecondsUntilOpening = 0.01;
constexpr double kSecondsAfterMarker = 5;
constexpr double kSecondsAfterIcon = 1;

// The order follows the icons array in OnPress, whose index arrives in ShowSkillDes as the skill
// type: skill1 is 0 and skill2 is 1.
enum Description { kOfFury, kOfSplitGun };
// The values count on from 104, so kTripleGun is 105, kDoubleFury 106 and kTripleFury 107. They
// are compared with the player's numbers, and a new entry in the middle would shift those after
// it.
enum Skill { kNoSkill = 0, kDoubleGun = 104, kTripleGun, kDoubleFury, kTripleFury };

std::string Masked(const std::string& name) {
  // Keeps the first two and the last two letters, so abcdef becomes ab**ef. For a single letter
  // the start of the tail would be -1, which max raises to 0.
  return str::Sub(name, 0, 2) + "**" + str::Sub(name, std::max(str::Length(name) - 2, 0));
}

// Names the first equipped weapon; a player without weapons, or a weapon without a profile, gets
// the fixed fallback.
std::string GunNameOf(const ZQ_GamePlayerNode& player) {
  const auto& weapons = player.m_equipmentWeapons;
  const auto gun = weapons.empty() ? nullptr : ZQ_SpecialGunProfiles::GetEquipmentBaseAtt(weapons.front().sPropID);
  return gun ? gun->m_szName : "未知炮";
}

// False for a skill that this icon doesn't stand for.
bool ShowSkillIcon(UISprite& icon, UISprite& highMark, int skill, Skill low, Skill high) {
  if (skill != kNoSkill && skill != low && skill != high) {
    Log::Error("技能获取错误");
    return false;
  }
  // Having no skill is a valid result: the icon and its mark are hidden and the caller carries on.
  icon.SetVisible(skill != kNoSkill);
  highMark.SetVisible(skill == high);
  return true;
}

}  // namespace

void ZQ_PlaneInfoPanel::OnPress(GameObject& go, bool pressed) {
  REPLACEABLE(this, go, pressed);
  const std::array icons{skill1, skill2, pve_skill1, pve_skill2, pve_skill3};
  const auto icon = std::ranges::find_if(icons, [&](const Ref<UISprite>& sprite) { return go.Is(sprite); });
  if (icon != icons.end()) ShowSkillDes(icon - icons.begin(), pressed);
  if (icon != icons.end() || go.Is(playerInfo_spr)) {
    // Pressing withdraws a close that is already waiting, so the details stay while the finger
    // rests there. Letting go starts a new wait of one second.
    CancelLater(&ZQ_PlaneInfoPanel::CloseDetailSprite);
    if (!pressed) Later(&ZQ_PlaneInfoPanel::CloseDetailSprite, kSecondsAfterIcon);
  }

  for (int slot = 0; slot < kSlots; ++slot) {
    if (slot == OwnSlot() || !go.Is(m_weizhi[slot])) continue;
    if (pressed) {
      HandleSelectPlayer(slot);
    } else {
      // A release within the first 0.01 seconds comes before the panel has opened, and this keeps
      // it from opening after the finger is gone.
      CancelLater(&ZQ_PlaneInfoPanel::ShowPlayerInfoNow);
      Later(&ZQ_PlaneInfoPanel::CloseDetailSprite, kSecondsAfterMarker);
    }
  }

  // Until the arrow tip has been shown, the own player's details stay open; this withdraws the
  // close that the lines above may just have scheduled.
  if (!m_bAlreadyShowArrowTip && m_iCurDisPlayInfoPos == OwnSlot()) CancelLater(&ZQ_PlaneInfoPanel::CloseDetailSprite);
}

// Markers are numbered by display position and players are kept by seat, so the seats are searched
// for the one shown there. A user id of 0 counts as an empty seat.
void ZQ_PlaneInfoPanel::HandleSelectPlayer(int iDisplayPos) {
  REPLACEABLE(this, iDisplayPos);
  if (!room::Me().m_bAlreadySitedown || OwnSlot() < 0) return;
  for (int seat = 0; seat < kSlots; ++seat) {
    const Ref<ZQ_GamePlayerNode> player = PlayerAt(seat);
    if (player && player->m_iUserID != 0 && player->m_iDisplayPos == iDisplayPos) return ShowPlayerInfo(seat);
  }
}

// Takes a seat number, not a display slot; the slot is read from the player.
void ZQ_PlaneInfoPanel::ShowPlayerInfo(int iPos) {
  REPLACEABLE(this, iPos);
  CancelLater(&ZQ_PlaneInfoPanel::CloseDetailSprite);
  CancelLater(&ZQ_PlaneInfoPanel::ShowPlayerInfoNow);
  const Ref<ZQ_GamePlayerNode> player = PlayerAt(iPos);
  if (!player || !ZQ_GameTableItem::IsRoomSeat(player->m_iDisplayPos)) return;
  const int slot = player->m_iDisplayPos;
  // Pressing the marker of the player already shown changes nothing on the panel. The waiting
  // close was cancelled above, though, so the details stay open longer.
  if (IsShown(*PlayerInfoPanel) && m_iCurDisPlayInfoPos == slot) return;

  showPlayerNode = player;
  m_iCurDisPlayInfoPos = slot;
  if (slot != OwnSlot()) ShowArrowTip();
  prop_des_spr->SetVisible(false);
  username_lab->SetText(NameToShow(*player));
  level_lab->SetText(fmt::format("LV{}", player->m_iCurExpLevel));
  equipmentName->SetText(GunNameOf(*player));
  pve_equipmentName->SetText(equipmentName->Text());
  // A skill number that the icons don't know ends the method before the opening is scheduled.
  if (!ShowSkillsOf(*player)) return;
  ShowVipOf(*player);

  Vec3 place = parts[slot]->LocalPosition();
  // Where the seats stand in one row the panel keeps a fixed height, and only its x follows the
  // seat.
  if (!Global::IsDoubleSideRoom()) place.y = -180;
  PlayerInfoPanel->gameObject->SetLocalPosition(place);
  Later(&ZQ_PlaneInfoPanel::ShowPlayerInfoNow, kSecondsUntilOpening);
}

// Picks the first name that applies: the user id when nicknames are switched off, the second
// nickname if there is one and masking is off, the own nickname in full, and for anyone else the
// nickname with its middle masked.
std::string ZQ_PlaneInfoPanel::NameToShow(ZQ_GamePlayerNode& player) const {
  if (Global::needShowNickNameInGame != 1) return fmt::format("ID: {}", player.m_iUserID);
  if (!player.m_strNickName2.empty() && !Global::needMaskNickName) return Global::MaskWork(player.m_strNickName2);
  if (IsOwnSeat(player.m_iTableNumExtra)) return Global::MaskWork(player.m_strNickName);
  // Removes the characters from the player's stored nickname, not from a copy, which is why the
  // parameter isn't const. It has to precede Masked, which counts letters from both ends.
  std::erase_if(player.m_strNickName, [](char letter) { return letter == ' ' || letter == '\0'; });
  return Global::MaskWork(Masked(player.m_strNickName));
}

bool ZQ_PlaneInfoPanel::ShowSkillsOf(const ZQ_GamePlayerNode& player) {
  noSkill_lab->SetVisible(player.GetViolent() == kNoSkill);
  return ShowSkillIcon(*skill1, *lv_spr_1_2, player.GetViolent(), kDoubleFury, kTripleFury) &&
         ShowSkillIcon(*skill2, *lv_spr_2_2, player.GetAvatar(), kDoubleGun, kTripleGun);
}

void ZQ_PlaneInfoPanel::ShowVipOf(const ZQ_GamePlayerNode& player) {
  vip_spr->SetVisible(player.m_iVipLev >= 1);
  if (player.m_iVipLev < 1) return;
  ShowPicture(*vip_spr, fmt::format("lw_com_VIPicon{}", player.m_iVipLev));
  vip_spr->gameObject->SetLocalScale(Vec3(0.8f));
}

void ZQ_PlaneInfoPanel::ShowPlayerInfoNow() {
  REPLACEABLE(this);
  CancelLater(&ZQ_PlaneInfoPanel::ShowPlayerInfoNow);
  // One that is still fading out opens again.
  if (IsShown(*PlayerInfoPanel) && m_playerInfoAlpha->IsForward()) return;
  PlayerInfoPanel->SetVisible(true);
  // A close leaves HidePlayerInfo attached to this tween. If it stayed, the end of the new fade-in
  // would hide the panel again.
  m_playerInfoAlpha->finished.Clear();
  m_playerInfoAlpha->Replay();
}

void ZQ_PlaneInfoPanel::CloseDetailSprite() {
  REPLACEABLE(this);
  if (m_iCurDisPlayInfoPos == kNoSlot) return;
  CancelLater(&ZQ_PlaneInfoPanel::CloseDetailSprite);
  CancelLater(&ZQ_PlaneInfoPanel::ShowPlayerInfoNow);
  // A panel that has not opened yet needs no fade; cancelling its delayed opening above was
  // enough.
  if (!IsShown(*PlayerInfoPanel)) return;
  m_iCurDisPlayInfoPos = kNoSlot;
  m_playerInfoAlpha->PlayReverse();
  m_playerInfoAlpha->ResetToBeginning();
  // The panel must stay visible during the fade, so it is hidden only when the tween reports its
  // end.
  m_playerInfoAlpha->finished.Set({this, &ZQ_PlaneInfoPanel::HidePlayerInfo});
}

void ZQ_PlaneInfoPanel::HidePlayerInfo() {
  REPLACEABLE(this);
  PlayerInfoPanel->SetVisible(false);
}

void ZQ_PlaneInfoPanel::ShowSkillDes(int iSkillType, bool bIsShow) {
  REPLACEABLE(this, iSkillType, bIsShow);
  if (!bIsShow) return prop_des_spr->SetVisible(false);
  if (IsShown(*prop_des_spr)) return;
  if (iSkillType == kOfFury) {
    // Whether the skill is double or triple is read from the mark that ShowSkillIcon set, so
    // ShowSkillsOf must have run for this player first.
    prop_des_lab->SetText(IsShown(*lv_spr_1_2) ? "子弹威力三倍" : "子弹威力双倍");
  } else if (iSkillType == kOfSplitGun) {
    prop_des_lab->SetText(IsShown(*lv_spr_2_2) ? "分身三重炮台" : "分身双重炮台");
  } else {
    return Log::Error("skill show type error!");
  }
  SetX(*prop_des_spr->gameObject, iSkillType == kOfFury ? -38 : 7);
  prop_des_spr->SetVisible(true);
}

// The picker reacts only to the moment a press begins, the details and the operate buttons to a
// pointer that is held. Without a camera nothing counts as hit, and whatever is open closes.
void ZQ_PlaneInfoPanel::CloseWhatIsPressedBeside() {
  const bool closesPicker = gunBetSelect->ActiveSelf() && Input::PointerDown();  // a finger that scrolls it may stray
  const bool closesOthers = Input::PointerHeld() && (IsShown(*PlayerInfoPanel) || operate_button_obj->ActiveSelf());
  if (!closesPicker && !closesOthers) return;
  const Ref<Camera> camera = ZQ_GameContain::Instance()->m_uiCamera;
  const Ref<GameObject> hit = camera ? UIHit::At(Input::PointerPosition(), *camera).object : nullptr;
  const auto isHit = [&](const auto& target) { return hit && hit->Is(target); };

  // This panel's own controls close it when they are clicked.
  if (closesPicker && !(hit && hit->IsBelow(*gameObject))) HideGunBetSelect();
  if (IsShown(*PlayerInfoPanel)) {
    // A press on any seat marker or on the details' own parts keeps them open. It returns from the
    // whole method, so the operate buttons stay as well.
    if (std::ranges::any_of(m_weizhi, isHit) || isHit(playerInfo_spr) || isHit(skill1) || isHit(skill2)) return;
    CloseDetailSprite();
  }
  // These two buttons lead to OnClick, which folds the operate buttons in itself; hiding them at
  // the press would come before the click.
  if (!isHit(changeGun_btn) && !isHit(chat_btn)) HideOperateButton();
}
