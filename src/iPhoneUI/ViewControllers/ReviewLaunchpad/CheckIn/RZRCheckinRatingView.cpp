/*
 * Shows the check-in question, four answers, an optional switch and a submit button, spread over
 * the height of the screen. The answers in checkinAnswers and the options in the picker share
 * their order, so the one index in selected_ serves both. A tap and a restored rating both go
 * through setSelectedResponse, which updates that index and the look of all options. Only a tap
 * also reports to the owner.
 */
#include "iPhoneUI/ViewControllers/ReviewLaunchpad/CheckIn/RZRCheckinRatingView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Shapes/HorizontalLine.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"
#include "UI/Reviews/Rating/CheckinAnswers.h"

static std::shared_ptr<RZRRatingOptionPicker> makeRatingOptionPicker()
{
    // The array has a fixed size, and transform writes one option for each entry of
    // checkinAnswers, so that table must not grow beyond four without a change here.
    std::array<std::shared_ptr<RZRRatingOptionView>, 4> options;
    std::ranges::transform(checkinAnswers, options.begin(), [](const CheckinAnswer &answer) {
        auto option = std::make_shared<RZRRatingOptionView>(answer.glyph, translatedStringForTag(answer.title));
        showTranslation(*option->captionLabel(), answer.title);
        return option;
    });
    return std::make_shared<RZRRatingOptionPicker>(options);
}

RZRCheckinRatingView::RZRCheckinRatingView(bool showsSendToHotel)
    : textLabel_(centeredLabel("ios_reviews_rate_check_in_page_question"_tag, resvanaTitle(), resvanaGrayColor())),
      ratingOptionPicker_(makeRatingOptionPicker()),
      submitButtonView_(std::make_shared<RZRWideRectFooterButtonView>(QString()))
{
    showTranslation(*submitButtonView_, "ios_reviews_rate_check_in_page_submit_button");
    setBackgroundColor(Qt::white);
    for (size_t index = 0; index < ratingOptionPicker_->options().size(); ++index) {
        ratingOptionPicker_->options()[index]->onTap([this, index] {
            // Stores the answer before the callback, so the owner already gets the new one from
            // selectedResponse().
            setSelectedResponse(checkinAnswers[index].response, true);
            didSelectResponse();
        });
    }
    addConstraints(showsSendToHotel ? makeSendToHotelRow() : nullptr);
}

// Creates the switch as well as its row, so sendToHotelSwitch_ stays null if this isn't called.
std::shared_ptr<UIView> RZRCheckinRatingView::makeSendToHotelRow()
{
    using namespace ReviewSpacing;
    const auto label = styledLabel("ios_rc_send_to_hotelier_toggle"_tag, resvanaTitleLight(), resvanaGrayColor01(), 0);
    // The switch carries the same text for VoiceOver, which would otherwise read it twice.
    label->setIsAccessibilityElement(false);
    // Lets the label give way and wrap when the row is narrow, so that the switch keeps its size.
    label->setContentCompressionResistancePriority(UILayoutPriorityDefaultLow, UILayoutConstraintAxis::Horizontal);
    sendToHotelSwitch_ = std::make_shared<UISwitch>();
    setAccessibilityText(*sendToHotelSwitch_, "ios_rc_send_to_hotelier_toggle");
    const auto row = rowOf({label, sendToHotelSwitch_}, medium, UIStackViewAlignment::Center);
    return withMargins(columnOf({row, horizontalLine(resvanaGrayColor01(), 0.5)}, medium), {medium, medium, 0, medium});
}

// Spreads the free height with empty views between the contents. The picker's own spacer is as
// high as the one above the question, so it takes part too.
void RZRCheckinRatingView::addConstraints(const std::shared_ptr<UIView> &sendToHotelRow)
{
    using namespace ReviewSpacing;
    const auto above = std::make_shared<UIView>(), below = std::make_shared<UIView>(),
               last = std::make_shared<UIView>();
    addConstrainedSubviews(*this, {above, textLabel_, below, ratingOptionPicker_, last, submitButtonView_});
    // The last spacer ends at whatever comes first below the answers: the switch row or the submit
    // button.
    std::shared_ptr<UIView> bottomOfSpace = submitButtonView_;
    if (sendToHotelRow) {
        addConstrainedSubviews(*this, {sendToHotelRow});
        // With the switch row, all four spaces are equal: 200 points of free height give 50 to
        // each.
        activate({last->height() == above->height(), sendToHotelRow->leading() == leading(),
                  sendToHotelRow->trailing() == trailing(),
                  submitButtonView_->top() == sendToHotelRow->bottom() + medium});
        bottomOfSpace = sendToHotelRow;
    } else {
        // Without the row, the last space takes up what is left, and the answers sit in the middle
        // of the view. The centring isn't required, so it yields when the content above needs more
        // room.
        activate({last->height() >= 0,
                  (ratingOptionPicker_->centerY() == centerY()).withPriority(UILayoutPriorityDefaultHigh)});
    }
    // Only the height of the spacers matters, so they have no width.
    for (const auto &spacer : {above, below, last})
        activate({spacer->leading() == leading(), spacer->width() == 0});
    activate({below->height() == above->height(), above->top() == top(), textLabel_->top() == above->bottom(),
              below->top() == textLabel_->bottom(), ratingOptionPicker_->top() == below->bottom(),
              last->top() == ratingOptionPicker_->bottom(), bottomOfSpace->top() == last->bottom(),
              textLabel_->leading() == leading() + large, textLabel_->trailing() == trailing() - large,
              ratingOptionPicker_->leading() == leading(), ratingOptionPicker_->trailing() == trailing(),
              ratingOptionPicker_->spacerView()->height() == above->height(),
              submitButtonView_->leading() == leading() + medium, submitButtonView_->trailing() == trailing() - medium,
              submitButtonView_->bottom() == bottom() - medium});
}

QString RZRCheckinRatingView::selectedResponse() const
{
    return selected_ ? checkinAnswers[*selected_].response : QString();
}

// If no index is found for the response, nothing is selected and every option returns to Normal.
// With index 2, option 2 becomes Selected and options 0, 1 and 3 become Unselected.
void RZRCheckinRatingView::setSelectedResponse(const QString &response, bool animated)
{
    selected_ = indexOfCheckinAnswer(response);
    for (size_t index = 0; index < ratingOptionPicker_->options().size(); ++index) {
        using enum RZRRatingOptionViewState;
        const auto state = !selected_ ? Normal : index == *selected_ ? Selected : Unselected;
        ratingOptionPicker_->options()[index]->setOptionState(state, animated);
    }
}

// The glyphs depend on the width, which is known only at layout. Each takes a fifth of it, up to
// the limit: a width of 375 gives 75, while 600 would give 120 and is cut to 110.
void RZRCheckinRatingView::layoutSubviews()
{
    UIView::layoutSubviews();
    constexpr double largestGlyph = 110;
    for (const auto &option : ratingOptionPicker_->options())
        option->setGlyphSize(std::min(std::round(bounds().width() / 5), largestGlyph));
}
