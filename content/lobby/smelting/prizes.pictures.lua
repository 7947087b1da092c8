-- The large pictures of what the draw can give. Those of fragments are the portraits of their guns and wings.

local art = require "art"
local shop = require "shop_kit"
local smelting = require "smelting_art"
local placed = require("tile_art").at
local warheads = require "warheads"

local function picture(body) return art.svg(280, 260, body) end
local function treasure(piece, level) return picture(placed(14, 24, 1.26, shop.treasure(piece, level))) end

local ball = art.goldGradient .. art.radial("sphere", { "#ffffff", "#ead0ff", "#a65cf2", "#4a1c9c" })
  .. art.radial("halo", { { "#e3b8ff", 0.8 }, { "#a65cf2", 0.3 }, { "#a65cf2", 0 } }) .. art.fill([[
  <circle cx="140" cy="112" r="128" fill="url(#halo)"/><ellipse cx="140" cy="238" rx="84" ry="12" fill="#000" opacity="0.3"/>
  <path d="M92 182H188L212 236Q140 254 68 236Z" fill="url(#gold)" stroke="$bronze" stroke-width="4" stroke-linejoin="round"/>
  <path d="M84 206Q140 222 196 206" fill="none" stroke="$bronze" stroke-width="3"/>
  <circle cx="140" cy="112" r="88" fill="url(#sphere)" stroke="#351268" stroke-width="4"/>
  <path d="M82 142Q112 92 150 122T204 92Q204 170 140 184Q96 176 82 142Z" fill="#fff" opacity="0.22"/>
  <path d="$star" fill="#fff"/><path d="$small" fill="#fff" opacity="0.9"/>
  <path d="M76 92Q84 52 122 40" fill="none" stroke="#fff" stroke-width="10" stroke-linecap="round" opacity="0.85"/>]],
  { star = art.starPath(150, 112, 34, 7, 4), small = art.starPath(186, 146, 14, 3, 4) })

return {
  rongZhu_prop_0 = treasure(art.coin, 4),
  prize_1 = treasure(art.gem, 3),
  prize_355 = picture(ball),
  prize_605 = picture(placed(140, 128, 3.6, warheads.icon(605))),
  prize_486 = treasure(smelting.coin, 2),
  prize_487 = picture(placed(20, 118, 1.6, smelting.core) .. placed(168, 128, 1.5, smelting.core) .. placed(50, 12, 2.9, smelting.core)),
}
