-- The wheel fish. Its game needs no press; a game that does would make its plain choices in `play`.
return { panel = "ZQ_ZhuanPanFishPanel", play = function() end }
