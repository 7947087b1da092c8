local BUBBLES = 8

return panel {
  backdrop "SpriteBg" { alpha = 0.004 }, -- as faint as it can be and still take presses
  backdrop "mask" { hit = false },
  node "tips" {
    node "ring" { at = { 0, 30 }, spinning(1.4),
      each(BUBBLES, function(i)
        local angle, size = 2 * math.pi * i / BUBBLES, 8 + 2 * i
        return sprite("bubble_" .. i) { picture = "bubble", size = { size, size }, at = { 40 * math.sin(angle), 40 * math.cos(angle) } }
      end),
    },
    label "text" { style = "caption", text = "请稍候...", at = { 0, -52 } },
  },
}
