-- What stands over another seat while its player is at a bonus game: a sign to wait, and then the amount won.

local function swaying(from, to, seconds)
  return component "ClipPlayer" { playOnEnable = true, clips = { { name = "sway", wrap = "PingPong",
    tracks = { { property = "rotation.z", ease = "InOutSine", keys = { { 0, from }, { seconds, to } } } } } } }
end

-- `emblem` is a node of some 84 pixels, and `text` says what the player is doing; without it there is no sign. The next
-- two name the sign and the label, which code switches. An amount that isn't gold has a `unit`.
return function(emblem, text, signName, amountName, unit)
  return {
    sprite "plaque" { picture = "tip", size = { 236, 62 } },
    sprite "light" { picture = "glow", size = { 170, 150 }, at = { -104, 4 }, color = palette.gold, alpha = 0.7, pulsing(1.15, 0.6) },
    with(emblem, { at = { -104, 6 }, swaying(-7, 7, 0.5) }),
    text and sprite(signName) { picture = "glow", size = { 190, 60 }, at = { 20, 0 }, color = palette.gold, label "words" { style = "caption", text = text, fontSize = 24, pulsing(1.06, 0.5) } } or false,
    label(amountName) { style = "gold", text = "0", fontSize = 30, size = { unit and 120 or 156, 46 }, maxLines = 1, at = { unit and 10 or 24, 1 },
      unit and label "unit" { style = "caption", text = unit, fontSize = 24, at = { 62, -1 } } or nil },
  }
end
