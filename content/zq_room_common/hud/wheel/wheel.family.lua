-- The seat wheel's face, and the light behind it.

local art = require "art"

local function around(count, shape)
  return table.concat(each(count, function(i) return ('<g transform="rotate(%g)">%s</g>'):format(360 * i / count, shape) end))
end

return {
  ["tex_zhuanpan_0.svg"] = art.centred(224, 224, art.goldGradient .. art.radial("hub", { "#7a1030", "#3a0620" }) .. art.fill(
    around(12, '<path d="M-15 -90L0 -110L15 -90Z" fill="$gold" stroke="$bronze" stroke-width="2" stroke-linejoin="round"/>')
    .. '<circle r="95" fill="url(#gold)" stroke="$bronze" stroke-width="2.5"/><circle r="80" fill="#d9262e" stroke="$bronze" stroke-width="2"/>'
    .. around(6, '<path d="M0 0L-20.5 -76.3A79 79 0 0 1 20.5 -76.3Z" fill="#ff9a2b"/>')
    .. around(18, '<circle cy="-87.5" r="4" fill="#fff" stroke="$amber" stroke-width="1.5"/>')
    .. '<circle r="64" fill="url(#hub)" stroke="$gold" stroke-width="4"/>')),

  ["wheel_rays.svg"] = art.centred(256, 256, [[<radialGradient id="ray" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="128">
      <stop offset="0.4" stop-color="#fff2a8"/><stop offset="1" stop-color="#ffd24a" stop-opacity="0"/></radialGradient>]]
    .. around(14, '<path d="M0 0L-15 -128H15Z" fill="url(#ray)"/>')),

  ["seat_wheel.prefab"] = require "seat_wheel"(nil, { layer = 5 }),

  ["eff_zhuanpan_0.prefab"] = node { layer = 5,
    component "ScaleTween" { from = { 0, 0, 1 }, duration = 0.3 },
    texture "rays" { picture = "wheel_rays", size = { 280, 280 }, depth = 4, spinning(9) },
  },
}
