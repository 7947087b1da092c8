/*
 * Turns the short alert calls into requests to the shared alert panel and drops its answer whether
 * they were shown.
 */
#include "ui/dialogs/ShowAlert.h"

#include "ui/dialogs/ZQ_AlertPanel.h"

// `then` serves the close button and the timeout, and the confirm button as well unless
// `confirmed` is set.
void ShowAlert(const std::string& text, const AlertOptions& options) {
  const Action& confirm = options.confirmed ? options.confirmed : options.then;
  ZQ_AlertPanel::GetInstance()->Display(text, options.caption, confirm, options.closable, options.then, options.seconds,
                                        options.then);
}

void ShowBriefAlert(const std::string& text) { ShowAlert(text, {.seconds = kBriefAlertSeconds}); }
void ShowExitAlert(const std::string& text) { ZQ_AlertPanel::GetInstance()->DisplayExitGame(text, "", true); }
