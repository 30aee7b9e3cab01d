/*
 * Declares a header whose owner supplies the title, the close action and the height, while the
 * view arranges its own label and button.
 */
#pragma once

#include "Platform/Views/UIView.h"

class UIButton;
class UILabel;

// A modal screen's header position. With OverContent the header is translucent.
enum class RZModalPresentationHeaderStyle { AboveContent, OverContent, None };

// A title and a close button.
class RZModalPresentationHeaderView : public UIView
{
public:
    explicit RZModalPresentationHeaderView(
        RZModalPresentationHeaderStyle style = RZModalPresentationHeaderStyle::AboveContent);

    // The view's constraints don't set a height, so whoever places the header has to apply this
    // one.
    static constexpr double standardHeight = 40;

    RZModalPresentationHeaderStyle style() const { return style_; }
    QString title() const;
    void setTitle(const QString &title);
    void setCloseButtonColor(const QColor &color, unsigned state);
    void setOnCloseAction(std::function<void()> action) { onCloseAction_ = std::move(action); }

private:
    void setupSubviews();

    // Constant because the background is chosen from it only once, in the constructor.
    const RZModalPresentationHeaderStyle style_;
    const std::shared_ptr<UILabel> titleLabel_;
    const std::shared_ptr<UIButton> closeButton_;
    std::function<void()> onCloseAction_;
};
