-- A hint on a plate, for where code shows and fades a label: all else hangs below it.

local SIDES = { down = { 0, -1 }, left = { -1, 0 }, right = { 1, 0 } }

-- width: of the text; points: "down", "left" or "right", if it has an arrow; lean: how far it stands to the right of that.
return function(name, text, width, points, spec, lean)
  local side = SIDES[points]
  local arrow = side and { side[1] * (width / 2 + 30) - (lean or 0), side[2] * 38, 0 }
  return label(name, merge({ style = "caption", text = text, fontSize = 22, gradientBottom = palette.gold, size = { width, 36 }, maxLines = 1, depth = 1,
    sprite "plate" { picture = "tip", size = { width + 32, 50 } },
    side and icon "arrow" { icon = points, size = { 34, 34 }, at = arrow,
      component "PositionTween" { from = arrow, to = offset(arrow, { side[1] * 8, side[2] * 8 }), duration = 0.4, style = "PingPong", method = "EaseInOut" } },
  }, spec))
end
