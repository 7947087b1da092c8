local art = require "art"

local function word(width, height, text, size)
  local function layer(shift, paint) return art.text(width / 2, height / 2 + size * 0.33 + shift, size, text, 'stroke-linejoin="round" ' .. paint) end
  return art.svg(width, height, art.down("face", { "#fff", "#fff3a8", "#ffd24a", "#f58a14" })
    .. layer(6, 'fill="#4a0810" stroke="#4a0810" stroke-width="20"') .. layer(0, 'stroke="$gold" stroke-width="20"')
    .. layer(0, 'stroke="#a8141e" stroke-width="14"') .. layer(0, 'fill="url(#face)" stroke="url(#face)" stroke-width="4"'))
end

local function rays()
  local fan = ""
  for i = 0, 15 do fan = fan .. ('<path d="M256 256L%d 0H%d Z" transform="rotate(%g 256 256)"/>'):format(232 + i % 2 * 12, 280 - i % 2 * 12, i * 22.5) end
  return art.svg(512, 512, [[<radialGradient id="fade" gradientUnits="userSpaceOnUse" cx="256" cy="256" r="256">
    <stop stop-color="#fff"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient><g fill="url(#fade)">]] .. fan .. "</g>")
end

-- A mound of pieces that are drawn on a grid of 64, from the back to the front.
local function heap(piece)
  local text = '<defs><g id="piece">' .. piece .. "</g></defs>"
  for row = 0, 8 do
    local count = 2 + row * 2
    for i = 0, count do
      local jitter = math.sin(row * 12.9 + i * 78.2)
      text = text .. ('<use href="#piece" transform="translate(%g %g) rotate(%g) scale(0.9 0.66) translate(-32 -32)"/>'):format(
        400 + (i - count / 2) * 40 + jitter * 9, 34 + row * 20 + math.abs(i - count / 2) * 1.5 + math.cos(i * 5.1 + row) * 6, jitter * 28)
    end
  end
  return art.svg(800, 200, text)
end

local energy = art.radial("orb", { "#fff", "#d79bff", "#7a35d6" })
  .. '<circle cx="32" cy="32" r="28" fill="url(#orb)" stroke="#351268" stroke-width="2"/><path d="M37 9L17 36H30L26 55L47 27H34Z" fill="#ffe94a" stroke="#351268"/>'

return {
  word_bigwin = word(560, 170, "超级大奖", 124),
  word_baofu = word(340, 130, "发财啦", 90),
  rays = rays(),
  heap_gold = heap(art.coin),
  heap_energy = heap(energy),
  piece_gold = art.svg(64, 64, art.coin),
  piece_energy = art.svg(64, 64, energy),
  ribbon = art.svg(360, 110, art.goldGradient .. art.down("silk", { "#f4503f", "#c21f2a", "#8a0f1c" }) .. art.fill [[
    <g stroke="$bronze" stroke-width="2" stroke-linejoin="round">
      <path d="M3 30H90V106H3L28 68ZM357 30H270V106H357L332 68Z" fill="#9c1420"/>
      <rect x="52" y="3" width="256" height="90" rx="16" fill="url(#gold)"/><rect x="59" y="10" width="242" height="76" rx="11" fill="url(#silk)"/>
    </g><rect x="66" y="14" width="228" height="24" rx="9" fill="#fff" opacity="0.15"/>]], "100 0 100 0"),
}
