#pragma once

class QColor;
class UINavigationBar;

// The brand style: white on navy blue.
void setResvanaStyle(UINavigationBar &bar);
// Disabling the shadow also makes the background transparent.
void setShadowEnabled(UINavigationBar &bar, bool enabled);
// Always slightly translucent, so that content still extends under the bar.
void setBackgroundColor(UINavigationBar &bar, const QColor &color, double alpha);
