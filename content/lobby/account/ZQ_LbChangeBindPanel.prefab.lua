local forms = require "account_forms"

return forms.safetyForm { title = "绑定新手机", rows = {
  { "name_input", "姓名", "真实姓名", characterLimit = 14 },
  forms.IDENTITY,
  { "phone_number_input", "新手机号", "11位手机号码", characterLimit = 11, validation = "Unspaced" },
} }
