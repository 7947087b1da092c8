local art = require "art"
local word = require("lettering").word

local function frond(light, dark)
  local leaves = ""
  for i = 0, 7 do
    local leaf = ('<path transform="translate(0 %d) rotate(%d) scale(%g)" d="M0 0Q26 -50 0 -120Q-26 -50 0 0Z"/>'):format(-30 * i, 62 - 6 * i, 1 - i / 16)
    leaves = leaves .. leaf .. '<g transform="scale(-1 1)">' .. leaf .. "</g>"
  end
  return art.svg(240, 310, art.down("g", { light, dark })
    .. ('<g transform="translate(120 300)" fill="url(#g)" stroke="%s" stroke-width="2">%s<path d="M0 10V-230" stroke-width="6"/></g>'):format(dark, leaves))
end

return {
  jvzq_main_fh2 = word("UP", 26, "green"),
  jvzq_main_fh4 = word("分身", 32, "violet"),
  jvzq_main_fh5 = word("射速", 32, "orange"),
  tide = word("鱼潮来袭", 84, "orange"),
  count_3 = word("3", 160, "blue"), count_2 = word("2", 160, "green"), count_1 = word("1", 160, "orange"), count_go = word("GO!", 160, "red"),
  frond_13 = frond("#9cf04f", "#14661c"),
  frond_14 = frond("#ffd98a", "#8a4a12"),
  swell = art.svg(640, 100, art.across("g", { { "#2aa6ee", 0 }, { "#8fe4ff", 0.8 }, { "#8fe4ff", 0.8 }, { "#2aa6ee", 0 } })
    .. ('<path d="M0 50Q20 22 40 50%sV74H0Z" fill="url(#g)"/>'):format(table.concat(each(15, function(i) return ("T%d 50"):format(40 + 40 * i) end)))),
  plane = art.svg(260, 240, art.down("g", { "#ffffff", "#8d9db3" }) .. [[<g fill="url(#g)" stroke="#2b3548" stroke-width="3" stroke-linejoin="round">
    <path d="M170 108L90 6H62L96 108V132L62 234H90L170 132ZM56 112L24 68H8L20 120L8 172H24L56 128Z"/>
    <path d="M14 110Q140 90 210 104Q246 110 256 120Q246 130 210 136Q140 150 14 130Z"/>
    <ellipse cx="196" cy="120" rx="24" ry="9" fill="#2d9cf2"/><path d="M75 46H119L130 62H81ZM75 194H119L130 178H81Z" fill="#ffb22b"/></g>]]),
}
