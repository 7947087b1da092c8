/*
 * Keeps the column of tabs in the welfare centre and the red dots on them. A refresh is put off by
 * a second and then runs in a fixed order: bind the Lua tabs, set which tabs and dots are visible,
 * and lay out the column. The methods that change dots end in UpdateFuliBtnHongDian, which sums
 * them up for the button in the lobby's left menu. Lua tabs share leftBtns with the built-in ones
 * and are told apart by the number in their object names.
 */
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/core/Strings.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "lobby/home/ZQ_LbLeftMenuPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/Lobby.h"
#include "lobby/welfare/WelfareTabs.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "script/lobby/LobbyScripts.h"
#include "ui/transfers/ZQ_ModuleDownloadUtil.h"

using namespace lobby;

namespace {

using Global = ZQ_GlobalData;

constexpr float kTabHeight = 85;
constexpr float kEndGap = 8;  // the first and the last tab stand a little lower

// A tab without that sprite keeps its look. The size is fitted afterwards because the new sprite
// may differ from the old one.
void SetBackground(const UIButton& tab, const char* spriteName) {
  const Ref<UISprite> background = tab.gameObject->Find<UISprite>("no_touch_spr");
  if (!background) return;
  background->SetSpriteName(spriteName);
  background->MakePixelPerfect();
}

// Asks for the button's own flag and not its parents', so the layout also works while the panel
// itself is hidden.
bool Shows(const Ref<UIButton>& button) { return button->gameObject->ActiveSelf(); }

}  // namespace

// "luaBtn_8" gives tab 8, and a rest that isn't a number gives 0. The name must be at least as
// long as the prefix, or substr throws.
FuLiPanelType LuaTabOf(const std::string& buttonName) {
  return FuLiPanelType{str::TryParse<int>(buttonName.substr(kLuaTabPrefix.size())).value_or(0)};
}

bool HasDot(const UIButton& luaButton) {
  const Ref<GameObject> dot = luaButton.gameObject->Find("hongdian_spr");
  return dot && dot->ActiveSelf();
}

void lb_fuliCenterPanel::UpdanteAllHongdian() {
  REPLACEABLE(this);
  Later(&lb_fuliCenterPanel::DelayRefresh, 1);
}

// Binding comes first because reflashPt calls a Lua function and the layout needs the Lua buttons
// in leftBtns. The layout comes last because it skips the tabs that the calls before it have
// hidden.
void lb_fuliCenterPanel::DelayRefresh() {
  REPLACEABLE(this);
  BindLuaScript();
  reflashPt();
  UpdateTaskHongDian();
  UpdateCxgHongDian();
  UpdateShowBtnPos();
}

void lb_fuliCenterPanel::reflashPt() {
  REPLACEABLE(this);
  const bool hasLadders = Global::showNewPlayerActivity != 0;
  const bool hasSignIn = Player().m_iShowMonthDailySign == 1;
  newer_activity_btn->SetVisible(hasLadders);
  qiandao_btn->SetVisible(hasSignIn);
  // The flags are stored, and may outlast their tab.
  hongdian_spr_newer->SetVisible(hasLadders && Global::iNeedShowNewPt == 1);
  hongdian_spr_sign->SetVisible(hasSignIn && Global::iNeedNewSignPt == 1);
  // The Lua tabs set their dots before the sum is taken on the next line.
  luaUpdateHongDian(luaTable);
  UpdateFuliBtnHongDian();
}

void lb_fuliCenterPanel::UpdateTaskHongDian() {
  REPLACEABLE(this);
  task_btn->SetVisible(Global::bShowDailyTask);
  weektask_btn->SetVisible(Global::bShowWeekTask);
  hongdian_spr->SetVisible(Global::bShowDailyTask && Global::iNeedShowTaskPt == 1);
  hongdian_spr_week->SetVisible(Global::bShowWeekTask && Global::iNeedShowWeekTaskPt == 1);
  UpdateFuliBtnHongDian();
}

void lb_fuliCenterPanel::UpdateCxgHongDian() {
  REPLACEABLE(this);
  const bool isOpen = Global::checkIsServerOpen(FUNC_TYPE_OPEN::OPEN_PIG);
  pig_btn->SetVisible(isOpen);
  if (!isOpen) return;
  const ZQ_LbPlayerNode& player = Player();
  // The dot means that the bank can be opened with profit now: it holds gold, has at least a day
  // left, and the hammer parts suffice. If 10 parts are needed, 9 show no dot.
  hongdian_pig->SetVisible(player.m_iPigGold > 0 && player.m_iClearPigLeftDay > 0 &&
                           player.GetPropNum(ZQ_PropManage::g_iHammerPart) >= Global::g_OpenPigNeed);
  UpdateFuliBtnHongDian();
}

