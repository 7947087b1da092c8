/*
 * Decides who gets a message that reaches the lobby. A network message is offered to the Lua
 * mediator first, then its socket key picks the path: replies of the lobby channel go to a
 * registered route or to the listeners, and those of the room-list socket to the room tables or
 * the listeners. Inside messages also pass the script first and are then matched by name to a
 * panel.
 */
#include "app/GlobalData.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "lobby/home/ZQ_LbChooseScenePanel.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/home/ZQ_LbTopMenuPanel.h"
#include "lobby/mediator/LobbyRoutes.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/panels/ZQ_LbTipsPanel.h"
#include "lobby/shop/OpenShop.h"
#include "lobby/vip/ZQ_LbVIPAwardPanel.h"
#include "models/lobby/ZQ_LBGlobalParam.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/RecordReader.h"
#include "net/SocketStatusInfo.h"
#include "net/records/lobby/SessionRecords.h"
#include "net/session/GDUtil.h"
#include "script/lobby/LobbyScripts.h"
#include "script/lobby/ZQ_LbLuaMainMediator.h"
#include "ui/dialogs/ZQ_AlertPanel.h"
#include "ui/kit/ZQ_LbScreenColliderPanel.h"
#include "ui/transfers/ZQ_ModuleDownloadUtil.h"

namespace {

using Type = ZQ_LbMsgType;

constexpr int kGoldRewardReply = 261;
constexpr int kRoomTablesReply = 63746;  // of the room-list socket

// The command has run the lobby's start-up already. The route only keeps this reply from the listeners.
void Authenticated(ZQ_LbMainMediator&, const Bytes&) {}

// The server id is turned into a game id and that into a name. Without a name there is nothing to
// offer, so the player sees no alert. JudgeBlockRoom runs when the button is pressed, not here.
void OfferWayBack(ZQ_LbMainMediator& lobby, int server) {
  const std::string game =
      GlobalData::GetSmallGameNameByGameID(ZQ_GlobalData::getSmallGameIdFromCenterServerId(server));
  if (game.empty()) return;
  ZQ_AlertPanel::GetInstance()->Display(fmt::format("您还有一局{}没有结束，\n请先回到该游戏", game), "回到牌局",
                                        {&lobby, [&lobby, server] { lobby.JudgeBlockRoom(server); }}, true);
}

void GameStarted(ZQ_LbMainMediator& lobby, const Bytes& reply) {
  Log::Info("GAME_START");
  RecordReader reader(reply);
  const int result = reader.Read<GameStartResDef>().iResult;
  if (result == 0) return lobby.PlayMainPanel()->StartLoadGame();
  // This result has the holding server's id behind the record. If those four bytes are absent the
  // id is 0. Any other refusal is passed over and the player stays in the lobby.
  if (result == GameStartResDef::kHeldInSmallGame) OfferWayBack(lobby, reader.TryRead<int32_t>().value_or(0));
}

const LobbyMediatorRoutes kRoutes = {{Type::USER_AUTHEN, Authenticated}, {Type::GAME_START, GameStarted}};

// The script gets the bytes as a text, which is how Lua holds them.
void HandGoldRewardToBridge(const Bytes& message) {
  const LuaTable bridge = LuaManager::GetInstance().GetLuaTable("ZQ_LbLuaCommandBrige");
  // The table goes in as the first argument, like the self of a Lua colon call. The text is built
  // from a range, so zero bytes in the message survive.
  bridge.GetFunction("HandleGoldReawardAct")(bridge, std::string(message.begin(), message.end()));
}

}  // namespace

