#pragma once

#include <QColor>
#include <memory>

class UILabel;

// The brand's name as its logo, at its natural size.
std::shared_ptr<UILabel> makeWordmark(double size = 20, const QColor &color = Qt::white);
