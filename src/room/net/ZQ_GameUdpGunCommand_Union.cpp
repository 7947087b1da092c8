/*
 * Handles the messages that come wrapped in a union message: special kills, bonus games, wings,
 * stored rewards, beginners' tasks and weapon skills. Lobby scripts see a message first; if they
 * don't take it, its second byte selects the record to decode and the handler that gets it.
 * Handlers write to the seat's model first and then tell the panels, which in many cases exist
 * only while they are open. Replies to the own player drive his panels, while those for other
 * seats change no more than what can be seen of them.
 */
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_SkillProfiles.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "models/room/HighestBet.h"
#include "net/records/room/BetRecords.h"
#include "net/records/room/BonusGameRecords.h"
#include "net/records/room/FishRecords.h"
#include "net/records/room/PropRecords.h"
#include "room/ZQ_GameContain.h"
#include "room/bonus/ghostking/ZQ_GhostKingPanel.h"
#include "room/bosses/special/IRiseFish.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/guns/ZQ_GunBase.h"
#include "room/guns/ZQ_GunContain.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/bar/ZQ_OperationPanel.h"
#include "room/hud/seat/SeatGains.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/hud/tips/ShowRoomTip.h"
#include "room/missions/ZQ_TaskPanel.h"
#include "room/net/RoomHandling.h"
#include "room/net/ZQ_GameUdpGunCommand.h"
#include "room/payments/ZQ_InfullPanel.h"
#include "script/lobby/LobbyScripts.h"
#include "script/lobby/ZQ_LbLuaMainMediator.h"
#include "trade/forge/ZQ_CloakForgePanel.h"
#include "trade/guns/ZQ_GunSystemPanel.h"
#include "ui/dialogs/ShowAlert.h"

using namespace room_net;

namespace {

enum StoredRecord { STORED_REWARDS = 1, STORED_WEAPON_UNLOCKS = 6 };
// The order gives the values of cResult, from 0 for EXCHANGED to 3 for TOO_MANY_PROPS, so new
// results belong at the end.
enum ExchangeResult { EXCHANGED, WRONG_PROP, TOO_LITTLE_ENERGY, TOO_MANY_PROPS };

constexpr int kMoneyAsset = 1;
constexpr int kSkillFailed = 1;

// Turns the finished task's record into that of the next one: step and data are taken as they
// come, while id, params and awards are read from the fields for the next task.
void TakeNextTask(NewerTaskAskResDef& task, const NewerTaskCompResDef& completion) {
  task.iTaskStep = completion.iTaskStep;
  task.iTaskData = completion.iTaskData;
  task.iTaskID = completion.iNextTaskID;
  task.iTaskParams = completion.iNextTaskParams;
  task.iTaskAwardPropIDs = completion.iNextTaskAwardPropIDs;
  task.iTaskAwardPropNums = completion.iNextTaskAwardPropNums;
}

}  // namespace

