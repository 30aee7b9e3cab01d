/*
 * Stacks three layers in one view: the content, a card with a message and an optional button, and
 * a spinner. The public methods each pick a state and pass it to cover, which sets the visibility
 * of the three layers together, so nothing of the former state stays on screen. The view starts
 * out showing its content.
 */
#include "iPhoneUI/ViewControllers/MyReviews/RZMyReviewsView.h"

#include "Core/Support/IconGlyph.h"
#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"
#include "UI/ViewUtilities/ButtonAdditions.h"

RZMyReviewsView::RZMyReviewsView(const std::shared_ptr<UIView> &contentView)
    : contentView_(contentView), placeholderTextLabel_(centeredLabel({}, resvanaSubtitle(), resvanaGrayColor01())),
      activityIndicatorView_(std::make_shared<UIActivityIndicatorView>(UIActivityIndicatorViewStyle::Gray))
{
    setBackgroundColor(resvanaGrayColor04());
    // Later subviews lie above earlier ones, so the order from back to front is content, card,
    // spinner.
    addFillingSubview(*this, contentView_);
    makePlaceholder();
    addConstrainedSubviews(*this, {activityIndicatorView_});
    activate({activityIndicatorView_->centerX() == centerX(), activityIndicatorView_->centerY() == centerY()});
    // Until this call nothing is hidden, and the empty card would lie over the content.
    showContent();
}

void RZMyReviewsView::makePlaceholder()
{
    using namespace ReviewSpacing;
    constexpr double cornerRadius = 6, iconSize = 72, buttonPadding = 12;
    const auto icon = labelWithCustomFont(resvanaFontWithSize(iconSize), IconGlyph::comments, resvanaGrayColor03());
    icon->setTextAlignment(TextAlignment::Center);
    const auto texts = columnOf({icon, placeholderTextLabel_}, medium);
    const auto card = std::make_shared<UIView>();
    card->setBackgroundColor(Qt::white);
    card->layer()->setCornerRadius(cornerRadius);
    addConstrainedSubviews(*card, {texts});
    // The texts are centered with at least the medium space above them. By symmetry the same is
    // free below, so the card can't get shorter than the texts plus twice that space.
    activate({texts->leading() == card->leading() + large, texts->trailing() == card->trailing() - large,
              texts->centerY() == card->centerY(), texts->top() >= card->top() + medium});

    placeholderButton_->setBackgroundColor(Qt::white);
    placeholderButton_->layer()->setCornerRadius(cornerRadius);
    placeholderButton_->setContentEdgeInsets({.top = buttonPadding, .bottom = buttonPadding});
    placeholderButton_->titleLabel()->setFont(resvanaHeading1());
    placeholderButton_->setTitleColor(resvanaBrightBlueColor());
    // The button holds on to its natural height, so the card takes the rest of the column.
    placeholderButton_->setContentHuggingPriority(UILayoutPriorityDefaultHigh, UILayoutConstraintAxis::Vertical);
    addFillingSubview(*placeholderView_, columnOf({card, placeholderButton_}, large), {small, small, small, small});
    addFillingSubview(*this, placeholderView_);
}

// The callers set at most one flag. With neither, the content shows and the spinner stops.
void RZMyReviewsView::cover(bool isLoading, bool hasMessage)
{
    contentView_->setHidden(isLoading || hasMessage);
    placeholderView_->setHidden(!hasMessage);
    if (isLoading)
        activityIndicatorView_->startAnimating();
    else
        activityIndicatorView_->stopAnimating();
}

void RZMyReviewsView::showContent()
{
    cover(false, false);
}

void RZMyReviewsView::showLoading()
{
    cover(true, false);
}

// Fills the card before cover reveals it. A failure passes a title and a retry and so gets the
// button; the message for an empty list passes neither, and the button is hidden.
void RZMyReviewsView::showMessage(TranslationTag text, std::optional<TranslationTag> buttonTitle,
                                  std::function<void()> buttonTapped)
{
    showTranslation(*placeholderTextLabel_, text);
    // Without a title the former one stays on the button, which is hidden next and so doesn't show
    // it.
    if (buttonTitle)
        showTranslation(*placeholderButton_, *buttonTitle);
    placeholderButton_->setHidden(!buttonTitle);
    setCommand(*placeholderButton_, std::move(buttonTapped));
    cover(false, true);
}
