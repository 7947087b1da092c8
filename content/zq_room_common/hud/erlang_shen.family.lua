-- The two overlays of ErLangShen's event.

local art = require "art"

local arms = each(6, function(i)
  return ('<path d="M200 200C230 150 320 160 330 240S250 390 150 385C250 360 305 290 298 240S235 175 200 200Z" transform="rotate(%d 200 200)"/>'):format(i * 60)
end)
local opening = { name = "open", wrap = "Hold", tracks = {
  { property = "alpha", keys = { { 0, 0 }, { 0.4, 1 }, { 3.5, 1 }, { 4, 0 } } },
  { path = "gate", property = "scale", ease = "InOutSine", keys = { { 0, 0.2 }, { 0.8, 1 }, { 3.2, 1.1 }, { 4, 3 } } },
} }

return {
  ["transfer_whirl.svg"] = art.svg(400, 400, art.blur("soft", 3) .. art.across("arm", { art.palette.violet, art.palette.lagoon, "#fff" })
    .. '<g fill="url(#arm)" filter="url(#soft)">' .. table.concat(arms) .. "</g>"),
  ["ZQ_ErlangShenTransfer.prefab"] = panel { depth = 190,
    component "ClipPlayer" { playOnEnable = true, clips = { opening } },
    backdrop { alpha = 0.8 },
    node "gate" { at = { 0, 40 },
      texture "whirl" { picture = "transfer_whirl", size = { 480, 480 }, spinning(2) },
      sprite "core" { picture = "glow", size = { 300, 300 }, color = palette.cream, pulsing(1.3, 0.5) } },
    label "words" { style = "title", text = "正在前往二郎神的领地…", at = { 0, -250 } },
  },
  ["ZQ_ErLangShenLapaMask.prefab"] = panel { depth = 29, backdrop {} },
}
