#pragma once

#include "UI/DesignSystem/Icons/RZCachedIcon.h"

// The mark of the loyalty programme.
class RZDotLumaroIcon : public RZCachedIcon
{
public:
    enum class Style { Yellow, White };
    static constexpr double usualHeight = 19;

    explicit RZDotLumaroIcon(double height = usualHeight, Style style = Style::Yellow) : height_(height), style_(style)
    {
    }

    // The avatar above a small mark, as tall as this icon. A null image stands for the default avatar.
    UIImage userProfileIconForAvatar(const UIImage &avatar) const;

protected:
    QString cacheKey() const override { return QString("%1-%2").arg(int(style_)).arg(height_); }
    UIImage uncachedImage() const override;

private:
    double height_;
    Style style_;
};
