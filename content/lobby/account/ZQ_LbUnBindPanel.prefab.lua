local forms = require "account_forms"

return forms.safetyForm { title = "解绑手机", confirm = "解 绑", rows = { forms.IDENTITY, forms.PHONE } }
