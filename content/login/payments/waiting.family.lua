-- The waiting windows of the lobby, the fishing rooms and the card games.
local function window()
  return panel { depth = 190,
    backdrop "collision" { alpha = 0.8 },
    sprite "glow" { picture = "glow", size = { 420, 420 }, at = { 0, 50 }, color = palette.lagoon, alpha = 0.35, pulsing(1.1, 1) },
    sprite "ring" { atlas = "Payments", picture = "waiting_ring", mode = "Simple", size = { 190, 190 }, at = { 0, 60 }, spinning(1.6) },
    sprite "points" { atlas = "Payments", picture = "points", mode = "Simple", size = { 108, 81 }, at = { 0, 62 } },
    label "wait_lab" { fontSize = 30, pivot = "Left", at = { -186, -80 } },
    label "count_lab" { style = "gold", fontSize = 40, at = { 0, -136 } },
  }
end

return {
  ["ZQ_LbInfullPanel.prefab"] = window(),
  ["ZQ_InfullPanel.prefab"] = window(),
  ["ZQ_InfullCommonPanel.prefab"] = window(),
}
