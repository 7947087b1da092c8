-- The smelter: an old diving bell of copper with a fire behind its window.

local art = require "art"
local wheel = require "prize_wheel"
local fill = art.fill

local WINDOW = 118
local COPPER = { "#ffe3bd", "#f2a257", "#c4622a", "#7a2f10" }

local function mirrored(x, part) return part .. ('<g transform="matrix(-1 0 0 1 %g 0)">%s</g>'):format(2 * x, part) end

local copper = art.goldGradient .. art.down("copper", COPPER)
  .. '<radialGradient id="bell" cx="0.36" cy="0.26" r="0.85"><stop stop-color="#ffe9c9"/><stop offset="0.3" stop-color="#f4aa60"/><stop offset="0.65" stop-color="#bd5b24"/><stop offset="1" stop-color="#5c200b"/></radialGradient>'
  .. art.across("pipe", { "#7a2f10", "#ffd9a8", "#d87a36", "#7a2f10" }) .. art.across("leg", { "#b8700f", "#fff3c0", "#e8a32a", "#7a4304" })

-- 600 by 540, with the window's middle at (300, 262). The window is a hole.
local bell = art.svg(600, 540, copper .. fill([[
  <ellipse cx="300" cy="506" rx="236" ry="26" fill="#000" opacity="0.35"/>
  $pipes
  <path d="M252 76L262 22H338L348 76Z" fill="url(#pipe)" stroke="#4a1a07" stroke-width="4"/>
  <path d="M246 10H354Q362 10 362 20V26Q362 34 354 34H246Q238 34 238 26V20Q238 10 246 10Z" fill="url(#gold)" stroke="$bronze" stroke-width="3.500"/>
  $legs
  <path d="$body" fill="url(#bell)" fill-rule="evenodd" stroke="#4a1a07" stroke-width="5"/>
  <path d="M120 196Q300 108 480 196M112 336Q300 428 488 336" fill="none" stroke="#6b2a0c" stroke-width="5" opacity="0.55"/>
  <path d="M120 192Q300 104 480 192M112 332Q300 424 488 332" fill="none" stroke="#ffd9a8" stroke-width="2.500" opacity="0.6"/>
  <path d="M150 148Q196 90 262 78" fill="none" stroke="#fff" stroke-width="13" stroke-linecap="round" opacity="0.55"/>
  <path d="M134 182Q138 172 143 163" fill="none" stroke="#fff" stroke-width="12" stroke-linecap="round" opacity="0.5"/>
  <path d="$band" fill="url(#gold)" fill-rule="evenodd" stroke="$bronze" stroke-width="4"/>
  <circle cx="300" cy="262" r="$lip" fill="none" stroke="#5c3204" stroke-width="7" opacity="0.7"/>]], {
  pipes = mirrored(300, [[<path d="M146 196H82Q52 196 52 168V96" fill="none" stroke="#4a1a07" stroke-width="42"/>
    <path d="M146 196H82Q52 196 52 168V96" fill="none" stroke="#c4622a" stroke-width="34"/><path d="M146 189H84Q45 189 45 160V96" fill="none" stroke="#ffd9a8" stroke-width="8" opacity="0.8"/>
    <path d="M24 78H80V102H24ZM104 170H126V222H104Z" fill="url(#gold)" stroke="#6b3505" stroke-width="3"/>]]),
  legs = mirrored(300, [[<path d="M176 404L140 500H204L232 430Z" fill="url(#leg)" stroke="#6b3505" stroke-width="4" stroke-linejoin="round"/>
    <path d="M124 490H218Q226 490 226 500V508H116V500Q116 490 124 490Z" fill="url(#gold)" stroke="#6b3505" stroke-width="3.500"/>]]),
  body = art.circlePath(300, 262, 200) .. art.circlePath(300, 262, WINDOW),
  band = art.circlePath(300, 262, WINDOW + 40) .. art.circlePath(300, 262, WINDOW),
  lip = WINDOW + 2,
}) .. '<g transform="translate(300 262)">' .. wheel.around(WINDOW + 20, 12, 0.5, function(x, y)
  return fill([[<circle cx="$x" cy="$y" r="9" fill="#a8570a"/><circle cx="$x" cy="$y2" r="8" fill="#ffe9a8" stroke="$bronze" stroke-width="1.500"/>
    <circle cx="$x" cy="$y2" r="3" fill="#c27410"/>]], { x = x, y = y + 1.5, y2 = y - 0.5 })
end) .. "</g>" .. fill([[<g transform="translate(452 118)"><circle r="38" fill="url(#gold)" stroke="$bronze" stroke-width="3.500"/><circle r="28" fill="#fffbe8" stroke="$bronze" stroke-width="2"/>
  <path d="M-19 12A22 22 0 0 1 -12 -18" fill="none" stroke="#4fc62e" stroke-width="5"/><path d="M-6 -21A22 22 0 0 1 15 -16" fill="none" stroke="#ffb22b" stroke-width="5"/>
  <path d="M19 -11A22 22 0 0 1 19 12" fill="none" stroke="#e02a2a" stroke-width="5"/><path d="M-3 4L14 -12L4 5Z" fill="#2b1a0c"/><circle r="4.500" fill="#2b1a0c"/></g>]]))

local function flameArm(turn)
  return ('<path transform="rotate(%g)" d="M0 0Q10 -60 70 -88Q118 -108 128 -60Q100 -84 74 -56Q44 -22 0 0Z" fill="url(#arm)"/>'):format(turn)
end

return {
  smelter_bell = bell,
  -- What turns behind the window.
  smelter_fire = wheel.picture(260, art.radial("heat", { "#fffbe0", "#ffd24a", "#ff7a1f", "#a31d12", "#3b0710" }) .. art.radial("arm", { { "#fff3b0", 0.9 }, { "#ffb22b", 0.6 }, { "#ff5a1f", 0 } })
    .. '<circle r="129" fill="url(#heat)"/>' .. table.concat(each(6, function(i) return flameArm(i * 60) end))),
  -- A glow of the window's glass.
  smelter_glass = wheel.picture(250, art.radial("glass", { { "#fff", 0 }, { "#fff", 0 }, { "#7a1d06", 0.55 } }) .. [[<circle r="122" fill="url(#glass)"/>
    <path d="M-88 -34Q-74 -82 -24 -98Q-58 -66 -66 -20Q-78 -20 -88 -34Z" fill="#fff" opacity="0.35"/><path d="M62 74Q88 52 94 18" fill="none" stroke="#fff" stroke-width="7" stroke-linecap="round" opacity="0.25"/>]]),
  -- A floor of glowing coals.
  smelter_coals = art.svg(640, 130, art.radial("glow", { { "#ffb22b", 0.75 }, { "#ff5a1f", 0.35 }, { "#ff5a1f", 0 } }) .. '<ellipse cx="320" cy="74" rx="318" ry="56" fill="url(#glow)"/>'
    .. table.concat(each(30, function(i)
      local x, y, size = 64 + (i * 11 % 30) * 17.5, 62 + i * 1.4, 15 + i * 7 % 12
      return ('<path transform="translate(%g %g) scale(%g) rotate(%g)" d="M-1 0.4L-0.7 -0.6L0.2 -1L1 -0.3L0.8 0.7L-0.2 1Z" fill="%s" stroke="#2b0a06" stroke-width="0.16" stroke-linejoin="round"/>'):format(
        x, y, size, i * 47, ({ "#ff8a2e", "#c8361a", "#5c1a12", "#ffc24a", "#7a2414" })[i * 3 % 5 + 1])
    end))),
}
