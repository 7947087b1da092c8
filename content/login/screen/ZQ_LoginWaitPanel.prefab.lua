local BUBBLES = 8

return panel { depth = 180,
  backdrop { alpha = 0.4 },
  sprite "plate" { picture = "tip", size = { 260, 180 } },
  node "ring" { at = { 0, 24 }, spinning(1.4),
    each(BUBBLES, function(i)
      local angle, size = 2 * math.pi * i / BUBBLES, 8 + 2 * i
      return sprite("bubble_" .. i) { picture = "bubble", size = { size, size }, at = { 38 * math.sin(angle), 38 * math.cos(angle) } }
    end),
  },
  label "text" { style = "caption", text = "正在登录...", at = { 0, -54 } },
}
