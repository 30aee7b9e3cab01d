#pragma once

// Answers the desktop's search without a window, until it isn't used any more. The message bus starts it again. Returns
// the process's exit code.
int answerSystemSearches(int argc, char **argv);
