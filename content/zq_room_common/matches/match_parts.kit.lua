-- What the panels of the two matches are built from.

local parts = {}

local function own(name, picture, spec) return sprite(name)(merge({ atlas = "Matches", picture = picture, mode = "Simple" }, spec)) end
parts.own = own

function parts.caption(name, spec) return label(name)(merge({ style = "caption", fontSize = 22 }, spec)) end

-- A picture on a round button that the code knows as a sprite.
function parts.arrow(name, icon, place) return iconButton(name) { icon = icon, look = "orange", size = 58, at = place } end

-- The pattern of a prize: its ranks, what it is, and who is on its last rank. `picture` is the name of the prize's sprite.
local function prize(picture, width, height)
  local card = { width - 10, height }
  return node "award" {
    sprite "bg1" { picture = "card", size = card },
    sprite "bg0" { picture = "card_lit", size = card,
      sprite "light" { picture = "glow", size = { width, width }, at = { 0, 20 }, color = palette.gold, alpha = 0.5 } },
    own("award_rank_spr", "lw_matchMainUI_icon1", { at = { 0, height / 2 - 34 } }),
    parts.caption("award_rank_lab", { size = { 100, 30 }, fontSize = 24, at = { 0, height / 2 - 32 } }),
    sprite(picture) { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_0", mode = "Simple", size = { 82, 82 }, at = { 0, 34 },
      label "award_describe_lab" { style = "gold", fontSize = 22, size = { width - 20, 30 }, maxLines = 1, at = { 0, -56 } } },
    sprite "rule" { picture = "rule", size = { width - 30, 3 }, at = { 0, -44 } },
    label "name_lab" { fontSize = 18, size = { width - 22, 26 }, maxLines = 1, at = { 0, 30 - height / 2 + 26 } },
    label "point_lab" { style = "gold", fontSize = 24, size = { width - 22, 30 }, maxLines = 1, at = { 0, 26 - height / 2 } },
    label "no_rank_tip" { style = "dim", text = "虚位以待", fontSize = 20, at = { 0, 40 - height / 2 }, active = false },
  }
end

-- The day's prizes in a row that scrolls. `place` is the middle of the window's left edge, and `inset` how far the first
-- card stands from it while the row hasn't been moved.
function parts.prizes(place, window, cell, inset, picture)
  return node "prizes" { at = place,
    node "award_panel" {
      component "UIPanel" { clipping = true, clipRegion = { window[1] / 2, 0, window[1], window[2] } },
      component "UIScrollView" { movement = "Horizontal", contentPivot = "Left" },
      node "award_list" { at = { inset + cell / 2, 0 }, component "UIGrid" { cellWidth = cell, cellHeight = window[2] },
        prize(picture, cell, window[2] - 12) },
    },
  }
end

-- A line of a result: what it is, and its amount.
function parts.line(name, labelName, text, y, spec)
  return sprite(name)(merge({ picture = "pill", size = { 400, 46 }, at = { 0, y },
    label "what" { text = text, fontSize = 22, pivot = "Left", at = { -182, 0 } },
    label(labelName) { style = "gold", text = "0", fontSize = 28, pivot = "Right", at = { 180, 0 } } }, spec))
end

-- The frame in which a result is presented.
function parts.result(title, content)
  local function zoom(name, ease, seconds, from, to)
    return { name = name, tracks = {
      { property = "scale", ease = ease, keys = { { 0, from }, { seconds, to } } },
      { property = "alpha", keys = { { 0, from < to and 0 or 1 }, { seconds * 0.6, from < to and 1 or 0 } } },
    } }
  end
  return panel { depth = 60, component "UIUnasked" {},
    backdrop { alpha = 0.7 },
    texture "rays" { picture = "award_rays", size = { 1100, 1100 }, alpha = 0.5, spinning(30) },
    node "BG_all" {
      component "ClipPlayer" { clips = { zoom("ZQ_BSCJ_2", "OutBack", 0.4, 0.3, 1), zoom("ZQ_UI_xiaoshi", "InBack", 0.28, 1, 0.3) } },
      dialog { size = { 980, 560 }, title = title, close = "close_btn" },
      content,
    },
  }
end

-- The rank and its prize, to the right of the points.
function parts.place()
  return {
    sprite "line" { picture = "white", size = { 3, 330 }, color = palette.lagoon, alpha = 0.5, at = { 56, 10 } },
    node "rank" { at = { 246, 150 },
      icon "crown" { icon = "trophy", size = { 54, 54 }, at = { -104, 0 } },
      label "what" { text = "今日排名", fontSize = 24, at = { -20, 0 } },
      label "cur_rank_lab" { style = "title", text = "1", fontSize = 48, at = { 84, 2 } } },
    node "rank_award" { at = { 246, -10 },
      node "prize" {
        sprite "gun_award" { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_0", mode = "Simple", size = { 116, 116 }, at = { 0, 20 }, depth = 3,
          sprite "well" { picture = "well", size = { 230, 210 }, at = { 0, -20 }, depth = 1 },
          sprite "glow" { picture = "glow", size = { 190, 190 }, depth = 2, color = palette.gold, alpha = 0.6, pulsing(1.12) } },
        label "award_describe_lab" { style = "gold", fontSize = 24, size = { 216, 34 }, maxLines = 1, at = { 0, -72 }, depth = 3,
          label "when_paid" { style = "dim", text = "排名奖励次日邮件发放", fontSize = 20, at = { 0, -54 } } },
      } },
    sprite "no_award_spr" { picture = "ribbon", size = { 620, 40 }, at = { 0, -149 },
      label "before" { text = "进入前", fontSize = 22, pivot = "Right", at = { -100, 0 } },
      label "Label" { style = "gold", text = "200", fontSize = 26, at = { -66, 0 } },
      label "after" { text = "名即可获得排名奖励", fontSize = 22, pivot = "Left", at = { -32, 0 } } },
  }
end

-- The boards of the seats. `own` is what the player's own one shows. The menu lies over the left end of the last one.
function parts.boards(own)
  return panel { depth = 12,
    each({ -56, -56, -56, 58 }, function(star, i)
      return sprite("match_board_" .. i - 1) { picture = "pill", size = { 150, 40 },
        icon "star" { icon = "star", size = { 34, 34 }, at = { star, 1 } },
        label("point_lab_" .. i - 1) { style = "gold", text = "0", fontSize = 22, size = { 90, 34 }, maxLines = 1, at = { i == 4 and 0 or 14, 0 } } }
    end),
    own,
  }
end

-- The own points, which swell when they grow.
function parts.ownPoints(x)
  return {
    icon "star" { icon = "star", size = { 44, 44 }, at = { x - 62, 1 } },
    label "point_lab" { style = "title", text = "0", fontSize = 34, size = { 110, 46 }, maxLines = 1, at = { x + 16, 1 },
      component "ScaleTween" { from = { 1.5, 1.5, 1 }, to = { 1, 1, 1 }, duration = 0.25, method = "EaseOut" } },
  }
end

return parts
