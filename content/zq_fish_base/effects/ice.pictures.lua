-- The block that a frozen fish lies in.
local art, draw = require "art", require "fish_art"

return {
  fish_ice = art.svg(256, 128, art.down("ice", { { "#eafcff", 0.75 }, { "#7fd8ff", 0.45 }, { "#bdf0ff", 0.7 } })
    .. draw.shape("M4 66L38 18L110 4L196 14L252 58L214 112L128 124L44 110Z", "url(#ice)", 'stroke="#f2fdff" stroke-width="3" stroke-linejoin="round"')
    .. draw.line("M38 18L70 46L110 4M70 46L58 84L44 110M70 46L176 40L196 14M176 40L204 76L252 58M204 76L214 112M58 84L140 94L204 76M140 94L128 124", "#fff", 1.5, 0.6)),
}
