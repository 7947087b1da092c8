-- The pig's wedding. Any bride will do; without a press one is picked after 18 seconds.
return { panel = "zbj_btn_xt_1", play = function() pcall(drive.press, "zbj_btn_xt_" .. math.random(4)) end }
