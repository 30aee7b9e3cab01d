#pragma once

class UIView;

// For a button that buys, cancels, deletes or publishes something at once. It ignores a touch where another view was
// touched less than a second ago, and those that quickly follow, because an impatient user taps for what was there
// before.
void ignoreHastyTaps(UIView &button);