void ZQ_GameUdpGunCommand::HandleByUnionMsg(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  // The scripts come first and can claim the message. The length is tested before the second byte
  // is read below.
  if (ZQ_LbLuaMainMediator::GetInstance()->HandleByUnionMsg(0, pMsg, 0, "") || pMsg.size() < 2) return;
  using Self = ZQ_GameUdpGunCommand;
  // A second byte that isn't listed is dropped without a word.
  switch (pMsg[1]) {
    case Main::UDP_KILL_SPECIAL_FISH_DETAIL_NOTICE:
      return Decode(pMsg, this, &Self::HandleKillSpecialFish);
    case Main::UDP_ZQ_FISH_EXTRA_PLAY_NOTICE:
      return Decode(pMsg, this, &Self::HandleExtraPlayNotice);
    case Main::UDP_ZQ_FISH_EXTRA_PLAY_RES:
      return Decode(pMsg, this, &Self::HandleExtraPlayRes);
    case Main::UDP_ZQ_MERMAID_OPEN_NOTICE:
      return Decode(pMsg, this, &Self::HandleMermaidOpen);
    case Main::UDP_ZQ_MERMAID_RESULT_NOTICE:
      return Decode(pMsg, this, &Self::HandleMermaidResult);
    case Main::UDP_ZQ_MERMAID_BEGIN_BROADCAST:
      return Decode(pMsg, this, &Self::HandleMermaidBegin);
    case Main::UDP_ZQ_MERMAID_END_BROADCAST:
      return Decode(pMsg, this, &Self::HandleMermaidEnd);
    case Main::UDP_ZQ_EQUIP_GUNBASE_REQ:
      return Decode(pMsg, this, &Self::HandleEquipGunBase);
    case Main::UDP_ZQ_SYNC_GUNBET_REQ:
      return Decode(pMsg, this, &Self::HandleSyncGunBet);
    case Main::UDP_ZQ_SYNC_REDIS_REQ:
      return Decode(pMsg, this, &Self::HandleSyncRedisRes);
    case Main::UDP_ZQ_ENERGY_PROP_EXCHANGE_REQ:
      return Decode(pMsg, this, &Self::HandleEnergyExchange);
    case Main::UDP_ZQ_SYNC_PROP_REQ:
      return Decode(pMsg, this, &Self::HandleSyncProp);
    case Main::UDP_ZQ_NEWER_TASK_ASK:
      return Decode(pMsg, this, &Self::HandleNewerTask);
    case Main::UDP_ZQ_NEWER_TASK_COMP:
      return Decode(pMsg, this, &Self::HandleNewerTaskComplete);
    case Main::UDP_ZQ_NEWER_TASK_UPDATE_NOTICE:
      return Decode(pMsg, this, &Self::HandleNewerTaskUpdate);
    case Main::UDP_ZQ_WEAPON_FUNC_ENERGY_NOTICE:
      return Decode(pMsg, this, &Self::HandleWeaponFuncEnergy);
    case Main::UDP_ZQ_WEAPON_FUNC_BOMB_REQ:
      return Decode(pMsg, this, &Self::HandleWeaponFuncBomb);
    case Main::UDP_ZQ_WEAPON_FUNC_FLAG_REQ:
      return Decode(pMsg, this, &Self::HandleWeaponFuncFlag);
    case Main::UDP_ZQ_FISH_RISE_SYNC_NOTICE:
      return Decode(pMsg, this, &Self::HandleFishRise);
    case Main::UDP_ZQ_KILL_SPECIAL_FISH_BROADCAST:
      return Decode(pMsg, this, &Self::HandleKillBroadcast);
    case Main::UDP_ZQ_HBR_STATUS_END_BROADCAST:
      return Decode(pMsg, this, &Self::HandleHBRStatusEnd);
  }
}

void ZQ_GameUdpGunCommand::HandleKillSpecialFish(const KillSpecialFishDetailhNoticeDef& notice) {
  REPLACEABLE(this, notice);
  // Tested before the shoal or a listener gets the seat.
  if (!ZQ_GameTableItem::IsRoomSeat(notice.cPos)) return;
  ZQ_FishContain::m_instance->HandleKillSpecialFishDetailhNoticeData(notice);
  // The event is for this kind of room alone; the shoal has the notice in any room. Its iFishGold
  // is filled with the notice's total bet.
  if (!Global::IsCaiShenRoom()) return;
  EventUtils::Dispatch(
      EventTypes::OnFishDeadEvent{.iPos = notice.cPos, .iFishGold = notice.iTotalBet, .iShotBet = notice.iShotBet});
}

void ZQ_GameUdpGunCommand::HandleExtraPlayNotice(const FishExtraPlayNotice& notice) {
  if (notice.ucPlayType != FishExtraPlayNotice::kGhostKing) return;
  // Without an open panel the notice is dropped, not kept for later.
  if (const auto game = ZQ_UIMediator::Instance()->GhostKingPanel()) game->AddExtraPlayNotice(notice);
}

