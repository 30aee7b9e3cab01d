#pragma once

class QColor;
class UINavigationBar;

// The application's own look: white on navy blue.
void setResvanaStyle(UINavigationBar &bar);
// Without a shadow the bar has no background either: what lies below it shines through.
void setShadowEnabled(UINavigationBar &bar, bool enabled);
// Never quite opaque, so that content keeps reaching under the bar.
void setBackgroundColor(UINavigationBar &bar, const QColor &color, double alpha);
