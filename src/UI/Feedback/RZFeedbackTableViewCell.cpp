/*
 * Lays out a question over a yes and a no button, with a thank-you message waiting invisibly in
 * the same place. A tap goes to the delegate, which decides what happens next; the cell itself
 * doesn't react. If the delegate calls showThankYouDuration(), the question fades out as the
 * message fades in, and the message fades out after a pause.
 */
#include "UI/Feedback/RZFeedbackTableViewCell.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZFeedbackTableViewCell::RZFeedbackTableViewCell(const QString &reuseIdentifier)
    : UITableViewCell(UITableViewCellStyle::Default, reuseIdentifier),
      titleLabel_(
          centeredLabel("ios_pb_is_this_useful_time_feedback_loop"_tag, resvanaSubtitleLight(), resvanaGrayColor01())),
      thankYouMessage_(centeredLabel("ios_pb_feedback_thank_you"_tag, resvanaHeading2Light(), resvanaNavyBlueColor())),
      yesButton_(makeButton(translatedStringForTag("yes"), true)),
      noButton_(makeButton(translatedStringForTag("no"), false)), divider_(std::make_shared<UIView>())
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    setIsAccessibilityElement(false);
    thankYouMessage_->setAlpha(0);
    divider_->setBackgroundColor(resvanaGrayColor04());

    const auto answers = rowOf({yesButton_, noButton_});
    answers->setDistribution(UIStackViewDistribution::FillEqually);
    addFillingSubview(*contentView(), columnOf({titleLabel_, answers}, 6), {14, 16, 6, 16});
    // Added after the question and outside its columns, so that these two lie over it and don't
    // affect its layout.
    addConstrainedSubviews(*contentView(), {divider_, thankYouMessage_});
    activate({
        divider_->centerX() == answers->centerX(),
        divider_->top() == answers->top(),
        divider_->height() == answers->height(),
        divider_->width() == 0.5,
        thankYouMessage_->centerY() == contentView()->centerY(),
        thankYouMessage_->leading() == contentView()->leading() + 16,
        thankYouMessage_->trailing() == contentView()->trailing() - 16,
    });
}

// Runs while the members are still being initialised, before delegate_ exists. The tap handler
// therefore looks the delegate up at the time of the tap, which also lets it be set or changed
// later.
std::shared_ptr<UIButton> RZFeedbackTableViewCell::makeButton(const QString &title, bool isUseful)
{
    const auto button = std::make_shared<UIButton>();
    button->setTitle(title);
    button->setTitleColor(resvanaBrightBlueColor());
    button->titleLabel()->setFont(resvanaSubtitle());
    button->onTap([this, isUseful] {
        if (delegate_)
            delegate_->feedbackCellIsUseful(*this, isUseful);
    });
    activate({button->height() >= 44});
    return button;
}

void RZFeedbackTableViewCell::showThankYouDuration(double seconds, std::function<void(bool finished)> completion)
{
    // Fading in, reading and fading out take a third each: 2 seconds give about 0.67 for each
    // step.
    const double third = seconds / 3;
    const auto fadeOut = [this, third, completion = std::move(completion)] {
        UIView::animate(third, [this] { thankYouMessage_->setAlpha(0); }, completion);
    };
    // The steps are chained through their completions, and the caller's completion is passed to
    // the last fade, so it isn't called before the message is gone. The views turn transparent but
    // stay in the layout, which keeps the row's height.
    UIView::animate(
        third,
        [this] {
            for (UIView *const asked :
                 std::initializer_list<UIView *>{titleLabel_.get(), yesButton_.get(), noButton_.get(), divider_.get()})
                asked->setAlpha(0);
            thankYouMessage_->setAlpha(1);
        },
        guarded(this, [this, third, fadeOut](bool) { reading_ = Clock::after(third, fadeOut); }));
}
