local art = require "art"
local ink = require "ink"
local ordnance = require "ordnance"
local warheads = require "warheads"

local pictures = {}

-- Each with its tip at the top.
for _, warhead in ipairs(ordnance.warheads) do pictures["warhead_" .. warhead.id] = ink.framed(warheads[warhead.id], 180, 224) end
pictures["warhead_" .. ordnance.NUKE] = art.svg(128, 224,
  art.across("hull", { "#1b2540", "#a9bcd4", "#4a5d7c", "#1b2540" }) .. art.across("trim", { "#8f1220", "#ff8a6e", "#e03a35", "#8f1220" }) .. art.fill [[
    <g stroke="$night" stroke-width="3" stroke-linejoin="round">
      <path d="M44 136L10 178V214L50 190ZM84 136L118 178V214L78 190Z" fill="url(#trim)"/>
      <path d="M48 186H80L86 208H42Z" fill="#3a4262"/>
      <path d="M64 5C108 44 108 130 82 192H46C20 130 20 44 64 5Z" fill="url(#hull)"/>
      <path d="M64 5C78 17 87 34 93 54Q64 44 35 54C41 34 50 17 64 5Z" fill="url(#trim)"/>
      <path d="M34 148Q64 158 94 148L90 164Q64 174 38 164Z" fill="url(#trim)"/>
      <circle cx="64" cy="102" r="22" fill="$gold"/>
    </g><circle cx="64" cy="102" r="11.5" fill="none" stroke="$night" stroke-width="12" stroke-dasharray="12"/><circle cx="64" cy="102" r="3" fill="$night"/>
    <path d="M46 62Q37 100 44 140" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" opacity="0.6"/>]])

local function turned(count, centre, part)
  return table.concat(each(count, function(i) return ('<g transform="rotate(%g %d %d)">%s</g>'):format(360 * i / count, centre, centre, part) end))
end

local function between(low, high) return low + (high - low) * math.random() end

-- A ring of billows, each lit from the middle of the fire.
local function billows(name, count, reach, size, colours)
  local light = art.radial(name, colours):gsub("<radialGradient ", '%0cy="0.72" fy="0.86" r="0.75" ')
  return light .. ('<g fill="url(#%s)">%s</g>'):format(name, table.concat(each(count, function(i)
    return ('<circle cy="%.1f" r="%.1f" transform="rotate(%.1f)"/>'):format(-reach * between(0.9, 1.06), size * between(0.78, 1.1), 360 * (i + between(-0.3, 0.3)) / count)
  end)))
end

-- The nuke's is shown half as wide as the screen.
pictures.fireball = art.centred(640, 640, art.blur("haze", 3)
  .. '<g filter="url(#haze)">' .. billows("smoke", 15, 236, 74, { "#c9502e", "#6a2a34", "#33202f", { "#1a1322", 0.9 } }) .. "</g>"
  .. billows("ember", 14, 186, 66, { "#ffc04a", "#ff7a1a", "#c9301a", "#5e1420" }) .. billows("flame", 12, 132, 62, { "#fff6c0", "#ffd23a", "#ff9a1a", "#d9481a" })
  .. billows("heart", 9, 70, 54, { "#ffffff", "#fff9d0", "#ffe46a", "#ffae2a" })
  .. art.radial("core", { "#fff", "#fff", { "#fffbe0", 0.9 }, { "#fff0a0", 0 } }) .. '<circle r="96" fill="url(#core)"/>')
pictures.puff = art.svg(96, 96, art.blur("soft", 4) .. '<g fill="#fff" filter="url(#soft)">' .. turned(5, 48, '<circle cx="48" cy="30" r="19"/>') .. "</g>")
pictures.rays = art.svg(256, 256, '<radialGradient id="fade" gradientUnits="userSpaceOnUse" cx="128" cy="128" r="128"><stop stop-color="#fff"/>'
  .. '<stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>' .. ('<path d="%s" fill="url(#fade)"/>'):format(art.starPath(128, 128, 128, 26, 14)))
pictures.whirl = art.svg(256, 256, art.blur("soft", 1.5) .. art.radial("eye", { { "#fff", 0 }, { "#fff", 0.35 }, { "#fff", 0.15 }, { "#fff", 0 } })
  .. '<circle cx="128" cy="128" r="126" fill="url(#eye)"/><g fill="#fff" filter="url(#soft)">'
  .. turned(5, 128, '<path d="M128 112C176 92 214 150 176 238C228 150 186 70 128 112Z" opacity="0.85"/>') .. "</g>")
pictures.beam = art.svg(64, 64, art.down("core", { { "#fff", 0 }, { "#fff", 0 }, { "#fff", 0 }, { "#fff", 0 }, { "#fff", 0.1 }, "#fff", { "#fff", 0.1 },
  { "#fff", 0 }, { "#fff", 0 }, { "#fff", 0 }, { "#fff", 0 } }) .. '<rect width="64" height="64" fill="url(#core)"/>')
pictures.aura = art.svg(64, 64, art.down("aura", { { "#fff", 0 }, { "#fff", 0.04 }, { "#fff", 0.3 }, { "#fff", 0.95 }, { "#fff", 0.3 }, { "#fff", 0.04 }, { "#fff", 0 } })
  .. '<rect width="64" height="64" fill="url(#aura)"/>')

local steel = art.radial("steel", { "#a9bdd6", "#556b8f", "#1b2742" })
pictures.silo = art.svg(192, 192, steel .. art.fill [[
  <circle cx="96" cy="96" r="90" fill="url(#steel)" stroke="$night" stroke-width="4"/>
  <circle cx="96" cy="96" r="76" fill="none" stroke="$gold" stroke-width="12"/>
  <circle cx="96" cy="96" r="76" fill="none" stroke="$night" stroke-width="12" stroke-dasharray="19.9"/><circle cx="96" cy="96" r="64" fill="$night"/>]])
pictures.hatch = art.svg(68, 136, steel .. art.fill '<path d="M66 4A64 64 0 0 0 66 132Z" fill="url(#steel)" stroke="$night" stroke-width="3"/>')
pictures.mine = art.svg(128, 128, steel .. art.fill('<g stroke="$night" stroke-width="3">'
  .. turned(8, 64, '<rect x="58" y="5" width="12" height="26" rx="5" fill="$amber"/>')
  .. '<circle cx="64" cy="64" r="42" fill="url(#steel)"/><circle cx="64" cy="64" r="12" fill="$coral"/></g>'))

return pictures
