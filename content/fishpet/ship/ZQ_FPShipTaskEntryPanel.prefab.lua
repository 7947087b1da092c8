-- Places count from the middle of the left edge. The guide's spotlight falls on the button.
return panel { depth = 10,
  iconButton "shiptask_btn" { size = 88, text = "货船", at = { 58, 146 },
    require("pet_widgets").part "ship" { picture = "ship", size = { 64, 64 }, at = { 0, 4 },
      component "RotationTween" { from = { 0, 0, -6 }, to = { 0, 0, 6 }, duration = 1.2, style = "PingPong", method = "EaseInOut" } } },
}
