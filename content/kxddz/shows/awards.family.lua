-- The shows at the end of a game, and the coins and rubies that rain.

local ddz = require "ddz"
local track = ddz.track

local function banner(name, picture, seconds, items)
  return node(name) { at = { 0, 70 }, component "TweenGroup" {},
    ddz.tween("ScaleTween", { from = { 0, 0, 1 }, duration = seconds, method = "EaseOut" }),
    ddz.rays("light", 760),
    ddz.sprite "title" { picture = picture, at = { 0, 50 }, ddz.sparkles("glitter", { rate = 16, area = { 560, 200 } }) },
    items,
  }
end

local function rubies(prefix)
  return sprite "prize" { picture = "pill", size = { 380, 76 }, at = { 0, -76 },
    ddz.sprite(prefix .. "_rewardType") { picture = "zvddz_jiangli_wenzi01", at = { -90, 0 } },
    ddz.sprite "ruby" { picture = "zvddz_iconS_1", times = 0.6, at = { 26, 0 } },
    label(prefix .. "_rewardNumLab") { style = "gold", text = "0", fontSize = 44, pivot = "Left", at = { 68, 0 } },
  }
end

local function springClip(name, shown, hidden)
  return { name = name, length = 3, tracks = {
    track("all/" .. shown, "active", { { 0, 1 } }), track("all/" .. hidden, "active", { { 0, 0 } }),
    track("all", "scale", { { 0, 0 }, { 0.35, 1.15 }, { 0.55, 1 }, { 2.6, 1.06 }, { 3, 1.4 } }),
    track("all", "alpha", { { 0, 1 }, { 2.6, 1 }, { 3, 0 } }),
  } }
end

local spring = node "chuntian_spin" { at = { 0, 70 },
  component "SkeletonPlayer" { clips = { springClip("chuntian", "spring", "antispring"), springClip("fanchun", "antispring", "spring") } },
  area "all" { size = { 2, 2 },
    ddz.rays("light", 760, { color = "#ffd0e8" }),
    each(14, function(i)
      local angle = i * math.pi / 7
      return ddz.sprite("blossom_" .. i) { picture = "blossom", times = 1.1 + i % 3 * 0.3, at = { 235 * math.cos(angle), 118 * math.sin(angle) }, spinning(4 + i % 3) }
    end),
    ddz.sprite "spring" { picture = "title_spring" },
    ddz.sprite "antispring" { picture = "title_antispring" },
    ddz.particles("petals", { sprite = "blossom", duration = 2, rate = 30, speed = { 200, 460 }, gravity = { 0, -160 }, life = { 1.2, 1.8 },
      size = { 18, 38 }, spin = { -200, 200 }, alphaOverLife = { 1, 1, 0 } }),
  },
}

return {
  ["dropCoin.prefab"] = ddz.root { icon "coin" { icon = "coin", size = { 52, 52 } } },
  ["dropRuby.prefab"] = ddz.root { icon "ruby" { icon = "gem", size = { 52, 52 } } },

  ["KXDDZ_GameAnimPanel.prefab"] = panel { depth = 50,
    ddz.side("left", "Left"), ddz.side("left_bottom", "BottomLeft"),
    ddz.mask "zhezhaoSpr",
    spring,
    banner("bigWin", "title_big_win", 0.4),
    banner("xicongtianjiang", "title_surprise", 0.38, rubies "xctj"),
    banner("finishTask", "title_task", 0.4, rubies "f"),
  },
}