void ZQ_LbMainMediator::HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen, const std::string& key) {
  REPLACEABLE(this, iMsgType, pMsg, iLen, key);
  const bool fromLobbyChannel = key == GDUtil::globalParams()->m_strKey;
  // Comes before the script, so this reply still has a taker while the activity module is reported
  // as not downloaded.
  if (fromLobbyChannel && iMsgType == kGoldRewardReply &&
      !ZQ_ModuleDownloadUtil::CheckIsModuleDownload(kActivityModule)) {
    return HandGoldRewardToBridge(pMsg);
  }

  bool consumed = false;
  // If the script throws, consumed stays false and the message goes on below as though the script
  // had declined it.
  Guarded("ZQ_LbLuaMainMediator",
          [&] { consumed = ZQ_LbLuaMainMediator::GetInstance()->HandleNetMsg(iMsgType, pMsg, iLen, key); });
  if (consumed) return;

  // A key that fits neither branch drops the message.
  if (fromLobbyChannel) {
    const auto* route = LobbyMediatorRoutes::Find(iMsgType);
    route ? route->run(*this, pMsg) : TellListeners(iMsgType, pMsg);
  } else if (key == ZQ_LBGlobalParam::m_strRoomListKey) {
    iMsgType == kRoomTablesReply ? HandleClientRoomTableRes(pMsg) : TellListeners(iMsgType, pMsg);
  }
}

void ZQ_LbMainMediator::TellListeners(int type, const Bytes& message) {
  // Works on a copy, because a listener that throws is taken out of the event during the loop. It
  // is thus logged once and the others still hear the message.
  for (const auto& listener : HandleNetMsgEvent.Copy()) {
    try {
      listener(type, message);
    } catch (const std::exception& failure) {
      Log::Error("LbMainMediatorError => {}", failure.what());
      HandleNetMsgEvent.Remove(listener);
    }
  }
}

void ZQ_LbMainMediator::CleanNetMsgEvent() {
  REPLACEABLE(this);
  HandleNetMsgEvent.Clear();
}

// "socketLinkSuccess", "socketError" and "socketNotLink" are the command's business alone.
void ZQ_LbMainMediator::HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) {
  REPLACEABLE(this, strMsgType, msgContent);
  if (ZQ_LbLuaMainMediator::GetInstance()->HandleInsideMsg(strMsgType, msgContent)) return;
  if (strMsgType == BaseErrorInfo::BASE_ERROR_INFO) {
    if (const auto lock = ScreenColliderPanel()) lock->UnlockScreen();
  } else if (strMsgType == ZQ_LbPlayMainPanel::LB_CALL_CRGE_PANEL) {
    LbTopMenuPanel()->TryShowLobbyMoneyCrge(LobbyCrgeType::NormalMoney);
  } else if (strMsgType == ZQ_LbPlayMainPanel::LB_CALL_CRGE_GEM_PANEL) {
    OpenGemRecharge(msgContent);
  } else if (strMsgType == REFRESH_PLAYER_INFO) {
    HandlePlayerInfoRefresh();
  } else if (strMsgType == MAIN_TIPS_SHOW) {
    TipsPanel()->DisplayMainTips(msgContent.As<std::string>());
  } else if (strMsgType == ZQ_LbChooseScenePanel::LB_JUDGE_EQUIPED_GUN_OVERDUE) {
    ChooseScenePanel()->JudgeEquipedGunOverdue();
  }
}

// Without a name the ordinary gem recharge opens. With one, the shop opens and is given the
// callback registered under it; an unknown name opens the shop with no callback.
void ZQ_LbMainMediator::OpenGemRecharge(const Value& callbackName) {
  if (callbackName.IsNothing()) {
    LbTopMenuPanel()->TryShowLobbyGemCrge(LobbyCrgeType::NormalDiamond);
    return;
  }
  const auto onClose = m_mMessageCallBackMap.find(callbackName.As<std::string>());
  lobby::OpenShop(true, onClose == m_mMessageCallBackMap.end() ? nullptr : onClose->second);
}

void ZQ_LbMainMediator::HandlePlayerInfoRefresh() {
  REPLACEABLE(this);
  if (!m_pLbPlayMainPanel) return;
  const ZQ_LbPlayerNode& player = *GDUtil::LobbyPlayerNode();
  // The player has it already, but the day's chest is still to be opened.
  const int64_t unshown = player.m_iTodayFirstLogin == 1 ? VIPAwardPanel()->GetAddCoin() : 0;
  // With 5000 gold, of which the chest holds 800, the counter shows 4200.
  m_pLbPlayMainPanel->SetMoney(player.m_iMoney.gold - unshown);
  m_pLbPlayMainPanel->SetGem(player.m_iIntegral());
}
