#pragma once

#include "Platform/Controls/UIButton.h"

enum class P2GSpecialRequestKeyboardButtonStyle { Blue, Green, Orange, Red };

// A coloured button for choices below a conversation. Its title wraps.
class P2GSpecialRequestKeyboardButton : public UIButton
{
public:
    using Style = P2GSpecialRequestKeyboardButtonStyle;
    explicit P2GSpecialRequestKeyboardButton(Style style = Style::Blue);

    void setStyle(Style style);
    // Either may be empty. The subtitle is on a line of its own.
    void setTitleAndSubtitle(const QString &title, const QString &subtitle = {});
    void setIconAndTitle(const QString &iconGlyph, const QString &title);

protected:
    void stateChanged() override;
    QString defaultAccessibilityLabel() const override;

private:
    struct Colors;
    static Colors colorsOf(Style style);

    Style style_;
};