void ZQ_GameUdpGunCommand::HandleExtraPlayRes(const FishExtraPlayRes& reply) {
  if (!IsOwnSeat(reply.cPos)) return;
  if (reply.cResult != 0) return ShowRoomTip("押注失败");
  const auto game = ZQ_UIMediator::Instance()->GhostKingPanel();
  if (!game) return;
  // The round has to be in the panel before the game goes on.
  game->SetExtraPlayBetRoundInfo(reply);
  game->ContinueGame();
}

void ZQ_GameUdpGunCommand::HandleEquipGunBase(const EquipGunBaseRes& reply) {
  const auto player = PlayerAt(reply.cPos);
  if (!player) return;
  const bool own = IsOwnSeat(reply.cPos);
  // A refusal matters to the own player alone: the collection, if open, puts the former wing back,
  // and the tip shows the server's result number.
  if (reply.cResult != 0) {
    if (!own) return;
    if (const auto collection = ZQ_GunSystemPanel::m_instance) collection->RestoreWing();
    return ShowRoomTip(fmt::format("切换翅膀失败{}", reply.cResult));
  }
  // Written before the call below, which is told just the seat.
  player->m_iEquipGunSeatPropId = reply.usGunBaseID;
  ZQ_GunContain::m_Instance->ChangeGunBase(reply.cPos);
  if (!own) return;
  if (const auto bar = ZQ_OperationPanel::OfRoom()) bar->OnChangeGun();
  if (const auto collection = ZQ_GunSystemPanel::m_instance) collection->EquipWing();
}

void ZQ_GameUdpGunCommand::HandleSyncGunBet(const SyncGunBetRes& reply) {
  const auto player = PlayerAt(reply.cPos);
  if (!player) return;
  // Both highest bets are overwritten for whichever seat is named. The own seat then also goes
  // through highest_bet::Unlock, after the lobby has been told.
  player->m_iCurMaxBetValue_Sever = reply.uiMaxGunBet;
  player->m_iCurMaxBetValue(reply.uiMaxGunBet);
  if (!IsOwnSeat(reply.cPos)) return;
  RunLobbyScript("EventSystem.SendEvent('REFRESH_GUN_BET',0)");
  highest_bet::Unlock(*player, reply.uiMaxGunBet);
}

void ZQ_GameUdpGunCommand::HandleSyncRedisRes(const SyncRedisRes& reply) {
  REPLACEABLE(this, reply);
  // The own reply goes to the payment panel whatever its result, and the panel gets that result.
  // For another seat a failed or empty reply is dropped and the gold is credited here.
  if (IsOwnSeat(reply.cPos)) {
    if (reply.cType == STORED_WEAPON_UNLOCKS)
      ZQ_UIMediator::Instance()->InfullPanel()->redisWeaponUnlock(reply.cResult, reply.cStringResponse);
    if (reply.cType == STORED_REWARDS)
      ZQ_UIMediator::Instance()->InfullPanel()->redisGetReward(reply.cResult, reply.cStringResponse);
    return;
  }
  const auto player = PlayerAt(reply.cPos);
  if (!player || reply.cResult != 0 || reply.cStringResponse.empty()) return;
  // Text that can't be read as rewards counts as an empty list, so nothing is gained.
  const RedisProp rewards = ReadJson<RedisProp>(reply.cStringResponse).value_or(RedisProp{});
  for (const AssetItem& item : rewards.asset) {
    // Entries of other types are passed over; they don't change the seat's money.
    if (item.type == kMoneyAsset) GainAward(*player, item.id, item.num);
  }
}

