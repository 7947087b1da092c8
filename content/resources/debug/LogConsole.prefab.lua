local WIDTH, HEIGHT = 1240, 680
local LIST = { WIDTH - 32, HEIGHT - 100 }

return panel { depth = 10,
  sprite "back" { picture = "white", color = palette.night, alpha = 0.92, size = { WIDTH, HEIGHT }, hit = true },
  sprite "titleBar" { picture = "white", color = palette.lagoon, size = { WIDTH, 20 }, pivot = "Top", at = { 0, HEIGHT / 2 },
    component "BoxCollider" {} },
  label "title" { fontSize = 16, bold = true, at = { 0, HEIGHT / 2 - 10 } },
  node "window" { at = { 0, 20 },
    list "list" { size = LIST,
      node "lines" { at = { -LIST[1] / 2, LIST[2] / 2 },
        label "line" { fontSize = 18, wrap = LIST[1], pivot = "TopLeft", tags = false, effect = "None", active = false },
      },
    },
  },
  button "Clear" { text = "Clear", look = "blue", size = { 130, 48 }, at = { 85 - WIDTH / 2, 34 - HEIGHT / 2 } },
  each({ "Collapse", "LogNormal", "LogWarning", "LogError", "ErrorStack" }, function(name, i)
    return checkbox(name) { text = name, at = { 20 + 190 * i - WIDTH / 2, 34 - HEIGHT / 2 } }
  end),
}
