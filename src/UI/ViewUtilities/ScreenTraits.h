#pragma once

// Phone screen height classes; all false on tablets.
bool iPhone5ScreenOrLarger();
bool iPhone6ScreenOrLarger();
bool iPhone6PlusScreenOrLarger();

// Only phones mirror their layout for right-to-left languages.
bool respectLayoutDirection();