void ZQ_GameUdpGunCommand::HandleEnergyExchange(const EnergyPropExchangeRes& reply) {
  switch (reply.cResult) {
    // A price of 500 for 3 props takes 1500 from the own money. The price is widened to 64 bits
    // before it is multiplied, so a large order doesn't overflow an int.
    case EXCHANGED:
      // An exchange is expected for the own seat. One of another seat is logged and books nothing,
      // as the money spent below is the own player's.
      if (!IsOwnSeat(reply.cPos)) return Log::Error("An energy exchange of seat {}", reply.cPos);
      // By the price, since the energy that the reply names knows nothing of the shots that crossed it.
      SpendMoney(*myPlay(), int64_t{ZQ_PropManage::getGunSeatValue(reply.usPropID)} * reply.usPropNum);
      ZQ_CloakForgePanel::GetInstance()->HandleExchangeResInGame(reply);
      return;
    case WRONG_PROP:
      return ShowAlert("道具类型错误！");
    case TOO_LITTLE_ENERGY:
      return ShowAlert("能量不足！");
    case TOO_MANY_PROPS:
      return ShowAlert("道具数目过多！");
  }
}

void ZQ_GameUdpGunCommand::HandleSyncProp(const SyncPropRes& reply) {
  const auto player = PlayerAt(reply.cPos);
  if (!player) return;
  // The four arrays run in parallel, so one index describes one prop. An id of 0 marks an empty
  // place, and props may still follow it.
  for (size_t i = 0; i < reply.iPropID.size(); ++i) {
    if (reply.iPropID[i] == 0) continue;
    player->RefreshProp(reply.iPropID[i], reply.iPropNum[i], reply.iPropUsed[i], reply.iLastTime[i]);
  }
}

void ZQ_GameUdpGunCommand::HandleNewerTask(const NewerTaskAskResDef& task) {
  // Id 0 means that there is no task to start.
  if (task.cResult != 0 || task.iTaskID == 0 || !IsOwnSeat(task.cPos)) return;
  // Stored before the panel starts, and kept as a copy because the later update and completion
  // change it.
  myPlay()->newerTaskInfo = std::make_shared<NewerTaskAskResDef>(task);
  ZQ_UIMediator::Instance()->TaskPanel()->StartNewPlayerTask();
}

void ZQ_GameUdpGunCommand::HandleNewerTaskComplete(const NewerTaskCompResDef& reply) {
  const auto player = PlayerAt(reply.cPos);
  if (!player || reply.cResult != 0) return;
  // Another seat is credited with the first award alone; its tasks aren't tracked here.
  if (!IsOwnSeat(reply.cPos)) return GainAward(*player, reply.iTaskAwardPropIDs[0], reply.iTaskAwardPropNums[0]);
  // The award is shown while newerTaskInfo still describes the finished task. The next task is
  // written over it only afterwards, and then started.
  player->newerTaskCompInfo = std::make_shared<NewerTaskCompResDef>(reply);
  ZQ_UIMediator::Instance()->TaskPanel()->onGetAward();
  // A completion can come without a task having been stored; the next task then gets a fresh
  // record.
  if (!player->newerTaskInfo) player->newerTaskInfo = std::make_shared<NewerTaskAskResDef>();
  TakeNextTask(*player->newerTaskInfo, reply);
  ZQ_UIMediator::Instance()->TaskPanel()->StartNewPlayerTask();
}

void ZQ_GameUdpGunCommand::HandleNewerTaskUpdate(const NewerTaskUpdateNoticeDef& notice) {
  // Progress without a stored task has nothing to update and is dropped.
  if (!IsOwnSeat(notice.cPos) || !myPlay()->newerTaskInfo) return;
  myPlay()->newerTaskInfo->iTaskData = notice.iTaskData;
  ZQ_UIMediator::Instance()->TaskPanel()->onNewPlayerTaskUpdate();
}

void ZQ_GameUdpGunCommand::HandleWeaponFuncEnergy(const WeaponFuncEnergyNotice& notice) {
  if (!IsOwnSeat(notice.cPos)) return;
  // Compared before the new value is stored, or a rise would never show. From 40 to 55 the bar is
  // told; from 55 to 0 the value is just taken over.
  if (notice.iWeaponFuncEnergy > myPlay()->iWeaponFuncEnergy) ZQ_OperationPanel::OfRoom()->OnAddWeaponFuncEnergy();
  myPlay()->iWeaponFuncEnergy = notice.iWeaponFuncEnergy;
}

