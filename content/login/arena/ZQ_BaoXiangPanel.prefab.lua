-- A clip for each amount that scripts may show. The chest falls, opens, and throws up its gold in ever larger bursts.

local OPENS = 0.5
local BURSTS = { 1.5, 3.5, 6.5, 9 }
local AMOUNTS = { { 5000, 2 }, { 10000, 2 }, { 20000, 2 }, { 30000, 3 }, { 40000, 4 }, { 50000, 4 }, { 100000, 4 } }

local function shownFrom(path, from, to)
  return track(path, "active", { { 0, 0 }, { from - 0.001, 0 }, { from, 1 }, to and { to, 0 } or nil })
end

local function opening(amount, bursts)
  local hops = { { 0, 1 }, { 0.18, 1.18, 0.82 }, { 0.32, 1 }, { OPENS, 1.1, 0.9 }, { OPENS + 0.15, 1 } }
  local tracks = {
    track("chest", "position.y", { { 0, 520 }, { 0.18, -60 } }, "InQuad"),
    shownFrom("chest/open", OPENS), track("chest/shut", "active", { { 0, 1 }, { OPENS, 0 } }),
    track("amount", "active", { { 0, 0 }, { BURSTS[bursts], 1 } }),
    track("amount", "scale", { { 0, 0.2 }, { BURSTS[bursts], 0.2 }, { BURSTS[bursts] + 0.4, 1 } }, "OutBack"),
  }
  for i = 1, #BURSTS do
    local at = BURSTS[i]
    tracks[#tracks + 1] = i <= bursts and shownFrom("burst_" .. i, at, at + 1.9) or track("burst_" .. i, "active", { { 0, 0 } })
    if i <= bursts then table.move({ { at - 0.2, 1 }, { at, 1.16, 0.86 }, { at + 0.14, 0.92, 1.1 }, { at + 0.3, 1 } }, 1, 4, #hops + 1, hops) end
  end
  tracks[#tracks + 1] = track("chest", "scale", hops, "OutQuad")
  return { name = "eff_lb_baoxiang_" .. amount, tracks = tracks, events = {} }
end

local function burst(i)
  return node("burst_" .. i) { at = { 0, -20 }, active = false,
    component "ParticleChange" {},
    component "ParticleSystem" { atlas = "Common_atlas", sprite = "coin", loop = false, duration = 0.5, rate = 40 + 30 * i, direction = 90, spread = 34 + 10 * i,
      speed = { 320 + 60 * i, 560 + 90 * i }, gravity = { 0, -900 }, life = { 1, 1.7 }, size = { 40, 64 }, rotation = { 0, 360 }, spin = { -300, 300 } },
  }
end

return panel { depth = 45,
  backdrop { alpha = 0.7 },
  texture "rays" { picture = "award_rays", size = { 900, 900 }, alpha = 0.6, spinning(20) },
  node "bx_all" {
    component "ClipPlayer" { clips = each(AMOUNTS, function(amount) return opening(table.unpack(amount)) end) },
    node "chest" { at = { 0, -60 },
      texture "shut" { picture = "arena_chest_shut", size = { 440, 374 } },
      texture "open" { picture = "arena_chest_open", size = { 440, 374 }, active = false },
    },
    each(#BURSTS, burst),
    sprite "amount" { picture = "title", size = { 420, 92 }, at = { 0, -292 }, active = false,
      label "Label" { style = "title", text = "恭喜发财", fontSize = 42, at = { 0, 2 } } },
  },
}
