#pragma once

#include "Platform/Views/UIView.h"

class UIButton;
class UILabel;

// Where the header of a modal screen stands: over its content, it lets the content shine through.
enum class RZModalPresentationHeaderStyle { AboveContent, OverContent, None };

// A title beside a cross that closes.
class RZModalPresentationHeaderView : public UIView
{
public:
    explicit RZModalPresentationHeaderView(
        RZModalPresentationHeaderStyle style = RZModalPresentationHeaderStyle::AboveContent);

    static constexpr double standardHeight = 40;

    RZModalPresentationHeaderStyle style() const { return style_; }
    QString title() const;
    void setTitle(const QString &title);
    void setCloseButtonColor(const QColor &color, unsigned state);
    void setOnCloseAction(std::function<void()> action) { onCloseAction_ = std::move(action); }

private:
    void setupSubviews();

    const RZModalPresentationHeaderStyle style_;
    const std::shared_ptr<UILabel> titleLabel_;
    const std::shared_ptr<UIButton> closeButton_;
    std::function<void()> onCloseAction_;
};
