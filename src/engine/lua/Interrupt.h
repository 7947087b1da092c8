#pragma once

// For a signal's handler: a script that goes on for long after this fails, and the failure names its line.
void InterruptScript();
