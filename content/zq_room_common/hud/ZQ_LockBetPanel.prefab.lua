-- The body grows out of the handle, so its places count from there.
local MIDDLE = 122

local function group(name, spec) return sprite(name, merge({ picture = "pill", size = { 158, 26 }, at = { MIDDLE + 2, -4 } }, spec)) end

return panel { depth = 12,
  node "root" { at = { 46, -53 },
    sprite "contain" { picture = "tip", size = { 214, 88 }, pivot = "Left", hit = true, scale = { 0, 1 },
      component "PassesShots" {},
      component "AsksFirst" { handle = "../control", line = "dearer", question = "再点小锁解锁" },
      component "ScaleTween" { from = { 0, 1, 1 }, duration = 0.2, method = "EaseOut" },
      component "AlphaTween" { from = 0, duration = 0.2 },
      label "unlock" { style = "caption", fontSize = 20, text = "解锁", at = { MIDDLE - 57, 22 } },
      label "betLockBet" { style = "gold", text = "20", size = { 74, 34 }, maxLines = 1, at = { MIDDLE, 22 } },
      label "times" { style = "caption", fontSize = 20, text = "倍炮", at = { MIDDLE + 58, 22 } },
      group("awardContain", {
        icon "gem" { icon = "gem", size = { 28, 28 }, at = { -64, 0 } },
        label "priceNum" { style = "caption", fontSize = 18, size = { 32, 26 }, maxLines = 1, at = { -36, 0 } },
        label "gift" { fontSize = 18, text = "送", at = { -11, 0 } },
        icon "coin" { icon = "coin", size = { 26, 26 }, at = { 11, 0 } },
        label "awardGoldNum" { style = "gold", fontSize = 20, size = { 44, 26 }, maxLines = 1, at = { 47, 0 } },
      }),
      group("needRedContain", {
        sprite "redGemBar" { picture = "bar", size = { 120, 20 }, pivot = "Left", at = { -46, 0 } },
        icon "gem" { icon = "gem", size = { 30, 30 }, at = { -64, 0 } },
        label "curRedGemNum" { style = "caption", fontSize = 18, pivot = "Right", at = { 7, 0 } },
        label "slash" { style = "caption", fontSize = 18, text = "/", at = { 14, 0 } },
        label "needRedGemNum" { style = "caption", fontSize = 18, pivot = "Left", at = { 21, 0 } },
      }),
      label "dearer" { fontSize = 15, text = "自动换上，每炮更贵", at = { MIDDLE + 2, -26 } },
    },
    node "eff_LockBet" {
      sprite "halo" { picture = "glow", size = { 150, 150 }, color = palette.gold, pulsing(1.25, 0.6) },
      each({ { 208, 38, 34 }, { 194, -40, 22 }, { 44, 42, 26 } }, function(star, i)
        return sprite("sparkle_" .. i) { picture = "sparkle", at = { star[1], star[2] }, size = { star[3], star[3] }, color = palette.cream, pulsing(1.6, 0.3 + 0.15 * i) }
      end),
    },
    iconButton "control" { icon = "lock", look = "orange", size = 68 },
  },
}
