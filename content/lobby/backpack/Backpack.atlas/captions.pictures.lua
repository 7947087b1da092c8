-- The captions that the backpack exchanges by their names.

local caption = require("lettering").caption

return {
  lw_backpack_btn_present = caption("赠 送", 26, "violet"),
  lw_backpack_btn_mail = caption("邮 寄", 26, "violet"),
}
