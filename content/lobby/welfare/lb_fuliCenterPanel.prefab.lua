local welfare = require "welfare"
local PAGE = welfare.PAGE

local COLUMN_SCALE = 0.84 -- eight tabs then find room

local function tab(name, picture, text, dot) return area(name) { size = { 190, 80 }, hit = true, welfare.tab(picture, text, dot) } end

local function layer(name, content)
  return sprite(name) { picture = "well", size = { PAGE.width, PAGE.height }, at = { PAGE.x, PAGE.y }, content }
end

local function hint(i) return label("tip_" .. i) { text = welfare.PIGGY_TIPS[i] or "", fontSize = 24, color = palette.mist, at = { 0, -146 } } end

local relief = layer("halpmoney_layer", {
  texture "relief_picture" { picture = "welfare_relief", size = { 560, 320 }, at = { 0, 70 } },
  label "relief_text" { text = "金币打完了也不用愁，招财猫每天都会来帮忙！", fontSize = 24, at = { 0, -122 } },
  label "time_lab" { style = "gold", text = "", fontSize = 30, at = { 0, -166 } },
  button "get_money_btn" { text = "领 取", look = "orange", size = { 220, 70 }, at = { 0, -226 }, component "UISingleClick" {} },
})

local piggy = layer("pig_layer", {
  sprite "rays" { atlas = "Welfare", picture = "welfare_rays", mode = "Simple", size = { 560, 560 }, at = { 0, 40 }, alpha = 0.5, spinning(40) },
  texture "pig_picture" { picture = "pig_2_whole", size = { 330, 280 }, at = { 0, 78 } },
  counter "gold" { icon = "coin", width = 300, labelName = "gold_num_lab", at = { 0, -94 } },
  hint(0), hint(1), hint(2), hint(5),
  sprite "tip_6" { atlas = "Welfare", picture = "lw_welfare_txt", mode = "Simple", size = { 386, 42 }, at = { -56, -222 } },
  button "broken_btn" { text = "敲 碎", look = "orange", size = { 220, 70 }, at = { 0, -222 } },
  sprite "hammer_part" { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_292", mode = "Simple", size = { 54, 54 }, at = { 168, -222 } },
  label "hammerNum" { style = "caption", text = "0/3", fontSize = 28, pivot = "Left", at = { 200, -222 } },
  iconButton "help_btn" { icon = "help", size = 58, at = { 438, 234 } },
})

local gift = layer("NewerPackage_layer", {
  texture "gift_picture" { picture = "welfare_gift", size = { 420, 250 }, at = { 0, 134 } },
  label "gift_text" { text = "明天再来看看，这份礼包就会用邮件寄给您！", fontSize = 24, at = { 0, -2 } },
  each(4, function(i)
    return sprite("present_" .. i) { picture = "card", size = { 168, 138 }, at = { (i - 2.5) * 184, -98 },
      sprite "glow" { picture = "glow", size = { 130, 130 }, at = { 0, 16 }, color = palette.gold, alpha = 0.4 },
      sprite "item_spr" { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_0", mode = "Simple", size = { 82, 82 }, at = { 0, 16 } },
      label "item_num" { style = "gold", text = "", fontSize = 22, size = { 156, 30 }, maxLines = 1, at = { 0, -48 } },
    }
  end),
  icon "clock" { icon = "refresh", size = { 40, 40 }, at = { -92, -216 } },
  label "time_lab_2" { style = "gold", text = "00:00:00", fontSize = 34, at = { 16, -216 } },
  button "confirm_btn" { text = "已用邮件寄出", size = { 240, 64 }, at = { 270, -216 },
    component "LuaMonoBehaviour" { code = "OpenMailbox_bytes" } },
})

local RULES = "1.捕鱼时储蓄罐会积累金币，免费赛和能量场除外；\n\n2.每天登录赠送1个锤子碎片，完成每日任务可获得2个；\n\n"
  .. "3.敲碎储蓄罐需要3个锤子碎片，每天只能敲一次；\n\n4.储蓄罐里的金币超过1.5亿后，2天内未敲碎将会被清空。"

local function rules(name) return label(name) { text = RULES, fontSize = 22, size = { 640, 270 }, overflow = "ClampContent", pivot = "TopLeft", at = { -320, 140 } } end

return panel { depth = 60,
  backdrop {},
  dialog { size = { 1224, 664 }, title = "福利中心", close = "close_btn", at = { 0, -14 } },
  node "column" { at = { -500, 232 }, scale = COLUMN_SCALE,
    tab("newer_activity_btn", "star", "新手活动", "hongdian_spr_newer"),
    tab("qiandao_btn", "cards", "每日签到", "hongdian_spr_sign"),
    tab("task_btn", "list", "每日任务", "hongdian_spr"),
    tab("weektask_btn", "trophy", "每周任务", "hongdian_spr_week"),
    tab("get_btn", "cat", "招财金", "hongdian_helpmoney"),
    tab("pig_btn", "pig", "储蓄罐", "hongdian_pig"),
    tab("newerPackage_btn_top", "gift", "明日礼包", "hongdian_newer_package_top"),
    node "grid" {},
  },
  relief, piggy, gift,
  panel "rule_panel" { depth = 75,
    component "AlphaTween" { from = 0, to = 1, duration = 0.3 },
    component "ScaleTween" { from = { 0.5, 0.5, 1 }, to = { 1, 1, 1 }, duration = 0.3 },
    backdrop {},
    dialog "rules" { size = { 740, 420 }, title = "规 则" },
    rules "label_h5", rules "label_wyv",
    closeButton "close_rule_btn" { at = { 352, 192 } },
  },
}
