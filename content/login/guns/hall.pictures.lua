-- The hall that the guns stand in: light falls through the water onto a round dais between two rows of pillars.

local art = require "art"
local fill = art.fill

local WIDTH, HEIGHT = 1280, 720

local function beam(x, width, slant, opacity)
  return ('<path d="M%g -10H%gL%g 700H%gZ" fill="url(#beam)" opacity="%g"/>'):format(x, x + width, x + width * 1.9 + slant, x - width * 0.9 + slant, opacity)
end

local function pillar(x, scale, opacity)
  return ('<g transform="translate(%g 0) scale(%g 1)" opacity="%g">'):format(x, scale, opacity) .. fill([[
    <path d="M-34 60H34L28 96V560L40 600H-40L-28 560V96ZM-44 40H44V62H-44ZM-48 596H48V624H-48Z" fill="url(#stone)"/>
    <path d="M-16 100V556M0 100V556M16 100V556" stroke="#0a2558" stroke-width="4" opacity="0.6"/><path d="M-26 100V556" stroke="#7fd4ff" stroke-width="3" opacity="0.35"/></g>]])
end

local function ring(y, rx, ry, extra) return ('<ellipse cx="640" cy="%g" rx="%g" ry="%g" %s/>'):format(y, rx, ry, fill(extra)) end

local function studs(y, rx, ry, count)
  return table.concat(each(count, function(i)
    local angle = math.pi * (i - 0.5) / count
    return ('<circle cx="%g" cy="%g" r="4.5" fill="%s" stroke="%s"/>'):format(640 - rx * math.cos(angle), y + ry * math.sin(angle), art.palette.cream, art.palette.bronze)
  end))
end

return {
  gun_hall = art.svg(WIDTH, HEIGHT, art.down("water", { "#1a6fc4", "#0f4596", "#0a2a66", "#061a44" }) .. art.down("beam", { { "#c9f4ff", 0.5 }, { "#7fd4ff", 0 } })
    .. art.across("stone", { "#0d2f6e", "#2a66b8", "#123c82", "#0a2558" }) .. art.goldGradient
    .. art.radial("halo", { { "#8fe4ff", 0.75 }, { "#3aa0ee", 0.28 }, { "#3aa0ee", 0 } }) .. art.down("floor", { "#0d3576", "#05122e" })
    .. art.radial("deck", { "#3f8fe6", "#1a54ad", "#0c2f6e" }) .. art.blur("soft", 9)
    .. fill('<rect width="1280" height="720" fill="url(#water)"/>')
    .. pillar(352, 0.62, 0.5) .. pillar(928, 0.62, 0.5) .. pillar(270, 0.85, 0.75) .. pillar(1010, 0.85, 0.75)
    .. '<path d="M0 560Q640 500 1280 560V720H0Z" fill="url(#floor)"/>'
    .. beam(420, 60, -120, 0.45) .. beam(560, 120, 0, 0.6) .. beam(760, 70, 130, 0.45) .. beam(180, 50, -150, 0.25) .. beam(1030, 50, 160, 0.25)
    .. '<ellipse cx="640" cy="360" rx="330" ry="300" fill="url(#halo)"/>'
    .. ring(592, 292, 66, 'fill="#010816" opacity="0.5" filter="url(#soft)"')
    .. ring(578, 270, 58, 'fill="url(#gold)" stroke="$bronze" stroke-width="3"') .. ring(570, 270, 58, 'fill="#123f86" stroke="url(#gold)" stroke-width="5"')
    .. studs(576, 262, 55, 15)
    .. ring(556, 218, 44, 'fill="url(#gold)" stroke="$bronze" stroke-width="2"') .. ring(549, 218, 44, 'fill="url(#deck)" stroke="url(#gold)" stroke-width="4"')
    .. ring(549, 168, 32, 'fill="none" stroke="#8fe4ff" stroke-width="2.5" opacity="0.8"') .. ring(549, 120, 22, 'fill="#bff3ff" opacity="0.22"')),
}
