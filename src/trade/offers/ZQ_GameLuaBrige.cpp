/*
 * Binds one Lua script to the room and forwards calls to it through function handles kept in
 * fields. GetInstance creates the component and starts it, LuaInit binds the script once its
 * module is downloaded, and OnBindLuaTableEnd fills the handles from the script's table.
 * HandOverContext then passes the client and small game data, so it needs the handles filled. The
 * top-up calls answer whether the script took the request, which lets the caller fall back to a
 * native panel. DestroyLuaDelegate empties the handles again.
 */
#include "trade/offers/ZQ_GameLuaBrige.h"

#include "app/CenterServerManage.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Log.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Scene.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "net/records/lobby/ServerRecords.h"
#include "net/session/GDUtil.h"
#include "ui/transfers/ZQ_ModuleDownloadUtil.h"

namespace {

constexpr const char* kScript = "LuaUpdate/Game/ZQ_MainEnter";

// Pairs each handle with its name in the script, and the two can differ: luaGoBetGift calls
// "ShowPage". Binding and clearing both walk this table, so a handle without a row here is neither
// filled nor emptied.
constexpr std::pair<LuaFunction ZQ_GameLuaBrige::*, const char*> kFunctions[] = {
    {&ZQ_GameLuaBrige::luaSmallGameDisplay, "SmallGameDisplay"},
    {&ZQ_GameLuaBrige::luaSmallGameHide, "SmallGameHide"},
    {&ZQ_GameLuaBrige::luaBetGiftIconDisplay, "BetGiftIconDisplay"},
    {&ZQ_GameLuaBrige::luaBetGiftIconHide, "BetGiftIconHide"},
    {&ZQ_GameLuaBrige::luaRebornGiftsIconDisplay, "RebornGiftsIconDisplay"},
    {&ZQ_GameLuaBrige::luaRebornGiftsIconHide, "RebornGiftsIconHide"},
    {&ZQ_GameLuaBrige::luaInfullSuccessCallBackLua, "InfullSuccessCallBackLua"},
    {&ZQ_GameLuaBrige::luaGoBetGift, "ShowPage"},
    {&ZQ_GameLuaBrige::luaAddSmallGameInfo, "AddSmallGameInfo"},
    {&ZQ_GameLuaBrige::luaAddSmallGameNameInfo, "AddSmallGameNameInfo"},
    {&ZQ_GameLuaBrige::luaSetNativeData, "SetNativeData"},
    {&ZQ_GameLuaBrige::luaShowMoneyCrge, "ShowMoneyCrge"},
    {&ZQ_GameLuaBrige::luaShowMoneyCrgeNew, "ShowMoneyCrgeNew"},
    {&ZQ_GameLuaBrige::luaShowGemCrgeNew, "ShowGemCrgeNew"},
    {&ZQ_GameLuaBrige::luaNeedSyncPropInfo, "CheckNeedSyncProp"},
    {&ZQ_GameLuaBrige::luaGameInfullCallback, "GameInfullCallBack"},
    {&ZQ_GameLuaBrige::luaGameRewardCallback, "GameRewardCallBack"},
    {&ZQ_GameLuaBrige::luaNeedWeapon, "CheckNeedGetWeapon"},
    {&ZQ_GameLuaBrige::luaCancelPop, "CancelPop"},
};

// No answer counts as false, just as an explicit false does.
bool IsTrue(const Value& answer) { return !answer.IsNothing() && answer != Value(false); }

}  // namespace

Ref<ZQ_GameLuaBrige> ZQ_GameLuaBrige::GetInstance() {
  REPLACEABLE();
  if (!m_instance) {
    const Ref<GameObject> carrier = Scene::Find("LuaBrige");
    m_instance = (carrier ? carrier : GameObject::Create("ZQ_GameLuaBrige"))->Add<ZQ_GameLuaBrige>();
    // Without a carrier the flag is set beforehand, so the Start below skips LuaInit. LuaInit
    // itself doesn't look at the flag, and a direct call can still bind the script.
    m_instance->bStarted = !carrier;
  }
  m_instance->Start();
  return m_instance;
}

void ZQ_GameLuaBrige::Start() {
  REPLACEABLE(this);
  // The flag is raised before LuaInit runs, so repeated calls through GetInstance bind once at
  // most. If the module is not downloaded at that moment, Start does not try again, and LuaInit
  // has to be called directly once it is.
  if (!std::exchange(bStarted, true)) LuaInit(false);
}

void ZQ_GameLuaBrige::LuaInit(bool bDownloadCallback) {
  REPLACEABLE(this, bDownloadCallback);
  // A filled luaTable means the script is bound already, so a repeated call neither rebinds it nor
  // hands over the games twice.
  if (luaTable || !ZQ_ModuleDownloadUtil::CheckIsModuleDownload("luaupdate")) return;
  // The room plays on without its pop-ups.
  Guarded(kScript, [&] {
    BindLuaScript(kScript);
    HandOverContext();
  });
}