// updateTime calls this twice a second, so an unchanged dot returns before the sum over all tabs
// is taken.
void lb_fuliCenterPanel::UpdateTomorrowBagHongDian(bool bShow) {
  REPLACEABLE(this, bShow);
  if (hongdian_newer_package_top->gameObject->ActiveSelf() == bShow) return;
  hongdian_newer_package_top->SetVisible(bShow);
  UpdateFuliBtnHongDian();
}

// Update can come here every frame through StopRelief, hence the same early return.
void lb_fuliCenterPanel::UpdateHellpMoneyHongDian(bool bShow) {
  REPLACEABLE(this, bShow);
  if (hongdian_helpmoney->gameObject->ActiveSelf() == bShow) return;
  hongdian_helpmoney->SetVisible(bShow);
  UpdateFuliBtnHongDian();
}

void lb_fuliCenterPanel::UpdateFuliBtnHongDian() {
  REPLACEABLE(this);
  Lobby().LeftMenuPanel()->SetFuliHongDian(HasAnyDot());
}

bool lb_fuliCenterPanel::HasAnyDot() const { return TabWithDot() != FuLiPanelType::NULL_PANEL; }

// Stacks the visible tabs without holes, so a hidden tab takes no room. These two tabs get their
// visibility here, before the visible ones are gathered.
void lb_fuliCenterPanel::UpdateShowBtnPos() {
  REPLACEABLE(this);
  newerPackage_btn_top->SetVisible(Global::showNewerPackage == 1);
  get_btn->SetVisible(Global::ifOpenReliefMoney);
  std::vector<Ref<UIButton>> shown;
  std::ranges::copy_if(leftBtns, std::back_inserter(shown), Shows);
  for (size_t i = 0; i < shown.size(); ++i) {
    // The first gap belongs to the first tab of the column, and only if that one is visible; the
    // other goes to whichever visible tab is last. With three visible from the top, the offsets
    // are -8, -85 and -178.
    const int gaps = (shown[i] == leftBtns.front()) + (i + 1 == shown.size() && leftBtns.size() >= 2);
    shown[i]->gameObject->SetLocalPosition({leftBtnVecPos.x, leftBtnVecPos.y - kTabHeight * i - kEndGap * gaps, 0});
  }
  // The end pieces need two different tabs, so a single one keeps the background it has.
  if (shown.size() < 2) return;
  SetBackground(*shown.front(), "hd_anniu1");
  SetBackground(*shown.back(), "hd_anniu3");
}

void lb_fuliCenterPanel::BindLuaScript() {
  REPLACEABLE(this);
  // Binds once. As long as the module isn't downloaded or the script isn't found, luaTable stays
  // empty and the next refresh tries again.
  if (luaTable || !ZQ_ModuleDownloadUtil::CheckIsModuleDownload(kActivityModule)) return;
  luaTable = LuaManager::GetInstance().TryGetLuaTable("LuaUpdate/Lobby/FuLiCenterPanel/ZQ_LuaFuLiCenter.lua");
  if (!luaTable) return;
  luaAddLuaBtn = luaTable.GetFunction("AddLuaBtn");
  luaUpdateHongDian = luaTable.GetFunction("UpdateHongDian");
  luaShowPanel = luaTable.GetFunction("ShowPanel");
  luaHideCurPanel = luaTable.GetFunction("HideCurPanel");
  luaAddLuaBtn(luaTable);
  for (const Ref<GameObject>& child : grid_->Children()) {
    if (!child->name.starts_with(kLuaTabPrefix)) continue;
    luaButtons.push_back(child->Get<UIButton>());
    AddClick(child);
  }
  // Places are taken in the order of the grid's children, and each counts the Lua tabs that were
  // inserted before it.
  for (const Ref<UIButton>& button : luaButtons) InsertLuaButton(button);
}

// "luaBtn_8" is appended; "luaBtn_8_2" becomes "luaBtn_8", and the third tab of the column.
void lb_fuliCenterPanel::InsertLuaButton(const Ref<UIButton>& button) {
  // A reference, so the assignment below renames the object itself. Without the place in its name,
  // LuaTabOf can read the number and LuaButton can find the object.
  std::string& name = button->gameObject->name;
  const std::vector<std::string> parts = str::Split(name.substr(kLuaTabPrefix.size()), '_');
  const bool hasPlace = parts.size() > 1;
  if (hasPlace) name = std::string(kLuaTabPrefix) + parts.front();
  // Without a place the tab goes to the end; a place that can't be read becomes 0, the top. The
  // clamp turns place 9 in a column of five into 5, which is again the end.
  const int place = hasPlace ? str::TryParse<int>(parts[1]).value_or(0) : std::ssize(leftBtns);
  leftBtns.insert(leftBtns.begin() + std::clamp<int>(place, 0, leftBtns.size()), button);
}

// Rebuilds the name from the tab's number, 8 giving "luaBtn_8", and so relies on InsertLuaButton
// having cut off any place.
Ref<GameObject> lb_fuliCenterPanel::LuaButton(FuLiPanelType type) const {
  return grid_->Find(fmt::format("{}{}", kLuaTabPrefix, static_cast<int>(type)));
}
