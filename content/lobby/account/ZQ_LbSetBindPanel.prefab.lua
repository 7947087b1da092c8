local forms = require "account_forms"

return forms.safetyForm { title = "绑定手机", rows = {
  { "name_input", "姓名", "真实姓名", characterLimit = 14 },
  forms.IDENTITY,
  forms.PHONE,
} }
