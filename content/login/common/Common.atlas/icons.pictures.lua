local art = require "art"

local ring = art.circlePath

local function cog()
  local corners = {}
  for tooth = 0, 7 do
    for _, corner in ipairs { { -15, 18 }, { -9, 25 }, { 9, 25 }, { 15, 18 } } do
      local angle = math.rad(tooth * 45 + corner[1])
      corners[#corners + 1] = ("%.1f %.1f"):format(32 + corner[2] * math.cos(angle), 32 + corner[2] * math.sin(angle))
    end
  end
  return "M" .. table.concat(corners, "L") .. "Z" .. ring(32, 32, 9)
end

-- A path, and for one that is a line, its weight.
local icons = {
  close = { "M18 18L46 46M46 18L18 46", 9 },
  plus = { "M32 15V49M15 32H49", 10 },
  minus = { "M15 32H49", 10 },
  left = { "M39 13L20 32L39 51", 10 },
  right = { "M25 13L44 32L25 51", 10 },
  up = { "M13 40L32 21L51 40", 10 },
  down = { "M13 24L32 43L51 24", 10 },
  download = { "M32 8V36M20 25L32 37L44 25M12 42V54H52V42", 7 },
  upload = { "M32 38V10M20 21L32 9L44 21M12 42V54H52V42", 7 },
  menu = { "M14 18H50M14 32H50M14 46H50", 7 },
  help = { "M21 23C21 8 44 8 44 23C44 32 32 30 32 40M32 52V52.1", 8 },
  exit = { "M30 12H13V52H30M27 32H53M43 21L54 32L43 43", 6 },
  refresh = { "M50 36A19 19 0 1 1 46 19M50 9V22H37", 7 },
  aim = { ring(32, 32, 17) .. "M32 7V22M32 42V57M7 32H22M42 32H57", 5 },
  back = { "M27 9L6 27L27 45V34C40 33 48 40 48 55C63 38 54 20 27 20Z" },
  gear = { cog() },
  mail = { "M8 14H56L32 33ZM7 20L32 40L57 20V50H7Z" },
  bag = { "M22 7H42L38 17H26ZM25 22H39C58 34 62 56 44 56H20C2 56 6 34 25 22Z" .. art.starPath(32, 41, 10, 5, 5) },
  shop = { "M13 9H51L58 25Q51 33 45 26Q38 33 32 26Q26 33 19 26Q13 33 6 25ZM12 35H52V55H40V42H24V55H12Z" },
  lock = { "M18 28V21C18 3 46 3 46 21V28H51V56H13V28ZM25 28H39V21C39 12 25 12 25 21ZM29 36V48H35V36Z" },
  star = { art.starPath(32, 34, 26, 12, 5) },
  music = { "M22 13L53 7V42A9 8 0 1 1 47 35V19L28 23V48A9 8 0 1 1 22 41Z" },
  sound = { "M7 24H18L33 10V54L18 40H7ZM41 20Q51 32 41 44Q45 32 41 20ZM48 11Q67 32 48 53Q59 32 48 11Z" },
  user = { ring(32, 19, 11) .. "M10 55C10 29 54 29 54 55Z" },
  gift = { "M8 22H29V32H8ZM35 22H56V32H35ZM12 37H29V56H12ZM35 37H52V56H35ZM31 18C10 20 14 -2 31 18ZM33 18C54 20 50 -2 33 18Z" },
  trophy = { "M18 8H46V13H57C57 27 50 32 43 33Q40 38 36 39V47H45V56H19V47H28V39Q24 38 21 33C14 32 7 27 7 13H18Z" },
  horn = { "M7 25H22L48 9V51L22 38H21L25 54H16L12 38H7ZM53 24Q61 30 53 36Z" },
  chat = { "M32 9C66 9 66 46 32 46L15 56L18 43C0 36 2 9 32 9Z" .. ring(20, 27, 3.5) .. ring(32, 27, 3.5) .. ring(44, 27, 3.5) },
  fish = { "M59 32C48 12 28 14 19 28L6 18Q11 32 6 46L19 36C28 50 48 52 59 32Z" .. ring(46, 29, 3.5) },
  list = { "M12 7H52V57H12ZM20 17V22H44V17ZM20 29V34H44V29ZM20 41V46H36V41Z" },
  crown = { "M6 17L20 29L32 9L44 29L58 17L52 44H12ZM12 49H52V55H12Z" },
  shield = { "M32 6Q42 13 54 13C55 38 47 51 32 58C17 51 9 38 10 13Q22 13 32 6Z" .. art.starPath(32, 31, 12, 6, 5) },
}

local pictures = {}
for name, icon in pairs(icons) do pictures["icon_" .. name] = art.icon(icon[1], icon[2]) end
pictures.icon_pearl = art.svg(64, 64, require("shop_kit").shell) -- for points
return pictures
