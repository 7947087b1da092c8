/*
 * Puts the server's players at positions on the screen and keeps their avatars, names and gold in
 * step with `m_arrPlayerInfo`. `PlayerSitDown` finds a position and fills it, and `Vacate` frees
 * it and clears what is kept for it elsewhere. An avatar is made for the first player at a
 * position, hidden when that one leaves, and used again for the next. Downloaded head pictures are
 * put in later by a routine of their own.
 */
#include "cards/holdem/DZPK_GameController.h"
#include "cards/holdem/model/DZPK_GameTableItem.h"
#include "cards/holdem/model/DZPK_PlayerData.h"
#include "cards/holdem/table/DZPK_AniClock.h"
#include "cards/holdem/table/DZPK_AvatarPanel.h"
#include "cards/holdem/table/DZPK_MainGamePanel.h"
#include "cards/holdem/table/DZPK_StickyPanel.h"
#include "engine/content/Template.h"
#include "engine/core/Log.h"
#include "net/session/GDUtil.h"

using namespace dzpk;

namespace {

constexpr float kSecondsForAHeadPicture = 2;

}  // namespace

int DZPK_GameController::PositionOfUser(int userId) const {
  for (int pos = 0; pos < kSeats; ++pos) {
    if (IsOccupied(pos) && m_arrPlayerInfo[pos].iUserID == userId) return pos;
  }
  return kNoPos;
}

// The own user gets `kOwnPos` without a check whether it is free, and nobody else gets it. If all
// other positions are taken, the answer for a stranger is `kNoPos`, even with the own one empty.
int DZPK_GameController::FreePositionFor(int userId) const {
  if (userId == GDUtil::globalParams()->m_iUserId) return kOwnPos;
  for (int pos = 0; pos < kSeats; ++pos) {
    if (pos != kOwnPos && !IsOccupied(pos)) return pos;
  }
  return kNoPos;
}

void DZPK_GameController::PlayerSitDown(const KXDZPlayerInfoDef& playerInfo) {
  if (playerInfo.iUserID <= 0) return;
  // A player who is already here keeps the position, so a repeated message can't seat the same
  // user twice. It takes over the new data and removes the offline mark.
  if (const int known = PositionOfUser(playerInfo.iUserID); known != kNoPos) {
    CopyPlayerData(m_arrPlayerInfo[known], playerInfo);
    ShowHead(known);
    return InitStickyPanel()->ShowOffLineTips(known, false);
  }
  const int pos = FreePositionFor(playerInfo.iUserID);
  if (pos == kNoPos) return Log::Info("PlayerSitDown iTablePos < 0");

  Me().m_iDownUserID[pos] = playerInfo.iUserID;
  CopyPlayerData(m_arrPlayerInfo[pos], playerInfo);
  if (pos == kOwnPos) {
    // `GetMaxBetOneValue` works out the highest first bet from this amount.
    Me().m_iSelfMoney = playerInfo.iMoney;
    Me().m_szNickName = playerInfo.szNickName;
  }
  ShowAvatar(pos);
}

// An avatar that is used again keeps its first user id.
void DZPK_GameController::ShowAvatar(int pos) {
  const KXDZPlayerInfoDef& player = m_arrPlayerInfo[pos];
  Ref<DZPK_AvatarPanel>& avatar = m_arrAvatarPanel[pos];
  if (avatar) {
    // The effect may still be on from the player who sat here before.
    avatar->SetWinEffectVisible(false);
  } else {
    avatar = Clone(*Mediator().m_avatarPanel, Mediator().m_mainPanel->gameObject)->Get<DZPK_AvatarPanel>();
    avatar->GameInit(player.iUserID, player.iHeadID, pos);
    avatar->SetPosition(DZPK_ComDef::g_ptPlayerHead[pos].x, DZPK_ComDef::g_ptPlayerHead[pos].y);
    avatar->SetScale(Vec3(1));
  }
  // Comes after the avatar is made, since `ShowHead` does nothing without one.
  ShowHead(pos);
  FrushUserMoney(pos, player.iMoney);
  ShowUserNickName(pos, true);
  SetAvatarVisible(pos, true);
  // The frame stays hidden until the new player is asked for a bet.
  if (avatar->m_aniClock) avatar->m_aniClock->SetClockFrameVisible(false);
}

