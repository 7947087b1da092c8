local OFF_SCREEN = { -1100, -30, 0 }

return panel { depth = 2,
  node "role" { at = OFF_SCREEN, component "PositionTween" { from = OFF_SCREEN, to = { -352, -40, 0 }, duration = 0.45, method = "EaseOut" } },
}
