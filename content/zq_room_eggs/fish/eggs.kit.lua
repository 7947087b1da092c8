-- The egg folk, who paddle about with a helmet on their back and their arms at the ready.

local art = require "art"
local body = require "fish_body"
local draw = require "fish_art"
local groups = require "fish_groups"
local both, placed, line, spot, limb, inked = draw.both, draw.placed, draw.line, draw.spot, draw.limb, draw.inked

local eggs = {}

local INK, STEEL, WOOD = "#3a2412", "#e4edf5", "#a8682c"
local SHELL = { { 66, 0 }, { 50, 32 }, { 4, 50 }, { -40, 38 }, { -58, 0 } }

local function shaft(from, to) return limb(("M%d 0H%d"):format(from, to), WOOD, INK, 5) end

-- What a hand holds, pointing along +x.
eggs.arms = {
  club = shaft(-8, 20) .. inked("M16 -6L56 -14Q68 0 56 14L16 6Z", WOOD, INK) .. spot(46, -4, 3, 3, INK, 0.5),
  mace = shaft(-8, 30) .. inked(art.starPath(46, 0, 24, 15, 9), STEEL, INK) .. spot(46, 0, 13, 13, "#7f8ea3"),
  axe = shaft(-14, 56) .. inked("M34 0L24 28Q46 38 66 26L54 0Z", STEEL, INK),
  sword = inked("M12 -6H58L72 0L58 6H12Z", STEEL, INK) .. line("M14 0H60", "#7f8ea3", 1.5) .. limb("M11 -12V12M-6 0H10", "#ffd24a", INK, 4),
  sabre = inked("M10 -5Q46 -4 70 -20Q62 12 10 5Z", STEEL, INK) .. limb("M9 -10V10M-6 0H8", "#ffd24a", INK, 4),
  spear = shaft(-100, 48) .. inked("M44 0L32 -10V10Z", "#e8301c", INK, 1) .. inked("M44 0L54 -8L78 0L54 8Z", STEEL, INK),
  halberd = shaft(-100, 54) .. inked("M52 0L58 -6L78 0L58 6Z", STEEL, INK) .. both(inked("M38 2L34 12L22 24Q44 16 64 24L50 12L46 2Z", "#ffd24a", INK, 1.5)),
  bow = line("M6 -32V32", "#fff8d6", 1.5) .. limb("M6 -32Q44 0 6 32", WOOD, INK, 4) .. line("M-4 0H50", INK, 2.5) .. inked("M48 -5L62 0L48 5Z", STEEL, INK, 1),
  hammer = shaft(-8, 34) .. inked("M32 -24H66V24H32Z", "#8d9db3", INK) .. line("M32 -14H66M32 14H66", "#ffd24a", 4),
  star = inked(art.starPath(24, 0, 22, 7, 4), STEEL, INK) .. spot(24, 0, 3.5, 3.5, INK),
  staff = shaft(-80, 44) .. limb("M44 0C52 -24 76 -12 70 0C76 12 52 24 44 0", "#ffd24a", INK, 2.5),
  ring = limb("M6 0a20 20 0 1 1 0 0.1", "#ffd24a", INK, 5),
  shield = spot(10, 0, 25, 25, INK) .. spot(10, 0, 23, 23, "#ffd24a") .. spot(10, 0, 18, 18, "#c8402a") .. spot(10, 0, 7, 7, STEEL),
}

-- look: the colours of its `helmet` = {colour, trim} and `cape`; the names of what is in its `right` and `left` hand;
-- the colour of its `shell`; what is drawn `under` and `over` it.
local function picture(look)
  local shell = look.shell or "#fff3dc"
  local function hand(holds, swing)
    return limb("M6 40L24 58", shell, INK, 8) .. placed(26, 60, -6 + 9 * swing, (eggs.arms[holds] or "") .. spot(0, 0, 10, 10, INK) .. spot(0, 0, 8, 8, shell))
  end
  local function foot(side, kick) return placed(-50 - 9 * kick, side * 20, 0, spot(-12, 0, 20, 12, INK) .. spot(-12, 0, 18, 10, "#ff9a2b")) end
  local helmet = look.helmet and draw.shape("M20 -60Q4 0 20 60H-70V-60Z", look.helmet[1]) .. line("M20 -60Q4 0 20 60", INK, 12) .. line("M20 -60Q4 0 20 60", look.helmet[2], 8) or ""
  return function(swing)
    local cape = look.cape and inked(("M-10 -42Q-60 %g -100 %gQ-84 0 -100 %gQ-60 %g -10 42Z"):format(-56, -44 + 8 * swing, 44 + 8 * swing, 56), look.cape, INK) or ""
    return (look.under or "") .. foot(1, swing) .. foot(-1, -swing) .. cape
      .. hand(look.right, swing) .. '<g transform="scale(1 -1)">' .. hand(look.left, -swing) .. "</g>"
      .. draw.body(SHELL, { shell, shell, INK, rim = 2.6 }, helmet .. both(spot(36, 33, 8, 6, "#ff8a8a", 0.7)))
      .. both(draw.eye(40, 15, 8.5)) .. line("M56 -6Q61 0 56 6", INK, 2) .. (look.over or "")
  end
end

-- A plume that trails from the top of a helmet.
function eggs.plume(colour) return placed(-14, 0, 180, draw.fin(draw.fan(66, 26), { colour, colour, INK }, true)) .. spot(-14, 0, 8, 8, INK) .. spot(-14, 0, 6.5, 6.5, "#ffd24a") end

-- Between its stretches of swimming it turns a pirouette.
local function template(fish)
  local length = 0.7
  return body.template(fish, { body.strokes(fish, "standby0", length, 3, {
    { property = "SpriteRenderer.turn", ease = "InOutSine", keys = { { 0, 90 }, { length, 450 } } },
  }) })
end

-- Completes `fish` as one of the egg folk.
function eggs.of(look, fish)
  return merge({ rooms = { 7 }, height = 200, beat = 0.7, wave = 0, hit = { 76, -70, 62 }, picture = picture(look), template = template }, fish)
end

-- The same on a blue disc: when one of those is caught, all of them are.
function eggs.related(egg, fish)
  local SHARE = 0.9
  return merge({ rooms = { 7 }, score = egg.score, length = math.floor(egg.length / SHARE), height = 220, beat = 0.7, wave = 0, hit = { 100, -100, 100 },
    picture = function(swing, turn) return groups.disc(108, "#2d7cf2", turn) .. draw.scaled(SHARE, egg.picture(swing, turn)) end }, fish)
end

return eggs
