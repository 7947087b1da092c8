#pragma once

namespace lobby {

// Whether an account of the operator's own stands behind the login.
bool IsAccountBound();
// Opens the form that is still missing for it, or sends what a one-key login has told already.
void OpenBindingForm();

}  // namespace lobby
