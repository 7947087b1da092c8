/*
 * Connects the top bar to its Lua script. BindLuaScript looks the functions up once and keeps them
 * in script_; the other methods pass calls on with luaTable as the first argument. Recharges and
 * the gun forge also work without their script function, by falling back to the shop or a check
 * made here.
 */
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "lobby/home/ZQ_LbTopMenuPanel.h"
#include "lobby/scene/Lobby.h"
#include "lobby/shop/OpenShop.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "script/LuaManager.h"
#include "trade/guns/ZQ_GunSystemPanel.h"
#include "ui/dialogs/ShowAlert.h"

using namespace lobby;

void ZQ_LbTopMenuPanel::BindLuaScript() {
  REPLACEABLE(this);
  if (std::exchange(bHaveInitLua, true)) return;
  luaTable = LuaManager::GetInstance().TryGetLuaTable("LuaUpdate/Lobby/TopFuncBtns/LL_TopFuncBtns.lua");
  // The names must match the script's own spelling letter for letter, including "OnDestory" and
  // "AdjustTopBtnsPostion".
  script_ = {
      .adjustButtons = luaTable.GetFunction("AdjustTopBtnsPostion"),
      .start = luaTable.GetFunction("Start"),
      .addButtons = luaTable.GetFunction("AddBtns"),
      .cancelPop = luaTable.GetFunction("CancelPop"),
      .onDestroy = luaTable.GetFunction("OnDestory"),
      .showActivities = luaTable.GetFunction("ShowActivityPanel"),
      .awardTaken = luaTable.GetFunction("GetAwardCallBack"),
      .gameBack = luaTable.GetFunction("GameBackActivityPanel"),
      .showRecharge = luaTable.GetFunction("ShowLobbyCrge"),
      .levelUpGunBet = luaTable.GetFunction("LevelUpGunBet"),
      .touched = luaTable.GetFunction("OnUpdateClick"),
  };
  Guarded("AddBtns", [&] {
    script_.addButtons(luaTable, extra_gift_group, extra_activity_group, Player().m_iShowThanksActivity);
  });
  if (m_bClickActivity) ShowActivePanel();
  AdjustPostion();
}

void ZQ_LbTopMenuPanel::OnDestroy() {
  REPLACEABLE(this);
  // The script is told first, since the call needs both the table and the function that are
  // dropped next.
  script_.onDestroy(luaTable);
  luaTable = {};
  script_ = {};
}

// False means that the script has no such function, and the callers then open the shop. What the
// script function itself returns is not looked at.
bool ZQ_LbTopMenuPanel::ShowLobbyCrge(int kind) {
  REPLACEABLE(this, kind);
  if (!script_.showRecharge) return false;
  script_.showRecharge(luaTable, kind);
  return true;
}

void ZQ_LbTopMenuPanel::TryShowLobbyMoneyCrge(int kind) {
  REPLACEABLE(this, kind);
  if (!ShowLobbyCrge(kind)) OpenShop(false);
}

void ZQ_LbTopMenuPanel::TryShowLobbyGemCrge(int kind) {
  REPLACEABLE(this, kind);
  if (!ShowLobbyCrge(kind)) OpenShop(true);
}

void ZQ_LbTopMenuPanel::ShowLevelUpGunBet() {
  REPLACEABLE(this);
  const int forgeBet = ZQ_GlobalData::m_maxBetValueCanBuy;
  // A script that returns true has dealt with the request. If it returns false, the forge opens
  // without the bet check below, which applies only when there is no such function.
  if (script_.levelUpGunBet) {
    if (script_.levelUpGunBet(luaTable).As<bool>()) return;
  } else if (Player().m_iGunBetValue < forgeBet) {
    return ShowAlert(fmt::format("解锁到{}倍即可开启锻造功能\n在渔场点左侧的锁，可用钻石提升炮倍",
                                 forgeBet * ZQ_GlobalData::CLIENT_BET));
  }
  ZQ_GunSystemPanel::GetInstance()->ShowGunForgePanel();
}

void ZQ_LbTopMenuPanel::CancelLuaPop() {
  REPLACEABLE(this);
  script_.cancelPop(luaTable);
}

void ZQ_LbTopMenuPanel::ShowActivePanel() {
  REPLACEABLE(this);
  script_.showActivities(luaTable);
}

void ZQ_LbTopMenuPanel::GameBackShowActivity() {
  REPLACEABLE(this);
  script_.gameBack(luaTable);
}

void ZQ_LbTopMenuPanel::GetAwardCallBack() {
  REPLACEABLE(this);
  script_.awardTaken(luaTable);
}

// Update calls this in each frame of a touch while the strip is open, so the script can hear of
// one touch several times.
void ZQ_LbTopMenuPanel::OnUpdateClick(GameObject& touched) {
  REPLACEABLE(this, touched);
  script_.touched(luaTable, &touched);
}
