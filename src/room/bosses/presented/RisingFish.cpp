/*
 * Shows on the model the base bet that a network notice raises, and has script panels present the
 * kill. A rise notice goes straight to the fish if the shoal has it, and otherwise into
 * betsToCome, from which SetFishInfo takes it when the fish is set up. Kills come in through
 * HandleKillNotice.
 */
#include "room/bosses/presented/RisingFish.h"

#include "data/FishMetaInfo.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/records/room/FishRecords.h"
#include "net/records/room/ZQ_GameMsgType.h"
#include "room/fish/SpecialFishInfo.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/net/RoomRoutes.h"
#include "room/schedule/FishGeneralInfo.h"
#include "script/LuaManager.h"

namespace {

const FishMetaInfo kCaiShen(std::type_identity<ZQ_CaiShenFish>(), {193});
const FishMetaInfo kStarGolem(std::type_identity<ZQ_StarGolemFish>(), {1579});

// Tells the script panel of that name about a kill. A call that the panel doesn't have is passed over.
LuaTable TellPanel(const std::string& panelName, const SpecialFishInfo& kill) {
  const LuaTable panel =
      LuaTable::From(LuaManager::GetInstance().LuaEnv()->Compile("return WidgetManager.GetPanel(...)")(panelName));
  const auto& notice = kill.notice;
  // The panel goes in as the first argument, which the script receives as self.
  panel.GetFunction("SetBaseInfo")(panel, notice.iTotalBet, notice.iShotBet, notice.iFishValues1[0], notice.cPos,
                                   notice.iMainID);
  return panel;
}

void Raise(const FishRiseSyncNotice& notice) {
  ZQ_FishContain& shoal = *ZQ_FishContain::m_instance;
  // A fish that is there but isn't an IRiseFish drops the notice. For one still to come, a later
  // notice overwrites the earlier, so 100 and then 150 leave 150.
  if (const auto fish = shoal.GetFish(notice.iMainID, notice.cSubID)) {
    if (const Ref<IRiseFish> rising = fish.As<IRiseFish>()) rising->SetBaseBetOfRiseFish(notice.usFishGoldBase);
  } else {
    shoal.betsToCome[{notice.iMainID, notice.cSubID}] = notice.usFishGoldBase;
  }
}

const UnionRoutes kRoutes = {{ZQ_GameMsgType::UDP_ZQ_FISH_RISE_SYNC_NOTICE, Raise}};

}  // namespace

bool RisingFish::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_SpecialAnimatedFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  _scoreText = m_pFishBodyInfo->Find<UILabel>(PathOfScore());
  // The entry leaves the map as it is read, so it serves one set-up; without an entry the board
  // starts at 0.
  const auto told = ZQ_FishContain::m_instance->betsToCome.extract({fishGeneralInfo.iMainID, fishGeneralInfo.iSubID});
  SetBaseBetOfRiseFish(told ? told.mapped() : 0);
  return true;
}

void RisingFish::SetBaseBetOfRiseFish(int bet) {
  REPLACEABLE(this, bet);
  if (_scoreText) _scoreText->SetText(std::to_string(bet));
}

void ZQ_CaiShenFish::HandleKillNotice(std::shared_ptr<SpecialFishInfo> info) {
  REPLACEABLE(this, info);
  _panelTable = TellPanel("ZQ_CaiShenPanel", *info);
  _panelTable.GetFunction("Show")(_panelTable);
}

void ZQ_StarGolemFish::HandleKillNotice(std::shared_ptr<SpecialFishInfo> info) {
  REPLACEABLE(this, info);
  // The panel is just for the player at the seat that made the kill; the mediator gets the notice
  // whoever made it.
  if (info->notice.cPos == myPlay->m_iTableNumExtra) _panelTable = TellPanel("ZQ_StarGolemPanel", *info);
  ZQ_UIMediator::Instance()->HandleSpecialFishInfo(info);
}
