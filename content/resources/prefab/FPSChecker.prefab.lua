-- It hangs at the top left of the screen.
return node { layer = require("layers").UI,
  component "UIPanel" { depth = 500 },
  component "FPSChecker" { rateLabel = "rate" },
  label "rate" { fontSize = 30, color = "#ffffff", pivot = "TopLeft", at = { 0, -50 }, active = false },
}
