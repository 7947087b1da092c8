#pragma once

#include <string>

#include "lobby/welfare/lb_fuliCenterPanel.h"

// What the source files of the welfare centre share.

struct WelfareTab {
  FuLiPanelType type;
  Ref<UIButton> lb_fuliCenterPanel::*button;
  Ref<UISprite> lb_fuliCenterPanel::*dot;
};

// In the order of the column.
inline constexpr WelfareTab kWelfareTabs[] = {
    {FuLiPanelType::NEW_ACTIVITY, &lb_fuliCenterPanel::newer_activity_btn, &lb_fuliCenterPanel::hongdian_spr_newer},
    {FuLiPanelType::QIAN_DAO, &lb_fuliCenterPanel::qiandao_btn, &lb_fuliCenterPanel::hongdian_spr_sign},
    {FuLiPanelType::TASK, &lb_fuliCenterPanel::task_btn, &lb_fuliCenterPanel::hongdian_spr},
    {FuLiPanelType::WEEKTASK, &lb_fuliCenterPanel::weektask_btn, &lb_fuliCenterPanel::hongdian_spr_week},
    {FuLiPanelType::HELP_MONEY, &lb_fuliCenterPanel::get_btn, &lb_fuliCenterPanel::hongdian_helpmoney},
    {FuLiPanelType::CHU_XU_GUAN, &lb_fuliCenterPanel::pig_btn, &lb_fuliCenterPanel::hongdian_pig},
    {FuLiPanelType::TOMORROW_BAG, &lb_fuliCenterPanel::newerPackage_btn_top,
     &lb_fuliCenterPanel::hongdian_newer_package_top},
};

inline constexpr std::string_view kLuaTabPrefix = "luaBtn_";

// The type in the name of a script's tab; 0 when it has none.
FuLiPanelType LuaTabOf(const std::string& buttonName);
// Whether a script's tab shows its red dot.
bool HasDot(const UIButton& luaButton);
