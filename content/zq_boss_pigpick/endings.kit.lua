-- The endings of the pig's wedding, which his show and the panel play side by side: who is caught, and what she throws,
-- when and where. The class says how many parts of each kind an ending has.

local function series(kind, first, step, places) return each(places, function(place, i) return { kind, first + (i - 1) * step, place[1], place[2] } end) end

local function ending(bride, title, words, gloss, last, ...)
  return { bride = bride, title = title, words = words, gloss = gloss, last = last, seconds = last + 3.6, parts = merge(...) }
end

return {
  ending("fairy", "wedding_fairy", "金玉良缘", "red", 11, series("small", 1.8, 0.55, { { -330, 20 }, { -180, 80 }, { -260, -60 }, { -120, 10 }, { -350, 90 }, { -210, -20 }, { -140, 100 } }),
    series("middle", 6.1, 1.2, { { -320, 50 }, { -130, 60 }, { -230, 110 } }), { { "big", 11, -60, 50 } }),
  ending("fox", "wedding_fox", "狐仙献宝", "orange", 5.8, series("small", 1.8, 0.65, { { -330, 30 }, { -160, 70 }, { -260, -50 }, { -120, 0 }, { -220, 100 } }), { { "big", 5.8, -60, 50 } }),
  ending("sow", "wedding_sow", "花好猪圆", "violet", 8.6, series("small", 1.8, 0.6, { { -320, 30 }, { -170, 80 }, { -270, -50 }, { -130, 0 }, { -340, 90 }, { -200, 40 } }), { { "big", 6.2, -200, 60 }, { "big", 8.6, -40, 50 } }),
}
