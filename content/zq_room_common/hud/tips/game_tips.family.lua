-- The hints of ZQ_GameTipPanel.

local plain = require "hint"

local LOCK, FURY, CLONE = 0, 2, 3 -- in the operation bar's row

local function hint(number, text, width, points, at, lean)
  return plain("tip_lab_" .. number, text, width, points, { at = at, component "AlphaTween" { from = 0, duration = 0.3 } }, lean)
end

local IN_FRONT_OF_HUD = 22 -- but behind the banner of a fish that has just come, the bet picker and every dialog

-- `left` says where those for the left column begin.
local function rightOf(place, number, text, width) return hint(number, text, width, "left", offset(place, { width / 2, 0 })) end

-- `atButton(number, text, width, button)` makes a hint for the operation bar.
local function tips(atButton, matchSkill, left)
  return panel {
    panel "hints" { depth = IN_FRONT_OF_HUD, component "ClearOfShows" {},
      rightOf(left.menu, 0, "大奖赛开始报名啦，可回大厅参加", 334),
      rightOf(left.unlock, 6, "钻石够解锁更高倍炮了，每炮也更贵", 356),
      rightOf(left.unlock, 8, "炮倍越高，奖励越高，每炮也越贵", 334),
      hint(3, "积分达标即可获得钻石", 330, nil, { 0, 130 }),
      hint(7, "积分达标即可获得钻石", 330, nil, { 0, 130 }),
      hint(4, "点击屏幕，开炮捕鱼", 210, nil, { 0, -60 }),
      hint(5, "捕到的鱼儿会变成金币", 230, nil, { 0, -60 }),
      matchSkill { { 1, "击杀鱼概率x2", 170 }, { 9, "使用技能，得分更快", 210 } },
      atButton(2, "锁定后自动开炮，每炮照常花费", 312, LOCK),
      atButton(10, "免费狂暴，按住屏幕开炮，每炮花费加倍", 400, FURY),
      atButton(11, "免费分身，按住屏幕开炮，两门炮都花金币", 422, CLONE),
      atButton(12, "长按技能可自动使用，没有道具时花钻石", 400, LOCK),
    },
  }
end

-- They begin clear of what the gun beside the buttons wins.
local function aboveRow(number, text, width, button)
  local lean = width / 2 - 53 - 84 * button
  return hint(number, text, width, "down", { -126 + 84 * button + lean, -206 }, lean)
end

-- Code puts these two at a height of 171, which the parent brings down to the bar.
local function aboveFury(hints)
  return node "bar" { at = { -7, -390 }, each(hints, function(given) return hint(given[1], given[2], given[3], nil, { 49, 171 }) end) }
end

-- For a half width of 600; code moves them out to the screen's edge.
local function besideColumn(number, text, width, button)
  local place = button >= FURY and button + 1 or button -- here the gourd stands before the skills
  return hint(number, text, width, "right", { 446 - width / 2, -160 + 84 * place })
end
local function besideFury(hints) return each(hints, function(given) return besideColumn(given[1], given[2], given[3], FURY) end) end

local function chime(start, pitch) return { start, ("synth 0.4 sine %s fade l 0.005 0.4 0.35"):format(pitch), 0.18 } end

return {
  ["ZQ_GameTipPanel.prefab"] = tips(aboveRow, aboveFury, { menu = { -499, 220 }, unlock = { -342, 163 } }), -- between the open menu and the small banners
  ["ZQ_GameTipPanel_Super.prefab"] = tips(besideColumn, besideFury, { menu = { -499, 220 }, unlock = { -342, 233 } }),
  ["chang_an_ji_neng.ogg.sound"] = { length = 1, effects = "reverb 30", notes = { chime(0, "E5"), chime(0.14, "A5"), chime(0.28, "E6") } },
}
