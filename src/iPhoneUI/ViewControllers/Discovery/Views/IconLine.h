#pragma once

#include "Platform/Views/UIStackView.h"

class UILabel;

// A glyph of the application's icon font before a text.
class IconLine : public UIStackView
{
public:
    explicit IconLine(const QColor &iconColor);
    void show(const QString &icon, const QString &text);

private:
    const std::shared_ptr<UILabel> icon_, text_;
};

std::shared_ptr<IconLine> iconLine(const QString &icon, const QString &text, const QColor &iconColor);
