#include "room/bosses/presented/RisingFish.h"

#include "data/FishMetaInfo.h"
#include "data/prefs/ZQ_PlayerPrefs.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "room/fish/SpecialFishInfo.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/model/ZQ_GamePlayerNode.h"
#include "room/schedule/FishGeneralInfo.h"
#include "ui/framework/WidgetManager.h"

namespace {

const FishMetaInfo kCaiShen(std::type_identity<ZQ_CaiShenFish>(), {193});
const FishMetaInfo kStarGolem(std::type_identity<ZQ_StarGolemFish>(), {1579});

// Shows a kill in the script panel of that name, by those of its functions that there are.
LuaTable PresentIn(const std::string& panelName, const SpecialFishInfo& kill) {
  LuaTable panel = WidgetManager::GetInstance().LoadLuaPanel(panelName);
  if (!panel) return panel;
  const auto& notice = kill.notice;
  if (const LuaFunction setBaseInfo = panel.GetFunction("SetBaseInfo")) {
    setBaseInfo(panel, notice.iTotalBet, notice.iShotBet, notice.iFishValues1[0], notice.cPos, notice.iMainID);
  }
  if (const LuaFunction show = panel.GetFunction("Show")) show(panel);
  return panel;
}

}  // namespace

bool RisingFish::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_SpecialAnimatedFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  _scoreText = m_pFishBodyInfo->Find<UILabel>(PathOfScore());
  // It may have been told before the fish was there.
  const std::string told = fmt::format("RiseFishBaseBet{0}{1}", fishGeneralInfo.iMainID, fishGeneralInfo.iSubID);
  SetBaseBetOfRiseFish(ZQ_PlayerPrefs::GetInt(told, 0));
  ZQ_PlayerPrefs::DeleteKey(told);
  return true;
}

void RisingFish::SetBaseBetOfRiseFish(int bet) {
  REPLACEABLE(this, bet);
  if (_scoreText) _scoreText->SetText(std::to_string(bet));
}

void ZQ_CaiShenFish::HandleKillNotice(std::shared_ptr<SpecialFishInfo> info) {
  REPLACEABLE(this, info);
  _panelTable = PresentIn("ZQ_CaiShenPanel", *info);
}

void ZQ_StarGolemFish::HandleKillNotice(std::shared_ptr<SpecialFishInfo> info) {
  REPLACEABLE(this, info);
  if (info->notice.cPos == myPlay->m_iTableNumExtra) _panelTable = PresentIn("ZQ_StarGolemPanel", *info);
  ZQ_UIMediator::Instance()->HandleSpecialFishInfo(info);
}