void ZQ_GameUdpGunCommand::HandleWeaponFuncBomb(const WeaponFuncBombRes& reply) {
  const auto player = PlayerAt(reply.cPos);
  if (!player) return;
  const bool own = IsOwnSeat(reply.cPos);
  if (reply.cResult != 0) {
    // Result 1 is a failed skill; any other refusal is shown as a lack of energy.
    if (own) ShowRoomTip(reply.cResult == kSkillFailed ? "技能使用失败" : "能量不足，无法使用技能");
    return;
  }
  // The reply gives the energy that is left, so it is set and not subtracted.
  player->iWeaponFuncEnergy = reply.iAfterEnergy;
  if (own) {
    ZQ_OperationPanel& bar = *ZQ_OperationPanel::OfRoom();
    bar.HandleNuclearPartExtend(false);
    bar.UpdateSkillCdTime(reply.cWeaponFuncID);
    bar.RefreshSkill();
  }
  // Stored before the gun uses the skill. Money and count are kept for whichever skill it was, but
  // only SKILL_STORM is passed on to the gun.
  player->m_iWeaponFuncMoney = reply.iBombMoney;
  player->m_iWeaponFuncCount = reply.cBombCount;
  if (reply.cWeaponFuncID == ZQ_SkillProfiles::SKILL_STORM) {
    if (const auto gun = ZQ_GameContain::Instance()->GetMainGun(reply.cPos)) gun->UseWeaponsSkill(reply);
  }
}

void ZQ_GameUdpGunCommand::HandleWeaponFuncFlag(const WeaponFuncFlagRes& reply) {
  if (!IsOwnSeat(reply.cPos)) return;
  if (reply.cResult != 0) return ShowRoomTip(fmt::format("切换开关失败{}", reply.cResult));
  const auto collection = ZQ_GunSystemPanel::m_instance;
  // The reply doesn't say which weapon it is about as far as this handler uses it; the collection
  // remembers the one that was switched. Without the collection, or if that weapon isn't found, no
  // flag changes.
  UserWeapon* weapon = collection ? myPlay()->GetUserWeapon(collection->SwitchedUuid()) : nullptr;
  if (weapon) weapon->cFuncFlag = reply.cFlag;
}

void ZQ_GameUdpGunCommand::HandleFishRise(const FishRiseSyncNotice& notice) {
  ZQ_FishContain& shoal = *ZQ_FishContain::m_instance;
  // The notice may come before its fish. The base bet then waits in betsToCome under the fish's
  // main and sub id, where a later notice for the same fish replaces it. A fish that is there but
  // isn't an IRiseFish ignores the bet.
  if (const auto fish = shoal.GetFish(notice.iMainID, notice.cSubID)) {
    if (const Ref<IRiseFish> rising = fish.As<IRiseFish>()) rising->SetBaseBetOfRiseFish(notice.usFishGoldBase);
  } else {
    shoal.betsToCome[{notice.iMainID, notice.cSubID}] = notice.usFishGoldBase;
  }
}

void ZQ_GameUdpGunCommand::HandleKillBroadcast(const KillSpecialFishBroadCast& broadcast) {
  // Needs no seat or player here; the whole broadcast is for display.
  ZQ_UIMediator::Instance()->HandleKillSpecialFishBroadcast(broadcast);
}

void ZQ_GameUdpGunCommand::HandleHBRStatusEnd(const HBRStatusEndBroadcast& broadcast) {
  // A seat outside the room raises no event, so listeners can rely on the position.
  if (ZQ_GameTableItem::IsRoomSeat(broadcast.cPos))
    EventUtils::Dispatch(EventTypes::OnHBRStatusEndEvent{broadcast.cPos});
}
