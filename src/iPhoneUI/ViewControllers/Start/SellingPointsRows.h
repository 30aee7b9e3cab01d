#pragma once

class QColor;
class UIStackView;

// Fills the stack with the application's selling points, each behind a tick.
void showSellingPoints(UIStackView &stack, const QColor &textColor);
