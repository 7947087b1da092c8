-- The lucky potion's tubes beside the guns, and its treasure boxes.

local art = require "art"

local TUBE = { 20, 84 }

local function own(name, spec) return sprite(name, merge({ atlas = "Potion", picture = name, mode = "Simple" }, spec)) end

local function water(name, picture, fields)
  return node(name) { component("SpriteRenderer", merge({ texture = picture .. "_png", size = TUBE, blend = "Additive" }, fields)) }
end

local function tube(seat, at, rotation)
  return own("bg_" .. seat, { picture = "tube", size = { 36, 112 }, at = at, rotation = rotation,
    own("bar_spr", { picture = "liquid", size = TUBE, at = { 0, -6 }, mode = "Filled", fillDirection = "Vertical",
      node "eff_shui" { water("eff_process_03", "potion_bubbles", { uvScroll = { 0, -0.35 } }) },
      node "eff_shuimian" { water("eff_process_05", "potion_surface", { uvScroll = { 0.8, 0 } }) },
    }),
    own("clover", { size = { 30, 30 }, at = { 0, -52 } }),
  })
end

local function lid(open)
  return { track("lid", "active", { { 0, 1 }, { 0.6, open and 0 or 1 } }), track("lid_open", "active", { { 0, 0 }, { 0.6, open and 1 or 0 } }) }
end

local appearing = { name = "chuxian", tracks = merge(lid(false), { track("", "scale", { { 0, 0.1 }, { 0.45, 1 } }, "OutBack") }) }
local opening = { name = "dakai", tracks = merge(lid(true), {
  track("", "rotation.z", { { 0, 0 }, { 0.1, 9 }, { 0.2, -9 }, { 0.3, 11 }, { 0.4, -11 }, { 0.55, 0 } }, "InOutSine"),
  track("", "scale", { { 0, 1 }, { 0.55, 0.92 }, { 0.68, 1.18 }, { 0.85, 1 } }, "OutQuad") }) }

local function sounding(clip) return component "PlaySoundItem" { AudioItemKey = clip } end

local box = node "box" { active = false, component "PositionTween" { duration = 0.7, method = "EaseInOut" }, sounding "potion_box",
  area "eff_box_openglow" { at = { 0, 16 }, sounding "potion_gold",
    texture "rays" { picture = "level_rays", size = { 230, 230 }, spinning(6) },
    component "ParticleSystem" { atlas = "Common_atlas", sprite = "coin", bursts = { { 0, 12 } }, rate = 10, spread = 70, speed = { 260, 420 },
      gravity = { 0, -800 }, life = { 0.7, 0.9 }, size = { 20, 30 }, alphaOverLife = { 1, 1, 1, 0 } } },
  node "box_skeleton" { component "SkeletonPlayer" { clips = { appearing, opening } },
    own("lid_open", { size = { 120, 70 }, at = { 0, 36 }, active = false }),
    own("chest", { size = { 120, 60 }, at = { 0, -22 } }),
    own("lid", { size = { 120, 56 }, at = { 0, 24 } }),
  },
  label "gold_num" { style = "gold", fontSize = 32, size = { 136, 44 }, maxLines = 1, depth = 1,
    component "PositionTween" { from = { 0, 30, 0 }, to = { 0, 100, 0 }, duration = 0.5, method = "EaseOut" },
    component "AlphaTween" { from = 0, duration = 0.3 } },
}

local function woodwork(width, height, body)
  return art.svg(width, height, art.goldGradient .. art.down("wood", art.glosses.green)
    .. art.fill('<g stroke="$bronze" stroke-width="2.5" stroke-linejoin="round" fill="url(#gold)">' .. body .. "</g>"))
end

local leaves = each(4, function(i)
  return ('<path d="M20 20C8 14 10 1 17 3Q20 4 20 7Q20 4 23 3C30 1 32 14 20 20Z" transform="rotate(%d 20 20)"/>'):format(45 + 90 * i)
end)

local function notes(pitches, step, wave)
  return { length = #pitches * step + 0.6, effects = "reverb 35", notes = each(pitches, function(pitch, i)
    return { (i - 1) * step, ("synth 0.3 %s %s fade l 0.004 0.3 0.26"):format(wave, pitch), 0.1 }
  end) }
end

return {
  ["ZQ_LuckyPotionPanel.prefab"] = panel { depth = 18,
    -- Turned half round for the players of the far side, so those seats' tubes stand on their heads.
    node "process_part" { tube(0, { -412, -226 }), tube(1, { 412, -226 }), tube(2, { 412, 226 }, 180), tube(3, { -412, 226 }, 180) },
    node "process_part_superRoom" { each(4, function(i) return tube(i - 1, { (i - 1) * 240 - 430, -192 }) end) },
    node "box_part" { box },
  },
  ["Potion.atlas"] = {
    tube = woodwork(36, 112, [[<rect x="5" y="14" width="26" height="94" rx="9" fill="$night" fill-opacity="0.75" stroke="$foam"/>
      <rect x="10" y="2" width="16" height="10" rx="3" fill="#b9763a"/><rect x="2" y="10" width="32" height="8" rx="4"/>]]),
    liquid = art.svg(20, 84, art.across("g", { "#23901c", "#b9f76b", "#4fc62e", "#23901c" }) .. '<rect width="20" height="84" rx="4" fill="url(#g)"/>'),
    clover = art.svg(40, 40, '<g fill="#7be04a" stroke="#0c4d12" stroke-width="2">' .. table.concat(leaves) .. "</g>"),
    chest = woodwork(120, 60, [[<path d="M8 4H112L107 56H13Z" fill="url(#wood)"/><path d="M22 4H36V56H25ZM98 4H84V56H95Z"/>
      <rect x="4" y="2" width="112" height="10" rx="4"/><path d="M48 8H72V28L60 38L48 28Z"/><circle cx="60" cy="21" r="4" fill="$bronze"/>]]),
    lid = woodwork(120, 56, [[<path d="M7 48Q7 4 34 4H86Q113 4 113 48Z" fill="url(#wood)"/><path d="M22 48Q22 8 36 4H46Q36 12 36 48ZM98 48Q98 8 84 4H74Q84 12 84 48Z"/>
      <rect x="3" y="43" width="114" height="10" rx="4"/><path d="M60 17L70 28L60 39L50 28Z" fill="$coral"/>]]),
    lid_open = woodwork(120, 70, [[<path d="M12 66L5 14Q5 4 18 4H102Q115 4 115 14L108 66Z"/><path d="M20 64L15 13H105L100 64Z" fill="#0c4d12"/>
      <circle cx="28" cy="60" r="12"/><circle cx="92" cy="60" r="12"/><circle cx="60" cy="44" r="13"/><circle cx="46" cy="56" r="12"/><circle cx="74" cy="56" r="12"/>]]),
  },
  ["potion_surface.svg"] = art.svg(20, 84, '<path d="M0 42Q5 39 10 42T20 42" fill="none" stroke="#eaffd0" stroke-width="3"/>'),
  ["potion_bubbles.svg"] = art.svg(20, 84, table.concat(each(6, function(i)
    return ('<circle cx="%d" cy="%d" r="%g" fill="#d8ffb0" opacity="0.55"/>'):format(4 + i * 7 % 12, i * 13 - 4, 1 + i % 3 * 0.6)
  end))),
  ["potion_box.ogg.sound"] = notes({ "C5", "G5", "E6" }, 0.07, "sine"),
  ["potion_gold.ogg.sound"] = notes({ "G5", "C6", "E6", "G6", "E6", "C7" }, 0.06, "triangle"),
}