void DZPK_GameController::ShowHead(int pos) {
  const Ref<DZPK_AvatarPanel> avatar = m_arrAvatarPanel[pos];
  if (!avatar) return;
  avatar->SetHeadID(m_arrPlayerInfo[pos].iHeadID);
  avatar->SetAvatar();
  avatar->SetIconFrameBg();
}

void DZPK_GameController::PlayerLeave(int iTableNumEtra) {
  if (const int pos = Table().GetTablePos(iTableNumEtra); pos != kNoPos) Vacate(pos);
}

void DZPK_GameController::Vacate(int iTablePos) {
  if (!IsOccupied(iTablePos)) return;
  // An id of 0 is what marks the position as free. The other fields keep their old values until
  // the next player's data overwrites them, so ask `IsOccupied` or `IsInState` before trusting
  // them.
  m_arrPlayerInfo[iTablePos].iUserID = 0;
  DZPK_PlayerData& me = Me();
  // The next player here would otherwise be taken for one whose picture has been downloaded, and
  // get the old one.
  me.m_selfIconPath[iTablePos] = me.m_szIconName[iTablePos] = "";
  me.m_iDownFilesSuc[iTablePos] = me.m_iDownUserID[iTablePos] = 0;
  SetAvatarVisible(iTablePos, false);
  InitStickyPanel()->CleanAll(iTablePos);
  Table().CleanSeat(iTablePos);
}

void DZPK_GameController::SetAvatarVisible(int iTablePos, bool bVisible) {
  if (const auto avatar = m_arrAvatarPanel.at(iTablePos)) avatar->SetVisible(bVisible);
}

void DZPK_GameController::ShowUserNickName(int iTablePos, bool bShow) {
  if (!IsOccupied(iTablePos) || !m_arrAvatarPanel[iTablePos]) return;
  const KXDZPlayerInfoDef& player = m_arrPlayerInfo[iTablePos];
  m_arrAvatarPanel[iTablePos]->ShowPlayerNickName(bShow, player.szNickName, player.iUserID);
}

void DZPK_GameController::ShowState(int iTablePos) {
  const KXDZPlayerInfoDef& player = m_arrPlayerInfo.at(iTablePos);
  DZPK_StickyPanel& marks = *InitStickyPanel();
  // Only puts the mark up. It is `PlayerSitDown` that takes it down when the player returns.
  if (player.cDisconnectType == 1) marks.ShowOffLineTips(iTablePos, true);
  marks.FrushPlayerState(iTablePos, player.cStatus);
}

void DZPK_GameController::FrushUserMoney(int iTablePos, int iMoney) {
  if (const auto avatar = m_arrAvatarPanel.at(iTablePos)) avatar->ShowPlayerMoney(true, iMoney, false);
}

void DZPK_GameController::FrushUserMoney(const KXDZPlayerInfoDef& playerInfo) {
  for (const auto& avatar : m_arrAvatarPanel) {
    if (avatar && avatar->GetUserId() == playerInfo.iUserID) avatar->ShowPlayerMoney(true, playerInfo.iMoney, false);
  }
}

// With 1000 gold and 300 on the table it shows 700. Only the display changes; `iMoney` keeps the
// full amount, so calling this again does not subtract twice.
void DZPK_GameController::ShowGoldLeft(int iTablePos) {
  FrushUserMoney(iTablePos, m_arrPlayerInfo.at(iTablePos).iMoney - Table().GetAllBetValue(iTablePos));
}

void DZPK_GameController::OnShowIconTimer() { c = StartRoutine(CallBackUpdateIcon(kSecondsForAHeadPicture)); }

Routine DZPK_GameController::CallBackUpdateIcon(float dt) {
  // The positions are gone through once, after this wait. A picture that arrives later is put in
  // only after another `OnShowIconTimer`.
  co_await Wait::Seconds(dt);
  DZPK_PlayerData& me = Me();
  for (int pos = 0; pos < kSeats; ++pos) {
    const Ref<DZPK_AvatarPanel> avatar = m_arrAvatarPanel[pos];
    // A picture that is not fully downloaded is left out, and so is a hidden avatar, whose player
    // has left.
    if (!avatar || !avatar->gameObject->ActiveSelf() || me.m_iDownFilesSuc[pos] != me.kHeadDownloaded) continue;
    // The path becomes the icon's name only now that the file is complete, and before the head is
    // drawn anew.
    me.m_szIconName[pos] = me.m_selfIconPath[pos];
    avatar->RushPlayerHead();
  }
  c.Stop();
}
