#pragma once

class UIViewController;

// Call when the layout direction may have changed. Covered screens aren't laid out again by themselves, and would keep
// the former direction.
void updateReadingDirection(UIViewController &controller);
