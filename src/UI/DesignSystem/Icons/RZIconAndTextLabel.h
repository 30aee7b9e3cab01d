#pragma once

#include "Platform/Controls/UILabel.h"

// An icon font glyph followed by a text that wraps.
class RZIconAndTextLabel : public UIView
{
public:
    RZIconAndTextLabel(const QString &iconString, const QString &text, double fontSize = 14);

    const std::shared_ptr<UILabel> &iconLabel() const { return iconLabel_; }
    const std::shared_ptr<UILabel> &textLabel() const { return textLabel_; }

private:
    const std::shared_ptr<UILabel> iconLabel_, textLabel_;
};
