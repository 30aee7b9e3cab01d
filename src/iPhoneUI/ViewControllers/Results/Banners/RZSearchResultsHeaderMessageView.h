/*
 * Plugs a question card into RZCollapseView by overriding its collapse height, fades and layout.
 * Callers fill the labels and set up the buttons through the accessors, as the class has no
 * setters for them.
 */
#pragma once

#include "iPhoneUI/ViewControllers/Results/Banners/RZCollapseView.h"

class AnswerButtons;
class RZReadMoreOverlayView;
class UIButton;
class UILabel;

// A question card above the results: title, explanation and two buttons. When collapsed, it shows only the title and an
// indicator.
class RZSearchResultsHeaderMessageView : public RZCollapseView
{
public:
    RZSearchResultsHeaderMessageView();

    const std::shared_ptr<UILabel> &titleLabel() const { return titleLabel_; }
    const std::shared_ptr<UILabel> &textLabel() const { return textLabel_; }
    const std::shared_ptr<UIButton> &actionButton() const;
    const std::shared_ptr<UIButton> &confirmButton() const;

    double collapseHeight() const override;
    void startCollapse(bool animated, double duration) override;
    void startExpand(bool animated, double duration) override;
    void layoutSubviews() override;

private:
    void arrange();
    void showOverlay(bool show, double duration);

    const std::shared_ptr<UIView> contentView_;
    // The pointers are const and set in the constructor, so references from titleLabel() and
    // textLabel() stay valid as long as this view does.
    const std::shared_ptr<UILabel> titleLabel_, textLabel_;
    const std::shared_ptr<AnswerButtons> answers_;
    const std::shared_ptr<RZReadMoreOverlayView> readMoreOverlay_;
};