void ZQ_GameLuaBrige::HandOverContext() {
  // Version, agent and room type travel as one string: version 1.0.5, agent 7 and room type 2 give
  // "1.0.5_7_2".
  luaSetNativeData(luaTable, fmt::format("{}_{}_{}", CenterServerManage::m_fClientVersion,
                                         CenterServerManage::m_iAgentID, ZQ_GlobalData::m_serverRoomType));
  for (const SmallGameInfo& game : ZQ_GlobalData::m_listSmallGameInfo) {
    luaAddSmallGameInfo(luaTable, game.iGameId, std::string(game.szGamePath), std::string(game.szGamePackage),
                        ZQ_GlobalData::getSmallGameState(game.iGameId));
  }
  for (const SmallGameNameInfo& game : ZQ_GlobalData::m_listSmallGameNameInfo) {
    luaAddSmallGameNameInfo(luaTable, game.iGameId, ZQ_GlobalData::getSmallGameNeedMoney(game.iGameId),
                            std::string(game.szGameName));
  }
}

void ZQ_GameLuaBrige::OnBindLuaTableEnd() {
  REPLACEABLE(this);
  // Uses luaTable, which must be set by the time this hook runs.
  for (const auto& [field, name] : kFunctions) this->*field = luaTable.GetFunction(name);
}

void ZQ_GameLuaBrige::DestroyLuaDelegate() {
  REPLACEABLE(this);
  LuaBehaviour::DestroyLuaDelegate();
  // Emptied handles make the checks in the calls below fail, so a top-up offered after this
  // returns false and goes to the caller's own panel.
  for (const auto& [field, name] : kFunctions) this->*field = {};
}

// Shared by the three top-up calls, which differ only in the handle they pass. A missing function
// or a power room gives false, while having no room parameters does not prevent the offer. True
// means that the script was called, not that it showed anything, because its result is not read.
bool ZQ_GameLuaBrige::OfferTopUp(const LuaFunction& show, int kind) {
  const auto room = GDUtil::GameGlobalParam();
  if (!show || (room && room->IsPowerRoom())) return false;
  show(luaTable, kind);
  return true;
}

bool ZQ_GameLuaBrige::showLuaMoneyCrge(int type) {
  REPLACEABLE(this, type);
  return OfferTopUp(luaShowMoneyCrge, type);
}

bool ZQ_GameLuaBrige::showLuaMoneyCrgeNew(int showType) {
  REPLACEABLE(this, showType);
  return OfferTopUp(luaShowMoneyCrgeNew, showType);
}

bool ZQ_GameLuaBrige::showLuaGemCrgeNew(int showType) {
  REPLACEABLE(this, showType);
  return OfferTopUp(luaShowGemCrgeNew, showType);
}

bool ZQ_GameLuaBrige::checkNeedSyncPropPackage() {
  REPLACEABLE(this);
  // Without the function the answer is no, and nothing is logged.
  if (!luaNeedSyncPropInfo) return false;
  const bool needed = IsTrue(luaNeedSyncPropInfo(luaTable));
  Log::Info("checkNeedSyncPropPackage->{}", needed);
  return needed;
}

bool ZQ_GameLuaBrige::checkNeedGetWeapon() {
  REPLACEABLE(this);
  return IsTrue(luaNeedWeapon(luaTable));
}

void ZQ_GameLuaBrige::gameInfullCallLuaBack(int state) {
  REPLACEABLE(this, state);
  // Checked before the log line, so the log shows only the states that were passed on to the
  // script.
  if (!luaGameInfullCallback) return;
  Log::Info("call gameInfullCallLuaBack->{}", state);
  luaGameInfullCallback(luaTable, state);
}

void ZQ_GameLuaBrige::gameRewardCallLuaBack(int state) {
  REPLACEABLE(this, state);
  if (!luaGameRewardCallback) return;
  Log::Info("call gameRewardCallLuaBack->{}", state);
  luaGameRewardCallback(luaTable, state);
}

void ZQ_GameLuaBrige::ShowSmallGameIcon() {
  REPLACEABLE(this);
  // Read at each call, here and in HideSmallGameIcon. The setting has to stay the same between the
  // two for a shown icon to be hidden again.
  if (ZQ_GlobalData::ifShowSmallGameIconInZQGame) luaSmallGameDisplay(luaTable);
}

void ZQ_GameLuaBrige::HideSmallGameIcon() {
  REPLACEABLE(this);
  if (ZQ_GlobalData::ifShowSmallGameIconInZQGame) luaSmallGameHide(luaTable);
}

void ZQ_GameLuaBrige::GoBetGift(int gunBetValue) {
  REPLACEABLE(this, gunBetValue);
  luaGoBetGift(luaTable, gunBetValue);
}

void ZQ_GameLuaBrige::ShowBetGiftIcon() {
  REPLACEABLE(this);
  luaBetGiftIconDisplay(luaTable);
}

void ZQ_GameLuaBrige::HideBetGiftIcon() {
  REPLACEABLE(this);
  luaBetGiftIconHide(luaTable);
}

void ZQ_GameLuaBrige::ShowRebornGiftsIcon() {
  REPLACEABLE(this);
  luaRebornGiftsIconDisplay(luaTable);
}

void ZQ_GameLuaBrige::HideRebornGiftsIcon() {
  REPLACEABLE(this);
  luaRebornGiftsIconHide(luaTable);
}

void ZQ_GameLuaBrige::InfullSuccessCallBackLua() {
  REPLACEABLE(this);
  luaInfullSuccessCallBackLua(luaTable);
}

void ZQ_GameLuaBrige::cancelPop() {
  REPLACEABLE(this);
  luaCancelPop(luaTable);
}
