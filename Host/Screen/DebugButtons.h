// The buttons of the debug screen that only the host can answer: one asks for leave to send notifications, the other
// crashes the program.
#pragma once

// From now on they work whenever that screen is shown, where the controls of developers are allowed.
void AnswerDebugButtons();
