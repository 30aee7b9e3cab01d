/*
 * Declares a header placed by frames instead of constraints, whose owner decides what the close
 * button does.
 */
#pragma once

#include "Platform/Controls/UIButton.h"
#include "UI/Presentation/Arrangement/FrameLayoutView.h"

// Explains why a property with few reviews has no score.
class RZRReviewViewNoScoreHeaderView : public FrameLayoutView
{
public:
    enum class Style { Cards, Classic };

    RZRReviewViewNoScoreHeaderView(Style style, const QString &propertyName, std::function<void()> closeButtonTapped);

private:
    QSizeF arrange(const FrameLayout &layout) const override;

    // Created in the constructor, because their fonts and colours depend on the style.
    std::shared_ptr<UILabel> titleLabel_, subtitleLabel_;
    const std::shared_ptr<UIButton> closeButton_ = std::make_shared<UIButton>();
};
