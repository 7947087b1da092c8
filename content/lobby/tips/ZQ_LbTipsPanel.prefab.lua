-- A line on a plate, which the panel widens to fit.
local function tip(name, spec)
  return label(name, merge({ style = "caption", fontSize = 30, depth = 1,
    sprite "bg" { picture = "tip", size = { 226, 68 }, depth = 0 } }, spec))
end

return panel { depth = 250,
  tip("tipsContent", { at = { 0, 90 }, component "AlphaTween" { from = 1, to = 0, delay = 1.8, duration = 0.5 } }),
  tip("tipsContent2"),
  label "tipsContent4" { style = "caption", depth = 1, text = "      正在连接服务器…", fontSize = 26, at = { 0, -130 },
    sprite "bg" { picture = "tip", size = { 380, 76 }, depth = 0 },
    sprite "circle_spr" { atlas = "LbTips", picture = "spinner", size = { 44, 44 }, at = { -128, 0 }, depth = 1 },
  },
}
